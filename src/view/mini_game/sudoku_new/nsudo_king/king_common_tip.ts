/*
 * Shows the labels and the picture that belong to `openType`, and a code whose link comes from the
 * server. Without a known type only the close button is set up.
 */
import { E_SUDO_TIPE_TYPE } from '../../../../common/playground/tournament'
import { SENSOR } from '../../../../core/analytics/sensor'
import { Page } from '../../../../core/layout/page'
import { log } from '../../../../core/tools/log'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import type { Given } from '../../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { king_common_tip as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/king_common_tip'
import { closer } from '../../common_win/window'

const { CROSS, RULE, VOTE } = E_SUDO_TIPE_TYPE

/**
 * `qrType` goes to the server with the request for the code; `shown` names nodes of the layout, so
 * a renamed node must be renamed here too.
 */
const KINDS = {
  [CROSS]: { qrType: 'home', shown: ['labCross', 'labCrossValue', 'imgLian'] },
  [VOTE]: { qrType: 'popularity', shown: ['labVote', 'labVoteValue', 'imgVote'] },
  [RULE]: { qrType: 'home', shown: ['labRule', 'labRuleValue', 'imgLian'] },
} as const

/** A code that parents read with their phones: for hints, a vote or the rules. */
export class king_common_tip extends Page(layout) {
  override setPageData(open: ParamRespOpenUI, { openType, voteType }: Given<'king_common_tip'>) {
    this.btnClose.on('click', this, closer(this, this.board, this.bg))
    const kind = openType && KINDS[openType]
    if (kind) {
      if (openType === VOTE) SENSOR.RURIRE.游乐园_投票弹窗展示({ entrance: voteType })
      for (const name of kind.shown) this[name].visible = true
      // Not awaited: the texts stand there while the code is still on its way, and if it fails,
      // that is logged and they stay.
      this.showCode(open, kind.qrType).catch(log)
      if (openType === RULE) SENSOR.RURIRE.游乐园_查看活动规则({})
    }
  }

  private async showCode(open: ParamRespOpenUI, qrType: 'home' | 'popularity') {
    const { respData } = await this.still(CGameInfo.instance().getSudoKingProto.reqKingVoteQrCode(qrType))
    this.imgQr.skin = await this.still(open.loadURLImage(respData.link))
  }
}
