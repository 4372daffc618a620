import { E_CLASS } from '../../../../common/student'
import type { QoSkeleton } from '../../../../runtime/QoSkeleton'

interface Figure {
  url: string
  scale: number
  rest: string
  /** To the left, to the right, down and up. */
  walks: readonly [string, string, string, string]
}

/** Goes with the smaller children. */
const mascot: Figure = {
  url: 'class_exercise/spine/duoni.sk',
  scale: 0.4,
  rest: 'idle',
  walks: ['walk', 'walk', 'walk', 'b_walk'],
}
/** Flies with the larger ones. */
const spirit: Figure = {
  url: 'class_exercise/spine/jingling.sk',
  scale: 0.25,
  rest: 'spirit_idle_fly',
  walks: ['spirit_fly_ce1', 'spirit_fly_ce2', 'spirit_idle_fly', 'spirit_idle_fly_b'],
}

/** Who goes with a child of a grade, or over a map of a difficulty. */
export const figureOf = (step: number): Figure => (step > E_CLASS.KID_3 ? spirit : mascot)

/** Has a box show a figure at rest. */
export function dress(box: QoSkeleton, { url, scale, rest }: Figure) {
  if (box.url !== url) box.url = url
  box.scale(scale)
  box.play(rest, true)
  box.visible = true
}
