import { TextNode } from '../text/text_node'
import type { Run } from '../text/typeset'

/** A text in one look. It can hold children. */
export class Label extends TextNode {
  private words = ''

  /** Numbers and nothing are taken as text, too. */
  get text(): string {
    return this.words
  }
  set text(value: string) {
    const words = value === undefined || value === null ? '' : `${value}`
    if (words === this.words) return
    this.words = words
    this.reset()
  }

  protected override wording(): readonly Run[] {
    return [{ text: this.words, look: this }]
  }
}
