import { gridOf } from '../../../component/look/controls'
import { sized, stageOf } from '../../../component/look/page'
import { SOFT, wordsOn } from '../../../component/look/words'
import { layout, type Pick } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { boxRunTime } from '../../../runtime/boxRunTime'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { COIN, card, leave, shared, words } from './parts'

const art = (name: string) => `nibos_mall/wish_goods/${name}.png`

/** The things that the child has asked for lately. */
export const wish_goods = layout((v) => {
  const u = sized(v, 0.8)
  const arrow = <const N extends string>(name: N, side: 'left' | 'right', rotation: number) =>
    box(
      { var: name, runtime: boxRunTime, visible: false, [side]: 10, centerY: 0, width: u(130), height: u(130) },
      image({
        skin: art('img_arrow'),
        centerX: 0,
        centerY: 0,
        anchorX: 0.5,
        anchorY: 0.5,
        rotation,
        width: u(120),
        height: u(120),
      }),
    )
  const wide = WIDTH * scaleOf(v)
  return view(
    stageOf(v),
    image({ var: 'bg1', skin: art('img_bg1_iphone'), left: 0, right: 0, top: 0, bottom: 0 }),
    image({ var: 'bg2', skin: art('img_bg2_iphone'), left: 0, right: 0, bottom: 0, height: v(220, 330) }),
    image(
      {
        var: 'img_title',
        skin: art('img_title'),
        sizeGrid: gridOf('button'),
        centerX: 0,
        y: u(40),
        width: u(560),
        height: u(146),
      },
      label({ text: '我的心愿', ...wordsOn('orange', u(76)), centerX: 0, centerY: u(-6) }),
    ),
    box(
      { var: 'box_notice', centerX: 0, y: v(166, 230), width: v(1400, 1700), height: u(76) },
      image({ skin: art('notice'), sizeGrid: gridOf('row'), left: 0, right: 0, top: 0, bottom: 0 }),
      label({ var: 'lab_notice', text: '', ...words({ width: v(1400, 1700), height: u(74) }, v(30, 38)) }),
    ),
    box(
      {
        var: 'box_content',
        visible: false,
        centerX: 0,
        centerY: v(40, 40, 20),
        width: wide * 4,
        height: HEIGHT * scaleOf(v),
      },
      ...[0, 1, 2, 3].map((i) => wished(v, { x: i * wide, visible: false })),
    ),
    list(
      {
        var: 'list_view',
        visible: false,
        left: 0,
        right: 0,
        centerY: v(40, 40, 20),
        height: HEIGHT * scaleOf(v),
        repeatY: 1,
        // Cells follow each other as if they were drawn whole.
        spaceX: 20 - WIDTH * (1 - scaleOf(v)),
        hScrollBarSkin: '',
        elasticEnabled: true,
      },
      wished(v),
    ),
    arrow('box_left', 'left', 180),
    arrow('box_right', 'right', 0),
    box(
      { var: 'box_bubble', x: v(60, 80), bottom: v(24, 60), width: u(820), height: u(230) },
      image({ skin: art('img_gift'), width: u(220), height: u(220) }),
      image(
        {
          var: 'img_bubble',
          runtime: ImageRunTime,
          skin: art('img_bubble'),
          x: u(510),
          y: u(100),
          width: u(560),
          height: u(150),
        },
        label({
          text: '点击可查看已兑换心愿哦！',
          ...words({ width: u(530), height: u(120) }, u(38)),
          x: u(24),
          y: u(8),
        }),
      ),
    ),
    leave('img_close', u(140)),
  )
})

const WIDTH = 470
const HEIGHT = 620
/** Phones are low: the bubble stands below the cards. */
const scaleOf = (v: Pick) => v(0.9, 1, 0.72)

const wished = (v: Pick, place: { x?: number; visible?: boolean } = {}) => {
  const scale = scaleOf(v)
  const line = (y: number, size: number) => ({ ...words({ width: WIDTH - 50, height: 52 }, size), x: 5, y })
  return view(
    { width: WIDTH, height: HEIGHT, scaleX: scale, scaleY: scale, ...place },
    card({ x: 10, width: WIDTH - 30, height: HEIGHT }),
    image({ name: 'img_good', x: 50, y: 40, width: 360, height: 236 }),
    image({
      name: 'imgWriteMask',
      skin: shared('img5'),
      sizeGrid: '40,40,40,40',
      x: 50,
      y: 40,
      width: 360,
      height: 236,
    }),
    image({ skin: COIN, x: 136, y: 300, width: 70, height: 70 }),
    label({ name: 'lab_price', ...words({ width: 140, height: 70 }, 56), align: 'left', x: 222, y: 300 }),
    label({ name: 'lab_name', ...line(400, 36), x: 20, wordWrap: true }),
    label({ name: 'lab_time', ...line(470, 30), x: 20, color: SOFT }),
    label({ name: 'lab_state', ...line(526, 30), x: 20, color: SOFT }),
  )
}
