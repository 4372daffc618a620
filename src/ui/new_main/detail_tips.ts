/*
 * Builds a picture viewer with arrows, a page number, a close button and a play button that starts
 * hidden. Places inside box_preImg count from its top left corner, so the arrows at 1036 lie below
 * the picture, which is 898 high. The box is raised by 60 to leave them more room.
 */
import { gridOf } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { FULL } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

/**
 * Serves both the box and the mask inside the picture; if the two differed, the rounded corners
 * would no longer meet the picture's own.
 */
const SIZE = { width: 1524, height: 898 }
const art = (name: string) => `pages/new_main/page/${name}.png`
/**
 * For these buttons x and y mean the middle: 762 and 449 of btn_play are half of SIZE, and the
 * arrows at 562 and 962 lie 200 to either side. It is spread first, so that btn_play's own 240
 * replaces the 160.
 */
const button = { runtime: ImageRunTime, width: 160, height: 160 }

/** Always shown as pads do; the page makes it smaller on wide screens. */
export const detail_tips = layout({
  pad: () =>
    view(
      { width: 2048, height: 1536, ...FULL },
      image(veil),
      box(
        { var: 'box_preImg', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: -60, ...SIZE },
        image({
          skin: 'pages/main_ui/new_detail/img_board.png',
          sizeGrid: gridOf('board'),
          left: -32,
          right: -32,
          top: -32,
          bottom: -36,
        }),
        image(
          { var: 'preImg', ...FULL },
          image({
            renderType: 'mask',
            skin: 'pages/main_ui/new_detail/img_round.png',
            sizeGrid: '40,40,40,40',
            ...SIZE,
          }),
        ),
        image({ ...button, var: 'btn_left', skin: art('2'), x: 562, y: 1036 }),
        label({
          var: 'lab_page',
          text: '1/8',
          font: 'HuaKang',
          fontSize: 56,
          color: '#FFFFFF',
          align: 'center',
          valign: 'middle',
          centerX: 0,
          y: 996,
          width: 240,
          height: 80,
        }),
        image({ ...button, var: 'btn_right', skin: art('1'), x: 962, y: 1036 }),
        image({ ...button, var: 'btn_preClose', skin: art('3'), x: 1516, y: 8 }),
        image({
          ...button,
          var: 'btn_play',
          skin: art('img_8_2'),
          x: 762,
          y: 449,
          width: 240,
          height: 240,
          visible: false,
        }),
      ),
    ),
})
