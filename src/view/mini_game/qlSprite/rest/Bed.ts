import { clock } from '../../../../clock/clock'
import { getRandom } from '../../../../core/tools/random'
import type { QoSkeleton } from '../../../../runtime/QoSkeleton'
import { Actor, showOnce } from '../care/room/Actor'

const ASLEEP = ['shuixia_stand3_', 'shuixia_stand4_']
/** Ms from one butterfly to the next. */
const mHdWaitTime = 8000

/** The pet in its hammock, and the butterflies of its dreams. */
export class Bed {
  /** Day or night, with which its clips end. */
  hour = 'day'
  private readonly pet: Actor
  private isDreaming = false
  private dream = 0

  constructor(
    figure: QoSkeleton,
    private readonly butterflies: QoSkeleton,
  ) {
    this.pet = new Actor(figure)
  }

  sit() {
    this.pet.loop(`spirit_sleep_idle_sit_${this.hour}`)
  }

  lie() {
    this.pet.loop(`${ASLEEP[getRandom(1, 0)]}${this.hour}`)
  }

  /** Falls asleep; `settled` runs when it lies, and before it dreams. */
  fallAsleep(settled: () => void) {
    this.once('shuixia_', () => {
      settled()
      if (!this.isDreaming) this.playHudie()
      this.isDreaming = true
      this.once('shuixia_stand2_', () => this.lie())
    })
  }

  wakeUp(done: () => void) {
    this.stopDreams()
    this.once('shenlanyao_', () => {
      this.sit()
      done()
    })
  }

  stopDreams() {
    this.isDreaming = false
    clock.clear(this.butterflies, this.playHudie)
    this.butterflies.visible = false
    this.butterflies.stop()
  }

  private once(clip: string, then: () => void) {
    this.pet.play(`${clip}${this.hour}`, then)
  }

  private readonly playHudie = () => {
    this.dream = 1 + (this.dream % 2)
    showOnce(this.butterflies, `hudie_day${this.dream}`)
    clock.once(mHdWaitTime, this.butterflies, this.playHudie)
  }
}
