import { Howl } from 'howler'
import { loader } from '../loader/loader'

interface Shelf {
  howl: Howl
  /** Nothing if it can't be played. */
  arrival: Promise<Howl | undefined>
  arrived: (howl?: Howl) => void
}

/** Seconds of decoded sound to keep. One takes some 200 KB, and there are hundreds of voices. */
const ROOM = 120

/** Decoded sounds by path, for effects. Those heard longest ago make room for new ones. */
export class Library {
  /** In the order in which they were last asked for. */
  private readonly shelves = new Map<string, Shelf>()

  /** `inUse` tells which sounds must stay. */
  constructor(private readonly inUse: (path: string) => boolean) {}

  /** How many there are, for leak tests. */
  get count(): number {
    return this.shelves.size
  }

  /** A sound that can play at once. */
  get(path: string): Howl | undefined {
    const shelf = this.shelves.get(path)
    if (shelf?.howl.state() !== 'loaded') return undefined
    this.shelves.delete(path)
    this.shelves.set(path, shelf)
    return shelf.howl
  }

  async load(path: string): Promise<Howl | undefined> {
    if (!path) return undefined
    let shelf = this.shelves.get(path)
    if (!shelf) {
      this.shelves.set(path, (shelf = this.order(path)))
      shelf.arrival.then((howl) => howl && this.makeRoom())
    }
    return shelf.arrival
  }

  /** Lets go of a sound; it falls silent. */
  free(path: string) {
    const shelf = this.shelves.get(path)
    this.shelves.delete(path)
    shelf?.arrived()
    shelf?.howl.unload()
  }

  private order(path: string): Shelf {
    let arrived: Shelf['arrived'] = () => {}
    const arrival = new Promise<Howl | undefined>((resolve) => {
      arrived = resolve
    })
    const howl = new Howl({
      src: loader.url(path),
      // Browsers look into the file, so its true format doesn't matter: this is only one that all of them know.
      format: 'wav',
      onload: () => arrived(howl),
      onloaderror: () => this.shelves.get(path)?.howl === howl && this.free(path),
    })
    return { howl, arrival, arrived }
  }

  private makeRoom() {
    let seconds = 0
    for (const [path, { howl }] of [...this.shelves].reverse()) {
      const latest = !seconds
      seconds += howl.duration()
      if (!latest && seconds > ROOM && howl.state() === 'loaded' && !this.inUse(path)) this.free(path)
    }
  }
}
