/*
 * Shows the tournament poster and one main button whose job follows from the sign-up state. The
 * state is fetched on opening, and offer() then sets picture and action together: apply, or go to
 * the game. Applying asks for the state again, submits if needed, and offers the game afterwards.
 * Going to the game first sees to the resource packages; where they must be loaded, goGame() waits
 * for the message that setPageData() listens for.
 */
import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import { E_MESSAGE_KEY } from '../../../common/host_messages'
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getIsAndroid, getIsPc, getIsPhone } from '../../../core/tools/device'
import { log } from '../../../core/tools/log'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { onShowTips } from '../../../core/tools/overlays'
import { stage } from '../../../engine/stage'
import { replyOf } from '../../../model/answers'
import { hasWholeClient } from '../../../model/home/HomeStudy'
import { openHostPage } from '../../../model/host_page'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { E_STATUS } from '../../../model/mini_game/qlSprite/records'
import { openPage } from '../../../model/open_page'
import { lessonVideo, playVideo } from '../../../model/play_video'
import { newWish, whileHere } from '../../../model/while_here'
import { terrok } from '../../../terrok/terrok'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { sudoku_apply as layout } from '../../../ui/main_ui/guide/sudoku_apply'

/** What the main button does, and its picture, which has the words. */
const applyBtn = 'pages/main_ui/sodoku/img_apply.png'
const goGameBtn = 'pages/main_ui/sodoku/img_btnGo.png'

const CODE = 'pages/main_ui/sodoku/img_code.png'
const FILM = 'sodoku.mp4'
const PACKAGES = ['rurire_h5_res', 'sprite_h5_res', 'sudo_h5_res', 'add_h5_resource']

/** The arena then opens the tournament, while it runs. */
const TOURNAMENT = 222
const DATA_MISSING = 30_100
const LOST = [404, 0]
const { EVENT_DOWN_LOAD_NOTNE_RESOURCE_END: PACKAGES_HERE } = E_MESSAGE_KEY

/** Announces the sudoku tournament, signs children up and leads them there. */
export class sudoku_apply extends Page(layout) {
  /** What the main button does; nothing as long as an answer is awaited. */
  private next: (() => void) | undefined

  override setPageData(open: ParamRespOpenUI) {
    // The poster is as wide as the stage.
    this.imgBox.scale(stage.width / this.imgBox.width)
    this.btnBack.on('click', this, () => this.close())
    this.btnPlayVedio.on('click', this, this.playVedio)
    this.btnSave.visible = canSave()
    this.btnSave.on('click', this, () => CGameInfo.instance().activityInfo.saveImg(savedCode()))
    // Looks up next at each tap, so offer() can change the action without binding the button
    // again.
    this.btnApply.on('click', this, () => this.next?.())
    this.changeBtnApply()
    // Must be in place before onLoadRes() can ask for packages, since this message is what carries
    // on to the game.
    open.onMessage(PACKAGES_HERE, () => this.goGame())
    SENSOR.RURIRE.数独大赛_活动页面展示({})
  }

  private get king() {
    return CGameInfo.instance().getSudoKingProto
  }

  private async changeBtnApply() {
    const main = await this.still(loading(this.king.reqKingMain())).catch(log)
    if (main) this.offer(!!main.applied)
  }

  /**
   * Sets picture and action in one place, so the button can't show one thing and do another. It
   * also ends the time in which taps do nothing.
   */
  private offer(isSigned: boolean) {
    this.btnApply.skin = isSigned ? goGameBtn : applyBtn
    this.next = isSigned ? () => this.onLoadRes() : () => this.goApply()
  }

  private async goApply() {
    // Cleared before the first await, so further taps do nothing until offer() gives the button an
    // action again.
    this.next = undefined
    try {
      const { applied } = await this.still(loading(this.king.reqKingMain()))
      // The state is asked for again because it may have changed since the page opened; a child
      // already signed up goes straight on to the game. netWorkApply() handles its own failures,
      // so the catch below sees just those of the query.
      if (!applied) return this.netWorkApply()
      this.offer(true)
      this.onLoadRes()
    } catch (error) {
      const { code, msg } = replyOf(error)
      // A lost connection gets the network text even if the reply has a message. Code 500 with a
      // message shows that message; code 500 without one shows the network text too.
      onShowTips(isLost(code) || !msg ? '请检查您的网络!' : msg)
      this.offer(false)
    }
  }

  private async netWorkApply() {
    const isWanted = newWish(this)
    try {
      await loading(this.king.reqSubmitApply('edu'))
      const grade = `${CPlayerInfo.instance().getUserInfoToAttendClass()}`
      SENSOR.RURIRE.游乐园_数独大赛_报名成功({ entrance: '学生端弹窗', grade })
      onShowTips('报名成功', true)
      this.offer(true)
    } catch (error) {
      const { code } = replyOf(error)
      // Offered again before the failure is explained, so the child can retry after the tip or
      // after king_setting.
      this.offer(false)
      // This code leads to king_setting rather than to a tip, but only while the page is still
      // wanted; otherwise the general failure tip appears.
      if (code === DATA_MISSING && isWanted()) openPage('king_setting')
      else onShowTips(isLost(code) ? '请检查您的网络!' : '报名失败,稍后再试吧')
    }
  }

  /** Has the packages of the playground loaded; the host tells when they are here. */
  private async onLoadRes() {
    const session = CPlayerInfo.instance()
    const isWanted = newWish(this)
    try {
      await loading(whileHere(session.getAppConfigFault()))
    } catch {
      return onShowTips('请求失败，请重试')
    }
    if (!isWanted()) return
    // A config without a list gives an empty one, which below counts as nothing to load.
    const res_list = (session.getAppConfig()?.data?.res_list ?? []).filter(({ name }) => PACKAGES.includes(name))
    // Three ways on: straight to the game if nothing has to be loaded, a message with the list in
    // H5, or else the host's download page. The last two return at once, and the game opens when
    // the message for the packages arrives.
    if (hasWholeClient() || !res_list.length) this.goGame()
    else if (session.getIsH5()) terrok.sendMessageSyn({ messageName: PACKAGES_HERE, data: { res_list } })
    else openHostPage('downloadNotNecessaryResource', { res_list })
  }

  /**
   * Reached both from a tap and from the host's message, hence oneAtATime.
   */
  private readonly goGame = oneAtATime(async () => {
    const isWanted = newWish(this)
    const status = await CGameInfo.instance().getQlInfo.checkStatus().catch(log)
    const isReady = status === E_STATUS.END || status === E_STATUS.NEW_USER
    // The order matters: the arena opens first, and this page closes only if that worked. With any
    // status but END or NEW_USER the page simply stays.
    if (isReady && isWanted() && (await openPage('new_pkmain', { openSudoKing: TOURNAMENT }))) await this.close()
  })

  private playVedio() {
    const film = lessonVideo(CPlayerInfo.instance().getLocalRes(FILM), false)
    playVideo({ ...film, videoFullScreen: 1 })
  }
}

/** Only Android's host finds the client's own pictures. */
const savedCode = () => (getIsAndroid() ? CODE : CPlayerInfo.instance().getLocalRes('img_code.png'))

/**
 * No code at all counts as lost, as do 404 and 0; 30100 doesn't, so it gets its own handling.
 */
const isLost = (code: number | undefined) => code === undefined || LOST.includes(code)

/** Only phones save pictures, and old ones on Android can't. */
const canSave = () =>
  !getIsPc() &&
  getIsPhone() &&
  (!getIsAndroid() || CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.SAVE_PIC, false))
