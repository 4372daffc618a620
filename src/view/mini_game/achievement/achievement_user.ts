/*
 * Shows the child's level, experience, rank and the rewards of the next level. The data is
 * requested through asksAgain first; while that returns true, setPageData stops there, and the
 * nodes are filled from the model only in a run that gets past it.
 */
import { Page } from '../../../core/layout/page'
import { listOf } from '../../../model/answers'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { achievement_user as layout } from '../../../ui/mini_game/achievement/achievement_user'
import { asksAgain } from '../../asks_again'
import { closer, darken } from '../common_win/window'

/** The child's level. After the last one the bar is full, and nothing more is promised. */
export class achievement_user extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(open: ParamRespOpenUI) {
    const { achievement } = CGameInfo.instance()
    if (asksAgain(this, open, () => achievement.reqAchievementUserData())) return
    const { level, exper = 0, ranking, nextLevel } = achievement.getmAchievementUserData()!
    // The bar's width in the layout counts as half of the full one. It has to be read before the
    // share is applied below.
    const whole = this.progress.width * 2
    const items = listOf(nextLevel?.items)
    this.btnClose.on('click', this, closer(this, this.board, this.bg))
    this.level.text = `${level}`
    this.schedule.text = nextLevel?.exper ? `${exper}/${nextLevel.exper}` : `${exper}`
    // 50 of 200 gives 0.25; more than the goal is held at 1.
    const share = nextLevel?.exper ? Math.min(1, exper / nextLevel.exper) : 1
    this.progress.width = whole * share
    this.progress.visible = share > 0
    this.labRank.text = `成就排名:${ranking ?? '暂无排名'}`
    this.labNext.visible = items.length > 0
    this.rewardList.array = items.map(({ itemIcon, itemValue }) => ({ itemIcon, num: `x${itemValue}` }))
    // Two rewards are 425 wide and start at 387.5, centred on 600. With none, the width is that of
    // one, 190, and not negative.
    this.rewardList.width = Math.max(1, items.length) * 235 - 45
    this.rewardList.x = 600 - this.rewardList.width / 2
    darken(this.bg)
  }
}
