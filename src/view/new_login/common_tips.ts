import { E_LOGIN_TIP } from '../../common/login'
import { closePage } from '../../core/layout/close_page'
import { Page } from '../../core/layout/page'
import type { Node } from '../../engine/node'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { common_tips as layout } from '../../ui/new_login/common_tips'

type Action = () => void

/** What the dialog says and does. */
interface CommonTip {
  type?: E_LOGIN_TIP
  title?: string
  msg?: string
  leftClick?: Action
  rightClick?: Action
  centerClick?: Action
  /** However it is closed. */
  closeCallBack?: Action
}

/** A question about a sign-in with one or two answers. */
export class common_tips extends Page(layout) {
  private open: ParamRespOpenUI | undefined
  private closeCallBack: Action | undefined

  override setPageData(open: ParamRespOpenUI, tip: Given<'common_tips'>) {
    this.open = open
    this.closeCallBack = tip.closeCallBack
    this.initView(tip)
    this.btnClose.on('click', this, this.onCloseView)
    this.answer(this.btnLeft, tip.leftClick)
    this.answer(this.btnRight, tip.rightClick)
    this.answer(this.btnCenter, tip.centerClick)
  }

  private initView({ type, title, msg }: CommonTip) {
    const isSingle = type === E_LOGIN_TIP.SINGIN
    this.btnCenter.visible = isSingle
    this.btnLeft.visible = this.btnRight.visible = !isSingle
    if (title !== undefined) this.labelTitle.text = title
    if (msg !== undefined) this.labelTips.text = msg
    if (msg === '') this.labelTitle.centerY = 10
  }

  private answer(button: Node, action: Action | undefined) {
    button.on('click', this, () => {
      action?.()
      this.onCloseView()
    })
  }

  private onCloseView() {
    const { open } = this
    if (!open) return
    this.open = undefined
    this.closeCallBack?.()
    closePage(open)
  }
}
