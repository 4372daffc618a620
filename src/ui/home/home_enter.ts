/*
 * Builds the home's tree of nodes from the back to the front: sky, drifting clouds, three empty
 * holders for the tabs' pages, then the tab bar, header and tools. Where zOrder is equal the order
 * of the children decides what covers what. So box_enter, listed before the pages, lies beneath
 * them on wide screens, where it has 0, and above them on pads, where it has 1. The parts below
 * take the same picker and return one node each.
 */
import { gridOf } from '../../component/look/controls'
import { FULL, stageOf } from '../../component/look/page'
import { layout, type Pick } from '../../core/layout/layout'
import { box, circle, image, label, list, rect, view } from '../../core/layout/makers'
import { boxRunTime } from '../../runtime/boxRunTime'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { QoSkeleton } from '../../runtime/QoSkeleton'

/**
 * Skin and grid belong together: the grid keeps the corners whole while the picture is stretched
 * to the height of the tools.
 */
const BOARD = { skin: 'pages/home/bg_1.png', sizeGrid: gridOf('board') }

/**
 * The home page. On pads the icons lie over the tabs' pages and the header over everything; on wide screens both lie
 * lower, so that a card may pass over them.
 */
export const home_enter = layout((v) =>
  view(
    { ...stageOf(v), coversStage: true },
    sky(v),
    clouds(v),
    box({
      var: 'box_enter',
      top: v(45, 60),
      right: v(65, 60),
      width: v(800, 700),
      height: v(100, 130),
      mouseThrough: true,
      zOrder: v(0, 1),
    }),
    // Each gets its tab's page when that is first shown.
    view({ var: 'page_advice', ...FULL }),
    view({ var: 'page_class', ...FULL }),
    view({ var: 'page_study', ...FULL }),
    box({ var: 'box_tab', centerX: 0, bottom: v(22, 54), height: v(160, 210), zOrder: v(0, 1) }),
    header(v),
    tools(v),
    image({ var: 'img_new', right: 0, bottom: 0, width: v(80, 100), height: v(80, 100), zOrder: v(0, 1) }),
    label({
      var: 'txtVersion',
      text: '版本号：------',
      left: 200,
      bottom: v(12, 40),
      fontSize: v(18, 22, 24),
      color: '#FFFFFF',
      zOrder: v(0, 1),
    }),
  ),
)

/**
 * The grass comes after the hills to cover their lower edge: on wide screens the hills span 90 to
 * 280 from the bottom and the grass 0 to 200, on pads 140 to 420 and -4 to 290. Keep such an
 * overlap when changing either. The sprite belongs to this picture and so lies behind the pages
 * too; its box of 200 shrinks to about 131 on wide screens.
 */
const sky = (v: Pick) =>
  image(
    { var: 'bg_sky', skin: 'pages/home/bg_sky.png', sizeGrid: '1,2,0,2', ...FULL },
    still(v, 0.1, v(0.135, 0.118), 218, 137),
    still(v, v(0.56, 0.612), 0.045, 146, 91),
    still(v, 0.78, 0.2, 182, 114),
    image({ skin: 'pages/home/bg_hills.png', left: 0, right: 0, bottom: v(90, 140), height: v(190, 280) }),
    image({
      skin: v('pages/home/bg_grass_pc.png', 'pages/home/bg_grass.png'),
      left: 0,
      right: 0,
      bottom: v(0, -4),
      height: v(200, 294),
    }),
    image(
      {
        var: 'img_sprite',
        width: 200,
        height: 200,
        right: v(88, 58),
        bottom: v(17, 28),
        scaleX: v(0.657, 1),
        scaleY: v(0.657, 1),
      },
      box({ runtime: QoSkeleton, url: 'pages/home/sprite.sk', bLoop: true, curAniName: 'greet', skeX: 0, skeY: 0 }),
    ),
  )

/** A cloud that stays where it is, at a share of the stage. */
const still = (v: Pick, x: number, y: number, width: number, height: number) =>
  image({ skin: 'pages/home/bg_cloud.png', x: x * v(1920, 2048), y: y * v(1000, 1536), width, height, alpha: 0.9 })

/**
 * Hidden at first, and apart from the clouds of the sky, which have a fixed place. These three are
 * given only a vertical one, so their x has to come from whoever shows them. The box fills its
 * parent, and mouseThrough keeps its empty area from swallowing taps.
 */
const clouds = (v: Pick) =>
  box(
    { var: 'box_cloud', visible: false, mouseThrough: true, ...FULL },
    image({ var: 'img_ballon', skin: 'pages/home/bg_circle.png', top: 213, width: v(120, 180), height: v(200, 300) }),
    image({ var: 'img_cloud_1', skin: 'pages/home/bg_cloud.png', top: 560, width: v(102, 152), height: v(72, 108) }),
    image({ var: 'img_cloud_2', skin: 'pages/home/bg_cloud.png', bottom: 502, width: v(102, 152), height: v(78, 108) }),
  )

/**
 * Laid out at the pad's size; wide screens scale the whole box, so 515 by 150 takes up 412 by 120
 * there. On pads its zOrder of 2 beats the 1 of the tab bar and the tools. The star and the score
 * share y 76 and height 48 to stand on one line. The round mask has to match its frame: radius 65
 * around 65, 65 just fills 130 by 130, so change them together.
 */
const header = (v: Pick) =>
  box(
    {
      var: 'box_head',
      width: 515,
      height: 150,
      left: v(50, 60),
      bottom: v(35, 80),
      scaleX: v(0.8, 1),
      scaleY: v(0.8, 1),
      mouseThrough: true,
      zOrder: v(0, 2),
    },
    image({ var: 'head_bg', skin: 'pages/home/bg_head.png', sizeGrid: '0,70,0,160', width: 410, height: 150 }),
    image({ var: 'icon_star', skin: 'pages/home/icon_star.png', x: 150, y: 76, width: 48, height: 48 }),
    image({ var: 'icon_pay', skin: 'pages/home/img_playerIcon.png', x: 318, y: 76, visible: false }),
    label({
      var: 'lab_name',
      x: 154,
      y: 30,
      width: 178,
      height: 41,
      fontSize: 36,
      font: 'HuaKang',
      color: '#FFFFFF',
      valign: 'middle',
    }),
    label({
      var: 'lab_score',
      text: '12689',
      x: 204,
      y: 76,
      height: 48,
      fontSize: v(30, 30, 36),
      font: 'HuaKang',
      color: '#FFE02D',
      valign: 'middle',
    }),
    box(
      { var: 'head_frame', x: 10, y: 8, width: 130, height: 130 },
      circle({ renderType: 'mask', x: 65, y: 65, radius: 65, fillColor: '#FFFFFF' }),
      image({
        var: 'img_head',
        skin: 'pages/home/icon_head.png',
        width: 130,
        height: 130,
        centerX: 0,
        centerY: 0,
        anchorX: 0.5,
        anchorY: 0.5,
      }),
    ),
  )

/**
 * The list's height is made for four cells of 96 with their gaps: 4 * 96 + 3 * 19 = 441 on wide
 * screens, 4 * 96 + 3 * 34 = 486 on pads. It ends at 581 or 636, a little above the fold button,
 * which begins at 590 or 648. A fifth visible cell would need a taller box. The hit areas are
 * larger than the pictures, to be easier to tap.
 */
const tools = (v: Pick) =>
  box(
    {
      var: 'box_tools',
      x: v(1751, 1861, 1740),
      top: v(39, 48, 24),
      width: 135,
      height: v(670, 728),
      scaleX: v(0.8, 1, 1),
      scaleY: v(0.8, 1, 1),
      visible: false,
      zOrder: v(0, 1),
    },
    image({ var: 'tools_bg', ...BOARD, width: 135, top: 0, bottom: 0 }),
    image(
      { var: 'img_all', runtime: ImageRunTime, skin: 'pages/home/btn_list_all.png', top: v(20, 35), centerX: 0 },
      rect({ renderType: 'hit', x: -30, y: -20, width: 135, height: 110 }),
    ),
    image({ skin: 'pages/home/img_line.png', width: 60, height: 2, centerX: 0, y: v(111, 128) }),
    list(
      {
        var: 'list_tool',
        centerX: 0,
        top: v(140, 150),
        width: 98,
        height: v(441, 486),
        repeatX: 1,
        spaceY: v(19, 34),
      },
      box(
        { width: 98, height: 96 },
        box(
          { runtime: boxRunTime, x: 49, y: 48, width: 98, height: 96 },
          image({ var: 'icon', skin: 'pages/home/btn_list_fresh.png', x: 49, y: 33, anchorX: 0.5, anchorY: 0.5 }),
          label({ var: 'text', text: '刷新', fontSize: v(24, 24, 32), color: '#4D4D4D', centerX: 0, y: 68 }),
        ),
      ),
    ),
    box(
      { var: 'btn_fold', width: 100, height: v(60, 70), centerX: 0, bottom: v(20, 10) },
      image({ skin: 'pages/home/btn_list_arrow.png', centerX: 0, centerY: 0 }),
      rect({ renderType: 'hit', x: -17, y: -10, width: 134, height: 90 }),
    ),
  )
