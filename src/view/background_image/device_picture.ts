import { getIsOther } from '../../core/tools/device'
import type { Image } from '../../engine/nodes/image'
import { E_PERFORMANCE, getDevicePerformanceSyn } from '../../terrok/config/startup_info'

/** Slow devices have pictures of half the size. */
export const isSlow = () => getDevicePerformanceSyn() === E_PERFORMANCE.E_LOW

/** Path of a background's picture on this device. */
export const backgroundPath = (file: string) => `pages/background_image${isSlow() ? '_small' : ''}/${file}`

/** Shows a strip of clouds or grass; the wide stage has its own. */
export function showStrip(image: Image, name: string) {
  image.skin = backgroundPath(`${name}${getIsOther() ? '_pc' : ''}.png`)
  if (isSlow()) image.scale(2)
}
