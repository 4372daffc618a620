import { note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** What comes before a lesson isn't there yet. */
export const en_preview_tip = layout((v) =>
  note(v, {
    who: 'koala',
    text: '还未到预习时间哦，请稍等片刻',
    go: ['btnAgain', '重试'],
    later: ['btnQuit', '取消'],
    board: 'boxTween',
    place: { y: -500 },
  }),
)

/** Whom parents can call. */
export const preabout_setting = layout((v) =>
  note(v, { who: 'fox', text: ['labPhone', '有问题请联系客服'], go: ['btnYes', '知道啦'] }),
)
