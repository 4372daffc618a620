import { log } from '../../../core/tools/log'
import { tellFailed } from '../../../model/answers'
import { CGameInfo } from '../../../model/game/CGameInfo'
import { gamePage, openGamePage } from '../../../model/game/openers/pages'
import { askFor } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'

/** Opens the hall of medals, once its medals and what is new of them are here, if the child still wants it then. */
export async function openTROPHY(isWanted = newWish(), params?: { messageUpGrade: boolean }) {
  try {
    await askFor(gamePage('achievement_main'), CGameInfo.instance().achievement.reqHall())
  } catch (error) {
    return isWanted() ? tellFailed(error) : undefined
  }
  if (!isWanted()) return
  log((await openGamePage('achievement_main', params)) ? '打开成就成功' : '打开成就失败')
}
