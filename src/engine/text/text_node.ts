import { Node } from '../node'
import type { Area } from '../pointer/touch_area'
import { stage } from '../stage'
import { fonts } from './fonts'
import type { Look } from './measure'
import { paintBlock } from './paint'
import { Painted, type Painter } from './painted'
import { type Block, type Run, typeset } from './typeset'

/**
 * A node that shows text. It is measured when somebody asks for its size and painted when it is first seen, so that
 * one that stays hidden costs next to nothing.
 */
export abstract class TextNode extends Node implements Look, Painter {
  declare view: Painted
  private lookFont = ''
  private lookSize = 24
  private lookBold = false
  private lookItalic = false
  private lookColor = '#000000'
  private lookStroke = 0
  private lookStrokeColor = '#000000'
  private lookUnderline = false
  private lookUnderlineColor = ''
  private lookSpacing = 0
  private lookLeading: number | undefined
  private lookAlign: 'left' | 'center' | 'right' = 'left'
  private lookValign: 'top' | 'middle' | 'bottom' = 'top'
  private wraps = false
  private flow: 'visible' | 'hidden' | 'scroll' = 'visible'
  private scrolled = 0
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

  /** A name that `fonts` knows, or a family. */
  get font(): string {
    return this.lookFont
  }
  set font(value: string) {
    if (value === this.lookFont) return
    this.lookFont = value
    this.reset()
  }

  get fontSize(): number {
    return this.lookSize
  }
  set fontSize(value: number) {
    if (value === this.lookSize) return
    this.lookSize = value
    this.reset()
  }

  get bold(): boolean {
    return this.lookBold
  }
  set bold(value: boolean) {
    if (value === this.lookBold) return
    this.lookBold = value
    this.reset()
  }

  get italic(): boolean {
    return this.lookItalic
  }
  set italic(value: boolean) {
    if (value === this.lookItalic) return
    this.lookItalic = value
    this.reset()
  }

  get letterSpacing(): number {
    return this.lookSpacing
  }
  set letterSpacing(value: number) {
    if (value === this.lookSpacing) return
    this.lookSpacing = value
    this.reset()
  }

  /** Space between two lines; a fifth of the font's size if it isn't set. */
  get leading(): number {
    return this.lookLeading ?? this.lookSize / 5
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

  get color(): string {
    return this.lookColor
  }
  set color(value: string) {
    if (value === this.lookColor) return
    this.lookColor = value
    this.repaint()
  }

  /** Width of the outline, half of which lies outside the letters. */
  get stroke(): number {
    return this.lookStroke
  }
  set stroke(value: number) {
    if (value === this.lookStroke) return
    this.lookStroke = value
    this.repaint()
  }

  get strokeColor(): string {
    return this.lookStrokeColor
  }
  set strokeColor(value: string) {
    if (value === this.lookStrokeColor) return
    this.lookStrokeColor = value
    this.repaint()
  }

  get underline(): boolean {
    return this.lookUnderline
  }
  set underline(value: boolean) {
    if (value === this.lookUnderline) return
    this.lookUnderline = value
    this.repaint()
  }

  /** The text's own colour if it isn't set. */
  get underlineColor(): string {
    return this.lookUnderlineColor
  }
  set underlineColor(value: string) {
    if (value === this.lookUnderlineColor) return
    this.lookUnderlineColor = value
    this.repaint()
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
    if (value === this.flow) return
    this.flow = value
    this.repaint()
  }

  /** How far a scrolled text is moved up, from 0 to `maxScrollY`. */
  get scrollY(): number {
    return this.scrolled
  }
  set scrollY(value: number) {
    const to = Math.max(0, Math.min(value, this.maxScrollY))
    if (to === this.scrolled) return
    this.scrolled = to
    this.repaint()
  }

  get maxScrollY(): number {
    return this.flow === 'scroll' ? Math.max(0, this.measureHeight() - this.height) : 0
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

  /** Its text or something that changes its size is new. */
  protected reset() {
    if (this.destroyed) return
    this.block = undefined
    this.view.repaint()
    this.arrange()
  }

  /** Called when a font has arrived. */
  renew() {
    this.reset()
  }

  /** Its colours or its place in its box are new. */
  protected repaint() {
    if (!this.destroyed) this.view.repaint()
  }

  /** Measuring is the dearest thing about a label, so it is placed only where its size makes a difference. */
  override arrange(moved = false) {
    if (this.sizeCounts || this.children.length || this.mask) super.arrange(moved)
    else {
      this.view.repaint()
      this.parent?.childMoved()
    }
  }

  protected override fitView() {
    this.view.repaint()
  }

  protected override enterStage() {
    // A font came while it was away.
    if (this.block && this.blockFonts !== fonts.version) this.reset()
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
    const width =
      this.wraps && this.fixedWidth !== undefined ? this.fixedWidth - this.inset.left - this.inset.right : undefined
    if (!this.block || width !== this.blockWidth || fonts.version !== this.blockFonts) {
      this.block = typeset(this.wording(), this.leading, width)
      this.blockWidth = width
      this.blockFonts = fonts.version
    }
    return this.block
  }

  /** Where the text stands in the node: its lines have this width to be aligned in. */
  protected textArea(): Area {
    const { top, right, bottom, left } = this.inset
    const block = this.typeset()
    let width = this.fixedWidth === undefined ? block.width : this.fixedWidth - left - right
    const spare = this.fixedHeight === undefined ? 0 : this.fixedHeight - top - bottom - block.height
    // Text that is cut off shows its beginning.
    if (this.flow !== 'visible') width = Math.max(width, block.width)
    const share = this.flow !== 'visible' && spare < 0 ? 0 : VERTICAL[this.lookValign]
    return { x: left, y: top + spare * share - this.scrolled, width, height: block.height }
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
    const aside = Math.ceil(this.lookStroke / 2 + this.lookSize / (this.lookItalic ? 4 : 8))
    const above = Math.ceil(this.lookStroke / 2 + this.lookSize / 5)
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
    const { x, y, width } = this.textArea()
    paintBlock(context, this.typeset(), x, y, width, this.share, this.leading)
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
