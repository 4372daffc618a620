/*
 * Plays a burst of stars picked by level, starting one star per beat and looping each until it is
 * hidden. The clock gets the same callback for every beat while a field holds the step to run, so
 * a single clear ends the sequence.
 */
import { clock } from '../../../../../clock/clock'
import type { Node } from '../../../../../engine/node'
import { E_STAR_ANI_LEVEL } from '../../../../../model/mini_game/qlSprite/care'
import { QoSkeleton } from '../../../../../runtime/QoSkeleton'
import { showOnce } from './Actor'

/** Between two stars. */
const BEAT = 300

/** Stars round what has landed on the plate; better things have more of them. They twinkle until it is used. */
export class LevelStars {
  private readonly stars: readonly QoSkeleton[]

  constructor(private readonly boxStar: Node) {
    this.stars = boxStar.children as QoSkeleton[]
  }

  playStarAni(level = 1) {
    // Level 5 counts as 3 and picks entry 2; level 0 counts as 1 and picks entry 0.
    const burst = E_STAR_ANI_LEVEL[Math.min(3, Math.max(1, level)) - 1]
    this.hideAllSke()
    const next = (k: number) => {
      if (k === burst.starCount) return
      const star = this.stars[burst.aniIndex[k]]
      star.visible = true
      star.scale(burst.scale[k])
      star.play(burst.aniAry[k])
      star.addStopEvent(star, () => star.visible && star.play(burst.aniAry[k], true))
      const small = star.children.filter((child) => child instanceof QoSkeleton)
      // Clips without a matching skeleton child are skipped.
      for (const [j, clip] of burst.childAniAry.entries()) if (small[j]) showOnce(small[j], clip)
      this.next = () => next(k + 1)
      clock.once(BEAT, this.boxStar, this.playNextStarAni)
    }
    next(0)
  }

  hideAllSke() {
    clock.clear(this.boxStar, this.playNextStarAni)
    for (const star of this.stars) {
      if (!star.visible) continue
      // Hidden before it stops, so a stop handler that still runs won't start the loop again.
      star.visible = false
      star.stop()
    }
  }

  private next = () => {}
  private readonly playNextStarAni = () => this.next()
}
