import { getStartupInfoSyn } from '../../terrok/config/startup_info'
import { E_RESOLUTION_TYPE } from '../../terrok/ui/open_request'

/** Kinds of devices that count as phones. */
export const phoneType = ['AphoneXStudent', 'AphoneStudent', 'IphoneStudent', 'IphoneXAllStudent']

/** Whether the stage has the wide layout, not the pad's; not known before `updateIsOther`. */
let wide: boolean | undefined
let small: boolean | undefined

/**
 * Told at the start: whether the window is wide (more than 1.5 to 1). Whether it is a phone's, the host knows, or who
 * shows a phone without one.
 */
export function updateIsOther(isWide: boolean, isSmall?: boolean) {
  wide = isWide
  small = isSmall
}

export const getIsOther = () => wide

/** The stage's size, in its own pixels; the height follows the window. The start puts the stage itself here. */
let stageSize: Readonly<Record<'width' | 'height', number>> = { width: 1920, height: 1000 }

export function updateStage(size: typeof stageSize) {
  stageSize = size
}

/** The screen is a long phone's: much wider than high. */
export function getIsLong(): boolean {
  const ratio = stageSize.height / stageSize.width
  return ratio > 0.4 && ratio < 0.5
}

/** The variant of the layouts that suits this device. */
export function getUIType(): E_RESOLUTION_TYPE {
  if (!wide) return E_RESOLUTION_TYPE.RATIO_PAD
  return (small ?? !getIsPc()) ? E_RESOLUTION_TYPE.RATIO_SMALL : E_RESOLUTION_TYPE.RATIO_OTHER
}

/** A phone, or a tablet with a phone's shape. */
export const getIsSmall = () => getUIType() === E_RESOLUTION_TYPE.RATIO_SMALL

export const getIsPc = () => isPlatform('win', 'H5', 'mac')
export const getIsIos = () => isPlatform('iOS')
export const getIsAndroid = () => isPlatform('Android')

export const getIsPhone = () => isDevice(...phoneType)
/** A phone whose screen has a notch. */
export const getIsPhoneX = () => isDevice('IphoneXAllStudent', 'AphoneXStudent')
export const getIsIPhone = () => isDevice('IphoneStudent', 'IphoneXAllStudent')

const isPlatform = (...names: string[]) => names.includes(getStartupInfoSyn().platform)
const isDevice = (...kinds: string[]) => kinds.includes(getStartupInfoSyn().device_type)

/** A skeleton's path; the wide layout's skeletons lack the mark that the pad's have. */
export const getNewSpinePath = (path: string) => (wide ? path.replace('_ipad', '') : path)
