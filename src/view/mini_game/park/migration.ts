import { ONE_DAY_TICK } from '../../../common/time'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { getNowTime } from '../../../core/tools/now'
import { openVersion } from '../../../model/game/openers/park'
import type { qlInfo } from '../../../model/pet/qlInfo'
import { newWish } from '../../../model/while_here'
import { terrok } from '../../../terrok/terrok'

/** For so long the child is told once a day. */
const NEWS = 7 * ONE_DAY_TICK

/** Tells what became of the pet's old things: at once if it has just moved here, else once a day in the first week. */
export async function tellOfMove(pet: qlInfo, isNew: boolean) {
  const isWanted = newWish()
  const { data } = await pet.migrateLog()
  if (!data || (!isNew && !(await isDue(pet.getMigrateTime()))) || !isWanted()) return
  terrok.saveJsonDataToHardDisk({ key: today(), value: true })
  openVersion(data, isNew)
}

async function isDue(moved: number | undefined): Promise<boolean> {
  if (!moved || getNowTime().getTime() - moved * 1000 >= NEWS) return false
  const told = await terrok.loadJsonDataFromHardDisk({ key: today() }).catch(() => undefined)
  return !told?.value
}

/** Device: the child was told on that day. */
const today = () => `${new CTimeTool().getYearDateString('横线')}_pop`
