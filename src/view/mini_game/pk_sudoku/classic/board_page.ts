import { clock } from '../../../../clock/clock'
import { EVENT_TYPE } from '../../../../common/node_events'
import { E_PK_TYPE } from '../../../../common/playground/arena'
import {
  EVENT_CLEAR_TIME_SUDOKU,
  EVENT_CLOSE_TWO_PK,
  EVENT_SUDO_CLEAR,
  EVENT_SUDO_CROSS,
  PK_SELT_YES,
  PK_SUDO_CLI,
} from '../../../../common/playground/game_events'
import { EventNotice } from '../../../../core/event/EventNotice'
import { Page } from '../../../../core/layout/page'
import { playPkBtnSound } from '../../../../core/sound/playPkBtnSound'
import { getIsOther, getIsSmall } from '../../../../core/tools/device'
import { onShowTips } from '../../../../core/tools/overlays'
import type { FontClip } from '../../../../engine/nodes/font_clip'
import { sound } from '../../../../engine/sound/sound'
import { stage } from '../../../../engine/stage'
import { stopTweens, tween } from '../../../../engine/tween'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import { cellsOf, digitOf, GIVEN, hasNoRepeat, OPEN, piecesOf } from '../../../../model/mini_game/sudoku_new/board'
import { showQosAniEnd } from '../../../../model/mini_game/sudoku_new/burst'
import { openPage } from '../../../../model/open_page'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import {
  BOARDS,
  type BoardName,
  type BoardRow,
  board,
  hasBoxes,
} from '../../../../ui/mini_game/pk_sudoku/classic/boards'
import { fitPuzzle, plainNine } from '../../sudoku_new/fit_puzzle'
import { showVerdict } from '../../sudoku_new/show_verdict'

const { ONE, TWO, THREE, FOUR, FIVE } = E_PK_TYPE
/** What the puzzles and the match know a board's size by. */
const SIZES: Record<number, E_PK_TYPE> = { 3: ONE, 4: TWO, 5: THREE, 6: FOUR, 9: FIVE }
/** Number of a match's last board. */
const LAST = 3
/** Where something lies on a board; its title is above it. */
const SMALL = { left: 390, right: 1640, top: 300, bottom: 1222 }
/** Pads have room for what it stands on, too. */
const STANDING = { ...SMALL, bottom: 1262 }
/** The finger that shows how to play is lifted for so long, and slides for so long. */
const [LIFTED, SLIDES] = [300, 1300]

/**
 * The page of a board of the old match: digits are dragged from their piles into the cells. It tells the match when it
 * is solved, and has closed; any answer counts that keeps to the rules.
 */
export const boardPage = (name: BoardName) => {
  const row: BoardRow = BOARDS[name]
  const sizeIndex = SIZES[row.size]
  const voice = `game_res/start_pk/bgsound/${row.voice}.wav`

  return class extends Page(board(name)) {
    private numCrossMain = 1
    private spaceMyarr: readonly number[] = []
    /** It counts. If it couldn't be closed, the next press only tries that again. */
    private isSolved = false

    private readonly notices = { [PK_SELT_YES]: this.closeGame, [EVENT_CLOSE_TWO_PK]: this.closeGame }

    constructor() {
      super()
      fitPuzzle(this.all, () => (row.size === 9 ? plainNine() : getIsOther() ? SMALL : STANDING))
      this.btnOver.on('click', this, this.endYesFun)
      this.btnReset.on('click', this, this.beginAnew)
      this.viewDrag.on(EVENT_TYPE.DRAG_SUCCESS, this, showQosAniEnd)
      EventNotice.instance().AddNotices(this, this.notices)
      if (CGameInfo.instance().redDocInfo.isAdmin()) this.showTools()
    }

    override setPageData(_open: ParamRespOpenUI, { numCross }: { numCross?: number | string }) {
      this.numCrossMain = Number(numCross) || 1
      sound.play(voice)
      this.xiongGetda()
      this.placeTitle()
      if (this.numCrossMain === 1) this.showPoint()
    }

    override onPageClose() {
      sound.stop(voice)
      stage.off('press', this, this.clearTweenFun)
    }

    // The board

    /** Lays a puzzle: any, or the one with a number. */
    private xiongGetda(number?: number) {
      const puzzle = CGameInfo.instance().pk.getSudoFun(sizeIndex, number)
      if (!puzzle) return onShowTips('没有此配置！！')
      this.spaceMyarr = puzzle.spaceArr
      cellsOf(this).forEach((cell, i) => {
        const digit = this.spaceMyarr[i]
        cell.visible = !!digit
        cell.group = digit ? GIVEN : OPEN
        if (digit) (cell.childAt(0) as FontClip).value = digit
      })
      this.readBoard()
    }

    private beginAnew() {
      this.viewDrag.resetAllDrag()
    }

    /** A cell has its given digit, or that of the piece that lies there. */
    private readBoard() {
      for (const [i, cell] of cellsOf(this).entries()) cell.cusAttribute = this.spaceMyarr[i] ?? 0
      for (const piece of piecesOf(this)) {
        const cell = piece.getCurDrop()
        if (cell) cell.cusAttribute = digitOf(piece)
      }
    }

    private hasNoRepeat() {
      this.readBoard()
      return hasNoRepeat(cellsOf(this), row.size, hasBoxes(row.size))
    }

    // The answer

    private endYesFun() {
      const bus = EventNotice.instance()
      bus.Emit(PK_SUDO_CLI)
      playPkBtnSound()
      if (this.isSolved) return this.goOn()
      const isRight = this.hasNoRepeat() && cellsOf(this).every(digitOf)
      const solved = () => {
        this.isSolved = true
        bus.Emit(EVENT_SUDO_CLEAR, sizeIndex)
      }
      this.judge.visible = true
      showVerdict(this.aniOneQo, isRight, solved, () => {
        this.judge.visible = false
        if (isRight) this.goOn()
        else bus.Emit(PK_SUDO_CLI)
      })
    }

    /** To the next board, or to the end of the match. */
    private async goOn() {
      const bus = EventNotice.instance()
      const isLast = this.numCrossMain >= LAST
      bus.Emit(isLast ? EVENT_CLEAR_TIME_SUDOKU : PK_SUDO_CLI)
      if ((await this.closeGame()) && !isLast) bus.Emit(EVENT_SUDO_CROSS, sizeIndex)
    }

    private closeGame(): Promise<boolean> {
      return this.close()
    }

    // How it looks

    /** It lies on the board's edge, so that the board has what room there is. */
    private placeTitle() {
      const { title } = row
      const isLast = name.endsWith('_3')
      this.btnMu.visible = !!title && !(isLast && getIsSmall())
      this.btnMu.y = getIsSmall() ? 390 : (title ?? 390)
    }

    /** A finger shows how to play until the child touches anything. */
    private showPoint() {
      this.pointCli.visible = true
      clock.once(LIFTED, this, this.nextDownFun)
      stage.on('press', this, this.clearTweenFun)
    }

    private nextDownFun() {
      const { pointCli, pointDown } = this
      const [x, y] = row.from
      const [toX, toY] = row.to
      pointCli.visible = false
      pointDown.visible = true
      const done = () => {
        pointDown.visible = false
        pointDown.pos(x, y)
        this.showPoint()
      }
      tween(pointDown, { x: toX, y: toY }, SLIDES, { done })
    }

    private clearTweenFun() {
      stage.off('press', this, this.clearTweenFun)
      clock.clear(this, this.nextDownFun)
      stopTweens(this.pointDown)
      this.pointCli.visible = this.pointDown.visible = false
    }

    // For testers

    private showTools() {
      const { but1, btnYan1, tttInput } = this
      for (const tool of [but1, btnYan1, tttInput]) tool.visible = true
      btnYan1.on('click', this, this.sudoElFun)
      but1.on('click', this, () => {
        this.beginAnew()
        this.xiongGetda(tttInput.text ? Number(tttInput.text) : 1)
      })
    }

    private async sudoElFun() {
      const said = await openPage(
        'common_win',
        this.hasNoRepeat() ? (row.clean ?? '没有重复的') : '题目某宫或者某行列有重复的',
      )
      if (!said) return
      sound.stopEffects()
      sound.play('game_res/game_public/music/no_build.wav')
    }
  }
}
