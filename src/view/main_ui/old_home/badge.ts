/*
 * Writes the sum of two counts on a badge, 99 at most, and shows it only above zero and while the
 * bell is visible.
 */
import { HomeData } from '../../../model/home/HomeData'
import type { static_main_view } from '../static_main_view'

const MOST = 99

/** Shows how many messages nobody has read yet. */
export function showBadge({ txt_xiaoxishu, small_hong, img_message_notice }: static_main_view) {
  const { otherMsgNum, payMsgNum } = HomeData.instance()
  const unread = otherMsgNum + payMsgNum
  txt_xiaoxishu.text = `${Math.min(unread, MOST)}`
  txt_xiaoxishu.visible = small_hong.visible = unread > 0 && img_message_notice.visible
}
