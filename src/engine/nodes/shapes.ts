import { Node } from '../node'
import type { Area } from '../pointer/touch_area'
import { Painted, type Painter } from '../text/painted'

/** How a shape is drawn: its inside, its line, or both. Colours are text ("#36515B"). */
export interface Ink {
  fillColor?: string
  lineColor?: string
  /** 1 if it isn't given. */
  lineWidth?: number
}

interface Shape extends Ink {
  path: Path2D
  area: Area
}

/** Lines and areas, painted with smooth edges. Shapes may lie anywhere about the node's own (0, 0). */
abstract class Shapes extends Node implements Painter {
  declare view: Painted
  override readonly drawnShape = true

  constructor() {
    super(new Painted())
    this.view.painter = this
  }

  paintedArea(): Area | undefined {
    let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity]
    for (const { area, lineColor, lineWidth = 1 } of this.shapes()) {
      // Pointed corners of a line reach out further than half its width.
      const edge = (lineColor ? lineWidth : 0) + 1
      left = Math.min(left, area.x - edge)
      top = Math.min(top, area.y - edge)
      right = Math.max(right, area.x + area.width + edge)
      bottom = Math.max(bottom, area.y + area.height + edge)
    }
    return left < right ? { x: left, y: top, width: right - left, height: bottom - top } : undefined
  }

  paint(context: CanvasRenderingContext2D) {
    for (const { path, fillColor, lineColor, lineWidth = 1 } of this.shapes()) {
      if (fillColor) {
        context.fillStyle = fillColor
        context.fill(path)
      }
      if (!lineColor) continue
      context.strokeStyle = lineColor
      context.lineWidth = lineWidth
      context.stroke(path)
    }
  }

  /** What it draws at this moment. */
  protected abstract shapes(): readonly Shape[]

  /** What it draws has changed. */
  protected repaint() {
    if (this.destroyed) return
    this.view.repaint()
    this.arrange()
  }

  protected override fitView() {
    this.view.repaint()
  }

  protected override measureWidth(): number {
    return this.shapes().reduce((width, { area }) => Math.max(width, area.x + area.width), super.measureWidth())
  }

  protected override measureHeight(): number {
    return this.shapes().reduce((height, { area }) => Math.max(height, area.y + area.height), super.measureHeight())
  }
}

/** What code draws, shape upon shape. It may be cleared and drawn anew in each tick. */
export class Drawing extends Shapes {
  private drawnShapes: Shape[] = []

  clear(): this {
    if (this.drawnShapes.length) this.drawnShapes = []
    this.repaint()
    return this
  }

  drawLine(fromX: number, fromY: number, toX: number, toY: number, lineColor: string, lineWidth = 1): this {
    return this.draw(polygon([fromX, fromY, toX, toY], false), { lineColor, lineWidth })
  }

  drawRect(x: number, y: number, width: number, height: number, ink: Ink): this {
    return this.draw(rectangle(x, y, width, height), ink)
  }

  drawCircle(x: number, y: number, radius: number, ink: Ink): this {
    return this.draw(sector(x, y, radius, 0, 360), ink)
  }

  /** Through points given as a row of x and y. */
  drawPoly(points: readonly number[], ink: Ink): this {
    return this.draw(polygon(points, true), ink)
  }

  /** From one angle clockwise to the other, in degrees from the right; 360 apart, it is a whole circle. */
  drawPie(x: number, y: number, radius: number, startAngle: number, endAngle: number, ink: Ink): this {
    return this.draw(sector(x, y, radius, startAngle, endAngle), ink)
  }

  protected override shapes(): readonly Shape[] {
    return this.drawnShapes
  }

  private draw(outline: Outline, ink: Ink): this {
    this.drawnShapes.push({ ...outline, ...ink })
    this.repaint()
    return this
  }
}

/** One shape, described by properties. */
abstract class OneShape extends Shapes implements Ink {
  private fill = ''
  private line = ''
  private thickness = 1
  private shape: Shape | undefined

  get fillColor(): string {
    return this.fill
  }
  set fillColor(value: string) {
    this.fill = value
    this.reshape()
  }

  get lineColor(): string {
    return this.line
  }
  set lineColor(value: string) {
    this.line = value
    this.reshape()
  }

  get lineWidth(): number {
    return this.thickness
  }
  set lineWidth(value: number) {
    this.thickness = value
    this.reshape()
  }

  protected abstract outline(): Outline

  protected reshape() {
    this.shape = undefined
    this.repaint()
  }

  protected override shapes(): readonly Shape[] {
    const { fillColor, lineColor, lineWidth } = this
    this.shape ??= { ...this.outline(), fillColor, lineColor, lineWidth }
    return [this.shape]
  }
}

/** A rectangle of the node's size. */
export class Rect extends OneShape {
  protected override outline(): Outline {
    return rectangle(0, 0, this.fixedWidth ?? 0, this.fixedHeight ?? 0)
  }

  protected override fitView() {
    this.reshape()
  }
}

/** A circle about the node's own (0, 0). */
export class Circle extends OneShape {
  private reach = 0

  get radius(): number {
    return this.reach
  }
  set radius(value: number) {
    this.reach = value
    this.reshape()
  }

  protected override outline(): Outline {
    return sector(0, 0, this.reach, 0, 360)
  }
}

/** A sector about the node's own (0, 0): from one angle clockwise to the other, in degrees from the right. */
export class Pie extends Circle {
  private start = 0
  private end = 0

  get startAngle(): number {
    return this.start
  }
  set startAngle(value: number) {
    this.start = value
    this.reshape()
  }

  get endAngle(): number {
    return this.end
  }
  set endAngle(value: number) {
    this.end = value
    this.reshape()
  }

  protected override outline(): Outline {
    return sector(0, 0, this.radius, this.start, this.end)
  }
}

/** An area between points. */
export class Poly extends OneShape {
  private corners = ''

  /** A row of x and y: "0,0,100,0,50,80". */
  get points(): string {
    return this.corners
  }
  set points(value: string) {
    this.corners = `${value}`
    this.reshape()
  }

  protected override outline(): Outline {
    return polygon(this.corners ? this.corners.split(',').map(Number) : [], true)
  }
}

interface Outline {
  path: Path2D
  area: Area
}

function rectangle(x: number, y: number, width: number, height: number): Outline {
  const path = new Path2D()
  path.rect(x, y, width, height)
  return { path, area: { x, y, width, height } }
}

function polygon(points: readonly number[], closed: boolean): Outline {
  const path = new Path2D()
  const xs = points.filter((_, i) => i % 2 === 0)
  const ys = points.filter((_, i) => i % 2 === 1)
  ys.forEach((y, i) => {
    path.lineTo(xs[i], y)
  })
  if (closed) path.closePath()
  if (!ys.length) return { path, area: { x: 0, y: 0, width: 0, height: 0 } }
  const x = Math.min(...xs)
  const y = Math.min(...ys)
  return { path, area: { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y } }
}

function sector(x: number, y: number, radius: number, start: number, end: number): Outline {
  const path = new Path2D()
  const whole = Math.abs(end - start) >= 360
  if (!whole) path.moveTo(x, y)
  path.arc(x, y, radius, whole ? 0 : (start * Math.PI) / 180, whole ? 2 * Math.PI : (end * Math.PI) / 180)
  path.closePath()
  return { path, area: { x: x - radius, y: y - radius, width: radius * 2, height: radius * 2 } }
}
