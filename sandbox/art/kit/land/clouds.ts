import type { Drawing } from '../drawing.ts'
import { type Clip, clip, keys, type Moves, type Part, type Skeleton, skeleton } from '../motion/skeleton.ts'
import { area, cloud } from '../shapes.ts'

/** A cloud with a shaded belly, for large ones: seen before others, it still has a shape. */
export const fullCloud: Drawing = (w, h) =>
  `<defs><linearGradient id="belly" gradientUnits="userSpaceOnUse" x1="0" y1="-36" x2="0" y2="34"><stop stop-color="#fff"/><stop offset="1" stop-color="#C4E4F7"/></linearGradient></defs>${cloud(1, 'url(#belly)')(w, h)}`

/** Where the clouds stand when they are closed, from the middle of the stage, and how large they are: far ones first. */
const closed: [x: number, y: number, size: number][] = [
  [-80, -620, 1.05],
  [-880, -560, 1],
  [800, -520, 1.1],
  [-420, -230, 1.1],
  [420, -130, 1],
  [-980, 130, 1.05],
  [1000, 170, 1.05],
  [-60, 330, 1.2],
  [-760, 640, 1.1],
  [780, 650, 1.15],
]
const [width, height] = [1150, 720]

/**
 * Clouds that close over the whole stage, up to 2048 × 1640, and open again. At rest nothing is seen.
 * `density` is for devices that can't afford large textures.
 */
export function cloudCover(clips: { close: string[]; open?: string[] }, length = 250, density = 0.5): Skeleton {
  const look = { x: -width / 2, y: -height / 2, width, height, draw: fullCloud, density }
  const sheet = { x: -16, y: -16, width: 32, height: 32, draw: area('#D3ECFA', 0) }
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
