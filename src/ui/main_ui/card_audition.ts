import { layout } from '../../core/layout/layout'
import { image } from '../../core/layout/makers'
import { cover, go, line, paper, slot, small, titleOf } from './card_parts'

/** A free lesson. */
export const card_audition = layout((v) =>
  slot(
    v,
    1,
    paper('pink'),
    titleOf('免费体验课', 'pink'),
    cover('imgCoursePic', 222, 'pages/main_ui/cards/img_audtion.png'),
    image({ var: 'imgValue', skin: 'pages/main_ui/cards/free.png', x: 440, y: 196, width: 170, height: 100 }),
    line('labelCourseName', { text: '青栗体验课', y: 512, fontSize: 46 }),
    small('labelDesc1', { y: 574, height: 80 }),
    go('btnGo', '免费领取', { label: 'labelGo', fontSize: 52, final: true }),
  ),
)
