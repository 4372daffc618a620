import { Page } from '../../../core/layout/page'
import { CGameInfo } from '../../../model/game/CGameInfo'
import type { MedalLevel } from '../../../model/game/medals'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { achievement_win as layout } from '../../../ui/mini_game/achievement/achievement_win'
import { asksAgain } from '../../asks_again'
import { closer, darken } from '../common_win/window'

/** Characters of a text that have room, and how many are left of a longer one. */
const ROOM = 14
const SHORT = 10
/** Where fewer than four levels begin, so that they stand in the middle. */
const STARTS = [0, 496, 343, 189]

/** A medal with all its levels. */
export class achievement_win extends Page(layout) {
  override setPageData(open: ParamRespOpenUI, { id }: { id: number }) {
    const { achievement } = CGameInfo.instance()
    if (asksAgain(this, open, () => achievement.reqAchievementItemData(id))) return
    const levels = achievement.getmAchievementItemData() as MedalLevel[]
    this.btnClose.on('click', this, closer(open, this.board, this.bg))
    this.itemList.x = STARTS[levels.length] || this.itemList.x
    this.itemList.array = levels.map(({ desc = '', iconUrl, medalExper }, i) => ({
      icon: iconUrl,
      lab: desc.length > ROOM ? `${desc.slice(0, SHORT)}...` : desc,
      lab2: `+${medalExper}`,
      point: { visible: i > 0 },
    }))
    this.labTitle.text = levels[0]?.achievementName ?? ''
    this.title.text = levels[0]?.achievementDesc ?? ''
    darken(this.bg)
  }
}
