import { CardConst, STUDEY_STATUS } from '../../../../common/lessons/home_cards'
import { E_COMPLETE_STATUS } from '../../../../common/lessons/states'
import { legible, scaleIn } from '../../../../core/layout/legible'
import type { Node } from '../../../../engine/node'
import { Label } from '../../../../engine/nodes/label'
import type { Lesson } from '../../../../model/home/home_records'
import { CZinnyBox } from '../../../../runtime/CZinnyBox'
import { CZinnyImage } from '../../../../runtime/CZinnyImage'
import { CardTool } from './CardTool'

const { PREVIEW, CLASS, LINE_WORK, LITTLE_TEACHER } = STUDEY_STATUS
const { No_DISPLAY, NOT_COMPLETE, COMPLETED } = E_COMPLETE_STATUS
const { COLOR_LIGHT, COLOR_GRAY, IMG_POINT_LIGHT, IMG_POINT_GRAY, IMG_ICON_FINISH } = CardConst

/** From one step to the next. */
const PITCH = 241

/** The steps around the class: where the record has them, and how they look. */
const AROUND = {
  [PREVIEW]: { field: 'previewStatus', icon: 'pages/card/icon_18.png', text: '预热' },
  [LINE_WORK]: { field: 'onlineWorkStatus', icon: 'pages/card/icon_5.png', text: '巩固' },
  [LITTLE_TEACHER]: { field: 'littleTeacherStatus', icon: 'pages/card/icon_12.png', text: '小老师' },
} as const

interface StepLook {
  icon: string
  text: string
  color: string
  /** The small sign at a step that is over. */
  mark?: string
  /** Joins it to the step before. */
  point: string
}

/** The row of steps on a lesson's card; each can be tapped. */
export class LessonSteps {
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
      if (i) row.addChild(point(look.point, i))
      const box = row.addChild(new Step(look, i, fontSize))
      box.on('click', row, () => tapped(step))
      if (step === CLASS) this.classBox = box
    })
  }

  /** The class draws near, or has begun; what joins it to the step before stays. */
  updateClassBox() {
    this.classBox?.show(lookOf(this.lesson, CLASS))
  }
}

class Step extends CZinnyBox {
  private readonly icon = this.addChild(Object.assign(new CZinnyImage(), { x: 13, y: 12 }))
  private readonly label = this.addChild(
    Object.assign(new Label(), {
      x: -37,
      y: 116,
      width: 200,
      height: 50,
      align: 'center',
      valign: 'middle',
      font: 'HuaKangw9',
    }),
  )
  private readonly mark = this.addChild(Object.assign(new CZinnyImage(), { x: 88, y: 8 }))

  constructor(look: StepLook, position: number, fontSize: number) {
    super()
    this.label.fontSize = fontSize
    this.size(127, 156)
    this.x = PITCH * position
    this.show(look)
  }

  show({ icon, text, color, mark = '' }: StepLook) {
    this.icon.skin = icon
    this.label.text = text
    this.label.color = color
    this.mark.skin = mark
  }
}

const point = (skin: string, position: number) =>
  Object.assign(new CZinnyImage(), { skin, x: PITCH * position - 87, y: 57 })

const isOffered = (lesson: Lesson, step: STUDEY_STATUS) =>
  step === CLASS || (lesson[AROUND[step].field] ?? No_DISPLAY) !== No_DISPLAY

function lookOf(lesson: Lesson, step: STUDEY_STATUS): StepLook {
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
  const done = status === COMPLETED && { mark: IMG_ICON_FINISH }
  if (step === PREVIEW) return { icon, text, color: COLOR_LIGHT, point: IMG_POINT_LIGHT, ...done }
  if (!isOver || (status !== NOT_COMPLETE && status !== COMPLETED))
    return { icon: 'pages/card/icon_11.png', text, color: COLOR_GRAY, point: IMG_POINT_GRAY }
  return { icon, text, color: COLOR_LIGHT, point: done ? IMG_POINT_LIGHT : IMG_POINT_GRAY, ...done }
}
