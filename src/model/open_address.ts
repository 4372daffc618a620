import { E_NATIVE_VERSION } from '../common/host_abilities'
import { CPlayerInfo } from '../core/session/CPlayerInfo'
import { getIsPc } from '../core/tools/device'
import { warn } from '../core/tools/log'
import { onShowTips } from '../core/tools/overlays'
import { openHostPage } from './host_page'

const { PAYMENT_NOTICE } = E_NATIVE_VERSION

export type Address = string | null | undefined

interface Look {
  /** 1 upright, 0 lying. */
  isPortrait?: 0 | 1
  /**
   * Kind of link, such as "chEvaReport", or empty. Only the host's plain page is told of it; without one the payment page
   * shows the address if the host has it, because it shows more.
   */
  type?: string
}

/** Has the host show a page of the web that a server named. Tells whether it opened; if it didn't, the child knows. */
export async function openAddress(address: Address, { isPortrait = 1, type }: Look = {}): Promise<boolean> {
  if (!mustBeWeb(address)) return false
  const isPlain = type !== undefined || getIsPc() || !CPlayerInfo.instance().getUpdateCheck(PAYMENT_NOTICE, false)
  return openHostPage(isPlain ? 'open_link' : 'open_payment_page', { link: address, isPortrait, ...(type && { type }) })
}

/** The same for a bill: on a PC a phone's camera reads the address. Hosts that can't do it ask for their update. */
export async function openBill(address: Address): Promise<boolean> {
  if (!CPlayerInfo.instance().getUpdateCheck(PAYMENT_NOTICE) || !mustBeWeb(address)) return false
  return getIsPc()
    ? openHostPage('open_qr_code', { link: address, moduleType: 1, text: '微信或浏览器扫码完成支付' })
    : openHostPage('open_payment_page', { link: address, isPortrait: 1 })
}

/**
 * Whether an address leads to the web; if not, the child is told that it can't be opened. A host would also start other
 * apps or scripts with it, and whoever writes messages and cards must not be able to do that.
 */
export function mustBeWeb(address: Address): address is string {
  if (/^https?:\/\/[^\s/\\?#]/i.test(address ?? '')) return true
  // What follows may let somebody in.
  warn(`不是网页地址:${address?.split(/[?#]/)[0]}`)
  onShowTips('哎呀，这个链接打不开')
  return false
}
