import { Page } from '../../../core/layout/page'
import type { MedalLevel } from '../../../model/mini_game/achievement/medals'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { achievement_win as layout } from '../../../ui/mini_game/achievement/achievement_win'
import { asksAgain } from '../../asks_again'
import { closer, darken } from '../common_win/window'

/** Characters of a text that have room, and how many are left of a longer one. */
const ROOM = 14
const SHORT = 10
/** Most medals have three levels or fewer, which have room to be larger. */
const FEW = 3
const LARGER = 1.28
const LARGER_TOP = 228

/** A medal with all its levels. */
export class achievement_win extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(open: ParamRespOpenUI, { id }: Given<'achievement_win'>) {
    const { achievement } = CGameInfo.instance()
    if (asksAgain(this, open, () => achievement.reqAchievementItemData(id))) return
    const levels = achievement.getmAchievementItemData() as MedalLevel[]
    this.btnClose.on('click', this, closer(this, this.board, this.bg))
    if (levels.length && levels.length <= FEW) {
      const { itemList, board } = this
      itemList.width = levels.length * itemList.pitch
      itemList.scale(LARGER)
      itemList.pos((board.width - itemList.width * LARGER) / 2, LARGER_TOP)
    }
    this.itemList.array = levels.map(({ desc = '', iconUrl, medalExper }, i) => ({
      icon: iconUrl,
      lab: desc.length > ROOM ? `${desc.slice(0, SHORT)}...` : desc,
      lab2: `+${medalExper}`,
      point: { visible: i > 0 },
      zuo: { visible: i > 0 },
    }))
    this.labTitle.text = levels[0]?.achievementName ?? ''
    this.title.text = levels[0]?.achievementDesc ?? ''
    darken(this.bg)
  }
}
