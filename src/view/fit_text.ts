import type { Label } from '../engine/nodes/label'

/** The size with which a label was built. */
const sizes = new WeakMap<Label, number>()

/** Nobody reads what is smaller than this share of its size. */
const SMALLEST = 0.6

/**
 * Writes a long text smaller, so that nothing of it is cut off; one that wraps may be so high. Of a text that is too long
 * even so, the end is left out. Another text on the same label begins with its full size again.
 */
export function fitText(label: Label, width?: number, height = Number.POSITIVE_INFINITY) {
  keep(label, () => shrink(label, width ?? label.width, height))
}

/** Writes a long text of several lines smaller, so that all of them stay within the height of their label. */
export function fitLines(label: Label) {
  keep(label, () => shrink(label, label.width, label.height))
}

/** Leaves out the end of a text that sticks out. */
export function cutText(label: Label, width?: number, height = Number.POSITIVE_INFINITY) {
  keep(label, () => cut(label, width ?? label.width, height))
}

const keeper = {}

/** Fits the whole text now, and again when a font has come: those with rare letters come once a text has one. */
function keep(label: Label, arrange: () => void) {
  const { text } = label
  arrange()
  const shown = label.text
  label.offOwner(keeper).on('renewed', keeper, () => {
    // Another text, which nobody had fitted.
    if (label.text !== shown) return
    label.text = text
    keep(label, arrange)
  })
}

function shrink(label: Label, width: number, height: number) {
  const size = sizes.get(label) ?? label.fontSize
  sizes.set(label, size)
  const smallest = Math.ceil(size * SMALLEST)
  label.fontSize = size
  const { textWidth } = label
  if (textWidth > width) label.fontSize = Math.max(smallest, Math.floor((size * width) / textWidth))
  // Letters are not exactly as much narrower as they are smaller.
  while (label.textWidth > width && label.fontSize > smallest) label.fontSize--
  while (label.textHeight > height && label.fontSize > smallest) label.fontSize = Math.max(smallest, label.fontSize - 2)
  cut(label, width, height)
}

function cut(label: Label, width: number, height: number) {
  const letters = [...label.text]
  while (letters.length && (label.textWidth > width || label.textHeight > height)) {
    letters.pop()
    label.text = `${letters.join('').trimEnd()}...`
  }
}
