import type { Node } from '../../engine/node'

/** The page that a node stands on; outside of pages the outermost node around it. */
export function pageOf(node: Node): Node {
  let page = node
  while (page.parent && !page.coversTaps) page = page.parent
  return page
}
