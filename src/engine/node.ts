import { type Container, Point } from 'pixi.js'
import { clock } from '../clock/clock'
import { guarded } from '../clock/timers'
import { Body } from './body'
import type { Component } from './component'
import { applyFilters, type Glow } from './filters'
import { applyMask, releaseMask } from './mask'
import { type Area, holds, type TouchArea } from './pointer/touch_area'
import { still } from './still'
import { stopTweens } from './tween'

/** Ms from the first tap of two. */
const DOUBLE_TAP = 600

/**
 * A node of the scene: it has a place, children, behaviours and listeners, and takes them along when it is destroyed.
 *
 * It holds a renderer's object and isn't one, because pages mean other things by `width`, `anchor` and "click".
 */
export class Node extends Body {
  /** Found by it among its parent's children. */
  name = ''
  parent: Node | null = null
  /** In the order in which they were added; `zOrder` may draw them in another. */
  readonly children: Node[] = []
  /** Its behaviours. */
  readonly components: Component[] = []
  /** Whether it hangs on the stage. */
  onStage = false
  /** True: its own area lets taps through, only its children take them. False: it takes taps although nobody listens. */
  mouseThrough: boolean | undefined
  /** Places that take taps instead of its rectangle, in its own unscaled space. */
  touchAreas: TouchArea[] | undefined
  /** What lies outside, in its own unscaled space, takes no taps; a panel doesn't draw it either. */
  clip: Area | undefined
  /** A page's root: takes the taps that nothing on the page took, unless it is `mouseThrough`. */
  coversTaps = false
  /** A tap on it can't be undone: of taps that follow each other in one place only the first reaches it, if it was there. */
  final = false
  /** Cursor over it on a PC. */
  cursor: string | undefined
  /** What `mouseEnabled` was set to, if it was: a node that says `true` takes taps although nobody listens. */
  inputSet: boolean | undefined
  /** Its picture fills the stage and nothing beneath it can be seen, so that isn't drawn. For roots of pages. */
  coversStage = false
  /** Accepted for layouts that name it; the renderer needs no such hint. */
  cacheAs: string | undefined
  /** Whether it draws lines and areas, which may lie anywhere about its own (0, 0). */
  readonly drawnShape: boolean = false
  /** Pictures of its own that lie beneath its children in its view. */
  protected backing = 0
  private drawOrder = 0
  private sortedChildren: Node[] | undefined
  private deafUntil = 0
  private isGray = false
  private isDisabled = false
  private isActive = true
  private glowing: Glow | undefined
  private maskNode: Node | undefined

  constructor(view?: Container) {
    super(view)
  }

  /** Whether it and all below it take taps. */
  get mouseEnabled(): boolean {
    return this.inputSet ?? true
  }
  set mouseEnabled(value: boolean) {
    this.inputSet = value
  }

  /** Takes no taps for so long, whatever `mouseEnabled` says meanwhile; if not told, until a double tap is over. */
  pause(ms = DOUBLE_TAP) {
    this.deafUntil = clock.time + ms
  }

  /** Whether taps reach it at this moment. */
  get hears(): boolean {
    return this.inputSet !== false && !this.isDisabled && clock.time >= this.deafUntil - 1e-6
  }

  /** Drawn grey with all its children; still takes taps. */
  get gray(): boolean {
    return this.isGray
  }
  set gray(value: boolean) {
    this.isGray = value
    this.applyLook()
  }

  /** Grey and deaf. */
  get disabled(): boolean {
    return this.isDisabled
  }
  set disabled(value: boolean) {
    this.isDisabled = value
    this.applyLook()
  }

  /** A shine around what it shows. */
  get glow(): Glow | undefined {
    return this.glowing
  }
  set glow(value: Glow | undefined) {
    this.glowing = value
    this.applyLook()
  }

  /** Only what lies under this node's picture or shape is drawn. It moves with its owner and is no child. */
  get mask(): Node | undefined {
    return this.maskNode
  }
  set mask(value: Node | undefined) {
    if (value === this.maskNode || this.destroyed) return
    if (this.maskNode) {
      releaseMask(this.view)
      this.maskNode.parent = null
      this.backing--
    }
    this.maskNode = value
    if (!value) return
    value.removeSelf()
    value.parent = this
    value.arrange(true)
    applyMask(this.view, value)
    this.backing++
  }

  /** Whether its behaviours and those below run; it is drawn all the same. */
  get active(): boolean {
    return this.isActive
  }
  set active(value: boolean) {
    if (value === this.isActive) return
    this.isActive = value
    this.switchComponents(this.isRunning)
  }

  /** From −99 to 999: siblings with a higher one are drawn above, equal ones in child order. */
  get zOrder(): number {
    return this.drawOrder
  }
  set zOrder(value: number) {
    if (value === this.drawOrder) return
    this.drawOrder = value
    this.parent?.sortViews()
  }

  /** Draws with lists of its own, so that what flickers in it doesn't cost its surroundings. For pages and panels. */
  set ownGroup(value: boolean) {
    this.view.isRenderGroup = value
  }

  /** Where its children's views hang. A panel moves it under its frame; a child's own place doesn't change by that. */
  protected get childrenView(): Container {
    return this.view
  }

  get numChildren(): number {
    return this.children.length
  }

  /** Children as drawn, the topmost last. */
  get drawn(): readonly Node[] {
    return this.sortedChildren ?? this.children
  }

  /** Puts a node on top of the others; it leaves its former parent. */
  addChild<T extends Node>(child: T): T {
    return this.addChildAt(child, this.children.length)
  }

  /** Puts a node at an index of the child order. */
  addChildAt<T extends Node>(child: T, index: number): T {
    if (this.destroyed || child.destroyed || (child as Node) === this) return child
    if (child.parent === this) {
      this.setChildIndex(child, index)
      return child
    }
    child.removeSelf()
    const at = Math.max(0, Math.min(index, this.children.length))
    this.children.splice(at, 0, child)
    child.parent = this
    const content = this.childrenView
    content.addChildAt(child.view, Math.min(this.beneath + at, content.children.length))
    if (this.sortedChildren || child.drawOrder) this.sortViews()
    child.arrange()
    this.childMoved()
    if (this.onStage) child.enterStage()
    return child
  }

  /** Takes a child off without destroying it. */
  removeChild<T extends Node>(child: T): T {
    const index = this.children.indexOf(child)
    if (index < 0) return child
    this.children.splice(index, 1)
    if (this.sortedChildren) this.sortedChildren = this.sortedChildren.filter((c) => c !== (child as Node))
    this.childrenView.removeChild(child.view)
    child.parent = null
    if (child.onStage) child.leaveStage()
    this.childMoved()
    return child
  }

  /** Leaves its parent without being destroyed. */
  removeSelf(): this {
    this.parent?.removeChild(this)
    return this
  }

  /** Takes all children off, and destroys them if asked to. */
  removeChildren(destroy = false) {
    for (const child of [...this.children]) {
      if (destroy) child.destroy()
      else this.removeChild(child)
    }
  }

  childAt(index: number): Node | undefined {
    return this.children[index]
  }

  /** The first child of this name, among direct children only. */
  childByName<T extends Node = Node>(name: string): T | undefined {
    return this.children.find((c) => c.name === name) as T | undefined
  }

  childIndex(child: Node): number {
    return this.children.indexOf(child)
  }

  setChildIndex(child: Node, index: number) {
    const old = this.children.indexOf(child)
    if (old < 0) return
    this.children.splice(old, 1)
    this.children.splice(Math.max(0, Math.min(index, this.children.length)), 0, child)
    this.sortViews()
    this.childMoved()
  }

  /** Puts another node into a child's place in the order. */
  replaceChild(child: Node, by: Node) {
    const index = this.children.indexOf(child)
    if (index < 0) return
    by.removeSelf()
    this.addChildAt(by, this.children.indexOf(child))
    this.removeChild(child)
  }

  /** Attaches a behaviour; set its fields before the node comes on the stage. */
  addComponent<T extends Component>(component: T): T {
    if (this.destroyed) return component
    component.owner = this
    this.components.push(component)
    if (this.isRunning) component.switch(true)
    return component
  }

  /** Its behaviour of this class. */
  component<T extends Component>(kind: abstract new (...args: never[]) => T): T | undefined {
    return this.components.find((c): c is T => c instanceof kind)
  }

  /** A point of its own space on the stage; right after a move, too. */
  toStage(x: number, y: number): { x: number; y: number } {
    const point = new Point(x, y)
    for (let { view } = this; view.parent; view = view.parent) {
      view.updateLocalTransform()
      view.localTransform.apply(point, point)
    }
    return { x: point.x, y: point.y }
  }

  /** A point of the stage in its own space. */
  fromStage(x: number, y: number): { x: number; y: number } {
    const point = new Point(x, y)
    toSpaceOf(this.view, point)
    return { x: point.x, y: point.y }
  }

  /** Whether a point of the stage lies on it; also for hidden nodes. */
  isHit(stageX: number, stageY: number): boolean {
    const { x, y } = this.fromStage(stageX, stageY)
    return this.covers(x, y)
  }

  /** Whether a point of its own space lies on it: in its touch areas, else in what it drew, else in its rectangle. */
  covers(x: number, y: number): boolean {
    if (this.touchAreas?.length) return this.touchAreas.some((area) => holds(area, x, y))
    // Lines and areas may be drawn around the origin, and only measure to the right of it.
    if (this.drawnShape && this.fixedWidth === undefined) return this.view.getLocalBounds().containsPoint(x, y)
    return x >= 0 && y >= 0 && x < this.width && y < this.height
  }

  /**
   * Waits for something as long as this node is there:
   *
   *     const { respData } = await this.still(ask.park('app/egg/boil', { seconds }))
   *
   * Once it is destroyed, neither the answer nor its failure comes, so nothing below need ask. Of several questions on
   * one `topic` only the last is answered.
   */
  still<T>(work: Promise<T>, topic?: string): Promise<T> {
    return still(this, work, topic)
  }

  /**
   * Ends it for good, whatever its listeners throw, with its children, behaviours, listeners, timers, tweens, mask and
   * pictures.
   */
  destroy(withChildren = true) {
    if (this.destroyed) return
    guarded(this.removeSelf, this)
    if (!withChildren) for (const child of [...this.children]) guarded(child.removeSelf, child)
    for (const child of [...this.children]) child.destroy()
    for (const component of [...this.components]) guarded(component.destroy, component)
    const mask = this.maskNode
    this.mask = undefined
    mask?.destroy()
    guarded(this.releaseHeld, this)
    clock.clearAll(this)
    stopTweens(this)
    this.offAll()
    const { view } = this
    this.bury()
    view.destroy()
  }

  /** Gives back what a kind of node holds besides its view. */
  protected releaseHeld() {}

  protected measureWidth(): number {
    let width = 0
    for (const c of this.children) {
      if (!c.visible || c.pinnedX) continue
      const s = c.scaleX
      width = Math.max(width, c.x + (s < 0 ? -c.pivotX : c.width - c.pivotX) * s)
    }
    return width
  }

  protected measureHeight(): number {
    let height = 0
    for (const c of this.children) {
      if (!c.visible || c.pinnedY) continue
      const s = c.scaleY
      height = Math.max(height, c.y + (s < 0 ? -c.pivotY : c.height - c.pivotY) * s)
    }
    return height
  }

  protected get followers(): Node[] {
    return this.maskNode ? [...this.children, this.maskNode] : this.children
  }

  /** Children first, so that a parent's set-up finds theirs done. */
  protected enterStage() {
    this.onStage = true
    this.seenSince = clock.at()
    for (const child of [...this.children]) if (child.parent === this && !child.onStage) child.enterStage()
    if (!this.onStage) return
    for (const component of [...this.components]) component.switch(this.isRunning)
    this.event('display')
  }

  protected leaveStage() {
    this.onStage = false
    for (const child of [...this.children]) if (child.onStage) child.leaveStage()
    for (const component of [...this.components]) guarded(component.switch, component, false)
    guarded(this.event, this, 'undisplay')
  }

  private get isRunning(): boolean {
    for (let node: Node | null = this; node; node = node.parent) if (!node.isActive) return false
    return this.onStage
  }

  private switchComponents(on: boolean) {
    for (const child of [...this.children]) child.switchComponents(on && child.isActive)
    for (const component of [...this.components]) component.switch(on)
  }

  /** Pictures of its own that its children's views lie on. */
  private get beneath(): number {
    return this.childrenView === this.view ? this.backing : 0
  }

  private sortViews() {
    const flat = this.children.every((c) => c.drawOrder === 0)
    this.sortedChildren = flat ? undefined : [...this.children].sort((a, b) => a.drawOrder - b.drawOrder)
    const { childrenView: content, beneath } = this
    this.drawn.forEach((child, i) => {
      const at = beneath + i
      if (content.children[at] !== child.view) content.addChildAt(child.view, at)
    })
  }

  private applyLook() {
    applyFilters(this.view, this.isGray || this.isDisabled, this.glowing)
  }
}

function toSpaceOf(view: Container, point: Point) {
  if (!view.parent) return
  toSpaceOf(view.parent, point)
  view.updateLocalTransform()
  view.localTransform.applyInverse(point, point)
}
