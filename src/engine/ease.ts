/** How a tween moves from its start to its end. Where none is named it is `linear`. */
export {
  easeBackInOut as backInOut,
  easeBackOut as backOut,
  easeBounceOut as bounceOut,
  easeCircleOut as circOut,
  easeCubicIn as cubicIn,
  easeCubicInOut as cubicInOut,
  easeLinear as linear,
  easeQuadOut as quadOut,
} from 'd3-ease'

import { easePolyIn, easePolyOut } from 'd3-ease'

export const quartIn = easePolyIn.exponent(4)
export const quintOut = easePolyOut.exponent(5)

export type Ease = (share: number) => number
