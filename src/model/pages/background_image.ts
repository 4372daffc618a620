import { opens } from '../../core/layout/opens'
import { E_UI_TYPE } from '../../terrok/ui/open_request'

export const background_image = {
  /** A sheet that raises an event at the next tap, wherever that is. Only who listens knows what it is for. */
  layer_top_touch: opens<{ eventCallBack?: string; tag?: unknown }>({
    model: 'background_image',
    type: E_UI_TYPE.TRANSLATE,
    isQuestion: true,
  }),
}
