import { log } from '../../../core/tools/log'
import { tellFailed } from '../../../model/answers'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { askFor, openPage } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'

/** Opens the hall of medals, once its medals and what is new of them are here, if the child still wants it then. */
export async function openTROPHY(isWanted = newWish(), params?: { messageUpGrade: boolean }) {
  try {
    await askFor('achievement_main', CGameInfo.instance().achievement.reqHall())
  } catch (error) {
    return isWanted() ? tellFailed(error) : undefined
  }
  if (!isWanted()) return
  log((await openPage('achievement_main', params)) ? '打开成就成功' : '打开成就失败')
}
