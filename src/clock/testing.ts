import { clock } from './clock'

/** The client is hidden for so long: nothing ticks meanwhile, and all of it passes in the first tick after. */
export function hide(ms: number) {
  const tick = 1000 / clock.rate
  clock.speed = ms / tick
  clock.advance(tick)
  clock.speed = 1
  clock.leap(ms - tick)
}
