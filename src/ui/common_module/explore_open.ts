import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** A topic can be reviewed from now on. */
export const explore_open = layout((v) =>
  note(v, {
    who: 'bear',
    title: ['lab_name', '复习课已开启'],
    text: '和我一起去探险，把星星找回来吧！',
    go: ['btn_review', '前往复习'],
    close: 'btn_close',
  }),
)
