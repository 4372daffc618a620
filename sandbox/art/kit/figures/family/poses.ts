/*
 * Turns a tree of joints and a pose into one flat string of SVG groups. A pose holds only
 * differences, which `posed` adds to the rest values from `pieces`, passing place, turn and
 * visibility down from parent to child.
 */
import { round } from '../../drawing.ts'
import { type Piece, REACH } from './joints.ts'

/** A pose is a moment of a clip: what it adds to the joints' rest. */
export type Still = Partial<Record<`${string}.${'x' | 'y' | 'rotation' | 'alpha' | 'scaleX'}`, number>>

/**
 * The torso sinks by 22 and the tail rises by 16 against it, so the tail drops by only 6. The feet
 * go from 1 to 0, the soles from 0 to 1.
 */
const sitting: Still = {
  'torso.y': 22,
  'tail.y': -16,
  'footL.alpha': -1,
  'footR.alpha': -1,
  'soleL.alpha': 1,
  'soleR.alpha': 1,
}

/**
 * Moves a hand from 35 to 81 along the arm, where the line of the reach part ends.
 */
const raised = { 'handL.y': REACH, 'handR.y': REACH, 'reachL.alpha': 1, 'reachR.alpha': 1 }

/** The tail on the other side, out of the way of the right hand. */
export const tailLeft = { 'tail.x': -56, 'tail.scaleX': -1 }

export const poses = {
  stand: {},
  wave: {
    'armR.rotation': -118,
    'handR.rotation': -4,
    'handR.y': REACH,
    'reachR.alpha': 1,
    'head.rotation': -4,
    'torso.rotation': -2,
  },
  cheer: {
    ...raised,
    'armL.rotation': 118,
    'armR.rotation': -118,
    'all.y': -18,
    'footL.rotation': 12,
    'footR.rotation': -12,
  },
  point: { 'armR.rotation': -72, 'handR.y': 8, 'finger.alpha': 1, 'head.rotation': 4, 'armL.rotation': 8, ...tailLeft },
  proud: {
    'armL.rotation': 50,
    'handL.rotation': -114,
    'handL.y': 5,
    'armR.rotation': -50,
    'handR.rotation': 114,
    'handR.y': 5,
  },
  think: { 'armR.alpha': -1, 'handR.alpha': -1, 'chin.alpha': 1, 'handL.rotation': -60, 'head.rotation': 4 },
  sit: { ...sitting, 'handL.rotation': -52, 'handR.rotation': 52 },
  sleep: { ...sitting, 'handL.rotation': -50, 'handR.rotation': 50, 'head.rotation': 7, 'zzz.alpha': 1 },
} satisfies Record<string, Still>
export type Pose = keyof typeof poses

/**
 * A parent must come before its children in `parts`, or they lose its place and turn; the same
 * order decides what covers what.
 */
export function posed(parts: Record<string, Piece>, pose: Still): string {
  const places: Record<string, string> = {}
  const turns: Record<string, number> = {}
  const seen: Record<string, number> = {}
  return Object.entries(parts)
    .map(([name, { parent = '', x = 0, y = 0, rotation = 0, alpha = 1, svg }]) => {
      const more = (what: 'x' | 'y' | 'rotation' | 'alpha') => pose[`${name}.${what}`] ?? 0
      const turn = rotation + more('rotation')
      // The whole turn from the root down. A waving right hand has -2 - 24 - 118 - 4 = -148, which
      // `held` undoes with 148.
      turns[name] = (turns[parent] ?? 0) + turn
      // What a hand holds stays upright.
      const own = name === 'held' ? -(turns[parent] ?? 0) : turn
      places[name] =
        `${places[parent] ?? ''}translate(${round(x + more('x'))} ${round(y + more('y'))})${own ? `rotate(${round(own)})` : ''}${pose[`${name}.scaleX`] ? 'scale(-1 1)' : ''}`
      // Multiplied, so a part at 0 hides its children, too. Above 0 a part is drawn in full,
      // without any opacity.
      seen[name] = (seen[parent] ?? 1) * (alpha + more('alpha'))
      return svg && seen[name] > 0 ? `<g transform="${places[name]}">${svg}</g>` : ''
    })
    .join('')
}
