import { Page } from '../../core/layout/page'
import { getIsPc } from '../../core/tools/device'
import { warn } from '../../core/tools/log'
import { stage } from '../../engine/stage'
import { tween } from '../../engine/tween'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { update_tips as layout } from '../../ui/homepage/update_tips'

interface Reason {
  /** A lesson needs audio and video that this app hasn't got. */
  userAbility?: boolean
  /** There is no way on but the update. */
  isForceUpdate?: boolean
  text?: string
  /** The text is a warning. */
  warntip?: boolean
}

/** Asks for an update of the host app. */
export class update_tips extends Page(layout) {
  private open: ParamRespOpenUI | undefined
  private mIsForce = false

  constructor() {
    super()
    this.box_board.alpha = this.imgBg.alpha = 0
    this.btnClose.on('click', this, this.close)
    this.btnLaterUp.on('click', this, this.close)
    this.btnImUp.on('click', this, this.update)
    this.imgBg.on('click', this, () => this.mIsForce || this.close())
    if (getIsPc()) this.hideUpdate()
  }

  override setPageData(open: ParamRespOpenUI, reason: Reason) {
    this.open = open
    this.labAbility.visible = !!reason.userAbility
    this.labTip.visible = !reason.userAbility
    if (!reason.userAbility) this.explain(reason)
    this.show()
    open.pagePrepared()
  }

  /** A PC has no store to lead to: the text takes the buttons' place as well. */
  private hideUpdate() {
    this.btnLaterUp.visible = this.btnImUp.visible = false
    this.labTip.height = this.labAbility.height = 340
  }

  private explain({ isForceUpdate, text, warntip }: Reason) {
    // Where nothing leads to an update, there must be a way back.
    if (isForceUpdate && !getIsPc()) {
      this.btnClose.visible = this.btnLaterUp.visible = false
      this.btnImUp.x = this.box_board.width / 2
      this.mIsForce = true
    }
    if (text) this.labTip.text = text
    if (!warntip) return
    this.labTip.color = '#ff0501'
    this.btnLaterUp.gray = true
  }

  private update() {
    terrok.openUI({ model: '', page: 'jump_to_appStore', type: E_UI_TYPE.STATIC_TOP }).catch(() => {})
    this.close()
  }

  /** The board drops in from above. */
  private show() {
    const { box_board: board, imgBg } = this
    imgBg.mouseEnabled = false
    board.y = -stage.height / 2
    tween(board, { y: stage.height / 2, alpha: 1 }, 400)
    tween(imgBg, { alpha: 1 }, 500, { done: () => (imgBg.mouseEnabled = true) })
  }

  private close() {
    const { open } = this
    if (!open) return
    this.open = undefined
    const done = () => terrok.closeUI(open).catch((error) => warn(`报错:${error.stack}`))
    tween(this.box_board, { y: -500, alpha: 0 }, 500, { done })
    tween(this.imgBg, { alpha: 0 }, 400)
  }
}
