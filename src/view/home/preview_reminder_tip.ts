/*
 * Connects the three buttons of a reminder to the lesson card it was opened with: two hand the
 * card on, to the warm-up or to the class, and then close the reminder.
 */
import { E_CARD_WHERE } from '../../common/lessons/states'
import { Page } from '../../core/layout/page'
import { UIHelper } from '../../model/lesson/UIHelper'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { preview_reminder_tip as layout } from '../../ui/home/preview_reminder_tip'

/** Reminds of a lesson's warm-up before the child enters. */
export class preview_reminder_tip extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, card: Given<'preview_reminder_tip'>) {
    this.btnPreview.on('click', this, () => {
      UIHelper.openNativePreviewCourse(card, '预习按钮（课程卡片）', E_CARD_WHERE.HOME)
      this.close()
    })
    this.btnCourse.on('click', this, () => {
      UIHelper.enbleNativeLiveCourse(card, '进入课堂按钮（课程卡片）', E_CARD_WHERE.HOME)
      this.close()
    })
    // Leaves without opening anything; the card is not touched.
    this.btnClose.on('click', this, () => this.close())
  }
}
