import { EVENT_DEST_LOGIN_VIEW } from '../../common/events'
import { E_MESSAGE_KEY } from '../../common/host_messages'
import { E_PAGE_TYPE } from '../../common/page_types'
import { E_LOCAL_DATA, E_NEW_LOCAL_DATA } from '../../common/storage_keys'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ofChild } from '../../core/session/of_child'
import { ofDevice } from '../../core/session/of_device'
import { log } from '../../core/tools/log'
import { untilOpen } from '../../core/tools/until_open'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { closeIfOpen } from '../open_page'
import { placeOf } from '../pages/all'

const { HOME_PAGE, ASSESSMENT_CENTER, MY_COURSES, VIDEO_LESSONS } = E_PAGE_TYPE

/** The way back to the login page, from whichever home the child is in. */
export class SignOut {
  private isLeaving = false

  constructor(private readonly home: ParamRespOpenUI) {}

  /** Signs out, once, however many answers say that the login has expired. */
  async leave() {
    if (this.isLeaving) return
    this.isLeaving = true
    // When the child comes back, these pages ask once more what there is to announce.
    for (const page of [HOME_PAGE, ASSESSMENT_CENTER, MY_COURSES, VIDEO_LESSONS])
      ofChild.run.forget(`${E_NEW_LOCAL_DATA.ACTIVITY_REQ_PAGE}_${page}`)
    const player = CPlayerInfo.instance()
    player.setPlayerInfo(undefined, false)
    player.setUserInfo(undefined)
    ofDevice.run.write(E_LOCAL_DATA.ENTER_HOMEPAGE, { bool: 1 })
    if (!(await this.openLogin())) return
    EventNotice.instance().Emit(EVENT_DEST_LOGIN_VIEW)
    terrok.sendMessageSyn({ messageName: E_MESSAGE_KEY.EVENT_ERROR_LOGINOUT, data: {} })
  }

  /** The home can't be filled: leaves the stored login for the next start. */
  giveUp() {
    if (this.isLeaving) return
    log('原生通知 - 主页登录流程网络数据请求失败, 直接返回登录页')
    CPlayerInfo.instance().giveUpSignIn(undefined)
    this.openLogin()
  }

  private async openLogin(): Promise<boolean> {
    this.isLeaving = true
    // The clouds of the home's own opening may still be closed.
    this.home.pagePrepared()
    // What lies over the home was for the child who leaves. The home is seen once more, and has nobody to ask about.
    this.home.pageView.onPageUnfold = () => {}
    await terrok.closeAllUI()
    await closeIfOpen({ type: E_UI_TYPE.STATIC_TOP })
    const login = terrok.getPreDefine(placeOf('login_view'))!
    const isOpen = await untilOpen(() => terrok.switchUI(this.home, login))
    this.isLeaving = false
    return isOpen
  }
}
