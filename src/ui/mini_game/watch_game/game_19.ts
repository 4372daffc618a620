/*
 * Builds a page with two equal pictures on a shared board, each carrying three marks that start
 * out unseen, with a tapping finger and a judge button beside them.
 */
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { game, judgeButton, page, spine, tappingFinger } from './parts'

const SIZE = { width: 549, height: 802 }
/** The middle of the frame's lower edge. */
const FOOT = { x: 835, y: 1242 }
const MIDDLE = { anchorX: 0.5, anchorY: 0.5 }

/**
 * The inner skeleton sits at 50, 50, the middle of the outer one. To be seen it needs its own
 * `visible` and an outer alpha above 0, as a parent's alpha also dims its children.
 */
const mark = () =>
  box(
    { runtime: QoSkeleton, url: spine('gk_19'), width: 100, height: 100, ...MIDDLE, alpha: 0 },
    box({ runtime: QoSkeleton, url: spine('xing'), skeX: 0, skeY: 0, x: 50, y: 50, visible: false }),
  )

/**
 * The marks get no x or y, so their middles start on the picture's top left corner.
 */
const picture = <const N extends string>(name: N, x: number) =>
  box({ var: name, ...SIZE, x, y: 822, ...MIDDLE }, image(SIZE), mark(), mark(), mark())

/** Two pictures side by side. */
export const game_19 = layout({
  // Position and pivot are the same point, so children keep page coordinates while the box scales
  // or turns about the board's foot (190 + 1290 / 2 = 835, 400 + 842 = 1242).
  pad: () =>
    game(
      'gc12_pic_bj.png',
      [185, 395, 1300, 850],
      box(
        { var: 'pictures', ...FOOT, pivotX: FOOT.x, pivotY: FOOT.y, mouseThrough: true },
        image({ skin: page('gc19_board'), x: 190, y: 400, width: 1290, height: 842 }),
        picture('pic1Box', 500),
        picture('pic2Box', 1170),
        // The thing in the sky is another one in each picture.
        tappingFinger(700, 850),
      ),
      judgeButton(),
    ),
})
