import { E_RESOLUTION_TYPE, E_UI_TYPE, type ParamReqOpenUI } from '../../terrok/ui/open_request'
import { isDeviceStrong } from '../game/scenes'
import { bedPictures, mealPictures, washLowPictures, washPictures } from './pictures'
import { PROP_TYPE } from './records'

export const PET_MODEL = 'mini_game.qlSprite'

/** The pet's rooms beside its home. */
const rooms = {
  eatMode: { atlas: 'ql_sprite/eat.atlas', pictures: mealPictures, prop: PROP_TYPE.FOOT },
  cleanMode: { atlas: 'ql_sprite/clear.atlas', pictures: washPictures, prop: PROP_TYPE.CLEAN },
  /** The bath for slow devices. */
  cleanMode_low: { atlas: 'ql_sprite/clear.atlas', pictures: washLowPictures, prop: PROP_TYPE.CLEAN },
  sleepMode: { atlas: 'ql_sprite/sleep.atlas', pictures: bedPictures, prop: PROP_TYPE.FOOT },
}
export type Room = keyof typeof rooms

/** What opens a room. `from` is where the way back leads to, if that isn't the pet's home. */
export function roomPage(page: Room, from?: unknown): ParamReqOpenUI {
  const { atlas, pictures, prop } = rooms[page]
  return {
    model: PET_MODEL,
    page,
    type: E_UI_TYPE.LAYER_2,
    resolution: E_RESOLUTION_TYPE.RATIO_PAD,
    playTrans: true,
    atlas: [atlas, 'ql_sprite/public.atlas'],
    image: pictures(),
    params: from === undefined ? [prop] : [prop, from],
  }
}

/** Where this device washes the pet. */
export const washRoom = (): Room => (isDeviceStrong() ? 'cleanMode' : 'cleanMode_low')
