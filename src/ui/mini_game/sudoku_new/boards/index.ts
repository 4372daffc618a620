import { Page } from '../../../../core/layout/page'
import { lookupClass, REG } from '../../../../core/layout/registry'
import { board } from './board'
import { BOARDS, type BoardKind } from './rows'
import { THEMES, type Theme } from './themes'

/** What a board is registered as: for the kind, its size, and which of a game's puzzles it is for. */
const nameOf = (board: string) => `ui.mini_game.sudoku_new.sudo_${board}_ipadUI`

function boardClass(name: string) {
  const [kind, size] = name.split('_')
  return Page(board(kind as BoardKind, Number(size), BOARDS[name]))
}

// The trees themselves are made when a board is first built.
for (const name of Object.keys(BOARDS)) REG(nameOf(name), boardClass(name))

/** Builds a board. Odd-even games are played on those with signs. */
export function createBoard(kind: string, size: number, puzzle: number) {
  const name = `${kind === 'oddeven' ? 'inequality' : kind}_${size}_${puzzle}`
  const Board = lookupClass(nameOf(name)) as ReturnType<typeof boardClass> | undefined
  if (!Board) throw new Error(`There is no board called "${name}"`)
  return new Board()
}

/** What lies behind the boards of a scene; nothing for plain ones, which have another picture each time. */
export const worldOf = (scene: number) => (THEMES as Record<number, Theme | undefined>)[scene]?.background
