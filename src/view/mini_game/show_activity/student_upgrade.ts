/*
 * Shows the wrapped gift and opens it after the animation of the box has stopped. A tap on the
 * background closes the page through closesGift(), while btnChai starts the animation; its end
 * leads to the achievements of the stage, if there are any, and otherwise to the gift's contents.
 */
import { Page } from '../../../core/layout/page'
import { ofChild } from '../../../core/session/of_child'
import { debug } from '../../../core/tools/log'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openPage } from '../../../model/open_page'
import { student_upgrade as layout } from '../../../ui/mini_game/show_activity/student_upgrade'
import { closesGift, tellOfStage } from './gift'

/** The wrapped gift: a tap opens it. */
export class student_upgrade extends Page(layout) {
  override readonly ready = 'never'
  private isOpening = false

  override setPageData() {
    const leave = closesGift(this, this.board, this.bg)
    this.btnChai.on('click', this, () => this.unwrap(leave))
  }

  override onPageClose() {
    this.sk.clear()
  }

  private unwrap(leave: () => unknown) {
    if (this.isOpening) return
    this.isOpening = true
    this.sk.play('open')
    this.sk.addStopEvent(this, async () => {
      this.isOpening = false
      if (await tellOfStage(true)) return leave()
      debug('错误!!领取奖励后的升阶奖励里面成就不应该为空,')
      // The next page reads the state of the gift from pk as it opens, so that is asked for first.
      await this.still(CGameInfo.instance().pk.studentUpgradeStatus())
      if (await openPage('student_upgrade_draw')) this.close()
    })
    ofChild.disk.write('isOpenStudentUpgrade', true)
  }
}
