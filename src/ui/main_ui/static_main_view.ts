import { gridOf } from '../../component/look/controls'
import { FULL, sized, stageOf } from '../../component/look/page'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, circle, image, label, list, rect, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { SWING } from '../live_lesson/parts'

const art = (name: string) => `pages/main_ui/new_assets/${name}.png`

/** Words on the meadow, flowers and all. */
const onLand = { color: INK, stroke: 7, strokeColor: '#FFFFFF' }

/** A round picture with its name below. */
const entry = <const B extends string, const L extends string>(
  v: Pick,
  [button, said]: readonly [B, L],
  { text, icon, place, visible = true }: { text: string; icon: string; place: number; visible?: boolean },
) => {
  const u = sized(v, 0.7)
  const x = u(190 + place * 204)
  return [
    image({
      var: button,
      runtime: ImageRunTime,
      skin: art(icon),
      visible,
      x,
      y: u(84),
      anchorX: 0.5,
      anchorY: 0.5,
      width: u(150),
      height: u(156),
    }),
    label({
      var: said,
      text,
      font: FONT,
      fontSize: u(44),
      ...onLand,
      align: 'center',
      visible,
      x: x - u(100),
      y: u(168),
      width: u(200),
      height: u(50),
    }),
  ] as const
}

/** One of the tools in the upper right corner. */
const tool = <const B extends string, const L extends string>(
  v: Pick,
  [button, said]: readonly [B, L],
  { text, icon, place }: { text: string; icon: string; place: number },
) => {
  const u = sized(v, 0.72)
  const x = u(80 + place * 130)
  return [
    image(
      {
        var: button,
        runtime: ImageRunTime,
        skin: icon,
        x,
        y: u(56),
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
      fontSize: u(v(28, 28, 38)),
      color: INK,
      align: 'center',
      x: x - u(65),
      y: u(98),
      width: u(130),
      height: u(36),
    }),
  ] as const
}

/** The older home: one strip with all that there is to do, and the ways to everything else. */
export const static_main_view = layout((v) => {
  const u = sized(v, 0.72)
  const cell = { width: v(455, 650), height: v(581, 830) }
  const above = v(SWING.wide, SWING.pad)
  /** Words are larger on phones, and so is what is around them. */
  const dot = v(48, 62, 66)
  const unread = { x: v(574, 642, 586) - dot / 2, y: v(22, 30, 20) - dot / 2, width: dot, height: dot }
  const tip = v({ x: u(260), width: u(310) }, { x: u(260), width: u(310) }, { x: u(220), width: u(390) })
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
      width: u(120),
      height: u(125),
    })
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
        { var: 'btnStar', x: v(u(360), u(360), 296), y: u(6), width: u(200), height: u(130), mouseEnabled: true },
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
          width: v(190, 122, 155),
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
        width: u(84),
        height: u(84),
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
        width: u(84),
        height: u(88),
      }),
    ),
    box(
      { x: v(800, 840), y: u(40), width: u(500), height: u(130), mouseThrough: true },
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
      fontSize: u(v(26, 26, 34)),
      ...onLand,
      left: u(90),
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
        y: u(v(26, 26, 10)),
        width: u(690),
        height: u(v(150, 150, 172)),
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
        x: u(600),
        y: u(56),
        anchorX: 0.5,
        anchorY: 0.5,
        width: u(74),
        height: u(74),
      }),
    ),
    image({
      var: 'btnHideTopRight',
      runtime: ImageRunTime,
      skin: art('fold'),
      right: u(722),
      y: u(100),
      anchorY: 0.5,
      width: v(u(84), u(84), 105),
      height: v(u(88), u(88), 110),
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
      { centerX: 0, bottom: v(u(20), 44), width: u(2000) * v(0.97, 1), height: u(224), mouseThrough: true },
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
          x: tip.x,
          y: u(-26),
          width: tip.width,
          height: u(70),
        },
        label({
          text: '更多课程在这里',
          font: FONT,
          fontSize: u(v(34, 34, 42)),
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
        x: u(130 + 5 * 210),
        y: u(100),
        anchorX: 0.5,
        anchorY: 0.5,
        width: u(180),
        height: u(186),
      }),
      image({ var: 'imgIsNew', skin: art('new'), x: u(1080), y: 0, width: u(90), height: u(56), visible: false }),
      box(
        { var: 'boxEnglish', x: u(1290), y: u(6), width: u(190), height: u(200), visible: false, mouseThrough: true },
        image({
          var: 'imgEnglish',
          runtime: ImageRunTime,
          skin: 'pages/home/icon_en.png',
          x: u(95),
          y: u(128),
          anchorX: 0.5,
          anchorY: 0.5,
          width: u(240),
          height: u(236),
        }),
      ),
      image({
        var: 'imgProgram',
        runtime: ImageRunTime,
        skin: 'pages/home/icon_code.png',
        visible: false,
        x: u(1606),
        y: u(128),
        anchorX: 0.5,
        anchorY: 0.5,
        width: u(240),
        height: u(236),
      }),
      image(
        {
          var: 'imgBubble',
          runtime: ImageRunTime,
          skin: art('bubble'),
          sizeGrid: gridOf('badge'),
          visible: false,
          x: u(1385),
          y: v(u(28), u(28), 4),
          anchorX: 0.5,
          anchorY: 0.5,
          width: 240,
          height: v(u(80), u(80), 86),
        },
        label({ var: 'labelBubble', text: '', ...wordsOn('blue', v(22, 26, 29)), centerX: 0, centerY: u(-12) }),
      ),
      image({
        var: 'img_new',
        runtime: ImageRunTime,
        skin: art('new_home'),
        x: u(1840),
        y: u(100),
        anchorX: 0.5,
        anchorY: 0.5,
        width: u(170),
        height: u(176),
      }),
    ),
    box({ var: 'activityIcon', width: u(100), height: u(100), visible: false }),
  )
})
