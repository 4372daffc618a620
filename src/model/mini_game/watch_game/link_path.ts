import { getRandom } from '../../../core/tools/random'

export interface Spot {
  x: number
  y: number
}

/** A piece of a line: it begins at a point, and runs `width` to the right, turned by degrees. */
export interface Segment extends Spot {
  width: number
  rotation: 0 | 90 | 180 | -90
}

/** So far a line keeps away from the middles of the cards that it links. */
const CLEAR = 68

/** The line from one card to another: straight along a row or column, else round one of the two corners between them. */
export function linkPath(from: Spot, to: Spot): Segment[] {
  const corners = [
    { x: to.x, y: from.y },
    { x: from.x, y: to.y },
  ]
  const isStraight = from.x === to.x || from.y === to.y
  const points = isStraight ? [from, to] : [from, corners[getRandom(1, 0)], to]
  return points.slice(1).map((end, i) => segment(points[i], end, !i, i === points.length - 2))
}

function segment(from: Spot, to: Spot, isFirst: boolean, isLast: boolean): Segment {
  const [dx, dy] = [Math.sign(to.x - from.x), Math.sign(to.y - from.y)]
  const length = Math.abs(to.x - from.x) + Math.abs(to.y - from.y)
  const start = isFirst ? CLEAR : 0
  return {
    x: from.x + dx * start,
    y: from.y + dy * start,
    width: length - start - (isLast ? CLEAR : 0),
    rotation: dx ? (dx > 0 ? 0 : 180) : dy > 0 ? 90 : -90,
  }
}
