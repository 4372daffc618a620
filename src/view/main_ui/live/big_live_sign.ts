/*
 * Shows one live lesson and lets the child choose a grade and a time slot, sign up, or change the
 * time afterwards. The lesson comes with the params or from ask(), and both lead to
 * applyMyAgain(), which picks the boxes by sign-up status. Slots, the list and the chosen slot are
 * filled together; taps change the choice, and toSignUp() passes it on. Events from other pages
 * make ask() load the lesson anew.
 */
import { E_NEW_EVENT, EVENT_BIG_LIVE_SEL_STEP_CROSS } from '../../../common/events'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { debug, warn } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { stage } from '../../../engine/stage'
import { tween } from '../../../engine/tween'
import { listOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import {
  type BigLive,
  E_BIG_LIVE_SIGN_POPUP_TYPE,
  E_BIG_LIVE_SIGN_TYPE,
  lessonDay,
  openBigLiveTips,
  reqBigLive,
  SLOT,
  type Slot,
  slotOn,
} from '../../../model/main_ui/big_live'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { big_live_sign as layout } from '../../../ui/main_ui/live/sign_up'
import { drawChoice } from './choices'

const { NO_SIGN, IS_SIGN, IS_END } = E_BIG_LIVE_SIGN_TYPE
const { PLEASE_CHOICE_STARTCLASS_CLASS, PLEASE_CHOICE_STARTCLASS_TIME } = E_BIG_LIVE_SIGN_POPUP_TYPE
const IN_VIEW = 2

type Params = Given<'big_live_sign'>

/** Signs a child up for a lesson that very many take at once, on two days. */
export class big_live_sign extends Page(layout) {
  private open!: ParamRespOpenUI
  /**
   * Changed in place: ask() stores the lesson and clears the slot, choose() stores the slot's id,
   * and applyMySignBox() reads that id to restore the choice.
   */
  private params: Params = {}
  private live: BigLive = {}
  private slots: readonly Slot[] = []
  private chosen: Slot | undefined
  /**
   * applyMyAgain() runs after each reload; this keeps the popup's display from being reported more
   * than once.
   */
  private mIsAddDoc = false

  override setPageData(open: ParamRespOpenUI, params: Given<'big_live_sign'> = {}) {
    this.open = open
    this.params = params
    EventNotice.instance().AddNotices(this, this.told)
    for (const button of [this.btnClose1, this.btnClose2, this.btnClose3]) button.on('click', this, () => this.close())
    this.btnSelStep.on('click', this, () => openPage('select_step'))
    this.btnSigning.on('click', this, this.toSignUp)
    this.btnChangeTime.on('click', this, this.openChangeTime)
    this.mListTime.onRender((cell, i) => this.drawRow(cell, i))
    this.mListTime.onPointer((event, i) => event.type === 'click' && this.choose(i))
    this.fallIn()
    if (params.data?.data) this.applyMyAgain(params.data.data)
    else this.ask()
  }

  private fallIn() {
    const y = stage.height / 2
    // With a stage 600 high, the box starts at -300, falls to 360 and springs back to 300.
    this.boxTween.y = -y
    // There it stays when the window changes its shape.
    const done = () => (this.boxTween.centerY = 0)
    tween(this.boxTween, { y: y + 60 }, 250, { done: () => tween(this.boxTween, { y }, 300, { done }) })
  }

  private async ask(grade?: number) {
    // The choice goes from both places, or the reloaded lesson would get the old slot's id back.
    // The list is emptied too, so no stale row can be tapped while the request runs.
    this.chosen = this.params.slot = undefined
    this.slots = []
    this.mListTime.array = []
    try {
      const { data } = await this.still(loading(reqBigLive(grade)), 'lesson')
      if (!data) return
      this.params.data = { data }
      this.applyMyAgain(data)
    } catch (error) {
      debug(error)
      onShowTips('出错了，稍后再试吧')
    }
  }

  private applyMyAgain(live: BigLive) {
    this.live = live
    if (!this.mIsAddDoc) SENSOR.STUDENT.大直播_报名弹窗(this.about())
    this.mIsAddDoc = true
    this.showPoster(live.cover)
    const { submitStatus } = live
    // With any other status the poster is still updated, but the boxes stay as they are.
    if (submitStatus !== NO_SIGN && submitStatus !== IS_SIGN && submitStatus !== IS_END) return
    const isNew = submitStatus === NO_SIGN
    this.btnSelStep.visible = this.boxSign.visible = isNew
    this.labSignTime.visible = this.labSignTimeAdd.visible = !isNew
    this.boxSignAfter.visible = submitStatus === IS_SIGN
    this.boxCourseEnd.visible = submitStatus === IS_END
    if (isNew) this.applyMySignBox()
    else this.applySignAfter()
  }

  private async showPoster(cover?: string) {
    const picture = cover ? await this.still(this.open.loadURLImage(cover)).catch(warn) : undefined
    // The lesson may have been replaced while the picture loaded; a late picture for the earlier
    // cover is dropped.
    if (!picture || cover !== this.live.cover) return
    const { imgOne } = this
    imgOne.skin = picture
    // Keeps the proportions at the given width: a picture of 800 by 400 in a width of 600 gets
    // height 300. A natural width of 0 is skipped, as it would divide by zero.
    if (imgOne.naturalWidth) imgOne.height = (imgOne.naturalHeight * imgOne.width) / imgOne.naturalWidth
  }

  /**
   * Start of the first lesson day in seconds, as openChangeTime() adds hours and minutes to it in
   * that unit; 0 without a date list.
   */
  private get day(): number {
    return this.live.dateList?.[0]?.label ?? 0
  }

  private applyMySignBox() {
    const { gradeLabel = '', expend, dateList } = this.live
    this.labSelStep.text = '选择适用年级'
    this.labStepPle.text = gradeLabel
    this.labRemainTime.text = `消耗${expend || 1}课时`
    this.slots = listOf(dateList?.[0]?.option)
    // The earlier choice is restored only if its slot is still open; one that has filled up
    // meanwhile leaves nothing chosen.
    this.chosen = this.slots.find((slot) => slot.id === this.params.slot && isFree(slot))
    const { scroll } = this.mListTime
    // Up to two slots fit in view, so the list gets its bounce from the third on.
    scroll.elasticDistance = this.slots.length > IN_VIEW ? 80 : 0
    scroll.elasticTime = 200
    const on = (format: string, later: number) => {
      const { day, time } = slotOn(this.day, format, later)
      // getMonth() counts from 0, so May gives 4 and needs the 1 added.
      return `${day.getMonth() + 1}月${day.getDate()}日 ${time}`
    }
    // Rows keep the order of slots, because drawRow() and choose() use the row's index to find the
    // slot.
    this.mListTime.array = this.slots.map(({ format, applyStatus }) => ({
      labDate: on(format, 0),
      labDateTwo: on(format, 1),
      imgFull: { visible: applyStatus === SLOT.FULL },
      imgConflict: { visible: applyStatus === SLOT.CONFLICT },
    }))
  }

  private applySignAfter() {
    this.labSelStep.text = '开课时间'
    const time = this.mine?.format ?? '----'
    this.labSignTime.text = lessonDay(this.day, time)
    this.labSignTimeAdd.text = lessonDay(this.day, time, 1)
  }

  private get mine(): Slot | undefined {
    return listOf(this.live.dateList?.[0]?.option).find(({ applyStatus }) => applyStatus === SLOT.MINE)
  }

  private drawRow(cell: Parameters<typeof drawChoice>[0], i: number) {
    const slot = this.slots[i]
    if (slot) drawChoice(cell, slot === this.chosen ? 'chosen' : isFree(slot) ? 'free' : 'shut')
  }

  private choose(i: number) {
    const slot = this.slots[i]
    if (!slot || !isFree(slot)) return
    this.chosen = slot
    this.params.slot = slot.id
    // Redraws the rows, so that the old choice loses its mark and the new one gets it.
    this.mListTime.refresh()
  }

  private toSignUp() {
    const { gradeLabel, gradeIndex, chapterName, activeId } = this.live
    SENSOR.STUDENT.大直播_活动弹窗_报名按钮({
      child_learning_age: CPlayerInfo.instance().getPlayerInfo().attendClass,
      ...this.about(),
    })
    // Grade comes before time, since choosing a grade reloads the slots. A label or an index is
    // enough; index 0 counts as a grade.
    if (!gradeLabel && gradeIndex === undefined) return openBigLiveTips(PLEASE_CHOICE_STARTCLASS_CLASS)
    if (!this.chosen) return openBigLiveTips(PLEASE_CHOICE_STARTCLASS_TIME)
    const { id, format } = this.chosen
    const sdata = {
      courseName: chapterName,
      courseTime: format,
      day: this.day,
      text: '1',
      timgId: id,
      courseId: activeId,
    }
    openPage('sign_yes', { sdata })
  }

  /** The sign-up is given up first. */
  private openChangeTime() {
    const { mine } = this
    // The format has to begin with two digits, a colon and two digits. "19:30" gives 19 and 30, so
    // the time passed on is the day plus 68400 + 1800 = 70200 seconds; "9:30" doesn't match and
    // ends in the tip, as does a lesson without a slot of the child's own.
    const [, hours, minutes] = mine?.format.match(/^(\d\d):(\d\d)/) ?? []
    if (!minutes) return onShowTips('出错了，稍后再试吧')
    openPage('sign_cancel', [this.day + Number(hours) * 3600 + Number(minutes) * 60, this.live.activeId])
  }

  private about() {
    const { chapterName: courseName, gradeIndex, chapterNumberId: courseID } = this.live
    return { courseName, courseStep: `${gradeIndex}`, courseID }
  }

  /**
   * Handlers by event name, registered in setPageData(). A grade change without a class label is
   * ignored; the reset reloads without naming a grade.
   */
  private readonly told = {
    [EVENT_BIG_LIVE_SEL_STEP_CROSS]: ({ indexSel, classSel }: { indexSel?: number; classSel?: string }) => {
      if (!classSel) return
      onShowTips('更改成功', true)
      this.ask(indexSel)
    },
    [E_NEW_EVENT.EVENT_BIG_LIVE_ERROR_RESET]: () => this.ask(),
  }
}

/**
 * A slot without a status counts as free, and so does the child's own; only full and conflicting
 * ones are shut.
 */
const isFree = ({ applyStatus = SLOT.FREE }: Slot) => applyStatus !== SLOT.FULL && applyStatus !== SLOT.CONFLICT
