import { clock } from '../../../../clock/clock'
import { E_PK_GAME_TYPE, E_PK_TYPE, type MatchResult } from '../../../../common/playground/arena'
import {
  EVENT_CLEAR_TIME_SUDOKU,
  EVENT_CLOSE_TWO_PK,
  EVENT_END_SUDO_PK,
  EVENT_QUIT_CURRENTGAME,
  EVENT_SHOW_JB,
  EVENT_SUDO_CLEAR,
  EVENT_SUDO_CROSS,
  PK_SELT_OPEN,
  PK_SELT_YES,
  PK_SUDO_CLI,
} from '../../../../common/playground/game_events'
import { E_LOAD_PICKET_TYPE } from '../../../../common/playground/tickets'
import { ONE_SECOND_TICK, TIME_PAD } from '../../../../common/time'
import { EventNotice } from '../../../../core/event/EventNotice'
import { requestOf } from '../../../../core/layout/opens'
import { Page } from '../../../../core/layout/page'
import { playPkBtnSound } from '../../../../core/sound/playPkBtnSound'
import { getIsOther } from '../../../../core/tools/device'
import { debug, warn } from '../../../../core/tools/log'
import { onShowTips } from '../../../../core/tools/overlays'
import { sound } from '../../../../engine/sound/sound'
import { noteBoards } from '../../../../model/mini_game/arena/best'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import { forgetRecord } from '../../../../model/mini_game/pk_sudoku/Matches'
import { clearBurst, showQosAniEnd } from '../../../../model/mini_game/sudoku_new/burst'
import { closeIfOpen, openPage, openRequest } from '../../../../model/open_page'
import { classicBoard } from '../../../../model/pages/mini_game/pk_sudoku'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { BOARDS, type BoardName, type BoardRow } from '../../../../ui/mini_game/pk_sudoku/classic/boards'
import { pk_game_main as layout } from '../../../../ui/mini_game/pk_sudoku/classic/pk_game_main'
import { anyBackground } from '../../sudoku_new/background'
import { cupGoal, lightCup } from '../../sudoku_new/cups'
import { placeClock } from '../../sudoku_new/place_clock'

const { ONE, TWO, THREE, FOUR, FIVE } = E_PK_TYPE
/** Boards of a match. */
const LAST = 3

/** What boards of a size are called, and the folders of the pictures behind the first two; behind the last is any. */
const SIZES: Partial<Record<E_PK_TYPE, readonly [name: string, ...worlds: string[]]>> = {
  [ONE]: ['3x3', 'startimg', '5x5'],
  [TWO]: ['4x4', '4x4', '6x6'],
  [THREE]: ['5x5', '5x5', 'startimg'],
  [FOUR]: ['6x6', '6x6', '4x4'],
  [FIVE]: ['9x9'],
}

const start = (path: string) => `game_res/start_pk/${path}`

/**
 * The old sudoku match: three boards of one size against the clock, each a page of its own above this one. No room of
 * the playground leads here.
 */
export class pk_game_main extends Page(layout) {
  /** A piece was placed. */
  static readonly showQosAniEnd = showQosAniEnd

  private typeDif = TWO
  /** Ms for each solved board. */
  private readonly timeArray: number[] = []
  /** On the run time: whoever sets the device's clock changes no result. */
  private begun = 0
  /** An answer is judged: nobody may leave. */
  private isJudging = false
  private isOpening = false
  /** No board comes any more. */
  private isOver = false
  /** The puzzles can't be had: there is nothing to play, and nothing to lose. */
  private isEmpty = false

  private readonly notices = {
    [EVENT_SHOW_JB]: () => lightCup(this),
    [EVENT_SUDO_CLEAR]: this.exeClearFun,
    [EVENT_SUDO_CROSS]: this.openSudokuView,
    [EVENT_CLEAR_TIME_SUDOKU]: this.openSelFun,
    [PK_SUDO_CLI]: this.changeBtnFun,
    [EVENT_QUIT_CURRENTGAME]: () => openPage('time_out'),
    [EVENT_CLOSE_TWO_PK]: this.closeGame,
    [EVENT_END_SUDO_PK]: this.openSeltFen,
    [PK_SELT_OPEN]: this.hideAllImg,
    [PK_SELT_YES]: this.closeGame2,
  }

  constructor() {
    super()
    this.btnAllBack.on('click', this, this.exitGameFun)
    placeClock(this.boxTime)
    sound.stopMusic()
    EventNotice.instance().AddNotices(this, this.notices)
  }

  /** Takes the size as an `E_PK_TYPE`. */
  override async setPageData(_open: ParamRespOpenUI, { difLevel }: { difLevel?: number | string }) {
    const { pk } = CGameInfo.instance()
    if (SIZES[Number(difLevel) as E_PK_TYPE]) this.typeDif = Number(difLevel)
    await pk.setSudu()
    this.isEmpty = !pk.getSudoFun(this.typeDif)
    if (this.isEmpty) onShowTips('网络请求失败')
    else await this.openSudokuView()
  }

  override onPageClose() {
    this.isOver = true
    closeIfOpen('exit_game', 'time_out')
    clearBurst()
  }

  // Boards

  /** What lies behind a board changes with it, and is here by then. */
  private async openSudokuView() {
    if (this.isOver) return
    const [, ...worlds] = SIZES[this.typeDif]!
    const folder = worlds[this.timeArray.length]
    const background = folder ? `${folder}/shudu_pic_bj.jpg` : `startimg/sudu_bg_00${anyBackground()}.jpg`
    const board = this.nextBoard(start(background))
    this.isOpening = true
    const isOpen = await openRequest(board)
    this.isOpening = false
    if (!isOpen) return
    // The child has left meanwhile.
    if (this.isOver) return closeIfOpen(board)
    this.imgBg.skin = start(background)
    this.btnMu.skin = start(folder ? `${folder}/shudu_pic_title.png` : 'startimg/sudu_pic_title.png')
    // Most boards have their own, and on wide screens the others need its room.
    this.btnMu.visible = !getIsOther() && !(BOARDS[board.page as BoardName] as BoardRow).title
    this.setDataji()
  }

  /** The largest boards have one page for all three. */
  private nextBoard(background: string) {
    const numCross = this.timeArray.length + 1
    const [type, ...worlds] = SIZES[this.typeDif]!
    const page = this.typeDif === FIVE ? `sudo${type}` : `sudo${type}_${numCross}`
    const atlas = [start(`${worlds[numCross - 1] ?? 'startimg'}.atlas`), 'game_res/game_public/page.atlas']
    return requestOf(classicBoard, page, { type, numCross }, { atlas, image: [background, start('spine/qingli.png')] })
  }

  private exeClearFun() {
    this.timeArray.push(this.stopClock())
    openPage('jiang_qos', { pos: cupGoal(this) })
  }

  private changeBtnFun() {
    this.isJudging = !this.isJudging
  }

  // The clock

  private setDataji() {
    this.begun = clock.at()
    clock.loop(ONE_SECOND_TICK, this, this.showTime)
  }

  private stopClock(): number {
    clock.clear(this, this.showTime)
    return clock.since(this.begun)
  }

  private showTime() {
    const seconds = Math.floor(clock.since(this.begun) / ONE_SECOND_TICK)
    this.cilpMin.value = TIME_PAD[Math.floor(seconds / 60) % 60]
    this.cilpSecond.value = TIME_PAD[seconds % 60]
  }

  // The end

  private openSelFun() {
    if (this.isOver) return
    this.isOver = true
    this.reqGameEnd()
  }

  /** What came of it is told by events. A ticket that was paid for the match is used up. */
  private reqGameEnd(hasLeft = false) {
    const { pk } = CGameInfo.instance()
    const times = this.timeArray
    pk.reqGameEnd(E_PK_GAME_TYPE.SUDOKU, { times }, times.length === LAST, false, hasLeft)
      .then(() => forgetRecord(E_LOAD_PICKET_TYPE.PK))
      .catch(debug)
  }

  private async openSeltFen(credit?: number) {
    const { typeDif: dif, timeArray } = this
    const cross = timeArray.length
    noteBoards(dif, cross).catch(warn)
    const times = Math.floor(timeArray.reduce((sum, ms) => sum + ms, 0) / ONE_SECOND_TICK)
    const numScore = credit === undefined ? credit : Math.floor(credit) || 0
    const result: MatchResult = { type: E_PK_GAME_TYPE.SUDOKU, numScore, cross, times, dif }
    // Without it nothing would lead out of the match.
    if (!(await openPage('pk_settle', result))) this.closeGame2()
  }

  private hideAllImg() {
    for (const node of [this.boxTime, this.btnMu, this.btnAllBack]) node.visible = false
  }

  private closeGame2() {
    this.stopClock()
    this.close()
  }

  // Leaving

  /** A board that comes now would lie over the question. */
  private exitGameFun() {
    if (this.isJudging || this.isOpening || this.isOver) return
    playPkBtnSound()
    if (this.isEmpty) this.closeGame2()
    else openPage('exit_game')
  }

  private closeGame() {
    this.stopClock()
    if (this.timeArray.length) return this.openSelFun()
    this.reqGameEnd(true)
    this.close()
  }
}
