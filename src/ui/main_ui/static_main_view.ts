/*
 * Builds the home screen as one tree of named nodes, with measures chosen for the kind of screen
 * that `v` stands for. `static_main_view` first works out the shared measures, then places the
 * background, the child's panel, the tools, the card strip and the row of ways at the bottom.
 * `entry` and `tool` return a picture with its label as a tuple, which is spread into the
 * surrounding box, so their positions count from that box. Pads and PCs mostly get numbers scaled
 * by `sized`, while phones often get fixed ones through `butOn`.
 */
import { gridOf } from '../../component/look/controls'
import { FULL, sized, stageOf } from '../../component/look/page'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, circle, image, label, list, rect, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { SWING } from '../live_lesson/parts'

/**
 * Takes a bare file name: `art('panel')` gives `pages/main_ui/new_assets/panel.png`. `entry` calls
 * this itself and so wants a bare name for its icon, while `tool` uses the path as handed to it,
 * since some of its pictures lie in `pages/home`.
 */
const art = (name: string) => `pages/main_ui/new_assets/${name}.png`

/** Words on the meadow, flowers and all. */
const onLand = { color: INK, stroke: 7, strokeColor: '#FFFFFF' }

/** What pads and PCs have, or phones in its place. */
const butOn =
  (v: Pick) =>
  <T>(usual: T, onPhones: T) =>
    v(usual, usual, onPhones)

/** The ways on phones: side by side, and as large as there is room. */
const WAY = { first: 80, step: 198, size: 128, y: 84 }
/**
 * Gives the middle of a way on phones, counted from the left edge of the row: place 0 is at 80,
 * place 4 at 80 + 4 * 198 = 872. Pictures are 128 wide, so 70 stay free between neighbours. The
 * tip, the bubble and `way` use the same steps, so a change in WAY moves them too.
 */
const wayOf = (place: number) => WAY.first + place * WAY.step

/** A round picture with its name below. */
const entry = <const B extends string, const L extends string>(
  v: Pick,
  [button, said]: readonly [B, L],
  { text, icon, place, visible = true }: { text: string; icon: string; place: number; visible?: boolean },
) => {
  // The factor here is 0.7, while `way` in the main layout works with 0.72. The unscaled numbers
  // of the two are therefore not on one scale, and a picture moved from one helper to the other
  // needs new ones.
  const u = sized(v, 0.7)
  // Both arguments are worked out before one is chosen, so each has to be valid on every kind of
  // screen.
  const or = butOn(v)
  // The middle shared by picture and label. The label begins half its width to the left (93 of 186
  // on phones, 100 of 200 elsewhere), which centres the name. Names are narrower than the step,
  // 186 against 198 and 200 against 204, so neighbours stay apart. Entries with the same place,
  // such as the three hidden ones at place 4, land on one spot, and showing two of them at once
  // would make them overlap.
  const x = or(u(190 + place * 204), wayOf(place))
  return [
    image({
      var: button,
      runtime: ImageRunTime,
      skin: art(icon),
      visible,
      x,
      y: or(u(84), WAY.y),
      anchorX: 0.5,
      anchorY: 0.5,
      width: or(u(150), WAY.size),
      height: or(u(156), WAY.size * 1.04),
    }),
    label({
      var: said,
      text,
      font: FONT,
      fontSize: or(u(44), 38),
      ...onLand,
      align: 'center',
      visible,
      x: x - or(u(100), 93),
      y: or(u(168), 138),
      width: or(u(200), 186),
      height: or(u(50), 46),
    }),
  ] as const
}

/** How large the tools are on phones. */
const TOOLS = 0.82

/** One of the tools in the upper right corner. */
const tool = <const B extends string, const L extends string>(
  v: Pick,
  [button, said]: readonly [B, L],
  { text, icon, place }: { text: string; icon: string; place: number },
) => {
  // Has to match `tools` in the main layout: the panel's width, the refresh picture and the button
  // beside the panel are measured with that one.
  const u = sized(v, 0.72, TOOLS)
  // Here the phone numbers still go through `u`, unlike those in `entry`, which are used as they
  // are.
  const or = butOn(v)
  // The middle of the tool, 130 from the next: 80 for place 0, 600 for place 4. The hit area
  // starts 28 left of a picture that itself starts 37 left of this middle, so before scaling it
  // runs from 15 to 145 for place 0, and the next one begins at 145. Another step needs another
  // width for the hit area and the label, or there will be gaps or overlaps.
  const x = u(80 + place * 130)
  return [
    image(
      {
        var: button,
        runtime: ImageRunTime,
        skin: icon,
        x,
        y: u(or(56, 50)),
        anchorX: 0.5,
        anchorY: 0.5,
        width: u(74),
        height: u(74),
      },
      // Its name belongs to it, and all up to the next one.
      rect({ renderType: 'hit', x: -u(28), y: -u(19), width: u(130), height: u(150) }),
    ),
    label({
      var: said,
      text,
      font: FONT,
      fontSize: u(or(28, 36)),
      color: INK,
      align: 'center',
      x: x - u(65),
      y: u(or(98, 87)),
      width: u(130),
      height: u(36),
    }),
  ] as const
}

/** The older home: one strip with all that there is to do, and the ways to everything else. */
export const static_main_view = layout((v) => {
  const u = sized(v, 0.72)
  const or = butOn(v)
  // The scale of the tools, with its own factor for phones. What has to line up with a tool goes
  // through this even outside `tool`: the refresh picture at 600 lies on `btnFlush`, which is
  // place 4 and so at 80 + 4 * 130.
  const tools = sized(v, 0.72, TOOLS)
  // The size of one card. Both measures differ by the same factor, 455 / 650 = 581 / 830 = 0.7, so
  // a card keeps its shape. Change them together.
  const cell = { width: v(455, 650), height: v(581, 830) }
  // Free space over each card in the strip. It moves the card down in its cell and is also added
  // to `rows`, so that `FitBox` is told the height of card and space together. Both places have to
  // use the same value.
  const above = v(SWING.wide, SWING.pad)
  /** Words are larger on phones, and so is what is around them. */
  const dot = v(48, 62, 66)
  // Shared by the red dot and the number on it so that they coincide. The picked numbers are the
  // middle of the dot, from which half its size is taken: with 574 and a dot of 48 the box starts
  // at 550. The number's font follows the dot too, Math.round(48 * 0.42) = 20.
  const unread = { x: v(574, 642, 586) - dot / 2, y: v(22, 30, 20) - dot / 2, width: dot, height: dot }
  // On phones the tip is centred over place 1, `btnCourse`: wayOf(1) is 278, and less half the
  // width of 280 that gives 138. The negative y lets it begin above the row.
  const tip = or({ x: u(260), y: u(-26), width: u(310) }, { x: wayOf(1) - 140, y: -20, width: 280 })
  // Places a picture without a label in the same row as the entries. On phones only `place` counts
  // and the four numbers are dropped; elsewhere it is the other way round, so callers give both.
  // `way(5, ...)` for `btnBigLive` is at 1180 before scaling, or at 80 + 5 * 198 = 1070 on phones.
  const way = (place: number, { x, y, width, height }: Record<'x' | 'y' | 'width' | 'height', number>) => ({
    x: or(u(x), wayOf(place)),
    y: or(u(y), WAY.y),
    anchorX: 0.5,
    anchorY: 0.5,
    width: or(u(width), WAY.size),
    height: or(u(height), WAY.size * 1.04),
  })
  // Only the offset of 60 is scaled, not `x`, so the icons stay 148 apart on every kind of screen.
  const icon = <const N extends string>(name: N, skin: string, x: number) =>
    image({
      var: name,
      runtime: ImageRunTime,
      skin,
      visible: false,
      x: x + u(60),
      y: u(60),
      anchorX: 0.5,
      anchorY: 0.5,
      width: or(u(120), 100),
      height: or(u(125), 104),
    })
  // Later nodes lie over earlier ones, so the order counts: the unread number follows its dot, and
  // the refresh picture follows `btnFlush`, ignoring the mouse so that clicks reach the button.
  // Boxes with `mouseThrough` let clicks on their empty parts go on to what lies behind.
  // `boxEnglish` starts half its width left of wayOf(6), which puts the middle of its picture on
  // place 6, where the bubble is centred as well. `btnHideTopRight` adds up the panel's margin and
  // width to stand just left of the panel.
  return view(
    stageOf(v),
    image({ skin: v('pages/background_new/bg_view_pc.jpg', 'pages/background_new/bg_view_ipad.jpg'), ...FULL }),
    box({ var: 'boxEffect', mouseEnabled: false, ...FULL }),

    // The child
    box(
      { x: u(30), y: u(26), width: u(1000), height: u(150), mouseThrough: true },
      image({
        var: 'imgPlayerPanel',
        skin: art('panel'),
        sizeGrid: gridOf('board'),
        width: v(740, 800),
        height: u(150),
      }),
      box(
        { x: u(18), y: u(16), width: u(110), height: u(110), mouseEnabled: false },
        circle({ renderType: 'mask', x: u(55), y: u(55), radius: u(55), fillColor: '#FFFFFF' }),
        image({
          var: 'imgHead',
          skin: 'pages/home/icon_head.png',
          width: u(110),
          height: u(110),
          centerX: 0,
          centerY: 0,
        }),
      ),
      box({ var: 'btnHead', x: u(10), y: u(6), width: u(330), height: u(130), mouseEnabled: true }),
      label({ var: 'labelUserName', text: '', font: FONT, fontSize: u(40), color: INK, x: u(148), y: u(46) }),
      box(
        { var: 'btnStar', x: or(u(360), 296), y: u(6), width: u(200), height: u(130), mouseEnabled: true },
        image({ skin: 'pages/home/icon_star.png', y: u(34), width: u(64), height: u(64) }),
        label({
          var: 'labelUserStar',
          text: '',
          font: 'Fredoka',
          fontSize: v(u(50), 42),
          color: INK,
          x: u(74),
          y: v(u(38), 43),
          // As far as the bell.
          width: v(190, 122, 148),
        }),
      ),
      image({
        var: 'img_message_notice',
        runtime: ImageRunTime,
        skin: 'pages/home/btn_list_msg.png',
        x: v(540, 600),
        y: u(70),
        anchorX: 0.5,
        anchorY: 0.5,
        width: or(u(84), 80),
        height: or(u(84), 80),
      }),
      image({
        var: 'small_hong',
        skin: 'game_res/game_homepage/page/red_dot.png',
        visible: false,
        mouseEnabled: false,
        ...unread,
      }),
      label({
        var: 'txt_xiaoxishu',
        text: '',
        font: 'Fredoka',
        fontSize: Math.round(dot * 0.42),
        color: '#FFFFFF',
        visible: false,
        ...unread,
        align: 'center',
        valign: 'middle',
        mouseEnabled: false,
      }),
      image({
        var: 'imgCharge',
        runtime: ImageRunTime,
        skin: art('charge'),
        visible: false,
        x: v(650, 730),
        y: u(70),
        anchorX: 0.5,
        anchorY: 0.5,
        width: or(u(84), 80),
        height: or(u(88), 84),
      }),
    ),
    box(
      { x: v(800, 840, 786), y: u(40), width: u(500), height: u(130), mouseThrough: true },
      box(
        { var: 'boxIcon', width: u(500), height: u(130), mouseThrough: true },
        icon('imgPayOrder', art('pay'), 0),
        icon('img_gift', '', 148),
        icon('imgActivityIcon', '', 296),
      ),
    ),
    label({
      var: 'txtVersion',
      text: '',
      font: FONT,
      fontSize: u(or(26, 34)),
      ...onLand,
      ...v({ left: u(90) }, { left: u(90) }, { right: 24 }),
      bottom: u(4),
    }),

    // The tools
    image(
      {
        var: 'imgFold',
        skin: art('panel'),
        sizeGrid: gridOf('board'),
        mouseThrough: false,
        right: u(30),
        y: u(or(26, 10)),
        width: tools(690),
        height: u(or(150, 182)),
      },
      ...tool(v, ['btnPublicity', 'textPublicity'], { text: '备案', icon: art('publicity'), place: 0 }),
      ...tool(v, ['btnSetting', 'textSetting'], { text: '设置', icon: 'pages/home/btn_list_set.png', place: 1 }),
      ...tool(v, ['btnCheck', 'textCheck'], { text: '检测', icon: 'pages/home/btn_list_check.png', place: 2 }),
      ...tool(v, ['btnEyeProtect', 'textEyeProtect'], { text: '护眼', icon: art('eyes'), place: 3 }),
      ...tool(v, ['btnFlush', 'textFlush'], { text: '刷新', icon: art('none'), place: 4 }),
      image({
        var: 'imgFlush',
        skin: 'pages/home/btn_list_fresh.png',
        mouseEnabled: false,
        x: tools(600),
        y: tools(or(56, 50)),
        anchorX: 0.5,
        anchorY: 0.5,
        width: tools(74),
        height: tools(74),
      }),
    ),
    image({
      var: 'btnHideTopRight',
      runtime: ImageRunTime,
      skin: art('fold'),
      right: u(30) + tools(690) + or(2, 4),
      y: u(100),
      anchorY: 0.5,
      width: or(u(84), 105),
      height: or(u(88), 110),
      visible: false,
    }),
    image({
      var: 'btnShowTopRight',
      runtime: ImageRunTime,
      skin: 'pages/home/btn_tool.png',
      right: u(40),
      y: u(100),
      anchorY: 0.5,
      width: u(120),
      height: u(120),
    }),

    // The strip
    box(
      { runtime: FitBox, room: { above: v(126, 190), below: v(206, 290), rows: cell.height + above } },
      list(
        { var: 'boxCards', ...FULL, hScrollBarSkin: '', repeatY: 1, repeatX: v(5, 4) },
        view({ x: v(20, 24), y: above, ...cell }),
      ),
    ),

    // The ways
    box(
      {
        centerX: 0,
        bottom: v(u(20), 44, 8),
        width: v(u(2000) * 0.97, u(2000), 1720),
        height: or(u(224), 190),
        mouseThrough: true,
      },
      ...entry(v, ['btnEvaluation', 'labelTest'], { text: '测评中心', icon: 'evaluation', place: 0 }),
      ...entry(v, ['btnCourse', 'labelCourse'], { text: '我的课程', icon: 'course', place: 1 }),
      ...entry(v, ['btnRecord', 'labelRecord'], { text: '录播课', icon: 'record', place: 2 }),
      ...entry(v, ['btnPlayGround', 'labelPlayGround'], { text: '游乐园', icon: 'park', place: 3 }),
      ...entry(v, ['btnMall', 'labelMall'], { text: '青栗商城', icon: 'mall', place: 4, visible: false }),
      ...entry(v, ['btnSprite', 'labelSprite'], { text: '精灵', icon: 'pet', place: 4, visible: false }),
      ...entry(v, ['btnCourseIntro', 'labelCourseIntro'], {
        text: '课程介绍',
        icon: 'course',
        place: 4,
        visible: false,
      }),
      image(
        {
          var: 'imgTip',
          skin: art('tip'),
          sizeGrid: gridOf('badge'),
          visible: false,
          ...tip,
          height: u(or(70, 86)),
        },
        label({
          text: '更多课程在这里',
          font: FONT,
          fontSize: u(or(34, 42)),
          color: INK,
          centerX: 0,
          centerY: u(-6),
        }),
      ),
      image({
        var: 'btnBigLive',
        runtime: ImageRunTime,
        skin: art('live'),
        visible: false,
        ...way(5, { x: 130 + 5 * 210, y: 100, width: 180, height: 186 }),
      }),
      image({
        var: 'imgIsNew',
        skin: art('new'),
        x: or(u(1080), wayOf(5) - 84),
        y: or(0, 14),
        width: u(90),
        height: u(56),
        visible: false,
      }),
      box(
        {
          var: 'boxEnglish',
          x: or(u(1290), wayOf(6) - u(95)),
          y: u(6),
          width: u(190),
          height: u(200),
          visible: false,
          mouseThrough: true,
        },
        image({
          var: 'imgEnglish',
          runtime: ImageRunTime,
          skin: 'pages/home/icon_en.png',
          x: u(95),
          y: or(u(128), 92),
          anchorX: 0.5,
          anchorY: 0.5,
          width: or(u(240), 218),
          height: or(u(236), 214),
        }),
      ),
      image({
        var: 'imgProgram',
        runtime: ImageRunTime,
        skin: 'pages/home/icon_code.png',
        visible: false,
        x: or(u(1606), wayOf(7)),
        y: or(u(128), 96),
        anchorX: 0.5,
        anchorY: 0.5,
        width: or(u(240), 218),
        height: or(u(236), 214),
      }),
      image(
        {
          var: 'imgBubble',
          runtime: ImageRunTime,
          skin: art('bubble'),
          sizeGrid: gridOf('badge'),
          visible: false,
          x: or(u(1385), wayOf(6)),
          y: or(u(28), 12),
          anchorX: 0.5,
          anchorY: 0.5,
          width: 240,
          height: or(u(80), 74),
        },
        label({ var: 'labelBubble', text: '', ...wordsOn('blue', v(22, 26, 29)), centerX: 0, centerY: u(or(-12, -6)) }),
      ),
      image({
        var: 'img_new',
        runtime: ImageRunTime,
        skin: art('new_home'),
        ...way(8, { x: 1840, y: 100, width: 170, height: 176 }),
      }),
    ),
    box({ var: 'activityIcon', width: u(100), height: u(100), visible: false }),
  )
})
