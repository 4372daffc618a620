import { Page } from '../../../core/layout/page'
import { exercise_help as layout } from '../../../ui/mini_game/class_exercise/exercise_help'

/** How the castle works, in pictures. */
export class exercise_help extends Page(layout) {
  override setPageData() {
    this.closeBtn.on('click', this, () => this.close())
  }
}
