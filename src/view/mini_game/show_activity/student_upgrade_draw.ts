/*
 * Shows the two parts of the gift, `rurire` and `parent`, in the state that pk holds for each, and
 * lets the child take the first. show() sets buttons, words and the board's height from those
 * states. take() claims the gift, asks for the states anew and ends with show(), whether the claim
 * worked or not.
 */
import { E_STUDENT_UPGRADE_GIFTS } from '../../../common/playground/arena'
import { Page } from '../../../core/layout/page'
import { NO_NETWORK_TEXT } from '../../../core/request/failures'
import { onShowTips } from '../../../core/tools/overlays'
import type { Node } from '../../../engine/node'
import type { Label } from '../../../engine/nodes/label'
import { isRefused } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openPage } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'
import { student_upgrade_draw as layout } from '../../../ui/mini_game/show_activity/student_upgrade_draw'
import { closesGift, tellOfStage } from './gift'

const { UNRECEIVED, RECEIVED } = E_STUDENT_UPGRADE_GIFTS

/** The board's height with the parents' part, and without. */
const WHOLE = 656
const HALF = 400

/** What the gift holds. */
export class student_upgrade_draw extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    closesGift(this, this.board, this.bg, this.btnClose)
    this.btnDraw.on('click', this, this.take)
    this.btnOpenWin.on('click', this, async () => {
      if (await openPage('student_upgrade_tip')) this.close()
    })
    this.show()
  }

  private show() {
    const { rurire, parent } = CGameInfo.instance().pk.getmStudentUpgradeGiftsData() ?? {}
    showState(this.btnDraw, this.lableDraw, rurire)
    showState(this.btnOpenWin, this.lableParent, parent)
    this.parB.visible = parent === UNRECEIVED || parent === RECEIVED
    this.board.height = this.parB.visible ? WHOLE : HALF
  }

  private async take() {
    const { pk } = CGameInfo.instance()
    // Disabled before the first wait, so a second tap can't claim again. show() sets it anew at
    // the end: after a failure the child can retry as long as the state is still UNRECEIVED.
    this.btnDraw.disabled = true
    const isWanted = newWish(this)
    try {
      await loading(pk.getStudentUpgradeGifts())
      onShowTips('领取成功', true)
      showState(this.btnDraw, this.lableDraw, RECEIVED)
      if (isWanted()) tellOfStage()
    } catch (error) {
      onShowTips(isRefused(error) ? '领取失败' : NO_NETWORK_TEXT)
    }
    await this.still(loading(pk.studentUpgradeStatus()))
    this.show()
  }
}

/**
 * UNRECEIVED alone leaves the button usable. RECEIVED greys it and changes its words; another
 * state, undefined included, disables it without the grey.
 */
function showState(button: Node, words: Label, state: E_STUDENT_UPGRADE_GIFTS | undefined) {
  const isTaken = state === RECEIVED
  if (isTaken) words.text = '已领取'
  button.gray = isTaken
  button.disabled = state !== UNRECEIVED
}
