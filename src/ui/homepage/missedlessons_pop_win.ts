/*
 * Builds a note with a confirm and a decline button, whose title and three lines start empty and
 * can be filled through their names.
 */
import { note, sentence } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/**
 * The three lines start 76 apart, at 142, 218 and 294: 70 for the line and 6 between.
 */
const line = { height: 70, fontSize: 44 }

/** Which lesson is booked, and what it costs. It drops in from above. */
export const missedlessons_pop_win = layout((v) =>
  note(
    v,
    {
      who: 'bear',
      go: ['btn_sure', '确定'],
      later: ['btn_none', '暂时不预约'],
      final: 'go',
      close: 'btn_close',
      mask: 'img_bg',
      board: 'box_board',
      place: { y: -500, alpha: 0 },
    },
    sentence(['lab_title', ''], { y: 46, height: 86, fontSize: 58 }),
    sentence(['lab_1', ''], { y: 142, ...line }),
    sentence(['lab_2', ''], { y: 218, ...line }),
    sentence(['lab_3', ''], { y: 294, ...line }),
  ),
)
