import { clock } from '../../../../clock/clock'
import { speak } from '../../../../core/sound/CSound'
import { log } from '../../../../core/tools/log'
import { sound } from '../../../../engine/sound/sound'
import type { PetNeeds } from '../../../../model/mini_game/qlSprite/needs'
import { E_UI_TYPE } from '../../../../terrok/ui/open_request'
import { isCovered } from '../care/room/is_covered'
import { VOICES } from './moods'
import type { HomeNodes } from './nodes'

/** The music is softer while it speaks; no line is longer than this. */
const SOFT = 0.8
const LINE = 6000

/** What it says when nobody helps it, and the ms until it says so again. */
const CALLS = {
  hungry: { line: '09_elf_hunger', again: 8000 },
  dirty: { line: '11_elf_fly', again: 9000 },
}
/** Then it waits in silence: nobody should feel guilty. */
const MOST = 3

/** What the pet says: when it is tapped, and when it needs something. */
export class PetVoice {
  private said = ''
  private count = 0

  constructor(
    private readonly nodes: HomeNodes,
    private readonly pet: PetNeeds,
    private readonly isInNeed: () => boolean,
    private readonly isServed: () => boolean,
  ) {}

  /** Answers a tap, by what the pet is doing. */
  answer() {
    const { cangYSke, qlSpSke } = this.nodes
    const line = cangYSke.visible ? CALLS.dirty.line : VOICES[qlSpSke.curAniName]
    if (!line) return
    sound.musicVolume = SOFT
    // A line that is said already is not said twice, and then nobody tells its end.
    clock.once(LINE, this.nodes, this.loud)
    speak(line, this.loud)
  }

  /** Asks for help, if it needs any. */
  readonly onQlSpritePlayEnd = () => {
    clock.clear(this.nodes, this.onQlSpritePlayEnd)
    if (!this.isInNeed()) return
    if (!this.isServed()) return log('------当前显示的页面不是主场景----------')
    const { line, again } = this.pet.getIsHungryStats() ? CALLS.hungry : CALLS.dirty
    if (this.count >= MOST || !(this.pet.getIsHungryStats() || this.pet.getIsClean())) return
    clock.once(again, this.nodes, this.onQlSpritePlayEnd)
    if (isCovered(E_UI_TYPE.LAYER_1)) return
    if (this.said !== line) this.count = 0
    this.said = line
    this.count++
    speak(line)
  }

  /** The page closes: a line that is cut short never tells its end. */
  end() {
    this.loud()
  }

  private readonly loud = () => {
    clock.clear(this.nodes, this.loud)
    sound.musicVolume = 1
  }
}
