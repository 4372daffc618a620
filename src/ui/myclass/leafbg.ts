/*
 * Builds the ground on which a unit's lessons lie, with a round tag for title and description at
 * its left and a link picture at its edge. The leaf is held by its left, right and bottom, so
 * widening the outer view stretches the leaf while the tag stays where it is.
 */
import { stretched } from '../../component/look/controls'
import { FULL } from '../../component/look/page'
import { FONT, wordsOn } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { art } from './parts'

/** The ground of one unit, with what the unit is about at its beginning. It grows with its lessons. */
export const leafbg = layout((v) => {
  // Outer size of the tag. Its inside is drawn at 420 and scaled by `small`: 420 * 0.71 = 298,
  // just within the 300 of wide screens. Change both together.
  const tag = v(300, 420)
  const small = v(0.71, 1)
  // The leaf is shorter than the view and sits at its bottom, so its middle is lower by half the
  // difference: (560 - 480) / 2 = 40 and (800 - 700) / 2 = 50. Those are the `centerY` values of
  // `img_connet`, which keep it level with the leaf's middle. It is also wider than the leaf's
  // left margin (100 against 80, 150 against 135) and so overlaps the leaf without a gap.
  return view(
    { width: v(650, 900), height: v(560, 800) },
    box(
      { var: 'leaf_root', left: v(80, 135), right: 0, bottom: 0, height: v(480, 700), mouseThrough: true },
      image({ var: 'card_bg', ...stretched('board', 'green'), ...FULL }),
      image({
        var: 'img_bottom',
        skin: art('icon_6'),
        left: v(40, 56),
        bottom: v(22, 30),
        width: v(150, 210),
        height: v(60, 84),
      }),
    ),
    image({
      var: 'img_connet',
      skin: art('icon_18'),
      left: 0,
      centerY: v(40, 50),
      width: v(100, 150),
      height: v(40, 60),
    }),
    box(
      { x: v(190, 230), y: v(150, 220), width: tag, height: tag, mouseThrough: true },
      box(
        { width: 420, height: 420, scaleX: small, scaleY: small, mouseThrough: true },
        image({ skin: art('bg_14'), ...FULL }),
        label({ var: 'lab_title', ...wordsOn('green', 54), x: 40, y: 70, width: 340, height: 66, align: 'center' }),
        label({
          var: 'lab_desc',
          x: 68,
          y: 160,
          width: 284,
          height: 190,
          font: FONT,
          fontSize: 32,
          color: '#FFFFFF',
          leading: 8,
          wordWrap: true,
          overflow: 'scroll',
          align: 'center',
        }),
        image({ var: 'img_status', right: -20, top: -8, width: 170, height: 74 }),
      ),
    ),
  )
})
