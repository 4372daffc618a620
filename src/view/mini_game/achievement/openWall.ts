import { debug, log } from '../../../core/tools/log'
import { CGameInfo } from '../../../model/game/CGameInfo'
import { gamePage, openGamePage } from '../../../model/game/openers/pages'
import { askFor } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'

/** Opens the hall of medals, once its medals and what is new of them are here. */
export async function openTROPHY() {
  const { achievement } = CGameInfo.instance()
  const isWanted = newWish()
  try {
    await askFor(gamePage('achievement_main'), achievement.reqHall())
  } catch (error) {
    return debug(error)
  }
  if (!isWanted()) return
  log((await openGamePage('achievement_main')) ? '打开成就成功' : '打开成就失败')
}
