import { E_NEW_EVENT } from '../../common/events'
import { E_ACTIVITY_RUN_TYPE } from '../../common/home'
import { E_PAGE_TYPE } from '../../common/page_types'
import { Constant } from '../../common/student'
import { CDataStatistics } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { formatDate } from '../../core/tools/dates'
import { debug, error } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import { analysisHtmlToText } from '../../core/tools/texts'
import type { Image } from '../../engine/nodes/image'
import { ask } from '../../model/ask'
import { HomeMethod } from '../../model/home/HomeMethod'
import type { ActivityPop } from '../../model/home/home_records'
import { openAddress } from '../../model/open_address'
import type { Given } from '../../model/pages/all'
import { fitAgain } from '../../runtime/keep_fitting'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { activity_pop as layout } from '../../ui/main_ui/activity_pop'

const { LINK, H5, MINI_APP } = E_ACTIVITY_RUN_TYPE
/** `type` of an activity with a square picture. */
const SQUARE = 1
/** How far the board's edge is from what lies on it, and that from each other. */
const [FRAME, GAP] = [44, 20]
/** What a button needs beside its words. */
const AROUND_WORDS = 130

/** Announces an activity, and leads to it. */
export class activity_pop extends Page(layout) {
  private pop!: ActivityPop
  private where = 0
  private shown = getNowTime()
  private leaving = false

  override setPageData(_open: ParamRespOpenUI, params: Given<'activity_pop'>) {
    ;[this.pop, this.where] = params
    const picture = this.pop.type === SQUARE ? this.titleImg : this.titleLongImg
    this.initWnd(picture)
    this.setUI(picture)
    this.btnClose.on('click', this, this.clickCloseView)
    for (const node of [this.btnOk, this.titleImg, this.titleLongImg]) node.on('click', this, this.goSignUp)
    this.reportShown()
  }

  private initWnd(picture: Image) {
    const { imgUrl = '', text, btn } = this.pop
    this.titleImg.visible = picture === this.titleImg
    this.titleLongImg.visible = picture === this.titleLongImg
    picture.skin = imgUrl
    if (text) this.lab_content.text = analysisHtmlToText(text)
    if (!btn?.title) return
    this.lab_chakan.text = btn.title
    this.btnOk.width = Math.max(this.btnOk.width, this.lab_chakan.width + AROUND_WORDS)
  }

  /** A picture without words below it is larger, and one that is alone stands in the middle, without a board. */
  private setUI(picture: Image) {
    const { text, btn } = this.pop
    const { box_board, img_board, lab_content, btnOk, btnClose } = this
    lab_content.visible = !!text
    btnOk.visible = !!btn
    const scale = text ? 0.8 : 1
    picture.scale(scale, scale)
    const [width, height] = [picture.width * scale, picture.height * scale]
    if (text || btn) {
      let end = FRAME + height
      picture.y = FRAME + height / 2
      lab_content.width = width
      for (const node of [lab_content, btnOk].filter(({ visible }) => visible)) {
        node.y = end + GAP + node.height / 2
        end += GAP + node.height
      }
      box_board.height = end + FRAME
      img_board.size(width + 2 * FRAME, box_board.height)
      img_board.visible = true
    } else picture.y = box_board.height / 2
    btnClose.pos(picture.x + width / 2, picture.y - height / 2)
    btnClose.visible = true
    fitAgain(box_board)
  }

  /** Leads to the activity. */
  private goSignUp() {
    if (this.leaving) return
    const { title, openType, openValue, openUrl, horizonalShow, appletAppid, appletPath, appletType } = this.pop
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.POP_WINDOW_CLICK, reqObj: { activity: title } })
    const home = HomeMethod.instance()
    if (openType === LINK && openUrl) openAddress(openUrl, { isPortrait: horizonalShow ? 0 : 1 })
    else if (openType === H5) home.openH5View(openValue)
    else if (openType === MINI_APP) home.openApplet(appletAppid, appletPath, appletType)
    SENSOR.STUDENT.弹窗广告位点击({ ...this.about(), ...this.seen() })
    this.reqClickLog()
    this.removeView()
  }

  private clickCloseView() {
    if (this.leaving) return
    this.removeView()
    SENSOR.STUDENT.弹窗广告位关闭({ ...this.about(), ...this.seen() })
  }

  private async removeView() {
    this.leaving = true
    if (await this.close()) EventNotice.instance().Emit(E_NEW_EVENT.EVENT_POP_CLOSE)
    else this.leaving = false
  }

  private reqClickLog() {
    const { actId, endTime, title } = this.pop
    ask.lessons('route_student/activity/pop_click_record', { actId, endTime }).then(
      () => debug('活动点击记录'),
      () => error(`${title}活动点击记录失败`),
    )
  }

  private reportShown() {
    const { openType, openValue } = this.pop
    const leadsTo = openType === H5 ? openValue : undefined
    const { attendClass } = CPlayerInfo.instance().getPlayerInfo()
    if (leadsTo === E_PAGE_TYPE.BIG_LIVE) SENSOR.STUDENT.大直播_活动弹窗({ child_learning_age: attendClass })
    if (leadsTo === E_PAGE_TYPE.SODOKU_APPLY) SENSOR.RURIRE.数独大赛_弹窗展示({})
    this.shown = getNowTime()
    SENSOR.STUDENT.弹窗广告位触达({ ...this.about(), reachTime: formatDate(this.shown) })
  }

  private about() {
    return {
      adsName: this.pop.title,
      types_student: CPlayerInfo.instance().getStudentPayStatus() ? '正课学员' : '非正课学员',
      page_name: Constant.E_PAGE_NAME[this.where],
    }
  }

  private seen() {
    const now = getNowTime()
    return { hitTime: formatDate(now), seeTime: (now.getTime() - this.shown.getTime()) / 1000 }
  }
}
