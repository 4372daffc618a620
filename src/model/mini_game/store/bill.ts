import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofDevice } from '../../../core/session/of_device'
import { log } from '../../../core/tools/log'
import type { StoreItem } from './CSTORE'

/** Something that was bought in the star store. */
export interface BillRecord {
  storeItem: StoreItem
  count: number
  /** The child's stars when it came into the store. */
  star: number
}

/** So many are remembered. */
const MOST = 5

/** Device: what the child has bought since it came into the store. The key stays as it is stored, with the child's number. */
const key = () => `bill_list_${CPlayerInfo.instance().getUserId()}`

export const clearBill = () => save([])

/** Adds a purchase, and gives all that are remembered. */
export async function addToBill(record: BillRecord): Promise<BillRecord[]> {
  const before = await ofDevice.disk.read<BillRecord[]>(key())
  if (!before) log('没有缓存,需要新写入')
  const bill = [...(before ?? []), record].slice(-MOST)
  save(bill)
  return bill
}

/** What all of it cost. */
export const costOf = ({ count, storeItem }: BillRecord) => count * storeItem.buyPrice

function save(value: BillRecord[]) {
  ofDevice.disk.write(key(), value)
}
