import type { BagEntry } from '../qlSprite/records'

/** What an entry of the bag shows where the server leaves it out. */
const DEFAULTS = {
  isNew: 0,
  level: 0,
  count: 0,
  rurireItemId: 1,
  buyPrice: 0,
  clean: 0,
  hunger: 0,
  iconUrl: 'game_res/game_pack/page/renwu_pic_fudai.png',
  mood: 0,
  name: '道具',
  salePrice: 0,
  star: 0,
  weary: 0,
  wisdom: 0,
}

/** A thing as the backpack shows it. */
export type BagItem = typeof DEFAULTS & { type: number | undefined; description: string | undefined }

/** Mind the price's name: the server writes it so. */
export function bagItemOf({ bugPrice: buyPrice, ...entry }: BagEntry): BagItem {
  const given: Record<string, unknown> = { ...entry, buyPrice }
  const item = Object.entries(DEFAULTS).map(([field, value]) => [field, given[field] || value])
  const description = (entry.description as string) || entry.name
  return { ...(Object.fromEntries(item) as typeof DEFAULTS), type: entry.type, description }
}
