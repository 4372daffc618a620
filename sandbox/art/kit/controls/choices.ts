import { at, type Drawing, layers } from '../drawing.ts'
import { paints } from '../palette.ts'
import { mark, shadow } from '../shapes.ts'
import { board } from './controls.ts'

/** Where the check mark on a card's corner reaches to. */
const corner = (w: number, h: number) => Math.min(w, h) * 0.22

/** A card to choose, with what is on it. A chosen one has an orange rim and a check mark on its corner. */
export const choice =
  (chosen = false, ...content: Drawing[]): Drawing =>
  (w, h) => {
    const size = corner(w, h)
    return layers(
      at(0, size * 0.2, w, h - size * 0.2, chosen ? board('orange', '#FFF6E0') : board('white', '#EFF9FF')),
      onCard(...content),
      ...(chosen ? [at(w - size * 1.12, 0, size, size, mark(true))] : []),
    )(w, h)
  }

/** The rim and the mark of a chosen card alone, to lie over what is on it. */
export const chosenRim: Drawing = (w, h) =>
  `<rect x="18" y="18" width="${w - 36}" height="${h - 46}" rx="66" fill="none" stroke="${paints.orange.edge}" stroke-width="14" transform="translate(0 4)"/><rect x="18" y="18" width="${w - 36}" height="${h - 46}" rx="66" fill="none" stroke="${paints.orange.face}" stroke-width="14"/>${at(w - corner(w, h) * 1.12, 0, corner(w, h), corner(w, h), mark(true))(w, h)}`

/** What is on a card without the card, at the same place. */
export const onCard =
  (...content: Drawing[]): Drawing =>
  (w, h) =>
    at(w * 0.09, corner(w, h) * 0.2 + h * 0.08, w * 0.82, h * 0.76, ...content)(w, h)

/** A drawing as large as fits into its box, in the middle; its own box is `wide` to `high`. */
export const fitted =
  (wide: number, high: number, draw: Drawing): Drawing =>
  (w, h) => {
    const s = Math.min(w / wide, h / high)
    return at((w - wide * s) / 2, (h - high * s) / 2, wide * s, high * s, draw)(w, h)
  }

/** A cloud for thoughts, of 5 to 4, with a quiet ground in its middle. */
export const thought: Drawing = (w, h) => {
  const puffs = [
    [230, 190, 150],
    [400, 140, 130],
    [560, 190, 150],
    [640, 330, 130],
    [560, 460, 130],
    [390, 490, 130],
    [220, 460, 130],
    [140, 330, 130],
  ]
  const shape = (grow: number) => puffs.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r + grow}"/>`).join('')
  return `<g transform="scale(${w / 780} ${h / 640})">${shadow(16, `<g fill="#CFE8F7">${shape(0)}</g>`)}<g fill="#fff" transform="translate(-3 -9)">${shape(-4)}<rect x="200" y="180" width="380" height="300"/></g><ellipse cx="388" cy="312" rx="250" ry="216" fill="#E6F6FF"/></g>`
}

/** Small ones lead from it to whoever thinks, who is at its lower left. */
export const puffs: Drawing = (w, h) =>
  [
    [0.72, 0.28, 0.26],
    [0.24, 0.78, 0.16],
  ]
    .map(([x, y, r]) => shadow(5, `<circle cx="${w * x}" cy="${h * y}" r="${w * r}" fill="#fff"/>`))
    .join('')
