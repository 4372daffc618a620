/*
 * Describes a pop-up with two rows of gifts, each with a button to take them. Small makers at the
 * top build the repeated pieces, and the tree at the end puts them together. Names, numbers and
 * pictures of the gifts are written into the tree, so a change of gift means a change here.
 */
import { type ColourOf, stretched } from '../../../component/look/controls'
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'

const art = (name: string) => `game_res/show_activity/page/${name}.png`

/**
 * Leaves 70 on both sides of the board: 70 + 1260 + 70 = 1400. With y 92 and 360 the rows end at
 * 346 and 614, so 14 lies between them.
 */
const ROW = { x: 70, width: 1260, height: 254 }
/**
 * In a row of things, tiles begin every 222, which leaves 58 between them. Each name is 220 wide
 * and starts 28 before its tile, so both share a middle: 46 + 82 = 128 = 18 + 110.
 */
const TILE = 164
/**
 * The white ground must come before the icon, which would be hidden otherwise. The icon keeps 14
 * free on each side, so it is 164 - 28 = 136 wide.
 */
const tile = (icon: string, x: number, y: number) =>
  box(
    { x, y, width: TILE, height: TILE },
    image({ ...stretched('row', 'white'), width: TILE, height: TILE }),
    image({ skin: art(icon), x: 14, y: 14, width: TILE - 28, height: TILE - 28 }),
  )

/** Things side by side, each with its name and number. */
const things = (...all: [icon: string, text: string][]) =>
  all.flatMap(([icon, text], i) => [
    tile(icon, 46 + i * 222, 20),
    label({ text, x: 18 + i * 222, y: 196, width: 220, align: 'center', font: FONT, fontSize: 35, color: INK }),
  ])
/**
 * Has no size of its own: zero at all four edges makes it fill the box it is put in, so it has to
 * be the first child there.
 */
const row = (colour: ColourOf<'row'>) => image({ ...stretched('row', colour), left: 0, right: 0, top: 0, bottom: 0 })
/**
 * Holds no colour, so each button may choose: btnDraw asks for orange, btnOpenWin leaves it to
 * pressable. The y of 127 is half the height of a row.
 */
const take = { width: 310, height: 170, x: 1090, y: 127 } as const

/**
 * A scaleX of -1 mirrors the picture. The x of 410 and 990 both lie 290 from 700, the middle of
 * the board. Presses are switched off, as it is mere decoration.
 */
const popper = (x: number, scaleX: number) =>
  image({ skin: art('popper'), x, y: -96, width: 170, height: 170, scaleX, mouseEnabled: false })

/** What a finished stage brings: the child takes its part here, the parents theirs elsewhere. */
export const student_upgrade_draw = layout({
  // The poppers come before the orange plate, which spans 400 to 1000 and so covers their inner
  // ends. The chest's y of 45 centres its tile in the row: (254 - 164) / 2.
  pad: () =>
    popUp(
      { width: 1400, height: 656, centerY: 30, ...stretched('board', 'yellow') },
      popper(410, -1),
      popper(990, 1),
      image(
        { ...stretched('button', 'orange'), centerX: 0, y: -76, width: 600, height: 156 },
        label({ text: '升阶礼物', ...wordsOn('orange', 76), centerX: 0, centerY: -6 }),
      ),
      box(
        { ...ROW, y: 92 },
        row('orange'),
        ...things(['star', '星星×500'], ['ticket', 'PK券×15'], ['noodles', '意式拌面×20'], ['towel', '朵尼浴巾×20']),
        pressable('btnDraw', '领取', { ...take, colour: 'orange', label: 'lableDraw' }),
      ),
      box(
        { var: 'parB', ...ROW, y: 360 },
        row('green'),
        tile('chest', 46, 45),
        label({ text: '神秘礼物×1', x: 250, y: 98, font: FONT, fontSize: 60, color: INK }),
        pressable('btnOpenWin', '领取', { ...take, label: 'lableParent' }),
      ),
      cross('btnClose', 1360, 40),
    ),
})
