/*
 * Builds a page with three figures in columns, an image slot above each, two separate pictures
 * named as hands, and a judge button.
 */
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { figure, game, judgeButton, page, spine, tappingFinger } from './parts'

/**
 * Shared by the figures and the slots, which keeps each slot centred over its figure.
 */
const COLUMNS = [370, 830, 1290]
const MIDDLE = { anchorX: 0.5, anchorY: 0.5 }

/** Three friends pose, each below a photo. */
export const game_8 = layout({
  // `answerBox` covers the whole page and lies over the figures, so it must let taps through where
  // it has no slot. The finger points at 440, 720, inside the first slot (215 to 525, 455 to 785).
  pad: () =>
    game(
      'gc8_pic_bj.png',
      [150, 450, 1860, 780],
      image({ var: 'leftHand', skin: page('gc8_pic_cmls'), x: 1650, y: 620, width: 350, height: 330 }),
      image({ var: 'rightHand', skin: page('gc8_pic_board_dk'), x: 150, y: 1120, width: 1360, height: 110 }),
      box({ var: 'topicAniBox', mouseThrough: true }, ...COLUMNS.map((x) => figure({ url: spine('pph_08') }, x, 1180))),
      box(
        { var: 'answerBox', width: 2048, height: 1536, mouseThrough: true },
        ...COLUMNS.map((x) => image({ x, y: 620, width: 310, height: 330, ...MIDDLE })),
      ),
      judgeButton(),
      tappingFinger(COLUMNS[0] + 70, 720),
    ),
})
