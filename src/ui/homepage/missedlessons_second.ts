import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** What a lesson that makes up for a missed one costs. */
export const missedlessons_second = layout((v) =>
  note(v, {
    who: 'bear',
    title: '预约AI补课',
    text: ['lab_hour', '补课要消耗正课课时'],
    go: ['btn_sure', '去预约'],
    later: ['btn_none', '再想想'],
    close: 'btn_return',
  }),
)
