import { E_OPEN_TYPE } from '../../common/app'

/** When the pet's home is open; parents set it. */
export interface SpriteHomeRule {
  openType: E_OPEN_TYPE
  /** Weekdays from 1, Monday, to 7, and hours as "HH:MM"; first and last count. */
  openConfig?: { week?: [number, number]; time?: [string, string] } | null
}

/** Whether the rule opens the home at a moment, in the device's time zone. */
export function isSpriteHomeOpen({ openType, openConfig }: SpriteHomeRule, now: Date): boolean {
  if (openType === E_OPEN_TYPE.ALL) return true
  const { week, time } = openConfig ?? {}
  if (openType === E_OPEN_TYPE.CLOSE || !week || !time) return false
  const day = now.getDay() || 7
  const [opens, closes] = time.map((text) => todayAt(now, text))
  return day >= week[0] && day <= week[1] && now.getTime() >= opens && now.getTime() <= closes
}

function todayAt(now: Date, time: string): number {
  const [hours, minutes] = time.split(':').map(Number)
  return new Date(now).setHours(hours, minutes, 0, 0)
}
