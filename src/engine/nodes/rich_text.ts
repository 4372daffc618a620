import type { Pointing } from '../pointer/pointing'
import { parseMarkup } from '../text/markup'
import { TextNode } from '../text/text_node'
import type { Run } from '../text/typeset'

/** A finger may miss a link by so much. */
const SLOP = 12

/** A text whose parts may differ in colour, size, font and weight, with links that only raise `link`. */
export class RichText extends TextNode {
  private markup = ''
  private parsed: readonly Run[] | undefined

  constructor() {
    super()
    this.wordWrap = true
  }

  /** A few tags of HTML; whatever else stands in it is left out. Foreign words go in through `plain`. */
  get innerHTML(): string {
    return this.markup
  }
  set innerHTML(value: string) {
    const markup = `${value ?? ''}`
    if (markup === this.markup) return
    this.markup = markup
    this.reset()
    if (markup.includes('href')) this.on('click', this, this.follow)
    else this.off('click', this, this.follow)
  }

  protected override reset() {
    this.parsed = undefined
    super.reset()
  }

  /** Its parts took their colours from its own, so they are read anew. */
  protected override repaint() {
    this.reset()
  }

  protected override wording(): readonly Run[] {
    return (this.parsed ??= parseMarkup(this.markup, this))
  }

  private follow(pointing: Pointing) {
    const href = this.linkAt(this.fromStage(pointing.x, pointing.y))
    if (href !== undefined) this.event('link', href)
  }

  private linkAt(point: { x: number; y: number }): string | undefined {
    const { x, y, width } = this.textArea()
    let top = y
    for (const line of this.typeset().lines) {
      const left = x + (width - line.width) * this.share
      for (const piece of line.pieces) {
        const start = left + piece.x
        const inRow = point.x > start - SLOP && point.x < start + piece.width + SLOP
        if (piece.href && inRow && point.y > top - SLOP && point.y < top + line.height + SLOP) return piece.href
      }
      top += line.height + this.leading
    }
    return undefined
  }
}
