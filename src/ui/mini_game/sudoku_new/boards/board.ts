import { layout } from '../../../../core/layout/layout'
import { box, image, label, view } from '../../../../core/layout/makers'
import { CoverBox } from '../../../../runtime/CoverBox'
import { ImageRunTime, ImageSoundRunTime } from '../../../../runtime/ImageRunTime'
import { play, STYLES } from './digits'
import { boxLines, frame } from './frame'
import { GRIDS, TRAYS } from './geometry'
import { boxedGrounds, cageGrounds, crossedGrounds, type Marked, plainGrounds, regionGrounds } from './marks'
import type { BoardKind, BoardRow } from './rows'
import { THEMES, type Theme } from './themes'

const TITLES: Partial<Record<BoardKind, string>> = {
  three: '3x3数独',
  four: '四宫数独',
  five: '5x5数独',
  six: '六宫数独',
  nine: '九宫数独',
  sawtooth: '锯齿数独',
  killer: '杀手数独',
  necklace: '项链数独',
  inequality: '不等号数独',
  diagonal: '对角线数独',
}

const full = { left: 0, right: 0, top: 0, bottom: 0 }
const share = (name: string) => `new_sudoku/config_share/${name}.png`

const BUTTONS = { over: share('sd1_button_01'), reset: share('sd1_button_02'), undo: share('back1') }
/** Of plain boards of nine. */
const LARGE_BUTTONS = {
  over: 'game_res/game_public/page/sudu_btn_queding.png',
  reset: share('sd1_button_022'),
  undo: share('back111'),
}

/** Kinds in whose boxes each digit stands once, where the size has boxes. */
const hasBoxes = (kind: BoardKind, size: number) =>
  size === 9 || (size === 6 && kind !== 'necklace') || (size === 4 && (kind === 'four' || kind === 'inequality'))

/** The layout of a board: everything that lies on it comes from its row. */
export const board = (kind: BoardKind, size: number, row: BoardRow) =>
  layout((v) =>
    tree(kind, size, row, {
      below: v(CLOCK, 0),
      trayTop: v(LOW_TRAY, 0),
      badge: v(1, 1, 1.3),
    }),
  )

/** On wide screens the clock reaches down to here, and would hide who looks over a high tray. */
const CLOCK = 416
/** On wide screens the clock stands above the tray, which begins just over its pieces. */
const LOW_TRAY = 506

interface Room {
  /** Nothing but the board stands above this height. */
  below: number
  /** The tray begins no higher. */
  trayTop: number
  /** Of the badge for the tournament, which phones show small. */
  badge: number
}

function tree(kind: BoardKind, size: number, { theme, digits, ...row }: BoardRow, { below, trayTop, badge }: Room) {
  const look: Theme = THEMES[theme]
  const [grid, tray] = [GRIDS[row.grid], TRAYS[row.tray]]
  const boxes = hasBoxes(kind, size)
  const of: Marked = { size, grid, theme }
  const dividers = boxes ? boxLines(look, grid, size) : []
  const buttons = kind === 'nine' ? LARGE_BUTTONS : BUTTONS
  const isOver = kind === 'inequality' || kind === 'killer'
  return view(
    { width: 2048, height: 1536, mouseThrough: true },
    box({ var: 'scenery', runtime: CoverBox, mouseThrough: true }, image({ skin: look.background, ...full })),
    frame({ size, look, grid, tray, below, trayTop, badge, grounds: groundsOf(kind, of) }),
    image({ var: 'btnOver', final: true, runtime: ImageRunTime, skin: buttons.over, ...at(row.over) }),
    title(kind, look),
    image({ var: 'btnReset', runtime: ImageRunTime, skin: buttons.reset, ...at(row.reset) }),
    image({ var: 'btnChe', name: 'btnChe', runtime: ImageSoundRunTime, skin: buttons.undo, ...at(row.undo) }),
    box({ var: 'bgBox' }, ...(kind === 'inequality' ? plainGrounds(of) : [])),
    // Signs and sums lie on the lines, other marks beneath them.
    box({}, ...(isOver ? dividers : [])),
    box({ var: 'boxAreaImg' }, ...marksOf(kind, of)),
    box({}, ...(isOver ? [] : dividers)),
    play({ size, grid, tray, style: STYLES[digits], boxes }),
  )
}

const at = ([x, y]: readonly [number, number]) => ({ x, y })

/** Grounds that the rules never change. */
function groundsOf(kind: BoardKind, of: Marked) {
  if (kind === 'four' || kind === 'six' || kind === 'nine') return boxedGrounds(of)
  return kind === 'three' || kind === 'five' || kind === 'necklace' ? plainGrounds(of) : []
}

/** What the rules dress or count. */
function marksOf(kind: BoardKind, of: Marked) {
  if (kind === 'diagonal') return crossedGrounds(of)
  if (kind === 'sawtooth') return regionGrounds(of)
  return kind === 'killer' ? cageGrounds(of) : []
}

/** The name of the kind, on its plate. On large plain boards the rules show it where there is room. */
function title(kind: BoardKind, { title: { plate, x, y, fontSize, color, stroke } }: Theme) {
  const visible = kind !== 'six' && kind !== 'nine'
  const [skin, sizeGrid] = plate?.art ?? []
  const { width, height, scale } = plate ?? {}
  return box(
    // The plain board of nine reaches higher than the others.
    { y: kind === 'nine' ? -175 : 0 },
    image(
      {
        var: 'imgMu',
        skin,
        sizeGrid,
        visible,
        x: plate?.x,
        y: plate?.y,
        width,
        height,
        scaleX: scale,
        scaleY: scale,
      },
      ...endsOf(plate),
    ),
    label({
      var: 'labMu',
      text: TITLES[kind],
      x,
      y,
      anchorX: 0.5,
      anchorY: 0.5,
      visible,
      font: 'HuaKang',
      fontSize,
      color,
      stroke: stroke ? 3 : 0,
      strokeColor: stroke,
    }),
  )
}

/** What stands at both ends of the plate, and the rivets on it. */
function endsOf(plate: Theme['title']['plate']) {
  const { ends: [side, rivet] = [], width = 0, height = 0 } = plate ?? {}
  const pair = (skin: string | undefined, out: number, size: number) =>
    [-out, width + out].flatMap((x) =>
      skin ? [image({ skin, x, y: height / 2 - 4, anchorX: 0.5, anchorY: 0.5, width: size, height: size })] : [],
    )
  return [...pair(side, 26, 56), ...pair(rivet, -30, 20)]
}
