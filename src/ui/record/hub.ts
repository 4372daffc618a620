/*
 * Draws the hub, five picture buttons over the meadow, and the guide that explains it step by
 * step. Both take their places from WAYS by way of placed and fit them in the same room, so a
 * picture in the guide lies exactly on the button it tells about. A way that is moved in WAYS
 * moves in both; the bubbles, foxes and arrows of the guide have numbers of their own and have to
 * be moved by hand.
 */
import { gridOf } from '../../component/look/controls'
import { back, FULL, heading, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, poly, view } from '../../core/layout/makers'
import type { Tree } from '../../core/layout/tree'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { outdoors } from './camps'

const art = (name: string) => `pages/record/chi_record/${name}.png`

/** The ways from the hub: their pictures, and their middles on a board of their own. */
const WAYS = {
  btn_rm: { skin: 'img_100', x: -610, y: 320 },
  btn_AI: { skin: 'img_1', x: 0, y: 320 },
  btn_record: { skin: 'img_2', x: 610, y: 320 },
  img_parents_class: { skin: 'img_jzkt', x: 305, y: 785 },
  img_welfare_ai: { skin: 'img_welfare', x: -305, y: 785 },
} as const
/**
 * With the middles in WAYS the two sizes fill the 880 rows of the room: 320 and half of 640 either
 * side give 0 to 640, 785 and half of 190 give 690 to 880.
 */
const [LARGE, SMALL] = [
  { width: 560, height: 640 },
  { width: 560, height: 190 },
]

/** The guide shows the same ones in the same places. */
const room = (v: Pick) => ({
  runtime: FitBox,
  room: { above: v(214, 290), below: v(16, 60), rows: 880, columns: 1860 },
})

/**
 * The size follows from the middle alone: y 785 is more than LARGE's 640 and makes a way small, y
 * 320 makes it large. centerX counts from the board's middle, hence the negative numbers.
 */
const placed = (name: keyof typeof WAYS) => {
  const { skin, x, y } = WAYS[name]
  return { runtime: ImageRunTime, skin: art(skin), centerX: x, y, ...(y > LARGE.height ? SMALL : LARGE) }
}

const way = <const N extends keyof typeof WAYS>(name: N) => image({ var: name, ...placed(name) })

/** Where the recorded lessons begin. */
export const record_selview = layout((v) => {
  const u = sized(v)
  return view(
    stageOf(v),
    outdoors(v),
    heading(v, '学习录播课'),
    box(room(v), way('btn_rm'), way('btn_AI'), way('btn_record'), way('img_parents_class'), way('img_welfare_ai')),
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

/** A step of the guide; its places are on the ways' board. */
interface Step {
  shows: keyof typeof WAYS
  words: string
  /** Middles of the bubble, of who speaks, and of the arrow. */
  bubble: number
  /**
   * Its height stays the same when the bubble is lowered, so there it has to stand aside: at -180
   * it ends at -9, and the bubble around 305 begins at 45.
   */
  fox: number
  /**
   * Left of the bubble it is mirrored, by comparing the two: -240 against 110 turns it towards
   * btn_rm at -610, while -345 against -665 leaves it as it is, towards btn_AI at 0.
   */
  arrow: number
  /** The arrow points down instead of aside. */
  down?: true
}

/** Five steps over the hub. Only the first one has a button; the others go on wherever they are tapped. */
export const record_point = layout((v) => {
  const words = (text: string, place: object, color = INK) =>
    label({ text, font: FONT, fontSize: 44, color, leading: 12, align: 'center', valign: 'middle', ...place })
  const mask = () => image({ skin: art('img_mask'), ...FULL })
  // The steps have no names, so only their order in boxAllBig tells them apart.
  const step = ({ shows, words: said, bubble, fox, arrow, down }: Step): Tree => {
    // Beside the upper row the arrow is level with the pictures' middle, 320. For the lower row
    // the bubble ends at 350 + 230 = 580, and the arrow at 620 fits between that and the pictures'
    // top at 690.
    const [y, at] = down ? [350, 620] : [200, 320]
    return box(
      { ...FULL, mouseEnabled: true, visible: false },
      box(
        room(v),
        image(placed(shows)),
        image({ skin: art('guide_fox'), centerX: fox, y: 500, width: 342, height: 380 }),
        image({ skin: art('dhk111'), sizeGrid: gridOf('board'), centerX: bubble, y, width: 520, height: 230 }),
        words(said, { centerX: bubble, y: y - 4, width: 520, height: 230 }),
        image({
          skin: art('guide_arrow'),
          centerX: arrow,
          y: at,
          anchorX: 0.5,
          anchorY: 0.5,
          width: 110,
          height: 90,
          rotation: down ? 90 : 0,
          scaleX: !down && arrow < bubble ? -1 : 1,
        }),
      ),
    )
  }
  // The steps come after the masks, so that their pictures lie over them. The poly is laid where
  // btn_next is and has to move with it.
  return view(
    stageOf(v),
    box(
      { var: 'boxAllBig', ...FULL },
      image({ skin: art('img_mask'), ...FULL }, mask(), mask()),
      box(
        { centerX: 0, centerY: 0, width: v(1920, 2048), height: v(1000, 1536), mouseEnabled: true },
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
        shows: 'btn_rm',
        words: v('完成入门课程，\n让课程学习更轻松~', '学习入门课程，\n让课程学习更轻松~'),
        bubble: 110,
        fox: 240,
        arrow: -240,
      }),
      step({
        shows: 'btn_AI',
        words: '真人老师\n趣味交互，智能有趣',
        bubble: -665,
        fox: -640,
        arrow: -345,
      }),
      step({
        shows: 'btn_record',
        words: '精品视频课程\n边看边学，有趣有益',
        bubble: -110,
        fox: -240,
        arrow: 240,
      }),
      step({
        shows: 'img_parents_class',
        words: '我们还为家长准备了\n许多精品录播课程哦',
        down: true,
        bubble: 305,
        fox: -180,
        arrow: 305,
      }),
    ),
  )
})
