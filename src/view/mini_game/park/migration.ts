import { ONE_DAY_TICK } from '../../../common/time'
import { ofChild } from '../../../core/session/of_child'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { getNowTime } from '../../../core/tools/now'
import { openVersion } from '../../../model/game/openers/park'
import type { qlInfo } from '../../../model/pet/qlInfo'
import { newWish } from '../../../model/while_here'

/** For so long the child is told once a day. */
const NEWS = 7 * ONE_DAY_TICK

/** Tells what became of the pet's old things: at once if it has just moved here, else once a day in the first week. */
export async function tellOfMove(pet: qlInfo, isNew: boolean) {
  const isWanted = newWish()
  const { data } = await pet.migrateLog()
  if (!data || (!isNew && !(await isDue(pet.getMigrateTime()))) || !isWanted()) return
  ofChild.disk.write(today(), true)
  openVersion(data, isNew)
}

async function isDue(moved: number | undefined): Promise<boolean> {
  if (!moved || getNowTime().getTime() - moved * 1000 >= NEWS) return false
  return !(await ofChild.disk.read(today()))
}

/** The child was told on that day. */
const today = () => `${new CTimeTool().getYearDateString('横线')}_pop`
