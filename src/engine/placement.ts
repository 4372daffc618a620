/** Distances that keep a node at its parent's edges or middle. */
export interface Pins {
  left?: number
  right?: number
  top?: number
  bottom?: number
  centerX?: number
  centerY?: number
}

/**
 * Places a node on one axis of its parent by its edges as drawn, wherever its anchor is and whatever its scale.
 * Answers where its anchor point goes and, between two pinned edges, how long it is in its own unscaled pixels.
 */
export function placeAxis(
  parent: number,
  near: number | undefined,
  far: number | undefined,
  center: number | undefined,
  size: number,
  pivot: number | ((size: number) => number),
  scale: number,
): { at: number; size?: number } | undefined {
  const stretch = Math.abs(scale)
  const pivotOf = (length: number) => (typeof pivot === 'number' ? pivot : pivot(length))
  if (center !== undefined) return { at: parent / 2 + center - (size / 2 - pivotOf(size)) * scale }
  if (near !== undefined) {
    const span = far !== undefined && stretch ? Math.max(0, (parent - near - far) / stretch) : undefined
    const length = span ?? size
    return { at: near + (scale < 0 ? length - pivotOf(length) : pivotOf(length)) * stretch, size: span }
  }
  if (far !== undefined) return { at: parent - far - (scale < 0 ? pivotOf(size) : size - pivotOf(size)) * stretch }
  return undefined
}
