import { clock } from '../../../../../clock/clock'
import { E_SIGN_NAME } from '../../../../../common/playground/mall'
import { closePage } from '../../../../../core/layout/close_page'
import type { Node } from '../../../../../engine/node'
import { NibosMallControl } from '../../../../../model/mini_game/nibos_mall/NibosMallControl'
import { getOpenSpriteWnd, isHomeOpen } from '../../../../../model/mini_game/qlSprite/openers'
import { openRequest } from '../../../../../model/open_page'
import type { ParamRespOpenUI } from '../../../../../terrok/ui/page_contract'
import { publicWnd } from '../publicWnd'

/** The home opens behind the clouds for so long before the room closes. */
const FAREWELL = 800

/**
 * Leaves a room for the pet's home, or for the mall if the child came from there. Tells whether there is a way: if not,
 * the room stays, without the overlay.
 */
export async function leaveRoom(room: Node, open: ParamRespOpenUI, from: unknown): Promise<boolean> {
  publicWnd.instance().remove()
  const asked = clock.time
  const toMall = from === E_SIGN_NAME.NIBOS_MALL
  const stands = toMall ? await backToMall() : (await openRequest(getOpenSpriteWnd())) || isHomeOpen()
  if (!stands || room.destroyed) return stands
  const wait = toMall ? 0 : Math.max(0, FAREWELL - (clock.time - asked))
  if (wait) clock.once(wait, room, () => closePage(open))
  else closePage(open)
  return true
}

/** To the shelf that the child came from; tells whether it stands. */
export function backToMall(): Promise<boolean> {
  return NibosMallControl.getInstance()
    .comeBack()
    .then(
      () => true,
      () => false,
    )
}
