/*
 * Offers an update now or later, with a second message that starts hidden.
 */
import { asPad, note, sentence } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

const TEXT = { y: 160, height: 210 }

/** All screens show it as pads do. */
export const update_tips = layout({
  // Takes no v, because note is given the fixed asPad in its place.
  pad: () =>
    note(
      asPad,
      {
        title: '更新提醒',
        text: ['labTip', '有新版本啦！更新到最新版本，就能使用这个功能'],
        go: ['btnImUp', '立即更新'],
        later: ['btnLaterUp', '稍后更新'],
        close: 'btnClose',
        mask: 'imgBg',
        board: 'box_board',
        place: { y: 768 },
      },
      sentence(['labAbility', '当前版本不支持这节课的音视频，请更新到最新版本再来上课'], { ...TEXT, visible: false }),
    ),
})
