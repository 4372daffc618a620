import type { NodesOf } from '../../../core/layout/layout'
import { HomeSwitch } from '../../../core/session/HomeSwitch'
import type { User } from '../../../core/session/records'
import { getIsIos } from '../../../core/tools/device'
import { warn } from '../../../core/tools/log'
import { omission } from '../../../core/tools/texts'
import { Component } from '../../../engine/component'
import { HomeControl } from '../../../model/home/HomeControl'
import { openHostPage } from '../../../model/lesson/host_page'
import { terrok } from '../../../terrok/terrok'
import type { home_enter } from '../../../ui/home/home_enter'
import { fillFrame } from '../../fill_frame'

/** Until there is a picture of the child. */
const NOBODY = 'pages/home/icon_head.png'

/** Room for the name: four Chinese characters. */
const NAME_WIDTH = 8

/** The child's picture, name and stars in the corner of the home page. */
export class BoxHeadComp extends Component {
  /** Address of the picture that is wanted last. */
  private avatar = ''

  constructor(private readonly nodes: NodesOf<typeof home_enter>) {
    super()
  }

  /** Shows whose home it is, as far as it is known. */
  initData({ name, score, avatar }: User) {
    const { head_bg, lab_name, lab_score } = this.nodes
    head_bg.width = getIsIos() ? 420 : 350
    lab_name.text = omission(name ?? '', NAME_WIDTH)
    lab_score.text = `${score ?? ''}`
    this.showAvatar(avatar ?? '')
  }

  protected override awake() {
    // What stands in the layout is an example.
    this.nodes.lab_name.text = this.nodes.lab_score.text = ''
    this.nodes.icon_pay.visible = false
  }

  protected override enable() {
    const { img_head, icon_star, lab_score, icon_pay } = this.nodes
    img_head.on('click', this, this.openUserInfo)
    icon_star.on('click', this, this.openStars)
    // A child aims at the number as often as at the star.
    lab_score.on('click', this, this.openStars)
    icon_pay.on('click', this, this.openPurchase)
  }

  protected override disable() {
    const { img_head, icon_star, lab_score, icon_pay } = this.nodes
    for (const node of [img_head, icon_star, lab_score, icon_pay]) node.offOwner(this)
  }

  /** The old picture stays until the new one is here. */
  private async showAvatar(address: string) {
    this.avatar = address
    const image = await terrok.loadImage(address).catch(() => undefined)
    if (!this.destroyed && address === this.avatar) {
      this.cover(image ? address : '')
      this.nodes.icon_pay.visible = getIsIos() && HomeSwitch.instance().appleOrderSwitch()
    }
    image?.dispose()
  }

  /** Fills the round frame with the picture, as it is and not squeezed. */
  private cover(address: string) {
    const { img_head, head_frame } = this.nodes
    if (address) img_head.skin = address
    if (address && fillFrame(img_head, head_frame)) return
    warn(address ? '头像加载出错, 使用默认头像' : '头像路径为空, 使用默认头像')
    img_head.skin = NOBODY
    img_head.size(head_frame.width, head_frame.height)
  }

  private openUserInfo() {
    HomeControl.instance().openUserInfoCenter()
  }

  private openStars() {
    HomeControl.instance().openUserInfoCenter(true)
  }

  private openPurchase() {
    openHostPage('app_inPurchasing')
  }
}
