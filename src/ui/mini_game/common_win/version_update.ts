/*
 * Fills the common message window with a text and two answers; the text is the member `labText`,
 * so other words can be set.
 */
import { asPad, note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** There is a newer playground. */
export const version_update = layout({
  pad: () =>
    note(asPad, {
      who: 'fox',
      text: ['labText', '游乐园有新版本啦！\n请爸爸妈妈帮忙更新吧。'],
      go: ['btnConfirm', '去更新'],
      later: ['btnClose', '先去玩'],
      mask: 'bg',
      spring: 'board',
    }),
})
