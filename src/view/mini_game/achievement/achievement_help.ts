/*
 * Shows a page whose only action is to close when its button is tapped.
 */
import { Page } from '../../../core/layout/page'
import { achievement_help as layout } from '../../../ui/mini_game/achievement/achievement_help'

export class achievement_help extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    this.closeBtn.on('click', this, () => this.close())
  }
}
