import { clock } from '../../clock/clock'
import type { Playback } from '../../engine/sound/playback'
import { sound } from '../../engine/sound/sound'
import { debug } from '../tools/log'

/** Ms in which a line that is still held isn't taken once more. */
const ONCE = 10_000
/** Ms after which a line that never told its end keeps no other one waiting. */
const LOST = 8_000

interface Line {
  soundUrl: string
  handler: () => void
  /** When it was asked for. */
  time: number
}

/**
 * The pet's mouth: it says one line at a time, and the others wait. Whoever has it speak tells when the line is over;
 * `speak` does both.
 */
export class CSound {
  private static one: CSound | undefined
  /** Lines that wait, the oldest first, and the one that `play` has begun. */
  private readonly mSoundList: Line[] = []
  private mCurSoundUrl = ''
  private mBEnd = true
  private voice: Playback | undefined

  static instance(): CSound {
    return (CSound.one ??= new CSound())
  }

  /** Asks for a line; `complete` must call `setIsEnd(true)`. It isn't said if the same one is about to be. */
  play(url: string, loops: number, complete: () => void) {
    const now = clock.at()
    const held = this.find(url)
    if (held && now - held.time < ONCE) return
    if (!held) this.mSoundList.push({ soundUrl: url, handler: complete, time: now })
    if (this.isBusy(now)) return
    debug(`----------playSound-------------------${url}`)
    this.start(url, loops, complete)
  }

  /** The line is over: the next one begins. */
  setIsEnd(bEnd: boolean) {
    this.mBEnd = bEnd
    this.drop(this.mCurSoundUrl)
    const next = this.mSoundList.shift()
    if (next) this.start(next.soundUrl, 1, next.handler)
    else this.mCurSoundUrl = ''
  }

  /** Forgets all lines; what is being said is heard to its end. */
  clean() {
    this.mBEnd = true
    this.mCurSoundUrl = ''
    this.voice = undefined
    this.mSoundList.length = 0
  }

  private isBusy(now: number): boolean {
    if (!this.mCurSoundUrl || this.mBEnd) return false
    const line = this.find(this.mCurSoundUrl)
    // Somebody who silenced all effects has silenced it, too: its end will never be told.
    const isOver = this.voice?.destroyed || (line && now - line.time >= LOST)
    if (isOver) this.drop(this.mCurSoundUrl)
    return !isOver
  }

  private start(url: string, times: number, done: () => void) {
    this.mBEnd = false
    this.mCurSoundUrl = url
    this.voice = sound.play(url, { times, done })
  }

  private find = (url: string) => this.mSoundList.find(({ soundUrl }) => soundUrl === url)

  private drop(url: string) {
    const at = this.mSoundList.findIndex(({ soundUrl }) => soundUrl === url)
    if (at >= 0) this.mSoundList.splice(at, 1)
  }
}

/** Has the pet say a line of its own, from `ql_sprite/sound/`. */
export function speak(name: string, then?: () => void) {
  const lines = CSound.instance()
  lines.play(`ql_sprite/sound/${name}.wav`, 1, () => {
    then?.()
    lines.setIsEnd(true)
  })
}
