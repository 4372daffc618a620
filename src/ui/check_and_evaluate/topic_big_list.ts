/*
 * Lays out a sheet that waits below the stage, with a panel to fill, a notice for when there is
 * nothing, two arrows and a tab. A layer over the whole stage lies behind it and catches presses
 * beside the sheet.
 */
import { gridOf, stretched } from '../../component/look/controls'
import { FULL, stageOf } from '../../component/look/page'
import { again } from '../../component/look/pressable'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, panel, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { art } from './parts'

/** A sheet that slides up from below, with all topics by month. */
export const topic_big_list = layout((v) => {
  // Any name but `imgLeft` gets the right arrow's picture. The place is spread last, so it can
  // override the values before it.
  const arrow = <const N extends string>(name: N, place: object) =>
    image({
      var: name,
      runtime: ImageRunTime,
      skin: `pages/main_ui/assets/${name === 'imgLeft' ? 'img_left' : 'img_right'}.png`,
      y: 200,
      width: 84,
      height: 84,
      visible: v(true, false),
      ...place,
    })
  // The body starts out of view: its upper edge is at the stage's lower edge on a pad, and 547 -
  // 387 = 160 below it on wide screens. Raising `bottom` to 0 brings it in. The background reaches
  // 40 beyond the sides and 90 below, which keeps those round corners out of sight.
  return view(
    stageOf(v),
    box({ var: '_btnDownAll', mouseEnabled: true, ...FULL }),
    box(
      { var: '_boxAllTest', left: 0, right: 0, bottom: -547, height: v(387, 547) },
      image({
        skin: art('bg'),
        sizeGrid: gridOf('board'),
        left: -40,
        right: -40,
        top: 0,
        bottom: -90,
        mouseThrough: false,
      }),
      panel({ var: 'ssdd', left: 0, right: 0, y: 0, height: v(387, 547), hScrollBarSkin: '' }),
      box(
        { var: 'boxNothing', visible: false, centerX: 0, centerY: 0, width: v(900, 1260), height: v(240, 336) },
        label({ var: 'labNothing', text: '这里还没有专题哦', font: FONT, fontSize: v(48, 66), color: INK, centerX: 0 }),
        again('btnAgain', { centerX: 0, y: v(170, 238), width: v(300, 420), height: v(110, 154) }),
      ),
      arrow('imgLeft', { x: 60 }),
      arrow('imgRight', { right: 18 }),
      // Its tab, across the upper edge.
      box(
        { centerX: 0, y: v(-52, -72), width: v(200, 280), height: v(76, 106) },
        image({ ...stretched('button', 'blue'), ...FULL }),
        label({ text: '全部', ...wordsOn('blue', v(38, 54)), centerX: 0, centerY: -4 }),
      ),
    ),
  )
})
