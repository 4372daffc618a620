import { ColorMatrixFilter, type Container, type Filter } from 'pixi.js'
import { GlowFilter } from 'pixi-filters/glow'
import { redraw } from './frame'

/** A shine around a node: its colour, and how far it reaches. */
export interface Glow {
  color: string | number
  blur: number
}

/** Gives a view its filters anew. */
export function applyFilters(view: Container, gray: boolean, glow: Glow | undefined) {
  const filters: Filter[] = []
  if (gray) {
    const matrix = new ColorMatrixFilter()
    matrix.desaturate()
    filters.push(matrix)
  }
  if (glow) filters.push(new GlowFilter({ color: glow.color, distance: glow.blur, outerStrength: 2 }))
  view.filters = filters
  redraw()
}
