/*
 * Presents a course with its title, a video and one tall picture for each part, and lets the child
 * claim a free lesson. The opening params decide the mode: with isMyClass the title is fixed and
 * entries to other lessons may show, and without an id a placeholder replaces the content. The
 * fetched content is kept on the page, and the tabs, the video and the code read from it later. A
 * claim swaps one button for the other and leads to the success or the failure page.
 */
import { EVENT_FLUSH_MAIN_PAGE_CARDS } from '../../../common/events'
import { studentApi } from '../../../common/student_api'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { AreaConfig } from '../../../core/session/AreaConfig'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { error, warn } from '../../../core/tools/log'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { onShowTips } from '../../../core/tools/overlays'
import { omission } from '../../../core/tools/texts'
import type { Node } from '../../../engine/node'
import type { Image } from '../../../engine/nodes/image'
import { isRefused, listOf, tellFailed } from '../../../model/answers'
import { fetchProto } from '../../../model/fetchProto'
import { HomeData } from '../../../model/home/HomeData'
import { loading } from '../../../model/loading'
import { askCourseContent, type CourseContent } from '../../../model/main_ui/course_content'
import { MyClassControl } from '../../../model/myclass/MyClassControl'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { lessonVideo, playVideo } from '../../../model/play_video'
import { newWish } from '../../../model/while_here'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { course_new_intro as layout } from '../../../ui/main_ui/offer/course_new_intro'
import { showTall } from './tall_picture'

type Params = Given<'course_new_intro'>

const MY_LESSONS = '我的课程'
const LONGEST = 14

const report = (button_name: string) => SENSOR.STUDENT.学生端_课程介绍卡点击({ button_name })

/** Presents a course to a child that hasn't got it, and gives it a free lesson. */
export class course_new_intro extends Page(layout) {
  private open!: ParamRespOpenUI
  private mReqData: Params = {}
  private mAllData: CourseContent | undefined
  private mNoCourseImge: Node | undefined

  override setPageData(open: ParamRespOpenUI, params: Given<'course_new_intro'>) {
    this.open = open
    this.mReqData = params ?? {}
    this.btnBack.on('click', this, () => this.close())
    this.btnVideo.on('click', this, this.playVideoConcept)
    this.btnLing.on('click', this, this.getCourse)
    this.btnEndLing.on('click', this, this.showCode)
    this.img_trylesson.on('click', this, () => MyClassControl.ins().openMyClassTestLesson())
    this.img_misslesson.on('click', this, () => MyClassControl.ins().openMyClassMissionLesson())
    for (const [i, tab] of this.boxSelOne.children.entries()) tab.on('click', this, () => this.clickSelHandler(i))
    // The two entries and their labels show in the child's own lessons only, and not for a
    // government account.
    const hasEntries = !!this.mReqData.isMyClass && !CPlayerInfo.instance().getIsGovermentAccount()
    for (const node of [this.img_trylesson, this.img_misslesson, this.lab_try, this.lab_mission])
      node.visible = hasEntries
    if (this.mReqData.isMyClass) this.labTitle.text = MY_LESSONS
    const { id } = this.mReqData
    // An id of 0 is a real id and is asked for, which a plain falsy check would prevent.
    if (id === null || id === undefined) this.courseIntroOff()
    else this.reqApplyView(id)
  }

  override onPageClose() {
    // Goes out on each closing, claimed or not, so the cards are brought up to date even when the
    // outcome of a claim remained unknown.
    EventNotice.instance().Emit(EVENT_FLUSH_MAIN_PAGE_CARDS)
  }

  /** There is no course. */
  private courseIntroOff() {
    this.boxScaleAll.visible = false
    // The placeholder is made once and then kept; a second call adds no other.
    this.mNoCourseImge ??= this.addChild(MyClassControl.ins().createNoCourseImg())
  }

  private async reqApplyView(id: number) {
    try {
      const { respData } = await this.still(loading(askCourseContent(id)))
      this.applyViewByData(respData ?? {})
    } catch (failure) {
      warn(failure)
      onShowTips(`网络异常 contentDetail${(failure as Error).message}`)
    }
  }

  private applyViewByData(data: CourseContent) {
    this.mAllData = data
    const { title = '', videoUrl, courseTitleImg } = data
    const parts = listOf(courseTitleImg)
    this.btnVideo.visible = !!videoUrl
    // In the child's own lessons the title was set on opening, and the course must not overwrite
    // it.
    if (!this.mReqData.isMyClass) this.labTitle.text = omission(title, LONGEST)
    // One part alone needs no choice.
    const shown = parts.length > 1 ? parts : []
    // With 3 parts the first three tabs show; with 1 or none, all are hidden. Parts beyond the
    // number of tabs can't be reached.
    this.boxSelOne.children.forEach((tab, i) => {
      tab.visible = i < shown.length
    })
    this.boxLab.children.forEach((child, i) => {
      const label = child as typeof this.labTitle
      label.visible = !!shown[i]?.title
      label.text = shown[i]?.title ?? ''
    })
    // No tabs are shown, so the panel takes a fixed top of 40.
    if (!shown.length) this.panOne.top = 40
    this.showClaim(this.isClaimable())
    // The first part is chosen here directly and not through clickSelHandler, which would report a
    // tap that never happened.
    if (parts.length) this.applyPanleImage(0)
  }

  private isClaimable(): boolean {
    const { addReserveCard, isshow } = this.mReqData
    // A card with cardShow above 0 decides alone: with reserveButtonAvailable 0 the lesson can't
    // be claimed, even if isshow is 0. A missing card gives NaN, which isn't above 0, so isshow
    // decides.
    if (Number(addReserveCard?.cardShow) > 0) return Number(addReserveCard?.reserveButtonAvailable) > 0
    return isshow === 0
  }

  private showClaim(isClaimable: boolean) {
    const isOn = CPlayerInfo.instance().getReceiveAuditionSwitch()
    // At most one of the two shows; with the switch off both are hidden, whatever the claim.
    this.btnLing.visible = isOn && isClaimable
    this.btnEndLing.visible = isOn && !isClaimable
  }

  private clickSelHandler(part: number) {
    report(`切页${part + 1}按钮`)
    this.applyPanleImage(part)
  }

  /** Shows the picture of one part; of several that were asked for, the last one. */
  private async applyPanleImage(part: number) {
    // The tabs change colour at once, before the picture is there, so the tap is answered even on
    // a slow network.
    for (const [i, tab] of this.boxSelOne.children.entries())
      (tab as Image).skin = `pages/main_ui/assets/row_${i === part ? 'orange' : 'white'}.png`
    const url = this.mAllData?.courseTitleImg?.[part]?.img
    if (!url) {
      warn(`没有图片路径:${part}`)
      return onShowTips('图片路径格式错误，请检查配置！')
    }
    const picture = await this.still(loading(this.open.loadURLImage(url)), 'part').catch(warn)
    if (picture) showTall(this.panOne, picture)
    else onShowTips('图片加载失败，请检查配置图片格式大小')
  }

  private readonly getCourse = oneAtATime(async () => {
    report('0元领取课程按钮')
    const source = AreaConfig.instance().auditionChannelId
    // Taken before the wait, so that after it the page can tell whether its pop-ups are still
    // wanted.
    const isWanted = newWish(this)
    try {
      await loading(fetchProto[studentApi.reserveOnIndex]({ source }, { force: true }))
      // The lesson is claimed even if nobody waits for it any more, so this mark and the buttons
      // are set regardless; only the pop-up depends on the wish.
      HomeData.instance().hasRevicehAudition = true
      this.showClaim(false)
      if (isWanted()) this.showCode()
    } catch (failure) {
      error(failure)
      tellFailed(failure, '')
      // Without an answer it may have been claimed. The cards tell, once this has closed.
      if (isRefused(failure) && isWanted()) openPage('course_intro_faliure')
    }
  })

  /** The code with which parents reach the adviser. */
  private showCode() {
    // Before the content has come the address is undefined, and the page that opens then shows no
    // picture.
    openPage('course_intro_success', { qrCodeUrl: this.mAllData?.qrCodeFileUrl })
  }

  private playVideoConcept() {
    report('观看课程视频')
    playVideo(lessonVideo(this.mAllData?.videoUrl ?? '', false))
  }
}
