import { clock } from '../../clock/clock'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { E_FLAG, E_FLAG_SUBJECT } from '../../common/playground/arena'
import { E_DAILY_EVENT } from '../../common/playground/exercise'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import type { PageRequest } from '../../core/layout/opens'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ofDevice } from '../../core/session/of_device'
import { debug } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { CGameInfo } from '../game/CGameInfo'
import { isMarked, mark } from '../game/marks'
import { loading } from '../loading'
import { openPage } from '../open_page'
import { pageRequest } from '../pages/all'
import { newWish } from '../while_here'

const { DAILY, TOWER } = E_FLAG_SUBJECT
const { EVENT_ENTER_GAME, INTO_TOWER } = E_DAILY_EVENT

/** What children are told once, by the grade of their evaluation. */
type Note = 'select_evaluation' | 'low_evaluation'
const NOTES: Record<string, { page: Note; flag: string }> = {
  null: { page: 'select_evaluation', flag: E_FLAG.EVA_WIN_SHOW },
  1: { page: 'low_evaluation', flag: E_FLAG.LOW_LEVEL },
}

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
  if (!CPlayerInfo.instance().getStudentPayStatus())
    return void openPage('common_win', '每日一练还没开启，先去预约课程吧。')
  try {
    const isWanted = newWish()
    const page = await loading(newNote())
    if (!isWanted()) return
    if (page) tell(page, enter)
    else await enter()
  } catch (error) {
    debug(error)
    onShowTips('您的网络好像有问题')
  }
}

/** What this child should be told, if it wasn't yet. */
async function newNote(): Promise<Note | undefined> {
  const { dailyInfo } = CGameInfo.instance()
  await dailyInfo.reqUserEva()
  const { grade } = dailyInfo.getUserEvaStep()!
  const note = NOTES[`${grade}`]
  return note && !(await isMarked(note.flag, DAILY)) ? note.page : undefined
}

function tell(page: Note, enter: () => unknown) {
  gate.enter = enter
  EventNotice.instance().AddOnceNotice(EVENT_ENTER_GAME, gate, gate.pass)
  openPage(page)
}

/** Opens the map as `open` does it. `closeSelf`: the way back out of the tower leads to the page beneath it. */
export async function openDailyMap(open: (map: PageRequest) => Promise<boolean>, closeSelf = false) {
  const isWanted = newWish()
  // If nobody knows, the child has seen the beginning.
  const isPlay = !(await loading(isMarked(`${E_FLAG.SUBJECT_VIDEO_START_}daily_map`, DAILY, true)))
  if (!isWanted()) return
  const isFit = CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.DAILY_EXERCISE)
  if (!isFit || !(await open(pageRequest('daily_map', { isPlay })))) return
  ofDevice.run.write(INTO_TOWER, closeSelf)
  mark(E_FLAG.DAILY_GUIDE, TOWER)
  SENSOR.RURIRE.游乐园_每日一练_进入地图({ entrance: '智慧城堡', park_time: `${clock.now()}` })
}
