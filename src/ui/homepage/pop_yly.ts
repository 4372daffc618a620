/*
 * Draws a board with two prizes over a veil, with one button to leave and one to go on. Veil and
 * board both start at alpha 0, so nothing of them shows until other code brings them in. The
 * prizes come from one helper that names the picture and its words separately; their middles, 377
 * and 801, lie 212 to either side of 589, the middle of the 1178 wide board. The helper is a const
 * declared below the layout, so the layout's callback must not run before the module has been
 * evaluated.
 */
import { gridOf } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'

/**
 * Set on the words of a prize, the only label that is made directly here.
 */
const FONT = 'HuaKangw9'
const art = (name: string) => `pages/main_ui/assets/${name}.png`

/** What a lesson has won in the playground. It drops in from above. */
export const pop_yly = layout((v) =>
  view(
    stageOf(v),
    image({ ...veil, var: 'img_bg', alpha: 0 }),
    box(
      {
        var: 'box_board',
        runtime: FitBox,
        width: 1178,
        height: 881,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        y: v(-422, -569),
        scaleX: v(0.8, 1.1),
        scaleY: v(0.8, 1.1),
        alpha: 0,
      },
      image({ skin: art('ylyl'), centerX: 0, centerY: 0, width: 1300, height: 1300 }),
      image({ skin: art('ylyc'), sizeGrid: gridOf('board'), x: 85, y: 110, width: 1008, height: 720 }),
      image({ skin: art('ylyt'), centerX: 0, y: 22, width: 620, height: 180 }),
      prize('pkImg', 'pkLab', 'pk', 'pk挑战券一张', 377),
      prize('spImg', 'spLab', 'xp', '探险营地碎片一块', 801),
      pressable('btnExit', '先收下了', { colour: 'white', skin: art('btn1'), x: 365, y: 712, width: 380, height: 136 }),
      pressable('btnInto', '立即前往', {
        colour: 'orange',
        skin: art('btn_1'),
        x: 800,
        y: 708,
        width: 470,
        height: 160,
      }),
      image({ skin: art('yly_mascot'), x: 1030, y: 640, width: 220, height: 220 }),
    ),
  ),
)

/** One thing that was won, in rays of light. */
const prize = <const B extends string, const L extends string>(
  name: B,
  words: L,
  icon: string,
  text: string,
  x: number,
) =>
  image(
    { var: name, skin: art('img_light'), x, y: 372, width: 440, height: 440, anchorX: 0.5, anchorY: 0.5 },
    image({ skin: art(icon), centerX: 0, centerY: 0, width: 290, height: 290 }),
    label({ var: words, text, centerX: 0, y: 384, font: FONT, fontSize: 50, color: '#36515B' }),
  )
