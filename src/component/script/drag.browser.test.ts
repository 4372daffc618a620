/*
 * Whole drags are played with simulated fingers on a live board, then compared with where the
 * pieces lie and what the board raised. `open` builds the board and returns the helpers that the
 * tests share: `move` plays steps such as "0>A", `lie` turns positions back into place names, and
 * `heard` collects the events as text. Positions in `places` are the board's own, so they pass
 * through `toStage` before a finger uses them. Several tests continue from the state that their
 * earlier moves left, so the order of their steps matters.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { Node } from '../../engine/node'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { openTestStage } from '../../engine/testing'
import { DragObj } from './DragObj'
import { DragView } from './DragView'
import { DropObj } from './DropObj'

beforeAll(openTestStage)
afterEach(() => stage.removeChildren(true))

/** Two open cells and a locked one; below, the places from which the pieces come. */
const places = {
  A: { x: 300, y: 200 },
  B: { x: 500, y: 200 },
  locked: { x: 700, y: 200 },
  home0: { x: 300, y: 500 },
  home1: { x: 500, y: 500 },
  floor: { x: 900, y: 500 },
}
type Place = keyof typeof places

/**
 * The properties are set before the children are added, and nothing is on the stage yet, so
 * display handlers find a finished tree.
 */
function make<T extends Node>(kind: new () => T, props: Partial<T>, ...children: Node[]): T {
  const made = Object.assign(new kind(), props)
  for (const child of children) made.addChild(child)
  return made
}

/** A board that stands anywhere on the page; `heard` lists what it raises. */
function open(props: Partial<DragView> = {}, inCells = false) {
  // At scale 0.5 a cell covers 100 of the 200 between two neighbours. Its group is the number 5
  // while the pieces have "5", so each landing also shows that the two match.
  const cell = (place: Place, group: number, scale = 0.5) =>
    make(DropObj, { ...places[place], width: 200, height: 200, scaleX: scale, scaleY: scale, group, visible: false })
  const piece = (place: Place) =>
    make(DragObj, { ...places[place], width: 80, height: 80, group: '5', canSelect: true, cusAttribute: place })
  // The offset of 40 and 20 makes board and stage coordinates differ, so mixing them up would
  // show.
  const view = make(
    DragView,
    { x: 40, y: 20, ...props },
    make(Node, { name: 'box_drop' }, cell('A', 5), cell('B', 5), cell('locked', 999)),
    make(Node, { name: 'box_drag' }, piece(inCells ? 'A' : 'home0'), piece(inCells ? 'B' : 'home1')),
  )
  const heard: string[] = []
  const tell = (word: string) => (piece: DragObj, other?: DragObj, cell?: DropObj) =>
    heard.push([word, piece.name, other?.name ?? '-', cell?.name ?? '-'].join(' '))
  view.on('dragSuccess', heard, tell('landed'))
  view.on('dragFail', heard, tell('failed'))
  stage.addChild(view)
  // A copy, because taking a piece changes the order of the children in "box_drag"; the indexes in
  // `move` must keep meaning the same pieces.
  const pieces = [...view.childByName('box_drag')!.children] as DragObj[]
  const cells = view.childByName('box_drop')!.children as DropObj[]
  const at = (place: Place) => view.toStage(places[place].x, places[place].y)
  const move = (moves: string) => {
    for (const step of moves.split(' ').filter(Boolean)) {
      const [i, place] = step.split('>')
      finger.swipe(pieces[Number(i)], at(place as Place))
    }
  }
  /** Where the pieces lie, a selected one with a star. */
  const lie = () =>
    pieces.map(({ x, y, isSelect, glow }) => {
      // Only an exact match counts: a piece left a little beside a place comes out as "undefined"
      // and fails the comparison.
      const place = Object.entries(places).find(([, place]) => place.x === x && place.y === y)?.[0]
      return `${place}${isSelect && glow ? '*' : ''}`
    })
  return { view, heard, pieces, cells, at, move, lie }
}

// After "0>A 1>A" without `changePos`, drag1 goes home and the event names drag0 as in its way,
// with "-" for the cell since drag1 came from none. With `changePos`, drag0 gives way; it goes
// home because drag1 has no cell to offer. Once drag1 has B, the two trade cells.
test.each<[rules: Partial<DragView>, moves: string, lie: string, heard: string]>([
  [{}, '0>A', 'A* home1', 'landed drag0 - drop0'],
  [{}, '0>A 0>A', 'A* home1', 'landed drag0 - drop0'],
  [{}, '0>floor', 'home0 home1', 'failed drag0 - -'],
  [{}, '0>A 0>locked', 'home0 home1', 'failed drag0 - drop0'],
  [{}, '0>A 1>A', 'A* home1', 'failed drag1 drag0 -'],
  [{ changePos: true }, '0>A 1>A', 'home0 A*', 'landed drag1 drag0 drop0'],
  [{ changePos: true }, '0>A 1>B 0>B', 'B* A*', 'landed drag0 drag1 drop1'],
  [{ bDragChange: true }, '0>A 0>floor', 'A home1', 'failed drag0 - drop0'],
  [{ bDragChange: true }, '0>floor', 'home0 home1', 'failed drag0 - -'],
])('%j: after %s the pieces lie at %s', (rules, moves, places, last) => {
  const { move, lie, heard } = open(rules)
  move(moves)
  // The count of events must equal the count of moves, so a drop that raised two events or none
  // would fail here.
  expect([lie().join(' '), heard.at(-1), heard.length]).toEqual([places, last, moves.split(' ').length])
})

test('at the end of a drop each piece knows its cell and the one before', () => {
  const { view, pieces, cells, move } = open({ changePos: true })
  const [a, b] = pieces
  const [first, second] = cells
  move('0>A 1>B')
  // Listening starts after the first two moves, so the checks run for the swap alone, at the very
  // moment of the event.
  view.on('dragSuccess', view, () => {
    expect([a.getFrontDrop(), a.getCurDrop(), b.getFrontDrop(), b.getCurDrop()]).toEqual([first, second, second, first])
    expect(view.getDragOnDropObj(b)).toBe(first)
  })
  move('0>B')
  // The two checks sit in a listener and would be skipped without notice if nothing were raised;
  // the count makes that fail.
  expect.assertions(2)
})

test('pieces are as large as their cell if the board says so', () => {
  const { view, pieces, move } = open({ changePos: true })
  const sizes = () => pieces.map((piece) => piece.scaleX)
  // A free cell gives its size in any case.
  move('0>A 1>A')
  // drag0 got 0.5 from the free cell and keeps it when sent home; drag1 came in by a swap and
  // keeps 1.
  expect(sizes()).toEqual([0.5, 1])
  view.resetAllDrag()
  view.bSameScale = true
  move('0>A 1>A')
  // With `bSameScale` the same moves give the reverse: drag0 is back at its home size, drag1 takes
  // the 0.5 of its cell.
  expect(sizes()).toEqual([1, 0.5])
  move('1>floor')
  expect(sizes()).toEqual([1, 1])
})

test('a piece is held by one finger, and leaves the hand once', () => {
  const { view, heard, pieces, at, lie } = open()
  const [a, b] = pieces
  let ends = 0
  view.on('dragEnd', view, () => ends++)
  // A page that stops the events of its nodes doesn't leave the piece at the finger.
  for (const type of ['move', 'release'] as const) view.on(type, view, (pointing) => pointing.stop())
  finger.press(a)
  expect(a.isSelect).toBe(true)
  finger.move(at('floor'))
  // A second finger presses and moves the other piece while the first still holds `a`; that piece
  // must stay at home.
  finger.press(b, { pointerId: 2, isPrimary: false })
  finger.move(at('floor'), { pointerId: 2, isPrimary: false })
  finger.move(at('B'))
  // The held piece is also drawn last, so it lies above the others.
  expect([lie(), view.childByName('box_drag')!.drawn.at(-1)]).toEqual([['B*', 'home1'], a])
  finger.release(at('B'))
  finger.move(at('A'))
  expect([lie(), ends]).toEqual([['B*', 'home1'], 1])
  // Near the edge it falls, and a finger that comes back without being lifted has nothing.
  finger.press(a)
  // Coming this near the edge ends the drag by itself: `ends` reaches 2 before the release, and
  // the later move and release add nothing.
  finger.move({ x: stage.width - 40, y: 300 })
  finger.move(at('A'))
  finger.release(at('A'))
  expect([lie(), ends, heard.at(-1)]).toEqual([['home0', 'home1'], 2, 'failed drag0 - drop1'])
  // The system takes the finger away, or a native window hides that it was lifted: nothing was dropped.
  for (const end of [finger.cancel, () => finger.tap(b)]) {
    heard.length = 0
    finger.press(a)
    finger.move(at('A'))
    end()
    finger.move(at('floor'))
    // Only events of drag0 are looked at, because the tap on `b` may raise some of its own.
    expect([lie()[0], heard.filter((event) => event.includes('drag0 '))]).toEqual(['home0', []])
  }
})

test('a piece that lies near the edge can be taken', () => {
  const { view, pieces, move, lie } = open()
  const [piece] = pieces
  // `setPos` takes board coordinates, so the stage point 30, 300 is converted first.
  piece.setPos(view.fromStage(30, 300))
  finger.press(piece)
  // The piece follows although it is near the edge from the start; in the test above, a piece that
  // was brought there fell.
  finger.move({ x: 35, y: 300 })
  expect(view.toStage(piece.x, piece.y)).toEqual({ x: 35, y: 300 })
  finger.release({ x: 35, y: 300 })
  piece.setPos(view.fromStage(30, 300))
  move('0>A')
  expect(lie()[0]).toBe('A*')
})

test('a page that goes or resets while a piece is held finds it where it was, and hears of no drop', () => {
  const { view, heard, pieces, at, move, lie } = open()
  move('0>A')
  finger.press(pieces[0])
  finger.move(at('floor'))
  // The board leaves the stage in the middle of a drag, so the piece must return to A, from which
  // it was taken, still selected.
  view.removeSelf()
  finger.release(at('B'))
  stage.addChild(view)
  expect(lie()).toEqual(['A*', 'home1'])
  finger.press(pieces[0])
  finger.move(at('floor'))
  view.resetAllDrag()
  finger.move(at('B'))
  finger.release(at('B'))
  // The one event is from the first move; neither interrupted drag may add another.
  expect([lie(), heard]).toEqual([['home0', 'home1'], ['landed drag0 - drop0']])
  view.mouseEnabled = false
  move('0>A')
  expect(lie()).toEqual(['home0', 'home1'])
})

test('a reset brings back places, order and look, also of a piece that was added', () => {
  const { view, pieces, cells, move, lie } = open({ changePos: true })
  const tray = view.childByName('box_drag')!
  const more = tray.addChild(make(DragObj, { ...places.home0, width: 80, height: 80, group: 5 }))
  // The piece joined after the board was shown, so its start has to be recorded by hand for the
  // resets below to bring it back.
  view.setDragData(more)
  pieces.push(more)
  move('2>B 0>A')
  expect([more.name, lie()]).toEqual(['drag2', ['A*', 'home1', 'B']])
  view.resetDrag(more)
  expect([lie(), view.getDropOnDragCount(cells[1])]).toEqual([['A*', 'home1', 'home0'], 0])
  move('1>B')
  view.resetAllDrag()
  // The drags have reordered the tray, so comparing its children with `pieces` checks the restored
  // order as well as the places.
  expect([tray.children, lie()]).toEqual([pieces, ['home0', 'home1', 'home0']])
  expect(pieces.map((piece) => [piece.scaleX, piece.getCurDrop()])).toEqual(pieces.map(() => [1, undefined]))
})

test('pieces that start in cells: sorting them is a row of swaps', () => {
  const { view, cells, move, lie } = open({ changePos: true, bDragChange: true }, true)
  // The locked cell takes none of these pieces and would stay empty, which would keep both
  // whole-board checks false.
  cells[2].destroy()
  cells[0].rightDragObjName = 'drag1'
  cells[1].rightDragObjName = 'drag0'
  expect([view.getAnwser(), view.checkDropOnAllDrag()]).toEqual([false, true])
  // The drop on the floor returns drag0 to A, its starting cell, so the next move is still a swap
  // between A and B that puts both right.
  move('0>floor 0>B')
  expect([lie(), view.getAnwser()]).toEqual([['B*', 'A*'], true])
  view.resetAllDrag()
  // The swap works again after the reset, so pieces that started in cells are known to be in them
  // once more.
  move('1>A')
  expect(lie()).toEqual(['B*', 'A*'])
})

test('what lies in a cell', () => {
  const { view, pieces, cells, move } = open()
  const [a, b] = pieces
  const [cell] = cells
  // Even in the list form an empty cell gives undefined and not an empty list; a missing cell is
  // accepted too.
  expect([view.getDropOnDrag(cell, undefined, false), view.getDropOnDrag(undefined)]).toEqual([undefined, undefined])
  move('0>A')
  expect(view.getDropOnDrag(cell, undefined, false)).toBe(a)
  // Placed by code and not dropped, `b` can share the cell with `a`, which a drop would have
  // refused.
  b.setPos(a.getPos())
  // In their order on the board: the one that was taken last comes last.
  expect([view.getDropOnDrag(cell), view.getDropOnDrag(cell, b)]).toEqual([b, a])
  expect([view.getDropOnDrag(cell, undefined, false), view.getDropOnDragCount(cell)]).toEqual([[b, a], 2])
  // A touch area takes the place of its rectangle.
  cell.touchAreas = [{ x: 0, y: 0, width: 10, height: 10 }]
  // Both pieces lie at the middle of the cell, outside the small area, so the count falls from 2
  // to 0.
  expect(view.getDropOnDragCount(cell)).toBe(0)
})

test('a layout with wrong names or places is told so', () => {
  // "box_drop" is missing here. The error comes straight out of `addChild`, because the board sets
  // itself up while it is being displayed.
  const lost = make(DragView, {}, make(Node, { name: 'box_drag' }))
  expect(() => stage.addChild(lost)).toThrow('------box_drop或box_drag命名不对----------')
  const stray = make(DragObj, { width: 80, height: 80, x: 200, y: 200 })
  expect(() => stage.addChild(stray)).toThrow('父节点的父节点没使用DragView组件')
  // The piece is still on the stage after the error, but without a board it can't be dragged, so
  // its x remains 200.
  finger.swipe(stray, places.B)
  expect(stray.x).toBe(200)
})
