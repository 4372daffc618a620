import type { Component } from '../../engine/component'
import type { Node } from '../../engine/node'

/**
 * The layout record: what a page is made of, as data. The makers write it; layouts that come as files have the same
 * form.
 */
export interface LayoutNode {
  /** The kind of control, if `props.runtime` doesn't name another. */
  type: string
  props: Props
  /** In drawing order. */
  child?: readonly LayoutNode[]
  /** Named by the tracks of `animations`. */
  compId?: number
}

/** A whole layout. */
export interface LayoutRoot extends LayoutNode {
  /** Named states as the makers write them: the nodes' own names, and the values that they take. */
  states?: Record<string, Record<string, object>>
  /** Named states of layouts that come as files. */
  animations?: readonly Timeline[]
}

/** A named state: values that several nodes take at once. */
export interface Timeline {
  name: string
  nodes: readonly { target: number; keyframes: Record<string, readonly { index: number; value: unknown }[]> }[]
}

/** A control class, or the key under which it is registered. */
export type Runtime = string | (new () => Node | Component)

export interface Props {
  /** The page's member that holds this node. */
  var?: string
  runtime?: Runtime
  /** Not a child: a list's cell, its parent's touch area, or its parent's mask. */
  renderType?: 'render' | 'hit' | 'mask'
  [property: string]: unknown
}

declare const names: unique symbol

/** A layout node that remembers, for the compiler alone, which named nodes it holds and their classes. */
export interface Tree<F = unknown> extends LayoutNode {
  readonly [names]?: F
}

/** What the named nodes of a tree are. */
export type NamesOf<T> = T extends Tree<infer F> ? F : never

/** The named nodes of all children together. */
export type All<C extends readonly Tree[]> = [C[number]] extends [never]
  ? unknown
  : { [I in keyof C]: C[I] extends Tree<infer F> ? (f: F) => void : never }[number] extends (f: infer A) => void
    ? A
    : unknown

export type Named<N extends string, C> = [N] extends [never] ? unknown : { readonly [K in N]: C }
