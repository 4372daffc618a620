import { layout } from '../../core/layout/layout'
import { box, hbox, image } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { paper, slot, titleOf } from './card_parts'

/** From one picture to the next. */
export const STEP = 468
/** As many dots as there can be pictures. */
const DOTS = 8

const art = (name: string) => `pages/main_ui/cards/${name}.png`
const picture = { width: STEP, height: 500 }

/** What is going on: pictures that follow each other. */
export const card_activity = layout((v) =>
  slot(
    v,
    1,
    paper('orange'),
    titleOf('精彩活动', 'orange'),
    box(
      { x: 91, y: 226, ...picture },
      box({ var: 'box_card' }, image({ var: 'img_ad', ...picture }), image({ var: 'img_temp', ...picture, x: STEP })),
      image({ renderType: 'mask', skin: art('round'), sizeGrid: '40,40,40,40', ...picture }),
    ),
    hbox(
      { var: 'boxPoint', centerX: 0, y: 748, space: 20 },
      ...Array.from({ length: DOTS }, () => image({ skin: art('card_circel_10'), width: 24, height: 24 })),
    ),
    image({
      var: 'img_close',
      runtime: ImageRunTime,
      skin: 'pages/main_ui/assets/img_close.png',
      x: 596,
      y: 90,
      width: 90,
      height: 90,
    }),
  ),
)
