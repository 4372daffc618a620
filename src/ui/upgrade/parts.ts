import { FULL } from '../../component/look/page'
import { NodeMotion } from '../../component/script/NodeMotion'
import { image, script } from '../../core/layout/makers'

export const art = (name: string) => `pages/upgrade/${name}.png`

/** The light of a great day over the page below, which takes no taps. */
export const feast = { skin: art('img_mask'), mouseThrough: false, ...FULL }

/** A hand that shows where to tap. Taps on it reach what lies beneath. */
export const tapHint = (place: { centerX?: number; centerY?: number } = {}) =>
  image(
    { var: 'img_tap', skin: art('img_tap'), anchorX: 0.5, anchorY: 0.5, ...place },
    script({
      runtime: NodeMotion,
      mStart: 'true',
      mShowTime: 2000,
      mHideTime: 2000,
      mScaleTime: 500,
      mScaleMin: 0.95,
      mScaleMax: 1.05,
    }),
  )
