/*
 * Shows a teacher's name and certificate on a board over a veil, with a second, larger copy of the
 * certificate in a box above it. The large one starts hidden and has its own close button as a
 * child, so both appear and vanish together. Neither certificate has a skin here; each only keeps
 * its place.
 */
import { stretched } from '../../component/look/controls'
import { cross, SPRINGING, veil } from '../../component/look/note'
import { stageOf } from '../../component/look/page'
import { FONT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

/**
 * One size for both copies, so they keep the same proportions. The white frame is 28 larger and
 * begins 14 further left and higher, which leaves an even rim of 14.
 */
const PAPER = { width: 1081, height: 745 }

/** What a teacher has learnt: the certificate, which can be looked at closely. */
export const en_teacher_info = layout((v) => {
  // Shared by both boxes, so the large copy is centred on the same point as the board and scaled
  // with it. On the wide stage the two scales multiply: 1081 * 0.85 * 1.75 is about 1608 across.
  const board = {
    width: 1325,
    height: 1068,
    anchorX: 0.5,
    anchorY: 0.5,
    centerX: 0,
    centerY: 0,
    scaleX: v(0.85, 1.2),
    scaleY: v(0.85, 1.2),
  }
  // boxScale comes last and so lies over the board. Only boxScaleAll takes SPRINGING, and it is
  // spread before board, so board's values win where both set a key.
  return view(
    stageOf(v),
    image(veil),
    box(
      { var: 'boxScaleAll', ...SPRINGING, ...board },
      image({ ...stretched('board', 'yellow'), x: 28, y: 40, width: 1268, height: 1020, mouseThrough: false }),
      image({ skin: 'en_student_res/en_teacher_info/teacher.png', x: 512, y: -80, width: 300, height: 200 }),
      label({
        var: 'labTeacherName',
        text: '',
        font: FONT,
        fontSize: 64,
        color: '#B14141',
        x: 151,
        y: 130,
        width: 1023,
        height: 80,
        align: 'center',
        overflow: 'hidden',
      }),
      image({ ...stretched('row', 'white'), x: 108, y: 222, width: PAPER.width + 28, height: PAPER.height + 28 }),
      image({ var: 'imgInfo', x: 122, y: 236, ...PAPER }),
      image({
        var: 'btnScaleBig',
        runtime: ImageRunTime,
        skin: 'en_student_res/appraise/img_10.png',
        x: 1150,
        y: 290,
        width: 140,
        height: 146,
      }),
      cross('btnClose', 1262, 84),
    ),
    box(
      { var: 'boxScale', ...board, mouseThrough: true },
      image(
        {
          var: 'imgBigInfo',
          ...PAPER,
          visible: false,
          anchorX: 0.5,
          anchorY: 0.5,
          centerX: 0,
          centerY: 0,
          scaleX: v(1.75, 1.6),
          scaleY: v(1.75, 1.6),
          mouseThrough: false,
        },
        cross('btnCloseBig', PAPER.width - 20, 20, 90),
      ),
    ),
  )
})
