/*
 * Lays out a window on a veil: a board of 1050 by 973 kept in the middle of the stage, with its
 * pictures, text and buttons as children, so that they scale along with it. Only the picture
 * `titleImg` starts visible; whoever opens the window shows the other parts by name. `titleImg`
 * and `titleLongImg` overlap, so one has to be hidden when the other is shown.
 */
import { stretched } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'

const art = (name: string) => `pages/main_ui/assets/${name}.png`
/**
 * The anchors put a picture's middle at x 525, half the board's 1050, and it shrinks about that
 * point. The square one, 900 by 850, shows as 720 by 680 and spans y 18 to 698, above the text
 * centred at 776. The wide one shows as 1064 by 600, 7 past the board on either side.
 */
const picture = { anchorX: 0.5, anchorY: 0.5, x: 525, scaleX: 0.8, scaleY: 0.8 }

/** An activity: a square picture or a wide one, and below it perhaps a text and a button, all on one board. */
export const activity_pop = layout((v) =>
  view(
    stageOf(v),
    image(veil),
    box(
      {
        var: 'box_board',
        runtime: FitBox,
        width: 1050,
        height: 973,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        centerY: 0,
        scaleX: v(0.82, 1.15),
        scaleY: v(0.82, 1.15),
      },
      image({ var: 'img_board', ...stretched('board', 'white'), centerX: 0, width: 1050, height: 973, visible: false }),
      image({ var: 'titleImg', ...picture, y: 358, width: 900, height: 850 }),
      image({ var: 'titleLongImg', ...picture, y: 400, width: 1330, height: 750, visible: false }),
      label({
        var: 'lab_content',
        anchorX: 0.5,
        anchorY: 0.5,
        x: 525,
        y: 776,
        width: 800,
        wordWrap: true,
        leading: 10,
        fontSize: 50,
        font: FONT,
        color: INK,
        align: 'center',
        visible: false,
      }),
      pressable('btnOk', '立即查看', {
        colour: 'orange',
        skin: art('img_chakan'),
        label: 'lab_chakan',
        x: 525,
        y: 915,
        width: 480,
        height: 160,
        visible: false,
      }),
      image({
        var: 'btnClose',
        runtime: ImageRunTime,
        skin: art('img_close3'),
        x: 886,
        y: 26,
        width: 120,
        height: 120,
        visible: false,
      }),
    ),
  ),
)
