import { FONT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { art } from './parts'

const INK = '#3C505A'

/** A course. All of it is one button; wide screens show it smaller as a whole. */
export const vip_card = layout((v) => {
  const scale = v(0.7, 1)
  const middle = { centerX: 0, align: 'center', font: FONT, color: INK } as const
  return view(
    { width: v(448, 650), height: v(439, 640) },
    image(
      {
        var: 'img_bg',
        runtime: ImageRunTime,
        skin: art('bg_16'),
        sizeGrid: '167,119,138,121',
        x: v(224, 325),
        y: v(219, 320),
        width: 640,
        height: 630,
        scaleX: scale,
        scaleY: scale,
      },
      image({ var: 'img_icon', skin: art('img_course'), centerX: 0, centerY: 0, width: 410, height: 310 }),
      image({
        var: 'img_mask',
        skin: art('bg_3'),
        sizeGrid: '45,51,48,56',
        centerX: 0,
        centerY: 0,
        width: 420,
        height: 320,
      }),
      image({
        var: 'img_title',
        skin: art('bg_11'),
        sizeGrid: '23,43,44,40',
        centerX: 0,
        y: 38,
        width: 340,
        height: 81,
      }),
      label({ var: 'lab_title', ...middle, y: 50, width: 330, height: 56, fontSize: 43, valign: 'middle' }),
      label({
        var: 'lab_desc',
        ...middle,
        y: 490,
        width: 500,
        height: 92,
        fontSize: 34,
        leading: 8,
        wordWrap: true,
        valign: 'middle',
      }),
    ),
  )
})
