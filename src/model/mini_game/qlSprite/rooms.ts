import { pageRequest } from '../../pages/all'
import { isDeviceStrong } from '../scenes'
import { bedPictures, mealPictures, washLowPictures, washPictures } from './pictures'
import { PROP_TYPE } from './records'

export const PET_MODEL = 'mini_game.qlSprite'

/** The pet's rooms beside its home. */
const rooms = {
  eatMode: { pictures: mealPictures, prop: PROP_TYPE.FOOT },
  cleanMode: { pictures: washPictures, prop: PROP_TYPE.CLEAN },
  /** The bath for slow devices. */
  cleanMode_low: { pictures: washLowPictures, prop: PROP_TYPE.CLEAN },
  sleepMode: { pictures: bedPictures, prop: PROP_TYPE.FOOT },
}
export type Room = keyof typeof rooms

/** What opens a room. `from` is where the way back leads to, if that isn't the pet's home. */
export function roomPage(page: Room, from?: unknown) {
  const { pictures, prop } = rooms[page]
  return pageRequest(page, from === undefined ? [prop] : [prop, from], { image: pictures() })
}

/** Where this device washes the pet. */
export const washRoom = (): Room => (isDeviceStrong() ? 'cleanMode' : 'cleanMode_low')
