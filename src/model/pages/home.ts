import { type E_HOME_TAB_ITEM, HomeConst } from '../../common/home'
import { opens } from '../../core/layout/opens'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { LessonCard } from '../lesson/study_info'

const model = 'home'
/** A note on a card's lesson. */
const note = { model, type: E_UI_TYPE.TIPS, atlas: ['pages/home.atlas'] }

/** The reports of a review. */
export interface ReviewReports {
  /** The kind of card, an `E_HOME_CARD_TYPE`. */
  cardType?: number
  review?: { status?: number; finishCount?: number; subjectId?: number | null; userReviewLogId?: number } | null
  /** The host's report page gets the whole record. */
  evaluation?: { status?: number; chineseReportUrl?: string | null } | null
}

export const home = {
  /** Takes the tab to show first; without it the service chooses. */
  home_enter: opens<{ tabId?: E_HOME_TAB_ITEM }>({
    model,
    type: E_UI_TYPE.STATIC_BACK,
    recoverOrder: 8,
    playTrans: true,
    atlas: [...HomeConst.homeAltas],
    image: [...HomeConst.homeImages],
  }),
  review_report_tip: opens<ReviewReports>(note),
  preview_reminder_tip: opens<LessonCard>(note),
  leave_remind_tip: opens(note),
  class_prepare_tip: opens(note),
}
