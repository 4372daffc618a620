/*
 * Tells the child that the host app needs an update, or shows the notice for `userAbility` in its
 * place. The constructor wires the buttons and hides the board; setPageData picks the text and
 * drops the board in. A forced update removes the ways to put it off, except on a PC.
 */
import { Page } from '../../core/layout/page'
import { getIsPc } from '../../core/tools/device'
import { stage } from '../../engine/stage'
import { openHostPage } from '../../model/host_page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { update_tips as layout } from '../../ui/homepage/update_tips'
import { dropIn, flyOut } from './drop_in'

type Reason = Given<'update_tips'>

/** Asks for an update of the host app. */
export class update_tips extends Page(layout) {
  private mIsForce = false
  private isLeaving = false

  constructor() {
    super()
    // dropIn only raises the alpha to 1, so both have to start from 0.
    this.box_board.alpha = this.imgBg.alpha = 0
    this.btnClose.on('click', this, this.leave)
    this.btnLaterUp.on('click', this, this.leave)
    this.btnImUp.on('click', this, this.update)
    // Under a forced update a tap beside the board does nothing.
    this.imgBg.on('click', this, () => this.mIsForce || this.leave())
    if (getIsPc()) this.hideUpdate()
  }

  override setPageData(_open: ParamRespOpenUI, reason: Reason) {
    this.labAbility.visible = !!reason.userAbility
    this.labTip.visible = !reason.userAbility
    if (!reason.userAbility) this.explain(reason)
    // Starts above the window: at a height of 1000 the board goes from -500 to 500.
    this.box_board.y = -stage.height / 2
    dropIn(this.box_board, this.imgBg)
  }

  /** A PC has no store to lead to: the text takes the buttons' place as well. */
  private hideUpdate() {
    this.btnLaterUp.visible = this.btnImUp.visible = false
    this.labTip.height = this.labAbility.height = 420
  }

  private explain({ isForceUpdate, text, warntip }: Reason) {
    // Where nothing leads to an update, there must be a way back.
    if (isForceUpdate && !getIsPc()) {
      this.btnClose.visible = this.btnLaterUp.visible = false
      // The only button left moves to x 0, now that its neighbour is hidden.
      this.btnImUp.x = 0
      this.mIsForce = true
    }
    if (text) this.labTip.text = text
    if (!warntip) return
    this.labTip.color = '#ff0501'
    // Grey is only a look here: the tap handler of the button stays in place.
    this.btnLaterUp.gray = true
  }

  private update() {
    openHostPage('jump_to_appStore')
    this.leave()
  }

  private leave() {
    if (this.isLeaving) return
    this.isLeaving = true
    flyOut(this.box_board, this.imgBg, () => this.close())
  }
}
