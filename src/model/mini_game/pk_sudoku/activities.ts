import { getNowTime } from '../../../core/tools/now'
import { listOf } from '../../answers'
import type { ArenaActivity } from '../upgrade/Challenge'

/** An activity by its code; of several the last one counts. There is none in an answer that is no list. */
export const findActivity = (list: readonly ArenaActivity[] | null | undefined, code: string) =>
  listOf(list)
    .filter((activity) => activity?.code === code)
    .pop()

/** Whether an activity runs at this moment. */
export function isUnderWay(list: readonly ArenaActivity[] | null | undefined, code: string): boolean {
  const now = getNowTime().getTime()
  const activity = findActivity(list, code)
  return !!activity && activity.startAt * 1000 < now && now < activity.endAt * 1000
}
