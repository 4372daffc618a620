/*
 * Shows a cup with turned rays behind it and two star animations before it, in a page that lets
 * taps through. Everything sits in boxBigOne, which starts at a tenth of its size, about 48 wide,
 * so the cup must be scaled up to be seen well. The stars start hidden.
 */
import { layout } from '../../../core/layout/layout'
import { box, image, view } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { games, PAGE } from '../common_win/parts'

/**
 * The point 267, 275 is the middle of boxGuang, 534 by 551, so the rays keep their common centre
 * when that box turns.
 */
const ray = (name: string, rotation: number) =>
  image({ skin: games(name), x: 267, y: 275, anchorX: 0.5, anchorY: 0.5, scaleX: 2, scaleY: 2, rotation })

const star = <const N extends string>(name: N, x: number, y: number) =>
  box({
    var: name,
    runtime: QoSkeleton,
    url: 'game_res/game_public/spine/star.sk',
    curAniName: 'star2',
    x,
    y,
    skeX: 0,
    skeY: 0,
    visible: false,
  })

const MIDDLE = { anchorX: 0.5, anchorY: 0.5 }

/** A cup in a burst of light. The next board may be here already: taps are for that. */
export const jiang_qos = layout({
  pad: () =>
    view(
      { ...PAGE, mouseThrough: true },
      box(
        { width: 2048, height: 1536, centerX: 0, centerY: 0 },
        box(
          { var: 'boxBigOne', width: 483, height: 482, x: 982, y: 788, ...MIDDLE, scaleX: 0.1, scaleY: 0.1 },
          box(
            { var: 'boxGuang', width: 534, height: 551, x: 239, y: 234, ...MIDDLE },
            ray('guang-04', 3),
            ray('guang-05', 7),
            ray('guang05', 12),
          ),
          image({ skin: 'new_sudoku/config_share/sudu_pic_jiangbei_big.png', x: 118, y: 147 }),
          box({ var: 'boxAni', x: 156, y: 153 }, star('starOne', 0, 0), star('starTwo', 216, 34)),
        ),
      ),
    ),
})
