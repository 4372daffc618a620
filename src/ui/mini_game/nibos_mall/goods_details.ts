/*
 * Lays out the page of one good. A scrolling panel holds a card, with pictures at the left and
 * price, quantity and total at the right, and under it a box for the detailed pictures. Title,
 * back button and purse stand outside the panel and so stay put while it scrolls. A second price
 * bar with its own exchange button is parked below the page's lower edge. Labels with '---' wait
 * for their values, which are set through the `var` names.
 */
import { gridOf } from '../../../component/look/controls'
import { sized, stageOf } from '../../../component/look/page'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, panel, view } from '../../../core/layout/makers'
import { COIN, card, corners, details, leave, purse, shared, words } from './parts'

/** A good with its pictures and its price, and how many the child would like. */
export const goods_details = layout((v) => {
  // Fits a measure to the chosen layout. The card's measures mostly go through it, so that they
  // keep their proportions; a bare number among them would drift away from its neighbours.
  const u = sized(v, 0.72, 0.82)
  const said = (size: number, color = INK) => ({ font: FONT, fontSize: u(size), color }) as const
  const width = v(1660, 1880)
  const left = u(60)
  // Where the right column starts. The pictures end at 60 + 780 = 840 before scaling, so 60 stay
  // free between the columns, as much as at the card's left edge.
  const right = u(900)
  // The line through a grey price. It has no place and no width here, since both depend on the
  // price text beside it, which is still '---' at this point. It stays hidden until they are
  // known.
  const cross = <const N extends string>(name: N) =>
    image({ var: name, skin: shared('img_2'), height: 5, visible: false })
  // The anchors make `x` and `y` the button's middle. The number beside it runs from 250 to 330,
  // so its middle is at 290 too. Minus ends at 170 + 50 = 220, the number fills 230 to 350, and
  // plus begins at 360, which leaves 10 on both sides. Minus starts disabled because the quantity
  // starts at 1.
  const step = <const N extends string>(name: N, skin: string, x: number, disabled = false) =>
    image({
      var: name,
      skin: details(skin),
      anchorX: 0.5,
      anchorY: 0.5,
      x,
      y: u(290),
      width: u(100),
      height: u(100),
      disabled,
    })
  // Later children lie over earlier ones, so the bar comes last. Its `bottom` of -252 equals its
  // height: at 0 it would be fully in view. Its `mouseThrough: false` keeps taps from reaching the
  // panel below. In `boxFourImg` five pictures stand 200 apart and end at 986, wider than the 780
  // that the panel shows.
  return view(
    stageOf(v),
    image({ skin: v(shared('img_bg_pc'), shared('img_3')), left: 0, right: 0, top: 0, bottom: 0 }),
    panel(
      { var: 'panelOne', direction: 'y', left: 0, right: 0, top: v(150, 200), bottom: 0 },
      box(
        { centerX: 0, y: u(20), width, height: u(760) },
        card({ width, height: u(760) }),
        image(
          { x: left, y: u(50), width: u(780), height: u(500) },
          image({ var: 'imgBigShow', width: u(780), height: u(500) }),
          image({ ...corners('card'), width: u(780), height: u(500) }),
        ),
        panel(
          { var: 'boxFourImg', x: left, y: u(576), width: u(780), height: u(140) },
          ...[0, 1, 2, 3, 4].map((i) => image({ x: u(200) * i, width: u(186), height: u(124), visible: false })),
        ),
        label({ var: 'labGoodsName', text: '商品名称', ...said(64), x: right, y: u(56), width: width - right - u(60) }),
        label({ text: '单价：', ...said(42, SOFT), x: right, y: u(166) }),
        image({ skin: COIN, x: right + u(120), y: u(156), width: u(64), height: u(64) }),
        label({ var: 'labPriceOne', text: '---', ...said(56), x: right + u(196), y: u(158) }),
        label({ var: 'labRmbGray', text: '---', ...said(34, SOFT), x: right + u(380), y: u(174) }),
        cross('imgTopLine'),
        label({ text: '数量：', ...said(42, SOFT), x: right, y: u(266) }),
        step('btnDelete', 'minus', right + u(170), true),
        label({
          var: 'labSelNum',
          text: '1',
          ...words({ width: u(120), height: u(80) }, u(60)),
          x: right + u(230),
          y: u(250),
        }),
        step('btnAdd', 'plus', right + u(410)),
        label({ var: 'labSelRule', text: '---', ...said(34, SOFT), x: right + u(490), y: u(272) }),
        label({ text: '总价：', ...said(42, SOFT), x: right, y: u(386) }),
        image({ skin: COIN, x: right + u(120), y: u(366), width: u(80), height: u(80) }),
        label({ var: 'labPriceAll', text: '---', ...said(84), x: right + u(214), y: u(362) }),
        pressable('btnGoBuy', '发起兑换', {
          skin: shared('img_14'),
          label: 'labGoToBuy',
          x: right + u(300),
          y: u(560),
          width: u(600),
          height: u(170),
          fontSize: u(62),
        }),
        label({ var: 'labTipOne', text: '---', ...said(34, SOFT), x: right, y: u(668) }),
      ),
      label({ text: '商品详情', ...said(56), x: v(130, 84) + u(40), y: u(816) }),
      box(
        { centerX: 0, y: u(900), width, height: u(200) },
        image({ var: 'imgWriteBg', skin: shared('img_47'), sizeGrid: gridOf('row'), width, height: u(182) }),
        box({ var: 'boxAddImg', centerX: 0, y: 16, width: width - u(80) }),
      ),
    ),
    image(
      { skin: shared('title'), sizeGrid: gridOf('button'), centerX: 0, y: u(34), width: u(480), height: u(136) },
      label({ text: '商品详情', ...wordsOn('orange', u(66)), centerX: 0, centerY: u(-6) }),
    ),
    leave('btnBack', u(140)),
    box(
      { var: 'boxQlb', right: u(40), y: u(50), width: u(330), height: u(110) },
      ...purse('labMyQlb', COIN, 0, 0, u(100)),
    ),
    box(
      { var: 'boxBigBottom', left: 0, right: 0, bottom: -252, height: 252, mouseThrough: false },
      image({ skin: details('bar'), sizeGrid: '40,40,40,40', left: 0, right: 0, top: 0, bottom: 0 }),
      label({ var: 'labBigPrice', text: '---', font: FONT, fontSize: 80, color: INK, x: 120, y: 78 }),
      label({ var: 'labBigChangeX', text: '青栗币', font: FONT, fontSize: 44, color: INK, x: 420, y: 106 }),
      label({ var: 'labBigRmbGray', text: '---', font: FONT, fontSize: 40, color: SOFT, x: 600, y: 110 }),
      cross('imgBottomLine'),
      pressable('btnBigGoBuy', '发起兑换', {
        skin: shared('img_14'),
        label: 'labBigGoBuy',
        x: v(1560, 1680),
        y: 132,
        width: 520,
        height: 160,
        fontSize: 58,
      }),
    ),
  )
})
