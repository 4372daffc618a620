import { getIsOther } from '../core/tools/device'
import { pageRequest } from '../model/pages/all'

const scene = ['dl', 'mh', 'rqq', 'rw', 'qlj', 'yun'].map((name) => `pages/new_login/spine/${name}.png`)

/** Pages that the host may open by their names. The login page is also opened so at the start and after a sign-out. */
export const predefinedPages = () => [
  pageRequest('login_view', undefined, {
    image: [...scene, `pages/main_ui/bg/img_login_bg${getIsOther() ? '' : '_ipad'}.png`],
  }),
  pageRequest('assessment_center', undefined, { image: ['pages/check_and_evaluate/sonimg/img_kuang.png'] }),
]
