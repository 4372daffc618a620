import { FONT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label } from '../../core/layout/makers'
import { slot } from './card_parts'

/** A signpost before the lessons of a series, with its name. */
export const card_split = layout((v) =>
  slot(
    v,
    1,
    image({ skin: 'pages/main_ui/cards/card_next_serial.png', x: 75, y: 150, width: 500, height: 620 }),
    label({
      var: 'labelTips',
      text: '------',
      x: 145,
      y: 262,
      width: 350,
      height: 190,
      font: FONT,
      fontSize: 50,
      color: '#295AAE',
      leading: 12,
      align: 'center',
      valign: 'middle',
      wordWrap: true,
    }),
  ),
)
