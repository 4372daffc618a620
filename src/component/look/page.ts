import type { Pick } from '../../core/layout/layout'
import { box, image, label } from '../../core/layout/makers'
import type { Named, Tree } from '../../core/layout/tree'
import type { Label } from '../../engine/nodes/label'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { stretched } from './controls'
import { wordsOn } from './words'

export const FULL = { top: 0, bottom: 0, left: 0, right: 0 }

/** Sizes are written for pads; wide screens show them so much smaller, and phones perhaps less so. */
export const sized = (v: Pick, wide = 0.76, phone = wide) => {
  const share = v(wide, 1, phone)
  return (size: number) => Math.round(size * share)
}

export const stageOf = (v: Pick) => ({ width: v(1920, 2048), height: v(1000, 1536), ...FULL })

/** What a `FitBox` needs to hold a whole page that phones have drawn in their own way, for the longest of them. */
export const wholePage = (v: Pick) => ({ rows: v(1000, 1536, 887), columns: v(1920, 2048, 1577) })

/** The way back, in the corner. */
export const back = <const N extends string = '_btnBack'>(v: Pick, name = '_btnBack' as N) => {
  const u = sized(v)
  const size = u(140)
  return image({
    var: name,
    runtime: ImageRunTime,
    skin: 'pages/main_ui/assets/img_icon_3.png',
    x: u(130),
    y: u(110),
    width: size,
    height: size,
  })
}

/** High boards with somebody above them are smaller still on wide screens: phones are the lowest of them. */
export const HIGH = 0.62

/** What the page is about, on a plate. */
export const heading = <const N extends string = never>(v: Pick, text: string, name?: N): Tree<Named<N, Label>> => {
  const u = sized(v)
  return box(
    { centerX: 0, y: u(36), width: u(960), height: u(150) },
    image({ ...stretched('button', 'green'), ...FULL }),
    label({ ...(name && { var: name }), text, ...wordsOn('green', u(62)), centerX: 0, centerY: u(-6) }),
  ) as never
}
