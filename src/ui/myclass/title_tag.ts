import { wordsOn } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'
import { art } from './parts'

/** Stands before the first course of a kind, and says in letters below each other which that is. */
export const title_tag = layout((v) => {
  const scale = v(0.7, 1)
  return view(
    { width: 100 * scale, height: 225 * scale },
    image(
      { skin: art('bg_1'), sizeGrid: '51,46,51,45', width: 100, height: 225, scaleX: scale, scaleY: scale },
      label({ var: 'lab_title', ...wordsOn('blue', 40), width: 40, wordWrap: true, centerX: 0, centerY: -4 }),
    ),
  )
})
