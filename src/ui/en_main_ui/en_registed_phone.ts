import { stretched } from '../../component/look/controls'
import { FULL } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, wordsOn } from '../../component/look/words'
import { SelectableObj } from '../../component/script/SelectableObj'
import { SelectBox } from '../../component/script/SelectBox'
import { layout } from '../../core/layout/layout'
import { box, image, label, panel, view } from '../../core/layout/makers'
import type { Named, Tree } from '../../core/layout/tree'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { art, PARTS, reason } from './offer_parts'

/** The parts from left to right, the last one first: where they begin, on a stage of 1000. */
export const SECOND = 2722
export const THIRD = 744
export const FIRST = 4700
const WIDTH = FIRST + 1462
const CARD = { y: 30, height: 790, fontSize: 68, lines: 2 } as const

const part = (i: number, from: number, to: number) => {
  const { colour, reasons } = PARTS[i]
  const shown = reasons.slice(0, Math.round((to - from) / 660))
  const pitch = (to - from) / shown.length
  return shown.map((one, place) =>
    // Who comes from the right reads them from the right.
    reason(one, colour, { ...CARD, x: to - pitch * (place + 1) + 15, width: pitch - 30 }),
  )
}

/** A tab whose words the page colours. */
const choice = <const N extends string>(name: N, i: number): Tree<Named<N, SelectableObj>> =>
  view(
    { var: name, runtime: SelectableObj, isChange: false, x: 125, width: 250, height: 250, isSelected: !i },
    image({ name: 'bg', ...stretched('row', 'orange'), left: 6, right: 6, top: 8, bottom: 8 }),
    label({
      text: PARTS[i].name,
      font: FONT,
      fontSize: 46,
      color: i ? '#000000' : '#653EF8',
      align: 'center',
      left: 0,
      right: 0,
      centerY: 0,
      valign: 'middle',
    }),
  ) as never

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
    image({ ...stretched('row', 'white'), x: 204, top: 0, bottom: 0, width: 250, alpha: 0.6 }),
    view(
      { var: 'selBoxOne', runtime: SelectBox, selCount: 1, x: 204, width: 250, height: 1000 },
      choice('sel1', 0),
      choice('sel2', 1),
      choice('sel3', 2),
      choice('sel4', 3),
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
