import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { terrok } from '../../terrok/terrok'
import { keptOnDisk } from '../kept_on_disk'

/** The highest level that the child has played, and most right answers there. */
export interface Best {
  maxLevel: number
  currentScore: number
}

/** Other games have their own fields in it. */
interface Kept {
  cal?: Best
}

const key = () => `pkGame_progress_${CPlayerInfo.instance().getUserInfo()?.data?.id}`

export const keptBest = async () => (await keptOnDisk<Kept>(key()))?.cal

/** Notes the end of a match if the child did better than ever. */
export async function noteBest(maxLevel: number, currentScore: number) {
  // The device doesn't tell a missing record from one that it couldn't read, and the other games' shouldn't be lost.
  const kept = (await keptOnDisk<Kept>(key())) ?? (await keptOnDisk<Kept>(key()))
  const best = kept?.cal
  if (best && (maxLevel < best.maxLevel || (maxLevel === best.maxLevel && currentScore <= best.currentScore))) return
  await terrok.saveJsonDataToHardDisk({ key: key(), value: { ...kept, cal: { maxLevel, currentScore } } })
}
