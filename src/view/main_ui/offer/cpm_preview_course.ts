/*
 * Shows a course on a board with facts, a video, tall pictures behind tabs and a drawer with a
 * code. Content comes in two rounds: what is kept is drawn first, then the service is asked and
 * the board drawn again only if the answer is new. Every applied answer replaces the shown one,
 * and pictures check against it before they appear. The tab that was chosen outlives such a redraw
 * where it can. Opening and closing are tweens of the same board, and the page closes when the
 * last one is done.
 */
import { E_TIME_POPBACK } from '../../../common/motion'
import { CDataStatistics, E_DATA_TYPE } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { getIsOther } from '../../../core/tools/device'
import { debug, log, warn } from '../../../core/tools/log'
import { cubicInOut, linear } from '../../../engine/ease'
import type { Label } from '../../../engine/nodes/label'
import type { Panel } from '../../../engine/nodes/panel'
import { tween } from '../../../engine/tween'
import { listOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { askCourseContent, type CourseContent } from '../../../model/main_ui/course_content'
import { playVideo } from '../../../model/play_video'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { cpm_preview_course as layout, TAB } from '../../../ui/main_ui/offer/cpm_preview_course'
import { showTall } from './tall_picture'

const SLIDE = 170
const CURSOR = 'pages/cpm_preview_course/cpmson/gb2.cur'
const BOUNCE = { elasticDistance: 200, elasticTime: 500 }

/** Where the drawer stands when it is shut and when it is open, and how its arrow points. */
const DRAWER = {
  wide: { shut: { x: 1308, rotation: 0 }, open: { x: 1515, rotation: -180 } },
  pad: { shut: { x: 1726, rotation: 360 }, open: { x: 1977, rotation: 180 } },
}

const report = (button_name: string) => SENSOR.STUDENT.学生端_课程介绍卡点击({ button_name })

/** Presents a course on a board: facts, a video, and tall pictures to leaf through. */
export class cpm_preview_course extends Page(layout) {
  override readonly ready = 'later'
  private imgUrlLord!: ParamRespOpenUI
  private videoMyUrl = ''
  /**
   * Read while the page is being built, before the opening tween moves the board, so that closing
   * can lead it back to where the layout put it.
   */
  private readonly boxCenterY = this._shuteng.centerY ?? 0
  private chosen = 0
  /** The answer that is shown: pictures of others come too late. */
  private shown: CourseContent | undefined
  private leaving = false

  override setPageData(open: ParamRespOpenUI) {
    this.imgUrlLord = open
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.ONE, EVENT_KEY.COURSE_PREVIEW)
    this._btnPlay.on('click', this, this.nextFun1)
    this._btnClose.on('click', this, this.closeThisView)
    this._btnQrCode.on('click', this, this.qrCodeFun)
    this._btnQrCode.cursor = CURSOR
    for (const [i, label] of this._titltNumBox.children.entries()) label.on('click', this, () => this.labClickFun(i))
    for (const panel of this.panels) Object.assign(panel.scroll, BOUNCE)
    this.tweenFunOne()
    this.changeReFun(false)
    open.pagePrepared()
  }

  override onPageUnfold() {
    this.changeReFun(true)
  }

  private get panels(): Panel[] {
    return this._minuteType.children as Panel[]
  }

  /** Shows what the client has kept, and then what the service says, if that is new. */
  private async changeReFun(isForceRequest: boolean) {
    // Opening calls this with false: a kept answer is drawn and a second call with true follows,
    // while a fresh one ends the matter. In the forced round isCache means that nothing has
    // changed, so the board stays as it is.
    try {
      const { respData, isCache } = await loading(
        this.still(askCourseContent(this.imgUrlLord.params, !isForceRequest)),
        this,
      )
      if (isForceRequest && isCache) return log('数据无变动, 不刷新UI')
      this.applyData(respData ?? {})
      if (isForceRequest || !isCache) return
      log('数据为缓存, 强制刷新数据')
      // This isn't awaited; the second round catches its own failures and leaves the kept answer
      // on the board.
      this.changeReFun(true)
    } catch (error) {
      debug(error)
    }
  }

  private applyData(data: CourseContent) {
    // The object itself is the mark of this round, and it must be set before showPart is called,
    // which remembers it.
    this.shown = data
    this.videoMyUrl = data.videoUrl ?? ''
    this._tieleH2.text = data.courseTitle1 ?? ''
    this.courseFiveTypeFun(listOf(data.courseDetail))
    this._bgImgVideo.skin = data.coverUrl ?? ''
    this._titleH3.text = data.courseTitle2 ?? ''
    this.xiangTitleFun(listOf(data.courseTitleImg))
    this._qrCodeImg.skin = data.qrCodeFileUrl ?? ''
    this.imgUrlLord.pagePrepared()
  }

  private courseFiveTypeFun(facts: { title: string; value: string }[]) {
    this._selfBox1.children.forEach((line, i) => {
      // Lines without a fact are hidden and emptied; facts beyond the number of lines are left
      // out.
      line.visible = i < facts.length
      const [caption, value] = line.children as Label[]
      caption.text = facts[i]?.title ?? ''
      value.text = facts[i]?.value ?? ''
    })
  }

  private xiangTitleFun(parts: { title?: string; img?: string }[]) {
    this._titltNumBox.children.forEach((child, i) => {
      const label = child as Label
      // One tab stays visible even without any parts, and it keeps the text it had.
      label.visible = i < Math.max(parts.length, 1)
      if (parts[i]) label.text = parts[i].title ?? ''
    })
    // All pictures are asked for at once, not when their tab is tapped, so changing tabs only
    // switches what is visible.
    for (const [i, panel] of this.panels.entries()) if (parts[i]) this.showPart(panel, parts[i].img ?? '')
    // A child that has chosen another part meanwhile stays there.
    this.select(this.chosen < parts.length ? this.chosen : 0)
  }

  private async showPart(panel: Panel, img: string) {
    const { shown } = this
    // Whatever follows .png is cut off: a.png?x=1 becomes a.png. Addresses with a query after
    // another ending stay whole.
    const url = img.indexOf('.png?') > 0 ? img.slice(0, img.indexOf('.png?') + 4) : img
    const picture = await this.still(this.imgUrlLord.loadURLImage(url)).catch(() => warn('图像加载出错'))
    // A newer answer may have been applied during the wait; its own pictures are on their way, and
    // this one would cover them.
    if (picture && shown === this.shown) showTall(panel, picture)
  }

  private labClickFun(part: number) {
    report('切页按钮')
    this.select(part)
  }

  private select(part: number) {
    this.chosen = part
    this._titltNumBox.children.forEach((label, i) => {
      ;(label as Label).color = i === part ? TAB.on : TAB.off
    })
    // Background and panel of a part share its index, and exactly these two lists are switched
    // together.
    for (const nodes of [this._bgWriteBox.children, this.panels])
      nodes.forEach((node, i) => {
        node.visible = i === part
      })
  }

  /** Draws out the drawer with the code, or shuts it. */
  private qrCodeFun() {
    const { paramsPassType: isRecover } = this.imgUrlLord
    CDataStatistics.reqAddDoc({ type: E_DATA_TYPE.ONE, eventKey: EVENT_KEY.COURSE_SCHEDULE, isRecover })
    const { shut, open } = getIsOther() ? DRAWER.wide : DRAWER.pad
    // One that still slides shuts on wide screens, and opens on pads.
    const still = getIsOther() ? shut : open
    const next = still === shut ? open : shut
    // On wide screens only x 1308 opens the drawer to 1515, and any other place leads to 1308. On
    // pads only 1977 shuts it to 1726, and any other place leads to 1977.
    const { x, rotation } = this._boxQrCode.x === still.x ? next : still
    tween(this._boxQrCode, { x }, SLIDE, { ease: linear })
    tween(this._imgTrig, { rotation }, SLIDE, { ease: linear })
  }

  private nextFun1() {
    report('观看课程视频')
    const video = { videoFullScreen: 0, needCloseButton: 1, needSkipButton: 0, needControlBar: 1 } as const
    playVideo({ videoUrl: this.videoMyUrl, ...video, playType: 0, autoPlay: 1 })
  }

  private tweenFunOne() {
    // The board overshoots to 28 and then settles at 4.
    const settle = () => tween(this._shuteng, { centerY: 4 }, 250, { ease: cubicInOut })
    tween(this._shuteng, { centerY: 28 }, 400, { ease: cubicInOut, done: settle })
  }

  private closeThisView() {
    // Further taps during the fade would start the tweens anew and close the page more than once.
    if (this.leaving) return
    this.leaving = true
    tween(this.bg, { alpha: 0 }, 200, { ease: linear })
    // The page closes when the board has arrived, not when the background has faded.
    const done = () => this.close()
    tween(this._shuteng, { centerY: this.boxCenterY }, E_TIME_POPBACK, { ease: linear, done })
  }
}
