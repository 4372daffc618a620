import { E_PK_GAME_TYPE, type MatchResult } from '../../../common/playground/arena'
import {
  EVENT_CLOSE_TWO_PK,
  EVENT_END_SUDO_PK,
  EVENT_QUIT_CURRENTGAME,
  EVENT_SHOW_JB,
  EVENT_START_GAME,
  EVENT_START_GAME_FAILED,
  EVENT_SUDO_CLEAR,
  EVENT_SUDO_CROSS,
  PK_SELT_OPEN,
  PK_SELT_YES,
} from '../../../common/playground/game_events'
import { CLASSIC_KINDS } from '../../../common/playground/sudoku'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { sound } from '../../../engine/sound/sound'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { showQosAniEnd } from '../../../model/mini_game/sudoku_new/burst'
import { kingGame, sudokuGame } from '../../../model/mini_game/sudoku_new/running_game'
import { sceneConfig, soundUrlArr, timeBoxArr } from '../../../model/mini_game/sudoku_new/scenes'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { E_PARAM_PASS_TYPE } from '../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { soduku_control as layout } from '../../../ui/mini_game/sudoku_new/soduku_control'
import { bringWorld, showBackground } from './background'
import { cupGoal, lightCup } from './cups'
import { GameClock } from './GameClock'
import { lending } from './lending'
import { PuzzleBoard } from './PuzzleBoard'
import { placeClock } from './place_clock'

/** Puzzles of a game. */
const PUZZLES = 3
type Game = Given<'soduku_control'>

/** A sudoku game: three puzzles of one kind under a clock, then the result. */
export class soduku_control extends lending(Page(layout), sudokuGame, 'customs', 'mIsAdmin', 'mNewSudoRankEnum') {
  override readonly ready = 'later'
  static readonly showQosAniEnd = showQosAniEnd

  private mParam!: ParamRespOpenUI
  private game!: Game
  private readonly board = new PuzzleBoard(this.map, this.labKind)
  /** Ms for each solved puzzle. */
  private readonly timeArray: number[] = []
  private readonly time = new GameClock(this)
  /** The puzzles can't be had: there is nothing to play, and nothing to lose. */
  private isEmpty = false
  /** The server is asked for the result: nothing more counts. */
  private isEnding = false

  private readonly notices = {
    [EVENT_START_GAME]: this.loadRes,
    [EVENT_START_GAME_FAILED]: this.giveUp,
    [EVENT_SUDO_CLEAR]: this.exeClearFun,
    [EVENT_SUDO_CROSS]: this.crossAddFun,
    [EVENT_SHOW_JB]: () => lightCup(this),
    [EVENT_END_SUDO_PK]: this.openSeltFen,
    [PK_SELT_OPEN]: this.hideAllImg,
    [PK_SELT_YES]: this.closeGame2,
    [EVENT_QUIT_CURRENTGAME]: () => openPage('time_out'),
    [EVENT_CLOSE_TWO_PK]: this.closeGame,
  }

  constructor() {
    super()
    this.btnAllBack.on('click', this, this.exitGameFun)
    this.btnPlaySound.on('click', this, this.playNowSoundTip)
    placeClock(this.boxTime)
    sound.stopMusic()
    EventNotice.instance().AddNotices(this, this.notices)
  }

  /** The puzzles come later, with "start_game"; the clouds stay until then. */
  override setPageData(open: ParamRespOpenUI, game: Given<'soduku_control'>) {
    this.mParam = open
    // After a restart nobody knows which match it was. Its ticket can be used again.
    if (open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) return void this.close()
    this.game = game
    // A play of the tournament may have lain over the menu.
    kingGame.mIsKingSud = false
    sudokuGame.newSudoType = game.SudokuNewTypeEnumStr
    sudokuGame.mNewSudoRankEnum = game.NewSudoDifEnum
    if (CGameInfo.instance().redDocInfo.isAdmin()) openPage('share_examine')
  }

  override onPageClose() {
    this.board.end()
    Object.assign(sudokuGame, { mNewSudoRankEnum: undefined, customs: 1 })
  }

  // A puzzle

  /** By the puzzle's number; none after the last one. */
  private sceneOf(puzzle: number) {
    const { SudokuNewTypeEnumStr: kind, OpenUiPageNum: size } = this.game
    return sceneConfig[kind][size][puzzle]
  }
  private get scene() {
    return this.sceneOf(sudokuGame.customs)
  }

  /** Builds the present puzzle once its art is here, or can't be had. */
  private async loadRes() {
    const { customs } = sudokuGame
    const { loadAtlas, ...look } = timeBoxArr[this.scene]!
    await this.still(this.mParam.loadAtlas(loadAtlas).catch(() => {}))
    // Another start may have built it meanwhile.
    if (this.board.node || customs !== sudokuGame.customs) return
    this.openNewSudokuByType()
    this.time.dress(look)
  }

  private openNewSudokuByType() {
    const { SudokuNewTypeEnumStr: kind, OpenUiPageNum: size, NewSudoDifEnum: rank } = this.game
    if (CLASSIC_KINDS.includes(kind)) showBackground(this)
    this.playNowSoundTip()
    this.board.lay({ kind, size, rank, world: sudokuGame.customs, scene: this.scene })
    this.time.begin()
    bringWorld(this.mParam, this.sceneOf(sudokuGame.customs + 1))
    if (sudokuGame.customs === 1) this.mParam.pagePrepared()
  }

  // It is solved

  private exeClearFun() {
    // The verdict was on its way when the child left.
    if (this.isEnding) return
    this.timeArray.push(this.time.stop())
    openPage('jiang_qos', { pos: cupGoal(this) })
  }

  private crossAddFun() {
    if (this.isEnding) return
    const isLast = sudokuGame.customs >= PUZZLES
    // Its rules go first: they would still hear a reset.
    this.board.clear()
    if (isLast) return this.openSelFun()
    sudokuGame.customs++
    loading(this.loadRes(), this)
    this.time.reset()
  }

  // The end

  private openSelFun(hasLeft = false) {
    if (this.isEnding) return
    this.isEnding = true
    // Who has left after a solved puzzle still sees the next one.
    this.map.mouseEnabled = false
    const finished = this.timeArray.length === PUZZLES
    // It tells by events what came of it.
    CGameInfo.instance()
      .pk.reqGameEnd(E_PK_GAME_TYPE.SUDOKU, { times: this.timeArray }, finished, true, hasLeft)
      .catch(() => {})
  }

  private async openSeltFen(credit?: number) {
    const result: MatchResult = {
      type: E_PK_GAME_TYPE.NEWSUDOKU,
      numScore: credit === undefined ? credit : Math.floor(credit) || 0,
      cross: this.timeArray.length,
      times: Math.floor(this.timeArray.reduce((sum, ms) => sum + ms, 0) / 1000),
      dif: sudokuGame.mNewSudoRankEnum,
    }
    // Without it nothing would lead out of the match.
    if (!(await openPage('pk_settle', result))) this.closeGame2()
  }

  private hideAllImg() {
    for (const node of [this.boxTime, this.btnAllBack, this.btnPlaySound]) node.visible = false
  }

  private closeGame2() {
    this.time.stop()
    this.close()
  }

  // Leaving

  private exitGameFun() {
    if (this.isEnding) return
    playPkBtnSound()
    if (this.isEmpty) this.closeGame2()
    else openPage('exit_game')
  }

  private closeGame() {
    sound.stopEffects()
    this.time.stop()
    if (this.timeArray.length) return this.openSelFun()
    this.openSelFun(true)
    this.close()
  }

  /** Lets the child see the way back. The ticket isn't used up, and comes back at the next start. */
  private giveUp() {
    this.isEmpty = true
    this.mParam.pagePrepared()
  }

  private playNowSoundTip() {
    const { SudokuNewTypeEnumStr: kind, OpenUiPageNum: size } = this.game
    sound.stopEffects()
    if (!this.isEmpty) sound.play(soundUrlArr[kind][size][sudokuGame.customs - 1])
  }
}
