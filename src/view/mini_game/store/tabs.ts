import { E_ITEM_TYPE } from '../../../model/mini_game/store/CSTORE'

/** What can be looked for on each shelf; a thing's `subType` is its place here, and the first has all. */
export const kinds: Partial<Record<E_ITEM_TYPE, readonly string[]>> = {
  [E_ITEM_TYPE.FOOD]: ['全部', '水果', '饮料', '蔬菜', '美食'],
  [E_ITEM_TYPE.CLEAN]: ['全部', '香皂', '沐浴露', '浴巾'],
  [E_ITEM_TYPE.COURSE]: ['全部', '录播课', '直播'],
  [E_ITEM_TYPE.MUSIC]: ['全部', '思维', '常识', '习惯', '科普', '艺术', '情感', '启智'],
  [E_ITEM_TYPE.DRESS]: ['全部', '头', '脸', '手', '身体'],
}

/** A name that is too long for its place is cut. */
export function shortened(name: string | null | undefined, longest: number, kept: number, end: string) {
  const letters = [...(name ?? '')]
  return letters.length > longest ? `${letters.slice(0, kept).join('')}${end}` : letters.join('')
}
