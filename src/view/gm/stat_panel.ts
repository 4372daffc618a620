/*
 * Turns running totals into rates by subtracting the totals saved at the last count, and shows
 * them with the current numbers of nodes and timers and the size of the textures.
 */
import { clock } from '../../clock/clock'
import { textures } from '../../engine/loader/textures'
import type { Node } from '../../engine/node'
import { stage } from '../../engine/stage'
import { GMScollText } from './GMScollText'

/** How the client performs, counted anew each second. A tap hides it. */
export class stat_panel extends GMScollText {
  private ticks = clock.ticks
  private frames = stage.frames

  constructor() {
    super()
    this.pos(0, 0)
    this.size(250, 190)
    this.lab_text.bottom = 18
    this.on('click', this, () => (this.visible = false))
    clock.loop(1000, this, this.count)
    this.show('…')
  }

  private readonly count = (ms: number) => {
    // Scaled by `ms`: 90 ticks in 1500 ms make 60.
    const perSecond = (count: number) => Math.round((count * 1000) / ms)
    const bytes = textures.list().reduce((sum, texture) => sum + texture.bytes, 0)
    const lines = [
      `帧率: ${perSecond(clock.ticks - this.ticks)}`,
      `绘制: ${perSecond(stage.frames - this.frames)}`,
      `节点: ${countNodes(stage)}`,
      `计时器: ${clock.count}`,
      `纹理: ${(bytes / 2 ** 20).toFixed(1)} MB`,
    ]
    // Saved even while hidden, or the first figures after reopening would cover all the hidden
    // time.
    this.ticks = clock.ticks
    this.frames = stage.frames
    if (this.visible) this.show(lines.join('\n'))
  }
}

/**
 * Starts from 1 for the node itself, so the stage is counted too.
 */
const countNodes = ({ children }: Node): number => children.reduce((sum, child) => sum + countNodes(child), 1)
