/*
 * Lays out a page for reading the picture of a letter: a panel along `y` holds it, with a close
 * button and two buttons for saving and sharing. Values picked by `v` in different places have to
 * change together: where the buttons form a row below, the panel keeps 140 free for it, and where
 * they stand aside it keeps none.
 */
import { stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, button, image, label, panel, view } from '../../core/layout/makers'
import { button_runTime } from '../../runtime/button_runTime'
import { feast } from './parts'

/**
 * Gives `pages/new_main/dialog/btn_close.png` for `btn_close`; these pictures do not come through
 * `art`.
 */
const dialog = (name: string) => `pages/new_main/dialog/${name}.png`

/** The letter as large as the screen allows. On phones its buttons stand beside it, so that more of it is seen. */
export const upgrade_letter = layout((v: Pick) => {
  const scale = v(0.7, 1)
  const paper = v(1220, 1240, 1600)
  // Wider than the paper by 20, 40 and 40. The paper is centred at `frame / 2`, so 1220 in 1240
  // leaves 10 on both sides.
  const frame = v(1240, 1280, 1640)
  // In the third form the box spans 850 to 1250 from the middle, which clears the frame, whose
  // half is 820.
  const answers = v(
    { width: 760, height: 120, centerX: 0, bottom: 0 },
    { width: 760, height: 120, centerX: 0, bottom: 0 },
    { width: 400, height: 270, centerX: 1050, bottom: 50 },
  )
  const size = { width: 340, height: 116 }
  // Must list its forms in the order of `answers`. 190 and 570 lie evenly about 380, the middle of
  // the 760 wide row; in the third form `share` at 60 stands above `save` at 210.
  const [save, share] = v(
    [
      { x: 190, y: 60 },
      { x: 570, y: 60 },
    ],
    [
      { x: 190, y: 60 },
      { x: 570, y: 60 },
    ],
    [
      { x: 200, y: 210 },
      { x: 200, y: 60 },
    ],
  )
  return view(
    stageOf(v),
    image(feast),
    box(
      {
        width: v(1300, 1300, 1600),
        top: v(50, 60, 40),
        bottom: v(30, 80, 40),
        centerX: 0,
        scaleX: scale,
        scaleY: scale,
      },
      label({
        var: 'lab_load',
        text: '加载中...',
        font: FONT,
        fontSize: 48,
        color: '#FFFFFF',
        centerX: 0,
        centerY: -60,
        visible: false,
      }),
      panel(
        {
          var: 'panel',
          direction: 'y',
          width: frame,
          centerX: 0,
          top: v(20, 30, 0),
          bottom: v(140, 140, 0),
        },
        image({ var: 'img_letter', anchorX: 0.5, x: frame / 2, width: paper, height: v(1400, 1400, 1800) }),
      ),
      button({
        var: 'btn_close',
        runtime: button_runTime,
        stateNum: 1,
        skin: dialog('btn_close'),
        width: 110,
        height: 110,
        centerX: v(620, 630, 791),
        top: v(-35, -20),
      }),
      box(
        { var: 'box', ...answers },
        pressable('btn_save', '保存图片', {
          colour: 'white',
          skin: dialog('img_btn3'),
          fontSize: 42,
          ...size,
          ...save,
        }),
        pressable('btn_share', '立即分享', {
          colour: 'orange',
          skin: dialog('img_btn1'),
          fontSize: 42,
          ...size,
          ...share,
        }),
      ),
    ),
  )
})
