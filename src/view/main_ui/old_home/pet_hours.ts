/*
 * Asks the service for a rule, keeps it in the session and then emits an event, in this order so
 * that listeners find the new rule. If the request fails or the answer has no openType, the old
 * rule stays and nothing is emitted.
 */
import { E_OPEN_TYPE } from '../../../common/app'
import { EVENT_SPRITE_STATUS } from '../../../common/events'
import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import { EventNotice } from '../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import type { SpriteHomeRule } from '../../../core/session/sprite_home'
import { debug } from '../../../core/tools/log'
import { ask } from '../../../model/ask'

/** Asks when the child may visit its pet. Parents can't set that in hosts that are too old. */
export async function askPetHours() {
  const session = CPlayerInfo.instance()
  if (!session.getUpdateCheck(E_NATIVE_VERSION.SPRITE_SWITCH, false)) return
  const asking = ask.lessons<(SpriteHomeRule & { openSwitch?: number }) | null>(
    'api_index.php/student/parent_center/getSpriteConfig',
    { userId: session.getUserId(), version: 1 },
  )
  const rule = (await asking.catch(debug))?.respData
  if (!rule?.openType) return
  // A switch of 0 closes, whatever type came with it; if the switch is missing, the type stands.
  session.setSpriteHomeInfo(rule.openSwitch === 0 ? { ...rule, openType: E_OPEN_TYPE.CLOSE } : rule)
  EventNotice.instance().Emit(EVENT_SPRITE_STATUS)
}
