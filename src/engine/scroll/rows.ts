import { Node } from '../node'

/**
 * Puts the data of a row into a cell. Its keys are names of the cell's nodes: a plain value is what such a node shows,
 * a record sets its properties, or reaches the nodes in it. What the row doesn't name stays as it is.
 */
export function fillNodes(cell: Node, row: object) {
  for (const [name, value] of Object.entries(row)) {
    const node = named(cell, name)
    if (node) fill(node, value)
  }
}

function fill(node: Node, value: unknown) {
  if (value === null || typeof value !== 'object') return show(node, value)
  const own = node as unknown as Record<string, unknown>
  for (const [name, part] of Object.entries(value)) {
    const inner = named(node, name)
    if (inner) fill(inner, part)
    else if (name in node && typeof own[name] !== 'function') own[name] = part
  }
}

/** A child by its name, or the node of a layout by its `var`. */
function named(node: Node, name: string): Node | undefined {
  const child = node.childByName(name)
  if (child) return child
  const member = (node as unknown as Record<string, unknown>)[name]
  return member instanceof Node && member !== node.parent ? member : undefined
}

/** What a plain value means to each kind of node, the first that it has: a button is a picture, too. */
const SHOWN = ['label', 'value', 'text', 'skin'] as const

function show(node: Node, value: unknown) {
  const own = node as unknown as Record<string, unknown>
  if (typeof value === 'number' && 'index' in node) own.index = value
  else for (const key of SHOWN) if (key in node) return void (own[key] = value ?? '')
}
