import { Node } from '../../../src/engine/node'
import { Label } from '../../../src/engine/nodes/label'

/** A row of things to look at, each with a word about it below. */
export function shelf(y: number, things: [words: string, node: Node][], pitch = 230): Node {
  const row = new Node()
  row.y = y
  things.forEach(([words, node], i) => {
    const place = row.addChild(new Node())
    place.x = i * pitch
    place.addChild(node)
    const caption = row.addChild(new Label())
    Object.assign(caption, { text: words, fontSize: 20, color: '#80888D', x: i * pitch, y: 180, width: pitch - 20 })
    caption.wordWrap = true
  })
  return row
}

/** Makes a control and sets its properties in order, as a layout does. */
export function make<T extends Node>(kind: new () => T, props: Partial<T>, ...children: Node[]): T {
  const made = Object.assign(new kind(), props)
  for (const child of children) made.addChild(child)
  return made
}

/** A page of shelves. */
export function room(...shelves: Node[]): Node {
  const all = new Node()
  for (const shelf of shelves) all.addChild(shelf)
  return all
}
