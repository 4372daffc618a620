/*
 * Shows one face and one notice, picked by the kind that comes first in the params, with an
 * optional text as the second. Both buttons close the page in the same way. After the notice about
 * too little class time, closing also emits the reset event, on which big_live_sign loads its
 * lesson again and drops the chosen slot.
 */
import { E_NEW_EVENT } from '../../../common/events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import type { Node } from '../../../engine/node'
import { E_BIG_LIVE_SIGN_POPUP_TYPE } from '../../../model/main_ui/big_live'
import type { Given } from '../../../model/pages/all'
import { fitAgain } from '../../../runtime/keep_fitting'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { big_live_tixing_tips as layout } from '../../../ui/main_ui/live/sign_up'

const KIND = E_BIG_LIVE_SIGN_POPUP_TYPE

/** Tells what came of a step of the sign-up. */
export class big_live_tixing_tips extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, params: Given<'big_live_tixing_tips'>) {
    const [kind, data = ''] = params
    const shown: { [kind: number]: [face: Node, notice: Node] | undefined } = {
      [KIND.SIGN_IN_SUCC]: [this.img_biyan, this.box_succBm],
      [KIND.CHANGE_CLASS_INFO]: [this.img_jingya, this.txt_teacher],
      [KIND.CLASS_TIME_INSUFFICIENT]: [this.img_shangxin, this.box_wufaduihuankecheng],
      [KIND.PLEASE_CHOICE_STARTCLASS_TIME]: [this.img_shangxin, this.box_pleaseKktime],
      [KIND.PLEASE_CHOICE_STARTCLASS_CLASS]: [this.img_shangxin, this.box_qingxuanzenianji],
      [KIND.CLASSES_BEGIN_REGISTRATION_CLOSED]: [this.img_shangxin, this.box_jijiangshagnketingzhibaoming],
      [KIND.ZAN_WU_KECHENG]: [this.img_shangxin, this.box_zanwukecheng],
    }
    // Nodes are only turned on here, none are hidden; a kind that isn't in the table turns on
    // neither face nor notice.
    for (const node of shown[kind] ?? []) node.visible = true
    fitAgain(this.boxScale)
    // Both labels are filled whatever the kind, since the same text serves as a start time in one
    // and stands alone in the other. Without a text they get an empty one.
    this.labBmTime.text = `开课时间：${data}`
    this.txt_keshi.text = data
    const close = async () => {
      // The event waits for the close and is sent only if that succeeded, so the reload doesn't
      // start while this notice is still up.
      const isClosed = await this.close()
      // The sign-up begins anew.
      if (isClosed && kind === KIND.CLASS_TIME_INSUFFICIENT)
        EventNotice.instance().Emit(E_NEW_EVENT.EVENT_BIG_LIVE_ERROR_RESET)
    }
    for (const button of [this.btn_know, this.btn_close]) button.on('click', this, close)
  }
}
