// biome-ignore lint/suspicious/noExplicitAny: one table for the properties of all controls
type Setter = (node: any, value: any) => void

/**
 * One function for each common property: a shared `node[key] = value` would be the slowest part of building a page,
 * as the engine can't remember where so many different properties lie.
 */
const SET: Record<string, Setter> = {
  name: (n, v) => (n.name = v),
  x: (n, v) => (n.x = v),
  y: (n, v) => (n.y = v),
  width: (n, v) => (n.width = v),
  height: (n, v) => (n.height = v),
  scaleX: (n, v) => (n.scaleX = v),
  scaleY: (n, v) => (n.scaleY = v),
  anchorX: (n, v) => (n.anchorX = v),
  anchorY: (n, v) => (n.anchorY = v),
  pivotX: (n, v) => (n.pivotX = v),
  pivotY: (n, v) => (n.pivotY = v),
  rotation: (n, v) => (n.rotation = v),
  alpha: (n, v) => (n.alpha = v),
  visible: (n, v) => (n.visible = v),
  zOrder: (n, v) => (n.zOrder = v),
  left: (n, v) => (n.left = v),
  right: (n, v) => (n.right = v),
  top: (n, v) => (n.top = v),
  bottom: (n, v) => (n.bottom = v),
  centerX: (n, v) => (n.centerX = v),
  centerY: (n, v) => (n.centerY = v),
  skin: (n, v) => (n.skin = v),
  sizeGrid: (n, v) => (n.sizeGrid = v),
  text: (n, v) => (n.text = v),
  font: (n, v) => (n.font = v),
  fontSize: (n, v) => (n.fontSize = v),
  color: (n, v) => (n.color = v),
  bold: (n, v) => (n.bold = v),
  align: (n, v) => (n.align = v),
  valign: (n, v) => (n.valign = v),
  mouseEnabled: (n, v) => (n.mouseEnabled = v),
  mouseThrough: (n, v) => (n.mouseThrough = v),
}

/** Properties that are words whatever they look like: a label may say "100" or "true". */
const WORDS = new Set(
  'name text label labels skin sheet value font labelFont color strokeColor prompt restrict innerHTML points sizeGrid curAniName skinName output answerStr'.split(
    ' ',
  ),
)

/** Sets a property of a control. Numbers and truth values may come as text. */
export function setProperty(target: object, key: string, value: unknown) {
  const set = SET[key]
  const proper = typeof value === 'string' && !WORDS.has(key) ? fromText(value) : value
  if (set) set(target, proper)
  else (target as Record<string, unknown>)[key] = proper
}

function fromText(value: string): unknown {
  if (value === 'true') return true
  if (value === 'false') return false
  return value.trim() !== '' && Number.isFinite(Number(value)) ? Number(value) : value
}
