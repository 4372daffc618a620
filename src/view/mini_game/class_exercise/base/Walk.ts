import { E_CLASS_EVENT } from '../../../../common/playground/exercise'
import { EventNotice } from '../../../../core/event/EventNotice'
import { onShowTips } from '../../../../core/tools/overlays'
import type { Node } from '../../../../engine/node'
import { stopTweens, tween } from '../../../../engine/tween'
import type { QoSkeleton } from '../../../../runtime/QoSkeleton'
import { dress, figureOf } from './figures'

const { EVENT_MOVE_START, EVENT_MOVE_ONCE, EVENT_MOVE_COMPLETE } = E_CLASS_EVENT

/** Ms from one place to the next. */
const HOP = 800
/** Before the first place of the way. */
const START = -1

interface Point {
  x: number
  y: number
}

/**
 * The figure's walk over a map, place by place. A level that is tapped raises "move_start" with its place; each hop ends
 * with "move_once", and the last one with "move_complete".
 */
export class Walk {
  /** Where the figure stands among the places, or -1 at the map's beginning. */
  currentIndex = START
  targetIndex = 0
  /** False while it is on its way. */
  moveComplete = true
  private figure = figureOf(0)
  private readonly told = {
    [EVENT_MOVE_START]: (place: number) => this.start(place),
    [EVENT_MOVE_ONCE]: (place: number) => this.goOn(place),
    [EVENT_MOVE_COMPLETE]: () => this.end(),
  }

  /** `arrived` is called with the place that the child wanted. */
  constructor(
    private readonly sprite: QoSkeleton,
    private readonly places: Node,
    private readonly arrived: (place: number) => void,
  ) {}

  get destroyed(): boolean {
    return this.sprite.destroyed
  }

  listen() {
    EventNotice.instance().AddNotices(this, this.told)
  }

  /** Shows the figure that goes with a step. */
  dress(step: number) {
    const figure = figureOf(step)
    if (figure === this.figure && this.sprite.visible) return
    this.figure = figure
    dress(this.sprite, figure)
  }

  /** Puts the figure somewhere. One that is on its way goes on, or it would never arrive. */
  stand(place: number, birth: Point) {
    if (!this.moveComplete) return
    this.currentIndex = place
    const { x, y } = this.places.childAt(place) ?? birth
    this.sprite.pos(x, y)
  }

  /** Whether it stands still; if not, the child is told to wait. */
  isOver(): boolean {
    if (!this.moveComplete) onShowTips('还没有移动完毕哦!')
    return this.moveComplete
  }

  /** While it walks, another wish only turns it. */
  private start(place: number) {
    this.targetIndex = place
    if (!this.moveComplete) return
    this.moveComplete = false
    this.moveNext()
  }

  private goOn(place: number) {
    this.currentIndex = place
    this.moveNext()
  }

  private end() {
    this.moveComplete = true
    this.arrived(this.targetIndex)
  }

  private moveNext() {
    const { currentIndex: current, targetIndex: target, sprite } = this
    if (target === current) {
      sprite.play(this.figure.rest, true)
      EventNotice.instance().Emit(EVENT_MOVE_COMPLETE)
      return
    }
    const next = current + Math.sign(target - current)
    const { x, y } = this.places.childAt(next)!
    const direction = directionOf(this.places.childAt(current) ?? sprite, { x, y })
    const clip = direction === undefined ? undefined : this.figure.walks[direction]
    // The walk goes on from hop to hop.
    if (clip && clip !== sprite.curAniName) sprite.play(clip, true)
    stopTweens(sprite)
    tween<QoSkeleton>(sprite, { x, y }, HOP, { done: () => EventNotice.instance().Emit(EVENT_MOVE_ONCE, [next]) })
  }
}

/** 0 to the left, 1 to the right, 2 down, 3 up; aside wins. Nothing between equal points. */
export function directionOf(from: Point, to: Point): 0 | 1 | 2 | 3 | undefined {
  if (from.x !== to.x) return from.x > to.x ? 0 : 1
  if (from.y !== to.y) return from.y > to.y ? 3 : 2
}
