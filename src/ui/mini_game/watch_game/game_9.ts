/*
 * Builds a page where two of five fish are to be picked. The fish are `SelectableObj` boxes
 * directly inside one `SelectBox`, which is told to expect two, and their coordinates are local to
 * that box. A cloud above holds two slots, `xu1` and `xu2`, beside a figure that starts with its
 * `daiji` animation.
 */
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { figure, game, judgeButton, page, spine, tappingFinger } from './parts'

/** Each fish has a lane of its own; all of them end before the judge button. */
const LANES = [70, 318, 194, 442, 566]
/**
 * Paired with `LANES` by index: fish 0 starts at 477, 70 and fish 3 at 798, 442. Both lists need
 * the same length.
 */
const STARTS = [477, 1011, 1407, 798, 1310]
/**
 * Size before the scale of 0.8, which makes a fish 264 by 160. Lanes are 124 apart, so fish that
 * meet in neighbouring lanes overlap by 36.
 */
const FISH = { width: 330, height: 200 }

/** Somebody at the sea's floor looks for two fish of one kind. */
export const game_9 = layout({
  // The finger is a child of the fourth fish, so it moves along with that fish and shrinks with
  // its scale. The figure at 165, 100 stands in the middle of the fish's box, over an unseen image
  // that fills it.
  pad: () =>
    game(
      'gc9_pic_bj.jpg',
      [60, 300, 1480, 930],
      image({ skin: page('gc9_pic_c1'), x: 560, y: 560, width: 300, height: 116 }),
      figure({ var: 'sk', url: spine('09'), curAniName: 'daiji', scale: 0.72 }, 710, 600),
      image(
        { skin: page('gc9_yun'), x: 850, y: 306, width: 500, height: 260 },
        image({ skin: page('gc2_pic_board_yun033'), x: -54, y: 140, width: 90, height: 90 }),
        image({ var: 'xu1', skin: page('gc9_yuxu'), x: 62, y: 66, width: 170, height: 116 }),
        image({ var: 'xu2', skin: page('gc9_yuxu'), x: 262, y: 66, width: 170, height: 116 }),
      ),
      box(
        { var: 'selectBox', runtime: SelectBox, selCount: 2, x: 60, y: 590, width: 1440, height: 640 },
        ...LANES.map((y, i) =>
          box(
            {
              runtime: SelectableObj,
              filterColor: '#ff0000',
              filterBlur: 20,
              x: STARTS[i],
              y,
              scaleX: 0.8,
              scaleY: 0.8,
              ...FISH,
            },
            image({ skin: 'game_res/game_public/page/img_mask.png', ...FISH, alpha: 0 }),
            figure({ url: spine('yu'), curAniName: 'l', bLoop: true, scale: 1.3 }, 165, 100),
            ...(i === 3 ? [tappingFinger(195, 150)] : []),
          ),
        ),
      ),
      judgeButton(),
    ),
})
