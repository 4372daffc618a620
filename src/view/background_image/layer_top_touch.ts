import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { layer_top_touch as layout } from '../../ui/background_image/layer_top_touch'

/** A clear sheet over everything: it takes the next tap, says so and goes. Hints that float above a page close by it. */
export class layer_top_touch extends Page(layout) {
  override readonly ready = 'never'
  private mEventCallback = ''
  private mTag: unknown

  override setPageData(_response: ParamRespOpenUI, { eventCallBack = '', tag }: Given<'layer_top_touch'>) {
    this.mEventCallback = eventCallBack
    this.mTag = tag
    this.imgTouch.on('click', this, this.leave)
  }

  private leave() {
    if (this.mEventCallback) EventNotice.instance().Emit(this.mEventCallback, this.mTag)
    this.close()
  }
}
