/*
 * Builds the window that asks for a last confirmation of an exchange. The picture and its frame
 * share one rectangle at the left, the facts about the good stand in a column at the right, and
 * the total and the button follow below. The '---' labels are filled in through their `var` names.
 */
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { COIN, corners, shared, words } from './parts'
import { mallWindow } from './window'

/**
 * Starts a label in the right column. A property written after the spread wins: the price passes
 * `x: 780` to clear the coin, which ends at 700 + 66 = 766. Smaller text in the same row needs a
 * larger `y`, as with 496 for size 38 beside 490 for size 48.
 */
const line = (y: number, size: number, color = INK) => ({ font: FONT, fontSize: size, color, x: 700, y }) as const

/** Asks once more before coins are spent. */
export const nibos_buy_yes = layout((v) =>
  mallWindow(
    v,
    { width: 1440, height: 980 },
    label({ text: '确认兑换', ...words({ width: 1440, height: 90 }, 66), y: 44 }),
    image({ var: 'imgGoodsShow', x: 90, y: 180, width: 540, height: 360 }),
    image({ ...corners('board'), x: 90, y: 180, width: 540, height: 360 }),
    label({ var: 'labGoodsName', text: '---', ...line(176, 60), width: 680 }),
    label({ var: 'labGoodsType', text: '---', ...line(262, 38, SOFT), width: 680 }),
    image({ skin: COIN, x: 700, y: 326, width: 66, height: 66 }),
    label({ var: 'labGoodsPrice', text: '---', ...line(330, 56), x: 780 }),
    label({ var: 'labRmbPrice', text: '---', ...line(346, 36, SOFT), x: 960 }),
    image({ var: 'imgRedLine', skin: shared('img_2'), x: 960, y: 364, height: 5, width: 10 }),
    label({ text: '剩余：', ...line(430, 38, SOFT) }),
    label({ var: 'labRemaining', text: '---', ...line(430, 38, SOFT), x: 810 }),
    label({ text: '数量：', ...line(496, 38, SOFT) }),
    label({ var: 'labSelNum', text: '---', ...line(490, 48), x: 810 }),
    label({ text: '一共', font: FONT, fontSize: 48, color: INK, x: 440, y: 620 }),
    image({ skin: COIN, x: 560, y: 598, width: 92, height: 92 }),
    label({ var: 'labAllPrice', text: '---', font: FONT, fontSize: 88, color: INK, x: 668, y: 596 }),
    label({ var: 'labBuyType', text: '---', ...words({ width: 1300, height: 50 }, 36), color: SOFT, x: 70, y: 712 }),
    pressable('btnYesChange', '确认兑换', {
      final: true,
      skin: shared('img_14'),
      centerX: 0,
      y: 856,
      width: 620,
      height: 176,
      fontSize: 66,
    }),
  ),
)
