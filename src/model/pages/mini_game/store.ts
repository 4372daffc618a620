import { opens } from '../../../core/layout/opens'
import type { enterType } from '../../mini_game/qlSprite/care'
import type { BillRecord } from '../../mini_game/store/bill'
import type { E_ITEM_TYPE, StoreItem } from '../../mini_game/store/CSTORE'
import { windowOf } from './files'

const store = windowOf('store', 'game_res/store/page.atlas')

/** The star store. */
export const store_pages = {
  /** Takes the shelf to begin with; without one it is the playground's own. */
  store_mian: opens<E_ITEM_TYPE | enterType | undefined>(store),
  /** A thing, the child's stars, and how many things it wants. */
  store_details: opens<[thing: StoreItem, stars: number, count?: number]>(store),
  store_succeed: opens<{ data: StoreItem; num: number }>(store),
  store_failed: opens(store),
  store_bill: opens<BillRecord[] | undefined>(store),
}
