/*
 * Lays out five cards in one row, of which two can be chosen at once, with a finger that taps on
 * the first.
 */
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { game, judgeButton, tappingFinger } from './parts'

const FRIEND = { width: 120, height: 148 }
/**
 * Makes a friend 384 wide, which just fits the step of 386.
 */
const LARGE = 3.2
/**
 * Holds the whole row: the last friend ends at 194 + 4 * 386 + 192 = 1930, and those set 16 lower
 * end at about 490.
 */
const ROOM = { x: 58, y: 525, width: 1932, height: 490 }

/** Five friends side by side on a lawn, two of them dressed alike. */
export const game_18 = layout({
  pad: () =>
    game(
      'gc12_pic_bj.png',
      [ROOM.x, ROOM.y, ROOM.width, ROOM.height],
      box(
        { var: 'selectBox', runtime: SelectBox, selCount: 2, ...ROOM },
        ...Array.from({ length: 5 }, (_, i) =>
          box(
            {
              runtime: SelectableObj,
              x: 194 + i * 386,
              y: 237 + (i % 2) * 16,
              scaleX: LARGE,
              scaleY: LARGE,
              ...FRIEND,
            },
            image({ name: 'bg', ...FRIEND }),
            image({ name: 'fg', ...FRIEND }),
          ),
        ),
      ),
      tappingFinger(290, 880),
      judgeButton(),
    ),
})
