/*
 * Builds the mall's main page from one function for each region, inside a FitBox over a full
 * background. The order of the children is the order of drawing, so the filter comes last and its
 * open list lies over the goods. Regions that replace each other share a rectangle and start
 * hidden: `wish` and `showcase` use `board`, `goods` and `nothing` use `shelf`. The helpers are
 * constants declared below the layout, so its callback may not run before the module has finished
 * loading, or it would throw a ReferenceError.
 */
import { column } from '../../../component/look/column'
import { gridOf } from '../../../component/look/controls'
import { FULL, sized, stageOf, wholePage } from '../../../component/look/page'
import { again } from '../../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../../component/look/words'
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout, type Pick } from '../../../core/layout/layout'
import { box, hbox, image, label, list, panel, view } from '../../../core/layout/makers'
import { stage } from '../../../engine/stage'
import { boxRunTime } from '../../../runtime/boxRunTime'
import { FitBox } from '../../../runtime/FitBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { COIN, corners, leave, main, STAR, shared, words } from './parts'
import { thing } from './shelf'

/** The mall: what can be bought, the child's purse, and its latest wish. */
export const nibos_mall_main = layout((v) =>
  view(
    stageOf(v),
    image({ skin: v(shared('img_bg_pc'), shared('img_3')), ...FULL }),
    box(
      { runtime: FitBox, room: wholePage(v) },
      image({
        skin: shared('awning'),
        left: -20,
        right: -20,
        y: v(-70, -40),
        height: v(230, 250),
        alpha: v(1, 1, 0.5),
      }),
      front(v),
      tabs(v),
      wish(v),
      showcase(v),
      image({ skin: shared('peek'), x: 202, y: 350, width: 300, height: 235, visible: v(false, true) }),
      wallet(v),
      image({ skin: shared('shelf'), sizeGrid: '90,90,90,90', ...shelf(v, 34) }),
      goods(v),
      nothing(v),
      filter(v),
    ),
  ),
)

/**
 * Where the notice goes. It is either stretched between `left` and `right` or given a `width`, so
 * both of these are optional and a place should set one of them.
 */
interface Place {
  left: number
  right?: number
  width?: number
  height: number
  centerY: number
}

/**
 * Over the awning, from the left: the way back, the shop's sign, a notice, banners, and two papers. Phones have no room
 * for all of them side by side: there the notice passes below the sign.
 */
const front = (v: Pick) => {
  const u = sized(v, 0.72)
  // Shared by the panel, the box in it and the mask. They must stay equal, or the mask would cut
  // the banners in the wrong place.
  const banner = { width: 500, height: 85 }
  // Where the banners begin, counted from the right edge. The two papers take up the room up to
  // 164 + 130 = 294 before scaling, so wider papers need a larger number here.
  const right = v(293, 295, 236)
  const paper = <const N extends string>(name: N, skin: string, text: string, right: number) =>
    column(
      { right, top: u(26), width: u(130) },
      image({ var: name, runtime: ImageRunTime, skin: main(skin), width: u(130), height: u(130) }),
      image(
        { skin: main('img_46'), width: u(112), height: v(35, 48, 42) },
        label({ text, ...inked(v(23, 32, 30)), centerX: 0, centerY: -2 }),
      ),
    )
  // Ends at 196 + 390 = 586 before scaling; the notice beside it starts at 602.
  const sign = { x: u(196), width: u(390), height: v(u(130), u(130), 86) }
  // The notice's right end is tied to the banners: their distance from the edge, their width, and
  // a gap of 12. With 295 that makes 807.
  const besideIt = { left: u(602), right: right + banner.width + 12, centerY: 0, height: 38 }
  // In the low layout the sign is 86 high with its middle at -25, so it reaches down to 18. The
  // notice, 48 high around 48, starts at 24 and so clears it by 6. Moving one of them means
  // checking the other.
  const notice = v<Place>(besideIt, besideIt, { left: sign.x, width: 640, centerY: 48, height: 48 })
  // The strip spans the whole page, so `mouseThrough` lets taps on its empty parts reach what lies
  // below.
  return box(
    { left: 0, right: 0, height: u(218), mouseThrough: true },
    leave('btnClose', u(140)),
    image(
      { skin: shared('title'), sizeGrid: gridOf('button'), ...sign, centerY: v(0, 0, -25) },
      label({ text: '青栗商城', ...wordsOn('orange', u(64)), centerX: 0, centerY: u(-6) }),
    ),
    box(
      { var: 'boxLabelPanel', visible: false, ...notice },
      image({ skin: main('img_32'), ...FULL }),
      image({ skin: main('img_17'), left: v(4, 4, 14), centerY: 0, width: v(28, 28, 38), height: v(28, 28, 38) }),
      panel(
        { left: v(34, 34, 60), right: v(8, 8, 20), top: 2, bottom: 2 },
        label({ var: 'labPanelScroll', y: 2, ...inked(v(24, 24, 30)) }),
      ),
    ),
    column(
      { right, centerY: 0, width: banner.width, space: 7 },
      panel(
        { var: 'panBanner', ...banner },
        box({ var: 'boxPan', ...banner }),
        image({ renderType: 'mask', skin: shared('img_bg_income'), sizeGrid: '20,20,20,20', ...banner }),
      ),
      box({ var: 'boxThree', name: 'boxThree', scaleX: 0.7, scaleY: 0.7, height: 20 }),
    ),
    paper('btnRule', 'img_11', '规则', u(164)),
    paper('btnBill', 'img_9', '账单', u(20)),
  )
}

/**
 * The order sets the places from left to right, and the first entry is the one that starts
 * selected and visible. `off` is drawn as a small icon of 76 by 76, `on` as the whole chosen tab
 * of 356 by 121.
 */
const TABS = [
  { cus1: '-1', text: '青栗商品', off: 'img_55', on: 'img_54' },
  { cus1: '1', text: '精灵食物', off: 'img_49', on: 'img_53' },
  { cus1: '2', text: '精灵清洁', off: 'img_48', on: 'img_52' },
  { cus1: '4', text: '故事音箱', off: 'img_50', on: 'img_51' },
]

const tabs = (v: Pick) => {
  const scale = v(0.92, 1)
  // The room of one tab. The chosen picture is 356 wide and reaches 24.5 beyond it on both sides,
  // which the gap of 28 still takes.
  const size = { width: 307, height: 74 }
  // Keeps a part centred in its tab. The label sets its own `centerX` after this spread, to make
  // room for the icon.
  const middle = { anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }
  // Tabs stand 307 + 28 = 335 apart, at 170, 505, 840 and 1175. `!i` is true for index 0 alone, so
  // the others start hidden and unselected. The name comes after the `bg` picture, so that it can
  // still be read on the chosen tab.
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
    ...TABS.map(({ cus1, text, off, on }, i) =>
      view(
        {
          runtime: SelectableObj,
          isChange: false,
          cus1,
          x: 170 + i * (size.width + 28),
          y: 57,
          ...size,
          isSelected: !i,
          visible: !i,
        },
        image({
          name: 'imgMask',
          skin: main('img_47'),
          sizeGrid: gridOf('button'),
          ...middle,
          width: 324,
          height: 110,
        }),
        image({ name: 'grayBg', skin: main(off), left: 16, centerY: 0, width: 76, height: 76 }),
        // The chosen tab, with its picture. It covers what the others stand on.
        image({ name: 'bg', skin: main(on), centerX: 0, centerY: 0, width: 356, height: 121 }),
        label({ name: 'labName', text, ...ON_WOOD, ...middle, centerX: 39, centerY: -3 }),
      ),
    ),
  )
}
const ON_WOOD = { font: FONT, fontSize: 38, color: '#FFFFFF', stroke: 10, strokeColor: '#6E4326' }

/** The left column. */
const side = (v: Pick) => ({ x: v(36, 44), width: v(586, 626, 540) })
/** What stands there is written for pads. On phones words and buttons need more of the room than pictures. */
const drawn = (v: Pick) => ({ u: sized(v, 0.83, 0.65), w: sized(v, 0.83, 0.9) })
/** The board in it, for the latest wish or for what pets like. */
const board = (v: Pick) =>
  ({ ...side(v), y: v(276, 568), height: v(500, 602, 422), visible: false, mouseThrough: true }) as const

/** The latest thing that the child has asked for; or there is none, or nobody knows. */
const wish = (v: Pick) => {
  const { u, w } = drawn(v)
  const { width } = side(v)
  const inMiddle = { width, centerX: 0, centerY: 0 }
  // Shared by the button for all wishes and the one for trying again, so both look equally large
  // in their separate columns.
  const button = { centerX: 0, width: w(310), height: w(109) }
  const picture = image({ var: 'imgWish', width: u(320), height: u(207) }, image({ ...corners('board'), ...FULL }))
  // A function because its place depends on the parent: beside the picture it needs `centerY`,
  // while under it the column sets the height.
  const price = (place: { centerY?: number }) =>
    hbox(
      { height: w(62), space: w(8), ...place },
      image({ var: 'imgNibosMoneyIcon', skin: COIN, width: w(62), height: w(62) }),
      label({ var: 'labWishPrice', text: '---', ...inked(w(53)), centerY: 0 }),
    )
  // The arguments of `v` are evaluated before it picks, so the stacked and the side-by-side
  // arrangement are both built on each run and one of them is used.
  const below = column({ width }, picture, price({}))
  // Two centred columns lie over each other: the wish itself, and the message for none or unknown.
  // In the second, the sound button and the retry button share one spot as well. `boxNibosLabAll`
  // starts hidden, so they are not seen together before a state has been chosen; whoever shows it
  // has to settle which parts stay visible.
  return box(
    { var: 'boxNibosImgAll', ...board(v) },
    image({ var: 'imgBgLike', skin: shared('wish'), sizeGrid: gridOf('board'), ...FULL }),
    box(
      { var: 'boxNibosLabAll', visible: false, mouseThrough: true, ...FULL },
      column(
        { ...inMiddle, space: v(3, 4, 0) },
        label({ var: 'labNewWish', text: '最新心愿：---', ...line(width - 90, w(39)) }),
        v(below, below, hbox({ height: u(207), space: 44 }, picture, price({ centerY: 0 }))),
        label({ var: 'labExChangeDate', text: '兑换日期：---', ...line(width - 90, w(33)), color: SOFT }),
        label({ var: 'labExChangeStatus', text: '兑换状态：---', ...line(width - 90, w(33)), color: SOFT }),
        image({ var: 'imgLookAllNibos', runtime: ImageRunTime, skin: main('img_44'), ...button }),
      ),
      column(
        inMiddle,
        image({ var: 'imgPcNoNibosLikeGoods', skin: main('img_2'), width: u(270), height: u(270), visible: false }),
        label({
          var: 'labGoodsEmtny',
          text: '暂时还没有心愿商品哦，快去选一选吧。',
          ...words({ width: width - 90, height: w(100) }, w(38)),
          wordWrap: true,
          leading: 8,
        }),
        box(
          { width, height: w(113), mouseThrough: true },
          image({
            var: 'imgNibosNoSound',
            runtime: ImageRunTime,
            skin: main('img_45'),
            centerX: 0,
            top: 0,
            width: w(113),
            height: w(113),
          }),
          again('btnWishAgain', { ...button, top: 0 }),
        ),
      ),
    ),
  )
}

/** What pets like most of a tab's things, one at a time, and the way to the pet. */
const showcase = (v: Pick) => {
  const { u, w } = drawn(v)
  const { width } = side(v)
  const plate = { width: width - u(105), height: v(u(389), u(389), 270) }
  // The size of the panel's window and of one picture. Three pictures stand in a row, a slot's
  // width apart, so the window shows one, and a move by exactly that width brings the next into
  // view.
  const slot = { width: u(235), height: u(235) }
  // Uses the same rectangle as the wish board, so one of the two should be visible at a time. The
  // name, the star number and the button's words start hidden, having no text yet.
  return box(
    { var: 'boxSpriteAllImg', ...board(v) },
    image({
      var: 'imgWishSpriteBg',
      skin: v('nibos_mall/mall_main_pc/img_1.png', main('img_37')),
      sizeGrid: gridOf('board'),
      ...FULL,
    }),
    column(
      { width, centerX: 0, centerY: 0, space: v(9, 10, 0) },
      box(
        { ...plate, mouseThrough: true },
        image({ skin: v(main('img_57'), main('img_34')), sizeGrid: gridOf('row'), ...FULL }),
        column(
          { width: plate.width, centerX: 0, centerY: 0 },
          panel(
            { var: 'panSpriteOne', ...slot },
            box({ var: 'boxPanSprite', ...slot }, ...[0, 1, 2].map((i) => image({ x: i * slot.width, ...slot }))),
          ),
          label({ var: 'labSpriteGoodsName', ...line(plate.width - 20, w(39)), visible: false }),
          hbox(
            { height: w(58), space: w(10) },
            image({ skin: STAR, width: w(58), height: w(58) }),
            label({ var: 'lableSpriteStarNum', ...inked(w(49)), centerY: 0, visible: false }),
          ),
        ),
      ),
      image(
        {
          var: 'imgSpriteButton',
          runtime: ImageRunTime,
          skin: shared('img_26'),
          sizeGrid: gridOf('button'),
          width: u(376),
          height: v(104, 126, 92),
        },
        label({ var: 'labSpriteBtnType', ...inked(v(39, 47, 36)), centerX: 0, centerY: u(-6), visible: false }),
      ),
    ),
  )
}

const wallet = (v: Pick) => {
  const u = sized(v, 0.68)
  const { x, width } = side(v)
  // Two piles of 0.46 of the width stand side by side; 0.08 is left over, about 50 of 626.
  const pile = <const N extends string>(name: N, skin: string, text: string) => {
    const caption = label({ text, ...line(width * 0.46, v(22, 32, 30)), color: SOFT })
    const icon = image({ skin, width: u(90), height: u(90) })
    // Icon, number and caption below each other. The low wallet has a height of 162, so there
    // `low` puts icon and number in one row.
    const high = [icon, label({ var: name, text: '---', ...line(width * 0.46, u(58)) })]
    const low = hbox({ height: u(90), space: 12 }, icon, label({ var: name, text: '---', ...inked(46), centerY: 0 }))
    // `low` is wrapped in an array so that whatever `v` picks can be spread.
    return column({ width: width * 0.46 }, ...v(high, high, [low]), caption)
  }
  return image(
    {
      var: 'imgClickToWallet',
      skin: main('wallet'),
      sizeGrid: gridOf('board'),
      x,
      bottom: v(20, 60),
      width,
      height: v(u(284), u(284), 162),
    },
    hbox(
      { centerX: 0, top: v(u(24), u(24), 24) },
      pile('labMyStar', STAR, '星星'),
      pile('labMyNibosCoin', COIN, '青栗币'),
    ),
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
  // The variants below share this `var`, so other code finds the list under one name whichever is
  // built. It fills the same shelf as the notice about an empty one.
  const place = { var: 'listOne', ...shelf(v), visible: false, elasticEnabled: true } as const
  // One row that scrolls sideways. `spaceX` is used as it is, so the caller has to allow for the
  // scale: at 1.14 a thing is 441 wide but counts as 387, and 74 leaves a visible gap of about 20.
  const row = (height: number, scale: number, spaceX: number) =>
    list({ ...place, hScrollBarSkin: '', repeatY: 1, spaceX }, thing({ width: 387, height, scale }))
  /** Rows of as many things as there is room for, so far apart. A list counts them as large as they are without their scale. */
  const rows = (scale: number, across: number, down: number, height = 437) =>
    list(
      {
        ...place,
        vScrollBarSkin: 'nibos_mall/mall_main/vscroll.png',
        spaceX: across - Math.round(387 * (1 - scale)),
        spaceY: down - Math.round(height * (1 - scale)),
      },
      thing({ width: 387, height, scale }),
    )
  // Both choices look about equally high, since 474 × 1.14 is roughly 540. Below 960 the things
  // are therefore wider, 441 instead of 387, and fewer fit side by side. A height of exactly 960
  // gets the second choice.
  const onPhones = () => (stage.height < SHORT ? row(474, 1.14, 74) : row(540, 1, 20))
  // In `rows` the spacing may be negative. At 0.74 a thing loses 101 of its 387, so a wanted gap
  // of 14 becomes -87: things start 300 apart and are drawn 286 wide. The stage's height matters
  // in the third case alone: 950 gives the enlarged row, 1000 the plain one, 1180 and more gives
  // rows. It is read while the layout runs, so a later change of height needs another run.
  return v(rows(0.74, 14, 14, 490), rows(1, 39, 42), stage.height < TWO_ROWS ? onPhones() : rows(0.72, 24, 16))
}

/** Says why the shelf is empty. */
const nothing = (v: Pick) =>
  image(
    { var: 'imgNoListShow', skin: shared('img_47'), sizeGrid: gridOf('row'), ...shelf(v, -10), visible: false },
    column(
      { width: 1100, centerX: 0, centerY: 0, space: v(24, 24, 10) },
      image({ skin: shared('img_46'), width: v(300, 300, 270), height: v(300, 300, 270) }),
      label({ var: 'labNothing', text: '抱歉，这里暂时没有商品，去别处转转吧。', ...line(1100, 42) }),
      again('btnAgain', { width: 360, height: 136 }),
    ),
  )

/** Narrows a tab to one category. */
const filter = (v: Pick) => {
  const u = sized(v, 0.82)
  // Shared by the button and its list, so that their right edges stay in line.
  const right = v(20, 44)
  const scale = v(0.92, 1)
  // This view covers the whole page, so it must let taps through or the goods below would get
  // none. The open list does the opposite and keeps taps to itself. Between its margins of 50 and
  // 59 it has 612 for rows, enough for seven: 7 × 80 + 6 × 8 = 608.
  return view(
    { mouseThrough: true, ...FULL },
    image(
      {
        var: 'btnSelType',
        runtime: ImageRunTime,
        skin: main('img_36'),
        sizeGrid: gridOf('button'),
        right,
        top: v(164, 240),
        width: u(330),
        height: u(106),
      },
      label({ var: 'labSelTypeName', text: '全部', ...line(u(230), u(38)), left: u(24), centerY: u(-7) }),
      image({
        var: 'imgAngle',
        skin: main('img_21'),
        anchorX: 0.5,
        anchorY: 0.5,
        right: u(38),
        centerY: u(-7),
        width: u(40),
        height: u(40),
      }),
    ),
    box(
      {
        var: 'imgListSelType',
        visible: false,
        mouseThrough: false,
        right,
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
            image({ skin: main('img_34'), sizeGrid: gridOf('row'), ...FULL }),
            label({ name: 'labName', text: '筛选项目', ...words({ width: 328, height: 76 }, 38) }),
          ),
        ),
      ),
    ),
  )
}

/**
 * Sets no width or height, so that the label can follow its text, as the rows of icon and number
 * need. `line` below reserves a fixed box instead: size 42 gets a height of 55, from 54.6 rounded.
 */
const inked = (fontSize: number) => ({ font: FONT, fontSize, color: INK })

/** One line of words, in the middle of so much room. */
const line = (width: number, fontSize: number) => words({ width, height: Math.round(fontSize * 1.3) }, fontSize)
