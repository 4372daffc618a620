import {
  E_DAY,
  propertyDay,
  propertyLowDay,
  propertyLowNight,
  propertyNight,
  propertySpirit,
} from '../../common/playground'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { E_RESOLUTION_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import { openPage } from '../open_page'
import { CGameInfo } from './CGameInfo'

/** From this level on the pet lives in its home; before, it is a seedling. */
const GROWN = 4

/** The device can draw moving scenes. */
export const isDeviceStrong = () => CPlayerInfo.instance().getMachinePerformance() > 0

/** Pictures of the playground's scenes that suit the hour and the device. */
export function sceneImages(): string[] {
  const moving = { [E_DAY.DAY]: propertyDay, [E_DAY.NIGHT]: propertyNight }
  const still = { [E_DAY.DAY]: propertyLowDay, [E_DAY.NIGHT]: propertyLowNight }
  const day = CPlayerInfo.instance().getDayType()
  const scene = day === undefined ? [] : (isDeviceStrong() ? moving : still)[day]
  return [...scene, ...propertySpirit]
}

/**
 * Opens the pet's home, then calls `callBack`. `bInto20` leads into the whole scene whatever the pet's age. With `type`
 * 1 the way back leads to the page beneath, with 2 to the playground.
 */
export async function openSpriteWnd(
  bInto20?: string | number | boolean,
  _goSpirit?: unknown,
  callBack?: () => void,
  type?: number,
) {
  const level = CGameInfo.instance().getQlInfo.getLevel()
  const home = isDeviceStrong() ? 'mainSprite' : 'mainSprite_low'
  const isSeedling = level !== undefined && level < GROWN
  const stands = await openPage({
    model: 'mini_game.qlSprite',
    page: bInto20 ? 'mainSprite' : isSeedling ? 'qlOne' : home,
    type: E_UI_TYPE.LAYER_1,
    resolution: E_RESOLUTION_TYPE.RATIO_PAD,
    playTrans: true,
    atlas: ['ql_sprite/10.atlas', 'ql_sprite/main.atlas', 'ql_sprite/public.atlas'],
    image: sceneImages(),
    params: [bInto20, type],
  })
  if (stands) callBack?.()
}
