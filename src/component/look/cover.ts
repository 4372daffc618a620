import { box, image } from '../../core/layout/makers'
import type { Named, Tree } from '../../core/layout/tree'
import type { CZinnyImage } from '../../runtime/CZinnyImage'
import { FramedImage } from '../../runtime/FramedImage'

interface Place {
  x: number
  y: number
  width: number
  height: number
  anchorX?: number
}

const CORNERS = 'pages/main_ui/assets/corners.png'

/** A picture on paper, as the service has it: a frame in the paper's colour rounds its corners off. */
export const cover = <const N extends string>(
  name: N,
  place: Place,
  { skin = '', corners = CORNERS }: { skin?: string; corners?: string } = {},
): Tree<Named<N, CZinnyImage>> =>
  box(
    { ...place, mouseThrough: true },
    image(
      { var: name, runtime: FramedImage, skin, frame: { width: place.width, height: place.height } },
      image({ skin: corners, sizeGrid: '42,42,42,42', top: -1, bottom: -1, left: -1, right: -1 }),
    ),
  ) as never
