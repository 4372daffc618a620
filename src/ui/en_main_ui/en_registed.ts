/*
 * Lays out one long page that scrolls down through four parts, with a tab for each on the left and
 * a button that stays below. The first part is drawn by hand from two pictures and a video button;
 * the other three are built from PARTS, each filling the stretch between its own start and the
 * next. Tabs, PARTS and STARTS go by the same index, so their order must agree.
 */
import { back, FULL, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { tab } from '../../component/look/tab'
import { wordsOn } from '../../component/look/words'
import { SelectBox } from '../../component/script/SelectBox'
import { layout } from '../../core/layout/layout'
import { box, image, label, panel, view } from '../../core/layout/makers'
import { art, PARTS, reason } from './offer_parts'

/** Where the four parts begin. */
export const STARTS = [0, 1360, 4861, 7981]
/**
 * Closes the last part, which has no next start to end at.
 */
const END = 9640
const WIDTH = 1520
/**
 * Kept free at the top of a part for its name; the boards begin below it.
 */
const HEAD = 170
/** Room for the thumb that shows how far one is. */
const BAR = 36

/** A part's name, and below it as many boards as fill it. */
const part = (i: number) => {
  const { name, colour, reasons } = PARTS[i]
  // Shares the stretch evenly among the boards. Part 1 has 4861 - 1360 - 170 = 3331; three reasons
  // would give a pitch of about 1110 and boards 1080 high, with 30 between them. For the last part
  // STARTS[i + 1] is undefined and END steps in. Without reasons the division gives no usable
  // number, but then map makes no board either.
  const pitch = ((STARTS[i + 1] ?? END) - STARTS[i] - HEAD) / reasons.length
  return [
    label({ text: name, ...wordsOn('blue', 104), x: 0, y: STARTS[i] + 30, width: WIDTH, align: 'center' }),
    ...reasons.map((one, place) =>
      reason(one, colour, {
        x: 0,
        y: STARTS[i] + HEAD + pitch * place,
        width: WIDTH,
        height: Math.floor(pitch) - 30,
        fontSize: 96,
      }),
    ),
  ]
}

/** Presents the English course to a child that hasn't got it, and to whoever sits beside it. */
export const en_registed = layout((v) => {
  // Used by the panel and by the box below it, which keeps btnLing centred under the boards.
  const left = v(360, 480)
  // low is both the height of the box at the bottom and the distance the panel keeps from there,
  // so the boards never run behind the button. high is a tab's height.
  const [low, high] = [v(176, 240), v(110, 150)]
  // Places are those of a tab's middle: on the wide stage 55, 195, 335 and 475, each tab 110 high
  // with 30 between. The last ends at 530, or at 750 on the pad stage, within the 800 of
  // selBoxOne.
  const place = (i: number) => ({
    x: v(150, 190),
    y: high / 2 + i * v(140, 200),
    width: v(300, 380),
    height: high,
  })
  return view(
    { ...stageOf(v), coversStage: true },
    image({ skin: art('img_012'), ...FULL }),
    panel(
      { var: 'panOne', direction: 'y', vScrollBarSkin: '', x: left, width: WIDTH + BAR, top: v(20, 40), bottom: low },
      image({ skin: art('img_e10'), x: 0, y: 20, width: WIDTH, height: 860 }),
      pressable('btnPlay', '看视频', { colour: 'blue', x: 795, y: 710, width: 400, height: 160 }),
      image({ skin: art('img_facts'), x: 0, y: 910, width: WIDTH, height: 420 }),
      ...part(1),
      ...part(2),
      ...part(3),
    ),
    view(
      {
        var: 'selBoxOne',
        runtime: SelectBox,
        selCount: 1,
        x: v(30, 50),
        y: v(220, 420),
        width: v(300, 380),
        height: 800,
      },
      tab(PARTS[0].name, place(0), { name: 'sel1', isSelected: true }),
      tab(PARTS[1].name, place(1), { name: 'sel2' }),
      tab(PARTS[2].name, place(2), { name: 'sel3' }),
      tab(PARTS[3].name, place(3), { name: 'sel4' }),
    ),
    box(
      { x: left, bottom: 0, width: WIDTH, height: low, mouseThrough: true },
      pressable('btnLing', '免费领取第一节课', {
        final: true,
        colour: 'orange',
        centerX: 0,
        centerY: 0,
        width: v(700, 860),
        height: v(152, 190),
      }),
      image({ var: 'imgHua', skin: art('img_g'), right: 30, centerY: 0, width: 130, height: 130, mouseEnabled: false }),
    ),
    back(v, 'btnBack'),
  )
})
