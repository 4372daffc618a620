import { settings } from '../../../../common/settings'
import { SENSOR } from '../../../../core/analytics/sensor'
import { wholeAddress } from '../../../../core/tools/whole_address'
import { openAddress } from '../../../../model/open_address'

/** Shows the parents where they book the holiday class. */
export function openHolidayClass(entrance: string) {
  // A deployment may keep that page beside the client.
  openAddress(wholeAddress(settings.applyUrl))
  SENSOR.RURIRE.游乐园_点击寒假班卡片({ entrance })
}
