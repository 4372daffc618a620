import { E_LOGIN_STATUS } from '../../common/login'
import { E_LOCAL_DATA } from '../../common/storage_keys'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ofDevice } from '../../core/session/of_device'
import { pause } from '../../core/tools/at_most'
import { getIsIos, getIsOther } from '../../core/tools/device'
import type { Node } from '../../engine/node'
import type { Label } from '../../engine/nodes/label'
import { repeatIfLost } from '../../model/answers'

interface Nodes
  extends Node,
    Readonly<
      Record<
        | 'imgTabs'
        | 'imgSelect0'
        | 'imgSelect1'
        | 'imgSelect2'
        | 'boxTab0'
        | 'boxTab1'
        | 'boxTab2'
        | 'imgPhoneBg'
        | 'btnLogin'
        | 'img_wechat'
        | 'img_apple'
        | 'labSignInAcc'
        | 'labUserTips'
        | 'labOnekeyLogin',
        Node
      >
    >,
    Readonly<Record<'labelLoain' | 'labTip0' | 'labTip1' | 'labTip2' | 'lab_otherLogin', Label>> {}

/** Ms until the service is asked again about other ways in, then twice as many, up to the second. */
const AGAIN = [5000, 2 * 60_000]

const CHOSEN = '#47BBAA'
const OTHER = '#666666'

/** The ways to sign in: by code, by password, and by others' logins where the service offers them. */
export class LoginTabs {
  mSelectIndex = E_LOGIN_STATUS.SMS
  private readonly tabs: { image: Node; label: Label; content: Node }[]

  constructor(
    private readonly page: Nodes,
    private readonly isAbroad: boolean,
  ) {
    this.tabs = [
      { image: page.imgSelect0, label: page.labTip0, content: page.boxTab0 },
      { image: page.imgSelect1, label: page.labTip1, content: page.boxTab1 },
      { image: page.imgSelect2, label: page.labTip2, content: page.boxTab2 },
    ]
    this.tabs.forEach(({ image }, i) => {
      image.on('click', page, () => this.selectTab(i))
    })
    page.labOnekeyLogin.visible = page.labSignInAcc.visible = false
    this.share(2)
    this.selectTab(E_LOGIN_STATUS.SMS)
  }

  selectTab(index: E_LOGIN_STATUS) {
    const { page } = this
    this.mSelectIndex = index
    this.tabs.forEach(({ image, label, content }, i) => {
      image.alpha = i === index ? 1 : 0
      label.color = i === index ? CHOSEN : OTHER
      content.visible = i === index
    })
    const isForm = index !== E_LOGIN_STATUS.WEIXIN
    page.imgPhoneBg.visible = page.btnLogin.visible = isForm
    page.labelLoain.text = index === E_LOGIN_STATUS.SMS && !this.isAbroad ? '登录/注册' : '登录'
  }

  /** At home a sign-in also registers; abroad that is a way of its own. */
  initAbroadUI() {
    const { labSignInAcc, labUserTips } = this.page
    labSignInAcc.visible = this.isAbroad
    labUserTips.visible = !this.isAbroad
  }

  /** The phone can sign in with its own number; once offered, the link stays. */
  offerOnekey() {
    const { labOnekeyLogin, labUserTips } = this.page
    labOnekeyLogin.visible = !this.isAbroad
    if (getIsOther()) labUserTips.y = labOnekeyLogin.y + labOnekeyLogin.height * 0.7
  }

  /** WeChat and Apple have a tab if the service says so, and an icon each if this device can do it. */
  async askOthers() {
    const player = CPlayerInfo.instance()
    const hasWechat = !getIsIos() || !!(await ofDevice.disk.read(E_LOCAL_DATA.WECHAT_INSTALLED, true))
    const { page } = this
    const ask = () =>
      repeatIfLost(() => player.reqAppConfig(true)).then(
        ({ data }) => !!data?.module_config,
        () => false,
      )
    // Some families know no other way in.
    let [wait, longest] = AGAIN
    for (; !(await page.still(ask())); wait = Math.min(2 * wait, longest)) await page.still(pause(wait))
    if (!player.getWeixinBoardSwitch()) return
    this.share(3)
    const { img_wechat, img_apple, lab_otherLogin } = page
    img_wechat.visible = hasWechat && player.getWechatLoginSwitch()
    img_apple.visible = getIsIos() && player.getAppleLoginSwitch()
    if (img_wechat.visible !== img_apple.visible) img_wechat.x = img_apple.x = lab_otherLogin.x
  }

  /** The first tabs share the whole row. */
  private share(count: number) {
    const { x, width } = this.page.imgTabs
    this.tabs.forEach(({ image, label }, i) => {
      image.visible = label.visible = i < count
      image.width = label.width = width / count
      image.x = label.x = x + (width / count) * i
    })
  }
}
