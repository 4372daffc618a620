import { asPad, note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** The pet must move to the new playground first. */
export const jg_win = layout({
  pad: () =>
    note(asPad, {
      who: 'bear',
      title: '青栗精灵要搬家啦',
      text: '新的游乐园准备好了，\n带上精灵和它的宝贝一起去吧！',
      go: ['btnOk', '一起搬家'],
      final: 'go',
      mask: 'bg',
      spring: 'board',
    }),
})
