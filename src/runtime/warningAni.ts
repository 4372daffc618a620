import { CZinnyImage } from './CZinnyImage'

/** A picture that can shine to warn. */
export class warningAni extends CZinnyImage {
  start() {
    this.glow = { color: '#ff7d00', blur: 10 }
  }

  stop() {
    this.glow = undefined
  }
}
