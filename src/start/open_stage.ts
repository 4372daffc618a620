import { updateIsOther, updateStage } from '../core/tools/device'
import { stage } from '../engine/stage'

const WIDE = { width: 1920, height: 1000 }
const PAD = { width: 2048, height: 1536 }

/** Opens the stage in the shape that suits the window, for the whole run. */
export async function openStage() {
  const isWide = isWideWindow(innerWidth, innerHeight)
  updateIsOther(isWide)
  updateStage(stage)
  await stage.open(isWide ? WIDE : PAD)
}

/** More than 3 to 2. Phones may still stand upright at the start; the stage then lies on its side. */
export function isWideWindow(width: number, height: number): boolean {
  return Math.max(width, height) / Math.min(width, height) > 1.5
}
