import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { exercise_help as layout } from '../../../ui/mini_game/class_exercise/exercise_help'
import { closePage } from '../../close_page'

/** How the castle works, in pictures. */
export class exercise_help extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    this.closeBtn.on('click', this, () => closePage(open))
    open.pagePrepared()
  }
}
