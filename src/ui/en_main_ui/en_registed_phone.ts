/*
 * Lays out the same offer for phones, on a stage 1000 high with a panel that scrolls sideways. The
 * first part lies at the right end and the last one at x 0, so the tab chosen at the start belongs
 * to the far end of the panel. Each later part is given its left and right border and fills that
 * stretch with cards, showing only as many reasons as fit. The button for the free lesson stays
 * below the cards and doesn't scroll with them.
 */
import { FULL } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { tab } from '../../component/look/tab'
import { wordsOn } from '../../component/look/words'
import { SelectBox } from '../../component/script/SelectBox'
import { layout } from '../../core/layout/layout'
import { box, image, label, panel, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { art, PARTS, reason } from './offer_parts'

/** The parts from left to right, the last one first: where they begin, on a stage of 1000. */
export const SECOND = 2722
/**
 * Left border of PARTS[2] and right border of PARTS[3], which takes the 744 from 0 up to here.
 */
export const THIRD = 744
/**
 * Left border of the opening part and right border of PARTS[1].
 */
export const FIRST = 4700
/**
 * The opening picture starts 130 after FIRST and is 1302 wide, so 30 stay free at the right end.
 */
const WIDTH = FIRST + 1462
/** The page spreads them over the screen's height. */
const TAB = { x: 125, y: 0, width: 276, height: 132 }
/**
 * Same top and height as the opening picture. The cards end at 820, above the button's box, which
 * begins at 1000 - 4 - 158 = 838.
 */
const CARD = { y: 30, height: 790, fontSize: 68, lines: 2 } as const

const part = (i: number, from: number, to: number) => {
  const { colour, reasons } = PARTS[i]
  // About 660 for a card: 1978 / 660 rounds to 3, and 744 / 660 to 1. Further reasons in PARTS are
  // left out here, though the other page shows them all.
  const shown = reasons.slice(0, Math.round((to - from) / 660))
  // Divides by the cards really shown, so fewer reasons than places make wider cards and leave no
  // hole.
  const pitch = (to - from) / shown.length
  // Place 0 lies at the right border. With three cards between 2722 and 4700 the pitch is about
  // 659, so they begin at about 4056, 3396 and 2737, each with 15 free on both sides.
  return shown.map((one, place) =>
    // Who comes from the right reads them from the right.
    reason(one, colour, { ...CARD, x: to - pitch * (place + 1) + 15, width: pitch - 30 }),
  )
}

/** Presents the English course on phones: it is drawn sideways, from right to left. */
export const en_registed_phone = layout(() =>
  view(
    { width: 1920, height: 1000, ...FULL, coversStage: true },
    image({ skin: art('img_012'), ...FULL }),
    label({
      var: 'labTitle',
      text: '星\n澜\n英\n语',
      ...wordsOn('blue', 76),
      align: 'center',
      leading: 16,
      left: -70,
      width: 400,
      centerY: 60,
    }),
    view(
      { var: 'selBoxOne', runtime: SelectBox, selCount: 1, x: 204, width: 250, height: 1000 },
      tab(PARTS[0].name, TAB, { name: 'sel1', fontSize: 44, isSelected: true }),
      tab(PARTS[1].name, TAB, { name: 'sel2', fontSize: 44 }),
      tab(PARTS[2].name, TAB, { name: 'sel3', fontSize: 44 }),
      tab(PARTS[3].name, TAB, { name: 'sel4', fontSize: 44 }),
    ),
    panel(
      { var: 'panOne', direction: 'x', hScrollBarSkin: '', left: 452, right: 0, height: 1000, elasticEnabled: true },
      box(
        { var: 'boxStage', width: WIDTH, height: 1000 },
        box(
          { var: 'boxBigScale', width: WIDTH, height: 1000 },
          image({ var: 'imgScale1', skin: art('img_e10'), x: FIRST + 130, y: 30, width: 1302, height: 790 }),
          pressable('btnOpenVideo', '看视频', { colour: 'blue', x: FIRST + 811, y: 664, width: 360, height: 144 }),
          ...part(1, SECOND, FIRST),
          ...part(2, THIRD, SECOND),
          ...part(3, 0, THIRD),
        ),
      ),
    ),
    box(
      { left: 452, right: 0, bottom: 4, height: 158, mouseThrough: true },
      pressable('btnLing', '免费领取第一节课', {
        final: true,
        colour: 'orange',
        centerX: 0,
        centerY: 0,
        width: 680,
        height: 148,
      }),
    ),
    image({
      var: 'btnBack',
      runtime: ImageRunTime,
      skin: 'pages/main_ui/assets/img_icon_3.png',
      left: 82,
      y: 84,
      width: 100,
      height: 100,
    }),
  ),
)
