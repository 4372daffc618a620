/*
 * Runs a `List` on a real stage and checks it from outside: which rows have a cell, where the
 * cells lie, what they show and which handlers run. A test gets its list from `list`, whose
 * template `cell` counts what it builds, and moves it by scroll values, new rows or a simulated
 * finger. `seen` turns the result into strings such as "50 row 1". Time passes when a test
 * advances the clock, so glides and tweens are checked at exact moments. The stage and the count
 * `built` are shared, so the stage is emptied after each test and `list` sets the count back.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { Node } from '../node'
import { finger } from '../pointer/finger'
import type { Pointing } from '../pointer/pointing'
import { stage } from '../stage'
import { openTestStage } from '../testing'
import { Image } from './image'
import { Label } from './label'
import { List } from './list'

beforeAll(openTestStage)
afterEach(() => stage.removeChildren(true))

const TICK = 1000 / clock.rate

type Cell = { title: Label; box: Node }
let built = 0

/** 100 by 40, with a title, and an icon in a box. */
function cell() {
  built++
  const title = Object.assign(new Label(), { name: 'title', text: 'as built' })
  const icon = Object.assign(new Image(), { name: 'icon', width: 10, height: 10 })
  const box = Object.assign(new Node(), { name: 'box', x: 60 })
  box.addChild(icon)
  const made = Object.assign(new Node(), { width: 100, height: 40 })
  made.addChild(title)
  made.addChild(box)
  // The names double as properties, so a test can write `cell.title`. They are the keys of `Cell`,
  // against which the compiler checks the rows.
  return Object.defineProperties(made, { title: { value: title }, box: { value: box } })
}

/** 5 rows in view, 10 between them. */
function list(props: Partial<List<Cell>> = {}) {
  built = 0
  // The setters run in this order, `props` last, so a test can undo a default with an explicit
  // `undefined`. The template follows after that, and only if the test brought none.
  const made = Object.assign(new List<Cell>(), { width: 100, height: 250, spaceY: 10, vScrollBarSkin: '' }, props)
  made.itemRender ??= cell
  return stage.addChild(made)
}

const rows = (count: number, from = 0) => Array.from({ length: count }, (_, i) => ({ title: `row ${from + i}` }))

/** What a child sees: the titles in view, with their places. */
function seen(of: List<Cell>) {
  const all: string[] = []
  for (let i = 0; i < of.length; i++) {
    const at = of.getCell(i)
    const y = at ? Math.round(at.toStage(0, 0).y - of.toStage(0, 0).y) : -99
    // A cell is 40 high, so above −40 a part of it still shows. A row without a cell has −99 and
    // drops out here.
    if (at?.visible && y > -40 && y < of.height) all.push(`${y} ${at.title.text}`)
  }
  return all
}

test('scrolls 244 rows with the few cells that are in view, each of which stays with its row', () => {
  const dials = list({ array: rows(244) })
  expect(seen(dials)).toEqual(['0 row 0', '50 row 1', '100 row 2', '150 row 3', '200 row 4'])
  let drawn = 0
  dials.onRender(() => void drawn++)
  // `onRender` calls its handler at once for the cells that have rows. Those calls don't count.
  drawn = 0
  for (let value = 0; value < dials.scroll.max; value += 30) {
    const before = [0, 1, 2, 3, 4, 5].map((i) => dials.getCell(dials.startIndex + i))
    const first = dials.startIndex
    dials.scroll.value = value
    before.forEach((old, i) => {
      // Row n covers n × 50 to n × 50 + 40. At value 30 row 0 still shows its last 10 pixels and
      // must keep its cell; at 60 it is gone and the cell may serve another row.
      const inView = (first + i) * 50 + 40 > value && (first + i) * 50 < value + 250
      if (old && inView) expect(dials.getCell(first + i)).toBe(old)
    })
  }
  dials.scrollTo(999)
  // 244 rows reach to 244 × 50 − 10 = 12190, so the end is 11940, and row 239 at 11950 stands 10
  // below the top edge.
  expect(seen(dials)).toEqual(['10 row 239', '60 row 240', '110 row 241', '160 row 242', '210 row 243'])
  // Five rows fill the window; a sixth cell is needed while the first and the last are both cut.
  expect(built).toBe(6)
  // Rows 0 to 4 had their cells before the count began. Each of the other 239 was drawn once, so
  // scrolling doesn't draw a row again that stays in view.
  expect(drawn).toBe(239)
})

test('where cells overlap, later rows lie above earlier ones, scrolled either way', () => {
  const made = list({ repeatY: 4, spaceY: -20, height: 150, array: rows(40) })
  const shown = () => Array.from(rows(40).keys()).filter((i) => made.getCell(i))
  const stacked = () => shown().map((i) => made.childIndex(made.getCell(i)!))
  for (const value of [300, 260, 900, 0, 35]) {
    made.scroll.value = value
    // `sort` works in place, so the right side needs an array of its own; one array compared with
    // itself would pass in any order.
    expect(stacked()).toEqual(stacked().sort((a, b) => a - b))
  }
})

test('a row sets texts, pictures, properties, and nodes in boxes; what it does not name stays', () => {
  // The number becomes text, the nested record reaches the icon through its box, and `id`, which
  // names no node, is left alone.
  const row = { title: 7, box: { icon: { alpha: 0.5 }, visible: false }, id: 3 }
  const made = list({ array: [row, {}] })
  const { title, box } = made.getCell(0)!
  expect([title.text, box.visible, box.childByName('icon')!.alpha]).toEqual(['7', false, 0.5])
  expect(made.getCell(1)!.title.text).toBe('as built')
  box.visible = true
  made.array = [{ title: { text: 'new', fontSize: 30 } }]
  // The new row goes into the same cell. It says nothing about the box, so what the test set by
  // hand outlasts the refill.
  expect([title.text, title.fontSize, box.visible]).toEqual(['new', 30, true])
  expect(made.getCell(1)).toBeUndefined()
  // @ts-expect-error no node of the cell has this name
  made.array = [{ titel: 7 }]
  made.array = []
  expect([made.length, seen(made)]).toEqual([0, []])
})

test('without data it shows its cells as they were built; with a number of rows only, the page fills them', () => {
  const made = list({
    vScrollBarSkin: undefined,
    repeatX: 3,
    repeatY: 2,
    width: undefined,
    height: undefined,
    spaceX: 5,
  })
  expect([built, made.width, made.height, made.length]).toEqual([6, 310, 90, 0])
  expect(made.getCell(4)!.toStage(0, 0)).toEqual({ x: 105, y: 50 })
  made.onRender((cell, index) => (cell.title.text = `slot ${index}`))
  // With no rows there is nothing to render, so the handler waits until `length` is set. Slots
  // from that number on then lose their cells.
  expect(made.getCell(4)!.title.text).toBe('as built')
  made.length = 4
  expect(made.getCell(3)!.title.text).toBe('slot 3')
  expect(made.getCell(4)).toBeUndefined()
})

test('appended rows keep the place and the cells; fewer rows bring it back to the last', () => {
  const made = list({ array: rows(10) })
  made.scroll.value = 200
  const cells = [4, 5, 6, 7, 8].map((i) => made.getCell(i))
  made.array = rows(20)
  expect(made.scroll.value).toBe(200)
  expect([4, 5, 6, 7, 8].map((i) => made.getCell(i))).toEqual(cells)
  made.scroll.value = 740
  made.array = rows(7)
  // Seven rows are 340 high, so the end comes back from 740 to 90, and row 2 at 100 stands at 10.
  expect(seen(made)).toEqual(['10 row 2', '60 row 3', '110 row 4', '160 row 5', '210 row 6'])
})

test('ends that a page sets hold until rows come, and do not add up', () => {
  const made = list({ array: rows(10) })
  for (let i = 0; i < 3; i++) {
    made.array = rows(10)
    made.scroll.max += 36
    made.scroll.value = 9999
    // New rows measure the range afresh at 240, so the 36 is added to that each time. Otherwise
    // the third round would end at 348.
    expect(made.scroll.value).toBe(240 + 36)
  }
})

test('scrolls to a row at once or smoothly, as far as it goes', () => {
  const made = list({ array: rows(10) })
  const done: string[] = []
  made.tweenTo(2, 300, () => done.push('first'))
  clock.advance(150)
  expect(made.scroll.value).toBeCloseTo(50)
  made.tweenTo(99, 300, () => done.push('second'))
  clock.advance(300)
  // Row 99 doesn't exist, so the tween ends at 240, the end of ten rows. It replaced the first
  // tween, whose callback must not run any more.
  expect([made.scroll.value, made.startIndex, done]).toEqual([240, 4, ['second']])
  made.startIndex = 1
  expect(made.scroll.value).toBe(50)
  made.tweenTo(3)
  made.scrollTo(0)
  clock.advance(1000)
  // `scrollTo` also ends the tween that is under way, or that would carry the list on to row 3.
  expect(made.scroll.value).toBe(0)
})

test('a tap selects a row and a swipe none; the handler runs when the selection changes', () => {
  const made = list({ array: rows(10), selectEnable: true })
  const log: unknown[] = []
  made.onSelect((index) => log.push(index))
  made.onRender((cell, index) => (cell.alpha = index === made.selectedIndex ? 1 : 0.5))
  const tap = (index: number) => finger.tap(made.getCell(index)!)
  tap(2)
  tap(2)
  // The second tap on row 2 changes nothing and isn't reported. Each change renders all cells in
  // view, which is how the row that lost the selection turns pale again.
  expect([log, made.getCell(2)!.alpha, made.getCell(1)!.alpha]).toEqual([[2], 1, 0.5])
  made.selectedIndex = 1
  expect([log, made.getCell(2)!.alpha, made.getCell(1)!.alpha]).toEqual([[2, 1], 0.5, 1])
  finger.swipe({ x: 50, y: 120 }, { x: 50, y: 100 })
  expect([log, made.scroll.value]).toEqual([[2, 1], 20])
  // The swipe leaves a glide behind. It has to end first, or the tap would halt the list instead
  // of testing `selectEnable`.
  clock.advance(3000)
  made.selectEnable = false
  tap(4)
  expect(log).toEqual([2, 1])
})

test('the pointer handler gets the row and the node that was hit, whatever a page binds to the cells', () => {
  const made = list({ vScrollBarSkin: undefined, array: rows(5) })
  const log: string[] = []
  made.onPointer((event, index, hit) => log.push(`${event.type} ${index} ${hit.name || 'cell'}`))
  const icon = made.getCell(1)!.childByName('box')!.childByName('icon')!
  // This is what a page does before it binds its own click. The list must go on hearing the cell
  // without it.
  made.getCell(1)!.offAll('click')
  icon.mouseEnabled = true
  finger.tap(icon)
  expect(log.splice(0)).toEqual(['over 1 icon', 'press 1 icon', 'release 1 icon', 'click 1 icon', 'out 1 icon'])
  icon.on('click', log, (event: Pointing) => event.stop())
  finger.press(icon)
  finger.move(made.getCell(2)!)
  finger.release(made.getCell(2)!)
  // Pressed on one cell and released on another, the finger makes no click. `over` and `out` are
  // still reported for both cells.
  expect(log.splice(0)).toEqual([
    'over 1 icon',
    'press 1 icon',
    'out 1 icon',
    'over 2 cell',
    'release 2 cell',
    'out 2 cell',
  ])
  finger.tap(icon)
  // The icon's own handler stopped the click before it came up to the list.
  expect(log).not.toContain('click 1 icon')
})

/** Three whole cards in view and a part of a fourth. */
const strip = (length: number) =>
  list({
    vScrollBarSkin: undefined,
    hScrollBarSkin: '',
    width: 350,
    height: 40,
    spaceX: 0,
    repeatX: 4,
    repeatY: 1,
    length,
  })

test('a strip of cards: slots in its window have cells, and its last three can stand at the left edge', () => {
  const made = strip(10)
  made.scrollTo(99)
  // Three whole cards fit into 350, so card 7 can come to the left edge. The end is therefore 700
  // and not 1000 − 350 = 650.
  expect([made.startIndex, made.scroll.value]).toEqual([7, 700])
  expect([6, 7, 8, 9].every((i) => made.getCell(i))).toBe(true)
  // The window's first slot is no reason to scroll.
  made.startIndex = 6
  expect(made.scroll.value).toBe(700)
  const card = new Node()
  made.getCell(9)!.addChild(card)
  made.length = 12
  expect(card.parent).toBe(made.getCell(9))
  made.scroll.value = 820
  // What a page adds to a cell must stay with its slot. At 820 slots 8 to 11 are in view, so slot
  // 9 has no reason to change cells.
  expect(card.parent).toBe(made.getCell(9))
})

test('lies in columns when it scrolls sideways, and takes another form at run time', () => {
  const made = list({
    vScrollBarSkin: undefined,
    hScrollBarSkin: '',
    repeatY: 2,
    height: 90,
    width: 250,
    array: rows(9),
  })
  const at = (index: number) => Object.values(made.getCell(index)!.toStage(0, 0))
  // Two lines put nine rows into five columns: 5 × 100 − 250 = 250. Row 1 lies below row 0, and
  // row 2 opens the next column.
  expect([at(1), at(2), at(4), made.scroll.max]).toEqual([[0, 50], [100, 0], [200, 0], 250])
  made.repeatY = 1
  expect([at(1), at(2), made.scroll.max]).toEqual([[100, 0], [200, 0], 650])
  made.spaceX = -20
  expect([at(1), made.scroll.max]).toEqual([[80, 0], 9 * 80 + 20 - 250])
  made.itemRender = () => Object.assign(new Node(), { width: 50, height: 50, scaleX: 2 })
  // The step is the cell's own width and the space, 50 − 20 = 30. The scale doesn't enter into it.
  expect([at(1), made.getCell(1)!.scaleX]).toEqual([[30, 0], 2])
})

test('a template that waits for its picture is laid out when that has come', () => {
  let icons: Image[] = []
  const made = list({
    array: rows(3),
    itemRender: () => {
      const icon = new Image()
      icons.push(icon)
      return icon
    },
  })
  // Cells that the list builds during this loop land in the same array, and the loop reaches them,
  // too.
  for (const icon of icons) icon.size(100, 40)
  expect(made.getCell(2)!.toStage(0, 0)).toEqual({ x: 0, y: 100 })
  icons = []
})

test('with cells kept for good, a page may move them', () => {
  const made = list({ keepCells: true, array: rows(20) })
  made.getCell(1)!.y += 60
  made.scroll.max += 60
  made.scroll.value = 700
  made.scroll.value = 0
  expect(seen(made)[1]).toBe('110 row 1')
  // Five cells for rows 0 to 4 and five more for rows 14 to 18. None was handed on, so row 1 is
  // still where the page put it, at 50 + 60.
  expect(built).toBe(10)
})

test('under a finger that has taken a row away the next one is pale and deaf; what a filter shows, or what comes over it, hears', () => {
  const page = stage.addChild(Object.assign(new Node(), { coversTaps: true, width: 300, height: 300 }))
  const made = page.addChild(list({ array: rows(5) }))
  const place = { x: 50, y: 70 }
  const heard: string[] = []
  const button = (name: string) => {
    const node = Object.assign(new Node(), { y: 50, width: 100, height: 40 })
    return node.on('click', node, () => heard.push(name))
  }
  made.onPointer(({ type }, index) => type === 'click' && heard.push(`row ${index}`))
  // One round: a tap, the first row taken away, and a second touch at `place`, where slot 1 lies.
  // It returns how opaque that slot was just before this touch. Three rounds leave two of the five
  // rows, so slot 1 has a cell each time.
  const go = (tapped: Node | typeof place) => {
    clock.advance(2000)
    finger.tap(tapped)
    made.array = made.array.slice(1)
    clock.advance(900)
    const shown = made.getCell(1)!.view.alpha
    finger.again(place)
    return shown
  }
  expect([go(place), heard]).toEqual([0.45, ['row 1']])
  const filter = page.addChild(button('filter'))
  filter.on('click', page, () => (filter.visible = false))
  // The first entry is from the round before. The filter hid itself under the finger, so the row
  // below it is new to the player, fully opaque, and hears the second touch.
  expect([go(filter), heard.splice(0)]).toEqual([1, ['row 1', 'filter', 'row 1']])
  made.once('click', page, () => page.addChild(button('thanks')))
  go(place)
  expect(heard).toEqual(['row 1', 'thanks'])
})

test('a destroyed list leaves nothing behind and takes no more rows', () => {
  const before = clock.count
  const made = list({ array: rows(20), selectEnable: true })
  const old = made.getCell(0)!
  made.tweenTo(5, 1000)
  made.destroy()
  made.array = rows(3)
  made.repeatX = 4
  made.itemRender = cell
  made.scrollTo(2)
  made.selectedIndex = 3
  made.refresh()
  clock.advance(TICK)
  // The running tween must be off the clock, and none of the calls after `destroy` may put
  // anything back on it or build cells.
  expect([clock.count, old.destroyed, made.getCell(0)]).toEqual([before, true, undefined])
})

test('without a number, as many cells lie side by side as its width holds, as large as they are drawn', () => {
  const small = () => Object.assign(cell(), { scaleX: 0.5 })
  const made = list({ itemRender: small, repeatX: undefined, spaceX: -40, width: 170, array: rows(9) })
  // The step is 100 − 40 = 60, but the last cell counts as drawn, 50 wide: 2 × 60 + 50 = 170 just
  // holds three. One pixel less leaves two.
  expect(made.repeatX).toBe(3)
  made.width = 169
  expect(made.repeatX).toBe(2)
})
