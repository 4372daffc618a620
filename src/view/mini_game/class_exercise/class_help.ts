import { Page } from '../../../core/layout/page'
import { class_help as layout } from '../../../ui/mini_game/class_exercise/class_help'

/** How the maps work, in pictures. */
export class class_help extends Page(layout) {
  override setPageData() {
    this.closeBtn.on('click', this, () => this.close())
  }
}
