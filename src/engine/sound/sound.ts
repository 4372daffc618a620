import { Howler } from 'howler'
import { clock } from '../../clock/clock'
import { loader } from '../loader/loader'
import { Library } from './library'
import { Lock } from './lock'
import { PATIENCE, Playback, type PlayOptions } from './playback'
import { reach, Stream } from './stream'
import { Effect, type Voice } from './voice'

/** Ms in which a sound still belongs to the touch that unlocked it. */
const JUST_NOW = 300

/**
 * All that can be heard: any number of effects at once, and one piece of music.
 *
 * Sounds load by themselves when they are played. One that is missing keeps nobody waiting.
 */
export class Sound {
  private readonly effects = new Set<Playback>()
  private track: Playback | undefined
  private silent = false
  private readonly library = new Library((path) => [this.music, ...this.effects].some((one) => one?.path === path))
  private readonly stream = new Stream()
  private readonly lock = new Lock(
    () => this.stream.unlock(),
    () => this.unlock(),
  )

  /** Plays an effect, once unless `times` says otherwise, along with all others. */
  play(path: string, options: PlayOptions = {}): Playback {
    this.lock.watch()
    const effect = new Playback(path, { times: 1, ...options }, this.lock.open, () => this.effects.delete(effect))
    this.effects.add(effect)
    const howl = this.library.get(path)
    if (howl) effect.arrive(new Effect(howl))
    else this.library.load(path).then((howl) => effect.arrive(howl && new Effect(howl)))
    return effect
  }

  /** Plays music in place of the present one, endlessly unless `times` says otherwise. */
  playMusic(path: string, options: PlayOptions = {}): Playback {
    this.lock.watch()
    this.stopMusic()
    const track = new Playback(path, { times: 0, ...options }, this.lock.open, () => {})
    this.track = track
    this.tune(path).then((voice) => track.arrive(voice))
    return track
  }

  /** The music that plays or is paused. */
  get music(): Playback | undefined {
    return this.track?.destroyed ? undefined : this.track
  }

  /** From 0 to 1, for this music and all that follows. */
  get musicVolume(): number {
    return this.stream.volume
  }
  set musicVolume(value: number) {
    this.stream.volume = value
    this.music?.setVolume(value)
  }

  /** Ends all sounds of a path, be they effects or music. */
  stop(path: string) {
    for (const effect of [...this.effects]) if (effect.path === path) effect.stop()
    if (this.music?.path === path) this.stopMusic()
  }

  /** Ends all effects, endless ones too; the music plays on. */
  stopEffects() {
    for (const effect of [...this.effects]) effect.stop()
  }

  stopMusic() {
    if (!this.track) return
    this.track.stop()
    this.track = undefined
    this.stream.close()
  }

  stopAll() {
    this.stopEffects()
    this.stopMusic()
  }

  /** For the time in which the host hides the client: all goes on, and nothing is heard. */
  get muted(): boolean {
    return this.silent
  }
  set muted(value: boolean) {
    this.silent = value
    this.stream.muted = value
    Howler.mute(value)
    if (value) return
    // The system may have taken them away meanwhile, for a call or another app.
    this.lock.wake()
    this.music?.wake()
  }

  /** Brings a sound before it is needed; tells whether it can be played. */
  load(path: string): Promise<boolean> {
    this.lock.watch()
    const arrival = isLong(path) ? reach(loader.url(path)) : this.library.load(path).then((howl) => !!howl)
    return new Promise((resolve) => {
      const wait = {}
      const tell = (there: boolean) => {
        clock.clearAll(wait)
        resolve(there)
      }
      clock.once(PATIENCE, wait, () => tell(false))
      arrival.then(tell)
    })
  }

  /** Lets go of a sound, and ends it if it plays. */
  free(path: string) {
    this.stop(path)
    this.library.free(path)
  }

  /** What makes a piece of music heard. Only what is long streams: browsers may refuse what its name doesn't tell. */
  private async tune(path: string): Promise<Voice | undefined> {
    if (isLong(path)) return (await this.stream.open(loader.url(path))) ? this.stream : undefined
    const howl = await this.library.load(path)
    return howl && Object.assign(new Effect(howl), { volume: this.musicVolume })
  }

  /** Music and loops begin now. Single effects have had their time: all at once, they would only be noise. */
  private unlock() {
    this.music?.unlock()
    for (const effect of this.effects) if (effect.endless || effect.age < JUST_NOW) effect.unlock()
  }
}

/** Music and stories are never decoded as a whole. */
function isLong(path: string): boolean {
  return /\.mp3(?:[?#]|$)/i.test(path)
}

export const sound = new Sound()
