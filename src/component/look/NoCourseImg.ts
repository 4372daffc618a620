import { Label } from '../../engine/nodes/label'
import { CZinnyImage } from '../../runtime/CZinnyImage'
import { FONT, INK } from './words'

/** Stands in the middle of whatever has no lessons to show. */
export class NoCourseImg extends CZinnyImage {
  constructor(isPad = false) {
    super()
    this.skin = 'pages/myclass/img_wukecheng.png'
    this.anchorX = this.anchorY = 0.5
    this.centerX = 0
    const size = isPad ? 1 : 0.6
    // Its words stand below it, and the strip ends soon.
    this.centerY = -70 * size
    this.scale(size, size)
    // It lies on the sky.
    const caption = { text: '暂时没有课程安排~', font: FONT, fontSize: 68, color: INK, centerX: 0, bottom: -90 }
    this.addChild(Object.assign(new Label(), caption))
  }
}
