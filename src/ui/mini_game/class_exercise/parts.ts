import { map_ani } from '../../../component/script/map_ani'
import { box, image, script } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import type { Toy } from './plans'

/** A round button at the upper edge of the screen, whatever its shape. */
export const corner = <const N extends string>(
  name: N,
  icon: string,
  place: { left?: number; right?: number; visible?: boolean },
) =>
  image({
    var: name,
    runtime: ImageRunTime,
    skin: `class_exercise/page/tower/${icon}.png`,
    top: 40,
    width: 144,
    height: 150,
    ...place,
  })

/** The figure that walks over a map. */
export const walker = () => box({ var: 'spiritSk', runtime: QoSkeleton, skeX: 0, skeY: 0, visible: false })

/** Points at what is next. */
export const arrow = () =>
  image({
    var: 'guideImg',
    skin: 'class_exercise/page/map_public/img_arrowlow.png',
    width: 110,
    height: 230,
    anchorX: 0.5,
    anchorY: 1,
    visible: false,
  })

/** Answers a touch. */
export const toy = ({ name, x, y, scale = 1 }: Toy) =>
  box(
    {
      name,
      runtime: QoSkeleton,
      url: `class_exercise/spine/${name}.sk`,
      x,
      y,
      scaleX: scale,
      scaleY: scale,
      skeX: 0,
      skeY: 0,
    },
    script({ runtime: map_ani, isClick: true }),
  )
