import { E_FLAG, E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { tellFailed } from '../../answers'
import { askFor } from '../../open_page'
import { CGameInfo } from '../CGameInfo'

/** What the tower opens with. Its pictures come meanwhile. Nothing if the server doesn't tell: then the child heard why. */
export async function askForTower(): Promise<{ isPlay: boolean; videoUrl: string | null } | undefined> {
  const [isPlay, videoUrl] = await askFor('tower', Promise.all([isTowerNew(), towerFilm()]))
  return videoUrl === undefined ? undefined : { isPlay, videoUrl }
}

/** Whether the child has yet to see the tower's film; also if nobody knows. */
async function isTowerNew(): Promise<boolean> {
  const asking = CGameInfo.instance().pk.getMarkFlag(E_FLAG.WORLD_ANI_PLAYED, E_FLAG_SUBJECT.CLASS)
  return !(await asking.catch(() => undefined))?.respData
}

/** The film for the child's grade; without a host there is none to play it. Nothing if the server doesn't tell. */
export async function towerFilm(): Promise<string | null | undefined> {
  const player = CPlayerInfo.instance()
  if (player.getIsH5()) return ''
  const { classInfo } = CGameInfo.instance()
  try {
    await classInfo.reqGetVideoList()
    return classInfo.getMapVideoData(player.getUserInfoToAttendClass())
  } catch (error) {
    tellFailed(error)
  }
}
