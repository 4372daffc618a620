import { opens } from '../../core/layout/opens'
import { E_RESOLUTION_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import type { TeachingTool } from '../new_main/detail_record'
import type { DetailParams } from '../new_main/NewMainControl'

const { LAYER_1, LAYER_3, TIPS } = E_UI_TYPE

const model = 'new_main'
const resolution = E_RESOLUTION_TYPE.RATIO_PAD
const DIALOG = ['pages/new_main/dialog.atlas']
const viewer = { model, type: TIPS, atlas: ['pages/main_ui/assets.atlas', 'pages/new_main/page.atlas'] }

/** What of the device works. */
export interface DeviceCheck {
  /** 0 none, 3 a poor one. */
  networkStatus?: number | null
  sysCheckCamera?: number
  sysCheckSpk?: number
  sysCheckMic?: number
  sysCheckCourse?: number
}

export const new_main = {
  /** A lesson's own page. */
  details_page: opens<DetailParams>({ model, type: LAYER_3, atlas: ['pages/main_ui/new_detail.atlas'] }),
  image_view: opens<{ url: string }>(viewer),
  /** What a lesson is taught with, beginning with one of them. */
  detail_tips: opens<{ textbookData: readonly TeachingTool[]; clickIndex: number }>({ ...viewer, resolution }),
  filing_publicity: opens({ model, type: LAYER_1, resolution }),
  /** A question with two answers. */
  general_tips: opens<{ title: string; info: string; type?: number }>({
    model,
    type: TIPS,
    isQuestion: true,
    atlas: DIALOG,
  }),
  /** What of the device doesn't work. */
  check_detail: opens<{ data?: DeviceCheck | null }>({ model, type: TIPS, atlas: DIALOG }),
}
