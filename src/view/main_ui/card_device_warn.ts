/*
 * Keeps the result of a check without drawing anything from it; a tap on the detail button reports
 * the click and passes that same object to the check_detail page.
 */
import { SENSOR } from '../../core/analytics/sensor'
import { openPage } from '../../model/open_page'
import { card_device_warn as layout } from '../../ui/main_ui/card_device_warn'
import { Card } from './strip/Card'

/** Something that lessons need doesn't work; shows what. */
export class card_device_warn extends Card(layout) {
  private check: object = {}

  constructor() {
    super()
    this.btnDetail.on('click', this, this.onDetail)
  }

  async setData(_where: number, check: object): Promise<this> {
    this.check = check
    return this
  }

  clearData() {}

  private onDetail() {
    SENSOR.STUDENT['首页设备检测不通过卡片-点击详情']({})
    openPage('check_detail', this.check)
  }
}
