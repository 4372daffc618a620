import { gridOf } from '../../component/look/controls'
import { back, FULL, heading, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, poly, view } from '../../core/layout/makers'
import type { Named, Tree } from '../../core/layout/tree'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { outdoors } from './camps'

const art = (name: string) => `pages/record/chi_record/${name}.png`

/** The ways from the hub, by their pictures; the guide shows the same ones in the same places. */
const WAYS = { img_100: 0, img_1: 1, img_2: 2, img_jzkt: 3, img_welfare: 4 } as const

const placeOf = (v: Pick, skin: keyof typeof WAYS) => {
  const large = { centerY: v(6, 30), width: v(450, 560), height: v(450, 640) }
  const small = { bottom: v(20, 120), width: v(420, 520), height: v(136, 190) }
  return [
    { x: v(381, 413), ...large },
    { x: v(961, 1042), ...large },
    { x: v(1530, 1642), ...large },
    { x: v(1545, 1642), ...small },
    { x: v(1076, 1042), ...small },
  ][WAYS[skin]]
}

const way = <const N extends string = never>(
  v: Pick,
  skin: keyof typeof WAYS,
  name?: N,
): Tree<Named<N, ImageRunTime>> =>
  image({ ...(name && { var: name }), runtime: ImageRunTime, skin: art(skin), ...placeOf(v, skin) }) as never

/** Where the recorded lessons begin. */
export const record_selview = layout((v) => {
  const u = sized(v)
  return view(
    stageOf(v),
    outdoors(v),
    heading(v, '学习录播课'),
    way(v, 'img_100', 'btn_rm'),
    way(v, 'img_1', 'btn_AI'),
    way(v, 'img_2', 'btn_record'),
    way(v, 'img_jzkt', 'img_parents_class'),
    way(v, 'img_welfare', 'img_welfare_ai'),
    box(
      { var: 'speSubscription', x: v(1470, 1560), y: u(36), width: u(190), height: u(190), mouseEnabled: true },
      image({ skin: art('subscribe'), x: u(30), width: u(130), height: u(136) }),
      label({
        var: 'labGray',
        text: '关注公众号',
        font: FONT,
        fontSize: u(34),
        color: INK,
        x: u(-60),
        y: u(146),
        width: u(310),
        align: 'center',
      }),
    ),
    box(
      { var: 'speSubscriptionBig', x: v(1660, 1770), y: u(28), width: u(250), height: u(250), visible: false },
      image({ skin: 'pages/main_ui/cards/code_frame.png', ...FULL }),
      image({
        var: 'imgQrCode',
        skin: art('img_sub_qrcode').replace('.png', '.jpg'),
        left: 36,
        right: 36,
        top: 36,
        bottom: 36,
      }),
    ),
    back(v, 'btn_break'),
  )
})

interface Step {
  shows: keyof typeof WAYS
  words: string
  /** Left ends of the bubble and of who speaks, and the arrow's middle. */
  bubble: number
  fox: number
  arrow: number
  /** The arrow points down instead of aside. */
  down?: true
}

/** Five steps over the hub. Only the first one has a button; the others go on wherever they are tapped. */
export const record_point = layout((v) => {
  const u = sized(v, 0.73)
  const words = (text: string, place: object, color = INK) =>
    label({ text, font: FONT, fontSize: u(44), color, leading: u(14), align: 'center', valign: 'middle', ...place })
  const mask = () => image({ skin: art('img_mask'), ...FULL })
  const step = ({ shows, words: said, bubble, fox, arrow, down }: Step): Tree =>
    box(
      { ...FULL, mouseEnabled: true, visible: false },
      way(v, shows),
      image({ skin: art('guide_fox'), x: fox, bottom: 0, width: u(330), height: u(366) }),
      image({
        skin: art('dhk111'),
        sizeGrid: gridOf('board'),
        x: bubble,
        centerY: v(-60, -60),
        width: u(600),
        height: u(250),
      }),
      words(said, { x: bubble, centerY: v(-64, -66), width: u(600), height: u(200) }),
      image({
        skin: art('guide_arrow'),
        x: arrow,
        centerY: down ? v(88, 260) : -60,
        anchorX: 0.5,
        anchorY: 0.5,
        width: u(110),
        height: u(90),
        rotation: down ? 90 : 0,
        scaleX: !down && arrow < bubble ? -1 : 1,
      }),
    )
  return view(
    stageOf(v),
    box(
      { var: 'boxAllBig', ...FULL },
      image({ skin: art('img_mask'), ...FULL }, mask(), mask()),
      box(
        { ...FULL, mouseEnabled: true },
        poly({
          renderType: 'hit',
          points: v('926,555,1134,557,1148,626,928,635', '1049,839,1396,850,1378,962,1045,967'),
        }),
        image({
          skin: art('img_tishi'),
          sizeGrid: gridOf('board'),
          x: v(640, 700),
          y: v(330, 500),
          width: v(800, 1040),
          height: v(340, 520),
        }),
        image({ skin: art('guide_fox'), x: v(330, 250), y: v(320, 480), width: v(330, 450), height: v(366, 500) }),
        words(
          '这里是“学习录播课”，\n益智有趣的录播课程都在这里哦~',
          { x: v(640, 700), y: v(366, 560), width: v(800, 1040), height: v(140, 200) },
          '#189479',
        ),
        pressable('btn_next', '继续', {
          colour: 'green',
          x: v(1037, 1217),
          y: v(597, 907),
          width: v(250, 380),
          height: v(96, 140),
        }),
      ),
      step({
        shows: 'img_100',
        words: v('完成入门课程，\n让课程学习更轻松~', '学习入门课程，\n让课程学习更轻松~'),
        bubble: v(740, 840),
        fox: v(860, 1000),
        arrow: v(672, 768),
      }),
      step({
        shows: 'img_1',
        words: '真人老师\n趣味交互，智能有趣',
        bubble: v(160, 20),
        fox: v(240, 140),
        arrow: v(668, 690),
      }),
      step({
        shows: 'img_2',
        words: '精品视频课程\n边看边学，有趣有益',
        bubble: v(730, 600),
        fox: v(820, 740),
        arrow: v(1236, 1280),
      }),
      step({
        shows: 'img_jzkt',
        words: '我们还为家长准备了\n许多精品录播课程哦',
        down: true,
        bubble: v(1326, 1342),
        fox: v(900, 900),
        arrow: v(1545, 1642),
      }),
    ),
  )
})
