/*
 * Builds the layout for two games that differ only in whether the row of pictures is above or
 * below the fifth one. The row stands still, while `moveBox` holds the frame, the fifth picture,
 * the arrows and the stars, so moving that one box carries them all along.
 */
import { stretched } from '../../../component/look/controls'
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { ImageNoCursirRunTime } from '../../../runtime/ImageRunTime'
import { figure, game, judgeButton, page, spine } from './parts'

/**
 * Middles of the row's pictures. `moveBox` is anchored at its own middle, so giving it one of
 * these as x sets the frame round that picture.
 */
const PLACES = [409, 754, 1099, 1437]
const MIDDLE = { anchorX: 0.5, anchorY: 0.5 }
const CARD = { width: 300, height: 310 }
const PICTURE = { width: 262, height: 262, ...MIDDLE }
/** The middles of the two pictures in the frame. */
const [UPPER, LOWER] = [171, 485]

const arrow = <const N extends string>(name: N, x: number, y: number, scaleX: number) =>
  image({
    var: name,
    runtime: ImageNoCursirRunTime,
    skin: page('gc12_jt'),
    x,
    y,
    width: 130,
    height: 136,
    scaleX,
  })

/** A row of four pictures, and a frame that has a fifth above or below them. */
export const frameScene = (isRowAbove: boolean) => {
  // With the row above, its pictures are at 488 + 171 = 659 and the fifth at 488 + 485 = 973;
  // otherwise the two heights change places.
  const [own, other] = isRowAbove ? [LOWER, UPPER] : [UPPER, LOWER]
  const card = { ...stretched('board', 'white'), ...CARD, ...MIDDLE }
  return layout({
    pad: () =>
      game(
        'gc12_pic_bj.png',
        // With the frame's arrows, which may touch the screen's edge.
        [114, 485, 1618, 665],
        ...PLACES.map((x) => image({ ...card, x, y: 488 + other })),
        box(
          { var: 'answerBox', width: 2048, height: 1536 },
          ...PLACES.map((x) => image({ x, y: 488 + other, ...PICTURE })),
          box(
            { var: 'moveBox', x: PLACES[0], y: 488, width: 340, height: 658, anchorX: 0.5 },
            image({ ...card, x: 170, y: own }),
            image({ var: 'answerPic', x: 171, y: own, ...PICTURE }),
            image({ skin: page('gc12_select'), x: 2, width: 336, height: 658 }),
            arrow('btnLeft', -60, own, 1),
            arrow('btnRight', 400, own, -1),
            figure({ var: 'sk1', url: spine('xing'), visible: false, scale: 2 }, 171, UPPER),
            figure({ var: 'sk2', url: spine('xing'), visible: false, scale: 2 }, 171, LOWER),
          ),
        ),
        judgeButton(1836, 1130),
      ),
  })
}
