import type { Label } from '../engine/nodes/label'

/** The size with which a label was built. */
const sizes = new WeakMap<Label, number>()

/**
 * Writes a long text smaller, so that nothing of it is cut off; one that wraps may be so high. Another text on the same
 * label begins with its full size again.
 */
export function fitText(label: Label, width = label.width, height = Number.POSITIVE_INFINITY) {
  const size = sizes.get(label) ?? label.fontSize
  sizes.set(label, size)
  label.fontSize = size
  const { textWidth } = label
  if (textWidth > width) label.fontSize = Math.floor((size * width) / textWidth)
  while (label.textHeight > height && label.fontSize > 12) label.fontSize -= 2
}

/** Writes a long text of several lines smaller, so that all of them stay within the height of their label. */
export const fitLines = (label: Label) => fitText(label, label.width, label.height)
