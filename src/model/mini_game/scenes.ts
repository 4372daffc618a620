import {
  E_DAY,
  propertyDay,
  propertyLowDay,
  propertyLowNight,
  propertyNight,
  propertySpirit,
} from '../../common/playground/playground'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'

/** When the playground's day begins and ends. */
const DAWN = 6
const DUSK = 18

/** Whether it is day or night in the playground. */
export function dayAt(now: Date): E_DAY {
  const at = (hour: number) => new Date(now).setHours(hour, 0, 0, 0)
  return now.getTime() > at(DAWN) && now.getTime() < at(DUSK) ? E_DAY.DAY : E_DAY.NIGHT
}

/** The device can draw moving scenes. */
export const isDeviceStrong = () => CPlayerInfo.instance().getMachinePerformance() > 0

/** Pictures of the playground's map that suit the hour and the device. */
export function sceneImages(day = CPlayerInfo.instance().getDayType()): string[] {
  const moving = { [E_DAY.DAY]: propertyDay, [E_DAY.NIGHT]: propertyNight }
  const still = { [E_DAY.DAY]: propertyLowDay, [E_DAY.NIGHT]: propertyLowNight }
  const scene = day === undefined ? [] : (isDeviceStrong() ? moving : still)[day]
  return [...scene, ...propertySpirit]
}
