import { debug } from '../../../core/tools/log'
import { ask } from '../../ask'
import { loading } from '../../loading'
import { openAddress } from '../../open_address'
import { newWish } from '../../while_here'

/**
 * Opens the page on which parents book lessons, and tells whether it could. A token in the address lets them in, so
 * that neither of them stands in any log. `arrived` runs once it is here. If nobody waits for it any more, all is well.
 */
export async function openBooking(address?: string, arrived?: () => void): Promise<boolean> {
  const path = '/api_index.php/student/info/getTempToken'
  const isWanted = newWish()
  const answer = address
    ? await loading(ask.lessons<{ tempToken?: string } | null>(path)).catch(() => undefined)
    : undefined
  if (!isWanted()) return true
  const token = answer?.respData?.tempToken
  if (!token) {
    debug(address ? '获取临时令牌失败' : '没有约课地址')
    return false
  }
  arrived?.()
  openAddress(`${address}${address?.includes('?') ? '&' : '?'}token=${encodeURIComponent(token)}`)
  return true
}
