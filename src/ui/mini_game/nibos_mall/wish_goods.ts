/*
 * Lays out the page of wishes: backgrounds over the whole stage, and above them a fitted box with
 * title, notice, cards, arrows and a gift with its bubble. The same card from `wished` serves
 * twice, in a row of four fixed places and as the cell of a sideways list. Both holders lie in the
 * same band and begin hidden, as do the four cards themselves, so whatever fills the page has to
 * show what it uses. Sizes come from `cardOf`, which both the page and each card ask with the same
 * `v`.
 */
import { gridOf, stretched } from '../../../component/look/controls'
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
  // `cardOf` and `wished` are constants declared further down, so this function may run only once
  // the whole module has loaded.
  const u = sized(v, 0.8)
  // One picture serves both sides, turned by 180 for the left. The anchors in its middle make it
  // turn in place; without them it would swing out of its box. The box is a little larger than the
  // picture, and `side` becomes the key that pins it to that edge.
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
  // The width of a card as it is seen: 470 at 0.9 gives 423, and four of them make a row of 1692.
  // The list steps by the unscaled width instead, so its `spaceX` takes the difference back: 20 -
  // 47 = -27, and 470 - 27 = 443 is again 423 with a gap of 20.
  const wide = width * scale
  // Used for the box and for its label, so that the words stay in the middle of the plate.
  const notice = { width: v(1640, 1800, 1540), height: u(84) }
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
        { var: 'box_notice', centerX: 0, y: v(160, 220), ...notice },
        image({ skin: art('notice'), sizeGrid: gridOf('row'), ...FULL }),
        label({ var: 'lab_notice', text: '', ...words(notice, v(38, 42, 35)) }),
      ),
      box(
        {
          var: 'box_content',
          visible: false,
          centerX: 0,
          centerY: v(22, 8, 20),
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
          centerY: v(22, 8, 20),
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

/** Phones are low: there the price stands beside the picture, and the bubble below the cards. */
const cardOf = (v: Pick) =>
  v(
    {
      width: 470,
      height: 620,
      scale: 0.9,
      picture: { x: 65, y: 26, width: 330, height: 217 },
      price: { x: 136, y: 250 },
      name: { y: 324, height: 92, fontSize: 42 },
      time: { y: 422, height: 84, fontSize: 36 },
      state: { y: 520, height: 72, fontSize: 36 },
    },
    {
      width: 470,
      height: 820,
      scale: 1,
      picture: { x: 35, y: 36, width: 390, height: 256 },
      price: { x: 136, y: 316 },
      name: { y: 412, height: 130, fontSize: 44 },
      time: { y: 560, height: 104, fontSize: 38 },
      state: { y: 692, height: 92, fontSize: 35 },
    },
    {
      width: 500,
      height: 440,
      scale: 1,
      picture: { x: 34, y: 26, width: 222, height: 146 },
      price: { x: 264, y: 64 },
      name: { y: 190, height: 98, fontSize: 42 },
      time: { y: 294, height: 50, fontSize: 34 },
      state: { y: 354, height: 66, fontSize: 36 },
    },
  )

/**
 * `place` is spread last and so wins over the card's own values. A list's cell goes without it, as
 * the list places its cells.
 */
const wished = (v: Pick, place: { x?: number; visible?: boolean } = {}) => {
  const { width, height, scale, picture, price, name, time, state } = cardOf(v)
  // Takes the font size out, so that only `y` and `height` are spread into the label. On a card
  // 470 wide the white runs from 10 to 450 and the words from 25 to 435, which leaves 15 on both
  // sides.
  const line = ({ fontSize, ...place }: typeof name) => ({
    ...words({ width: width - 60, height: place.height }, fontSize),
    ...place,
    x: 25,
    wordWrap: true,
  })
  // The price has to set `align` after `words`, which centres. Its label ends 10 before the white
  // card does, wherever the coin stands. The orange strip comes before `lab_state`, or it would
  // hide the words.
  return view(
    { width, height, scaleX: scale, scaleY: scale, ...place },
    card({ x: 10, width: width - 30, height }),
    image({ name: 'img_good', ...picture }),
    image({ name: 'imgWriteMask', ...corners('card'), ...picture }),
    image({ skin: COIN, ...price, width: 70, height: 70 }),
    label({
      name: 'lab_price',
      ...words({ width: width - price.x - 108, height: 70 }, 56),
      align: 'left',
      x: price.x + 78,
      y: price.y,
    }),
    label({ name: 'lab_name', ...line(name) }),
    label({ name: 'lab_time', ...line(time), color: SOFT }),
    image({ ...stretched('row', 'orange'), x: 24, y: state.y, width: width - 58, height: state.height }),
    label({ name: 'lab_state', ...line(state) }),
  )
}
