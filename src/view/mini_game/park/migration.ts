import { ONE_DAY_TICK } from '../../../common/time'
import { isNotedToday, setLocalStorage } from '../../../core/session/noted_today'
import { getNowTime } from '../../../core/tools/now'
import { openVersion } from '../../../model/mini_game/openers/park'
import type { qlInfo } from '../../../model/mini_game/qlSprite/qlInfo'
import { newWish } from '../../../model/while_here'

/** For so long the child is told once a day. */
const NEWS = 7 * ONE_DAY_TICK
const TOLD = 'pop'

/** Tells what became of the pet's old things: at once if it has just moved here, else once a day in the first week. */
export async function tellOfMove(pet: qlInfo, isNew: boolean) {
  const isWanted = newWish()
  const { data } = await pet.migrateLog()
  if (!data || (!isNew && !(await isDue(pet.getMigrateTime()))) || !isWanted()) return
  setLocalStorage(TOLD)
  openVersion(data, isNew)
}

async function isDue(moved: number | undefined): Promise<boolean> {
  if (!moved || getNowTime().getTime() - moved * 1000 >= NEWS) return false
  return !(await isNotedToday(TOLD))
}
