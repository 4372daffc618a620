/*
 * Tells how many were bought and offers three ways out, which all report the button and close the
 * page through `leave`. Only the button for using the thing goes on from there and opens the pet's
 * home for that type.
 */
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { NibosMallControl } from '../../../model/mini_game/nibos_mall/NibosMallControl'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { sprite_buy_success_tip as layout } from '../../../ui/mini_game/nibos_mall/sprite_buy_success_tip'

/** Something was bought for the pet: the child can bring it there at once. */
export class sprite_buy_success_tip extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { selNum, spriteUrl, type }: Given<'sprite_buy_success_tip'>) {
    const control = NibosMallControl.getInstance()
    this.labBuyNumText.text = `恭喜获得   ${selNum}  个`
    this.imgShowSkin.skin = spriteUrl
    // Hands back the promise of `close`, so that the last button can wait for it before it opens
    // the pet's home. An empty type name is reported as undefined.
    const leave = (button_statue: string) => {
      const detail_type = control.getVirtualGoodsType(type) || undefined
      SENSOR.NIBOSMALL['青栗商城（学生端）-详情-二次确认']({ button_statue, detail_type })
      return this.close()
    }
    this.btnClose.on('click', this, () => leave('虚拟商品-关闭按钮'))
    this.btnNoAction.on('click', this, () => leave('虚拟商品-不用啦'))
    this.btnGoToUse.on('click', this, async () => {
      await leave('虚拟商品-去使用')
      control.openSpriteHome(type)
    })
  }
}
