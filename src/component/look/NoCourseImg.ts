import { Label } from '../../engine/label'
import { CZinnyImage } from '../../runtime/CZinnyImage'
import { FONT } from './words'

/** Stands in the middle of whatever has no lessons to show. */
export class NoCourseImg extends CZinnyImage {
  constructor(isPad: boolean) {
    super()
    this.skin = 'pages/myclass/img_wukecheng.png'
    this.anchorX = this.anchorY = 0.5
    this.centerX = this.centerY = 0
    const size = isPad ? 1 : 0.7
    this.scale(size, size)
    const caption = { text: '暂时没有课程安排~', font: FONT, fontSize: 40, color: '#FFFFFF', centerX: 0, bottom: -60 }
    this.addChild(Object.assign(new Label(), caption))
  }
}
