/**
 * Whether the next tick has to draw although the renderer reports no change. It misses some: a video,
 * a resize.
 */
export const frame = { wanted: true }

/** Asks for the next tick to draw. */
export function redraw() {
  frame.wanted = true
}
