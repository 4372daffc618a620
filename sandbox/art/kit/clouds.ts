import { at, type Drawing, layers } from './drawing.ts'
import { area, cloud } from './shapes.ts'
import { type Clip, clip, keys, type Moves, type Part, type Skeleton, skeleton } from './skeleton.ts'

/** A cloud with a shaded belly, for large ones. */
export const fullCloud: Drawing = (w, h) =>
  layers(at(0, h * 0.06, w, h * 0.94, cloud(1, '#CFE9F8')), at(0, 0, w, h * 0.92, cloud()))(w, h)

/** Where the clouds stand when they are closed, from the middle of the stage, and how large they are. */
const closed: [x: number, y: number, size: number][] = [
  [-700, -560, 1],
  [560, -620, 1.1],
  [-80, -330, 0.9],
  [-820, 60, 1.1],
  [800, 0, 1.1],
  [0, 200, 1],
  [-640, 620, 1.1],
  [660, 600, 1.15],
]
const [width, height] = [1300, 820]

/**
 * Clouds that close over the whole stage, up to 2048 × 1640, and open again. At rest nothing is seen.
 * `density` is for devices that can't afford large textures.
 */
export function cloudCover(clips: { close: string[]; open?: string[] }, length = 250, density = 0.5): Skeleton {
  const look = { x: -width / 2, y: -height / 2, width, height, draw: fullCloud, density }
  const sheet = { x: -16, y: -16, width: 32, height: 32, draw: area('#EAF6FF', 0) }
  const parts: Record<string, Part> = {
    sheet: { look: sheet, scaleX: 80, scaleY: 64, alpha: 0 },
    ...Object.fromEntries(closed.map(([x, y, s], i) => [`cloud${i}`, { x, y, scaleX: s, scaleY: s, look, alpha: 0 }])),
  }
  const close = clip(length, { 'sheet.alpha': keys([0, 0], [length * 0.45, 0], [length, 1]), ...drift(length, true) })
  const open = clip(length, { 'sheet.alpha': keys([0, 1], [length * 0.55, 0]), ...drift(length, false) })
  const named = (names: string[] = [], own: Clip) => names.map((name) => [name, own] as const)
  return skeleton({ parts, clips: Object.fromEntries([...named(clips.close, close), ...named(clips.open, open)]) })
}

/** Each cloud comes from its own side of the stage, or goes back there. */
function drift(length: number, coming: boolean): Moves {
  const away = closed.map(([x, y], i) => {
    const [dx, dy] = [Math.sign(x || 1) * 1500, y * 0.5]
    const path = (far: number) =>
      coming ? keys([0, far, 'smooth'], [length, 0]) : keys([0, 0, 'smooth'], [length, far])
    const alpha = coming ? keys([0, 0], [length * 0.15, 1]) : keys([0, 1], [length * 0.85, 1], [length, 0])
    return { [`cloud${i}.x`]: path(dx), [`cloud${i}.y`]: path(dy), [`cloud${i}.alpha`]: alpha }
  })
  return Object.assign({}, ...away)
}
