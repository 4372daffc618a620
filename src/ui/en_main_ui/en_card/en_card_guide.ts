import { layout } from '../../../core/layout/layout'
import { cover, line, slot, small } from '../../main_ui/card_parts'
import { art, board, cardButton, sign } from './parts'

/** A video that shows how an English lesson goes. */
export const en_card_guide = layout((v) =>
  slot(
    v,
    1,
    board('yellow'),
    cover('imgScene', 150, art('guide'), 540, 270),
    line('labelCourseName', { text: '英语课上课指导', y: 434, fontSize: 50 }),
    small('labelDesc1', { y: 506, height: 120, fontSize: 36 }),
    cardButton('btnGo', '去看看', 'orange', { fontSize: 52 }),
    sign('imgTitle', 'labTitle', "Let's go!", 'yellow'),
  ),
)
