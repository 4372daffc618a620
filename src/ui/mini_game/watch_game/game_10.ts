/*
 * Lays out a figure with a cloud that holds the picture `item`, and a row of four bubbles of which
 * one can be chosen.
 */
import { layout } from '../../../core/layout/layout'
import { image } from '../../../core/layout/makers'
import { row } from './choices'
import { figure, game, judgeButton, page, spine } from './parts'

const CARD = { width: 376, height: 390 }

/**
 * One look of a bubble. Each of the two looks has its own `item`, so a card's picture must be set
 * in both, or it would be missing in one state.
 */
const frame = (name: string, skin: string) =>
  image({ name, skin: page(skin), ...CARD }, image({ name: 'item', x: 32, y: 58, width: 312, height: 260 }))

/** Under water somebody thinks of a picture, and it is one of four. */
export const game_10 = layout({
  // The row is 4 * 388 = 1552 wide, the same as the game's area.
  pad: () =>
    game(
      'gc9_pic_bj.jpg',
      [54, 300, 1552, 930],
      image({ skin: page('gc9_pic_c2'), x: 60, y: 560, width: 380, height: 300 }),
      image({ skin: page('gc9_pic_c1'), x: 350, y: 730, width: 440, height: 170 }),
      figure({ var: 'sk', url: spine('09'), curAniName: 'daiji' }, 570, 790),
      image(
        { var: 'cloud', skin: page('gc10_pic_board_yun01'), x: 742, y: 300, width: 640, height: 520 },
        image({ skin: page('gc2_pic_board_yun033'), x: -62, y: 250, width: 90, height: 90 }),
        image({ var: 'item', x: 104, y: 82, width: 432, height: 360 }),
      ),
      row({ ...CARD, count: 4, pitch: 388, selCount: 1 }, () => [
        frame('bg', 'gc10_pic_qipao_h'),
        frame('fg', 'gc10_pic_qipao'),
      ]),
      judgeButton(),
    ),
})
