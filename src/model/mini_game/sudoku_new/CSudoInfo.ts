import { EVENT_START_GAME, EVENT_START_GAME_FAILED } from '../../../common/playground/game_events'
import { E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import { EventNotice } from '../../../core/event/EventNotice'
import { ofDevice } from '../../../core/session/of_device'
import { onShowTips } from '../../../core/tools/overlays'
import { getRandom } from '../../../core/tools/random'
import { getLogger } from '../../../terrok/log/logger'
import { tellFailed } from '../../answers'
import { ask } from '../../ask'
import { loading } from '../../loading'
import { type BankRecord, type ClassicPuzzle, type KingPuzzle, type Puzzle, toClassicPuzzle, toPuzzle } from './puzzle'

const { OLDSUDO } = E_NEW_SUDOKU_TYPE

/** The number under which the server knows sudoku. */
const GAME_ID = 5
/** Loads that are tried again, in the whole run. */
const mLoadMaxErrorCount = 2

/** Where each bank lies. The server may name other places, and the tournament reads the same ones. */
export const sudoConfigUrlObj: Record<string, string> = Object.fromEntries(
  [
    E_NEW_SUDOKU_TYPE.JUCHI,
    E_NEW_SUDOKU_TYPE.SHASHOU,
    E_NEW_SUDOKU_TYPE.XIANGLIAN,
    E_NEW_SUDOKU_TYPE.BUDENGHAO,
    E_NEW_SUDOKU_TYPE.DUIJIAOXIAN,
    E_NEW_SUDOKU_TYPE.JIOU,
    OLDSUDO,
  ].map((bank) => [bank, `json/${bank}.json`]),
)

/** Brings the banks of puzzles when they are needed, and picks puzzles from them. */
export class CSudoInfo {
  /** By bank, then by size. */
  private readonly mSoduku: Partial<Record<string, Record<number, (Puzzle & { rank: number })[]>>> = {}
  /** By the plain bank's number of the size. */
  private mOldSoduku: Record<number, (ClassicPuzzle & { rank: number })[]> | undefined
  /** All of them by the numbers that the tournament calls them by. */
  private readonly numbered = new Map<number, KingPuzzle>()
  private readonly loadedFrom: Partial<Record<string, string>> = {}
  /** What the present game has had. */
  private readonly laid = new Set<object>()
  private mLoadErrorCount = 0
  /** The latest preparation; what comes for an earlier one starts no game any more. */
  private turn = 0

  /** Makes a kind's puzzles ready, then raises "start_game"; or "start_game_failed" if they can't be had. */
  async checkIsLoadConfig(kind: E_NEW_SUDOKU_TYPE, isOldSudo: boolean) {
    const turn = ++this.turn
    this.laid.clear()
    const isReady = await this.bring(isOldSudo ? OLDSUDO : kind, () => turn === this.turn)
    if (turn !== this.turn) return
    EventNotice.instance().Emit(isReady ? EVENT_START_GAME : EVENT_START_GAME_FAILED)
  }

  /** Brings a bank's puzzles if they aren't here. Tells whether there are any; nobody tries again for who has left. */
  async bring(bank: string, isWanted = () => true): Promise<boolean> {
    const address = this.getConfigUrl(bank)
    return this.loadedFrom[bank] === address || this.loadConfig(address, bank, isWanted)
  }

  /** The same for the bank of all plain kinds. */
  loadOldConfig = () => this.bring(OLDSUDO)

  getConfigUrl = (bank: string) => sudoConfigUrlObj[bank]

  /** A puzzle of any bank by its number in the tournament. */
  getByUid = (uid: number): KingPuzzle | undefined => this.numbered.get(uid)

  /** Picks a puzzle with marks: any, or the one at a place counted from 1. */
  getSudoFun(kind: string, rank: number, size: number, place?: number): Puzzle | undefined {
    const puzzles = this.getPassData(kind, rank, size)
    if (!puzzles) return void onShowTips('没有这个数独的配置')
    const puzzle = this.pick(puzzles, place)
    getLogger().info('当前关卡数独类型为{0}，困难等级为{1}，阶为{2}的关卡,编号为{3}', kind, rank, size, puzzle.id)
    return puzzle
  }

  /** All puzzles of a kind, rank and size, if there are any. */
  getPassData(kind: string, rank: number, size: number): Puzzle[] | undefined {
    const all = this.mSoduku[kind]?.[size]
    const found = all?.filter((puzzle) => puzzle.rank === rank)
    if (found?.length) return found
    const what = all ? '不存在数独类型为' : '不存在该数独配置类型为'
    getLogger().warn(`${what}{0}，困难等级为{1}，阶为{2}的关卡`, kind, rank, size)
  }

  /** Picks a plain puzzle, by the plain bank's number of its size. */
  getOldSudoFun(sizeIndex: number, rank: number, place?: number): ClassicPuzzle | null {
    const found = this.mOldSoduku?.[sizeIndex]?.filter((puzzle) => puzzle.rank === rank)
    if (found?.length) return this.pick(found, place)
    getLogger().warn('不存在旧版数独类型，困难等级为{0}，阶为{1}的关卡', rank, sizeIndex)
    return null
  }

  /** Asks the server where the banks lie. */
  async reqResList() {
    try {
      const asking = ask.park<Record<string, string>>('/app/GameRes/list', { rurire_game_id: GAME_ID })
      Object.assign(sudoConfigUrlObj, (await loading(asking)).respData)
    } catch (error) {
      getLogger().warn('数独配置接口请求失败,使用本地配置')
      tellFailed(error, '')
    }
  }

  private pick<P extends object>(puzzles: readonly P[], place?: number): P {
    if (place && Number.isInteger(place) && place > 0) {
      if (place >= puzzles.length) onShowTips(`最高为${puzzles.length}关`)
      return puzzles[Math.min(place, puzzles.length) - 1]
    }
    // No puzzle comes twice in a game while there are others.
    const others = puzzles.filter((puzzle) => !this.laid.has(puzzle))
    const from = others.length ? others : puzzles
    const puzzle = from[getRandom(from.length - 1, 0)]
    this.laid.add(puzzle)
    return puzzle
  }

  private has(bank: string): boolean {
    return !!(bank === OLDSUDO ? this.mOldSoduku : this.mSoduku[bank])
  }

  /** Tells whether there are puzzles now. Older ones serve if the newer can't be had. */
  private async loadConfig(address: string, bank: string, isWanted: () => boolean): Promise<boolean> {
    const { loader } = await import('../../../engine/loader/loader')
    const records = (await loader.fresh(address)) as BankRecord[] | null
    if (Array.isArray(records)) {
      // Another load of the same file may have been quicker.
      if (this.loadedFrom[bank] !== address) this.take(bank, records)
      this.loadedFrom[bank] = address
      // Noted for others; the client itself needs the puzzles anew in each run.
      ofDevice.disk.write(bank, address)
      return true
    }
    if (this.has(bank)) {
      getLogger().warn('数独配置下载失败，使用旧的配置')
      return true
    }
    if (!isWanted()) return false
    if (this.mLoadErrorCount++ < mLoadMaxErrorCount) return this.loadConfig(address, bank, isWanted)
    onShowTips('网络请求失败')
    return false
  }

  /** Puzzles with marks join those that are here; plain ones take their place. */
  private take(bank: string, records: readonly BankRecord[]) {
    if (bank === OLDSUDO) {
      const all: NonNullable<typeof this.mOldSoduku> = {}
      for (const record of records) {
        const [type, rank] = [Number(record.type), Number(record.rank)]
        const puzzle = { ...toClassicPuzzle(record), rank }
        ;(all[type] ??= []).push(puzzle)
        this.numbered.set(Number(record.uid), { ...puzzle, type, uid: record.uid })
      }
      this.mOldSoduku = all
      return
    }
    const bySize = (this.mSoduku[bank] ??= {})
    for (const record of records) {
      const puzzle = toPuzzle(bank, record)
      ;(bySize[puzzle.type] ??= []).push(puzzle)
      const uid = Number(record.uid)
      this.numbered.set(uid, { ...puzzle, uid })
    }
  }
}
