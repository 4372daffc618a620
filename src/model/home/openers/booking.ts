import { fetchProto } from '../../../core/request/fetchProto'
import { debug } from '../../../core/tools/log'
import { loading } from '../../ask'
import { newWish, whileHere } from '../../while_here'
import { COpenPage } from './COpenPage'

/**
 * Opens the page on which parents book lessons, and tells whether it could. A token in the address lets them in, so
 * that neither of them stands in any log. `arrived` runs once it is here. If nobody waits for it any more, all is well.
 */
export async function openBooking(address?: string, arrived?: () => void): Promise<boolean> {
  const ask = fetchProto['/api_index.php/student/info/getTempToken']
  const isWanted = newWish()
  const answer = address
    ? await loading(whileHere(ask<{ tempToken?: string } | null>({}, { force: true }))).catch(() => undefined)
    : undefined
  if (!isWanted()) return true
  const token = answer?.data?.tempToken
  if (!token) {
    debug(address ? '获取临时令牌失败' : '没有约课地址')
    return false
  }
  arrived?.()
  COpenPage.openLinkView(`${address}${address?.includes('?') ? '&' : '?'}token=${encodeURIComponent(token)}`, 1)
  return true
}
