import { listOf } from '../../../model/answers'
import type { AdviceScreen } from '../../../model/home/advice_records'

/** Where a screen stands in the strip, and how much larger than its own pixels it is drawn. */
export interface ScreenPlace {
  x: number
  width: number
  height: number
  scale: number
}

/** Room before the first screen, between two, and behind the last. */
const GAP = 40
/** A PC's window keeps some air around a single screen. */
const ON_PC = 0.9

/** A screen that is alone: as high as the window, or as wide if it is too wide for that. */
export function placeAlone(screen: AdviceScreen, width: number, height: number, isPc: boolean): Omit<ScreenPlace, 'x'> {
  const share = isPc ? ON_PC : 1
  const isTooWide = (screen.widthSize * height) / screen.heightSize >= width
  const scale = share * (isTooWide ? width / screen.widthSize : height / screen.heightSize)
  return { width: screen.widthSize * scale, height: screen.heightSize * scale, scale }
}

/** Several screens in a row, each as wide as what is on it. */
export function placeInRow(screens: readonly AdviceScreen[], height: number): ScreenPlace[] {
  let x = GAP
  return screens.map(({ heightSize, moduleList }, i) => {
    const scale = height / heightSize
    const ends = listOf(moduleList).map(
      ({ abscissa, widthSize }) => (abscissa ?? Number.NaN) + (widthSize ?? Number.NaN),
    )
    const reach = Math.max(0, ...ends.filter(Number.isFinite))
    const width = reach * scale + (i === screens.length - 1 ? GAP : 0)
    const place = { x, width, height, scale }
    x += width + GAP
    return place
  })
}
