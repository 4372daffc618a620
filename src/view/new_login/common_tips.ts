/*
 * Shows a question with one centre button or a left and right pair, depending on `type`. A tap on
 * one of them emits its name as the answer and closes the page; the cross closes it without
 * emitting an answer.
 */
import { EVENT_TIP_ANSWERED } from '../../common/events'
import { E_LOGIN_TIP } from '../../common/login'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { common_tips as layout } from '../../ui/new_login/common_tips'

/** A question about a sign-in with one or two answers. Whoever asks hears `EVENT_TIP_ANSWERED`. */
export class common_tips extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { type, title, msg }: Given<'common_tips'>) {
    const isSingle = type === E_LOGIN_TIP.SINGIN
    this.btnCenter.visible = isSingle
    this.btnLeft.visible = this.btnRight.visible = !isSingle
    // Only `undefined` keeps the layout's own text. An empty string replaces it, and an empty
    // message also moves the title, as it then stands alone.
    if (title !== undefined) this.labelTitle.text = title
    if (msg !== undefined) this.labelTips.text = msg
    if (msg === '') this.labelTitle.centerY = 10
    this.btnClose.on('click', this, this.close)
    const answers = { left: this.btnLeft, right: this.btnRight, center: this.btnCenter } as const
    for (const [answer, button] of Object.entries(answers)) button.on('click', this, this.answer, [answer])
  }

  private answer(answer: 'left' | 'right' | 'center') {
    EventNotice.instance().Emit(EVENT_TIP_ANSWERED, answer)
    this.close()
  }
}
