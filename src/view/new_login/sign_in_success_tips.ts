import { clock } from '../../clock/clock'
import { EVENT_PASSWORD_TOLD } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { sign_in_success_tips as layout } from '../../ui/new_login/sign_in_success_tips'

/** Ms until it goes by itself. */
const SHOWN = 6000

/** Tells that a new account's password was sent to the phone, and raises `EVENT_PASSWORD_TOLD` when it has gone. */
export class sign_in_success_tips extends Page(layout) {
  override setPageData() {
    this.btnClose.on('click', this, this.close)
    clock.once(SHOWN, this, this.close)
  }

  /** Also when the host closes all pages: the account waits for nothing else to be signed in. */
  override onPageClose(how?: { shutdownUI?: boolean }) {
    if (!how?.shutdownUI) EventNotice.instance().Emit(EVENT_PASSWORD_TOLD)
  }
}
