import { note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** The free lesson couldn't be claimed. */
export const course_intro_faliure = layout((v) =>
  note(v, {
    who: 'rabbit',
    title: '领取失败',
    text: '当前领取人数较多，请重新领取',
    go: ['btnYes', '确定'],
    close: 'btnClose',
    board: 'boxTween',
    place: { y: -500 },
  }),
)
