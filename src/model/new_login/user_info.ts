import { isEmptyObject, loadProto, toDHash } from '../../common/convert'
import { reqAbroadMap, reqMap } from '../../common/request_paths'
import { E_IS_NEW_USER } from '../../common/student'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { User } from '../../core/session/records'
import { atMost } from '../../core/tools/at_most'
import { debug, log } from '../../core/tools/log'
import type { ParamRespProto } from '../../terrok/request/envelope'
import { ask } from '../ask'
import { loading } from '../loading'
import { whileHere } from '../while_here'
import { LoginData } from './LoginData'

/** Ms for which a child waits to hear whether it may go on. */
const PATIENCE = 4000

/** Asks who the child is. */
export function askForUser(isForceRequest: boolean): Promise<ParamRespProto<User>> {
  const { isAbroad } = AreaConfig.instance()
  log('初始化用户信息')
  if (isAbroad) log('初始化海外用户信息')
  const proto = isAbroad ? reqAbroadMap.userInfo : reqMap.myInfo
  return ask.accounts<User>(proto, undefined, { mayBeKept: !isForceRequest })
}

/** Lets the session know who the child is, once that is answered. */
export async function reqUserInfo(isForceRequest: boolean, asking = askForUser(isForceRequest)): Promise<User> {
  const answer = await whileHere(asking)
  const { respData: user, protoData, time, isCache } = answer
  // An answer without a user must not sign the child out.
  if (isEmptyObject(user)) throw new Error('没有用户信息')
  log('初始化用户信息成功')
  const player = CPlayerInfo.instance()
  player.setPlayerInfo(user)
  // An answer that was asked for anew tells the time even if its data is what was kept.
  player.updateServerMistiming(time, isCache && !isForceRequest)
  const info = { ...loadProto(protoData), dhash: toDHash(user) } as typeof protoData
  player.setWX_Bind(user.unionid)
  player.setUserInfo(info)
  LoginData.instance().isNewUser = user.isNewUser === E_IS_NEW_USER.NEW
  return user
}

/** Whether the child takes paid lessons. Before it hears that it doesn't, that is asked anew: its parents may just have paid. */
export async function takesPaidLessons(): Promise<boolean> {
  const isKnown = () => CPlayerInfo.instance().getStudentPayStatus()
  if (isKnown()) return true
  await loading(atMost(PATIENCE, reqUserInfo(true))).catch(debug)
  return isKnown()
}
