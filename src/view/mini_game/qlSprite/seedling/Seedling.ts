import { clock } from '../../../../clock/clock'
import type { NodesOf } from '../../../../core/layout/layout'
import type { Node } from '../../../../engine/node'
import type { qlOne } from '../../../../ui/mini_game/qlSprite/qlOne'
import { Actor, showOnce } from '../care/room/Actor'

/** Ms between two things that it does by itself. */
const SPECIAL = 30_000

/** The seedling's figure. It looks as old as it is, and does one thing after the other. */
export class Seedling {
  level = 0
  isAsleep = false
  private readonly body: Actor
  private special = 0
  private resting = 'daiji01'

  constructor(private readonly nodes: Node & NodesOf<typeof qlOne>) {
    this.body = new Actor(nodes.idleSke)
  }

  /** It waits, and stirs now and then. Sad, it does nothing else. */
  idle(isSad = false) {
    const { nodes, body } = this
    this.resting = isSad ? 'biaoqing02' : 'daiji01'
    clock.clear(nodes, this.playNextIdle)
    if (this.isAsleep || nodes.gzSke.visible || nodes.sjSke.visible) return
    nodes.idleSke.visible = true
    // What it does now leads back here by itself, and the next tap may wait for that.
    if (!body.isBusy) this.loop(this.resting)
    clock.loop(SPECIAL, nodes, this.playNextIdle)
  }

  sleep() {
    clock.clear(this.nodes, this.playNextIdle)
    this.loop('daiji02')
    this.face('daiji02')
  }

  loop(clip: string, level = this.level) {
    this.body.loop(`${clip}_${level}`)
  }
  once(clip: string, then: () => void) {
    this.body.play(`${clip}_${this.level}`, then)
  }

  /** Its portrait in the corner. */
  face(clip: string, level = this.level) {
    this.nodes.headSke.play(`${clip}_${level}`, true)
  }

  /** Whether it does nothing in particular, so that a tap may wake its interest. */
  get isIdle(): boolean {
    return `${this.nodes.idleSke.curAniName}`.includes('daiji01_')
  }

  /** It gets what it needs; while it grows, without being seen. */
  serve(index: number, then: () => void) {
    if (this.nodes.sjSke.visible) then()
    else this.swap(this.nodes.gzSke, `jiejue0${index + 1}_2_${this.level}`, then)
  }

  /** Waits to grow: whatever it was getting, it has. */
  ready() {
    this.nodes.gzSke.stop()
    this.nodes.gzSke.visible = false
    this.loop('daiji01')
  }

  /** It becomes the next level's. */
  grow(then: () => void) {
    this.ready()
    this.swap(this.nodes.sjSke, `shengji_0${this.level}`, () => {
      this.body.still()
      then()
    })
  }

  private swap(other: typeof this.nodes.gzSke, clip: string, then: () => void) {
    const { idleSke } = this.nodes
    this.body.still()
    idleSke.visible = false
    showOnce(other, clip)
    other.addStopEvent(this, () => {
      other.visible = false
      idleSke.visible = true
      then()
    })
  }

  private readonly playNextIdle = () => {
    if (!this.isIdle) return
    this.special = 1 + (this.special % 2)
    this.once(`s-daiji0${this.special}`, () => this.loop(this.resting))
  }
}
