import type { Texture } from 'pixi.js'
import { cut } from '../loader/cut'
import { Image } from './image'

/** A picture of equal frames, of which it shows one. */
export class Clip extends Image {
  private columns = 1
  private rows = 1
  private at = 0

  /** How many frames lie side by side. */
  get clipX(): number {
    return this.columns
  }
  set clipX(value: number) {
    this.columns = Math.max(1, value)
    this.refresh()
  }

  /** How many rows of frames there are. */
  get clipY(): number {
    return this.rows
  }
  set clipY(value: number) {
    this.rows = Math.max(1, value)
    this.refresh()
  }

  /** Which frame is shown, counted row by row from 0; one that isn't there shows nothing. */
  get index(): number {
    return this.at
  }
  set index(value: number) {
    if (value === this.at) return
    this.at = value
    this.refresh()
  }

  protected override part(source: Texture): Texture | undefined {
    return cut(source, this.columns, this.rows)[this.at]
  }
}
