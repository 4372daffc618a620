import { SENSOR } from '../../core/analytics/sensor'
import { openPage } from '../../model/open_page'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { card_device_warn as layout } from '../../ui/main_ui/card_device_warn'
import { Card } from './strip/Card'

const DETAILS = {
  model: 'new_main',
  page: 'check_detail',
  type: E_UI_TYPE.TIPS,
  atlas: ['pages/new_main/dialog.atlas'],
}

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
    openPage({ ...DETAILS, params: this.check })
  }
}
