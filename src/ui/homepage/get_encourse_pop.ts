import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** Asks before the first English lesson is claimed. */
export const get_encourse_pop = layout((v) =>
  note(v, {
    who: 'rabbit',
    mask: 'imgBg',
    title: ['labTitle', '领取提醒'],
    text: ['labTip', '您当前正在领取一节英语直播课，确定领取吗？'],
    go: ['btn_confirm', '确定领取'],
    later: ['btn_cancel', '我再想想'],
    final: 'go',
    close: 'btnClose',
  }),
)
