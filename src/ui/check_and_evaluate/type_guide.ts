/*
 * Lays out three boards in one place, of which only the first is visible at the start, and two
 * notes that can appear over them. The back and next buttons just carry names: the code behind the
 * window has to hide one board and show another. It also fills the texts, the list of grades and
 * the countdown. The later children lie on top, so the notes cover the boards, and the button to
 * close stays above both.
 */
import { gridOf, stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, HIGH, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { SelectableObj } from '../../component/script/SelectableObj'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'
import type { All, Tree } from '../../core/layout/tree'
import { FitBox } from '../../runtime/FitBox'

const art = (name: string) => `pages/check_and_evaluate/guide/${name}.png`
/**
 * The boards, the width of the texts and the middle for the buttons follow from this. The height
 * of the buttons' row does not: it is fixed at 980.
 */
const BOARD = { width: 1560, height: 1130 }

/** Parents are told about the evaluation, say which grade their child is in, and promise to let it think alone. */
export const type_guide = layout((v) => {
  const u = sized(v, HIGH)
  /** Parents read it on phones, too, where the board has room for larger words. */
  const larger = v(1.15, 1.1, 1.2)
  // Only the letters grow with `larger`; the height and the leading stay. At 58 on a phone a line
  // takes 58 * 1.2 + 18 = 87.6, so a height of 410 holds four of them.
  const text = <const N extends string>(
    name: N,
    y: number,
    height: number,
    fontSize = 46,
    color = INK,
    align: 'left' | 'center' = 'left',
  ) =>
    label({
      var: name,
      x: u(110),
      y: u(y),
      width: u(BOARD.width - 220),
      height: u(height),
      font: FONT,
      fontSize: u(fontSize * larger),
      leading: u(18),
      color,
      align,
      wordWrap: true,
    })
  const title = (words: string) => label({ text: words, font: FONT, fontSize: u(76), color: INK, centerX: 0, y: u(60) })
  // It starts as selected, with the picture for sound on lying over the one for sound off. Both
  // fill the box, so hiding the upper one is enough to switch.
  const voice = <const N extends string>(name: N) =>
    box(
      { var: name, runtime: SelectableObj, isSelected: true, x: u(180), y: u(120), width: u(130), height: u(130) },
      image({ name: 'fg', skin: art('voice_off'), ...FULL }),
      image({ name: 'bg', skin: art('voice_on'), ...FULL }),
    )
  // The x and y are the button's middle, so it reaches from 895 to 1065. Two of them at 290 either
  // side of the middle take 260 to 720 and 840 to 1300.
  const button = <const N extends string>(
    name: N,
    words: string,
    x: number,
    colour: 'orange' | 'green' | 'white' | 'grey' = 'orange',
    more: { visible?: boolean; final?: boolean } = {},
  ) => pressable(name, words, { colour, x: u(x), y: u(980), width: u(460), height: u(170), ...more })
  /** One of three boards in the same place, each with somebody who looks over its edge. */
  const step = <const C extends readonly Tree[]>(name: string, ...child: C): Tree<All<C>> =>
    box(
      {
        name,
        runtime: FitBox,
        visible: name === 'step1',
        centerX: 0,
        centerY: v(60, 40),
        width: u(BOARD.width),
        height: u(BOARD.height),
      },
      image({ ...stretched('board', 'green'), ...FULL }),
      image({ skin: art('owl_peeks'), centerX: 0, y: u(-190), width: u(330), height: u(220) }),
      ...child,
    ) as never
  // The notes share this place, so showing both at once would hide the first under the second. One
  // has fixed words; the other has none until its label is filled.
  const tip = { centerX: 0, centerY: 0, width: u(1100), height: u(660), visible: false }
  /** What such a note says. */
  const said = {
    x: u(80),
    y: u(70),
    width: u(940),
    height: u(300),
    font: FONT,
    fontSize: u(54),
    leading: u(16),
    color: INK,
    align: 'center',
    valign: 'middle',
    wordWrap: true,
  } as const
  // Half of 1560 is 780, measured inside a board and not on the stage.
  const middle = BOARD.width / 2
  // The countdown is a plain box, placed by its corner, while the button after it is placed by its
  // middle. So 780 + 60 = 840 and 895 for the one match 1070 - 230 = 840 and 980 - 85 = 895 for
  // the other, and the button can take its place without a jump. In the list of grades, three
  // cells of 440 and two gaps of 30 fill the 1380 exactly.
  return view(
    stageOf(v),
    image(veil),
    step(
      'step1',
      title('给爸爸妈妈的话'),
      voice('btnVoice1'),
      text('txt1', 270, 270, 64, INK, 'center'),
      text('txtSound1', 580, 340, 54, SOFT, 'center'),
      button('btnNext1', '下一步', middle),
    ),
    step(
      'step2',
      title('宝贝现在上几年级？'),
      list(
        {
          var: 'TypeList',
          centerX: 0,
          y: u(210),
          width: u(1380),
          height: u(602),
          repeatX: 3,
          spaceX: u(30),
          spaceY: u(34),
          vScrollBarSkin: '',
        },
        box(
          { width: u(440), height: u(130), mouseEnabled: true },
          image({ var: 'bg', skin: art('img_17'), sizeGrid: gridOf('button'), ...FULL }),
          image({ var: 'circel', skin: art('img_12'), x: u(32), y: u(34), width: u(62), height: u(62) }),
          label({ var: 'lab', font: FONT, fontSize: u(54), color: INK, x: u(112), centerY: 0 }),
        ),
      ),
      text('txtTips2', 820, 90, 46, SOFT, 'center'),
      button('btnBack2', '上一步', middle - 290, 'white'),
      button('btnNext2', '下一步', middle + 290, 'orange', { final: true }),
    ),
    step(
      'step3',
      title('家长约定'),
      voice('btnVoice3'),
      text('txtName', 260, 90, 52),
      text('txtAppoint', 380, 410, 58),
      text('txtStep', 810, 90, 54, SOFT, 'center'),
      button('btnBack3', '上一步', middle - 290, 'white'),
      box(
        { var: 'btnTimeDown', x: u(middle + 60), y: u(895), width: u(460), height: u(170) },
        image({ ...stretched('button', 'grey'), ...FULL }),
        label({
          var: 'txtCutTime',
          text: '5',
          font: 'Fredoka',
          fontSize: u(80),
          color: '#FFFFFF',
          centerX: 0,
          centerY: u(-6),
        }),
      ),
      button('btnNext3', '开始自评', middle + 290, 'orange', { visible: false }),
    ),
    box(
      { var: 'boxNotEnough', ...tip },
      image({ ...stretched('board', 'orange'), mouseThrough: false, ...FULL }),
      label({
        text: '这个年级暂时还没有能力自评，先去看看别的自评吧！',
        ...said,
      }),
      pressable('btnEnd', '去看看', { colour: 'orange', x: u(790), y: u(520), width: u(440), height: u(160) }),
      pressable('btnBackTips', '重新选择', { colour: 'white', x: u(310), y: u(520), width: u(440), height: u(160) }),
      cross('btnBackTips5', u(1080), u(20), u(120)),
    ),
    box(
      { var: 'boxCant', ...tip },
      image({ ...stretched('board', 'orange'), mouseThrough: false, ...FULL }),
      label({
        var: 'txtTipsLab1',
        ...said,
      }),
      pressable('btnEnd2', '知道了', { colour: 'orange', x: u(550), y: u(520), width: u(460), height: u(160) }),
    ),
    cross('btnClose', v(1840, 1930), u(110), u(140)),
  )
})
