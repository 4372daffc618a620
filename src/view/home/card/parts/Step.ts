import type { STUDEY_STATUS } from '../../../../common/lessons/home_cards'
import { Label } from '../../../../engine/nodes/label'
import { CZinnyBox } from '../../../../runtime/CZinnyBox'
import { CZinnyImage } from '../../../../runtime/CZinnyImage'

/** From one step to the next. */
const PITCH = 241

/** How a step looks. */
export interface StepLook {
  icon: string
  text: string
  color: string
  /** The small sign at a step that is over. */
  mark?: string
}

/** One of the steps on a lesson's card. */
export class Step extends CZinnyBox {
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

  constructor(look: StepLook, position: number, status: STUDEY_STATUS) {
    super()
    this.name = `study${status}`
    this.size(127, 156)
    this.x = PITCH * position
    this.show(look)
  }

  set fontSize(size: number) {
    this.label.fontSize = size
  }

  show({ icon, text, color, mark = '' }: StepLook) {
    this.icon.skin = icon
    this.label.text = text
    this.label.color = color
    this.mark.skin = mark
  }
}

/** Joins a step to the one before. */
export const joint = (skin: string, position: number) =>
  Object.assign(new CZinnyImage(), { skin, x: PITCH * position - 87, y: 57 })
