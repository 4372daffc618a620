import { gridOf } from '../../../component/look/controls'
import { FULL, sized, stageOf, wholePage } from '../../../component/look/page'
import { again } from '../../../component/look/pressable'
import { SOFT, wordsOn } from '../../../component/look/words'
import { layout, type Pick } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { boxRunTime } from '../../../runtime/boxRunTime'
import { FitBox } from '../../../runtime/FitBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { COIN, card, corners, leave, words } from './parts'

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
  const { width, height, scale } = cardOf(v)
  const wide = width * scale
  return view(
    stageOf(v),
    image({ var: 'bg1', skin: art('img_bg1_iphone'), ...FULL }),
    image({ var: 'bg2', skin: art('img_bg2_iphone'), left: 0, right: 0, bottom: 0, height: v(220, 330) }),
    box(
      { runtime: FitBox, room: wholePage(v) },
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
        image({ skin: art('notice'), sizeGrid: gridOf('row'), ...FULL }),
        label({ var: 'lab_notice', text: '', ...words({ width: v(1400, 1700), height: u(74) }, v(30, 38)) }),
      ),
      box(
        {
          var: 'box_content',
          visible: false,
          centerX: 0,
          centerY: v(40, 40, 20),
          width: wide * 4,
          height: height * scale,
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
          height: height * scale,
          repeatY: 1,
          // Cells follow each other as if they were drawn whole.
          spaceX: v(20, 20, 0) - width * (1 - scale),
          hScrollBarSkin: '',
          elasticEnabled: true,
        },
        wished(v),
      ),
      again('btnAgain', { centerX: 0, y: v(500, 760), width: 400, height: 150 }),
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
    ),
  )
})

/** Phones are low: the bubble stands below the cards. */
const cardOf = (v: Pick) =>
  v(
    { width: 470, height: 620, scale: 0.9 },
    { width: 470, height: 620, scale: 1 },
    { width: 500, height: 440, scale: 1 },
  )

const wished = (v: Pick, place: { x?: number; visible?: boolean } = {}) => {
  const { width, height, scale } = cardOf(v)
  const line = (y: number, size: number) => ({ ...words({ width: width - 80, height: 52 }, size), x: 35, y })
  const picture = v(
    { y: 40, width: 360, height: 236 },
    { y: 40, width: 360, height: 236 },
    { y: 22, width: 290, height: 190 },
  )
  const middle = { ...picture, x: (width - 10 - picture.width) / 2 }
  const price = v(300, 300, 218)
  return view(
    { width, height, scaleX: scale, scaleY: scale, ...place },
    card({ x: 10, width: width - 30, height }),
    image({ name: 'img_good', ...middle }),
    image({ name: 'imgWriteMask', ...corners('card'), ...middle }),
    image({ skin: COIN, x: width / 2 - 99, y: price, width: 70, height: 70 }),
    label({ name: 'lab_price', ...words({ width: 140, height: 70 }, 56), align: 'left', x: width / 2 - 13, y: price }),
    label({ name: 'lab_name', ...line(v(384, 384, 286), v(36, 36, 34)), height: v(86, 86, 52), wordWrap: true }),
    label({ name: 'lab_time', ...line(v(470, 470, 334), v(30, 30, 28)), color: SOFT }),
    label({ name: 'lab_state', ...line(v(526, 526, 378), v(30, 30, 28)), color: SOFT }),
  )
}
