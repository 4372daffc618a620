/*
 * Shows a single fixed picture for a first finished review: the companion on the left, its stars
 * above it, the number of stars on the right and two buttons below. The layout has just a pad
 * version, so its numbers are plain ones for a stage of 2048 by 1536, and FitBox holds the board.
 * The number in starFont starts empty and is set from outside.
 */
import { stretched } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { FULL } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { QoSkeleton } from '../../runtime/QoSkeleton'

/** The first time that a topic is finished: the companion jumps, and stars rain. All screens show the pad's. */
export const first_end = layout({
  pad: () => {
    // A function and not a constant, so that each call makes a star of its own. The four get no
    // place here and start together in the corner of boxAni; spreading them is left to the code
    // that plays them.
    const star = () =>
      box({
        runtime: QoSkeleton,
        url: 'game_res/review_class/spine/star.sk',
        width: 120,
        height: 120,
      })
    // Children are listed from back to front, so boxAni has to follow qlAni for the stars to fall
    // in front of the companion.
    return view(
      { width: 2048, height: 1536, ...FULL },
      image(veil),
      box(
        { var: 'map', runtime: FitBox, centerX: 0, centerY: 0, width: 1300, height: 960 },
        image({ ...stretched('board', 'yellow'), x: 0, y: 130, width: 1300, height: 830 }),
        box({
          var: 'qlAni',
          runtime: QoSkeleton,
          url: 'game_res/review_class/spine/companion.sk',
          x: 90,
          y: 200,
          width: 480,
          height: 480,
        }),
        box(
          { var: 'boxAni', x: 170, y: 150, width: 480, height: 420, mouseThrough: true },
          star(),
          star(),
          star(),
          star(),
        ),
        label({ text: '第一次完成复习！', font: FONT, fontSize: 72, color: INK, x: 620, y: 250 }),
        image({ skin: 'common_module/explore/star.png', x: 660, y: 400, width: 190, height: 190 }),
        label({ var: 'starFont', text: '', font: 'Fredoka', fontSize: 150, color: '#EF713A', x: 880, y: 404 }),
        pressable('btnOk', '收下啦', { colour: 'green', x: 880, y: 830, width: 480, height: 180 }),
        pressable('btnEva', '去探索', { colour: 'orange', x: 380, y: 830, width: 440, height: 170 }),
      ),
    )
  },
})
