import { E_PK_GAME_TYPE } from '../../../../../src/common/playground/arena'
import { SUDOKU_KINDS } from '../../../../../src/common/playground/sudoku'
import { type Child, kept } from '../../../family'
import { TICKET } from '../store'
import { countOf, give } from '../wallet'

const { COUNT, NEWSUDOKU, WATCH } = E_PK_GAME_TYPE

/** A match that a child began. */
export interface Play {
  id: number
  game: E_PK_GAME_TYPE
  /** The level's place in its game, from 0. */
  at: number
}

/** Matches that never ended: their tickets can be used again. */
export const openPlays = kept('plays', (): Play[] => [])
/** Of all children; nobody may end another's. */
const lastPlay = kept('lastPlay', ({ record }) => ({ id: record.id * 10_000 }))

/** How a child did in a level. */
export interface Level {
  status: 0 | 1 | 2
  credit: number
  bestMark: number
}

const shut = (): Level => ({ status: 0, credit: 0, bestMark: 0 })
const open = (): Level => ({ ...shut(), status: 1 })
const passed = (bestMark: number): Level => ({ status: 2, credit: bestMark * 40, bestMark })

/** Entries of the sudoku menu, in its order. */
export const sudokuEntries = SUDOKU_KINDS.flatMap(({ entries }, kind) =>
  entries.map(({ rank }, i) => ({ subGameType: kind + 1, level: rank as number, isFirst: !i })),
)

/** Levels by game. The older child has come further. */
export const levels = kept('levels', ({ past }): Record<number, Level[]> => {
  const far = { nothing: 0, months: 1, years: 5 }[past]
  const row = (length: number) =>
    Array.from({ length }, (_, i) => (i < far ? passed(3 - (i % 3)) : i === far ? open() : shut()))
  const sudoku = sudokuEntries.map(({ isFirst }) => (isFirst ? open() : shut()))
  if (far) Object.assign(sudoku, { 0: passed(3), 1: passed(2), 2: open() })
  return { [COUNT]: row(9), [NEWSUDOKU]: sudoku, [WATCH]: row(20) }
})

/** Begins a match for a ticket, or for a match that broke off; nothing if the child has neither. */
export function beginPlay(child: Child, game: E_PK_GAME_TYPE, at: number, instead?: { source_id: number } | null) {
  if (instead ? !closePlay(child, instead.source_id) : !give(child, TICKET, -1)) return
  const id = ++lastPlay(child).id
  openPlays(child).push({ id, game, at })
  return { playId: id, gameType: game, remainTicket: countOf(child, TICKET) }
}

/** Ends a match, or gives it up. It counts once. */
export function closePlay(child: Child, id: number): Play | undefined {
  const plays = openPlays(child)
  const at = plays.findIndex((play) => play.id === id)
  return at < 0 ? undefined : plays.splice(at, 1)[0]
}

/** Notes a level's result; who has passed it finds the next one open. */
export function noteResult(child: Child, { game, at }: Play, credit: number, bestMark: number) {
  const row = levels(child)[game]
  const level = row?.[at]
  if (!level) return
  level.credit = Math.max(level.credit, credit)
  level.bestMark = Math.max(level.bestMark, bestMark)
  if (!bestMark) return
  level.status = 2
  const next = row[at + 1]
  if (next && !(game === NEWSUDOKU && sudokuEntries[at + 1].isFirst)) next.status ||= 1
}
