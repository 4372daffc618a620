/*
 * Real taps are sent to choices on a live stage, and what the group then holds is compared with
 * what its choices show. `group` puts the box on the stage only once its choices are in it,
 * because they introduce themselves on display, and tests read names such as "sel1" from then on.
 * The stage is opened once and shared, so it is emptied after each test.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { Node } from '../../engine/node'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { openTestStage } from '../../engine/testing'
import { SelectableObj } from './SelectableObj'
import { SelectBox } from './SelectBox'

beforeAll(openTestStage)
afterEach(() => stage.removeChildren(true))

/** A row of choices in a group, with the group's own properties. */
function group(props: Partial<SelectBox>, ...choices: Partial<SelectableObj>[]) {
  const box = Object.assign(new SelectBox(), props)
  choices.forEach((choice, i) => {
    box.addChild(Object.assign(new SelectableObj(), { x: 50 + i * 100, y: 50, width: 90, height: 90 }, choice))
  })
  stage.addChild(box)
  const tap = (...at: number[]) => {
    for (const i of at) finger.tap(box.childAt(i)!)
  }
  return { box, tap }
}

// With room for two, a third tap pushes out the oldest: 0, 1, 2 leaves "sel1 sel2". Tapping 0
// again frees its place first, so 2 then pushes nobody out.
test.each<[count: number | undefined, isChange: boolean, taps: number[], selected: string]>([
  [2, true, [0, 1, 2], 'sel1 sel2'],
  [2, true, [0, 1, 0, 2], 'sel1 sel2'],
  [1, true, [1, 1], ''],
  [1, false, [1, 1], 'sel1'],
  [1, false, [1, 0], 'sel0'],
  [undefined, true, [2, 1, 0], 'sel2 sel1 sel0'],
])('of %s, toggling %s: taps on %j select %s', (selCount, isChange, taps, selected) => {
  const { box, tap } = group({ selCount }, { isChange }, { isChange }, { isChange })
  tap(...taps)
  expect(box.getSelAry().join(' ')).toBe(selected)
  const look = (box.children as SelectableObj[]).filter((choice) => choice.isSelected && choice.glow)
  // Sorted on both sides, since `look` follows the order of the children and the group that of
  // selection. A choice that was pushed out must have lost its glow too.
  expect(look.map((choice) => choice.name).sort()).toEqual([...box.getSelAry()].sort())
})

test.each<[count: number, taps: number[], right: boolean]>([
  [2, [3, 0], true],
  [2, [0], false],
  [1, [0], true],
  [2, [0, 1], false],
  // "sel1" is a part of "sel10", and not the same.
  [1, [1], false],
])('of %d, %j is the answer: %s', (selCount, taps, right) => {
  const { box, tap } = group({ selCount, answerStr: 'sel0,sel3,sel10' }, {}, {}, {}, {})
  tap(...taps)
  expect(box.getAnwser()).toBe(right)
})

test('the group hears of what starts selected and of each tap, before it counts it', () => {
  const heard: string[] = []
  const clickHandler = ({ name, isSelected, parent }: SelectableObj) =>
    heard.push(`${name} ${isSelected} [${(parent as SelectBox).getSelAry()}]`)
  const { box, tap } = group(
    { selCount: 1, clickHandler },
    { name: 'a' },
    { name: 'b', isSelected: true, clickHanler: () => heard.push('own') },
  )
  // "a" reports itself although it isn't selected. The lists are empty because the handler runs
  // before the group adds the name.
  expect(heard.splice(0)).toEqual(['a false []', 'b true []'])
  expect(box.getSelAry()).toEqual(['b'])
  tap(0, 1)
  // No "b false" appears when "a" displaces "b": the group unselects through `setSelected`, which
  // tells nobody.
  expect(heard).toEqual(['a true [b]', 'b true [a]', 'own'])
})

test('a choice shows "bg" or "fg", and works without a group too', () => {
  const choice = Object.assign(new SelectableObj(), { x: 50, y: 50, width: 90, height: 90 })
  const [bg, fg] = ['bg', 'fg'].map((name) => choice.addChild(Object.assign(new Node(), { name })))
  let below = 0
  stage.addChild(new Node()).addChild(choice)
  stage.once('click', stage, () => below++)
  expect([bg.visible, fg.visible]).toEqual([false, true])
  finger.tap(choice)
  // The tap mustn't reach the stage, so `below` stays 0; having a "bg" rules out the glow.
  expect([bg.visible, fg.visible, choice.glow, below]).toEqual([true, false, undefined, 0])
})
