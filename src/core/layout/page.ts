import { Node } from '../../engine/node'
import { buildInto } from './build'
import type { Layout, Variant } from './layout'

/** A class whose objects are built from a layout and have its named nodes as members. */
export interface Built<F> {
  new (): Node & F
  readonly layout: Layout<F>
}

/** Names that every node has; a layout can't use them again. */
type Taken<F> = keyof F & keyof Node
type Free<F> = [Taken<F>] extends [never] ? unknown : { 'these names belong to every node': Taken<F> }

/** The variant of what is built next. The opening tells it, not the device: some pages exist for pads only. */
let opening: Variant = 'wide'

/** Sets the variant that holds outside of `openAs`. */
export function setVariant(variant: Variant) {
  opening = variant
}

/** Builds in a given variant. */
export function openAs<T>(variant: Variant, make: () => T): T {
  const before = opening
  opening = variant
  try {
    return make()
  } finally {
    opening = before
  }
}

/**
 * The base class of a page, card or box with this layout:
 *
 *     export class home_enter extends Page(layout) { … }
 *
 * The whole tree stands before the subclass's own set-up runs. Its members are typed by the layout; never declare them
 * again.
 */
export function Page<F>(layout: Layout<F> & Free<F>): Built<F> {
  class BuiltPage extends Node {
    static readonly layout = layout
    constructor() {
      super()
      buildInto(this, layout.tree(opening))
    }
  }
  return BuiltPage as unknown as Built<F>
}
