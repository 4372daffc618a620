/*
 * Draws one tab: a base picture, three pictures over it that start hidden, and a window 180 wide
 * that clips two labels. labOne is centred in the window, while labTwo starts at 200, 20 past its
 * right edge, so it stays out of sight until something moves it.
 */
import { FONT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, panel } from '../../../core/layout/makers'

const art = (name: string) => `en_student_res/topiccourse/${name}.png`
/**
 * Both labels spread this one look, so they match when they run through the window together.
 */
const words = { font: FONT, fontSize: 40, bold: true, color: '#FFFFFF', stroke: 6, strokeColor: '#2F88D0' }

/** A category's tab. What is longer than its window runs through it. */
export const box_topic_type = layout(() =>
  box(
    { width: 282, height: 97 },
    image({ skin: art('tab'), width: 258, height: 97 }),
    image({ var: 'imgSel', skin: art('img_5'), width: 258, height: 97, visible: false }),
    image({ var: 'imgStar', skin: art('img_10'), x: 208, y: 18, width: 44, height: 44, visible: false }),
    image({ var: 'imgLine', skin: art('img_17'), x: 40, y: 72, width: 150, height: 8, visible: false }),
    panel(
      { var: 'panLab', x: 24, y: 10, width: 180, height: 69 },
      label({ var: 'labOne', text: '', ...words, y: 10, width: 180, align: 'center' }),
      label({ var: 'labTwo', text: '', ...words, x: 200, y: 10 }),
    ),
  ),
)
