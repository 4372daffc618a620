/*
 * Draws shapes on a real stage and reads single pixels back, first for shapes as such, then for
 * pictures and shapes used as masks. Each table row builds a node and names points that must be
 * red and points that must stay empty, which pixel reports as ''. The stage is shared, so it is
 * emptied after each test.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { Node } from '../node'
import { stage } from '../stage'
import { openTestStage, painted, pixel } from '../testing'
import { Image } from './image'
import { Circle, Drawing, Pie, Poly, Rect } from './shapes'

beforeAll(openTestStage)
afterEach(() => stage.removeChildren(true))

const add = <T extends Node>(node: T, props: Partial<T>): T => stage.addChild(Object.assign(node, props))
const at = { x: 100, y: 100 }

// Points keep a little away from the edges, where smoothing mixes colours. The triangle's slanted
// side is x + y = 40 from its corner: 16 + 16 lies inside, 25 + 25 outside. The quarter sector
// runs clockwise from the right, so it fills the lower right; 25, 25 is about 35 from its centre,
// beyond the radius of 30. The outline of 4 covers distances 28 to 32, so its centre stays empty.
test.each<[string, () => Node, inside: [number, number][], outside: [number, number][]]>([
  [
    'a rectangle',
    () => add(new Rect(), { ...at, width: 50, height: 20, fillColor: '#ff0000' }),
    [
      [101, 101],
      [148, 118],
    ],
    [
      [98, 110],
      [152, 110],
      [120, 122],
    ],
  ],
  [
    'a circle',
    () => add(new Circle(), { ...at, radius: 30, fillColor: '#ff0000' }),
    [
      [100, 100],
      [72, 100],
      [100, 128],
    ],
    [
      [76, 76],
      [132, 100],
    ],
  ],
  [
    'a polygon',
    () => add(new Poly(), { ...at, points: '0,0,40,0,0,40', fillColor: '#ff0000' }),
    [
      [102, 102],
      [116, 116],
    ],
    [[125, 125]],
  ],
  [
    'a sector',
    () => add(new Pie(), { ...at, radius: 30, endAngle: 90, fillColor: '#ff0000' }),
    [[110, 110]],
    [
      [90, 90],
      [110, 90],
      [90, 110],
      [125, 125],
    ],
  ],
  [
    'a whole sector',
    () => add(new Pie(), { ...at, radius: 30, startAngle: -90, endAngle: 270, fillColor: '#ff0000' }),
    [
      [110, 110],
      [90, 90],
      [110, 90],
      [90, 110],
    ],
    [],
  ],
  [
    'lines',
    () => add(new Drawing(), at).drawLine(0, 0, 40, 0, '#ff0000', 4),
    [
      [101, 98],
      [138, 101],
    ],
    [[120, 104]],
  ],
  [
    'an outline',
    () => add(new Circle(), { ...at, radius: 30, lineColor: '#ff0000', lineWidth: 4 }),
    [[130, 100]],
    [
      [100, 100],
      [135, 100],
    ],
  ],
])('draws %s', (_, make, inside, outside) => {
  make()
  expect(inside.map((point) => pixel(...point))).toEqual(inside.map(() => '#ff0000'))
  expect(outside.map((point) => pixel(...point))).toEqual(outside.map(() => ''))
})

test('a drawing can be cleared and drawn anew', () => {
  const drawing = add(new Drawing(), at)
  drawing.drawRect(0, 0, 10, 10, { fillColor: '#ff0000' })
  expect([pixel(105, 105), drawing.width]).toEqual(['#ff0000', 10])
  drawing.clear().drawRect(20, 0, 10, 10, { fillColor: '#00ff00' })
  // The width is 30, not 10, because it is measured from the node's own 0 to the shape's right
  // edge, 20 + 10.
  expect([pixel(105, 105), pixel(125, 105), drawing.width]).toEqual(['', '#00ff00', 30])
})

const plate = () => painted(40, 40, ['#ff0000', 0, 0, 40, 40])
/**
 * A cross with transparent corners: its bars cover 10 to 20 on either axis.
 */
const shape = painted(30, 30, ['#000000', 10, 0, 10, 30], ['#000000', 0, 10, 30, 10])
// Sized to 90, the cross grows threefold and its bars cover 30 to 60. As a nine-slice with borders
// of 10, only the middle stretches, so the bars cover 10 to 80; that is why 15, 5 is seen there.
test.each<[string, () => Node, seen: [number, number][], hidden: [number, number][]]>([
  [
    'a picture',
    () => Object.assign(new Image(), { source: shape }),
    [
      [15, 2],
      [2, 15],
    ],
    [
      [5, 5],
      [25, 25],
      [35, 15],
    ],
  ],
  [
    'a sized picture',
    () => Object.assign(new Image(), { source: shape, width: 90, height: 90 }),
    [
      [45, 5],
      [85, 45],
    ],
    [
      [15, 15],
      [75, 75],
    ],
  ],
  [
    'a nine-slice picture',
    () => Object.assign(new Image(), { source: shape, width: 90, height: 90, sizeGrid: '10,10,10,10' }),
    [
      [15, 5],
      [75, 5],
      [85, 45],
    ],
    [
      [5, 5],
      [85, 85],
    ],
  ],
  [
    'a circle',
    () => Object.assign(new Circle(), { radius: 40, x: 50, y: 50, fillColor: '#000000' }),
    [
      [50, 50],
      [12, 50],
    ],
    [
      [15, 15],
      [95, 50],
    ],
  ],
  [
    'a rectangle',
    () => Object.assign(new Rect(), { x: 10, width: 20, height: 20, fillColor: '#000000' }),
    [
      [12, 12],
      [28, 18],
    ],
    [
      [8, 5],
      [32, 5],
    ],
  ],
  [
    'shapes in a box',
    () => {
      const box = new Drawing()
      box.addChild(Object.assign(new Circle(), { radius: 10, x: 50, y: 50, fillColor: '#000000' }))
      return box
    },
    [[50, 50]],
    [[35, 50]],
  ],
])('a mask: %s', (_, make, seen, hidden) => {
  const box = add(new Node(), { width: 100, height: 100 })
  box.addChild(Object.assign(new Image(), { source: plate(), width: 100, height: 100 }))
  const mask = make()
  box.mask = mask
  // Mask points are relative to the box, so the same ones must hold, shifted by dx, once the box
  // has moved.
  const check = (dx: number) => {
    expect(seen.map(([x, y]) => pixel(x + dx, y))).toEqual(seen.map(() => '#ff0000'))
    expect(hidden.map(([x, y]) => pixel(x + dx, y))).toEqual(hidden.map(() => ''))
  }
  check(0)
  box.x = 200
  check(200)
  box.mask = undefined
  // With the mask off, points it hid must show the plate again.
  expect(hidden.filter(([x]) => x < 100).map(([x, y]) => pixel(x + 200, y))).not.toContain('')
  box.mask = mask
  check(200)
  box.destroy()
  // A mask taken off can be put back, but one still in place ends with its owner.
  expect(mask.destroyed).toBe(true)
})

test('a mask may change, and come late', () => {
  const ring = add(new Image(), { source: plate(), width: 100, height: 100 })
  const pie = Object.assign(new Pie(), { x: 50, y: 50, radius: 50, endAngle: 0, fillColor: '#000000' })
  ring.mask = pie
  // The two points lie at 45 and 135 degrees from the centre. An empty sector hides both, 90
  // degrees uncovers the first and 180 the second.
  expect([pixel(70, 70), pixel(30, 70)]).toEqual(['', ''])
  pie.endAngle = 90
  expect([pixel(70, 70), pixel(30, 70)]).toEqual(['#ff0000', ''])
  pie.endAngle = 180
  expect([pixel(70, 70), pixel(30, 70)]).toEqual(['#ff0000', '#ff0000'])
  const late = new Image()
  ring.mask = late
  // Better uncut than lost, should the mask's picture never come.
  expect(pixel(5, 5)).toBe('#ff0000')
  late.source = shape
  expect([pixel(15, 2), pixel(5, 5)]).toEqual(['#ff0000', ''])
})
