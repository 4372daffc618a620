import { E_GAME_PAGE } from '../../../common/playground/playground'
import { SENSOR } from '../../../core/analytics/sensor'
import { debug } from '../../../core/tools/log'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { HomeControl } from '../../../model/home/HomeControl'
import { HomeStudy } from '../../../model/home/HomeStudy'
import { forgetWish } from '../../../model/kept_wish'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { NibosMallControl } from '../../../model/mini_game/nibos_mall/NibosMallControl'
import { E_STATUS } from '../../../model/mini_game/qlSprite/records'
import { askFor } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'

/** How the rooms that the home leads to are opened, once their packages are here. */
const OPEN: Record<string, () => unknown> = {
  [E_GAME_PAGE.ZINNY_SPRITE]: () => HomeStudy.instance().onOpenZinnySpirit(),
  [E_GAME_PAGE.GAME_MAINCITY]: openPlayground,
  [E_GAME_PAGE.WISDOM_CASTLE]: () => HomeStudy.instance().judgeTowerWorldAni(),
  [E_GAME_PAGE.DAILY_PRACTICE]: () => HomeStudy.instance().goDailyWorkJudge(),
  [E_GAME_PAGE.NIBOS_MALL]: openMall,
  [E_GAME_PAGE.PK_SUDO_MAIN]: () => HomeControl.instance().openPkSudoKing(),
  [E_GAME_PAGE.ORVUS_ENGLISH]: () => HomeControl.instance().openEnglishMainView(),
  [E_GAME_PAGE.PLAY_CANIE]: () => (opener ?? openPlayground)(),
}

/** How another page wants the playground to open. */
let opener: (() => unknown) | undefined

/** Another page leads into the playground: it opens once its packages are here. */
export function openAsAsked(open: () => unknown) {
  opener = open
  HomeStudy.instance().loadPlayGameRes(E_GAME_PAGE.PLAY_CANIE)
}

/**
 * For when the child has closed the notice about the pet's move. If it agreed the pet moves, once, and the playground
 * opens. Each home has its own: a child who is signed out meanwhile never hears of the end.
 */
export const petMover = () =>
  oneAtATime(async (agreed: boolean) => {
    if (!agreed) return
    const isWanted = newWish()
    await loading(CGameInfo.instance().getQlInfo.migrate())
    if (isWanted()) HomeStudy.instance().onOpenPlayGround(true)
  })

/** Opens the room that the child asked for, if there is one. */
export async function openTarget() {
  const study = HomeStudy.instance()
  const target = study.getPageName() ?? (await study.takeOldWish())
  if (!target) return
  // First: the room may at once ask for the next.
  study.setPageName()
  forgetWish()
  OPEN[target]?.()
}

/** The map; a pet that hasn't moved yet comes first. */
async function openPlayground() {
  const study = HomeStudy.instance()
  const isWanted = newWish()
  // The child was told if nobody answered.
  const asking = CGameInfo.instance().getQlInfo.checkStatus()
  const status = await askFor('property', asking).catch(debug)
  if (!isWanted()) return
  if (status === E_STATUS.WAIT) study.openJgPop()
  else if (status === E_STATUS.NEW_USER || status === E_STATUS.END) study.onOpenPlayGround()
}

function openMall() {
  // The child was told if it didn't open.
  NibosMallControl.getInstance().openNibosMainView().catch(debug)
  SENSOR.NIBOSMALL['青栗商城（学生端）_入口']({ button_name: '首页-青栗商城（学生端）' })
}
