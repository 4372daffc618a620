import type { LayoutRoot, Tree } from './tree'

/** Wide screens 1920 × 1000, pads 2048 × 1536, and a third for small screens. */
export type Variant = 'wide' | 'pad' | 'small'

/** Picks a value by variant; where the small one isn't given it is the wide one. */
export type Pick = <T, U = T, S = T>(wide: T, pad: U, small?: S) => T | U | S

type Differ<A, B> =
  | Exclude<keyof A, keyof B>
  | Exclude<keyof B, keyof A>
  | { [K in keyof A & keyof B]: A[K] extends B[K] ? never : K }[keyof A & keyof B]
type Same<A, B> = [Differ<A, B>] extends [never] ? unknown : { 'not the same in all variants': Differ<A, B> }

declare const names: unique symbol

/** A page's trees by variant. Each is made when it is first needed, and then shared by all that is built from it. */
export class Layout<F = unknown> {
  declare readonly [names]?: F
  private readonly trees: { [V in Variant]?: LayoutRoot } = {}

  constructor(private readonly makers: { [V in Variant]?: () => LayoutRoot }) {}

  /** Whether the page is described for this variant. A small screen without its own takes the wide one. */
  has(variant: Variant): boolean {
    return !!(this.makers[variant] ?? (variant === 'small' && this.makers.wide))
  }

  /** The tree of a variant; what is described only once looks the same everywhere. */
  tree(variant: Variant): LayoutRoot {
    const order: Variant[] = [variant, 'wide', 'pad']
    const key = order.find((name) => this.makers[name])!
    return (this.trees[key] ??= this.makers[key]!())
  }
}

/** The named nodes of a layout, for a class that a page hands them to. */
export type NodesOf<L> = L extends Layout<infer F> ? F : never

/**
 * A page's layout: one tree for all variants, with `v(wide, pad)` where they differ; or one tree each, which must then
 * name the same nodes. A page that exists in one variant only gives only that.
 */
export function layout<F>(tree: (v: Pick) => Tree<F>): Layout<F>
export function layout<F>(trees: { pad: () => Tree<F>; wide?: undefined }): Layout<F>
export function layout<F, P = F, S = F>(trees: {
  wide: () => Tree<F>
  pad?: () => Tree<P> & Same<F, P>
  small?: () => Tree<S> & Same<F, S>
}): Layout<F>
export function layout(made: ((v: Pick) => Tree) | { [V in Variant]?: () => Tree }): Layout {
  if (typeof made === 'object') return new Layout(made)
  return new Layout({
    wide: () => made((wide) => wide),
    pad: () => made((_, pad) => pad),
    small: () => made((wide, _, small) => small ?? wide),
  })
}
