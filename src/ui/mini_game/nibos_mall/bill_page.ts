/*
 * Lays out an account of coins: a title and two purses at the top, two kinds to choose between at
 * the left, and beside them the list of lines or, when there are none, a picture with a text and a
 * button. `v` picks a value by the kind of screen, the third one being for phones, and `u` scales
 * a size to suit it. The heading, the list and the empty state share `left` and `width`. `entry`
 * describes a single line, which the list repeats.
 */
import { gridOf, stretched } from '../../../component/look/controls'
import { sized, stageOf } from '../../../component/look/page'
import { again } from '../../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../../component/look/words'
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout, type Pick } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { boxRunTime } from '../../../runtime/boxRunTime'
import { FitBox } from '../../../runtime/FitBox'
import { FramedImage } from '../../../runtime/FramedImage'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { COIN, ground, leave, purse, STAR, shared, words } from './parts'

/**
 * `bill('img_go')` gives `nibos_mall/mall_bill/img_go.png`.
 */
const bill = (name: string) => `nibos_mall/mall_bill/${name}.png`

/** What the child's coins came from, and where they went. */
export const bill_page = layout((v) => {
  // Scale for the page's sizes. `entry` makes its own with another last factor, so the same number
  // can come out different there.
  const u = sized(v, 0.72, 0.9)
  // Left edge of the heading, the list and the empty state. The kinds and the help beside them
  // must end before it, or the list would lie over them.
  const left = v(330, 350)
  // Width of the list, also handed to `entry`, so a line fills the list from edge to edge.
  const width = v(1540, 1640)
  /** Beside what is counted. */
  const notice = width - u(300)
  // Makes one of the two kinds, counted from 0. `!i` selects the first at the start, and the
  // picture must agree with that: kind 0 begins with `img_left_0_1`, kind 1 with `img_left_1_0`.
  // They stand at u(70) and u(230).
  const kind = (i: number, text: string) =>
    view(
      {
        runtime: SelectableObj,
        isChange: false,
        x: u(150),
        y: u(70 + i * 160),
        width: u(270),
        height: u(140),
        isSelected: !i,
      },
      // Without one, the chosen kind would glow.
      box({ name: 'bg' }),
      image({
        name: 'img',
        skin: bill(`img_left_${i}_${i ? 0 : 1}`),
        sizeGrid: gridOf('button'),
        width: u(270),
        height: u(140),
      }),
      label({ name: 'labName', text, ...words({ width: u(270), height: u(110) }, u(54)), y: u(6) }),
    )
  // `entry` is a constant declared further down, so `layout` must call this function only after
  // the module has loaded; an earlier call would throw. The ground and the backdrop come first
  // because later children are drawn above them. The list is held by `top` and `bottom` instead of
  // a height, so a higher stage shows more lines. In `box_empty`, `img_empty` and `btnAgain` stand
  // at the same u(590), so if both were shown, one would cover the other.
  return view(
    stageOf(v),
    ground('#FFE2D4'),
    image({ skin: bill(v('img_bg', 'img_bg_ipad')), left: 0, right: 0, top: 0, bottom: 0 }),
    leave('img_close', u(140)),
    image(
      { skin: shared('title'), sizeGrid: gridOf('button'), x: u(196), y: u(44), width: u(390), height: u(130) },
      label({ text: '我的账单', ...wordsOn('orange', u(64)), centerX: 0, centerY: u(-6) }),
    ),
    box({ right: u(390), y: u(48), width: u(330), height: u(110) }, ...purse('lab_totalStar', STAR, 0, 0, u(100))),
    box({ right: u(36), y: u(48), width: u(330), height: u(110) }, ...purse('lab_totalQlb', COIN, 0, 0, u(100))),
    view(
      { var: 'box_left', runtime: SelectBox, selCount: 1, x: v(24, 20), y: v(266, 420), width: u(300), height: u(330) },
      kind(0, '收入'),
      kind(1, '支出'),
    ),
    box(
      {
        var: 'box_help',
        runtime: boxRunTime,
        x: v(24, 20) + u(150),
        y: v(560, 860, 640),
        width: u(280),
        height: u(190),
      },
      image({ skin: bill('img_help'), x: u(80), width: u(120), height: u(120) }),
      label({ var: 'lab_help', text: '青栗币规则', ...words({ width: u(280), height: u(56) }, u(38)), y: u(128) }),
    ),
    image(
      {
        var: 'box_top',
        skin: bill('img_top_1_1'),
        sizeGrid: gridOf('row'),
        x: left,
        y: v(158, 226, 165),
        width: u(270),
        height: u(76),
      },
      image({ skin: COIN, x: u(30), centerY: 0, width: u(60), height: u(60) }),
      label({ text: '青栗币', font: FONT, fontSize: u(44), color: INK, x: u(104), centerY: 0 }),
    ),
    box(
      {
        var: 'box_notice',
        visible: false,
        x: left + width - notice,
        y: v(158, 226, 165),
        width: notice,
        height: u(76),
      },
      image({
        var: 'imgLengthByStr',
        skin: bill('img_notice_bg'),
        sizeGrid: gridOf('row'),
        height: u(76),
        width: notice,
      }),
      label({ var: 'lab_notice', text: '', ...words({ width: notice, height: u(74) }, u(38)) }),
    ),
    box(
      // Where phones have no room.
      {
        runtime: FitBox,
        room: { above: v(710, 1090), below: v(16, 40), rows: u(330), most: 1 },
        visible: v(true, true, false),
      },
      image({ skin: bill('treasure'), x: v(24, 20), width: u(300), height: u(330) }),
    ),
    list(
      {
        var: 'list_bill',
        x: left,
        top: v(236, 330, 246),
        width,
        bottom: v(10, 30),
        repeatX: 1,
        spaceY: u(10),
        vScrollBarSkin: '',
        elasticEnabled: true,
      },
      entry(v, width),
    ),
    box(
      { var: 'box_empty', visible: false, x: left, y: v(280, 430), width, height: u(700) },
      image({ skin: bill('img_empty'), centerX: 0, y: 0, width: u(380), height: u(380) }),
      label({ var: 'lab_empty', text: '还没有青栗币支出哦', ...words({ width, height: u(80) }, u(52)), y: u(400) }),
      image(
        {
          var: 'img_empty',
          runtime: ImageRunTime,
          skin: bill('img_go'),
          sizeGrid: gridOf('button'),
          centerX: 0,
          y: u(590),
          width: u(560),
          height: u(166),
        },
        label({ text: '我要青栗商品', ...wordsOn('green', u(56)), centerX: 0, centerY: u(-6) }),
      ),
      again('btnAgain', { centerX: 0, y: u(590), width: 400, height: 150 }),
    ),
  )
})

/** One line of the bill. Only what was bought has a picture and a number of pieces. */
const entry = (v: Pick, width: number) => {
  // Phones show fewer lines, and larger ones.
  const u = sized(v, 0.72, 1.1)
  // A second scale for the amount and the badge, with 0.95 where `u` has 1.1, so they leave more
  // room for the words at their left.
  const w = sized(v, 0.72, 0.95)
  // The pictures are centred by these numbers: 28 + 108 + 28 = 164 for `img_type` and 12 + 140 +
  // 12 = 164 for the frame of `img_good`. Whoever changes the height must change their y too.
  const height = u(164)
  // Upper left corner of the orange field. Coin and count are placed from it and move along with
  // it. The field is w(354) wide and starts w(390) before the line's right end, which leaves about
  // w(36) free; y centres its w(108) in the line.
  const amount = { x: width - w(390), y: (height - w(108)) / 2 }
  // Takes a size that is already scaled, since some callers use `u` and others `w`.
  const said = (fontSize: number, color = INK) => ({ font: FONT, fontSize, color }) as const
  // Look of the small second row, shared by the time and the kind of expense. Its y of u(98) lies
  // below the content, which ends at 28 + 56 = 84 in the same units. Phones get INK in place of
  // SOFT.
  const aside = { ...said(u(34), v(SOFT, SOFT, INK)), y: u(98) }
  // The parts carry a `name` and no `var`, so they are looked up within a line and aren't members
  // of the page. `------` stands where a text hasn't been set yet. `img_good` covers the place of
  // `img_type`, 20 to 160 against 36 to 144, and comes after it, so once shown it lies above. On
  // phones the x of the badge and of the expense's kind are fixed numbers that `u` doesn't scale.
  return view(
    { width, height },
    image({ skin: bill('img_bg_item'), sizeGrid: gridOf('row'), width, height }),
    image({ name: 'img_type', x: u(36), y: u(28), width: u(108), height: u(108) }),
    image({
      name: 'img_good',
      runtime: FramedImage,
      frame: { x: u(20), y: u(12), width: u(140), height: u(140) },
      visible: false,
    }),
    label({
      name: 'lab_content',
      text: '------',
      ...said(u(48)),
      x: u(184),
      y: u(28),
      width: v(u(836), u(836), 740),
      height: u(56),
      valign: 'middle',
    }),
    label({ name: 'lab_time', text: '------', ...aside, x: u(184) }),
    label({ name: 'lab_expenseType', ...aside, x: v(u(760), u(760), 760), visible: false }),
    image(
      {
        name: 'badge',
        ...stretched('badge', 'orange'),
        x: v(u(1036), u(1036), 958),
        y: u(14),
        width: w(204),
        height: w(94),
        visible: false,
      },
      label({ name: 'lab_goodsCount', text: '', ...wordsOn('orange', w(36)), centerX: 0, centerY: w(-5) }),
    ),
    image({ ...stretched('row', 'orange'), ...amount, width: w(354), height: w(108) }),
    image({ skin: COIN, x: amount.x + w(22), y: amount.y + w(14), width: w(80), height: w(80) }),
    label({
      name: 'lab_count',
      text: '------',
      ...said(w(60)),
      x: amount.x + w(114),
      y: amount.y + w(18),
      width: w(226),
      height: w(72),
      valign: 'middle',
    }),
  )
}
