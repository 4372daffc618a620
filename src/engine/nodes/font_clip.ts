import type { Texture } from 'pixi.js'
import { cut } from '../loader/cut'
import { Image } from './image'
import { Picture } from './picture'

/** A text drawn with the glyphs of a picture, which lie side by side and are equally wide. */
export class FontClip extends Image {
  private signs = '0123456789'
  private words = ''
  private space = 0
  private stand: 'left' | 'center' | 'right' = 'left'
  private readonly glyphs: Picture[] = []

  /** The picture's glyphs in their order. */
  get sheet(): string {
    return this.signs
  }
  set sheet(value: string) {
    this.signs = `${value}`
    this.refresh()
  }

  /** What it says. Characters that the picture lacks stay blank. */
  get value(): string {
    return this.words
  }
  set value(value: string | number) {
    const words = `${value ?? ''}`
    if (words === this.words) return
    this.words = words
    this.refresh()
  }

  /** Between two glyphs; negative moves them together. */
  get spaceX(): number {
    return this.space
  }
  set spaceX(value: number) {
    this.space = value
    this.refresh()
  }

  /** Where the text stands in its width. */
  get align(): 'left' | 'center' | 'right' {
    return this.stand
  }
  set align(value: 'left' | 'center' | 'right') {
    this.stand = value
    this.line()
  }

  /** The picture itself isn't drawn, its glyphs are. */
  protected override part(): undefined {}

  protected override refresh() {
    if (this.destroyed) return
    const parts = this.parts()
    while (this.glyphs.length < this.words.length) {
      const glyph = new Picture()
      this.view.addChildAt(glyph, this.backing++)
      this.glyphs.push(glyph)
    }
    this.glyphs.forEach((glyph, i) => {
      const part = parts[this.signs.indexOf(this.words[i] ?? '\0')]
      glyph.show(part)
      if (part) glyph.fill(part.orig.width, part.orig.height)
    })
    this.line()
    super.refresh()
  }

  protected override fitView() {
    this.line()
  }

  protected override measureWidth(): number {
    const width = this.parts()[0]?.orig.width ?? 0
    return Math.max(0, this.words.length * (width + this.space) - this.space)
  }

  protected override measureHeight(): number {
    return this.parts()[0]?.orig.height ?? 0
  }

  protected override releaseHeld() {
    for (const glyph of this.glyphs) glyph.destroy()
    super.releaseHeld()
  }

  private parts(): Texture[] {
    return this.source && this.signs ? cut(this.source, this.signs.length, 1) : []
  }

  /** Puts the glyphs in their line. */
  private line() {
    if (this.destroyed) return
    const step = (this.parts()[0]?.orig.width ?? 0) + this.space
    const start = (this.width - this.measureWidth()) * { left: 0, center: 0.5, right: 1 }[this.stand]
    for (let i = 0; i < this.words.length; i++) this.glyphs[i].x = start + i * step
  }
}
