import { reqMap } from '../../common/request_paths'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { EnglishCookie } from '../../core/session/records'
import { ask } from '../ask'
import { HomeData } from '../home/HomeData'

interface Claimed extends EnglishCookie {
  /** The lesson came with this claim; otherwise the child had it before. */
  newUser?: boolean
}

/** For a claim that came to nothing, if the service gives no reason. */
export const NOT_CLAIMED = '领取失败，请重试'

/**
 * Claims the child's first English lesson, for which the service makes an account there. Tells what to announce; nothing
 * if the service gave no account.
 */
export async function claimEnglishLesson(): Promise<string | undefined> {
  const { respData } = await ask.lessons<Claimed | null>(reqMap.userToken, { lockLeads: 1 })
  const { token, newUser } = respData ?? {}
  if (!respData || !token || token === 'undefined') return undefined
  CPlayerInfo.instance().setZOrvusCookie(respData)
  HomeData.instance().orvuUserState = 1
  return newUser ? '领取成功\n正在前往英语岛...' : '已经领取过了哦\n正在前往英语岛...'
}
