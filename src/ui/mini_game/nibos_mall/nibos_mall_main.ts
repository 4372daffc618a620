import { gridOf } from '../../../component/look/controls'
import { FULL, stageOf, wholePage } from '../../../component/look/page'
import { again } from '../../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../../component/look/words'
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout, type Pick } from '../../../core/layout/layout'
import { box, image, label, list, panel, view } from '../../../core/layout/makers'
import { stage } from '../../../engine/stage'
import { boxRunTime } from '../../../runtime/boxRunTime'
import { FitBox } from '../../../runtime/FitBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { COIN, corners, leave, main, STAR, shared, words } from './parts'
import { thing } from './shelf'

/** The left column. */
const column = (v: Pick) =>
  v({ x: 36, y: 276, width: 586 }, { x: 44, y: 568, width: 626 }, { x: 36, y: 276, width: 540 })
/** What stands in the column is drawn for pads, and for phones anew: their words need more of the room. */
const share = (v: Pick) => v(0.78, 0.94, 0.61)
const BOARD = 640

const TABS = [
  { cus1: '-1', text: '青栗商品', off: 'img_55', on: 'img_54', x: 170 },
  { cus1: '1', text: '精灵食物', off: 'img_49', on: 'img_53', x: 505 },
  { cus1: '2', text: '精灵清洁', off: 'img_48', on: 'img_52', x: 839 },
  { cus1: '4', text: '故事音箱', off: 'img_50', on: 'img_51', x: 1174 },
]
/** The chosen tab, with its picture. It covers what the others stand on. */
const CHOSEN = { x: -25, y: -23, width: 356, height: 121 }

/** The mall: what can be bought, the child's purse, and its latest wish. */
export const nibos_mall_main = layout((v) =>
  view(
    stageOf(v),
    image({ skin: v(shared('img_bg_pc'), shared('img_3')), ...FULL }),
    box(
      { runtime: FitBox, room: wholePage(v) },
      image({ skin: shared('awning'), left: -20, right: -20, y: v(-70, -40), height: v(230, 250) }),
      ...topBar(v),
      tabs(v),
      ...wish(v),
      showcase(v),
      image({ skin: shared('peek'), x: 202, y: 350, width: 300, height: 235, visible: v(false, true) }),
      wallet(v),
      image({ skin: shared('shelf'), sizeGrid: '90,90,90,90', ...shelf(v, 34) }),
      goods(v),
      image(
        { var: 'imgNoListShow', skin: shared('img_47'), sizeGrid: gridOf('row'), ...shelf(v, -10), visible: false },
        image({ skin: shared('img_46'), centerX: 0, centerY: v(-120, -60, -130), width: 300, height: 300 }),
        label({
          var: 'labNothing',
          text: '抱歉，这里暂时没有商品，去别处转转吧。',
          ...words({ width: 1100, height: 70 }, 42),
          centerX: 0,
          centerY: v(90, 140, 66),
        }),
        again('btnAgain', { centerX: 0, centerY: v(250, 250, 200), width: 360, height: 136 }),
      ),
      filter(v),
    ),
  ),
)

const topBar = (v: Pick) => {
  const k = v(0.72, 1)
  const u = (size: number) => Math.round(size * k)
  const round = <const N extends string>(name: N, skin: string, right: number, caption: string) => {
    const plate = { x: u(9), y: u(128), width: u(112), height: v(u(48), u(48), 42) }
    return box(
      { right: u(right), y: u(26), width: u(130), height: u(184) },
      image({ var: name, runtime: ImageRunTime, skin: main(skin), x: u(65), y: u(65), width: u(130), height: u(130) }),
      image({ skin: main('img_46'), ...plate }),
      label({ text: caption, ...plate, ...words({ ...plate, height: plate.height - 4 }, v(u(32), u(32), 30)) }),
    )
  }
  return [
    leave('btnClose', u(140)),
    image(
      { skin: shared('title'), sizeGrid: gridOf('button'), x: u(196), y: u(44), width: u(390), height: u(130) },
      label({ text: '青栗商城', ...wordsOn('orange', u(64)), centerX: 0, centerY: u(-6) }),
    ),
    box(
      {
        var: 'boxLabelPanel',
        visible: false,
        ...v(
          { x: 440, y: 56, width: 669, height: 38 },
          { x: 588, y: 90, width: 669, height: 38 },
          { left: 440, right: 750, y: 52, height: 48 },
        ),
      },
      image({ skin: main('img_32'), left: 0, right: 8, height: v(36, 36, 46) }),
      image({ skin: main('img_17'), x: 4, y: v(4, 4, 9), width: 28, height: 28 }),
      panel(
        { left: 34, right: 7, y: 1, height: v(34, 34, 44) },
        label({ var: 'labPanelScroll', y: v(3, 3, 4), fontSize: v(24, 24, 30), font: FONT, color: INK }),
      ),
    ),
    box(
      { ...v({ x: 1124, y: 22 }, { x: 1250, y: 60 }, { right: 236, y: 22 }), width: 503, height: 86 },
      panel(
        { var: 'panBanner', width: 500, height: 85 },
        box({ var: 'boxPan', width: 500, height: 85 }),
        image({ renderType: 'mask', skin: shared('img_bg_income'), sizeGrid: '20,20,20,20', width: 500, height: 85 }),
      ),
      box({ var: 'boxThree', name: 'boxThree', y: 92, centerX: 0, scaleX: 0.7, scaleY: 0.7, height: 20 }),
    ),
    round('btnRule', 'img_11', 164, '规则'),
    round('btnBill', 'img_9', 20, '账单'),
  ] as const
}

const tabs = (v: Pick) => {
  const scale = v(0.92, 1)
  const icon = { x: 16, y: -1, width: 76, height: 76 }
  return view(
    {
      var: 'boxSelectCustom',
      runtime: SelectBox,
      selCount: 1,
      x: v(30, 20),
      y: v(156, 226),
      width: 1339,
      height: 114,
      scaleX: scale,
      scaleY: scale,
    },
    ...TABS.map(({ cus1, text, off, on, x }, i) =>
      view(
        {
          runtime: SelectableObj,
          isChange: false,
          cus1,
          x,
          y: 57,
          width: 307,
          height: 74,
          isSelected: !i,
          visible: !i,
        },
        image({
          name: 'imgMask',
          skin: main('img_47'),
          sizeGrid: gridOf('button'),
          anchorX: 0.5,
          anchorY: 0.5,
          x: 153,
          y: 38,
          width: 324,
          height: 110,
        }),
        image({ name: 'grayBg', skin: main(off), ...icon }),
        image({ name: 'bg', skin: main(on), ...CHOSEN }),
        label({
          name: 'labName',
          text,
          font: FONT,
          fontSize: 38,
          color: '#FFFFFF',
          stroke: 10,
          strokeColor: '#6E4326',
          anchorX: 0.5,
          anchorY: 0.5,
          x: 192,
          y: 34,
        }),
      ),
    ),
  )
}

/** The latest thing that the child has asked for; its pictures and its words are shown apart. */
const wish = (v: Pick) => {
  const { x, y, width } = column(v)
  const k = share(v)
  const u = (size: number) => Math.round(size * k)
  const place = { x, y, width, height: u(BOARD), visible: false, mouseThrough: true }
  const middle = width / 2
  const line = (top: number, height: number, size: number) => ({
    ...words({ width: width - 90, height }, size),
    x: 45,
    y: top,
  })
  const places = {
    picture: { x: middle - u(170), y: u(112), width: u(340), height: u(220) },
    coin: { x: middle - u(84), y: u(340), width: u(66), height: u(66) },
    price: { x: middle - u(8), y: u(344), fontSize: u(56) },
    all: { y: u(550), width: u(330), height: u(116) },
    none: { y: u(60), width: u(300), height: u(300) },
    voice: { y: u(548), width: u(120), height: u(120) },
    name: line(u(38), u(64), u(42)),
    date: line(u(410), u(42), u(32)),
    status: line(u(450), u(42), u(32)),
    empty: line(u(368), u(108), u(40)),
  }
  // On phones the picture is lower, and the price stands beside it.
  const at = v(places, places, {
    picture: { x: 58, y: 66, width: 201, height: 130 },
    coin: { x: 304, y: 104, width: 58, height: 58 },
    price: { x: 374, y: 104, fontSize: 50 },
    all: { y: 321, width: 273, height: 96 },
    none: { y: 26, width: 150, height: 150 },
    voice: { y: 312, width: 92, height: 92 },
    name: line(18, 46, 34),
    date: line(200, 38, 30),
    status: line(236, 38, 30),
    empty: line(176, 92, 34),
  })
  return [
    box(
      { var: 'boxNibosImgAll', ...place },
      image({ var: 'imgBgLike', skin: shared('wish'), sizeGrid: gridOf('board'), width, height: u(BOARD) }),
      image({ var: 'imgPcNoNibosLikeGoods', skin: main('img_2'), centerX: 0, ...at.none, visible: false }),
      image({ var: 'imgWish', ...at.picture }, image({ ...corners('board'), ...FULL })),
      image({ var: 'imgNibosMoneyIcon', skin: COIN, ...at.coin }),
      image({ var: 'imgLookAllNibos', runtime: ImageRunTime, skin: main('img_44'), x: middle, ...at.all }),
      image({ var: 'imgNibosNoSound', runtime: ImageRunTime, skin: main('img_45'), x: middle, ...at.voice }),
      again('btnWishAgain', { x: middle, ...at.all }),
    ),
    box(
      { var: 'boxNibosLabAll', ...place, mouseEnabled: false },
      label({ var: 'labNewWish', text: '最新心愿：---', ...at.name }),
      label({ var: 'labWishPrice', text: '---', font: FONT, color: INK, ...at.price }),
      label({ var: 'labExChangeDate', text: '兑换日期：---', ...at.date, color: SOFT }),
      label({ var: 'labExChangeStatus', text: '兑换状态：---', ...at.status, color: SOFT }),
      label({
        var: 'labGoodsEmtny',
        text: '暂时还没有心愿商品哦，快去选一选吧。',
        ...at.empty,
        wordWrap: true,
        leading: 8,
      }),
    ),
  ] as const
}

/** What pets like most of a tab's things, one at a time, and the way to the pet. */
const showcase = (v: Pick) => {
  const { x, y, width } = column(v)
  const k = share(v)
  const u = (size: number) => Math.round(size * k)
  const middle = width / 2
  const places = {
    ground: { y: u(50), height: u(414) },
    picture: { y: u(66), size: u(250) },
    name: { y: u(318), height: u(62), fontSize: u(42) },
    star: { y: u(382) },
    price: { y: u(386), fontSize: u(52) },
    button: { y: u(542), height: u(134) },
    words: { y: u(486), height: u(100), fontSize: u(50) },
  }
  const at = v(places, places, {
    ground: { y: 24, height: 252 },
    picture: { y: 30, size: 156 },
    name: { y: 186, height: 44, fontSize: 34 },
    star: { y: 230 },
    price: { y: 228, fontSize: 36 },
    button: { y: 322, height: 92 },
    words: { y: 282, height: 70, fontSize: 36 },
  })
  const { size } = at.picture
  const slot = (i: number) => image({ x: i * size, width: size, height: size })
  const said = (of: { y: number; height: number; fontSize: number }, width: number) => ({
    ...words({ width, height: of.height }, of.fontSize),
    x: middle - width / 2,
    y: of.y,
    visible: false,
  })
  return box(
    { var: 'boxSpriteAllImg', x, y, width, height: u(BOARD), visible: false, mouseThrough: true },
    image({
      var: 'imgWishSpriteBg',
      skin: v('nibos_mall/mall_main_pc/img_1.png', main('img_37')),
      sizeGrid: gridOf('board'),
      width,
      height: u(BOARD),
    }),
    image({
      skin: v(main('img_57'), main('img_34')),
      sizeGrid: gridOf('row'),
      x: u(56),
      width: width - u(112),
      ...at.ground,
    }),
    panel(
      { var: 'panSpriteOne', x: middle - size / 2, y: at.picture.y, width: size, height: size },
      box({ var: 'boxPanSprite', width: size, height: size }, slot(0), slot(1), slot(2)),
    ),
    label({ var: 'labSpriteGoodsName', ...said(at.name, width - u(120)) }),
    image({ skin: STAR, x: middle - u(74), width: u(62), height: u(62), ...at.star }),
    label({ var: 'lableSpriteStarNum', font: FONT, color: INK, x: middle, ...at.price, visible: false }),
    image({
      var: 'imgSpriteButton',
      runtime: ImageRunTime,
      skin: shared('img_26'),
      sizeGrid: gridOf('button'),
      x: middle,
      width: u(400),
      ...at.button,
    }),
    label({ var: 'labSpriteBtnType', mouseEnabled: false, ...said(at.words, u(400)) }),
  )
}

const wallet = (v: Pick) => {
  const { x, width } = column(v)
  const k = v(0.68, 1, 0.66)
  const u = (size: number) => Math.round(size * k)
  const places = {
    picture: { y: u(24), size: u(96) },
    count: { y: u(120) },
    caption: { y: u(188), height: u(48), fontSize: u(32) },
  }
  const at = v(places, places, {
    picture: { y: 18, size: 56 },
    count: { y: 74 },
    caption: { y: 120, height: 38, fontSize: 30 },
  })
  const pile = <const N extends string>(name: N, skin: string, text: string, middle: number) => {
    const { size } = at.picture
    const half = { x: middle - width / 4, width: width / 2 }
    return [
      image({ skin, mouseEnabled: false, x: middle - size / 2, y: at.picture.y, width: size, height: size }),
      label({ var: name, text: '---', ...words({ ...half, height: u(70) }, u(58)), x: half.x, ...at.count }),
      label({
        text,
        ...words({ ...half, ...at.caption }, at.caption.fontSize),
        x: half.x,
        y: at.caption.y,
        color: SOFT,
      }),
    ] as const
  }
  return image(
    {
      var: 'imgClickToWallet',
      skin: main('wallet'),
      sizeGrid: gridOf('board'),
      x,
      bottom: v(20, 60),
      width,
      height: u(284),
    },
    ...pile('labMyStar', STAR, '星星', width * 0.27),
    ...pile('labMyNibosCoin', COIN, '青栗币', width * 0.73),
  )
}

/** Where things stand; `frame` is what lies round them. */
const shelf = (v: Pick, frame = 0) => ({
  left: v(664, 722, 624) - frame,
  right: 44 - frame,
  top: v(296, 404) - frame,
  bottom: v(44, 60) - frame,
})

/** A small stage so high, as cheap tablets have it, shows two rows of things, where phones have one long one. */
const TWO_ROWS = 1180
/** Shorter phones have fewer columns: things are narrower there, so that a part of the third shows that there are more. */
const SHORT = 960

const goods = (v: Pick) => {
  const place = { var: 'listOne', ...shelf(v), visible: false, elasticEnabled: true } as const
  const bar = { vScrollBarSkin: 'nibos_mall/mall_main/vscroll.png' }
  const [scale, height, spaceX] = stage.height < SHORT ? [1.14, 474, 74] : [1, 540, 20]
  return v(
    list({ ...place, ...bar, repeatX: 3, spaceX: 30, spaceY: -64 }, thing({ width: 387, height: 437, scale: 0.84 })),
    list({ ...place, ...bar, repeatX: 3, spaceX: 39, spaceY: 42 }, thing({ width: 387, height: 437 })),
    stage.height < TWO_ROWS
      ? list({ ...place, hScrollBarSkin: '', repeatY: 1, spaceX }, thing({ width: 387, height, scale }))
      : list(
          { ...place, ...bar, repeatX: 3, spaceX: -84, spaceY: -106 },
          thing({ width: 387, height: 437, scale: 0.72 }),
        ),
  )
}

/** Narrows a tab to one category. */
const filter = (v: Pick) => {
  const scale = v(0.92, 1)
  const u = (size: number) => Math.round(size * v(0.82, 1))
  return view(
    { mouseThrough: true, ...FULL },
    box(
      { right: v(20, 44), y: v(164, 240), width: u(330), height: u(106), mouseThrough: true },
      image({
        var: 'btnSelType',
        runtime: ImageRunTime,
        skin: main('img_36'),
        sizeGrid: gridOf('button'),
        x: u(165),
        y: u(53),
        width: u(330),
        height: u(106),
      }),
      label({
        var: 'labSelTypeName',
        text: '全部',
        mouseEnabled: false,
        ...words({ width: u(230), height: u(84) }, u(38)),
        x: u(24),
        y: u(4),
      }),
      image({
        var: 'imgAngle',
        mouseEnabled: false,
        skin: main('img_21'),
        anchorX: 0.5,
        anchorY: 0.5,
        x: u(272),
        y: u(46),
        width: u(40),
        height: u(40),
      }),
    ),
    box(
      {
        var: 'imgListSelType',
        visible: false,
        mouseThrough: false,
        anchorX: 1,
        right: v(20, 44),
        y: v(262, 350),
        width: 400,
        height: 721,
        scaleX: scale,
        scaleY: scale,
      },
      image({ skin: main('img_35'), sizeGrid: gridOf('board'), alpha: 0.96, ...FULL }),
      list(
        { var: 'listSelType', x: 36, width: 328, top: 50, bottom: 59, repeatX: 1, spaceY: 8, elasticEnabled: true },
        view(
          { width: 328, height: 80 },
          // It grows from its middle.
          box(
            { name: 'row', runtime: boxRunTime, x: 164, y: 40, width: 328, height: 80 },
            image({ skin: main('img_34'), sizeGrid: gridOf('row'), width: 328, height: 80 }),
            label({ name: 'labName', text: '筛选项目', ...words({ width: 328, height: 76 }, 38) }),
          ),
        ),
      ),
    ),
  )
}
