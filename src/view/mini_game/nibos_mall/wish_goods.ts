/*
 * Shows the child's latest wishes, loaded when the page opens and again at the retry button. On a
 * computer turnTo puts them into the fixed cards of box_content page by page; elsewhere more than
 * CARDS of them become a strip in list_view, and fewer stand side by side in the same fixed cards.
 * Either way wordsOf makes the texts, and fitWords makes them fit.
 */
import { E_FLOW_TYPE } from '../../../common/playground/mall'
import { Page } from '../../../core/layout/page'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { getIsPc } from '../../../core/tools/device'
import { debug } from '../../../core/tools/log'
import type { Node } from '../../../engine/node'
import type { Image } from '../../../engine/nodes/image'
import type { Label } from '../../../engine/nodes/label'
import { listOf } from '../../../model/answers'
import { NibosMallControl } from '../../../model/mini_game/nibos_mall/NibosMallControl'
import { NibosMallModel } from '../../../model/mini_game/nibos_mall/NibosMallModel'
import type { Wish } from '../../../model/mini_game/nibos_mall/records'
import { wish_goods as layout } from '../../../ui/mini_game/nibos_mall/wish_goods'
import { fitLines } from '../../fit_text'
import { NoCards } from '../../main_ui/strip/NoCards'

/** Only the latest are shown. */
const LATEST = 10
/** More than these are a strip to be drawn with a finger. */
const CARDS = 3
/** The strip goes on a little beyond its last card. */
const BEYOND = 146
/** Its first card keeps this from the screen's edge. */
const EDGE = 60

/** What the child has asked its parents for. A mouse turns pages; a finger draws a strip. */
export class wish_goods extends Page(layout) {
  private wishes: Wish[] = []
  private page = 0
  private readonly failure = new NoCards(
    this.lab_notice,
    { labNothing: this.lab_notice, btnAgain: this.btnAgain },
    () => this.load(),
  )

  override setPageData() {
    const control = NibosMallControl.getInstance()
    this.img_close.on('click', this, () => this.close())
    this.box_bubble.on('click', this, async () => {
      // The bill opens only if this page did close.
      if (await this.close()) control.openBillPage(E_FLOW_TYPE.EXPENSES)
    })
    this.box_left.on('click', this, () => this.turnTo(this.page - 1))
    this.box_right.on('click', this, () => this.turnTo(this.page + 1))
    this.img_bubble.motion = true
    this.load()
  }

  private async load() {
    const answer = await this.still(NibosMallModel.getInstance().reqMyOrderList(1, LATEST).catch(debug))
    // An error was caught above and leaves no answer. The notice label then belongs to `failure`;
    // with an answer it gets its own text below.
    this.failure.show(answer ? 'none' : 'failed')
    if (!answer) return
    // Wishes without goodsInfo are dropped, since wordsOf reads its fields unchecked.
    this.wishes = listOf(answer.list)
      .filter((wish) => wish?.goodsInfo)
      .slice(0, LATEST)
    // A total of 25 is told as 10, one of 4 as 4. Without a total, the wishes that can be shown
    // are counted.
    const count = Math.min(answer.total ?? this.wishes.length, LATEST)
    this.lab_notice.text = `亲爱的家长：这是孩子近期发起的${count}件心愿商品，快来参加青栗币收集活动，为孩子心愿助力吧！`
    if (getIsPc()) this.turnTo(0)
    else if (this.wishes.length > CARDS) this.showStrip()
    else this.showCards(this.wishes)
  }

  private showStrip() {
    this.list_view.visible = true
    this.list_view.onRender(fitWords)
    this.list_view.array = this.wishes.map(wordsOf)
    this.list_view.scroll.max += BEYOND
    // The strip may be drawn back to -60 and also begins there, which leaves the gap before its
    // first card.
    this.list_view.scroll.min = -EDGE
    this.list_view.scroll.value = -EDGE
  }

  private turnTo(page: number) {
    // A page holds as many wishes as the layout has cards. With 3 cards and 7 wishes, page 2 shows
    // the last one, and the right arrow goes, as 9 isn't below 7. The hidden arrows are what keeps
    // `page` in range.
    const size = this.box_content.numChildren
    this.page = page
    this.showCards(this.wishes.slice(page * size, (page + 1) * size))
    this.box_left.visible = page > 0
    this.box_right.visible = (page + 1) * size < this.wishes.length
  }

  /** Side by side in the middle. */
  private showCards(wishes: readonly Wish[]) {
    const { children } = this.box_content
    this.box_content.visible = true
    children.forEach((card, i) => {
      card.visible = i < wishes.length
      if (!card.visible) return
      // The keys that wordsOf returns are the names of the card's children, so a key without a
      // label of that name would fail here.
      const { img_good, ...texts } = wordsOf(wishes[i])
      card.childByName<Image>('img_good')!.skin = img_good
      for (const [name, text] of Object.entries(texts)) card.childByName<Label>(name)!.text = text
      fitWords(card)
    })
    // The second card's x serves as the distance from card to card, so the layout needs at least
    // two. Three wishes make the box three such distances wide; none still leaves it one.
    this.box_content.width = children[1].x * Math.max(1, wishes.length)
  }
}

function fitWords(card: Node) {
  for (const name of ['lab_price', 'lab_name', 'lab_time', 'lab_state']) fitLines(card.childByName<Label>(name)!)
}

const wordsOf = ({ goodsInfo, applyTime, status }: Wish) => ({
  img_good: goodsInfo.thumb,
  lab_price: `${goodsInfo.price ?? '---'}`,
  lab_name: `最新心愿：${goodsInfo.name ?? ''}`,
  lab_time: `兑换日期：${CTimeTool.ownTime(applyTime) || '---'}`,
  lab_state: `兑换状态：${NibosMallControl.getInstance().getStatusStrByBuyType(status)}`,
})
