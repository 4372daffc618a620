import { Page } from '../../../core/layout/page'
import { openHostPage } from '../../../model/host_page'
import { openPlayGround } from '../../../model/mini_game/openers/park'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { version_update as layout } from '../../../ui/mini_game/common_win/version_update'
import { closer, darken } from './window'

/** Stands before the playground while there is a newer one: the host brings it, or the child goes in all the same. */
export class version_update extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, text: Given<'version_update'>) {
    if (typeof text === 'string') this.labText.text = text
    const close = closer(this, this.board, this.bg)
    for (const node of [this.btnClose, this.bg])
      node.on('click', this, async () => {
        if (await close()) openPlayGround(false)
      })
    this.btnConfirm.on('click', this, () => {
      close()
      openHostPage('close_app', {})
    })
    darken(this.bg)
  }
}
