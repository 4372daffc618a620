/*
 * Lays out the steps of a lesson in a row and reports which one was tapped. The constructor keeps
 * the steps the record offers, asks lookOf for each one's look and adds a box for it, with a
 * joining sign ahead of all but the first. After that only the class box can change, when
 * updateClassBox works out its look anew from the same lesson.
 */
import { CardConst, STUDEY_STATUS } from '../../../../common/lessons/home_cards'
import { E_COMPLETE_STATUS } from '../../../../common/lessons/states'
import { legible, scaleIn } from '../../../../core/layout/legible'
import type { Node } from '../../../../engine/node'
import type { Lesson } from '../../../../model/home/home_records'
import { CardTool } from './CardTool'
import type { Step, StepLook } from './Step'

const { PREVIEW, CLASS, LINE_WORK, LITTLE_TEACHER } = STUDEY_STATUS
const { No_DISPLAY, NOT_COMPLETE, COMPLETED } = E_COMPLETE_STATUS
const { COLOR_LIGHT, COLOR_GRAY, IMG_POINT_LIGHT, IMG_POINT_GRAY, IMG_ICON_FINISH } = CardConst

/** The steps around the class: where the record has them, and how they look. */
const AROUND = {
  [PREVIEW]: { field: 'previewStatus', icon: 'pages/card/icon_18.png', text: '预热' },
  [LINE_WORK]: { field: 'onlineWorkStatus', icon: 'pages/card/icon_5.png', text: '巩固' },
  [LITTLE_TEACHER]: { field: 'littleTeacherStatus', icon: 'pages/card/icon_12.png', text: '小老师' },
} as const

interface Look extends StepLook {
  /** Joins it to the step before. */
  point: string
}

/** The row of steps on a lesson's card; each can be tapped. */
export class LessonSteps {
  /**
   * Stays undefined if the order given has no class step; updateClassBox then does nothing.
   */
  private classBox: Step | undefined

  constructor(
    row: Node,
    private readonly lesson: Lesson,
    order: readonly STUDEY_STATUS[],
    tapped: (step: STUDEY_STATUS) => void,
  ) {
    // A lesson without a date has only the class itself.
    const steps = lesson.liveId ? order.filter((step) => isOffered(lesson, step)) : [CLASS]
    const fontSize = legible(42, scaleIn(row))
    steps.forEach((step, i) => {
      const look = lookOf(lesson, step)
      // The first step has nothing before it, so three steps get two joining signs.
      if (i) row.addChild(CardTool.createLearnStateIconPonit(look.point, i))
      const { icon, mark = '', text, color } = look
      const box = row.addChild(CardTool.createLearnStateIconView(icon, mark, text, !!mark, i, step, color))
      box.fontSize = fontSize
      box.on('click', row, () => tapped(step))
      if (step === CLASS) this.classBox = box
    })
  }

  /** The class draws near, or has begun; what joins it to the step before stays. */
  updateClassBox() {
    // Step.show clears the mark when the look has none, and doesn't use the point.
    this.classBox?.show(lookOf(this.lesson, CLASS))
  }
}

/**
 * The class is tested first because AROUND has no entry for it. A status missing from the record
 * counts as No_DISPLAY, which drops the step.
 */
const isOffered = (lesson: Lesson, step: STUDEY_STATUS) =>
  step === CLASS || (lesson[AROUND[step].field] ?? No_DISPLAY) !== No_DISPLAY

function lookOf(lesson: Lesson, step: STUDEY_STATUS): Look {
  const isOver = CardTool.getIsClassEnd(lesson)
  if (step === CLASS) {
    const { txt, course_skin, title_color, finish_skin, point_color } = CardTool.getClassProgressStatus(lesson)
    return {
      icon: course_skin,
      text: txt,
      color: title_color,
      point: point_color,
      ...(isOver && { mark: finish_skin }),
    }
  }
  const { field, icon, text } = AROUND[step]
  const status = lesson[field]
  // Either an object or false; spreading false adds no mark.
  const done = status === COMPLETED && { mark: IMG_ICON_FINISH }
  // The preview is lit before and after the class alike; being done only adds the mark.
  if (step === PREVIEW) return { icon, text, color: COLOR_LIGHT, point: IMG_POINT_LIGHT, ...done }
  // What follows the class stays grey until the class is over, even if its status is already
  // COMPLETED.
  if (!isOver || (status !== NOT_COMPLETE && status !== COMPLETED))
    return { icon: 'pages/card/icon_11.png', text, color: COLOR_GRAY, point: IMG_POINT_GRAY }
  // After the class, NOT_COMPLETE gives the step's own icon with a grey joint and no mark;
  // COMPLETED gives a lit joint and the finish mark.
  return { icon, text, color: COLOR_LIGHT, point: done ? IMG_POINT_LIGHT : IMG_POINT_GRAY, ...done }
}
