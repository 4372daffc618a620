import { EVENT_CLOSE_RANK_KING, EVENT_START_GAME_BY_RANKKING } from '../../../../common/playground/game_events'
import { E_KING_STATUS, E_SUDO_TIPE_TYPE, gzSdCode } from '../../../../common/playground/tournament'
import { SENSOR } from '../../../../core/analytics/sensor'
import { EventNotice } from '../../../../core/event/EventNotice'
import { Page } from '../../../../core/layout/page'
import { pause } from '../../../../core/tools/at_most'
import { CTimeTool } from '../../../../core/tools/CTimeTool'
import { getIsOther } from '../../../../core/tools/device'
import { log } from '../../../../core/tools/log'
import { oneAtATime } from '../../../../core/tools/one_at_a_time'
import { onShowTips } from '../../../../core/tools/overlays'
import { Ahead } from '../../../../model/ahead'
import { listOf } from '../../../../model/answers'
import { loading } from '../../../../model/loading'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import type { KingActivity, KingStage } from '../../../../model/mini_game/sudoku_new/nsudo_king/records'
import { askFor, openPage } from '../../../../model/open_page'
import type { Given } from '../../../../model/pages/all'
import type { PlayToBegin } from '../../../../model/pages/mini_game/sudoku_new'
import { newWish } from '../../../../model/while_here'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { sudoku_king_main as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/sudoku_king_main'
import { closer } from '../../common_win/window'
import { openHolidayClass } from './holiday_class'

const { NO_OPEN, OPEN, END } = E_KING_STATUS
/** Ms until it is asked once more how the tournament stands. */
const ASK_AGAIN = 8000

const art = (name: string) => `game_res/sudoku_king/kingmain/${name}.png`

/** Art of the stages' cards, from the first stage on. */
const CARDS = [
  { imgBg: art('img23'), imgType: art('img15'), imgStatus: art('img27') },
  { imgBg: art('img37'), imgType: art('img9'), imgStatus: art('img28') },
  { imgBg: art('img6'), imgType: art('img11'), imgStatus: art('img25') },
]
const CLASS_CARD = { imgBg: art('img_yellow'), imgType: art('img_typeApply'), imgStatus: art('img_btnApply') }
/** In the place of a card's button while there is nothing to play. */
const SHUT: Partial<Record<E_KING_STATUS, string>> = { [NO_OPEN]: art('img36'), [END]: art('img35') }

/** It is on its way while the pictures come. */
const first = new Ahead({ tournament: () => CGameInfo.instance().getSudoKingProto.reqKingMain() })

/** The sudoku tournament: its stages, and the ways to its rankings, prizes and rules. */
export class sudoku_king_main extends Page(layout) {
  /** Whether the child has signed up, as far as is known. */
  static get mSoduKingIsSign() {
    return CGameInfo.instance().getSudoKingProto.mSoduKingIsSign
  }
  static set mSoduKingIsSign(isSigned) {
    CGameInfo.instance().getSudoKingProto.mSoduKingIsSign = isSigned
  }

  private mInitData: KingActivity | undefined
  private stages: readonly KingStage[] = []

  constructor() {
    super()
    EventNotice.instance().AddNotice(EVENT_START_GAME_BY_RANKKING, this, this.rankPlayGame)
    if (getIsOther()) this.boxAll.scale(0.8)
  }

  static override askAhead() {
    first.ask('tournament')
  }

  override setPageData(_open: ParamRespOpenUI, { openType }: Given<'sudoku_king_main'>) {
    this.btnRules.on('click', this, this.openToveTip)
    this.btnRank.on('click', this, this.lookRank)
    this.btnReward.on('click', this, () => openPage('reward_report'))
    this.btnResult.on('click', this, this.lookScore)
    this.btnClose.on('click', this, closer(this, this.boxAll, this.bg))
    this.listDoor.onPointer(({ type }, index, hit) => {
      if (type === 'click' && hit.name === 'imgStatus') this.openGame(index)
    })
    // Doors of which nobody knows whether they are open aren't shown.
    this.listDoor.array = []
    this.labActivityDate.text = ''
    const known = this.king.getActivityData()
    if (known) this.applyStaticView(known)
    this.askHowItStands()
    if (openType) SENSOR.RURIRE.游乐园_打开数独大赛活动页({ entrance: openType })
  }

  override onPageUnfold() {
    this.askHowItStands()
  }

  private get king() {
    return CGameInfo.instance().getSudoKingProto
  }

  private async askHowItStands() {
    const data = await this.still(loading(this.howItStands(), this))
    if (data) this.applyStaticView(data)
  }

  /** An empty page asks by itself until somebody answers, and the ring turns as long. */
  private async howItStands() {
    for (;;) {
      const data = await first.take('tournament').catch(log)
      if (data || this.mInitData || this.destroyed) return data
      await pause(ASK_AGAIN)
    }
  }

  private applyStaticView(data: KingActivity) {
    const all = listOf(data.activityInfo)
    this.mInitData = data
    // A state may come as a text.
    this.stages = all
      .filter(({ code }) => gzSdCode.includes(code))
      .map((one) => ({ ...one, status: Number(one.status) }))
    this.labSignNum.text = `总报名人数：${data.totalApplyCount ?? '----'}`
    if (all.length) {
      const { playStartTime, playEndTime } = all[0]
      this.labActivityDate.text = `(活动时间：${dayOf(playStartTime)}至${dayOf(playEndTime)})`
    }
    this.listDoor.array = [classCard(), ...this.stages.map(stageCard)]
  }

  /** A card's button: the first card is the class's. */
  private openGame(index: number) {
    if (!index) return openHolidayClass('游乐园活动主界面')
    const { status, code } = this.stages[index - 1]
    if (status !== OPEN) return
    if (this.king.mSoduKingIsSign) this.reqGameInfo(gzSdCode.indexOf(code) + 1)
    else openPage('king_sign_tip')
  }

  /** The child has signed up: it plays what is open. Before the first stage, and between two, there is nothing to say. */
  private rankPlayGame() {
    const open = this.stages.find(({ status }) => status === OPEN)
    if (open) this.reqGameInfo(gzSdCode.indexOf(open.code) + 1)
  }

  /** Starts a play of a stage, counted from 1. Then nothing else may start. */
  private readonly reqGameInfo = oneAtATime((stage: number) => loading(this.startPlay(stage)).catch(log))

  /** Opens a play when all of its puzzles are here: without one of them it doesn't begin, and costs nothing. */
  private async startPlay(stage: number) {
    const isWanted = newWish(this)
    const { respData } = await this.king.reqKingPlay(stage)
    await this.king.checkIsLoadConfig()
    if (!isWanted()) return
    const gameConfigList = this.king.puzzlesOf(respData?.questions)
    if (!gameConfigList) return onShowTips('题目还没有准备好，稍后再试吧')
    const play: PlayToBegin = { gameConfigList, gamePlayId: respData.playId, gamePlayType: respData.gameType }
    if (!(await openPage('king_game_control', play))) return
    this.close()
    EventNotice.instance().Emit(EVENT_CLOSE_RANK_KING)
  }

  // What else there is to see

  /** Who hasn't signed up sees there how to, so that must be known. */
  private async lookRank() {
    const isWanted = newWish(this)
    if (!this.mInitData) await askFor('king_rank', this.king.reqKingMain()).catch(log)
    if (!isWanted()) return
    const known = this.king.getActivityData()
    if (!known) return onShowTips('出问题了，稍后再试吧')
    const personNum = known.totalApplyCount ?? '--'
    if (await openPage('king_rank', { personNum })) SENSOR.RURIRE.游乐园_数独大赛_查看排行({})
  }

  private lookScore() {
    SENSOR.RURIRE.游乐园_数独大赛_查看成绩({})
    openPage('score_report')
  }

  private openToveTip() {
    SENSOR.RURIRE.游乐园_数独大赛_规则点击({})
    openPage('king_help', { openType: E_SUDO_TIPE_TYPE.RULE })
  }
}

/** "07-18" of "2021-07-18 09:00:00". */
const dayOf = (time: string | null | undefined) => CTimeTool.ownTime(time).slice(5, 10)

const hidden = { visible: false }

const classCard = () => ({
  ...CLASS_CARD,
  imgType: { skin: CLASS_CARD.imgType, gray: false },
  imgMask: hidden,
  labRanking: hidden,
  labPoints: hidden,
  imgLock: hidden,
})

/** A stage with the child's place and points in it. */
function stageCard({ status, code, rank = 0, credit = 0 }: KingStage) {
  const card = CARDS[gzSdCode.indexOf(code)]
  const isShut = status < OPEN
  const hasRank = !isShut && rank > 0
  const hasPoints = !isShut && credit > 0
  return {
    imgBg: card.imgBg,
    imgType: { skin: card.imgType, gray: isShut },
    imgStatus: status === OPEN ? card.imgStatus : (SHUT[status] ?? ''),
    imgMask: { visible: hasRank && hasPoints },
    labRanking: { visible: hasRank, text: `第${rank}名` },
    labPoints: { visible: hasPoints, text: `${Math.ceil(credit)}` },
    imgLock: { visible: isShut },
  }
}
