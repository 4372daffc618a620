import type { Label } from '../../engine/nodes/label'

/** Longer counts are written smaller. */
const LONG = 5

/** One that nobody knows shows nothing. */
export function showCount(label: Label, count: number | undefined) {
  label.text = `${count ?? ''}`
  label.fontSize = label.text.length > LONG ? 28 : 32
}
