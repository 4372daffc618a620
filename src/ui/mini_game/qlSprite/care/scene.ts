import { FULL } from '../../../../component/look/page'
import { tab } from '../../../../component/look/tab'
import { SelectBox } from '../../../../component/script/SelectBox'
import { box, fontClip, image, list, view } from '../../../../core/layout/makers'
import type { Tree } from '../../../../core/layout/tree'
import { CoverBox } from '../../../../runtime/CoverBox'
import { ImageNoCursirRunTime } from '../../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../../runtime/QoSkeleton'
import { pets } from './parts'

// What the rooms have in common in which the pet is fed and washed. They are laid out for pads; `RoomFit` has other
// screens show their middle.

const MAP = { width: 2048, height: 1536 }
const spine = (name: string) => `ql_sprite/spine/${name}.sk`

interface Figure {
  x: number
  y: number
  scale?: number
  url: string
  clip?: string
  loops?: boolean
  visible?: boolean
}

/** A figure whose own (0, 0) is at a point of the scene; nobody taps it. */
export const figure = <const N extends string>(name: N, { url, clip, loops = true, scale = 1, ...place }: Figure) =>
  box({
    var: name,
    runtime: QoSkeleton,
    url: spine(url),
    skeX: 0,
    skeY: 0,
    scaleX: scale,
    scaleY: scale,
    mouseEnabled: false,
    ...(clip && { curAniName: clip, bLoop: loops }),
    ...place,
  })

/** Where the small stars stand round each of the five large ones. */
const STARS = [
  {
    x: 39,
    y: 42,
    small: [
      [53, 41],
      [10, 77],
      [106, 69],
    ],
  },
  {
    x: 136,
    y: 50,
    small: [
      [-48, 4],
      [7, 17],
      [-44, 33],
    ],
  },
  {
    x: 88,
    y: 122,
    small: [
      [-50, -29],
      [-29, 7],
      [25, 16],
    ],
  },
  {
    x: 100,
    y: 82,
    small: [
      [9, 43],
      [-30, -28],
      [-76, 9],
    ],
  },
  {
    x: 88,
    y: 95,
    small: [
      [69, -31],
      [31, -17],
      [-9, 36],
    ],
  },
] as const

const star = (x: number, y: number, ...small: Tree[]) =>
  box({ runtime: QoSkeleton, url: spine('star'), x, y, skeX: 0, skeY: 0, visible: false }, ...small)

/** What happens round the plate when something lands on it, and over the pet when it has had it. */
export const joy = (plate: { x: number; y: number }, heart: { x: number; y: number }) =>
  box(
    { ...MAP, mouseEnabled: false },
    figure('downSke', { ...plate, url: 'tx_bao', clip: 'idle_down', visible: false }),
    figure('upSke', { ...plate, url: 'tx_bao', clip: 'idle_up', visible: false }),
    figure('endSke', { ...heart, url: 'aixin', clip: 'fense', visible: false }),
    box(
      { var: 'boxStar', x: plate.x - 90, y: plate.y - 90, width: 180, height: 180 },
      ...STARS.map(({ x, y, small }) => star(x, y, ...small.map(([x, y]) => star(x, y)))),
    ),
  )

/** From here wisdom flies to the pet's face. */
export const WISDOM = [
  { x: 787, y: 830 },
  { x: 1251, y: 862 },
  { x: 878, y: 687 },
  { x: 706, y: 683 },
  { x: 1022, y: 851 },
] as const

/** A tray's measures, before it is fitted to the screen. */
export const TRAY = { width: 1226, height: 240 }
const CELL = { width: 131, height: 129 }
const TAB = { width: 154, height: 79 }

/** A hand that taps, and the ring that it makes. */
const hint = <const N extends string>(name: N, x: number, y: number) =>
  image({
    var: name,
    skin: pets('jsqje_pic_shouzhi'),
    x,
    y,
    anchorX: 0.3,
    anchorY: 0.1,
    visible: false,
    mouseEnabled: false,
  })
const ring = <const N extends string>(name: N, x: number, y: number) =>
  figure(name, { x, y, scale: 0.6, url: 'click', clip: 'click', visible: false })

/** Tabs of the tray: what they say, and the kind of things that they show. */
type Kinds = readonly (readonly [text: string, kind: number])[]

/** What the child has, in a tray at the stage's foot. */
const tray = (kinds: Kinds) =>
  box(
    { var: 'boxS', runtime: CoverBox, mouseThrough: true },
    view(
      { var: 'selBox', runtime: SelectBox, selCount: 1, width: kinds.length * 164, height: TAB.height },
      ...kinds.map(([text, kind], i) =>
        tab(text, { ...TAB, x: 82 + i * 164, y: TAB.height / 2 }, { cus1: kind, isSelected: !i }),
      ),
    ),
    image(
      { var: 'imgBox', skin: pets('jsjm_pic_djmb'), sizeGrid: '101,101,101,101', ...TRAY, mouseThrough: false },
      box(
        { x: 112, y: 44 },
        ...Array.from({ length: 6 }, (_, i) =>
          image({ skin: pets('jsjm_pic_wpbg'), x: i * 168, ...CELL, scaleX: 1.1, scaleY: 1.1 }),
        ),
      ),
      list(
        {
          var: 'mList',
          x: 112,
          y: 44,
          // Six places and not a bit more: the arrows count them.
          width: 894,
          height: 139,
          scaleX: 1.1,
          scaleY: 1.1,
          repeatX: 6,
          repeatY: 1,
          spaceX: 21.7,
        },
        box(
          CELL,
          image({ var: 'heightLight', skin: pets('jsjm_pic_wpbg_xuanzhong'), ...CELL, visible: false }),
          image({ var: 'img', width: 104, height: 104, x: 13, y: 8 }),
          image({ skin: pets('count'), x: 56, y: 86, width: 84, height: 52 }),
          fontClip({
            var: 'count',
            ...pets.digits,
            value: '',
            x: 58,
            y: 91,
            width: 80,
            scaleX: 0.8,
            scaleY: 0.8,
            align: 'center',
            spaceX: -4,
          }),
        ),
      ),
      // The file's name does end in two dots.
      button('btnLeft', 'jsqje_btn_left.', 62, 117),
      button('btnRight', 'jsqje_btn_left.', 1164, 117, -1),
      button('btnShop', 'jsqje_btn_shop', 1330, 108),
      ring('szClickAni', 190, 108),
      hint('tipImg1', 1330, 112),
      hint('tipImg2', 190, 117),
    ),
    // What the finger holds, or what flies to the plate.
    image({
      var: 'dragImg',
      width: 150,
      height: 150,
      anchorX: 0.5,
      anchorY: 0.5,
      visible: false,
      mouseEnabled: false,
    }),
  )

const button = <const N extends string>(name: N, skin: string, x: number, y: number, scaleX = 1) =>
  image({ var: name, runtime: ImageNoCursirRunTime, skin: pets(skin), x, y, scaleX })

/** A room: its scene, then the tray, the hints at the plate, and the way back. */
export const room = <const S extends readonly Tree[]>(
  { kinds, plate }: { kinds: Kinds; plate: { x: number; y: number } },
  ...scene: S
) =>
  view(
    { ...MAP, ...FULL },
    box({ var: 'map', runtime: CoverBox }, ...scene),
    tray(kinds),
    box(
      { var: 'boxS1', runtime: CoverBox, mouseEnabled: false },
      ring('szClickAni2', plate.x, plate.y),
      hint('tipImg3', plate.x, plate.y),
    ),
    figure('clickSke', { x: 0, y: 0, scale: 0.8, url: 'click', visible: false }),
    box({ var: 'map1', ...FULL, mouseThrough: true }, button('btnBreak', 'menu_btn_back', 96, 110)),
  )
