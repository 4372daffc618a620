import type { Node } from '../../engine/node'
import { stage } from '../../engine/stage'

// Under an opaque sheet some browsers leave out a part of the canvas, and not always the part that it covers.
const LOOK = `position:fixed;right:0;top:0;max-width:45vw;max-height:100vh;overflow:auto;padding:8px;z-index:9;
  background:#fffdf6f2;color:#36515b;font:13px/1.5 monospace;white-space:nowrap`

/** Opens a list of all nodes at the window's edge, where its first line folds it away. Opening a node reads it anew. */
export function openNodeTree() {
  const panel = document.createElement('div')
  panel.style.cssText = LOOK
  panel.append(branch(stage))
  document.body.append(panel)
}

function branch(node: Node): HTMLElement {
  const item = document.createElement('details')
  const title = document.createElement('summary')
  title.textContent = describe(node)
  item.append(title)
  item.style.paddingLeft = '14px'
  item.ontoggle = () => item.replaceChildren(title, ...(item.open ? node.children.map(branch) : []))
  return item
}

function describe(node: Node): string {
  const [x, y, width, height] = [node.x, node.y, node.width, node.height].map(Math.round)
  const state = node.visible ? '' : ' hidden'
  return `${node.constructor.name} ${nameOf(node)} ${x},${y} ${width}×${height} (${node.numChildren})${state}`
}

/** Its name, or what the page around it calls it. */
function nameOf(node: Node): string {
  if (node.name) return node.name
  for (let page = node.parent; page; page = page.parent)
    for (const [name, member] of Object.entries(page)) if (member === node) return name
  return ''
}
