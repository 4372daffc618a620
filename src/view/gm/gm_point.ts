import { Button } from '../../engine/nodes/button'
import type { Pointing } from '../../engine/pointer/pointing'
import { stage } from '../../engine/stage'

/** Room between the button and the edges of the stage. */
const EDGE = 30

/** The way into the console. It lies above every page, so it can be dragged out of the way. */
export class gm_point extends Button {
  private pressed = { x: 0, y: 0 }

  constructor() {
    super()
    this.skin = 'pages/gm/btn_13.png'
    this.stateNum = 1
    this.label = 'GM'
    this.labelSize = 22
    this.labelColors = '#FFFFFF'
    this.size(60, 60)
    this.anchorX = this.anchorY = 0.5
    this.pos(EDGE, stage.height / 2)
    this.on('press', this, this.take).on('dragmove', this, this.dragged)
    stage.on('resize', this, this.keepInside)
  }

  private take({ x, y }: Pointing) {
    this.pressed = { x, y }
    const area = { x: EDGE, y: EDGE, width: stage.width - 100, height: stage.height - 100 }
    stage.pointer.startDrag(this, { area, inertia: true, elastic: EDGE })
  }

  private dragged({ x, y }: Pointing) {
    if (Math.hypot(x - this.pressed.x, y - this.pressed.y) > stage.pointer.slip) stage.pointer.noClick()
    this.keepInside()
  }

  private keepInside() {
    this.pos(inside(this.x, stage.width), inside(this.y, stage.height))
  }
}

const inside = (at: number, size: number) => (at >= size ? size - 100 : Math.max(at, EDGE))
