import { settings } from '../../../../common/settings'
import { SENSOR } from '../../../../core/analytics/sensor'
import { COpenPage } from '../../../../model/home/openers/COpenPage'

/** Shows the parents where they book the holiday class. */
export function openHolidayClass(entrance: string) {
  COpenPage.openLinkView(settings.applyUrl, 1)
  SENSOR.RURIRE.游乐园_点击寒假班卡片({ entrance })
}
