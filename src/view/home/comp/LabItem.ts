/*
 * Draws one subject name with an underline, and marks it as selected by colour, weight and
 * underline. The constructor measures the text first, since the box, the touch area and the line
 * are all derived from that size. It ends unselected, and `setSelect` switches the look afterwards
 * without measuring again. The subject whose text equals `LINKED` also gets the badge.
 */
import { clock } from '../../../clock/clock'
import { QLColor } from '../../../common/colours'
import { legible } from '../../../core/layout/legible'
import { getIsSmall } from '../../../core/tools/device'
import { Label } from '../../../engine/nodes/label'
import { Drawing } from '../../../engine/nodes/shapes'
import { HomeTools } from '../../../model/home/HomeTools'
import { CZinnyBox } from '../../../runtime/CZinnyBox'
import { CZinnyImage } from '../../../runtime/CZinnyImage'

/** The linked product has a badge, which nods every so many ms. */
const LINKED = '云帆屋'
const NOD = 2500

/** One subject in the strip above the cards. */
export class LabItem extends CZinnyBox {
  private readonly label = this.addChild(new Label())
  private readonly underline = this.addChild(new Drawing())

  static create(isPad: boolean, text: string): LabItem {
    return new LabItem(isPad, text)
  }

  private constructor(isPad: boolean, text: string) {
    super()
    const { label, underline } = this
    Object.assign(label, { text, fontSize: isPad ? 36 : legible(getIsSmall() ? 28 : 26), font: 'HuaKangw9' })
    this.size(label.width, label.height)
    // A small finger may also hit half the way to the next one.
    const reach = isPad ? 36 : 26
    // The area starts at a negative offset and is widened by twice the reach, so it sticks out
    // equally on all sides: on a pad, a label 100 wide takes touches from -36 to 136.
    this.touchAreas = [{ x: -reach, y: -reach, width: this.width + 2 * reach, height: this.height + 2 * reach }]
    const y = label.height + (isPad ? 15 : 12)
    // The line covers the middle half of the text: under a label 120 wide it runs from 30 to 90.
    underline.drawLine(label.width / 4, y, (label.width * 3) / 4, y, QLColor.DEEP_ORANGE, 3)
    this.centerY = 0
    this.setSelect(false)
    if (text === LINKED) this.addBadge(isPad)
  }

  setSelect(isSelect: boolean) {
    Object.assign(this.label, { color: isSelect ? QLColor.DEEP_ORANGE : QLColor.WHITE, bold: isSelect })
    this.underline.visible = isSelect
  }

  private addBadge(isPad: boolean) {
    const badge = this.addChild(new CZinnyImage())
    Object.assign(badge, { skin: 'pages/home/icon_hot.png', anchorX: 0.2, anchorY: 1, x: isPad ? 104 : 78, y: -5 })
    badge.scale(isPad ? 1 : 0.75)
    const nod = () => HomeTools.ShakeEffect(badge)
    nod()
    // The badge is the loop's owner, so clearing the clock for the badge is what ends the nodding.
    clock.loop(NOD, badge, nod)
  }
}
