import type { Component } from '../../engine/component'
import type { TextInput } from '../../engine/input/text_input'
import type { Node } from '../../engine/node'
import type { Button } from '../../engine/nodes/button'
import type { Clip } from '../../engine/nodes/clip'
import type { FontClip } from '../../engine/nodes/font_clip'
import type { HBox } from '../../engine/nodes/hbox'
import type { Label } from '../../engine/nodes/label'
import type { List } from '../../engine/nodes/list'
import type { Panel } from '../../engine/nodes/panel'
import type { RichText } from '../../engine/nodes/rich_text'
import type { Circle, Drawing, Pie, Poly, Rect } from '../../engine/nodes/shapes'
import type { CZinnyBox } from '../../runtime/CZinnyBox'
import type { CZinnyImage } from '../../runtime/CZinnyImage'
import type { LayoutState } from './state'
import type { All, Named, Tree } from './tree'

/** What a node has for the engine's or the code's use, and no layout sets. */
type Internal = 'view' | 'parent' | 'children' | 'components' | 'destroyed' | 'onStage' | 'drawn' | 'hears' | 'mask'

/** Everything else about a control that isn't a method can be set by a layout. */
type Settings<C> = {
  [K in keyof C as K extends Internal ? never : C[K] extends (...args: never[]) => unknown ? never : K]?: C[K]
}

type Props<C, N> = Settings<C> & {
  /** The page's member that holds this node. */
  var?: N
  /** Built as this control instead of the kind's own. */
  runtime?: new () => C
  /** Its parent's mask or touch area, and no child. */
  renderType?: 'mask' | 'hit'
}

const kind =
  <Own extends Node>(type: string) =>
  <const N extends string = never, R extends Node = Own, const C extends readonly Tree[] = readonly []>(
    props: Props<R, N>,
    ...child: C
  ): Tree<Named<N, R> & All<C>> =>
    ({ type, props, child }) as Tree<Named<N, R> & All<C>>

export const view = kind<Node>('View')
export const scene = kind<Node>('Scene')
export const box = kind<CZinnyBox>('Box')
export const hbox = kind<HBox>('HBox')
export const image = kind<CZinnyImage>('Image')
export const label = kind<Label>('Label')
export const text = kind<Label>('Text')
export const button = kind<Button>('Button')
export const textInput = kind<TextInput>('TextInput')
export const fontClip = kind<FontClip>('FontClip')
export const clip = kind<Clip>('Clip')
export const panel = kind<Panel>('Panel')
export const sprite = kind<Drawing>('Sprite')
export const richText = kind<RichText>('HTMLDivElement')
export const rect = kind<Rect>('Rect')
export const poly = kind<Poly>('Poly')
export const circle = kind<Circle>('Circle')
export const pie = kind<Pie>('Pie')

/** A list and the tree of one cell, whose named nodes the list's handlers get typed. */
export const list = <const N extends string = never, F = unknown>(
  props: Omit<Props<List<F>, never>, 'var' | 'runtime'> & { var?: N },
  cell: Tree<F>,
): Tree<Named<N, List<F>>> => ({
  type: 'List',
  props,
  child: [{ ...cell, props: { ...cell.props, renderType: 'render' } }],
})

/** A behaviour of the node around it; its fields are set before it wakes. */
export const script = <C extends Component>(
  props: Omit<Settings<C>, 'owner'> & { runtime: new (...args: never[]) => C },
): Tree => ({ type: 'Script', props: props as never })

/**
 * Adds named states to a page's tree, each a member that rearranges the page: `states(view(…), { far: { lab: { x: 70 } } })`
 * gives `this.far.play()`.
 */
export const states = <F, const S extends string>(
  tree: Tree<F>,
  named: Record<S, { [K in keyof F]?: Settings<F[K]> }>,
): Tree<F & { readonly [K in S]: LayoutState }> => ({ ...tree, states: named }) as Tree<never>
