import { clock } from '../../../clock/clock'
import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import { E_FLAG, E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { SENSOR } from '../../../core/analytics/sensor'
import { requestOf } from '../../../core/layout/opens'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { sayAlone } from '../../../core/sound/say_alone'
import { debug } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import type { ParamReqOpenUI } from '../../../terrok/ui/open_request'
import { replyOf, tellFailed } from '../../answers'
import { loading } from '../../loading'
import { askFor, openPage } from '../../open_page'
import { exerciseMap } from '../../pages/mini_game/class_exercise'
import { newWish } from '../../while_here'
import { CGameInfo } from '../CGameInfo'
import { isMarked, mark } from '../marks'
import type { MapLook } from './MapBook'
import { playFilm } from './play_film'
import { switchOrStay } from './ways'

/** The server's code for a map that comes after one which isn't done yet. */
const NOT_YET = 30050

const { CLASS, TOWER } = E_FLAG_SUBJECT

/** Where to, and from where. */
interface Way {
  /** The page that the map takes the place of. */
  from: ParamReqOpenUI
  step: number
  /** The map of this textbook; else the one that the child is on. */
  textbookId?: number
  /** From the tower, not from another map. */
  fromTower?: boolean
  /** Where the child has chosen: if it closes that meanwhile, it stays. */
  window?: { readonly destroyed: boolean }
}

/** Whether the child waits for the way that it has taken last. */
const last = { isWanted: () => false }

/**
 * Goes to a map of the lessons' exercises, and tells whether it stands. If it doesn't, the child is told why where it can
 * do something about it, and stays where it was.
 */
export async function enterMap(way: Way): Promise<boolean> {
  const { fromTower = false, window } = way
  // Of two quick taps the second would fail, and put the old map back into the page that the first one opens.
  if (last.isWanted()) return false
  if (!fromTower && !CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.CLASS_EXERCISE)) return false
  const { classInfo } = CGameInfo.instance()
  const before = classInfo.getMapProgress()
  const isWanted = newWish(window)
  last.isWanted = isWanted
  const going = go(way, () => last.isWanted === isWanted && isWanted())
  const stands = await loading(going).catch((error) => {
    debug(error)
    return false
  })
  if (last.isWanted !== isWanted) return stands
  last.isWanted = () => false
  // The map that is open goes on asking for its own levels.
  if (!stands && before) classInfo.setMapData(before)
  return stands
}

async function go(way: Way, isWanted: () => boolean) {
  const { from, step, textbookId, fromTower = false } = way
  const { classInfo } = CGameInfo.instance()
  const [answer] = await Promise.all([
    classInfo.reqMapProgress(step, textbookId).catch((error) => refuse(error, fromTower)),
    classInfo.book.load(),
  ])
  if (!answer || !isWanted()) return false
  const map = answer.respData ?? {}
  if (!classInfo.checkMapCode(map.mapCode)) {
    openPage('common_win', '小朋友,对应的闯关地图还没上线哦,再等等吧!')
    return false
  }
  const look = classInfo.getMapRenderDataByMapCode(map.mapCode)
  if (!look) {
    debug('当前json配置出现问题,请检查json配置')
    return false
  }
  const film = `${E_FLAG.SUBJECT_VIDEO_START_}${map.mapCode}`
  // If nobody knows, the child has seen it.
  const isPlay = !(await askFor(mapPage(look, false), isMarked(film, CLASS, true)))
  if (!isWanted()) return false
  classInfo.keepStep(map.step ?? step)
  if (!(await switchOrStay(from, mapPage(look, isPlay, map.textbookId)))) return false
  if (isPlay) {
    playFilm(classInfo.getStartAni())
    mark(film, CLASS)
  }
  if (fromTower) mark(E_FLAG.CLASS_GUIDE, TOWER)
  report(fromTower)
  return true
}

/** The tower says what the server says; maps tell only what the child can do about it. */
function refuse(error: unknown, fromTower: boolean) {
  if (fromTower) tellFailed(error, '')
  else if (replyOf(error).code === NOT_YET) {
    sayAlone('class_exercise/music/doLast.wav')
    onShowTips('先完成上一场冒险吧！')
  }
}

/** What opens the page of a map. By the textbook it finds its levels again after a restart. */
const mapPage = ({ mapCode, catalogue, mapResource }: MapLook, isPlay: boolean, textbookId?: number) =>
  requestOf(exerciseMap, mapCode, { isPlay, textbookId }, { model: catalogue, image: mapResource })

function report(fromTower: boolean) {
  const userId = CPlayerInfo.instance().getUserId()
  if (!fromTower) SENSOR.RURIRE.游乐园_同步练习_离开地图({ userId })
  const entrance = fromTower ? '智慧城堡点击' : '专题菜单'
  SENSOR.RURIRE.游乐园_同步练习_进入地图({ userId, entrance, park_time: `${clock.now()}` })
}
