/*
 * Drops in a tip with two ways out: one button just closes it, the other closes it and opens the
 * course it was given.
 */
import { Page } from '../../../core/layout/page'
import { CEnOpenPage } from '../../../model/en_main_ui/CEnOpenPage'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { en_preview_tip as layout } from '../../../ui/en_main_ui/en_merge_pc/tips'
import { fallDown } from '../../main_ui/offer/fall_down'

/** What comes before a lesson isn't there yet. */
export class en_preview_tip extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, { data }: Given<'en_preview_tip'>) {
    this.btnQuit.on('click', this, () => this.close())
    this.btnAgain.on('click', this, async () => {
      // The course opens only if the tip did close.
      if (await this.close()) CEnOpenPage.openPreReviewCourse(data)
    })
    fallDown(this.boxTween, 50, 150)
  }
}
