import type { Component } from '../../engine/component'
import { Node } from '../../engine/node'
import type { List } from '../../engine/nodes/list'
import { Doze } from '../../engine/pointer/doze'
import type { TouchArea } from '../../engine/pointer/touch_area'
import { TextNode } from '../../engine/text/text_node'
import { boardScale } from '../../runtime/fit'
import { Board } from '../../runtime/win_runTime'
import { legible } from './legible'
import { lookupClass } from './registry'
import { setProperty } from './setters'
import { LayoutState } from './state'
import type { LayoutNode, LayoutRoot, Props, Timeline } from './tree'

/** Properties that say how a node is built, and are none of the control's own. */
const BUILDING = new Set(['var', 'runtime', 'renderType'])

/**
 * Builds a layout's nodes into `root`, which becomes the layout's own root node. When it returns, the whole tree
 * stands and each named node is a member of `root`. `scale` is that of the nodes around it, as far as it is known.
 */
export function buildInto(root: Node, layout: LayoutRoot, scale = 1) {
  // Only layouts with states address their nodes by number.
  const byId = layout.animations && new Map<number, Node>()
  applyProps(root, layout.props)
  byId?.set(layout.compId ?? 0, root)
  const shown = scale * Math.abs(root.scaleX)
  for (const child of layout.child ?? []) buildChild(root, root, child, byId, shown)
  for (const [name, values] of Object.entries(layout.states ?? {}))
    member(
      root,
      name,
      new LayoutState(
        Object.entries(values).map(([node, own]) => [(root as unknown as Record<string, Node>)[node], own]),
      ),
    )
  for (const { name, nodes } of layout.animations ?? [])
    member(root, name, new LayoutState(nodes.flatMap((track) => firstFrame(track, byId!))))
}

function buildChild(root: Node, parent: Node, layout: LayoutNode, byId: Map<number, Node> | undefined, scale: number) {
  const { props } = layout
  if (props.renderType === 'render') {
    // A cell is built many times over, and its named nodes are the cell's own members.
    ;(parent as List).itemRender = () => {
      const cell = create(layout) as Node
      buildInto(cell, layout, scale)
      return cell
    }
    return
  }
  if (props.renderType === 'hit') {
    ;(parent.touchAreas ??= []).push(touchArea(props))
    return
  }
  const made = create(layout)
  if (!(made instanceof Node)) {
    applyProps(made, props)
    parent.addComponent(made)
    if (props.var) member(root, props.var, made)
    return
  }
  applyProps(made, props)
  // Windows grow once their page stands.
  const shown = scale * (made instanceof Board && made.width ? boardScale(made, made) : Math.abs(made.scaleX))
  if (made instanceof TextNode) made.fontSize = legible(made.fontSize, shown)
  if (props.var) member(root, props.var, made)
  if (layout.compId !== undefined) byId?.set(layout.compId, made)
  if (layout.child) for (const child of layout.child) buildChild(root, made, child, byId, shown)
  if (props.renderType === 'mask') parent.mask = made
  else parent.addChild(made)
}

function create(layout: LayoutNode): Node | Component {
  const key = layout.props.runtime ?? layout.type
  const kind = typeof key === 'string' ? lookupClass(key) : key
  if (!kind) throw new Error(`No class is registered as "${key}"`)
  return new kind()
}

function applyProps(target: object, props: Props) {
  for (const key in props) if (!BUILDING.has(key) && props[key] !== undefined) setProperty(target, key, props[key])
  if (target instanceof Node && target.final) target.addComponent(new Doze())
}

function firstFrame({ target, keyframes }: Timeline['nodes'][number], byId: Map<number, Node>): [Node, object][] {
  const node = byId.get(target)
  const values = Object.entries(keyframes).map(([key, [first]]) => [key, first?.value])
  return node ? [[node, Object.fromEntries(values)]] : []
}

/** A member that can't be replaced: a page that declares it again is told so at its first opening. */
function member(root: Node, name: string, value: object) {
  if (name in root) throw new Error(`Two nodes, or a node and the page itself, are called "${name}"`)
  Object.defineProperty(root, name, { value, enumerable: true })
}

function touchArea({ x = 0, y = 0, width = 0, height = 0, points }: Props): TouchArea {
  const [left, top] = [Number(x), Number(y)]
  if (points === undefined) return { x: left, y: top, width: Number(width), height: Number(height) }
  const list = typeof points === 'string' ? points.split(',').map(Number) : (points as number[])
  return list.map((value, i) => value + (i % 2 ? top : left))
}
