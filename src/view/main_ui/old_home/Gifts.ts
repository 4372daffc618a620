/*
 * Decides which of three icons in a row are visible and what a click on them opens. Each icon has
 * its own source: the last payment notice, a gift asked from the service, or a picture handed in.
 * Whoever changes what is visible lines the row up again. The gift is kept between check() and a
 * click, because the click asks for the book that belongs to it.
 */
import { POP_EVENT, POP_PRIORITY } from '../../../common/pop_ups'
import { REQ_GET_STUDENT_CONTENT } from '../../../common/request_paths'
import type { NodesOf } from '../../../core/layout/layout'
import { PopManage } from '../../../core/pop/PopManage'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { debug, warn } from '../../../core/tools/log'
import { getNowTime } from '../../../core/tools/now'
import { ask } from '../../../model/ask'
import { HomeData } from '../../../model/home/HomeData'
import { HomeMethod } from '../../../model/home/HomeMethod'
import { COpenPage } from '../../../model/home/openers/COpenPage'
import type { UpgradeGift } from '../../../model/lesson/ProtoRequest'
import { loading } from '../../../model/loading'
import { openBill } from '../../../model/open_address'
import { askBook, askGift } from '../../../model/upgrade/memento'
import { newWish } from '../../../model/while_here'
import type { static_main_view } from '../../../ui/main_ui/static_main_view'

const STEP = 148
const PICTURE = '升阶礼包icon'

/** The row of round icons: a bill that waits, the gift for a finished stage, the activity of the day. */
export class Gifts {
  private gift: UpgradeGift | undefined

  constructor(private readonly nodes: NodesOf<typeof static_main_view>) {
    const { imgPayOrder, img_gift, imgActivityIcon } = nodes
    // The link is read at the click, so a notice that came after the home was built counts too.
    imgPayOrder.on('click', this.nodes.boxIcon, () => openBill(HomeData.instance().payMsgLink))
    img_gift.on('click', this.nodes.boxIcon, () => this.open())
    imgActivityIcon.on('click', this.nodes.boxIcon, () => HomeMethod.instance().openActivityView())
  }

  /** The last notice decides: it may have run out, and a bill that was paid has none. */
  showPayment() {
    const last = HomeData.instance().payMsgData.at(-1)
    // The notice expires at a time in seconds, while getTime() gives milliseconds.
    const isValid = !!last && last.expireTime * 1000 > getNowTime().getTime()
    this.nodes.imgPayOrder.visible = isValid && CPlayerInfo.instance().getPayStudentSwitch()
    this.updateBoxIconPos()
  }

  showActivity(picture: string) {
    this.nodes.imgActivityIcon.skin = picture
    this.nodes.imgActivityIcon.visible = !!picture
    this.updateBoxIconPos()
  }

  /** Looks whether a stage was finished. */
  async check() {
    const { img_gift } = this.nodes
    const gift = await img_gift.still(askGift()).catch(debug)
    // No answer at all leaves the icon as it is; null or an answer without both ids hides it.
    if (gift === undefined) return
    if (!gift || !isNumber(gift.upgradeRecordId) || !isNumber(gift.rewardId)) {
      img_gift.visible = false
      return
    }
    // Kept before the two ways part, since open() does nothing without it.
    this.gift = gift
    // Its icon comes with the wrapped one.
    if (gift.status) PopManage.instance().push(POP_EVENT.UpgradeGift, POP_PRIORITY.UpgradeGift, 1, gift)
    else this.showGift()
  }

  /** Shows what the child can unpack again. */
  async showGift() {
    const { img_gift } = this.nodes
    type Content = { fileUrl?: string } | null
    const asking = ask.lessons<Content>(REQ_GET_STUDENT_CONTENT, { title: PICTURE }, { mayBeKept: true })
    const respData = (await img_gift.still(asking).catch(warn))?.respData
    if (!respData?.fileUrl) warn('升阶礼包icon获取失败')
    // Without an address the icon is emptied and hidden, and the row closes over its place.
    img_gift.skin = respData?.fileUrl ?? ''
    img_gift.visible = !!respData?.fileUrl
    this.updateBoxIconPos()
  }

  /** What the child has unpacked before. */
  private async open() {
    if (!this.gift) return
    // Made before the wait and asked after it, so that a book which comes too late isn't opened.
    const isWanted = newWish()
    const data = await loading(askBook(this.gift)).catch(debug)
    if (data && isWanted()) COpenPage.openUpgradeBookPop(data)
  }

  /** Hidden ones take no room. */
  private updateBoxIconPos() {
    const { imgPayOrder, img_gift, imgActivityIcon } = this.nodes
    const first = imgPayOrder.width / 2
    let place = 0
    // The place only counts up for visible icons. With a bill 100 wide and the gift hidden, the
    // bill lies at 50 and the activity at 198.
    for (const icon of [imgPayOrder, img_gift, imgActivityIcon]) if (icon.visible) icon.x = first + place++ * STEP
  }
}

/**
 * Digits in a string pass as well, such as "12". Null and "" are refused first, because Number()
 * makes 0 of both.
 */
const isNumber = (value: unknown) => value !== null && value !== '' && Number.isFinite(Number(value))
