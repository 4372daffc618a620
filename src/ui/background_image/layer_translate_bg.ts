import { stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { box, label, sprite, view } from '../../core/layout/makers'

export const layer_translate_bg = layout((v) =>
  view(
    stageOf(v),
    sprite({ var: 'sprContainer', x: v(960, 1024), y: v(540, 768) }),
    // While the clouds are there, no tap reaches a page.
    box({ mouseThrough: false, top: 0, bottom: 0, left: 0, right: 0 }),
    label({ text: '..', fontSize: 12, alpha: 0.1, left: 0, bottom: 0 }),
  ),
)
