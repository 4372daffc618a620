import type { Label } from '../../engine/nodes/label'

/** Writes a long text smaller, so that nothing of it is cut off; one that wraps may be so high. */
export function fitText(label: Label, width: number, height = Number.POSITIVE_INFINITY) {
  const { textWidth } = label
  if (textWidth > width) label.fontSize = Math.floor((label.fontSize * width) / textWidth)
  while (label.textHeight > height && label.fontSize > 12) label.fontSize -= 2
}
