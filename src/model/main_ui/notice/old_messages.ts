import { E_MODULE_CHARS } from '../../../common/host_abilities'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getIsPc } from '../../../core/tools/device'

/** Hosts that can't show notifications of the new back end still have the old one. It is asked for each request. */
export const hasOldMessages = () =>
  !getIsPc() && !CPlayerInfo.instance().getUpdateCheckNew(E_MODULE_CHARS.MESSAGE_CENTER, false)
