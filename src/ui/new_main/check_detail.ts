/*
 * Builds the dialog that lists failed device checks, each with advice, above a button for help and
 * one for checking again. The rows are made by one helper, which places them by their number times
 * ROWS.step: the last starts at 4 * 121 = 484 and ends at 594, within the 600 of box_detail. The
 * row for course material starts hidden, and its advice includes the hotline if the settings have
 * one when the builder runs. Both helpers, answer and row, are consts declared below, so the
 * builder must not run before the module has loaded.
 */
import { settings } from '../../common/settings'
import { gridOf } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { FULL, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'

/**
 * Besides the fixed pictures, row passes its own name here: box_net is both the row's var and its
 * picture, box_net.png. Renaming a row therefore means renaming its picture too.
 */
const art = (name: string) => `pages/new_main/dialog/${name}.png`

/** Where the first row stands, and how far the next is if all five are shown. */
const ROWS = { y: 245, step: 121 }

/** What was wrong at the last check of the device. The page turns the rows of what works green. */
export const check_detail = layout((v) =>
  view(
    stageOf(v),
    image(veil),
    box(
      {
        var: 'mBox',
        runtime: FitBox,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        centerY: 0,
        width: 1427,
        height: 1087,
        scaleX: v(0.8, 1.12),
        scaleY: v(0.8, 1.12),
      },
      image({ name: 'bg', skin: art('bg_dialog'), sizeGrid: gridOf('board'), ...FULL }),
      image({ skin: art('koala'), x: 176, y: 12, width: 236, height: 236 }),
      image(
        { var: 'img_title', skin: art('icon_warn'), x: 424, y: 88, width: 84, height: 84 },
        label({
          var: 'lab_title',
          text: '上一次设备检测不通过，将影响课堂体验',
          font: FONT,
          fontSize: 70,
          leading: 8,
          color: INK,
          x: 108,
          width: 712,
          centerY: 0,
          wordWrap: true,
        }),
      ),
      box(
        { var: 'box_detail', x: 122, y: ROWS.y, width: 1184, height: 600 },
        row(v, 'box_net', 0, '网络没有连接', '检查网络是否打开或网络连接是否有问题'),
        row(v, 'box_camera', 1, '摄像头不正常', '检查镜头上是否有异物或到更明亮的地方检测'),
        row(v, 'box_spk', 2, '扬声器不正常', '请关闭静音模式并调高音量；如有耳机可更换或脱下耳机重试'),
        row(v, 'box_mic', 3, '麦克风不正常', '靠近麦克风些说话；检查麦克风是否有异物堵塞'),
        row(
          v,
          'box_course',
          4,
          '课件加载不正常',
          settings.hotline ? `联系客服处理：${settings.hotline}` : '联系客服处理',
          false,
        ),
      ),
      pressable('btn_kefu', '在线咨询', { colour: 'white', skin: art('img_btn2'), ...answer, x: 513 }),
      pressable('btn_retest', '重新检测', { colour: 'orange', skin: art('img_btn1'), ...answer, x: 914 }),
      image({
        var: 'btn_close',
        runtime: ImageRunTime,
        skin: art('btn_close'),
        x: 1400,
        y: 34,
        width: 130,
        height: 130,
      }),
    ),
  ),
)

/**
 * Shared by the two buttons, which add their own x. Those are 914 - 513 = 401 apart, so a width of
 * 380 leaves 21 between them, and anything above 401 would make them overlap.
 */
const answer = { y: 960, width: 380, height: 140 }

/** The page makes the rows higher where there are four of them. */
const row = <const N extends string>(v: Pick, name: N, place: number, what: string, advice: string, visible = true) =>
  box(
    { var: name, y: place * ROWS.step, width: 1184, height: 110, visible },
    image({ name: 'img_bg', skin: art('bg_red'), sizeGrid: gridOf('row'), ...FULL }),
    image({ skin: art(name), x: 24, centerY: -4, width: 86, height: 86 }),
    image({ name: 'img_icon', skin: art('icon_error'), x: 90, centerY: 28, width: 50, height: 50 }),
    label({ name: 'lab_name', text: what, font: FONT, fontSize: v(42, 48, 48), color: INK, x: 156, centerY: 0 }),
    label({
      name: 'lab_des',
      text: advice,
      font: FONT,
      fontSize: v(38, 46, 50),
      leading: 2,
      color: '#CF3B3B',
      x: 490,
      width: 676,
      top: 0,
      bottom: 0,
      wordWrap: true,
      valign: 'middle',
    }),
  )
