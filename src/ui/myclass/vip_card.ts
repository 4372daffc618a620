/*
 * Draws one course as a card: a background picture that carries the icon, a frame over the icon, a
 * plate with the title and a description below. What lies inside is measured in the background's
 * own 640 by 630 and shrinks with its scale, so only the outer view and the background's place
 * differ by variant. Both labels start without text and are filled through their names.
 */
import { FONT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { art } from './parts'

const INK = '#3C505A'

/** A course. All of it is one button; wide screens show it smaller as a whole. */
export const vip_card = layout((v) => {
  // Has to agree with the sizes below: 640 * 0.7 is 448, the view's first width, while at scale 1
  // the 640 stand in a view of 650. The background's x, 224 or 325, is half of that width, so
  // these numbers change together.
  const scale = v(0.7, 1)
  // Shared by both labels; without `as const` the align value would widen to string.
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
      image({ var: 'img_icon', skin: art('img_course'), centerX: 0, centerY: 2, width: 480, height: 363 }),
      image({
        var: 'img_mask',
        skin: art('bg_3'),
        sizeGrid: '45,51,48,56',
        centerX: 0,
        centerY: 2,
        width: 490,
        height: 373,
      }),
      image({
        var: 'img_title',
        skin: art('bg_11'),
        sizeGrid: '23,43,44,40',
        centerX: 0,
        y: 30,
        width: 420,
        height: 98,
      }),
      label({ var: 'lab_title', ...middle, y: 44, width: 390, height: 68, fontSize: 54, valign: 'middle' }),
      label({
        var: 'lab_desc',
        ...middle,
        y: 502,
        width: 530,
        height: 88,
        fontSize: 37,
        leading: 8,
        wordWrap: true,
        valign: 'middle',
      }),
    ),
  )
})
