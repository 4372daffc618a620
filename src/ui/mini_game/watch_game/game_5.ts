import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { cells, dragBoard, pieces } from './drags'
import { game, judgeButton, page, slidingFinger } from './parts'

/** The middles of the bins, of the pieces above them, and where a piece lies in its bin. */
const BINS = [230, 600, 970, 1340]
const STARTS = [415, 785, 1155]
const TOP = 596
const IN_BIN = 846

const MARKS = ['gc5_pic_cyljt', 'gc5_pic_qtljt', 'gc5pic_yhljt', 'gc5_pic_khsljt']
const bin = (name: string, x: number) => ({ skin: page(name), x: x - 160, y: 840, width: 320, height: 390 })

/** Three things and four bins; two friends look over the outer ones. */
export const game_5 = layout({
  pad: () =>
    game(
      'gc5_pic_bj.png',
      [60, 480, 1450, 750],
      image({ skin: page('gc5_pic_pph'), x: 120, y: 540, width: 220, height: 390 }),
      image({ skin: page('gc5_pic_dlx'), x: 1225, y: 550, width: 230, height: 380 }),
      dragBoard(
        [
          ...cells(
            BINS.map((x) => ({ x, y: IN_BIN })),
            { width: 125, height: 151, scale: 0.8 },
            { x: -160, y: -34, width: 445, height: 580 },
          ),
          ...MARKS.map((name, i) => image(bin(name, BINS[i]))),
          box({ var: 'fingeTip', x: BINS[0], y: IN_BIN }),
        ],
        pieces(
          STARTS.map((x) => ({ x, y: TOP })),
          { width: 207, height: 220, scale: 0.9 },
          () => image({ width: 207, height: 220 }),
        ),
      ),
      judgeButton(),
      slidingFinger(STARTS[0], TOP),
    ),
})
