import { TIP_TEXT } from '../../../common/playground/pet'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import type { PageRequest } from '../../../core/layout/opens'
import { sayAlone } from '../../../core/sound/say_alone'
import { debug } from '../../../core/tools/log'
import { openTextTip } from '../../../core/tools/pages'
import { terrok } from '../../../terrok/terrok'
import { E_UI_TYPE, type ParamReqCloseUI } from '../../../terrok/ui/open_request'
import { loading } from '../../loading'
import { closeIfOpen, openRequest } from '../../open_page'
import { pageRequest, placeOf } from '../../pages/all'
import type { Origin } from '../../pages/mini_game/qlSprite'
import { newWish } from '../../while_here'
import { CGameInfo } from '../CGameInfo'
import { isDeviceStrong } from '../scenes'
import { homePictures } from './pictures'
import { GROWN } from './qlInfo'
import { roomPage } from './rooms'

const ASLEEP = 'ql_sprite/sound/41_elf_sleep.wav'

/**
 * The page of the pet's home: a seedling has another one, unless it is about to wake, and slow devices a still one.
 * Testers always see the grown pet's.
 */
function homeOf(isGrown = false): 'qlOne' | 'mainSprite' | 'mainSprite_low' {
  const { getQlInfo: pet, redDocInfo } = CGameInfo.instance()
  if (!isGrown && (pet.getLevel() ?? GROWN) < GROWN && !redDocInfo.isAdmin()) return 'qlOne'
  return isDeviceStrong() ? 'mainSprite' : 'mainSprite_low'
}

/** What opens the pet's home. `bInto20` leads to the grown pet's whatever its age; the last parameter counts. */
export function getOpenSpriteWnd(
  bInto20?: string | number | boolean,
  _goSpirit?: unknown,
  _callBack?: unknown,
  type?: Origin,
): PageRequest {
  const page = homeOf(!!bInto20)
  return pageRequest(page, [bInto20, type], page === 'qlOne' ? {} : { image: homePictures() })
}

/**
 * Whether it is known how far the pet has grown, and so where it lives. If the answer is late or got lost, it is asked
 * for once more; the child hears why that failed.
 */
export async function knowsPet(): Promise<boolean> {
  const { getQlInfo: pet } = CGameInfo.instance()
  if (pet.getLevel() === undefined) await loading(pet.reqLevel()).catch(debug)
  return pet.getLevel() !== undefined
}

/**
 * Opens the pet's home, then calls `callBack`; tells whether it stands. With `type` 1 the way back leads to the page
 * beneath, with 2 to the playground.
 */
export async function openSpriteWnd(
  bInto20?: string | number | boolean,
  goSpirit?: unknown,
  callBack?: () => void,
  type?: Origin,
): Promise<boolean> {
  const isWanted = newWish()
  if (!bInto20 && !((await knowsPet()) && isWanted())) return false
  const stands = await openRequest(getOpenSpriteWnd(bInto20, goSpirit, callBack, type))
  if (stands) callBack?.()
  return stands
}

/** What closes the pet's home: the one that is open, as it may be another than would be opened now. */
export function getCloseQlSpriteParam(): ParamReqCloseUI {
  return placeOf(openHome() ?? homeOf())
}

const openHome = () =>
  (['qlOne', 'mainSprite', 'mainSprite_low'] as const).find(
    (page) => !!terrok.getEngine()?.getUIByName(E_UI_TYPE.LAYER_1, page),
  )

export const isHomeOpen = () => !!openHome()

export function closeQlSprite() {
  closeIfOpen(getCloseQlSpriteParam())
}

/** The child comes to its pet: the server hears of it a second later. */
export const enterQlSprite = () => CGameInfo.instance().getQlInfo.visit.begin()
/** It leaves, and the server hears of it at once. */
export const exitQlSprite = () => CGameInfo.instance().getQlInfo.visit.end()

// The pet's rooms. `from` is the page that the way back leads to. Each tells whether the page stands.

export function openClean(from?: unknown): Promise<boolean> {
  CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ELF_CLICKCLEAN })
  return openRequest(roomPage('cleanMode', from))
}

export function openEat(from?: unknown): Promise<boolean> {
  CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ELF_CLICKFULL })
  return openRequest(roomPage('eatMode', from))
}

/** A pet that sleeps is neither washed nor fed: the child is shown where it lies. */
export const openCleanMode = (from?: Origin) => (isAsleep() ? showSleeper(from) : openClean(from))
export const openEatMode = (from?: Origin) => (isAsleep() ? showSleeper(from) : openEat(from))
export const openSleepWnd = (from?: unknown) => openRequest(roomPage('sleepMode', from))
export const openSleepMode = openSleepWnd

const isAsleep = () => CGameInfo.instance().getQlInfo.getSpiteIsSleep()
const showSleeper = (from?: Origin) => openSpriteWnd('noSound', undefined, showSleepTip, from)

export function showSleepTip() {
  sayAlone(ASLEEP)
  openTextTip(TIP_TEXT.SLEEP)
}
