import { toInt } from '../../common/convert'
import { ONE_SECOND_TICK } from '../../common/time'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'

/** Seconds before a lesson at which it opens, if the service doesn't say. */
const USUAL = 900

/** Ms before a lesson at which it opens. */
export function entryWindow(): number {
  const { advance_goclass_time: told } = CPlayerInfo.instance().getAppConfig()?.data?.module_config ?? {}
  return (toInt(told?.value) || USUAL) * ONE_SECOND_TICK
}
