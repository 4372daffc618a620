/*
 * Draws the levels as a path and decides what a tap on one of them opens: a hint, the game, the
 * reward or the earlier answers. Map data comes from the server through look, which keeps it and
 * redraws the items, the credit, the tickets and the arrow. Opening the page, a changed score, a
 * round's end and the return to this page all lead there. Taps pass through one gate, allow, which
 * both enter and the game's busy reports open and shut.
 */
import { E_MESSAGE_KEY } from '../../../common/host_messages'
import {
  EVENT_BUYAFTER_OPGM,
  EVENT_RETURN_PICKET_YES,
  EVENT_UPDATE_SCORE,
  EVENT_UPDATE_TICKETS_NUMBER,
} from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofDevice } from '../../../core/session/of_device'
import { debug, log } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import type { Image } from '../../../engine/nodes/image'
import { sound } from '../../../engine/sound/sound'
import { chain, stopTweens } from '../../../engine/tween'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openTickets } from '../../../model/mini_game/openers/arena'
import {
  type ChallengeLevel,
  type ChallengeMap,
  FULL_SCORE,
  ITEM_STATE,
} from '../../../model/mini_game/upgrade/Challenge'
import { answerKey, ChallengeStart, forgetPlay } from '../../../model/mini_game/upgrade/ChallengeStart'
import { openPage } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { upgrade_map as layout } from '../../../ui/mini_game/upgrade/upgrade_map'
import { closer, darken } from '../common_win/window'
import { playArenaMusic } from './music'
import { tipState } from './upgrade_showtip'

const { LOCK, UNPLAY, FINISH } = ITEM_STATE

const art = (name: string) => `game_res/upgrade/page/yxxj_icon_guanka_${name}.png`

/** The way to school: the child plays its levels one after the other. */
export class upgrade_map extends Page(layout) {
  /**
   * The last map that arrived. A failed request leaves it as it was, so the page can still be
   * drawn and played from it.
   */
  private mapData: ChallengeMap | undefined
  private allow = true
  private readonly hub = CGameInfo.instance()
  /**
   * Comes before notices, whose handlers are read from it while the fields are being set up.
   */
  private readonly game = new ChallengeStart((isBusy) => this.wait(isBusy), false)
  private readonly notices = {
    [EVENT_UPDATE_TICKETS_NUMBER]: this.showTickets,
    [EVENT_UPDATE_SCORE]: this.refresh,
    [EVENT_RETURN_PICKET_YES]: this.game.resume,
    [EVENT_BUYAFTER_OPGM]: this.game.buyAfterOpen,
  }

  override setPageData(open: ParamRespOpenUI) {
    const close = closer(this, this.board, this.bg)
    for (const node of [this.btnClose, this.bg])
      node.on('click', this, () => {
        playArenaMusic()
        close()
      })
    // An item's place among the children is also the place of its level in the data; moving items
    // in the layout would change what they open.
    this.items.children.forEach((item, i) => {
      item.on('click', this, () => this.enter(i))
    })
    this.btnList.on('click', this, () => openPage('upgrade_list'))
    this.btnBuy.on('click', this, () => openTickets(false))
    open.onMessage<{ backCode?: number }>(E_MESSAGE_KEY.EVENT_upgrade_return, (end) => this.played(end), this)
    // The host has opened something: taps count again. That may be the loading animation itself, which stays.
    open.onMessage('requestOpenViewResult', () => (this.allow = true), this)
    EventNotice.instance().AddNotices(this, this.notices)
    darken(this.bg)
    this.refresh()
  }

  /**
   * Asks again without the loading animation. Drawing scrolls the map to the arrow, so the
   * position is noted first and put back when isAlone is set; otherwise the map would jump away
   * from where the child was.
   */
  override async onPageUnfold(isAlone = false) {
    const { scroll } = this.myPanel
    const { value } = scroll
    await this.still(this.look(this.hub.pk.reqUpgradeMap()))
    if (isAlone) scroll.value = value
  }

  override onPageClose() {
    this.game.leave()
  }

  /** Asks how far the child is; without an answer it goes on with what is known. */
  private refresh() {
    return this.look(loading(this.hub.pk.reqUpgradeMap()))
  }

  /**
   * Both kinds of request end here, with and without the loading animation. It draws even after a
   * failure, with the older data or, before the first answer, with none.
   */
  private async look(asked: ReturnType<typeof this.hub.pk.reqUpgradeMap>) {
    const answer = await this.still(asked).catch(debug)
    if (answer) this.mapData = answer.respData
    else log('地图数据请求失败')
    // Not waited for: the map is drawn without it, and a failure is just logged.
    this.hub.reqSpriteInfo().catch(debug)
    this.draw()
  }

  /**
   * Works without data too: credit is then empty, and items without a level get the locked look.
   */
  private draw() {
    const { credit = '', levels = [] } = this.mapData ?? {}
    this.moneyFc.text = `${credit}`
    this.showTickets()
    this.items.children.forEach((item, i) => {
      const level = levels[i]
      const waits = level?.status === FINISH && level.fullScoreStatus === FULL_SCORE.UNCLAIMED
      ;(item as Image).skin = art(lookOf(level))
      // The first child is the mark for a reward still to be taken.
      item.childAt(0)!.visible = waits
    })
    this.point(levels)
  }

  /** Shows where the child goes on. */
  private point(levels: readonly ChallengeLevel[]) {
    const { arrow, items } = this
    // An earlier movement would go on pulling the arrow to its old height.
    stopTweens(arrow)
    // Two finished levels followed by an open one give 1, so the arrow stands at index 2. With
    // none finished it is -1 and the arrow stands at the first item; with the last one finished it
    // stays there.
    const passed = levels.findLastIndex(({ status }) => status === FINISH)
    const next = Math.min(passed + 1, items.numChildren - 1)
    const at = items.childAt(next)
    arrow.visible = levels.length > 0 && !!at
    if (!at) return
    arrow.pos(at.x, at.y - at.height / 2)
    // Read after the arrow has been placed, as the height to which each swing returns.
    const y = arrow.y
    chain(
      arrow,
      [
        [{ y: y + 30 }, 800],
        [{ y }, 700, { delay: 200 }],
      ],
      true,
    )
    // It may lie outside of the window.
    this.myPanel.scroll.value = at.x - this.myPanel.width / 2
  }

  private showTickets() {
    // No tickets known leaves the field blank, while 0 is shown as "0".
    this.ticketFc.text = `${this.hub.tickets ?? ''}`
  }

  /**
   * Turns a tap on an item into an action, one at a time: the gate is shut until what open started
   * has settled.
   */
  private async enter(place: number) {
    const level = this.mapData?.levels?.[place]
    if (!level) return onShowTips('暂无关卡数据!')
    const { redDocInfo } = this.hub
    // With both flags set the level starts straight away, even a locked one, and neither the gate
    // nor the level's state is asked.
    if (redDocInfo.getUpgrade() && redDocInfo.getRole()) return void this.game.start(level)
    if (!this.allow) return log('连续点击')
    this.allow = false
    await this.open(level)
    this.allow = true
  }

  /**
   * What remains after the three checks is a level played but not passed, or one passed without a
   * reward waiting: both show their answers.
   */
  private open(level: ChallengeLevel): Promise<unknown> {
    const { status, fullScoreStatus } = level
    if (status === LOCK) return openPage('upgrade_showtip', tipState.NEXT)
    if (status === UNPLAY) return this.game.start(level)
    if (status === FINISH && fullScoreStatus === FULL_SCORE.UNCLAIMED) return openPage('upgrade_draw', level)
    return this.showAnswers(level)
  }

  /**
   * The answers are fetched here first, so that the page opens just for a level that has some;
   * that page then asks for them itself.
   */
  private async showAnswers(mapData: ChallengeLevel) {
    const userId = CPlayerInfo.instance().getUserId()
    const isWanted = newWish(this)
    const answer = await loading(this.hub.pk.reqUpgradeAnswerDaily(userId, mapData.test.id)).catch(debug)
    // The child may have moved on during the request. Then neither the tip nor the page should
    // come up.
    if (!isWanted()) return
    if (!answer) return onShowTips('当前关卡挑战信息错误，请重试!')
    // The answer page reads mapData back from this key when it is opened without a level.
    ofDevice.disk.write(answerKey(), { answerData: answer.respData, mapData })
    await openPage('upgrade_answer_daily', { mapData })
  }

  /** A level has ended on the host's page. */
  private played({ backCode }: { backCode?: number }) {
    sound.stopMusic()
    forgetPlay()
    if (backCode === 0) openPage('upgrade_list')
    this.refresh()
  }

  /**
   * A start may have used up or bought tickets, so their number is written again once the game is
   * no longer busy.
   */
  private wait(isBusy: boolean) {
    this.allow = !isBusy
    if (!isBusy) this.showTickets()
  }
}

/** A level that was passed without a full score looks as it did before. */
function lookOf(level: ChallengeLevel | undefined): string {
  // The checks build on each other: the last line is reached just by finished levels whose full
  // score is not NOT. Of these, UNCLAIMED shows a reward to take and the rest the crown.
  if (!level || level.status === LOCK) return 'weijiesuo'
  if (level.status !== FINISH || level.fullScoreStatus === FULL_SCORE.NOT) return 'ketiaozhan'
  return level.fullScoreStatus === FULL_SCORE.UNCLAIMED ? 'kelingqu' : 'manfen'
}
