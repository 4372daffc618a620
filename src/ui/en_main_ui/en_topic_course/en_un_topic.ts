import { note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** Why a topic course can't be booked. */
export const en_un_topic = layout((v) =>
  note(v, {
    who: 'koala',
    text: ['labDetail', ''],
    go: ['btnYes', '确定'],
    close: 'btnClose',
    board: 'boxTween',
    place: { y: -500 },
  }),
)
