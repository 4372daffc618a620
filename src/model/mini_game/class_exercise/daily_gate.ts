import { clock } from '../../../clock/clock'
import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import { E_FLAG, E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { E_DAILY_EVENT } from '../../../common/playground/exercise'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import type { PageRequest } from '../../../core/layout/opens'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofDevice } from '../../../core/session/of_device'
import { debug } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { loading } from '../../loading'
import { takesPaidLessons } from '../../new_login/user_info'
import { openPage } from '../../open_page'
import { pageRequest } from '../../pages/all'
import { newWish } from '../../while_here'
import { CGameInfo } from '../CGameInfo'
import { isMarked, mark } from '../marks'

const { DAILY, TOWER } = E_FLAG_SUBJECT
const { EVENT_ENTER_GAME, INTO_TOWER } = E_DAILY_EVENT

/** What children are told once. */
const FLAGS = { select_evaluation: E_FLAG.EVA_WIN_SHOW, low_evaluation: E_FLAG.LOW_LEVEL }
type Note = keyof typeof FLAGS

/** Which of it, by the grade of their evaluation. */
const NOTES: Record<string, Note | undefined> = { null: 'select_evaluation', 1: 'low_evaluation' }

/** Who let the child in last: a window at the gate may tell later that the child wants to go on. */
const gate = {
  enter: (() => {}) as () => unknown,
  pass: () => gate.enter(),
}

/**
 * The gate of the daily practice: children without an evaluation, or with a low one, are told so once. Whoever passes is
 * let in by `enter`.
 */
export async function goDailyWorkJudge(enter: () => unknown) {
  SENSOR.RURIRE.游乐园_每日一练_点击闯关入口({ park_time: `${clock.now()}` })
  const isWanted = newWish()
  const mayEnter = await takesPaidLessons()
  if (!isWanted()) return
  if (!mayEnter) return void openPage('common_win', '每日一练还没开启，先去预约课程吧。')
  try {
    const { dailyInfo } = CGameInfo.instance()
    await loading(dailyInfo.reqUserEva())
    if (!isWanted()) return
    const note = NOTES[`${dailyInfo.getUserEvaStep()!.grade}`]
    if (note) await tellOnce(note, enter)
    else await enter()
  } catch (error) {
    debug(error)
    onShowTips('您的网络好像有问题')
  }
}

/** Tells the child something, and lets it in when it wants to go on; at once if it knows that already. */
export async function tellOnce(page: Note, enter: () => unknown) {
  const isWanted = newWish()
  const isKnown = await loading(isMarked(FLAGS[page], DAILY))
  if (!isWanted()) return
  if (isKnown) return void (await enter())
  gate.enter = enter
  EventNotice.instance().AddOnceNotice(EVENT_ENTER_GAME, gate, gate.pass)
  openPage(page)
}

/**
 * Opens the map as `open` does it. `closeSelf`: the way back out of the tower leads to the page beneath it. `isFirst` says
 * whether the child has yet to see the beginning, if the caller knows.
 */
export async function openDailyMap(open: (map: PageRequest) => Promise<boolean>, closeSelf = false, isFirst?: boolean) {
  const isWanted = newWish()
  const isPlay = isFirst ?? (await loading(isNewThere()))
  if (!isWanted()) return
  const isFit = CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.DAILY_EXERCISE)
  if (!isFit || !(await open(pageRequest('daily_map', { isPlay })))) return
  ofDevice.run.write(INTO_TOWER, closeSelf)
  mark(E_FLAG.DAILY_GUIDE, TOWER)
  SENSOR.RURIRE.游乐园_每日一练_进入地图({ entrance: '智慧城堡', park_time: `${clock.now()}` })
}

/** If nobody knows, the child has seen the beginning. */
const isNewThere = async () => !(await isMarked(`${E_FLAG.SUBJECT_VIDEO_START_}daily_map`, DAILY, true))
