/*
 * Shows the child's badge, rank and credit from the entry it is opened with; it asks the server
 * for nothing itself. The button to the ranking closes this page first and opens the list if that
 * succeeded.
 */
import { Page } from '../../../core/layout/page'
import { badgeOf } from '../../../model/mini_game/upgrade/badges'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { upgrade_reward as layout } from '../../../ui/mini_game/upgrade/upgrade_reward'
import { closer, darken } from '../common_win/window'

/** Where the child stands in the challenge. */
export class upgrade_reward extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, { my }: Given<'upgrade_reward'>) {
    const close = closer(this, this.board, this.bg)
    for (const node of [this.btnClose, this.bg]) node.on('click', this, close)
    this.btnList.on('click', this, async () => {
      if (await close()) openPage('upgrade_list')
    })
    // Without an entry the rank stays blank, the sign for no rank appears and the credit reads 0.
    const { rank, credit } = my ?? {}
    this.myIcon.skin = badgeOf(credit)
    this.fcRank.text = `${rank ?? ''}`
    this.none.visible = !rank
    this.rewardFc.text = `${credit ?? 0}`
    darken(this.bg)
  }
}
