import { clock } from '../../clock/clock'

/** Something that moves by itself. */
interface Mover {
  move(): void
}

const all = new Set<Mover>()
/** Owner of the timer that all of them share. */
const owner = {}

/** Has it take its pose at the end of each tick, when it is known what the frame will show. */
export function follow(one: Mover) {
  if (!all.size) clock.loopTicks(1, owner, moveLater)
  all.add(one)
  moveLater()
}

/** It stands still, or has left the stage. */
export function unfollow(one: Mover) {
  if (all.delete(one) && !all.size) clock.clearAll(owner)
}

const moveLater = () => clock.later(owner, moveAll)

function moveAll() {
  for (const one of all) one.move()
}
