import { Panel } from '../engine/nodes/panel'

/** A panel that gives way far when it is drawn beyond its ends, and comes back softly. */
export class SoftPanel extends Panel {
  constructor() {
    super()
    Object.assign(this.scroll, { elasticDistance: 200, elasticTime: 300 })
  }
}
