/*
 * Shows one task with its progress, rewards and remaining time, and leads to the place where it is
 * done. The button first closes this page and then announces the task's event to whoever listens.
 * Remaining time is worked out once on showing and then each second if the task has a limit; when
 * it runs out, the button disappears while the page is open.
 */
import { clock } from '../../../clock/clock'
import { EVENT_SPIRIT_TASK_GO, EVENT_TASK_GO } from '../../../common/playground/game_events'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { getNowTime } from '../../../core/tools/now'
import { getIsOpenSpriteHome } from '../../../core/tools/pages'
import { listOf } from '../../../model/answers'
import { TASK_REWARD_STATE } from '../../../model/mini_game/task/CTASK'
import { type BoardTask, shareOf } from '../../../model/mini_game/task/task_board'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { game_task_win as layout } from '../../../ui/mini_game/task/game_task_win'
import { closer, darken } from '../common_win/window'

const DAY = 86_400
const HOUR = 3600
const NO_ICON = 'game_res/game_task/page/renwu_icon_yuxi.png'

/** One task, and the way to where it is done. */
export class game_task_win extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, params: Given<'game_task_win'>) {
    const task = params
    const close = closer(this, this.all, this.bg)
    this.btnClose.on('click', this, close)
    this.btnTask.on('click', this, async () => {
      playPkBtnSound()
      // The home is asked about only for events that begin with the pet's prefix; if it is closed,
      // the page stays open and nothing is announced.
      if (task.event?.startsWith('sprite.') && !isPetHome()) return
      // Events go out after the page has closed, and not at all if closing comes back false.
      if (!(await close())) return
      for (const event of [EVENT_TASK_GO, EVENT_SPIRIT_TASK_GO]) EventNotice.instance().Emit(event, task.event)
    })
    this.show(task)
    darken(this.bg)
  }

  private show(task: BoardTask) {
    const { state, progressCurrent, progressCount, limit, iconUrl, dec, rewards } = task
    this.labCurrent.text = `${progressCurrent}/${progressCount}`
    // Scales the width that the bar has now, so this may run only once per page: a second run at a
    // share of 0.5 would leave a quarter.
    this.progress.width *= shareOf(task)
    this.progress.visible = shareOf(task) > 0
    this.btnTask.visible = state === TASK_REWARD_STATE.UNFINISHED
    // Has to come after the button is set by state, since an expired task hides it again.
    this.showTime(limit)
    if (limit) clock.loop(1000, this, () => this.showTime(limit))
    this.taskIcon.skin = iconUrl || NO_ICON
    this.taskDes.text = dec ?? ''
    const given = listOf(rewards)
    this.rewardList.array = given.map(({ itemIcon, itemValue }) => ({
      icon: itemIcon,
      labStart: `${itemValue}`,
    }))
    // Two rewards give 2 × 270 − 30 = 510; an empty list is measured as one, 240.
    this.rewardList.width = Math.max(1, given.length) * 270 - 30
    this.rewardList.x = (this.all.width - this.rewardList.width) / 2
  }

  /** What is done after the end counts for nothing, so nothing leads there any more. */
  private showTime(limit = 0) {
    // Limit and clock are compared in seconds. With 90,000 left it shows 1 day and 1 hour, as 3600
    // remain after the day. Hours are rounded up, so the last minutes still read 1, and just under
    // two days reads 1 day and 24 hours. Without a limit the other label is shown with the text it
    // already has.
    const left = limit - getNowTime().getTime() / 1000
    this.textBox.visible = !!limit && left > 0
    this.labNoTime.visible = !this.textBox.visible
    if (this.textBox.visible) {
      this.labDay.text = `${Math.floor(left / DAY)}`
      this.labHours.text = `${Math.ceil((left % DAY) / HOUR)}`
    } else if (limit) {
      this.labNoTime.text = '时间已经到啦，下次再来吧'
      this.btnTask.visible = false
    }
  }
}

/** Parents can close the pet's home; the child is told then. */
function isPetHome(): boolean {
  const isOpen = getIsOpenSpriteHome()
  const userId = CPlayerInfo.instance().getPlayerInfo().id
  // Reported on each try, whether the home is open or closed.
  SENSOR.RURIRE.游乐园_打开精灵之家({ entrance: '任务', switchStatus: isOpen ? '开' : '关', userId })
  return isOpen
}
