import { Node } from '../node'
import type { Look } from './measure'

/** A node whose text has a look: everything about its letters, nothing about its lines. */
export abstract class LookNode extends Node implements Look {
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

  /** Its text or something that changes its size is new. */
  protected abstract reset(): void
  /** Something is new that doesn't change its size. */
  protected abstract repaint(): void
}
