import { FULL } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { image, panel, view } from '../../core/layout/makers'
import { closeButton, sized } from '../new_login/parts'

/** All screens show it as pads do; the page makes the button smaller on wide ones. */
export const filing_publicity = layout({
  pad: () =>
    view(
      { width: 2048, height: 1536, ...FULL },
      panel({ var: 'mPanel', vScrollBarSkin: '', elasticEnabled: false, ...FULL }, image({ var: 'mPublictyImg' })),
      closeButton(sized(1)),
    ),
})
