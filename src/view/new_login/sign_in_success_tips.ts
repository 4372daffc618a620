import { clock } from '../../clock/clock'
import { closePage } from '../../core/layout/close_page'
import { Page } from '../../core/layout/page'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { sign_in_success_tips as layout } from '../../ui/new_login/sign_in_success_tips'

/** Ms until it goes by itself. */
const SHOWN = 6000

/** Tells that a new account's password was sent to the phone. Whoever opened it goes on when it has closed. */
export class sign_in_success_tips extends Page(layout) {
  private open: ParamRespOpenUI | undefined
  private next: (() => void) | undefined

  override setPageData(open: ParamRespOpenUI, params: object) {
    this.open = open
    this.next = (params as [next?: () => void])[0]
    this.btnClose.on('click', this, this.onclose)
    clock.once(SHOWN, this, this.onclose)
  }

  private readonly onclose = async () => {
    const { open, next } = this
    if (!open) return
    this.open = undefined
    if (await closePage(open)) next?.()
  }
}
