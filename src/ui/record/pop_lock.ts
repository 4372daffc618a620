/*
 * Fills the shared note with an empty title, an empty text and a button to confirm; whoever opens
 * it sets both texts.
 */
import { note } from '../../component/look/note'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { label } from '../../core/layout/makers'

/**
 * The width is used twice: x is minus half of it, -425, so the text lies evenly about x 0.
 */
const NOTE = { width: 850, fontSize: 58 }

/** Says why something can't be done yet, or any more. It drops in from above. */
export const pop_lock = layout((v) =>
  note(
    v,
    {
      who: 'koala',
      mask: 'bg',
      board: 'box_board',
      place: { y: -1000 },
      title: ['lab_title', ''],
      go: ['btn_sure', '确定'],
      close: 'btn_close',
    },
    label({
      var: 'lab_note',
      text: '',
      ...NOTE,
      font: FONT,
      color: INK,
      x: -NOTE.width / 2,
      y: 150,
      height: 290,
      leading: 14,
      align: 'center',
      valign: 'middle',
      wordWrap: true,
    }),
  ),
)
