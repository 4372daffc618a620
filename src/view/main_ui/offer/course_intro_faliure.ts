import { Page } from '../../../core/layout/page'
import { course_intro_faliure as layout } from '../../../ui/main_ui/offer/course_intro_faliure'
import { fallDown } from './fall_down'

/** The free lesson couldn't be claimed; it can be tried again. */
export class course_intro_faliure extends Page(layout) {
  override setPageData() {
    for (const button of [this.btnYes, this.btnClose]) button.on('click', this, () => this.close())
    fallDown(this.boxTween)
  }
}
