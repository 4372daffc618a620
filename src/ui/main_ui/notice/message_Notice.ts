/*
 * Builds the page of messages: a menu of four kinds on the left and a board on the right with the
 * unread and read filters, the list and its empty state. Each kind has a title picture above the
 * board, and the first kind starts out both selected and titled. Rows come from `row`, whose
 * content sits on a sliding box that can be drawn aside to uncover a delete button. Whoever
 * changes the kind must keep menu, title and list in step.
 */
import { gridOf, stretched } from '../../../component/look/controls'
import { back, FULL, sized, stageOf } from '../../../component/look/page'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../../component/look/words'
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout, type Pick } from '../../../core/layout/layout'
import { box, image, label, list, richText, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'

const art = (name: string) => `pages/message_notification/assets/${name}.png`

/** How far a row is drawn aside for its delete button, and how wide that is. */
export const ASIDE = 140
/**
 * The button's right edge is fixed `ASIDE` beyond the row, so a greater width grows to the left.
 * At 135 it starts 5 past the row's end; at 190 it reaches 50 back over the row.
 */
export const DELETE = { once: 135, sure: 190 }

/** The parents' messages: four kinds, each read or unread. */
export const message_Notice = layout((v) => {
  const u = sized(v, 0.72)
  // Left edge of the board and the base for centring the titles above it. On wide screens 370 and
  // a width of 1500 end at 1870 of 1920, on pads 400 and 1600 end at 2000 of 2048.
  const left = v(370, 400)
  // Less 36 on either side this is also the width of the list and its rows: 1428 on wide screens
  // and 1528 on pads. The list and the row are given the same `width - 72` and must stay equal.
  const width = v(1500, 1600)
  // The four titles lie on one spot, centred over the board by taking half of their 520 from its
  // middle. Showing another one means hiding the last.
  const title = <const N extends string>(name: N, visible: boolean) =>
    image({
      var: name,
      skin: art(name),
      x: left + width / 2 - u(260),
      y: u(24),
      width: u(520),
      height: u(140),
      visible,
    })
  // The index gives the name, the place and the first choice. Entries stand 220 apart, at 110,
  // 330, 550 and 770 before scaling, and so fill the box's 880. For index 0 `!i` is true, which
  // sets `isSelected` and shows the orange `bg` together; the two must agree. `bg` comes after
  // `fg` and covers it when visible.
  const kind = (i: number, text: string, icon: string) =>
    view(
      {
        name: `sel${i}`,
        runtime: SelectableObj,
        isChange: false,
        isSelected: !i,
        x: u(200),
        y: u(110 + i * 220),
        width: v(274, 380, 300),
        height: u(190),
      },
      image({ name: 'fg', ...stretched('button', 'white'), ...FULL }),
      image({ name: 'bg', ...stretched('button', 'orange'), ...FULL, visible: !i }),
      image({ skin: art(icon), x: v(29, 40, 22), y: u(34), width: u(104), height: u(104) }),
      label({ text, font: FONT, fontSize: v(36, 50, 42), color: INK, x: v(109, 152, 106), centerY: -4 }),
    )
  /** What code writes in the header has its size from there. */
  const larger = { scaleX: v(1, 1, 1.2), scaleY: v(1, 1, 1.2) }
  // A filter word that is tapped itself, hence `mouseEnabled`. Both words start in SOFT, so
  // nothing marks the active one until its look is changed.
  const view2 = <const N extends string>(name: N, text: string, x: number) =>
    label({
      var: name,
      text,
      x,
      y: v(30, 40, 12),
      width: v(110, 150, 96),
      height: v(60, 80, 80),
      ...larger,
      font: FONT,
      fontSize: v(24, 34),
      color: SOFT,
      align: 'center',
      valign: 'middle',
      mouseEnabled: true,
    })
  // Order matters on the board, as later children are drawn over earlier ones. `img_kong`, shown
  // when there is nothing to list, starts visible and has to be hidden once messages arrive.
  // `img_tips` starts hidden and, when shown, covers the lower end of the list.
  return view(
    stageOf(v),
    image({ var: 'img_Bg_lan', skin: 'pages/background_image/bg_sky.jpg', mouseEnabled: false, ...FULL }),
    image({
      var: 'img_bg_zuo',
      skin: 'pages/background_image/bg_cloud_2.png',
      left: 0,
      bottom: 0,
      width: u(1336),
      height: u(300),
    }),
    image({
      var: 'img_bg_you',
      skin: 'pages/background_image/bg_cloud_2.png',
      right: 0,
      bottom: 0,
      width: u(1336),
      height: u(300),
    }),
    box(
      { var: 'mcBoxAll', top: 0, bottom: 0, centerX: 0, width: v(1920, 2048), mouseThrough: true },
      title('img_xuexitixing', true),
      title('img_qinglihuodong', false),
      title('img_fuwutongzhi', false),
      title('img_xitongxiaoxi', false),
      view(
        { var: 'selBox', runtime: SelectBox, selCount: 1, x: v(50, 10), y: v(190, 320), width: u(400), height: u(880) },
        kind(0, '学习提醒', 'icon_study'),
        kind(1, '青栗活动', 'icon_activity'),
        kind(2, '服务通知', 'icon_service'),
        kind(3, '系统消息', 'icon_system'),
      ),
      box(
        { x: left, top: u(160), bottom: u(20), width },
        image({ ...stretched('board', 'white'), ...FULL, mouseThrough: false }),
        richText({
          var: 'txt_date',
          x: v(50, 60),
          y: v(42, 50, 40),
          width: v(840, 950, 765),
          height: v(50, 70),
          ...larger,
          font: FONT,
        }),
        view2('txt_weidu', '未读', v(900, 1000, 950)),
        view2('txt_yidu', '已读', v(1020, 1150, 1070)),
        pressable('box_yijianquandu', '一键全读', {
          final: true,
          colour: 'green',
          x: width - v(190, 160, 170),
          y: v(62, 82, 66),
          width: v(280, 280, 260),
          height: v(96, 116),
        }),
        list(
          {
            var: 'mc_list',
            x: v(36, 36),
            top: v(118, 154, 130),
            bottom: v(44, 52),
            width: width - 72,
            repeatX: 1,
            spaceY: v(10, 14, 12),
            vScrollBarSkin: '',
            elasticEnabled: true,
          },
          row(v, width - 72),
        ),
        image(
          { var: 'img_kong', skin: art('img_kong'), centerX: 0, centerY: u(30), width: u(460), height: u(460) },
          label({
            var: 'labNothing',
            text: '暂时没有消息',
            font: FONT,
            fontSize: v(39, 54, 50),
            color: INK,
            centerX: 0,
            y: u(470),
          }),
        ),
        image(
          {
            var: 'img_tips',
            ...stretched('row', 'orange'),
            visible: false,
            mouseThrough: false,
            left: v(36, 36),
            right: v(36, 36),
            bottom: v(40, 50),
            height: v(96, 130, 110),
          },
          label({
            text: '打开通知，就不会错过上课啦',
            font: FONT,
            fontSize: v(36, 50, 46),
            color: INK,
            x: v(40, 50),
            centerY: 0,
          }),
          pressable('img_goOpen', '去打开', {
            colour: 'orange',
            x: v(1130, 1190),
            y: v(48, 66, 55),
            width: 250,
            height: 96,
          }),
          image({
            var: 'img_closeTips',
            runtime: ImageRunTime,
            skin: 'pages/main_ui/assets/img_close.png',
            x: v(1350, 1440),
            y: v(48, 66, 55),
            anchorX: 0.5,
            anchorY: 0.5,
            width: v(76, 100),
            height: v(76, 100),
          }),
        ),
      ),
    ),
    back(v, 'img_back'),
  )
})

/** One message. What lies to its right is seen once it is drawn aside. */
const row = (v: Pick, width: number) => {
  // The outer view and the sliding box share this height. With the list's gap, rows follow each
  // other every 136 on wide screens and every 190 on pads. As `row` is a constant set after the
  // layout, the layout's callback can only run once the module has loaded.
  const height = v(126, 176, 172)
  const said = (fontSize: number, color = INK) => ({ font: FONT, fontSize, color }) as const
  // Left edge of title and text, clear of the picture at the row's head: on wide screens that ends
  // at 26 + 90 = 116, which leaves 24, and on pads at 158, which leaves 32.
  const x = v(140, 190, 170)
  // The outer view keeps the row's place in the list while `slide` moves with everything on it.
  // Moving it left by `ASIDE` brings the right edge of `img_delete` to the row's end.
  // `img_delete_pc` lies inside the row and needs no sliding, but it overlaps the `txt_yidu`
  // badge. Children have names and no variables, because the list repeats them.
  return view(
    { width, height },
    box(
      { name: 'slide', width, height, mouseThrough: true },
      image({ skin: art('row'), sizeGrid: gridOf('row'), width, height }),
      box({ name: 'img_head', x: v(26, 30, 16), y: v(18, 24), width: v(90, 128, 124), height: v(90, 128, 124) }),
      label({
        name: 'txt_biaoti',
        ...said(v(36, 50, 50)),
        x,
        y: v(15, 22, 18),
        width: v(860, 900, 900),
        height: v(46, 62, 62),
        valign: 'middle',
      }),
      label({
        name: 'txt_info',
        ...said(v(28, 38, 40), SOFT),
        x,
        y: v(74, 104, 100),
        width: v(1010, 1150, 1110),
        height: v(36, 50),
      }),
      label({
        name: 'txt_date',
        ...said(v(26, 34, 34), SOFT),
        align: 'right',
        height: v(34, 44),
        x: width - v(390, 440),
        y: v(26, 36, 34),
        width: v(360, 410),
      }),
      image(
        {
          name: 'txt_yidu',
          ...stretched('badge', 'grey'),
          mouseEnabled: false,
          x: width - v(120, 150, 152),
          y: v(70, 98, 90),
          width: v(90, 120, 130),
          height: v(44, 58, 70),
        },
        label({ text: '已读', ...wordsOn('grey', v(26, 34, 32)), centerX: 0, centerY: -2 }),
      ),
      image({
        name: 'img_delete_pc',
        skin: art('delete'),
        mouseEnabled: true,
        x: width - 96,
        y: 62,
        width: 56,
        height: 56,
      }),
      image(
        {
          name: 'img_delete',
          final: true,
          ...stretched('row', 'orange'),
          mouseEnabled: true,
          right: -ASIDE,
          y: 0,
          width: DELETE.once,
          height,
        },
        label({ name: 'txt_delete', text: '删除', ...said(v(36, 40, 42)), centerX: 0, centerY: 0 }),
      ),
    ),
  )
}
