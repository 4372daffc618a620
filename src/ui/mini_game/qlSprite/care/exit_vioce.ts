import { asPad, note, sentence } from '../../../../component/look/note'
import { layout } from '../../../../core/layout/layout'
import { image } from '../../../../core/layout/makers'

/** A story is being told, and the child wants to go. */
export const exit_vioce = layout({
  pad: () =>
    note(
      asPad,
      {
        who: 'koala',
        go: ['btnYes', '走吧'],
        later: ['btnNot', '接着听'],
        final: 'go',
        // The bedroom's television, which tells the next story, stands on the right.
        finalOnLeft: true,
        close: 'btnClose',
      },
      image({ var: 'imgVioce', x: 0, y: 146, width: 210, height: 210, anchorX: 0.5, anchorY: 0.5 }),
      sentence('故事还没讲完呢，现在就走吗？', { y: 256, height: 120, fontSize: 68 }),
    ),
})
