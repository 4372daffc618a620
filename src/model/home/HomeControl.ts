import { HomeConst } from '../../common/home'
import { getMainAtlasByTime, getMainPageByTime } from '../../core/tools/pages'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE, type ParamReqOpenUI } from '../../terrok/ui/open_request'
import { HomeOpeners } from './home_openers'

/** The way to the home page. */
export class HomeControl extends HomeOpeners {
  private static one: HomeControl | undefined

  static instance(): HomeControl {
    return (HomeControl.one ??= new HomeControl())
  }

  /** Opens the home page, or the old one; tells whether it opened. */
  async openHomePage(isOld = false): Promise<boolean> {
    const { homeAltas, homeImages } = HomeConst
    const home = isOld
      ? { model: 'main_ui', page: getMainPageByTime(), atlas: getMainAtlasByTime() }
      : { model: 'home', page: 'home_enter', atlas: [...homeAltas], image: [...homeImages] }
    const request: ParamReqOpenUI = { ...home, type: E_UI_TYPE.STATIC_BACK, recoverOrder: 8, playTrans: true }
    try {
      await terrok.openUI(request)
      return true
    } catch (error) {
      terrok.getLogger().warn(error)
      return false
    }
  }

  closeHomeView() {
    const home = { model: 'home', page: 'home_enter', type: E_UI_TYPE.STATIC_BACK }
    terrok.closeUI(home).catch((error) => terrok.getLogger().warn(error))
  }
}
