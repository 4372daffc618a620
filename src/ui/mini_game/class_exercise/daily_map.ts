/*
 * Lays out a long picture strip that slides sideways under fixed controls. Everything belonging to
 * the ground, from its pictures to the stones, the figure and the arrow, is a child of `pan`, so
 * it shares one set of coordinates and moves together. The back button, the difficulty button and
 * the tip are siblings of `pan` and keep their place on the screen. Positions and counts come from
 * `daily`, so a change there moves the page too.
 */
import { stretched } from '../../../component/look/controls'
import { veil } from '../../../component/look/note'
import { FULL } from '../../../component/look/page'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, panel, view } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { PAGE } from '../common_win/parts'
import { arrow, corner, toy, walker } from './parts'
import { daily } from './plans'
import { stone } from './spots'

/** Stones stand close on this way. */
const SMALLER = 0.76

/** What somebody says about the map; a tap anywhere ends it. */
const tip = () =>
  box(
    { var: 'tipBox', visible: false, ...FULL },
    image({ var: 'bogBg', ...veil }),
    box(
      { width: 1500, height: 560, centerX: 0, centerY: 0 },
      image({ ...stretched('board', 'white'), x: 400, width: 1100, height: 560 }),
      box({ var: 'tipSk', runtime: QoSkeleton, x: 230, y: 540, skeX: 0, skeY: 0 }),
      label({
        var: 'boxLab',
        text: '',
        x: 480,
        y: 50,
        width: 940,
        height: 310,
        wordWrap: true,
        leading: 20,
        font: FONT,
        fontSize: 54,
        color: INK,
        align: 'center',
        valign: 'middle',
      }),
      pressable('btnTipClose', '好的', { colour: 'green', x: 950, y: 440, width: 420, height: 160 }),
    ),
  )

/** The map of the daily practice, which a finger draws aside. */
export const daily_map = layout({
  // Children are listed from back to front: ground, toys, starting place, stones, figure, arrow,
  // and at the very end the tip, which has to cover the buttons. With a panel width of 1239 the
  // second picture starts at 1239 while the first reaches 1240, so neighbours overlap by one
  // pixel.
  pad: () =>
    view(
      { ...PAGE, coversStage: true },
      panel(
        { var: 'pan', direction: 'x', left: 0, right: 0, height: 1536, hScrollBarSkin: '', cuts: false },
        ...Array.from({ length: daily.panels }, (_, i) =>
          image({
            skin: `class_exercise/page/daily_map${i + 1}.png`,
            x: i * daily.panel.width,
            // No seam may be seen between two of them.
            width: daily.panel.width + 1,
            height: daily.panel.height,
          }),
        ),
        ...daily.toys.map(toy),
        image({ skin: 'class_exercise/page/img_born.png', x: 62, y: 760, width: 190, height: 220 }),
        box(
          { var: 'itemBox', width: 2048, height: 1536, mouseThrough: true },
          ...daily.spots.map((spot) => stone(spot, SMALLER)),
        ),
        walker(),
        arrow(),
      ),
      box({ var: 'boxS', mouseThrough: true, ...FULL }),
      corner('btnBack', 'back', { left: 50 }),
      pressable('btnDif', '难度', { colour: 'white', y: 114, centerX: 0, width: 400, height: 140, label: 'labDif' }),
      tip(),
    ),
})
