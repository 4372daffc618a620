import type { Node } from '../../engine/node'
import { stage } from '../../engine/stage'
import { getIsSmall } from '../tools/device'

/** Letters have at least so many pixels of the window. */
const LEAST = 12
/** So many times as large they become at most: where a board has more room than that, its layout says so. */
const MOST = 1.3

/**
 * The size for words that are drawn at this scale. Layouts are made for pads and PCs; on phones, which show everything
 * smaller, small words are written larger. What code writes itself it asks for, too.
 */
export function legible(fontSize: number, scale = 1): number {
  const shown = fontSize * scale * stage.zoom
  if (shown >= LEAST || !getIsSmall()) return fontSize
  return Math.ceil(fontSize * Math.min(MOST, LEAST / shown))
}

/** At what scale a node's children are drawn on the stage. */
export const scaleIn = (node: Node): number => Math.abs(node.scaleY) * (node.parent ? scaleIn(node.parent) : 1)

let around = 1

/** Builds what will hang in a node, so that its words suit the scale at which they will be drawn. */
export function builtIn<T>(node: Node, make: () => T): T {
  const before = around
  around = scaleIn(node)
  try {
    return make()
  } finally {
    around = before
  }
}

/** The scale for what is built now, as far as somebody has told it. */
export const scaleAround = () => around
