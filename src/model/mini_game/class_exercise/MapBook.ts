import { debug } from '../../../core/tools/log'

const FILE = 'json/class_exercise.json'

/** What is read and heard before a lesson's first level. */
export interface Plot {
  img: string
  dub: string
}

/** Something that the child finds out after a lesson. */
export interface Clue extends Plot {
  name: string
  text: string
  /** Which one it is. */
  tip: string
}

/** How a map looks and sounds; its page bears its code. */
export interface MapLook {
  mapCode: string
  exclusiveBGM: string
  /** The module of its page. */
  catalogue: string
  /** One a lesson. */
  reReadImg: Clue[]
  plotImg: Plot[]
  /** Pictures that come along with its page. */
  mapResource: string[]
}

/** The looks of all maps, from a file. */
export class MapBook {
  private looks: MapLook[] = []
  private loading: Promise<void> | undefined

  /** Brings the file. Whoever opens a map waits for it; after a failure the next one tries again. */
  load(): Promise<void> {
    return (this.loading ??= this.read())
  }

  /** Nothing if the file hasn't come, or doesn't know the map. */
  of(code: string | undefined): MapLook | null {
    if (!this.looks.length) debug('当前数据为空,请检查json文件!!')
    const look = this.looks.findLast(({ mapCode }) => mapCode === code)
    if (!look && this.looks.length) debug('当前json无此地图数据,地图未上线或未录入')
    return look ?? null
  }

  private async read() {
    // Loaded late, so that models can be tested without a browser.
    const { loader } = await import('../../../engine/loader/loader')
    const looks = await loader.fresh(FILE)
    if (Array.isArray(looks)) this.looks = looks
    else this.loading = undefined
  }
}
