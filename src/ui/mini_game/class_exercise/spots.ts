import { wordsOn } from '../../../component/look/words'
import { image, label } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import type { Spot } from './plans'

export const STONE = { width: 210, height: 170 }

const art = (name: string) => `class_exercise/page/map_public/${name}.png`

export const LOCKED = art('img_lock')
export const OPEN = art('img_unlock')
export const HEART = art('img_heart')
export const NO_HEART = art('img_heart2')

/** Pictures of bends that are seen. */
const bends: Partial<Record<Spot['kind'], string>> = { top: art('img_topitem'), low: art('img_leftitem') }

/** Left, middle and right below the stone, the middle one larger and lower. */
const hearts = [
  { x: 28, y: 118, size: 50 },
  { x: 74, y: 126, size: 62 },
  { x: 132, y: 118, size: 50 },
]

/** The stone of a place, with room for its number and its hearts; `scale` makes all of it smaller. */
export const stone = ({ x, y, kind }: Spot, scale = 1) =>
  image(
    {
      name: 'map_item',
      // What can't be tapped must not take taps from what lies beneath.
      ...(kind === 'bend' || bends[kind] ? {} : { runtime: ImageRunTime }),
      skin: kind === 'bend' ? '' : (bends[kind] ?? LOCKED),
      x,
      y,
      scaleX: scale,
      scaleY: scale,
      anchorX: 0.5,
      anchorY: 0.5,
      ...STONE,
    },
    label({
      name: 'number',
      x: 0,
      y: 16,
      width: STONE.width,
      height: 108,
      align: 'center',
      valign: 'middle',
      visible: false,
      ...wordsOn('green', 84),
    }),
    ...hearts.map(({ x, y, size }, i) =>
      image({ name: `heart${i + 1}`, skin: NO_HEART, x, y, width: size, height: size, alpha: 0 }),
    ),
  )
