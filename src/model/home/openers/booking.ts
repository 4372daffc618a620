import { studentApi } from '../../../common/student_api'
import { debug } from '../../../core/tools/log'
import { fetchProto } from '../../fetchProto'
import { loading } from '../../loading'
import { openAddress } from '../../open_address'
import { newWish } from '../../while_here'

/**
 * Opens the page on which parents book lessons, and tells whether it could. A token in the address lets them in, so
 * that neither of them stands in any log. `arrived` runs once it is here. If nobody waits for it any more, all is well.
 */
export async function openBooking(address?: string, arrived?: () => void): Promise<boolean> {
  const isWanted = newWish()
  const asking = () => fetchProto[studentApi.getTempToken]<{ tempToken?: string } | null>({}, { force: true })
  const answer = address ? await loading(asking()).catch(() => undefined) : undefined
  if (!isWanted()) return true
  const token = answer?.data?.tempToken
  if (!token) {
    debug(address ? '获取临时令牌失败' : '没有约课地址')
    return false
  }
  arrived?.()
  openAddress(`${address}${address?.includes('?') ? '&' : '?'}token=${encodeURIComponent(token)}`)
  return true
}
