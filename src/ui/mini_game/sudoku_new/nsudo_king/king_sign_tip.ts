import { asPad, note } from '../../../../component/look/note'
import { layout } from '../../../../core/layout/layout'

/** Before the first play: the child signs up, or practises. */
export const king_sign_tip = layout({
  pad: () =>
    note(asPad, {
      title: '数独大赛开始啦！',
      text: '报名以后就能参加比赛，也可以先去练一练。',
      go: ['btnSign', '我要报名'],
      later: ['btnEva', '先去练习'],
      final: 'go',
      close: 'btnClose',
      board: 'boxMouse',
      // Its answers stand above the doors' buttons, which open it.
      place: { centerY: -80 },
    }),
})
