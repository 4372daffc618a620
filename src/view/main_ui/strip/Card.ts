import type { Layout } from '../../../core/layout/layout'
import { type Built, Page } from '../../../core/layout/page'
import type { Node } from '../../../engine/node'

interface Hung {
  /** What a strip hangs into a place: the card itself. */
  getSprite(): Node
}

/** The base class of a strip's card with this layout. */
export function Card<F>(layout: Layout<F>): Built<F & Hung> {
  class BuiltCard extends (Page(layout as Layout<unknown>) as Built) implements Hung {
    getSprite() {
      return this
    }
  }
  return BuiltCard as unknown as Built<F & Hung>
}
