/*
 * Draws a child's name, stars and picture into the nodes of the home, and skips that while the
 * session's hash is the one drawn last. Each drawing ends by arranging the icons nearby, which
 * depends on what is visible at that moment.
 */
import type { NodesOf } from '../../../core/layout/layout'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import type { User } from '../../../core/session/records'
import { getIsOther } from '../../../core/tools/device'
import type { static_main_view } from '../../../ui/main_ui/static_main_view'
import { showAvatar } from '../../avatar'
import { fitText } from '../../fit_text'

const LONGEST_NAME = 5

/** The child's picture, name and stars. */
export class ChildHead {
  /** What of the child was drawn last. */
  private mLastUserInfoHash: number | undefined
  private avatar = ''

  constructor(private readonly nodes: NodesOf<typeof static_main_view>) {}

  show(user: User) {
    const { dhash } = CPlayerInfo.instance().getUserInfo() ?? {}
    // Without a hash there is nothing to compare, so it draws anew.
    if (dhash === undefined || dhash !== this.mLastUserInfoHash) this.draw(user)
    this.mLastUserInfoHash = dhash
  }

  private draw({ name, score, avatar }: User) {
    const { labelUserName, labelUserStar, imgHead } = this.nodes
    const text = name ?? ''
    // Five letters stay whole; of six, as in "abcdef", four are kept: "abcd...".
    labelUserName.text = text.length > LONGEST_NAME ? `${text.slice(0, LONGEST_NAME - 1)}...` : text
    labelUserStar.text = `${score ?? ''}`
    fitText(labelUserStar)
    const wanted = (this.avatar = avatar ?? '')
    // The last argument tells whether this picture is still wanted: not once the node is destroyed
    // or a later drawing has named another one.
    showAvatar(imgHead, imgHead.parent!, wanted, () => !imgHead.destroyed && wanted === this.avatar)
    this.closeGaps()
  }

  /** The icons move up where there are fewer of them. */
  private closeGaps() {
    const { img_message_notice, imgCharge, imgPlayerPanel, boxIcon } = this.nodes
    if (img_message_notice.visible && imgCharge.visible) return
    if (!img_message_notice.visible) imgCharge.x = img_message_notice.x
    imgPlayerPanel.width = getIsOther() ? 610 : 670
    boxIcon.x = -130
  }
}
