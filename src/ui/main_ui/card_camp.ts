import { layout } from '../../core/layout/layout'
import { cover, go, line, paper, slot, titleOf } from './card_parts'

/** The review of a topic. */
export const card_camp = layout((v) =>
  slot(
    v,
    1,
    paper('green', 'imgBg'),
    titleOf('复习营', 'green'),
    cover('compImg', 226, '', 500, 300),
    line('ztName', { y: 542, height: 100, fontSize: 48 }),
    go('btnLock', '即刻开启', { colour: 'blue', visible: false }),
    go('btnGo', '前往复习', { visible: false }),
    go('btnGoAgain', '再次复习', { colour: 'green', visible: false }),
  ),
)
