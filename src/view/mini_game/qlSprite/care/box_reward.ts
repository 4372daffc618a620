import { Page } from '../../../../core/layout/page'
import { debug } from '../../../../core/tools/log'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import { storedBoxes } from '../../../../model/mini_game/qlSprite/BoxStore'
import type { Given } from '../../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { box_reward as layout } from '../../../../ui/mini_game/qlSprite/care/box_reward'
import { closer } from '../../common_win/window'

/** Shows what is in one of the seedling's boxes, and takes it. */
export class box_reward extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, { boxId }: Given<'box_reward'>) {
    const { getQlInfo: pet } = CGameInfo.instance()
    const close = closer(this, this.board, this.bg)
    this.btnSure.once('click', this, () => {
      // The seedling hears what became of it; if nobody took it, it shows the box again.
      pet.getBoxReward(boxId).catch(debug)
      close()
    })
    this.showAmount(boxId)
  }

  private async showAmount(boxId: number) {
    const kept = await this.still(storedBoxes())
    const last = CGameInfo.instance().getQlInfo.getQl10Info()?.data?.rewards
    const { items } = kept?.IdAry.find((box) => box.boxId === boxId) ?? last ?? {}
    this.fcScore.value = items?.[0]?.itemValue ?? 0
  }
}
