/*
 * Shows its fixed layout over a darkened background, and closes once however often the button or
 * the background is tapped.
 */
import { Page } from '../../../core/layout/page'
import { sound_tip as layout } from '../../../ui/mini_game/common_win/sound_tip'
import { closer, darken } from './window'

/** A notice that is a picture. */
export class sound_tip extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    const close = closer(this, this.board, this.bg)
    for (const node of [this.btnClose, this.bg]) node.on('click', this, close)
    darken(this.bg)
  }
}
