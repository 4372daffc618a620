/*
 * Offers three ways out of a popup about the activity card. One button sends a close request to
 * the server, another writes a local flag, and the third merely shuts the popup. All three pass
 * through leave(), which lets one tap win and starts the closing animation; the first two then
 * finish in closeActivityCard(), which spreads the news.
 */
import { EVENT_CLOSE_ACTIVITY_CARD } from '../../../common/events'
import { E_MESSAGE_KEY } from '../../../common/host_messages'
import { REQ_CLOSE_AD } from '../../../common/request_paths'
import { E_LOCAL_DATA } from '../../../common/storage_keys'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { ofChild } from '../../../core/session/of_child'
import { debug } from '../../../core/tools/log'
import { ask } from '../../../model/ask'
import type { Given } from '../../../model/pages/all'
import { terrok } from '../../../terrok/terrok'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { pop_closecard as layout } from '../../../ui/main_ui/guide/pop_closecard'
import { dropIn, flyOut } from '../../homepage/drop_in'

/** The activity card is one of several kinds that can be closed. */
const CLOSED = { type: 2, value: 1 }

/** Asks for how long the activity card shall stay away. */
export class pop_closecard extends Page(layout) {
  private leaving = false

  override setPageData(_open: ParamRespOpenUI, params: Given<'pop_closecard'>) {
    // The params come as a list, title first and note second; a missing one becomes empty text.
    const [title = '', note = ''] = params as string[]
    this.lab_title.text = title
    this.lab_note.text = note
    this.btnNever.on('click', this, () => this.onBtnNeverClick())
    this.btnOnce.on('click', this, () => this.onBtnOnceClick())
    this.btn_close.on('click', this, () => this.leave())
    dropIn(this.box_board, this.bg)
  }

  private onBtnNeverClick() {
    if (!this.leave()) return
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.NEVER_SHOW })
    // The news goes out once the request has succeeded. A failure ends in debug, so the card isn't
    // announced as closed, though the popup is already flying out.
    ask.lessons(REQ_CLOSE_AD, CLOSED).then(closeActivityCard, debug)
  }

  private async onBtnOnceClick() {
    if (!this.leave()) return
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.THIS_CLOSURE })
    // The strip reads it before it asks for the card.
    await ofChild.run.write(E_LOCAL_DATA.CLOSE_ACTIVITY_ONCE, { bool: true })
    closeActivityCard()
  }

  /** Only the first answer counts. */
  private leave(): boolean {
    // The flag is set before the animation starts and isn't reset, so a second tap on any button
    // during the flight gets false and sends no request or statistics.
    if (this.leaving) return false
    this.leaving = true
    flyOut(this.box_board, this.bg, () => this.close())
    return true
  }
}

/**
 * Tells listeners inside the program through the event, and the host through a message.
 */
function closeActivityCard() {
  EventNotice.instance().Emit(EVENT_CLOSE_ACTIVITY_CARD)
  terrok.sendMessageSyn({ messageName: E_MESSAGE_KEY.EVENT_STATIC_MAIN_VIEW_FLASH, data: true })
}
