import type { Node } from '../node'
import type { Area } from '../pointer/touch_area'
import { stage } from '../stage'
import { fonts } from './fonts'
import { LookNode } from './look_node'
import { paintBlock } from './paint'
import { Painted, type Painter } from './painted'
import { TextScroll } from './text_scroll'
import { type Block, type Run, typeset } from './typeset'

/**
 * A node that shows text. It is measured when somebody asks for its size and painted when it is first seen, so that
 * one that stays hidden costs next to nothing.
 */
export abstract class TextNode extends LookNode implements Painter {
  declare view: Painted
  private lookLeading: number | undefined
  private lookAlign: 'left' | 'center' | 'right' = 'left'
  private lookValign: 'top' | 'middle' | 'bottom' = 'top'
  private wraps = false
  private flow: 'visible' | 'hidden' | 'scroll' = 'visible'
  private scroll: TextScroll | undefined
  private edges = ''
  private inset = NONE
  private block: Block | undefined
  /** What the block was made for. */
  private blockWidth: number | undefined
  private blockFonts = 0

  constructor() {
    super(new Painted())
    this.view.painter = this
  }

  /** Space between two lines; a fifth of the font's size if it isn't set. */
  get leading(): number {
    return this.lookLeading ?? this.fontSize / 5
  }
  set leading(value: number) {
    if (value === this.lookLeading) return
    this.lookLeading = value
    this.reset()
  }

  /** Breaks lines that are longer than its width, if it has one. */
  get wordWrap(): boolean {
    return this.wraps
  }
  set wordWrap(value: boolean) {
    if (value === this.wraps) return
    this.wraps = value
    this.reset()
  }

  /** Space around the text within its box: "top,right,bottom,left". */
  get padding(): string {
    return this.edges
  }
  set padding(value: string) {
    if (value === this.edges) return
    this.edges = value
    const [top, right = top, bottom = top, left = right] = `${value}`.split(',').map((part) => Number(part) || 0)
    this.inset = { top, right, bottom, left }
    this.reset()
  }

  /** Where lines stand in its width. */
  get align(): 'left' | 'center' | 'right' {
    return this.lookAlign
  }
  set align(value: 'left' | 'center' | 'right') {
    if (value === this.lookAlign) return
    this.lookAlign = value
    this.repaint()
  }

  /** Where the text stands in its height. */
  get valign(): 'top' | 'middle' | 'bottom' {
    return this.lookValign
  }
  set valign(value: 'top' | 'middle' | 'bottom') {
    if (value === this.lookValign) return
    this.lookValign = value
    this.repaint()
  }

  /** What becomes of text that is larger than its box. */
  get overflow(): 'visible' | 'hidden' | 'scroll' {
    return this.flow
  }
  set overflow(value: 'visible' | 'hidden' | 'scroll') {
    if (value === this.flow || this.destroyed) return
    this.flow = value
    this.scroll?.destroy()
    this.scroll =
      value === 'scroll'
        ? new TextScroll(
            this,
            () => this.view.repaint(),
            () => [this.measureHeight(), this.height],
          )
        : undefined
    this.repaint()
  }

  /** How far a text that scrolls is moved up, from 0 to `maxScrollY`. */
  get scrollY(): number {
    return this.scroll?.value ?? 0
  }
  set scrollY(value: number) {
    if (this.scroll) this.scroll.value = value
  }

  get maxScrollY(): number {
    return this.scroll?.max ?? 0
  }

  /** Width of the text itself, whatever the node's. */
  get textWidth(): number {
    return this.typeset().width
  }

  /** Height of the text itself, whatever the node's. */
  get textHeight(): number {
    return this.typeset().height
  }

  /** What it says, in its looks. */
  protected abstract wording(): readonly Run[]

  protected reset() {
    if (this.destroyed) return
    this.block = undefined
    this.view.repaint()
    this.arrange()
    this.scroll?.measure()
  }

  /** Called when a font has arrived. */
  renew() {
    this.reset()
    this.event('renewed')
  }

  protected repaint() {
    if (!this.destroyed) this.view.repaint()
  }

  /** Measuring is the dearest thing about a label, so it is placed only where its size makes a difference. */
  override arrange(moved = false) {
    if (this.destroyed) return
    if (this.sizeCounts || this.children.length || this.mask) super.arrange(moved)
    else {
      this.view.repaint()
      this.parent?.childMoved()
    }
  }

  protected override releaseHeld() {
    this.scroll?.destroy()
  }

  protected override fitView() {
    this.view.repaint()
    this.scroll?.measure()
  }

  protected override enterStage() {
    // A font came while it was away.
    if (this.block && this.blockFonts !== fonts.version) this.renew()
    super.enterStage()
  }

  protected override measureWidth(): number {
    return this.typeset().width + this.inset.left + this.inset.right
  }

  protected override measureHeight(): number {
    return this.typeset().height + this.inset.top + this.inset.bottom
  }

  /** Its text in lines, broken anew if its width or a font changed meanwhile. */
  protected typeset(): Block {
    const width = this.wraps ? this.lineRoom : undefined
    if (!this.block || width !== this.blockWidth || fonts.version !== this.blockFonts) {
      this.block = typeset(this.wording(), this.leading, width)
      this.blockWidth = width
      this.blockFonts = fonts.version
    }
    return this.block
  }

  /** Where the text stands in the node: its lines have this width to be aligned in. */
  protected textArea(): Area {
    const { top, bottom, left } = this.inset
    const block = this.typeset()
    let width = this.lineRoom ?? block.width
    const spare = this.fixedHeight === undefined ? 0 : this.fixedHeight - top - bottom - block.height
    // Text that is cut off shows its beginning.
    if (this.flow !== 'visible') width = Math.max(width, block.width)
    const share = this.flow !== 'visible' && spare < 0 ? 0 : VERTICAL[this.lookValign]
    return { x: left, y: top + spare * share - this.scrollY, width, height: block.height }
  }

  /** Width that a line has, if the node has one of its own. */
  protected get lineRoom(): number | undefined {
    const { left, right } = this.inset
    return this.fixedWidth === undefined ? undefined : this.fixedWidth - left - right
  }

  /** What the lines leave free before them, as a share. */
  protected get share(): number {
    return HORIZONTAL[this.lookAlign]
  }

  paintedArea(): Area | undefined {
    const block = this.typeset()
    if (!block.width) return undefined
    const { x, y, width } = this.textArea()
    // Letters reach a little beyond their own measure: accents, tails, slanted ones, outlines.
    const aside = Math.ceil(this.stroke / 2 + block.largest / (this.italic ? 4 : 8))
    const above = Math.ceil(this.stroke / 2 + block.largest / 5)
    const start = x + (width - block.width) * this.share
    const area = {
      x: start - aside,
      y: y - above,
      width: block.width + 2 * aside,
      height: block.height + 2 * above,
    }
    return this.flow === 'visible' ? area : cut(area, this.width, this.height)
  }

  paint(context: CanvasRenderingContext2D) {
    const cutAt = this.flow === 'visible' ? undefined : this.height
    paintBlock(context, this.typeset(), this.textArea(), this.share, this.leading, cutAt)
  }
}

const NONE = { top: 0, right: 0, bottom: 0, left: 0 }
const HORIZONTAL = { left: 0, center: 0.5, right: 1 }
const VERTICAL = { top: 0, middle: 0.5, bottom: 1 }

function cut(area: Area, width: number, height: number): Area {
  const x = Math.max(0, area.x)
  const y = Math.max(0, area.y)
  return { x, y, width: Math.min(width, area.x + area.width) - x, height: Math.min(height, area.y + area.height) - y }
}

/** Texts that show already are measured, placed and drawn again. */
fonts.arrived = () => renew(stage)

function renew(node: Node) {
  if (node instanceof TextNode) node.renew()
  for (const child of node.children) renew(child)
}
