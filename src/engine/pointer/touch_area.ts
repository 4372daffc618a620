/** A rectangle in a node's own unscaled space. */
export interface Area {
  x: number
  y: number
  width: number
  height: number
}

/** A rectangle, or a polygon as a row of x and y. */
export type TouchArea = Area | number[]

/** Whether an area holds a point. */
export function holds(area: TouchArea, x: number, y: number): boolean {
  if (!Array.isArray(area)) return x >= area.x && y >= area.y && x < area.x + area.width && y < area.y + area.height
  let inside = false
  for (let i = 0, j = area.length - 2; i < area.length; j = i, i += 2) {
    const [ax, ay, bx, by] = [area[i], area[i + 1], area[j], area[j + 1]]
    if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) inside = !inside
  }
  return inside
}
