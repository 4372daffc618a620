import type { SelectableObj } from '../../../component/script/SelectableObj'
import type { Node } from '../../../engine/node'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'

/** A hole in the ground, and whoever lives in it: down, on the way up, up, dazed, or on the way down. */
export class Hole {
  state: 'resting' | 'rising' | 'standing' | 'dazed' | 'ducking' = 'resting'
  private readonly figure: QoSkeleton
  private readonly stars: QoSkeleton
  private ducked = () => {}

  constructor(private readonly node: SelectableObj) {
    this.figure = node.childByName('box')!.childByName<QoSkeleton>('sk')!
    this.stars = node.childByName<QoSkeleton>('sk')!
  }

  /** Who lives here at present. */
  get skin(): string | undefined {
    return this.figure.skinName
  }

  rise(skin: string) {
    this.state = 'rising'
    this.node.mouseEnabled = true
    this.figure.skinName = skin
    this.play('sheng', this.stand)
  }

  /** It was hit, and stays up. */
  daze() {
    this.state = 'dazed'
    this.node.mouseEnabled = false
    this.figure.play('yun', true)
    this.stars.visible = true
    this.stars.play('idle')
  }

  /** Hides again; `done` runs when it is down, unless it was called up or away meanwhile. */
  duck(done = () => {}) {
    this.state = 'ducking'
    this.node.mouseEnabled = false
    this.ducked = done
    this.play('suo', this.rest)
  }

  /** Is gone at once. */
  hide() {
    this.state = 'resting'
    this.ducked = () => {}
    this.figure.visible = false
  }

  private play(clip: string, then: () => void) {
    const { figure } = this
    figure.visible = true
    figure.play(clip)
    figure.addStopEvent(this, then)
  }

  private stand() {
    if (this.state !== 'rising') return
    this.state = 'standing'
    this.figure.play('idle', true)
  }

  private rest() {
    if (this.state !== 'ducking') return
    const { ducked } = this
    this.hide()
    ducked()
  }
}

export const holesIn = (box: Node) => box.children.map((node) => new Hole(node as SelectableObj))
