/*
 * Shows the levels that the child has reached one at a time, each with its rewards, and closes
 * after the last. The messages are read from the model once, when the page gets its data, and the
 * button moves an index through them. A message is reported as read when its level comes on show,
 * so leaving early keeps the later ones unread.
 */
import { E_MESSAGE } from '../../../common/playground/arena'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { Page } from '../../../core/layout/page'
import { sayAlone } from '../../../core/sound/say_alone'
import { debug } from '../../../core/tools/log'
import { sound } from '../../../engine/sound/sound'
import { listOf } from '../../../model/answers'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { achievement_reward as layout } from '../../../ui/mini_game/achievement/achievement_reward'
import { closer } from '../common_win/window'
import { reportMedals, turnRays } from './report'

interface LevelUp {
  level?: number
  items?: { iconUrl: string; itemValue: number }[] | null
}

/** What the child gets for each level that it has reached. */
export class achievement_reward extends Page(layout) {
  override readonly ready = 'never'
  private currentIndex = 0

  override setPageData() {
    const levels = CGameInfo.instance().achievement.getmAchimentRewardMessage() ?? []
    const close = closer(this, this.all, this.bg)
    turnRays(this.light)
    const show = () => {
      const { id, message } = levels[this.currentIndex]
      // A message without a body still gives a page: level 0 and no rewards, which hides the list
      // below.
      const { level = 0, items: given } = (message ?? {}) as LevelUp
      const items = listOf(given)
      this.level.text = `${level}`
      this.rewardList.array = items.map(({ iconUrl, itemValue }) => ({
        icon: iconUrl,
        labStart: `${itemValue}`,
      }))
      this.rewardList.visible = items.length > 0
      // Each item takes 220, less the gap of 30 after the last one. Three items are 630 wide and
      // start at 600 - 315 = 285, so the row stays centred on 600. With no items the width would
      // be -30, but the list is hidden then.
      this.rewardList.width = items.length * 220 - 30
      this.rewardList.x = 600 - this.rewardList.width / 2
      // Nothing waits for this request. If it fails, that is only logged and the child can go on.
      CGameInfo.instance().achievement.reqReadMessage(id, E_MESSAGE.ACHIEVEMENT_LEVEL_UP).catch(debug)
      sayAlone('game_res/achievement/music/achi_reward.wav')
      reportMedals(EVENT_KEY.ACHIEVE_GIFT, { achieve_lv: level })
    }
    this.btnTake.on('click', this, () => {
      // The index moves before it is compared. With two levels the first tap makes it 1 and shows
      // the second level; the next makes it 2 and closes.
      if (++this.currentIndex >= levels.length) return void close()
      this.all.openSelf()
      show()
    })
    // After a restart nobody knows them. Those that weren't shown are asked for with the next visit.
    if (levels.length) show()
    else close()
  }

  override onPageClose() {
    sound.stopEffects()
  }
}
