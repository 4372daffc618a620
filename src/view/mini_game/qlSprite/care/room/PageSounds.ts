import type { Playback } from '../../../../../engine/sound/playback'
import { sound } from '../../../../../engine/sound/sound'

const path = (name: string) => `ql_sprite/sound/${name}`

/**
 * What a room lets be heard. The next page may play already when this one closes, so it ends only what it has begun
 * itself.
 */
export class PageSounds {
  private music: Playback | undefined
  private readonly begun = new Set<Playback>()

  /** Endless music in place of what plays. */
  playMusic(name: string) {
    this.music = sound.playMusic(path(name))
  }

  /** The same, unless it plays already. */
  beginMusic(name: string) {
    if (this.music?.destroyed !== false || this.music.path !== path(name)) this.playMusic(name)
  }

  /** Once, unless `times` says otherwise; 0 is until `stop`. */
  play(name: string, times = 1): Playback {
    for (const one of this.begun) if (one.destroyed) this.begun.delete(one)
    const one = sound.play(path(`${name}.wav`), { times })
    this.begun.add(one)
    return one
  }

  /** Begins again if it is still to be heard. */
  again(name: string) {
    sound.stop(path(`${name}.wav`))
    this.play(name)
  }

  /** The page closes. `keepsMusic`: the next page will bring its own. */
  end(keepsMusic = false) {
    for (const one of this.begun) one?.stop()
    this.begun.clear()
    if (!keepsMusic && this.music && sound.music === this.music) sound.stopMusic()
  }
}
