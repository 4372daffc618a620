import { E_MESSAGE_KEY } from '../../../../common/host_messages'
import { message } from '../../../../terrok/message/names'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'

/**
 * Tells when a film or an exercise of the host has closed over a page, often more than once. Both had silenced the music.
 * Calls need nothing: the client falls silent as long as it is hidden, and its music goes on by itself.
 */
export function backFromHost(open: ParamRespOpenUI, back: () => void) {
  for (const name of [E_MESSAGE_KEY.EVENT_FINISH_PLAY, message.H52NT_FLUSH_TOP_UI_SUCCESS]) open.onMessage(name, back)
}
