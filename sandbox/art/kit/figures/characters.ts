import { type Drawing, round } from '../drawing.ts'
import { drawn, onGround } from '../land/land.ts'
import { pictogram } from '../pictograms.ts'
import { face, type Mood, skull } from './family/face.ts'
import { type Choice, pieces } from './family/joints.ts'
import { kind, kinds, type Who } from './family/kinds.ts'
import { type Pose, posed, poses, type Still } from './family/poses.ts'

export type { Mood, Pose, Who }
export { kinds }

/** How a figure is drawn; what isn't said is its own. */
export interface Character extends Choice {
  /** One of the poses, or a pose of its own. */
  pose?: Pose | Still
  mirrored?: boolean
}

/** One figure in a box of 8 to 9, its feet near the lower edge. */
export const character = (who: Who, look: Character = {}): Drawing => {
  const { pose = 'stand', mirrored } = look
  const still: Still = typeof pose === 'string' ? poses[pose] : pose
  const figure = posed(pieces(who, look), still)
  return drawn(
    320,
    360,
    `<g transform="translate(160 344)${mirrored ? ' scale(-1 1)' : ''}">${onGround(0, 0, 150 + (still['all.y'] ?? 0), 20)}${figure}</g>`,
  )
}

/** The head alone, for round pictures and small places: as large as a square allows. */
export const head = (who: Who, mood: Mood = 'smiling'): Drawing => {
  const { ears = '', reach: [up, side] = [80, 90] } = kind(who)
  const scale = round(Math.min(136 / side, 272 / (up + 72)))
  return drawn(
    280,
    280,
    `<g transform="translate(140 ${round(140 + ((up - 72) / 2) * scale)}) scale(${scale})">${ears}${skull(who)}${face(who, mood)}</g>`,
  )
}

/** Looks over the upper edge of a board, which is the lower edge of its box of 320 to 250; the paws hang over it. */
export const peek = (who: Who, look: Character = {}): Drawing => {
  const parts = pieces(who, look)
  const [paws, rest] = [
    { pawL: 1, pawR: 1 },
    { foreL: 1, foreR: 1, armL: 1, armR: 1, tail: 1, footL: 1, footR: 1 },
  ]
  const behind = Object.fromEntries(Object.entries(parts).filter(([name]) => !(name in paws) && !(name in rest)))
  const front = Object.fromEntries(
    Object.entries(parts).filter(([name]) => ['all', 'torso'].includes(name) || name in paws),
  )
  return drawn(
    320,
    250,
    `<clipPath id="edge"><path d="M-200 -400 H200 V-106 H-200Z"/></clipPath><g transform="translate(160 362)"><g clip-path="url(#edge)">${posed(behind, {})}</g>${posed(front, { 'pawL.alpha': 1, 'pawR.alpha': 1 })}</g>`,
  )
}

/** A pictogram, or one of the family where it would show an animal's head. */
export const drawnAs = (icon: string): Drawing => {
  const who = icon.replace('-face', '') as Who
  return who in kinds ? head(who) : pictogram(icon)
}
