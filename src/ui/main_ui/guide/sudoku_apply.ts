/*
 * Builds a pad scene in which a tall poster scrolls inside a panel while a bar with the apply
 * button stays fixed at the bottom. Play button, code and save button are children of the poster's
 * box and scroll along with it. Bar and back button come after the panel, so they are drawn over
 * it.
 */
import { gridOf } from '../../../component/look/controls'
import { asPad } from '../../../component/look/note'
import { back, FULL } from '../../../component/look/page'
import { pressable } from '../../../component/look/pressable'
import { layout } from '../../../core/layout/layout'
import { box, image, panel, scene } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'

const art = (name: string) => `pages/main_ui/sodoku/${name}.png`
/**
 * Taller than the scene's 1536, which is why it needs the panel. The size is used for the box as
 * well as the picture, and both must agree for the whole poster to be reached.
 */
const POSTER = { width: 2048, height: 2500 }
/** What is seen of the bar below the poster. Its lower corners lie beyond the stage's edge. */
const BAR = 196

/** A poster for the sudoku tournament, which one scrolls through, over the button that leads there. */
export const sudoku_apply = layout({
  // The bar is 276 high and hangs 80 below the edge, which leaves 196 in sight. Its button is
  // centred on y 106 and 180 high, so it spans 16 to 196 and ends just at the edge.
  pad: () =>
    scene(
      { width: 2048, height: 1536, top: 0, bottom: 0, left: 0, right: 0 },
      panel(
        { var: 'pan', direction: 'y', vScrollBarSkin: '', ...FULL },
        box(
          { var: 'imgBox', ...POSTER, mouseThrough: true },
          image({ skin: art('poster'), ...POSTER }),
          image({
            var: 'btnPlayVedio',
            runtime: ImageRunTime,
            skin: art('img_play'),
            x: 1024,
            y: 1010,
            anchorX: 0.5,
            anchorY: 0.5,
            width: 220,
            height: 220,
          }),
          image({ var: 'img_code', skin: art('img_code'), x: 884, y: 1760, width: 280, height: 280 }),
          pressable('btnSave', '保存图片', { colour: 'blue', x: 1480, y: 1900, width: 420, height: 150 }),
        ),
      ),
      image(
        {
          var: 'img_Buttom',
          skin: art('img_Buttom'),
          sizeGrid: gridOf('board'),
          left: 0,
          right: 0,
          bottom: -80,
          height: BAR + 80,
        },
        image({
          var: 'btnApply',
          final: true,
          runtime: ImageRunTime,
          skin: art('img_wait'),
          centerX: 0,
          y: 106,
          anchorX: 0.5,
          anchorY: 0.5,
          width: 606,
          height: 180,
        }),
      ),
      back(asPad, 'btnBack'),
    ),
})
