/*
 * Builds the notice that sends a child back to unfinished lessons: a veil, a green board, one line
 * of text and a list of lessonRow cells with a close button. Nothing is filled in here; the cells
 * repeat in one column of four places.
 */
import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, HIGH, sized, stageOf } from '../../component/look/page'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { lessonRow } from '../check_and_evaluate/lesson_row'

/** The lessons of a topic, four at most. */
export const explore_course = layout((v) => {
  // Four rows share the list's height: 840 less three gaps of 20 leaves 195 for each, so a taller
  // lessonRow needs a taller list.
  const u = sized(v, HIGH)
  return view(
    stageOf(v),
    image(veil),
    box(
      { var: 'mBox', runtime: FitBox, centerX: 0, centerY: 0, width: u(1500), height: u(1110) },
      image({ ...stretched('board', 'green'), ...FULL }),
      label({
        var: 'lab_title',
        text: '完成本专题学习后才可参加复习哦',
        font: FONT,
        fontSize: u(58),
        color: INK,
        centerX: 0,
        y: u(76),
      }),
      list(
        { var: 'list', x: u(60), y: u(200), width: u(1380), height: u(840), repeatX: 1, repeatY: 4, spaceY: u(20) },
        lessonRow(v, '前往补课'),
      ),
      cross('btn_close', u(1480), u(20), u(130)),
    ),
  )
})
