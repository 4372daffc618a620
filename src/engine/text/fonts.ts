/** Fonts that every list ends with, so that Chinese text finds one on any device. */
const SYSTEM = '"PingFang SC","Microsoft YaHei","Noto Sans CJK SC","Noto Sans SC",sans-serif'

/** Fonts by the names that texts use. */
class Fonts {
  /**
   * Families to take a text's letters from, by the font's name: the first that has a letter draws it. A name without
   * an entry is a family itself.
   */
  readonly families: Record<string, string> = {}
  /** Families for letters that neither a text's own fonts nor the system's have. */
  lastResort = ''
  /** Counts the fonts that arrived, so that texts know whether they were measured before. */
  version = 0
  /** Called when a font has arrived. */
  arrived: (() => void) | undefined

  /**
   * Makes a font known by a name. Texts that show already are measured, placed and drawn again when it is there.
   * With a range ("U+20-7E") it draws only those letters.
   */
  async add(name: string, source: string | ArrayBuffer, range?: string) {
    const from = typeof source === 'string' ? `url(${JSON.stringify(source)})` : source
    const face = new FontFace(name, from, range ? { unicodeRange: range } : {})
    await face.load()
    document.fonts.add(face)
    this.tell()
  }

  /** Makes a font known that the browser brings once a text has a letter of the range that its other fonts lack. */
  async offer(name: string, address: string, range: string) {
    const face = new FontFace(name, `url(${JSON.stringify(address)})`, { unicodeRange: range })
    document.fonts.add(face)
    // Texts that show already have such letters, too.
    this.tell()
    await face.loaded
    this.tell()
  }

  /** The families of a font's name, as a canvas and a style sheet want them. */
  list(name: string): string {
    const own = this.families[name] ?? (name && `"${name}"`)
    return [own, SYSTEM, this.lastResort].filter(Boolean).join()
  }

  private tell() {
    this.version++
    this.arrived?.()
  }
}

export const fonts = new Fonts()
