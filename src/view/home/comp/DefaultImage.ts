import { CZinnyImage } from '../../../runtime/CZinnyImage'

/** So many times longer than wide, a plate has room for the long logo. */
const LONG = 2
/** What doesn't fit is drawn so much smaller. */
const SMALLER = 0.8

/** A plate with the client's name, where a recommended item has no picture. */
export class DefaultImage extends CZinnyImage {
  constructor(width: number, height: number) {
    super()
    this.size(width, height)
    this.skin = 'pages/home/bg_2.png'
    this.sizeGrid = '45,30,45,30,1'
    const logo = new CZinnyImage()
    logo.skin = 'pages/home/icon_logo_2.png'
    const [w, h] = width / height >= LONG || height / width >= LONG ? [484, 90] : [276, 64]
    const share = w > width || h > height ? SMALLER : 1
    logo.size(w * share, h * share)
    logo.centerX = logo.centerY = 0
    this.addChild(logo)
  }
}
