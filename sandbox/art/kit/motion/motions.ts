import { REACH } from '../figures/family/joints.ts'
import { type Pose, poses } from '../figures/family/poses.ts'
import { type Clip, clip, type Moves } from './skeleton.ts'

/** What every figure can do. `s` is its scale: lengths are in the pixels of a figure of 321. */
export function motions(s: number) {
  const up = (...heights: number[]) => heights.map((height) => -height * s)
  /** An arm is longer while it is raised, from the second key to the last but one: the part between grows out of it. */
  const raised = (side: 'L' | 'R', keys: number): Moves => {
    const during = (low: number, high: number) => Array.from({ length: keys }, (_, i) => (i % (keys - 1) ? high : low))
    return {
      [`hand${side}.y`]: during(0, REACH * s),
      [`reach${side}.scaleY`]: during(0.4, 1),
      [`reach${side}.alpha`]: [1, 1],
    }
  }
  return {
    idle: clip(2400, {
      'torso.scaleY': [1, 1.03, 1],
      'head.rotation': [0, 3, 0, -3, 0],
      'armL.rotation': [0, 6, 0],
      'armR.rotation': [0, -6, 0],
      'lids.alpha': [
        [0, 0, 'jump'],
        [1500, 1, 'jump'],
        [1640, 0, 'jump'],
      ],
    }),
    wave: clip(1600, {
      ...raised('R', 7),
      'armR.rotation': [0, -118, -100, -126, -100, -118, 0],
      'all.rotation': [0, -4, -4, 0],
      'head.rotation': [0, 6, 6, 0],
    }),
    walk: clip(800, {
      'all.y': up(0, 8, 0, 8, 0),
      'footL.x': [0, -14 * s, 0, 14 * s, 0],
      'footR.x': [0, 14 * s, 0, -14 * s, 0],
      'footL.y': up(0, 0, 0, 16, 0),
      'footR.y': up(0, 16, 0, 0, 0),
      'armL.rotation': [0, 30, 0, -6, 0],
      'armR.rotation': [0, 6, 0, -30, 0],
      'all.rotation': [0, 3, 0, -3, 0],
    }),
    cheer: clip(1200, {
      ...mood('laughing'),
      ...raised('L', 5),
      ...raised('R', 5),
      'all.y': up(0, 46, 0, 46, 0),
      'armL.rotation': [0, 118, 108, 118, 0],
      'armR.rotation': [0, -118, -108, -118, 0],
      'torso.scaleY': [1, 1.05, 0.94, 1.05, 1],
      'stars.alpha': [0, 1, 1, 1, 0],
    }),
    bounce: clip(700, { 'all.y': up(0, 34, 0), 'torso.scaleY': [0.93, 1.06, 0.93] }),
    talk: clip(900, {
      ...mood('happy'),
      'head.rotation': [0, 5, -3, 4, 0],
      'armR.rotation': [0, -45, -30, -45, 0],
      'torso.scaleY': [1, 1.03, 1, 1.03, 1],
    }),
    point: clip(1600, {
      ...pose('point', s),
      ...mood('happy'),
      'armR.rotation': [-72, -78, -72],
      'head.rotation': [4, 0, 4],
    }),
    think: clip(2800, { ...pose('think', s), ...mood('thinking'), 'head.rotation': [4, -3, 4] }),
    sit: clip(2600, { ...pose('sit', s), 'torso.scaleY': [1, 1.03, 1], 'head.rotation': [0, 4, 0, -4, 0] }),
    sad: clip(2400, {
      ...mood('sad'),
      'head.rotation': [10, 14, 10],
      'head.y': [6 * s, 9 * s, 6 * s],
      'torso.scaleY': [0.95, 0.93, 0.95],
      'tear.alpha': [0, 1, 0],
    }),
    sleep: clip(3000, {
      ...pose('sleep', s),
      ...mood('asleep'),
      'head.rotation': [7, 11, 7],
      'torso.scaleY': [0.97, 1, 0.97],
      'zzz.alpha': [0, 1, 0],
      'zzz.y': up(-20, 0, 20),
    }),
    in: clip(600, { 'all.scaleX': [0, 1.1, 0.96, 1], 'all.scaleY': [0, 1.15, 0.95, 1], 'shade.alpha': [0, 1, 1] }),
    out: clip(400, { 'all.scaleX': [1, 1.1, 0], 'all.scaleY': [1, 1.1, 0], 'shade.alpha': [1, 1, 0] }),
  } satisfies Record<string, Clip>
}

/** Another face than the usual one. */
export const mood = (name: Face): Moves => ({ 'face.alpha': [0, 0], [`${name}.alpha`]: [1, 1] })

/** The faces that a puppet has beside its usual one. */
export const faces = ['happy', 'laughing', 'thinking', 'sad', 'asleep'] as const
export type Face = (typeof faces)[number]

/** Stays in a pose. */
function pose(name: Pose, s: number): Moves {
  const held = Object.entries(poses[name]).map(([target, value]) => {
    const property = target.slice(target.indexOf('.') + 1)
    // A pose adds to the joints' alpha, a clip replaces it.
    const own = property === 'alpha' ? Math.max(0, value) : /^[xy]$/.test(property) ? value * s : value
    return [target, [own, own]]
  })
  return Object.fromEntries(held)
}

/** Clips by the names that pages ask for, each played by the ready motion that fits its name best. */
export function named(names: string[]): Record<string, string> {
  const ready = motions(1)
  return Object.fromEntries(
    names
      .filter((name) => !(name in ready))
      .map((name) => [name, meanings.find(([, words]) => words.test(name))?.[0] ?? 'idle']),
  )
}

const meanings: [string, RegExp][] = [
  ['cheer', /happy|gaoxing|right|win|cheer|smile|jiangli|jiayou|come_on|_r$/i],
  ['sad', /sad|wrong|lose|cry|hungry|tired|ku$|_w$/i],
  ['sleep', /sleep|xiuxi|shui/i],
  ['walk', /walk|run|zou|pao|fly/i],
  ['wave', /wave|hello|hi$|click|naotou|welcome/i],
  ['point', /point|zhi$|zhiyin/i],
  ['think', /think|xiang$|sikao/i],
  ['sit', /sit|zuo$/i],
  ['talk', /talk|speak|shuo|chi|eat|drink/i],
  ['in', /(^|_)(in|ru|enter|chuxian)(_|\d|$)/i],
  ['out', /(^|_)(out|cu|exit|leave|xiaoshi)(_|\d|$)/i],
]
