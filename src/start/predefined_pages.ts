import { getIsOther } from '../core/tools/device'
import { E_UI_TYPE, type ParamReqOpenUI } from '../terrok/ui/open_request'

const MAIN_ATLAS = 'pages/main_ui/assets.atlas'
const scene = ['dl', 'mh', 'rqq', 'rw', 'qlj', 'yun'].map((name) => `pages/new_login/spine/${name}.png`)

/** Pages that the host may open by their names. The login page is also opened so at the start and after a sign-out. */
export const predefinedPages = (): ParamReqOpenUI[] => [
  {
    proto: '',
    model: 'new_login',
    page: 'login_view',
    type: E_UI_TYPE.STATIC_BACK,
    atlas: [MAIN_ATLAS, 'pages/new_login/assets.atlas'],
    image: [...scene, `pages/main_ui/bg/img_login_bg${getIsOther() ? '' : '_ipad'}.png`],
    playTrans: true,
  },
  {
    proto: '',
    model: 'check_and_evaluate',
    page: 'assessment_center',
    type: E_UI_TYPE.LAYER_1,
    atlas: [MAIN_ATLAS, 'pages/check_and_evaluate/sonimg.atlas'],
    image: ['pages/check_and_evaluate/sonimg/img_kuang.png'],
    playTrans: true,
  },
]
