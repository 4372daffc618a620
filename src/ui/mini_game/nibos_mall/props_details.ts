/*
 * Lays out the window where one thing for the pet is looked at and bought. The device choice `v`
 * goes on to `mallWindow` alone; the content keeps fixed places on a board of 1500 by 820, which
 * that window scales as a whole. The picture and the button for buying share the left side, and
 * the words form a column from x 650 on. Prices, gains and the name begin as dashes and are
 * reached through their `var` names. The count begins at 1 with the minus disabled, so these two
 * starting states have to change together.
 */
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { details, main, STAR, shared, words } from './parts'
import { mallWindow } from './window'

/**
 * Gives only font, size and colour, so each label still sets its own place; words beside a figure
 * pass `SOFT` in place of the dark default. In the row of gains each icon is 72 wide and its
 * number starts 82 after the icon's left edge: 0 gives 82, 250 gives 332, 500 gives 582.
 */
const said = (fontSize: number, color = INK) => ({ font: FONT, fontSize, color }) as const

/** What one piece does for the pet, beside a picture of it. */
const gain = <const N extends string>(name: N, x: number) => label({ var: name, text: '---', ...said(38), x, y: 18 })

/**
 * A thing for the pet. All below its price belongs to what can be had more than once. It is bought on the left, where no
 * shelf lies beneath.
 */
export const props_details = layout((v) =>
  mallWindow(
    v,
    { width: 1500, height: 820, skin: 'img_2' },
    image({ skin: main('img_56'), x: 50, y: 80, width: 480, height: 480 }),
    image({ var: 'imgBigShow', x: 90, y: 120, width: 400, height: 400 }),
    label({ var: 'labPropName', text: '---', ...said(66), x: 650, y: 100, width: 580 }),
    image({
      var: 'btnPlayMusic',
      runtime: ImageRunTime,
      skin: details('voice'),
      x: 1290,
      y: 150,
      width: 110,
      height: 110,
    }),
    label({
      var: 'labPropDetail',
      ...said(38, SOFT),
      x: 650,
      y: 200,
      width: 740,
      height: 120,
      wordWrap: true,
      leading: 12,
    }),
    box(
      { var: 'boxThreeTypePropNoMusic', x: 650, y: 330, width: 760, height: 80 },
      image({ var: 'imgOne', skin: details('img_10'), width: 72, height: 72 }),
      gain('labOne', 82),
      image({ skin: details('mood'), x: 250, width: 72, height: 72 }),
      gain('labTwo', 332),
      image({ skin: details('wisdom'), x: 500, width: 72, height: 72 }),
      gain('labThree', 582),
    ),
    label({ text: '单价：', ...said(40, SOFT), x: 650, y: 440 }),
    image({ skin: STAR, x: 770, y: 426, width: 64, height: 64 }),
    label({ var: 'labOnePrice', text: '---', ...said(52), x: 846, y: 432 }),
    label({ var: 'labSelNum', text: '数量：', ...said(40, SOFT), x: 650, y: 532 }),
    box(
      { var: 'boxAddDelete', x: 770, y: 500, width: 400, height: 110 },
      image({ var: 'imgDelNum', skin: details('minus'), width: 106, height: 106, disabled: true }),
      label({ var: 'labSelGoodsNum', text: '1', ...words({ width: 120, height: 100 }, 60), x: 122 }),
      image({ var: 'imgAddNum', skin: details('plus'), x: 258, width: 106, height: 106 }),
    ),
    box(
      { var: 'boxBottomAllPrice', x: 650, y: 640, width: 500, height: 90 },
      label({ text: '总价：', ...said(40, SOFT), y: 22 }),
      image({ skin: STAR, x: 116, width: 84, height: 84 }),
      label({ var: 'labAllPrice', text: '---', ...said(76), x: 214 }),
    ),
    pressable('btnGoExChange', '买下来', {
      final: true,
      skin: shared('img_14'),
      x: 290,
      y: 670,
      width: 470,
      height: 166,
      fontSize: 64,
    }),
  ),
)
