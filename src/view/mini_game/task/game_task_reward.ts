/*
 * Lists the rewards of one finished task and asks the server for them when the button is pressed.
 * Success or failure, the board is then told to load its tasks again and the page closes; only a
 * success is counted in the statistics. Where the page was opened from, the list or the plan,
 * changes nothing but the event that is reported.
 */
import { EVENT_UPDATE_TASK } from '../../../common/playground/game_events'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { log } from '../../../core/tools/log'
import { listOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { DATA_TYPE } from '../../../model/mini_game/task/CTASK'
import { type BoardTask, TENTER_TYPE } from '../../../model/mini_game/task/task_board'
import type { Given } from '../../../model/pages/all'
import { tellUnpaid } from '../../../model/pay'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { game_task_reward as layout } from '../../../ui/mini_game/task/game_task_reward'
import { closer } from '../common_win/window'

/** The child takes what a finished task brings. */
export class game_task_reward extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, params: Given<'game_task_reward'>) {
    const [task, enter] = params
    const close = closer(this, this.all, this.bg)
    const rewards = listOf(task.rewards)
    this.rewardList.array = rewards.map(({ itemIcon, itemName, itemValue }) => ({
      icon: itemIcon,
      labStart: `${itemName}×${itemValue}`,
    }))
    // Each reward takes 246, and the gap of 36 after the last is cut off: three give 702. An empty
    // list is measured as one, 210, so the width does not turn negative. The position below
    // centres the list and needs this width first.
    this.rewardList.width = Math.max(1, rewards.length) * 246 - 36
    this.rewardList.x = (this.all.width - this.rewardList.width) / 2
    this.btnReward.on('click', this, async () => {
      playPkBtnSound()
      // Disabled before the request goes out, so a second press does not ask again. It is not
      // enabled afterwards, as the page closes either way.
      this.btnReward.disabled = true
      // Both outcomes become a boolean, so a refusal does not throw and the steps below still run.
      const isTaken = await loading(CGameInfo.instance().task.reqTakeReward(task.id)).then(
        () => true,
        (error) => {
          tellUnpaid(error)
          log('领取失败!')
          return false
        },
      )
      // Without an answer it may have been taken, too: the board asks.
      EventNotice.instance().Emit(EVENT_UPDATE_TASK)
      if (isTaken) report(task, enter)
      close()
    })
  }
}

/**
 * Sends two or three events: one for where it was taken, one more for a daily task, and one with
 * the task's own event. A daily task taken from the plan sends GET_PLANREWARD, GET_DAYLYREWARD and
 * GETTASKREWARD.
 */
function report({ taskType, event }: BoardTask, enter: TENTER_TYPE) {
  const { GET_TASKREWARD, GET_PLANREWARD, GETTASKREWARD } = EVENT_KEY
  CDataStatistics.reqAddDoc({ eventKey: enter === TENTER_TYPE.PLAN ? GET_PLANREWARD : GET_TASKREWARD })
  if (taskType === DATA_TYPE.dailyTask) CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.GET_DAYLYREWARD })
  CDataStatistics.reqAddDoc({ eventKey: GETTASKREWARD, reqObj: { getTaskID: event } })
}
