import { asPad, note } from '../../../../component/look/note'
import { layout } from '../../../../core/layout/layout'

/** Something about the child is missing, which its parents must fill in. */
export const king_setting = layout({
  pad: () =>
    note(asPad, {
      who: 'panda',
      text: '报名还差一点资料，\n请爸爸妈妈来填一填吧！',
      go: ['btnSign', '去填写'],
      later: ['btnEva', '以后再说'],
      close: 'btnClose',
    }),
})
