import { DragObj } from '../../../../component/script/DragObj'
import { DragView } from '../../../../component/script/DragView'
import { DropObj } from '../../../../component/script/DropObj'
import { box, fontClip } from '../../../../core/layout/makers'
import { boxOf, type Grid, places, type Tray } from './geometry'

/** How digits look in cells and on pieces. */
export interface Style {
  cell: string
  piece?: string
  /** The digits that the pictures have, in their order. */
  sheet: string
  /** Laid over a piece that was chosen or placed; it glows without one. */
  placed?: string
  /** Which picture of `placed` serves all digits, and what others it has. */
  same?: readonly [value: string, sheet: string]
  /** Pieces that never look chosen. */
  plain?: true
}

const config = (scene: number | 'share', name: string) => `new_sudoku/config_${scene}/${name}.png`
const start = (name: string) => `game_res/start_pk/startimg/${name}.png`

const [SIX, NINE, TEN] = ['123456', '123456789', '1234567890']
const shared = {
  cell: config('share', 'sd_pic_33_44_55_66'),
  piece: config('share', 'sd_pic_33_44_55_66xz'),
  sheet: TEN,
}

export const STYLES = {
  orange: { cell: config(1, 'sd1_pic_xzdj'), sheet: SIX, placed: config(1, 'sd1_pic_zxtxdj') },
  blue: { cell: config(2, 'sd2_pic_ys'), sheet: SIX, placed: config(2, 'sd2_pic_zx'), same: ['1', SIX] },
  sky: { cell: config(3, 'sd4_pic_szd'), sheet: TEN, placed: config(3, 'sd4_pic_xzsz') },
  shared,
  quiet: { ...shared, plain: true },
  small: { cell: config('share', 'sd_pic_99'), piece: config('share', 'sd_pic_99xz'), sheet: TEN },
  plain: { cell: start('sudu_pic_shuzi_baise'), piece: start('sudu_pic_shuzi_zise'), sheet: NINE },
} satisfies Record<string, Style>

export type Digits = keyof typeof STYLES

interface Play {
  size: number
  grid: Grid
  tray: Tray
  style: Style
  /** The boxes count. */
  boxes: boolean
  /** Pieces of each digit; the rules of most games add more when they are needed. */
  pile?: number
}

const full = { left: 0, right: 0, top: 0, bottom: 0 }
const middle = { centerX: 0, centerY: 0 }

/** The cells, and the pieces that are dragged into them. */
export const play = ({ size, grid, tray, style, boxes, pile = 2 }: Play) => {
  const { cell, piece = cell, sheet, placed, same, plain } = style
  const [ring, rings] = same ?? [undefined, sheet]
  const clip = { sheet, scaleX: grid.digit, scaleY: grid.digit, ...middle }
  const { aside = 0 } = grid
  const cells = places(grid).map(({ x, y }, i) =>
    box(
      {
        runtime: DropObj,
        x: x + aside,
        y: y + aside,
        width: grid.width,
        height: grid.height,
        scaleX: grid.scale,
        scaleY: grid.scale,
        // The rules show the cells with a given digit. Hidden ones take pieces, too.
        visible: false,
        cusAttribute: 0,
        cusAttribute1: boxes ? boxOf(i, size) : undefined,
      },
      fontClip({ ...clip, skin: cell, value: '1', align: 'center' }),
    ),
  )
  const pieces = Array.from({ length: size * pile }, (_, i) => {
    const digit = (i % size) + 1
    const [x, y] = tray.spots[i % size]
    return box(
      {
        runtime: DragObj,
        x,
        y,
        width: tray.width,
        height: tray.height,
        scaleX: tray.scale,
        scaleY: tray.scale,
        cusAttribute: digit,
        group: 5,
        canSelect: !plain,
        soundPath: 'game_res/start_pk/bgsound/catch.wav',
        filterColor: '#ffff00',
        filterBlur: 6,
      },
      fontClip({ ...clip, skin: piece, value: `${digit}` }),
      ...(placed ? [fontClip({ ...clip, sheet: rings, name: 'bg', skin: placed, value: ring ?? `${digit}` })] : []),
    )
  })
  return box(
    { var: 'viewDrag', runtime: DragView, ...full, mouseThrough: true, changePos: true, bSameScale: true },
    box({ var: 'boxDrop', name: 'box_drop', ...full, mouseThrough: true }, ...cells),
    box({ var: 'boxDrag', name: 'box_drag', ...full, mouseThrough: true }, ...pieces),
  )
}
