import { PK_NEW_SD_CL_ADMIN } from '../../../common/playground/game_events'
import { CLASSIC_KINDS, E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import { EventNotice } from '../../../core/event/EventNotice'
import { getIsOther } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import type { Label } from '../../../engine/nodes/label'
import { taps } from '../../../engine/pointer/taps'
import { sound } from '../../../engine/sound/sound'
import { clearBurst } from '../../../model/mini_game/sudoku_new/burst'
import { createRules } from '../../../model/mini_game/sudoku_new/rules'
import { sudokuGame } from '../../../model/mini_game/sudoku_new/running_game'
import type { sudo_default } from '../../../model/mini_game/sudoku_new/sudo_default'
import { closeIfOpen } from '../../../model/open_page'
import { fitAgain } from '../../../runtime/keep_fitting'
import { createBoard } from '../../../ui/mini_game/sudoku_new/boards'
import { fitPuzzle, isLow, plainNine } from './fit_puzzle'
import { placeSkips } from './place_clock'

/** Where something lies on a board: the letters of its rows are at its left, its pieces at its right. */
const SMALL = { left: 381, right: 1632, top: 290, bottom: 1205 }
const LARGE = { left: 290, right: 1764, top: 290, bottom: 1252 }
/** Without its name a board begins with the numbers of its columns. */
const UNNAMED = 428
/** On wide stages the tournament's button for skips stands at the right of that, and on pads above it. */
const SKIPS = 210

const { NINE } = E_NEW_SUDOKU_TYPE

interface Puzzle {
  kind: E_NEW_SUDOKU_TYPE
  /** Cells in a row. */
  size: number
  rank: number
  /** Where the board stands. */
  world: number
  /** The rules choose the art of their marks by it. */
  scene: number
}

/** What a sudoku game is played on: a board, and the rules that watch over it. Puzzles lie there one after the other. */
export class PuzzleBoard {
  /** None between two puzzles. */
  node: ReturnType<typeof createBoard> | undefined
  private rules: sudo_default | undefined

  constructor(
    private readonly map: Node,
    /** Shows the board's name where it has no room itself. */
    private readonly labKind: Label,
  ) {}

  lay({ kind, size, rank, world, scene }: Puzzle) {
    const board = createBoard(kind, size, world)
    this.node = board
    if (!CLASSIC_KINDS.includes(kind)) board.zOrder = scene
    this.rules = createRules(kind, board, size, rank)
    this.map.addChild(board)
    // Its buttons stand where those of the last one did: whoever taps on there must not skip or hand in this one, too.
    taps.replaced()
    const { scenery, imgMu, labMu, btnSkip } = board
    const isNamed = imgMu.visible
    this.labKind.text = upright(labMu.text)
    const own = kind === NINE ? plainNine() : size === 9 ? LARGE : SMALL
    const right = own.right + (getIsOther() && btnSkip.visible ? SKIPS : 0)
    const hidesName = () => kind !== NINE && isLow()
    const extent = () => ({ ...own, right, ...(hidesName() && { top: UNNAMED }) })
    fitPuzzle(board, extent, () => {
      fitAgain(scenery)
      imgMu.visible = labMu.visible = isNamed && !hidesName()
      this.labKind.visible = isNamed && hidesName()
      if (btnSkip.visible) placeSkips(btnSkip)
    })
    return board
  }

  clear() {
    this.rules?.clear()
    this.rules = undefined
    this.node?.destroy()
    this.node = undefined
    this.labKind.visible = false
  }

  /** The game's page closes, and with it all that was opened over it. */
  end() {
    EventNotice.instance().Emit(PK_NEW_SD_CL_ADMIN)
    closeIfOpen('exit_game', 'time_out', 'reset_tip')
    sound.stopEffects()
    this.clear()
    clearBurst()
    sudokuGame.mIsAdmin = false
  }
}

/** Each Chinese sign in a line of its own. */
const upright = (name: string) => name.replace(/(?!^)[^\w]/g, '\n$&')
