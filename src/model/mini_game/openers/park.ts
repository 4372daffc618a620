import { E_ABTEST_MODULE } from '../../../common/app'
import { EVENT_DEST_UN_MAIN, EVENT_OPEN_RURIRE } from '../../../common/events'
import { E_OPEN_MALL_TYPE } from '../../../common/playground/mall'
import { ENTER_TYPE } from '../../../common/playground/playground'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { EventNotice } from '../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getIsOther } from '../../../core/tools/device'
import { log } from '../../../core/tools/log'
import { getNowTime } from '../../../core/tools/now'
import { onShowTips } from '../../../core/tools/overlays'
import { loading } from '../../loading'
import { askFor, openPage, openRequest } from '../../open_page'
import { pageRequest } from '../../pages/all'
import type { Moved } from '../../pages/mini_game/qlSprite'
import { newWish } from '../../while_here'
import { CGameInfo } from '../CGameInfo'
import { dayAt, sceneImages } from '../scenes'
import type { E_ITEM_TYPE } from '../store/CSTORE'

/**
 * Asks the home page to open the playground: it sees to the packages first, then calls what it is handed. `bPlay` says
 * that the child came from the home.
 */
export function openPlayGround(bPlay = false, name?: string) {
  EventNotice.instance().Emit(EVENT_OPEN_RURIRE, [() => openPark(bPlay, name)])
}

async function openPark(bPlay: boolean, name: string | undefined) {
  const day = dayAt(getNowTime())
  CGameInfo.instance().setEnterType(bPlay ? ENTER_TYPE.STUDENT : ENTER_TYPE.SPIRIT)
  if (!(await openPage('property', [day, bPlay, name], { image: sceneImages(day) }))) return
  const { PARK_VISITSEVA_STUDENT, PARK_VISITSEVA_ELF } = EVENT_KEY
  CDataStatistics.updateTimeByKey(bPlay ? PARK_VISITSEVA_STUDENT : PARK_VISITSEVA_ELF)
  EventNotice.instance().Emit(EVENT_DEST_UN_MAIN)
}

/** Opens the task board with fresh tasks, if the child still wants it then; tells whether it stands. */
export async function openTask(isWanted = newWish()): Promise<boolean> {
  try {
    await askFor('game_task', CGameInfo.instance().task.reqTaskData())
  } catch {
    onShowTips('请求任务数据失败')
    return false
  }
  if (!isWanted()) return false
  if (!(await openRequest(pageRequest('game_task'), () => onShowTips('打开任务面板失败')))) return false
  log('打开任务面板成功')
  CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.VIEW_TASK })
  return true
}

/** Opens the star store on a shelf, or with `asEntrance` as the playground's own. The child was told if it has nothing to show. */
export async function openOldStore(tType: E_ITEM_TYPE, asEntrance = false, isWanted = newWish()) {
  try {
    await askFor('store_mian', CGameInfo.instance().store.reqNewStoreData(tType))
  } catch {
    return log('接口失败, 不打开商城')
  }
  if (!isWanted() || !(await openPage('store_mian', asEntrance ? undefined : tType))) return
  log('商城打开成功')
  CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.VIEW_SHOP })
}

/** What the child has in its bag. */
export const openBag = () => openPage('pack_main')

/** The pet has learnt enough for its next level. */
export const openUpgradeWnd = () => openPage('upgrade_wnd')

/** The message box of all games. */
export const openPublicTextPop = (tipText: string) => openPage('common_win', tipText)

/** What became of the pet's old things; `isFirst` greets the child in the new playground. */
export const openVersion = (data: Moved['data'], isFirst: boolean) =>
  openPage('version_move', { data, bFirst: isFirst })

/** Whether the child has the coin mall instead of the star store. */
export const hasCoinMall = () => CPlayerInfo.instance().getModuleGrayIsOpen(E_ABTEST_MODULE.NIBOS_MALL)

/** Its pictures on wide stages. */
const WIDE = [
  'nibos_mall/mall_public/img_bg_pc.png',
  ...[1, 2, 3, 4].map((n) => `nibos_mall/mall_main_pc/img_${n}.png`),
]

/** Opens the coin mall on a tab, and tells whether it stands. */
export const openMall = (entrance: E_OPEN_MALL_TYPE, jump: number) =>
  openPage('nibos_mall_main', { entrance, jump }, getIsOther() ? { image: WIDE } : {})

/** Opens the store that the child has, on a shelf. */
export function openStore(tab: E_ITEM_TYPE) {
  if (hasCoinMall()) openMall(E_OPEN_MALL_TYPE.STATIC, tab)
  else loading(openOldStore(tab))
}
