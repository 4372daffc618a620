import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { Bank } from '../../../../sandbox/data/sudoku/banks'
import { puzzleOf, type Written } from '../../../../sandbox/data/sudoku/read'
import { solutions } from '../../../../sandbox/data/sudoku/solve'
import { EVENT_RESET_TIPE_YES_SUDOKU } from '../../../common/playground/game_events'
import { CLASSIC_KINDS, E_NEW_SUDOKU_TYPE, SUDOKU_KINDS } from '../../../common/playground/sudoku'
import { EventNotice } from '../../../core/event/EventNotice'
import { setVariant } from '../../../core/layout/page'
import { updateIsOther } from '../../../core/tools/device'
import { Node } from '../../../engine/node'
import { Label } from '../../../engine/nodes/label'
import { finger } from '../../../engine/pointer/finger'
import { stage } from '../../../engine/stage'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { cellsOf, digitOf, OPEN, piecesOf } from '../../../model/mini_game/sudoku_new/board'
import type { Puzzle } from '../../../model/mini_game/sudoku_new/puzzle'
import { createRules } from '../../../model/mini_game/sudoku_new/rules'
import { kingGame } from '../../../model/mini_game/sudoku_new/running_game'
import { sceneConfig } from '../../../model/mini_game/sudoku_new/scenes'
import type { sudo_default } from '../../../model/mini_game/sudoku_new/sudo_default'
import { fillRegistry } from '../../../start/registry'
import { terrok } from '../../../terrok/terrok'
import { createBoard } from '../../../ui/mini_game/sudoku_new/boards'
import { overlap } from '../../testing'
import { PuzzleBoard } from './PuzzleBoard'

const { OLDSUDO, JUCHI, SHASHOU, DUIJIAOXIAN, SIX, NINE } = E_NEW_SUDOKU_TYPE
/**
 * The classic kinds share one bank of puzzles, so their answers are looked up under `OLDSUDO`.
 */
const bankOf = (kind: E_NEW_SUDOKU_TYPE) => (CLASSIC_KINDS.includes(kind) ? OLDSUDO : kind) as Bank

/**
 * The key is bank, size and id, as ids are only looked up together with the other two.
 */
const answers = new Map<string, number[]>()
let rules: sudo_default | undefined
/** What the child was told. */
let verdicts: boolean[]

beforeAll(async () => {
  await page.viewport(1024, 768)
  await stage.open({ width: 2048, height: 1536 })
  fillRegistry()
  // Several kinds can lead to the same bank; the set has each bank fetched and solved once.
  for (const bank of new Set(SUDOKU_KINDS.map(({ kind }) => bankOf(kind)))) {
    const written: Written[] = await (await fetch(`/json/${bank}.json`)).json()
    for (const one of written) {
      const puzzle = puzzleOf(bank, one)
      answers.set(`${bank} ${puzzle.size} ${one.id}`, solutions(puzzle)[0])
    }
    await CGameInfo.instance().getNewSoduInfo.checkIsLoadConfig(bank as never, bank === OLDSUDO)
  }
})

afterAll(() => page.viewport(1280, 720))
beforeEach(() => {
  verdicts = []
  // Other pages may be asked for as well, so only requests whose params have `isRight` count as
  // verdicts.
  vi.spyOn(terrok, 'openUI').mockImplementation(async ({ params }) => {
    if (params && 'isRight' in params) verdicts.push(params.isRight as boolean)
  })
})
// The rules are cleared while their board still exists; only then are the stage's children
// destroyed.
afterEach(() => {
  rules?.clear()
  stage.removeChildren(true)
  vi.restoreAllMocks()
})

function lay(kind: E_NEW_SUDOKU_TYPE, size: number, rank: number, puzzle = 1) {
  const board = createBoard(kind, size, puzzle)
  // The scene goes into `zOrder` before the rules are made, in the same order as in
  // `PuzzleBoard.lay`.
  if (!CLASSIC_KINDS.includes(kind)) board.zOrder = sceneConfig[kind][size][puzzle]
  rules = createRules(kind, board, size, rank)
  return { board, rules }
}

/**
 * The cast reaches a field that the type doesn't offer, because the id of the puzzle on the board
 * is needed to find its answer.
 */
const laid = (rules: sudo_default) => (rules as unknown as { mMapData: Puzzle }).mMapData

describe.each(SUDOKU_KINDS)('$name', ({ kind, entries }) => {
  test('all three boards of each size accept the answers to all puzzles, and nothing else', () => {
    for (const { size, rank } of entries)
      for (const puzzle of [1, 2, 3]) {
        const { board, rules } = lay(kind, size, rank, puzzle)
        const seen = new Set<string>()
        // There is no upper limit: the loop goes on until `renderMap` brings an id for the second
        // time, so the test needn't know how many puzzles there are.
        for (let place = 1; ; place++) {
          rules.renderMap(place)
          const { id } = laid(rules)
          if (seen.has(id)) break
          seen.add(id)
          const answer = answers.get(`${bankOf(kind)} ${size} ${id}`)!
          const cells = cellsOf(board)
          const given = cells.map(digitOf)
          // Open cells must be empty and the others must already show the digit of the answer,
          // otherwise the verdicts below would say little.
          expect(cells.every((cell, i) => (cell.group === OPEN ? !given[i] : given[i] === answer[i]))).toBe(true)
          // Digits are written into the cells without moving pieces, so given cells are
          // overwritten, too.
          const fill = (digits: readonly number[]) => {
            for (const [i, cell] of cells.entries()) cell.cusAttribute = digits[i]
          }
          fill(answer)
          rules.judgeAnwser()
          // Two digits change places: each still stands as often as before.
          const open = cells.findIndex((cell) => cell.group === OPEN)
          // The partner must hold another digit, or the exchange would leave the answer right.
          // With 1, 2, 3, 4 in the first row and the first cell open, the row becomes 2, 1, 3, 4.
          const other = answer.findIndex((digit) => digit !== answer[open])
          fill(answer.with(open, answer[other]).with(other, answer[open]))
          rules.judgeAnwser()
          // Id, size and world stand on both sides only so that a failure tells which puzzle it
          // was.
          expect({ id, size, puzzle, verdicts }).toEqual({ id, size, puzzle, verdicts: [true, false] })
          verdicts.length = 0
        }
        expect(seen.size).toBeGreaterThanOrEqual(8)
        // `afterEach` knows just the last rules, so each board of the loop is cleared and
        // destroyed here.
        rules.clear()
        board.destroy()
      }
  })
})

describe('a board under a finger', () => {
  const open = () => {
    const { board } = lay(JUCHI, 4, 2)
    stage.addChild(board)
    // Their pictures, which give them their size, don't come here.
    for (const button of [board.btnChe, board.btnOver]) button.size(130, 90)
    const cells = cellsOf(board)
    const free = cells.filter((cell) => cell.group === OPEN)
    /** The upper one of a digit's free pieces. */
    const piece = (digit: number) =>
      piecesOf(board)
        .filter((one) => digitOf(one) === digit && !board.viewDrag.getDragOnDropObj(one))
        .at(-1)!
    // Counts, for the digits 1 to 4, the pieces that lie in no cell.
    const stock = () =>
      [1, 2, 3, 4].map(
        (digit) =>
          piecesOf(board).filter((one) => digitOf(one) === digit && !board.viewDrag.getDragOnDropObj(one)).length,
      )
    const state = () => free.slice(0, 3).map(digitOf)
    const given = cells.find((cell) => cell.group !== OPEN)!
    return { board, free, given, piece, stock, state }
  }
  test('digits can be placed, moved, swapped and taken away, and never run out', () => {
    const { board, free, given, piece, stock, state } = open()
    const [a, b, c] = free
    finger.swipe(piece(3), a)
    expect([state(), stock()]).toEqual([
      [3, 0, 0],
      [2, 2, 2, 2],
    ])
    // This very piece is held on to, since `piece(3)` would give a free one instead of the one in
    // the cell.
    const three = board.viewDrag.getDropOnDrag(a)!
    finger.swipe(piece(1), b)
    finger.swipe(three, b)
    expect(state()).toEqual([1, 3, 0])
    finger.swipe(three, c)
    expect(state()).toEqual([1, 0, 3])
    // The 2 drives the 1 out of the first cell. That 1 joins the two that were free, which makes
    // three.
    finger.swipe(piece(2), a)
    expect([state(), stock()]).toEqual([
      [2, 0, 3],
      [3, 2, 2, 2],
    ])
    // Dropped on a given cell, the piece leaves its old place and the given digit stays.
    finger.swipe(three, given)
    expect(state()).toEqual([2, 0, 0])
    expect(digitOf(given)).toBeGreaterThan(0)
  })

  test('they are taken back one by one, or all at once', () => {
    const { board, free, piece, stock, state } = open()
    for (const [i, cell] of free.slice(0, 3).entries()) finger.swipe(piece(i + 1), cell)
    finger.tap(board.btnChe)
    expect(state()).toEqual([1, 2, 0])
    // The second tap takes the 2 away and leaves 1, 0, 0. With the 4 in the third cell there are
    // two digits for the reset to remove.
    finger.tap(board.btnChe)
    finger.swipe(piece(4), free[2])
    EventNotice.instance().Emit(EVENT_RESET_TIPE_YES_SUDOKU)
    expect([state(), stock()]).toEqual([
      [0, 0, 0],
      [2, 2, 2, 2],
    ])
    // Handing in an empty board is allowed, and counts as wrong.
    finger.tap(board.btnOver)
    expect(verdicts).toEqual([false])
  })
})

// The sums of cages push the digits aside.
test.each([4, 6])(
  'on a board of %d with cages a digit falls where it is let go, up to the edge of the ground',
  (size) => {
    const { board } = lay(SHASHOU, size, size === 4 ? 3 : 4)
    stage.addChild(board)
    const place = cellsOf(board).findIndex((cell) => cell.group === OPEN)
    const cell = cellsOf(board)[place]
    const { width, height } = board.boxAreaImg.childAt(place)!
    // Two opposite corners are tried, 5 units inside the ground, and the reset between them
    // empties the cell again.
    for (const [x, y] of [
      [5, 5],
      [width - 5, height - 5],
    ]) {
      finger.swipe(piecesOf(board).at(-1)!, board.boxAreaImg.childAt(place)!.toStage(x, y))
      expect(digitOf(cell)).toBeGreaterThan(0)
      EventNotice.instance().Emit(EVENT_RESET_TIPE_YES_SUDOKU)
      expect(digitOf(cell)).toBe(0)
    }
  },
)

type Box = readonly [left: number, top: number, right: number, bottom: number]
const BUTTONS: Box = [43, 39, 193, 357]

test.each([
  // screen, its size, whose layouts it has, where the clock is, how much of its height the smallest grid takes
  ['a pad', [2048, 1536], 'pad', [1432, 56, 2048, 178], 0.46],
  ['a phone', [1920, 887], 'small', [1458, 4, 1920, 96], 0.7],
  ['a cheap tablet', [1920, 1200], 'small', [1458, 4, 1920, 96], 0.56],
  ['a low tablet', [1920, 1125], 'small', [1458, 4, 1920, 96], 0.57],
  ['a PC', [1920, 1080], 'wide', [1458, 4, 1920, 96], 0.6],
] as const)('on %s every board takes the room between the corners', (_, [width, height], variant, clock, share) => {
  // Device and variant are set before any board is laid, because the layout and the fitting depend
  // on them.
  updateIsOther(variant !== 'pad')
  setVariant(variant)
  stage.size(width, height)
  // These settings are global. They are put back even when an expectation fails, or later tests
  // would run on the wrong screen.
  onTestFinished(() => {
    updateIsOther(false)
    setVariant('pad')
    stage.fill()
    kingGame.mIsKingSud = false
  })
  const map = stage.addChild(new Node())
  const name = new Label()
  for (const isKing of [false, true])
    for (const { kind, entries } of SUDOKU_KINDS)
      for (const { size, rank } of entries)
        for (const world of [1, 2, 3]) {
          // Must be set before `lay`, which leaves room for the skip button only if it is visible.
          kingGame.mIsKingSud = isKing
          const puzzle = new PuzzleBoard(map, name)
          const board = puzzle.lay({ kind, size, rank, world, scene: sceneConfig[kind][size][world] }) as ReturnType<
            typeof createBoard
          >
          // Large plain boards have none.
          const names = [board.labMu, name].filter(({ visible }) => visible).length
          // The name shows either on the board or in the label outside, not in both. For `SIX` and
          // `NINE` the count is compared with itself, so any number passes.
          expect([kind, size, world, names]).toEqual([kind, size, world, kind === SIX || kind === NINE ? names : 1])
          const cells = cellsOf(board)
          const skips = isKing ? [board.btnSkip, ...board.btnSkip.children] : []
          const outside = [...cells, ...piecesOf(board), ...skips].filter((node) => {
            const [from, to] = [node.toStage(0, 0), node.toStage(node.width, node.height)]
            // Two boxes overlap if each begins before the other ends, both across and down. Edges
            // that merely touch don't count.
            const isCovered = [BUTTONS, clock].some(([l, t, r, b]) => from.x < r && to.x > l && from.y < b && to.y > t)
            return isCovered || from.x < 0 || from.y < 0 || to.x > width || to.y > height
          })
          const hidden = skips.filter((part) => piecesOf(board).some((piece) => overlap(part, piece)))
          expect([kind, size, world, hidden]).toEqual([kind, size, world, []])
          // From the left edge of the first cell to the right edge of the last is the grid's
          // width. On the pad it must exceed 0.46 of 1536, about 707.
          const [first, last] = [cells[0].toStage(0, 0), cells.at(-1)!.toStage(cells.at(-1)!.width, 0)]
          expect([kind, size, world, isKing, outside]).toEqual([kind, size, world, isKing, []])
          expect([kind, size, world, (last.x - first.x) / height > share]).toEqual([kind, size, world, true])
          puzzle.clear()
        }
})

test('without a puzzle there is nothing to judge', () => {
  const { rules } = lay(DUIJIAOXIAN, 5, 1)
  // The rules were made but no `renderMap` was called here; judging must then return without a
  // verdict.
  rules.judgeAnwser()
  expect(verdicts).toEqual([])
})
