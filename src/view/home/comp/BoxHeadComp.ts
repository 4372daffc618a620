import type { NodesOf } from '../../../core/layout/layout'
import { HomeSwitch } from '../../../core/session/HomeSwitch'
import type { User } from '../../../core/session/records'
import { getIsIos } from '../../../core/tools/device'
import { omission } from '../../../core/tools/texts'
import { Component } from '../../../engine/component'
import { HomeControl } from '../../../model/home/HomeControl'
import { openHostPage } from '../../../model/host_page'
import type { home_enter } from '../../../ui/home/home_enter'
import { showAvatar } from '../../avatar'
import { fitText } from '../../fit_text'

/** Room for the name: four Chinese characters. */
const NAME_WIDTH = 8
/** How wide they may be on their plate: phones write them larger, and beside the stars a button may stand. */
const ROOM = { name: 172, score: 112 }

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
    fitText(lab_name, ROOM.name)
    fitText(lab_score, ROOM.score)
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

  private async showAvatar(address: string) {
    this.avatar = address
    const { img_head, head_frame, icon_pay } = this.nodes
    const isWanted = () => !this.destroyed && address === this.avatar
    await showAvatar(img_head, head_frame, address, isWanted)
    if (isWanted()) icon_pay.visible = getIsIos() && HomeSwitch.instance().appleOrderSwitch()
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
