/*
 * Shows up to two halves for a topic, one for the review and one for its exploration, and opens
 * the report behind the half that is tapped. setPageData fits the board to what the card holds,
 * then connects the buttons. A half without data is hidden; one that isn't done is shown locked,
 * with its button disabled. The functions below the class choose how each report is opened, and
 * the dialog closes after either.
 */
import { HomeConst } from '../../common/home'
import { E_HOME_CARD_TYPE } from '../../common/lessons/home_cards'
import { Page } from '../../core/layout/page'
import { onShowTips } from '../../core/tools/overlays'
import type { Node } from '../../engine/node'
import type { Image } from '../../engine/nodes/image'
import type { Label } from '../../engine/nodes/label'
import { openHostPage } from '../../model/host_page'
import { studentPageManage } from '../../model/lesson/studentPageManage'
import { openAddress } from '../../model/open_address'
import type { Given } from '../../model/pages/all'
import type { ReviewReports } from '../../model/pages/home'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { review_report_tip as layout } from '../../ui/home/review_report_tip'
import { dress } from './card/parts/faces'

/** `status` of a part that is done, and has its report. */
const DONE = 2
/** Kind of report: the exploration of a topic. */
const EXPLORATION = 2
const LOCKED = 'pages/home/img_08.png'
/** How wide the board is for one report. */
const ALONE = 760
/** What is said of a lock takes so many rows. */
const LOCK_ROWS = 90

/** The reports of a topic: how its review went, and its exploration. */
export class review_report_tip extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, card: Given<'review_report_tip'>) {
    this.showHalf(this.leftBox, this.img_left, [this.btn_reviewReport, this.lab_reviewReport], card.review)
    this.showHalf(this.rightBox, this.img_right, [this.btn_evaReport, this.lab_evaReport], card.evaluation)
    // With one half missing, the other moves to the middle and the board shrinks. The close button
    // moves first, because the shift needs the old width: from a width of 1400 it goes 640 to the
    // left.
    if (!card.review || !card.evaluation) {
      this.leftBox.centerX = this.rightBox.centerX = 0
      this.img_close.x -= this.box_board.width - ALONE
      this.box_board.width = ALONE
    }
    // A missing part doesn't count as locked. Only a part that is there and not done keeps the
    // rows that explain the lock.
    const isLocked = [card.review, card.evaluation].some((part) => part && part.status !== DONE)
    if (!isLocked) this.box_board.height -= LOCK_ROWS
    const close = () => this.close()
    this.btn_reviewReport.on('click', this, () => {
      openReview(card)
      close()
    })
    this.btn_evaReport.on('click', this, () => {
      openExploration(card)
      close()
    })
    this.img_close.on('click', this, close)
  }

  /**
   * A missing `part` gives an undefined status, which counts as not done, but the whole half is
   * hidden then.
   */
  private showHalf(half: Node, picture: Image, [button, caption]: [Image, Label], part?: { status?: number } | null) {
    const isDone = part?.status === DONE
    half.visible = !!part
    if (!isDone) picture.skin = LOCKED
    dress(button, caption, isDone ? HomeConst.IMG_BTN_BG_BLUE : HomeConst.IMG_BTN_BG_GARY, '查看报告')
    button.mouseEnabled = isDone
    // Both halves must have a child named `lab_tip` in the layout, or this throws.
    half.childByName('lab_tip')!.visible = !isDone
  }
}

function openReview({ review }: ReviewReports) {
  // The button is disabled in this case already; the check also narrows the type for the fields
  // read below.
  if (review?.status !== DONE) return
  const { finishCount, subjectId, userReviewLogId } = review
  studentPageManage.openReviewClassReport({
    param: { courseType: 2, finishCount, subjectId: subjectId ?? undefined, userReviewLogId },
  })
}

function openExploration({ cardType, evaluation }: ReviewReports) {
  if (evaluation?.status !== DONE) return
  const link = evaluation.chineseReportUrl
  // Mathematics opens a page of the host and needs no link. Other cards need one, and without it
  // the child only gets a short message.
  if (cardType === E_HOME_CARD_TYPE.REVIEW_MATH)
    openHostPage('open_evaluation_report', { ...evaluation, categoryId: EXPLORATION })
  else if (link) openAddress(link, { type: 'chEvaReport' })
  else onShowTips('报告暂未生成~')
}
