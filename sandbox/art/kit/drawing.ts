/**
 * Draws SVG into a box of the given size, from its upper left corner. Everything in the kit is one, so things are
 * put together by laying them over each other: `layers(card(), at(20, 20, 80, 80, pictogram('star')))`.
 */
export type Drawing = (width: number, height: number) => string

/** Several drawings over each other, the first lowest. */
export const layers =
  (...drawings: Drawing[]): Drawing =>
  (width, height) =>
    drawings.map((draw) => draw(width, height)).join('')

/** A drawing at a place of its own, in pixels. */
export const at =
  (x: number, y: number, width: number, height: number, ...drawings: Drawing[]): Drawing =>
  () =>
    `<g transform="translate(${round(x)} ${round(y)})">${layers(...drawings)(width, height)}</g>`

/** A drawing at a place given in shares of the box: `share(0.1, 0.1, 0.8, 0.8, …)` leaves a tenth free all round. */
export const share =
  (x: number, y: number, width: number, height: number, ...drawings: Drawing[]): Drawing =>
  (w, h) =>
    at(x * w, y * h, width * w, height * h, ...drawings)(w, h)

/** A drawing turned about its middle, in degrees, and mirrored if asked. */
export const turned =
  (degrees: number, drawing: Drawing, mirrored = false): Drawing =>
  (w, h) =>
    `<g transform="translate(${w / 2} ${h / 2}) rotate(${degrees})${mirrored ? ' scale(-1 1)' : ''} translate(${-w / 2} ${-h / 2})">${drawing(w, h)}</g>`

/** A drawing seen through. */
export const faded =
  (alpha: number, ...drawings: Drawing[]): Drawing =>
  (w, h) =>
    `<g opacity="${alpha}">${layers(...drawings)(w, h)}</g>`

/** A drawing without its colours, for what is locked or not won yet. */
export const grey =
  (...drawings: Drawing[]): Drawing =>
  (w, h) =>
    `<defs><filter id="grey"><feColorMatrix type="saturate" values="0"/></filter></defs><g filter="url(#grey)" opacity=".6">${layers(...drawings)(w, h)}</g>`

/** Nothing at all, for pictures that only give a node its size. */
export const empty: Drawing = () => ''

/** Short numbers keep the SVG small. */
export const round = (value: number) => Math.round(value * 100) / 100
