import { EVENT_TYPE } from '../../../common/node_events'
import {
  EVENT_CROSS_NEW_SUDOKU_ADMIN,
  EVENT_KING_SKIP_CROSS,
  EVENT_RESET_TIPE_YES_SUDOKU,
} from '../../../common/playground/game_events'
import { E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import { DragObj } from '../../../component/script/DragObj'
import type { DropObj } from '../../../component/script/DropObj'
import { EventNotice } from '../../../core/event/EventNotice'
import { getIsAndroid, getIsPc, getIsSmall } from '../../../core/tools/device'
import { log } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { FontClip } from '../../../engine/nodes/font_clip'
import { sound } from '../../../engine/sound/sound'
import { openPage } from '../../open_page'
import { CGameInfo } from '../CGameInfo'
import {
  areDifferent,
  cellsOf,
  digitOf,
  GIVEN,
  type GroupOf,
  hasNoRepeat,
  OPEN,
  piecesOf,
  type SudokuBoard,
} from './board'
import { showQosAniEnd } from './burst'
import type { KingPuzzle, Puzzle, PuzzleCell } from './puzzle'
import { kingGame, sudokuGame } from './running_game'

/** So many free pieces of a digit always lie in its place, so that none ever runs out. */
const STOCK = 2

/**
 * The rules of a sudoku on its board: it lays a puzzle, knows which digit lies in each cell, and judges the answer.
 * Each kind adds its marks and its own rule. One lives as long as its board.
 */
export abstract class sudo_default {
  /** The puzzle on the board; none if there is none for this kind, size and rank. */
  protected mMapData: Puzzle | undefined
  /** Pieces that came to those of the layout. */
  private mAddDragArr: DragObj[] = []
  /** Pieces in cells, in the order in which they left the tray. */
  private mArrDragSave: DragObj[] = []
  /** Verdicts on this board that are still being opened. */
  private verdicts = 0

  constructor(
    protected readonly mWnd: SudokuBoard,
    /** Its size. */
    protected readonly mLine: number,
    /** Whether its boxes count. */
    private readonly mBpalaceEqual: boolean,
    protected readonly mRank: number,
    protected readonly mSuduType: E_NEW_SUDOKU_TYPE,
  ) {
    const { viewDrag, btnOver, btnReset, btnChe, btnSkip } = mWnd
    viewDrag.on(EVENT_TYPE.DRAG_SUCCESS, this, this.changeCurFun)
    viewDrag.on(EVENT_TYPE.DRAG_FAIL, this, this.changeFaiFun)
    btnOver.on('click', this, this.judgeAnwser)
    btnReset.on('click', this, () => openPage('reset_tip'))
    btnChe.on('click', this, this.resetOne)
    btnSkip.on('click', this, this.skipCrossEmit)
    this.renderMap()
    EventNotice.instance().AddNotice(EVENT_CROSS_NEW_SUDOKU_ADMIN, this, this.crossAdminTo)
    EventNotice.instance().AddNotice(EVENT_RESET_TIPE_YES_SUDOKU, this, this.beginAnew)
    this.showTitle()
    this.showSkips()
  }

  /** Its board goes. */
  clear() {
    EventNotice.instance().forget(this)
  }

  /** Lays a puzzle: any, or the one at a place in its bank. The tournament has its own list. */
  renderMap(num?: number) {
    const { mIsKingSud, mKingConfigList, customs } = kingGame
    this.mMapData = (mIsKingSud ? mKingConfigList[customs - 1] : this.fetch(num)) ?? undefined
    if (!this.mMapData) return void onShowTips('没有此配置！！')
    this.applyDropFun(this.puzzleCells)
    this.applyDragFun()
    this.applyMyself()
  }

  /** The child says that it is done. */
  judgeAnwser() {
    // Without a puzzle there is nothing to judge.
    if (!this.mMapData) return void onShowTips('没有此配置！！')
    sound.stopEffects()
    const isRight = this.isComplete() && this.myTypeJudge()
    log(isRight ? '做对了' : '做错了')
    const { uid, id } = this.mMapData as KingPuzzle
    const configId = kingGame.mIsKingSud ? uid : id
    this.verdicts++
    openPage('sharejudge_ani', { isRight: isRight || sudokuGame.mIsAdmin, configId }).finally(() => this.verdicts--)
  }

  /** A puzzle of this kind, from its bank. */
  protected fetch(num?: number): Puzzle | null | undefined {
    return CGameInfo.instance().getNewSoduInfo.getSudoFun(this.mSuduType, this.mRank, this.mLine, num)
  }

  /** Draws the kind's marks. */
  protected applyMyself() {}

  /** The kind's own rule, asked for boards that are right otherwise. */
  protected myTypeJudge(): boolean {
    return true
  }

  protected get cells(): DropObj[] {
    return cellsOf(this.mWnd)
  }

  protected get puzzleCells(): readonly PuzzleCell[] {
    return this.mMapData?.sudoNodeAry ?? []
  }

  /** Whether no digit stands twice in a group, as the kind's own rule has them. */
  protected areDifferent(groupOf: GroupOf): boolean {
    return areDifferent(this.cells, groupOf)
  }

  /** No cell is open, and no row, column or box has a digit twice. */
  private isComplete(): boolean {
    return this.cells.every(digitOf) && hasNoRepeat(this.cells, this.mLine, this.mBpalaceEqual)
  }

  private applyDropFun(puzzleCells: readonly PuzzleCell[]) {
    puzzleCells.forEach(({ value }, i) => {
      const cell = this.cells[i]
      if (!cell) return
      cell.visible = !!value
      cell.group = value ? GIVEN : OPEN
      cell.cusAttribute = value
      if (value) (cell.childAt(0) as FontClip).value = value
    })
  }

  /** Puzzles may have other digits than 1 to their size. */
  private applyDragFun() {
    const { num } = this.mMapData!
    if (!num) return
    piecesOf(this.mWnd).forEach((piece, i) => {
      const digit = num[i % num.length]
      piece.cusAttribute = Number(digit)
      for (const clip of piece.children) if (clip instanceof FontClip) clip.value = digit
    })
  }

  /** A piece came into a cell. The board has moved it already, and the one that was there. */
  private changeCurFun(piece: DragObj, other: DragObj | undefined, cell: DropObj) {
    log('放置成功回调')
    this.addDragByTarget(piece)
    if (other) {
      const now = this.mWnd.viewDrag.getDragOnDropObj(other)
      if (now) now.cusAttribute = digitOf(other)
      else this.deleteDragByHitTarget(other)
    } else {
      const from = piece.getFrontDrop()
      if (from) from.cusAttribute = 0
    }
    cell.cusAttribute = digitOf(piece)
    showQosAniEnd(piece)
    if (!this.mArrDragSave.includes(piece)) this.mArrDragSave.push(piece)
    this.logBoard()
  }

  /** A piece went home; `from` is the cell that it came from. */
  private changeFaiFun(piece: DragObj, _other: DragObj | undefined, from: DropObj | undefined) {
    if (!from) return
    from.cusAttribute = 0
    this.deleteDragByHitTarget(piece)
  }

  /** Puts a new piece into the tray if too few like this one are left. */
  private addDragByTarget(piece: DragObj) {
    const { viewDrag, boxDrag } = this.mWnd
    const free = piecesOf(this.mWnd).filter(
      (other) => digitOf(other) === digitOf(piece) && !viewDrag.getDragOnDropObj(other),
    )
    if (free.length >= STOCK) return
    const { x, y, scaleX } = free.at(-1) ?? { x: 0, y: 0, scaleX: 1 }
    const copy = copyOf(piece)
    copy.name = `drag${boxDrag.numChildren}`
    copy.pos(x, y)
    copy.scale(scaleX)
    boxDrag.addChild(copy)
    this.mAddDragArr.push(copy)
    viewDrag.setDragData(copy)
  }

  private deleteDragByHitTarget(piece: DragObj) {
    this.mArrDragSave = this.mArrDragSave.filter((other) => other !== piece)
  }

  /** Takes the last piece back. */
  private resetOne() {
    const piece = this.mArrDragSave.pop()
    if (!piece) return
    const cell = this.mWnd.viewDrag.getDragOnDropObj(piece)
    if (cell) cell.cusAttribute = 0
    this.mWnd.viewDrag.resetDrag(piece)
  }

  /** Takes all back. */
  private beginAnew() {
    for (const piece of this.mAddDragArr) {
      this.mWnd.viewDrag.removeDragData(piece)
      piece.destroy()
    }
    this.mWnd.viewDrag.resetAllDrag()
    this.mAddDragArr = []
    this.mArrDragSave = []
    for (const cell of this.cells) if (cell.group === OPEN) cell.cusAttribute = 0
    log('重置后的棋盘')
    this.logBoard()
  }

  /** A tester wants another puzzle on this board. */
  private crossAdminTo(num: number) {
    this.beginAnew()
    this.renderMap(num)
  }

  private skipCrossEmit() {
    // The verdict would count for the next board.
    if (this.verdicts) return
    if (kingGame.mAllCrossNum < 1) onShowTips('只有三次跳关机会哦')
    else EventNotice.instance().Emit(EVENT_KING_SKIP_CROSS)
  }

  private showTitle() {
    if (getIsSmall() || getIsPc() || getIsAndroid()) return
    const { NINE, SIX } = E_NEW_SUDOKU_TYPE
    if (this.mSuduType !== NINE && !(this.mSuduType === SIX && sudokuGame.customs === 3)) return
    for (const node of [this.mWnd.imgMu, this.mWnd.labMu]) if (node) node.visible = true
  }

  private showSkips() {
    if (!kingGame.mIsKingSud) return
    this.mWnd.btnSkip.visible = true
    this.mWnd.labSkipNum.text = `${kingGame.mAllCrossNum}`
  }

  private logBoard() {
    log(this.cells.map(digitOf).join())
  }
}

/** Another piece like this one, as it looks in the tray. */
function copyOf(piece: DragObj): DragObj {
  const copy = new DragObj()
  const { width, height, filterBlur, filterColor, cusAttribute, group, canSelect, soundPath } = piece
  Object.assign(copy, { width, height, filterBlur, filterColor, cusAttribute, group, canSelect, soundPath })
  // Not by their places: sparks may still fly on the piece.
  for (const clip of piece.children) {
    if (!(clip instanceof FontClip)) continue
    const { name, skin, sheet, value, scaleX, scaleY, centerX, centerY } = clip
    const made = Object.assign(new FontClip(), { name, skin, sheet, value, scaleX, scaleY, centerX, centerY })
    copy.addChild(made)
  }
  return copy
}
