import { updateIsOther, updateStage } from '../core/tools/device'
import { stage } from '../engine/stage'

const WIDE = { width: 1920, height: 1000 }
const PAD = { width: 2048, height: 1536 }

/** Opens the stage in the shape that suits the window, for the whole run. */
export async function openStage() {
  // Some hosts load the client before its window has a size; it will fill the screen.
  const { width, height } = innerWidth && innerHeight ? { width: innerWidth, height: innerHeight } : screen
  const isWide = isWideWindow(width, height)
  updateIsOther(isWide)
  updateStage(stage)
  try {
    await stage.open(isWide ? WIDE : PAD)
  } catch (error) {
    tellParents()
    throw error
  }
}

/** Without a stage nothing can be drawn, not even a page that says so. */
function tellParents() {
  const line = document.createElement('p')
  line.textContent = '这台设备暂时无法显示画面，请更新系统或换一台设备再试。'
  line.style.cssText = 'margin:0;padding:35vh 10vw 0;text-align:center;font:28px/1.6 sans-serif;color:#36515b'
  document.body.replaceChildren(line)
}

/** More than 3 to 2. Phones may still stand upright at the start; the stage then lies on its side. */
export function isWideWindow(width: number, height: number): boolean {
  return Math.max(width, height) / Math.min(width, height) > 1.5
}
