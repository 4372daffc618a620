/*
 * Lays out a card whose purple band carries an icon, date and time in place of a title. The button
 * `btnEnter` is visible from the start, while the state tag and countdown start hidden and come
 * last, to lie above the rest.
 */
import { pressable } from '../../component/look/pressable'
import { FONT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { countdown, cover, go, line, paper, slot, small, stateTag } from './card_parts'

const art = (name: string) => `pages/main_ui/cards/${name}.png`
/**
 * Date and time share this white look and start at x 170, clear of the icon that ends at 152; each
 * adds its own size and height on the band.
 */
const words = { font: FONT, color: '#FFFFFF' }

/** A live lesson for parents. */
export const card_parents = layout((v) =>
  slot(
    v,
    1,
    paper('purple'),
    image({ skin: art('subject_parents'), x: 56, y: 94, width: 96, height: 100 }),
    label({ var: 'labelDate', text: '2021.03.05', ...words, x: 170, y: 96, fontSize: 34 }),
    label({ var: 'labelTime', text: '周五 18:00', ...words, x: 170, y: 138, fontSize: 46 }),
    cover('imgCoursePic', 222, '', 500, 240),
    pressable('btnOpinion', '评价', {
      colour: 'yellow',
      x: 490,
      y: 432,
      width: 180,
      height: 88,
      label: 'labelOpinion',
      fontSize: 36,
    }),
    image({ var: 'btnPlay', runtime: ImageRunTime, skin: art('enter'), x: 325, y: 342, width: 150, height: 156 }),
    line('labelCourseName', { y: 466, height: 92, fontSize: 44 }),
    small('labelDetail', { y: 562, height: 92, fontSize: 30 }),
    go('btnEnter', '进入教室', { label: 'labelMid', fontSize: 52 }),
    stateTag(),
    countdown(),
  ),
)
