import { beforeAll, expect, onTestFinished, test, vi } from 'vitest'
import { Component } from '../../engine/component'
import { Node } from '../../engine/node'
import { Image } from '../../engine/nodes/image'
import { Label } from '../../engine/nodes/label'
import { Rect } from '../../engine/nodes/shapes'
import { stage } from '../../engine/stage'
import { Velth } from '../../velth/velth'
import { updateIsOther } from '../tools/device'
import { buildInto } from './build'
import { layout } from './layout'
import { builtIn } from './legible'
import { box, image, label, rect, script, states, view } from './makers'
import { openAs, Page } from './page'
import { knowPages, loadPage, lookupClass, lookupPageClass, REG } from './registry'

beforeAll(() => {
  for (const [key, kind] of Object.entries({ View: Node, Box: Node, Image, Label, Rect })) REG(key, kind)
})

class Shiny extends Image {
  motion = false
}
class Spin extends Component {
  /**
   * Differs from the 3 given in the layout, so the test can tell a set field from the default.
   */
  speed = 1
}

const card = layout((v) =>
  view(
    { width: v(1920, 2048), height: v(1000, 1536) },
    image({ var: 'star', runtime: Shiny, anchorX: 0.5, width: 40, height: 40 }, label({ var: 'title', text: '100' })),
    box(
      { name: 'plain' },
      script({ runtime: Spin, speed: 3 }),
      rect({ renderType: 'hit', x: -5, width: 10, height: 10 }),
    ),
  ),
)

test('a page has the named nodes of its layout, typed, before its own set-up runs', () => {
  class page extends Page(card) {
    /**
     * A field initializer runs straight after `super()`, so it reads '100' only if the whole tree
     * was built inside the base constructor.
     */
    readonly seen = this.title.text
    shine() {
      this.star.motion = true
      // @ts-expect-error a slip in a name doesn't compile
      return this.tilte
    }
  }
  const made = new page()
  made.shine()
  expect(made.seen).toBe('100')
  expect(made.star).toBeInstanceOf(Shiny)
  // Anchor 0.5 of a width of 40 gives 20.
  expect(made.star.pivotX).toBe(20)
  const plain = made.childByName('plain')!
  expect(plain.component(Spin)?.speed).toBe(3)
  expect(plain.touchAreas).toEqual([{ x: -5, y: 0, width: 10, height: 10 }])
  // The script became a component and the hit rect a touch area, so neither counts as a child.
  expect(plain.numChildren).toBe(0)
})

test('the opening tells the variant', () => {
  const page = Page(card)
  expect(openAs('pad', () => new page().width)).toBe(2048)
  // `v(1920, 2048)` has no third value, so small falls back to the wide one.
  expect(openAs('small', () => new page().width)).toBe(1920)
  // `openAs` has put the earlier variant back, which is wide here.
  expect(new page().width).toBe(1920)
})

test('a page is found by its name alone once its folder has come, and its layouts by their full names', async () => {
  class home_enter extends Page(card) {}
  class board extends Page(layout({ pad: () => view({ width: 2048 }) })) {}
  // The module also exports `more`, but the page list doesn't name it, so loading never registers
  // it.
  knowPages({ 'mini/game': ['board', 'home_enter'] }, { 'mini/game': async () => ({ board, home_enter, more: 1 }) })
  expect(lookupPageClass('board')).toBeUndefined()
  expect([await loadPage('board'), await loadPage('more')]).toEqual([true, false])
  expect([lookupPageClass('board'), lookupClass('view/mini/game/board')]).toEqual([board, board])
  const widths = ['home_enterUI', 'home_enter_ipadUI', 'board_ipadUI', 'boardUI', 'moreUI'].map((name) => {
    const kind = lookupClass(`ui.mini.game.${name}`)
    return kind && (new kind() as Node).width
  })
  // `board` has a pad tree only, so `boardUI` finds no wide layout; `moreUI` belongs to no known
  // page.
  expect(widths).toEqual([1920, 2048, 2048, undefined, undefined])
  // What code makes of it looks the same on every screen.
  expect(new board().width).toBe(2048)
})

// Nothing is built here: makers run only when a tree is asked for, so the compiler does the
// checking.
test('variants that are built apart must name the same nodes', () => {
  layout({
    wide: () => view({}, label({ var: 'title' }), image({ var: 'star' })),
    // @ts-expect-error the pad variant lacks the star
    pad: () => view({}, label({ var: 'title' })),
  })
  // @ts-expect-error a property that no image has
  image({ skn: 'a.png' })
  // @ts-expect-error every node has a name of its own
  Page(layout(() => view({}, label({ var: 'name' }))))
})

test('a named state rearranges the page, and knows its nodes', () => {
  const tree = states(view({}, label({ var: 'title', text: 'a' }), box({ var: 'far', x: 5 })), {
    alone: { title: { text: 'b' }, far: { visible: false, x: 70 } },
  })
  class page extends Page(layout(() => tree)) {}
  const made = new page()
  made.alone.play()
  expect([made.title.text, made.far.visible, made.far.x]).toEqual(['b', false, 70])
  // @ts-expect-error no node has this name
  states(view({}, label({ var: 'title' })), { alone: { titel: {} } })
})

test('layouts that come as data build the same way, numbers and truth values as text', () => {
  const root = new Node() as Node & { pic: Image; words: Label; far: { play(): void } }
  buildInto(root, {
    type: 'View',
    compId: 1,
    props: { width: '300' },
    child: [
      { type: 'Box', compId: 2, props: { var: 'pic', runtime: 'Image', visible: 'false', alpha: '0.5' } },
      { type: 'Label', compId: 3, props: { var: 'words', text: '0.5' } },
    ],
    animations: [{ name: 'far', nodes: [{ target: 2, keyframes: { x: [{ index: 0, value: 70 }] } }] }],
  })
  // '300' and 'false' are converted, while `text` counts as words and stays the string '0.5'.
  expect([root.width, root.pic.visible, root.pic.alpha, root.words.text]).toEqual([300, false, 0.5, '0.5'])
  expect(root.pic).toBeInstanceOf(Image)
  // The track's target 2 is the `compId` of `pic`.
  root.far.play()
  expect(root.pic.x).toBe(70)
  expect(() => buildInto(new Node(), { type: 'View', props: {}, child: [{ type: 'Nothing', props: {} }] })).toThrow(
    'Nothing',
  )
})

test.each([
  // platform, pixels to one of the stage's, sizes of three words and of one on a board of half the size
  ['Android', 0.5, [24, 24, 40], 39],
  ['Android', 1, [20, 24, 40], 30],
  ['win', 0.5, [20, 24, 40], 30],
])('words can be read on a phone: %s, %d', (platform, zoom, sizes, onBoard) => {
  vi.spyOn(Velth, 'nativeInfo', 'get').mockReturnValue({ platform } as never)
  updateIsOther(true)
  stage.zoom = zoom
  // Runs after a failed expectation too, so the next row starts at zoom 1.
  onTestFinished(() => {
    stage.zoom = 1
    vi.restoreAllMocks()
  })
  const words = (fontSize: number) => label({ text: 'a', fontSize })
  const page = new (Page(layout(() => view({}, words(20), words(24), words(40), box({ scaleX: 0.5 }, words(30))))))()
  const sizeOf = (node: Node) => (node as Label).fontSize
  // At zoom 0.5, size 20 shows as 10 pixels and grows by 12 / 10 to 24; size 24 shows exactly 12
  // and stays.
  expect(page.children.slice(0, 3).map(sizeOf)).toEqual(sizes)
  // 30 × 0.5 × 0.5 shows 7.5 pixels; 12 / 7.5 is 1.6, capped at 1.3, which gives 39.
  expect(sizeOf(page.children[3].children[0])).toBe(onBoard)
  // A card that is built for a strip of half the size.
  const strip = new Node()
  strip.scale(0.5)
  const card = Page(layout(() => view({}, words(30))))
  // The card has no parent while it is built, so `builtIn` is what tells it the strip's scale.
  expect(sizeOf(builtIn(strip, () => new card()).children[0])).toBe(onBoard)
})

test('a page that declares a node again is told so', () => {
  class page extends Page(card) {
    /**
     * This field is defined after the base constructor has placed the node under the same name,
     * and would hide it with undefined.
     */
    override title!: Label
  }
  expect(() => new page()).toThrow()
})
