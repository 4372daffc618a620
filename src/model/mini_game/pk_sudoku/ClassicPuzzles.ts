import { E_PK_TYPE } from '../../../common/playground/arena'
import { onShowTips } from '../../../core/tools/overlays'
import { getRandom } from '../../../core/tools/random'

/** The sudoku menu plays the same ones. */
const BANK = 'json/oldSudo.json'

/** Digits cell by cell, row after row; 0 is an open cell. */
export interface ClassicPuzzle {
  rightArr: number[]
  spaceArr: number[]
}

interface BankRow {
  /** An `E_PK_TYPE`, as text. */
  type: string
  question: string
  answer: string
}

const digits = (text: string) => text.split(',').map((digit) => Number.parseInt(digit, 10))

/** The puzzles of the old sudoku match, by the size of their board. */
export class ClassicPuzzles {
  private mSoduku: (BankRow & ClassicPuzzle)[][] = []

  /** Loads them; the first board waits for it. */
  async setSudu() {
    const { loader } = await import('../../../engine/loader/loader')
    const rows = ((await loader.fresh(BANK)) ?? []) as BankRow[]
    this.mSoduku = Array.from({ length: E_PK_TYPE.MAX + 1 }, () => [])
    for (const row of rows)
      this.mSoduku[Number(row.type)].push({ ...row, rightArr: digits(row.answer), spaceArr: digits(row.question) })
  }

  /** Picks a puzzle: any, or the one with a number from 1 on. There is none if the bank didn't load. */
  getSudoFun(size: E_PK_TYPE, number?: number): ClassicPuzzle | undefined {
    const puzzles = this.mSoduku[size] ?? []
    if (number && number > puzzles.length) onShowTips(`当前难度最大关卡为${puzzles.length}，随机跳到已有关卡`)
    const { rightArr, spaceArr } = puzzles[(number ?? 0) - 1] ?? puzzles[getRandom(puzzles.length - 1, 0)] ?? {}
    return rightArr && spaceArr && { rightArr, spaceArr }
  }
}
