import { clock } from '../../../../clock/clock'
import { KING_NAME } from '../../../../common/playground/arena'
import {
  EVENT_CLOSE_TWO_PK,
  EVENT_KING_SKIP_CROSS,
  EVENT_QUIT_CURRENTGAME,
  EVENT_SHOW_JB,
  EVENT_SUDO_CLEAR,
  EVENT_SUDO_CROSS,
  PK_SELT_OPEN,
  PK_SELT_YES,
} from '../../../../common/playground/game_events'
import { CLASSIC_KINDS } from '../../../../common/playground/sudoku'
import { E_KING_SUB_GAME_TYPE, KING_GAME_TYPE } from '../../../../common/playground/tournament'
import { SENSOR } from '../../../../core/analytics/sensor'
import { EventNotice } from '../../../../core/event/EventNotice'
import { Page } from '../../../../core/layout/page'
import { CPlayerInfo } from '../../../../core/session/CPlayerInfo'
import { playPkBtnSound } from '../../../../core/sound/playPkBtnSound'
import { atMost } from '../../../../core/tools/at_most'
import { log } from '../../../../core/tools/log'
import { onShowTips } from '../../../../core/tools/overlays'
import { loader } from '../../../../engine/loader/loader'
import type { Image } from '../../../../engine/nodes/image'
import { sound } from '../../../../engine/sound/sound'
import { isRefused } from '../../../../model/answers'
import { LONGEST_WAIT } from '../../../../model/claim'
import { loading } from '../../../../model/loading'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import { showQosAniEnd } from '../../../../model/mini_game/sudoku_new/burst'
import {
  type KingScene,
  kingSoundUrlArr,
  kingTimeBoxArr,
  sceneFor,
} from '../../../../model/mini_game/sudoku_new/nsudo_king/boards'
import type { KingResult } from '../../../../model/mini_game/sudoku_new/nsudo_king/records'
import { pointsOf } from '../../../../model/mini_game/sudoku_new/nsudo_king/sudo_kinginfo'
import { kingGame, sudokuGame } from '../../../../model/mini_game/sudoku_new/running_game'
import { openPage } from '../../../../model/open_page'
import type { Given } from '../../../../model/pages/all'
import type { PlayEnd, PlayToBegin } from '../../../../model/pages/mini_game/sudoku_new'
import { E_PARAM_PASS_TYPE } from '../../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { king_game_control as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/king_game_control'
import { bringWorld, showBackground } from '../background'
import { GameClock } from '../GameClock'
import { lending } from '../lending'
import { PuzzleBoard } from '../PuzzleBoard'
import { placeClock } from '../place_clock'

/** Puzzles that a play lets the child skip. */
const SKIPS = 3
/** A skip within so many ms of a puzzle's start was meant for the one before. */
const SECOND_TAP = 1000
/** So often the service is asked to end a play that the child leaves; then it may go without its answer. */
const TRIES = 3

const KingPage = lending(Page(layout), kingGame, 'mIsKingSud', 'mKingConfigList', 'customs', 'mAllCrossNum')

/** A play of the tournament: puzzles of changing kinds in a row, with one try each, then the result. */
export class king_game_control extends lending(KingPage, sudokuGame, 'mNewSudoRankEnum') {
  static readonly showQosAniEnd = showQosAniEnd

  private open!: ParamRespOpenUI
  private play!: PlayToBegin
  /** Drawn at the start, one for each puzzle. */
  private scenes: readonly KingScene[] = []
  /** What came of each puzzle so far; nothing for those that weren't solved. */
  private mSubResult: (KingResult | null)[] = []
  private readonly board = new PuzzleBoard(this.map, this.labKind)
  private readonly time = new GameClock(this)
  /** When the present board came, on the clock's own time. */
  private came = 0
  /** The server is told of the play's end, or knows it. */
  private isEnding = false
  private failures = 0

  private readonly notices = {
    [EVENT_SUDO_CLEAR]: this.exeClearFun,
    [EVENT_SUDO_CROSS]: this.crossAddFun,
    [EVENT_KING_SKIP_CROSS]: this.handCross,
    [EVENT_SHOW_JB]: this.showNextFun,
    [EVENT_QUIT_CURRENTGAME]: () => openPage('time_out'),
    [EVENT_CLOSE_TWO_PK]: this.openSelFun,
    [PK_SELT_OPEN]: this.hideAllImg,
    [PK_SELT_YES]: this.closeGame2,
  }

  constructor() {
    super()
    this.btnAllBack.on('click', this, this.exitGameFun)
    this.btnPlaySound.on('click', this, this.playNowSoundTip)
    placeClock(this.boxTime)
    sound.stopMusic()
    EventNotice.instance().AddNotices(this, this.notices)
  }

  override setPageData(open: ParamRespOpenUI, play: Given<'king_game_control'>) {
    this.open = open
    this.play = play
    // After a restart nobody knows whether the child has signed up, and the rankings ask who hasn't to do so.
    if (open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER)
      CGameInfo.instance().getSudoKingProto.reqKingMain().catch(log)
    this.scenes = play.gameConfigList.map((puzzle) => sceneFor(puzzle))
    this.mSubResult = play.results ??= []
    const customs = Math.min(this.mSubResult.length + 1, this.scenes.length)
    const mAllCrossNum = play.skips ?? SKIPS
    // The rules of all boards read it. Not before: the tournament also announces itself over other games.
    Object.assign(kingGame, { mIsKingSud: true, mKingConfigList: play.gameConfigList, customs, mAllCrossNum })
    sudokuGame.mNewSudoRankEnum = undefined
    this.labEnm.text = `${this.solved.length}`
    this.labDen.text = `${this.scenes.length}`
    reportStart()
    this.openNewSudoku()
    if (this.isOver || play.end) this.leaveBoard()
    if (CGameInfo.instance().redDocInfo.isAdmin()) openPage('share_examine')
  }

  override onPageClose() {
    this.board.end()
  }

  // A puzzle

  private get scene() {
    return this.scenes[kingGame.customs - 1]
  }

  private get isOver() {
    return this.mSubResult.length >= this.scenes.length
  }

  private openNewSudoku() {
    const { rank } = this.play.gameConfigList[kingGame.customs - 1]
    this.playNowSoundTip()
    const board = this.board.lay({ ...this.scene, rank })
    this.came = clock.time
    this.time.reset()
    this.dressClock()
    this.beginTime(CLASSIC_KINDS.includes(this.scene.kind) ? showBackground(this) : (board.scenery.childAt(0) as Image))
    const next = this.scenes[kingGame.customs]
    if (!next) return
    // A play has more pictures than stay unpacked: without this the next board would come in pieces.
    for (const atlas of kingTimeBoxArr[next.scene]!.loadAtlas) loader.wake(atlas)
    bringWorld(this.open, next.scene)
  }

  /** The child's time counts from when it sees the puzzle's world; if that never comes, from now on. */
  private beginTime(world: Image) {
    this.time.begin()
    const { customs } = kingGame
    const seen = () => {
      if (this.mSubResult.length < customs) this.time.begin()
    }
    if (!world.source && this.board.node) world.once('loaded', this.board.node, seen)
  }

  private dressClock() {
    const look = kingTimeBoxArr[this.scene.scene]!
    this.time.dress(look)
    this.imgXie.skin = look.timgXie
    for (const label of [this.labX, this.labEnm, this.labDen]) label.color = look.fontColor
  }

  // What comes of it

  /** It is solved. The verdict still shows; the next puzzle comes after it. */
  private exeClearFun() {
    const { kind } = this.scene
    const { uid, rank } = this.play.gameConfigList[kingGame.customs - 1]
    const time = this.time.stop() / 1000
    this.mSubResult.push({ question_id: uid, level: rank, sub_game_type: E_KING_SUB_GAME_TYPE[kind], time })
    openPage('jiang_qos', { pos: this.qosAni1.toStage(0, 0) })
  }

  private crossAddFun(isWrong?: unknown) {
    if (isWrong) this.mSubResult.push(null)
    else this.labEnm.text = `${this.solved.length}`
    this.newFlowCross()
  }

  private handCross() {
    if (this.isOver || clock.time - this.came < SECOND_TAP) return
    this.play.skips = --kingGame.mAllCrossNum
    this.mSubResult.push(null)
    this.newFlowCross()
  }

  private newFlowCross() {
    if (this.isOver) return this.leaveBoard()
    this.time.stop()
    // Its rules go first: they would still hear a reset.
    this.board.clear()
    kingGame.customs++
    this.openNewSudoku()
  }

  /** The last board stays behind the result, and takes no more taps. */
  private leaveBoard() {
    this.time.stop()
    if (this.board.node) this.board.node.mouseEnabled = false
    this.openSelFun()
  }

  /** The star has arrived: the cup shines. */
  private showNextFun() {
    const flash = this.qosAni1
    flash.visible = true
    flash.addStopEvent(this, () => (flash.visible = false))
    flash.play('idle')
  }

  // The end

  private get solved(): KingResult[] {
    return this.mSubResult.filter((result) => result !== null)
  }

  /**
   * Ends the play on the server, which counts its points. A child who leaves without any sees no result. After the last
   * puzzle nobody waits for a server that can't be reached: the result shows, and its points come later.
   */
  private async openSelFun() {
    if (this.isEnding) return
    this.isEnding = true
    sound.stopEffects()
    const ended = this.endPlay()
    try {
      const end = await this.still(loading(this.isOver ? atMost(LONGEST_WAIT, ended) : ended))
      await this.showResult(end ?? { isLate: true })
    } catch (error) {
      if (this.isOver && !isRefused(error)) return this.showResult({ isLate: true })
      this.isEnding = false
      this.notEnded(error)
    }
  }

  /** What the server says is kept: after a restart it isn't told of the same end again. */
  private async endPlay() {
    const { gamePlayId, gamePlayType, end } = this.play
    if (end) return end
    const ending = CGameInfo.instance().getSudoKingProto.reqKingPlayEnd(gamePlayId, gamePlayType, this.mSubResult)
    this.play.end = { score: pointsOf(await ending) }
    return this.play.end
  }

  private async showResult(points: Pick<PlayEnd, 'score' | 'isLate'>) {
    const { solved } = this
    const time = Math.floor(solved.reduce((sum, one) => sum + one.time, 0))
    const hasResult = this.isOver || solved.length > 0
    if (!hasResult || !(await openPage('king_set_score', { ...points, cross: solved.length, time }))) this.closeGame2()
  }

  /**
   * The way back asks again, and in the end leads out: at once if there is nothing left to play. If the server couldn't be
   * reached, the background goes on.
   */
  private notEnded(error: unknown) {
    onShowTips('结算失败，稍后再试吧')
    if (++this.failures < (this.isOver ? 2 : TRIES)) return
    this.closeGame2()
    if (!isRefused(error)) CGameInfo.instance().getSudoKingProto.endLater()
  }

  private hideAllImg() {
    sound.stopEffects()
    this.time.stop()
    for (const node of [this.boxTime, this.btnAllBack, this.btnPlaySound]) node.visible = false
  }

  /** The result has closed; the child may want to see the rankings. */
  private async closeGame2(next?: unknown) {
    if ((await this.close()) && next === 'king_rank') openPage('king_rank')
  }

  private exitGameFun() {
    playPkBtnSound()
    // There is nothing left that it could lose by leaving.
    if (this.isOver) this.openSelFun()
    else openPage('exit_game')
  }

  private playNowSoundTip() {
    sound.stopEffects()
    const { kind, size, world } = this.scene
    sound.play(kingSoundUrlArr[kind][size][world - 1])
  }
}

function reportStart() {
  SENSOR.RURIRE.游乐园_PK竞技场_进入游戏({
    gameType: `${KING_GAME_TYPE}`,
    gameMold: '',
    gameStage: '',
    tournament: KING_NAME,
    userId: CPlayerInfo.instance().getPlayerInfo().id,
  })
}
