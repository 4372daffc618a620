import { clock } from '../../../clock/clock'
import { HomeConst } from '../../../common/home'
import { CARD_NULL, CardConst, E_HOME_CARD_TYPE } from '../../../common/lessons/home_cards'
import { EventNotice } from '../../../core/event/EventNotice'
import { builtIn } from '../../../core/layout/legible'
import { Imageutil } from '../../../core/tools/Imageutil'
import { error, warn } from '../../../core/tools/log'
import { Component } from '../../../engine/component'
import { quadOut } from '../../../engine/ease'
import type { Node } from '../../../engine/node'
import type { Panel } from '../../../engine/nodes/panel'
import { tween } from '../../../engine/tween'
import { HomeData } from '../../../model/home/HomeData'
import type { HomeCard } from '../../../model/home/home_records'
import { CardManger } from '../card/parts/CardManger'
import { filterCards } from './card_filter'
import { gapOf } from './strip_gap'

const { GUID, GUID_PRE } = E_HOME_CARD_TYPE
/** Ms in which cards may be built in one tick; one card always is. */
const BUDGET = 8
/** The strip moves a moment after its last card stands, and takes so long. */
const [PAUSE, MOVE] = [100, 500]

/** What stands in the place of cards that didn't come. */
const LOST = '课程还没有加载出来，请稍等一下哦。'

/** A card is drawn a little before it comes into view. */
const NEAR = 200

/** The strip of cards: builds them a few at a time, and brings the one that matters now into the middle. */
export class CardsPanelComp extends Component {
  declare owner: Panel
  private entries: readonly HomeCard[] = []
  /** The entries as they came, to tell whether a later list says anything new. */
  private told = ''
  private next = 0
  /** Before, between and behind cards. */
  private gap = 0
  /** How wide the strip was when it was last looked at. */
  private width = 0
  private readonly cards: Node[] = []
  private centerCard: Node | undefined
  private emptyCard: Node | undefined
  /** Where the child had the strip, while the same cards are built anew. */
  private place: { value: number; max: number } | undefined
  /** When it last began to move by itself. */
  private moved = Number.NEGATIVE_INFINITY

  /** Whether it has cards. */
  get hasCards(): boolean {
    return this.entries.length > 0
  }

  /**
   * Shows a list of cards. The same list again leaves everything where the child has it, and so does one that says
   * something new of the same cards.
   */
  initData(list?: readonly HomeCard[] | null) {
    if (!list?.length) return this.showNothing('网络获取卡片列表为空！')
    const entries = filterCards(list)
    if (!entries.length) return this.showNothing('筛选卡片列表后为空！')
    const told = JSON.stringify(entries)
    if (told === this.told && this.hasCards) return this.tellDone()
    const place = leadsOn(this.entries, entries) ? undefined : this.chosenPlace()
    this.clearCardList()
    this.place = place
    this.entries = entries
    this.told = told
    this.gap = this.chooseGap()
    clock.loopTicks(1, this, this.build)
  }

  /** Says that there are no lessons; or that they didn't come, if it `isLost`, for which the home asks again by itself. */
  showCardNullView(isLost = false) {
    this.clearCardList()
    const card = CardManger.createCardNull(CARD_NULL.CLASS)
    if (isLost) {
      card.lab_tip.visible = false
      card.lab_desc.text = LOST
    }
    this.emptyCard = this.owner.parent!.addChild(card)
  }

  /** Takes everything away. */
  clearCardList() {
    clock.clearAll(this)
    this.emptyCard?.destroy()
    this.emptyCard = this.centerCard = this.place = undefined
    this.entries = []
    this.cards.length = this.next = 0
    this.owner.scroll.stop()
    this.owner.removeChildren(true)
    this.owner.scroll.value = 0
    Imageutil.instance().clearUrlByGroup(CardConst.GROUP_CARD_IMG)
  }

  protected override awake() {
    this.owner.scroll.on('change', this, this.hideUnseen)
    this.width = this.owner.width
    this.owner.on('resize', this, this.keepMiddle)
  }

  protected override release() {
    Imageutil.instance().clearUrlByGroup(CardConst.GROUP_CARD_IMG)
  }

  private showNothing(reason: string) {
    warn(reason)
    this.showCardNullView()
  }

  private readonly build = () => {
    const end = clock.at() + BUDGET
    do this.createCard(this.entries[this.next++])
    while (this.next < this.entries.length && clock.at() < end)
    if (this.next < this.entries.length) return
    clock.clear(this, this.build)
    this.bringToMiddle()
    this.tellDone()
  }

  /** None as long as it hasn't come to where it moves by itself: then it goes there with the new cards. */
  private chosenPlace() {
    if (this.next < this.entries.length || clock.since(this.moved) <= PAUSE + MOVE) return this.place
    const { value, max } = this.owner.scroll
    return { value, max }
  }

  private chooseGap(): number {
    const shown = this.entries.filter((entry) => CardManger.widthOf(entry))
    const centre = isLed(shown) ? 0 : shown.findLastIndex(({ isCenter }) => isCenter)
    return gapOf(shown.map(CardManger.widthOf), this.owner.width, spacing(), Math.max(0, centre))
  }

  private createCard(entry: HomeCard) {
    const card = builtIn(this.owner, () => CardManger.createCard(entry))
    if (!card) {
      error(
        `H5/home create new card fail, cardView is null! 卡片索引index:${this.next - 1}，卡片类型：${entry.cardType}`,
      )
      return
    }
    const last = this.cards.at(-1)
    card.x = (last ? last.x + last.width : 0) + this.gap
    card.centerY = 0
    // A finger scrolls the strip wherever it touches a card, or the gap before it.
    card.touchAreas = [{ x: -this.gap, y: 0, width: this.gap + card.width, height: card.height }]
    if (entry.isCenter) this.centerCard = card
    this.cards.push(card)
    this.owner.addChild(card)
    this.hideUnseen()
    try {
      card.initData(entry as HomeCard<never>)
    } catch (reason) {
      // The others are built all the same.
      warn(`H5/home comp initData new card fail, cradType:${entry.cardType} error:${(reason as Error).stack}`)
    }
  }

  /** However long the strip is, only the cards in view are drawn. */
  private hideUnseen() {
    const { scroll, width } = this.owner
    const { value } = this.place ?? scroll
    for (const card of this.cards) card.visible = card.x < value + width + NEAR && card.x + card.width > value - NEAR
  }

  /** The window has changed its shape: the card in the strip's middle stays there. */
  private keepMiddle() {
    const { scroll, width } = this.owner
    if (scroll.value) scroll.value += (this.width - width) / 2
    this.width = width
    this.hideUnseen()
  }

  /** The mascot wants to be seen first, at the strip's beginning. */
  private bringToMiddle() {
    const { scroll, width } = this.owner
    const { place } = this
    this.place = undefined
    const last = this.cards.at(-1)
    if (!last) return
    // The last card keeps its distance from the edge, too.
    scroll.max = Math.max(0, last.x + last.width + this.gap - width)
    if (isLed(this.entries)) {
      EventNotice.instance().Emit(HomeConst.EVENT_HOME_PANEL_MOVE_STOP)
      return
    }
    if (place) {
      scroll.max = Math.max(scroll.max, place.max)
      scroll.value = place.value
      return
    }
    const { centerCard } = this
    if (!centerCard || centerCard === this.cards[0]) return
    this.moved = clock.at()
    clock.once(PAUSE, this, () => {
      const { max, target } = placesOf(centerCard, last, width, this.gap)
      scroll.max = Math.max(scroll.max, max)
      tween(scroll, { value: target }, MOVE, { ease: quadOut })
    })
  }

  private tellDone() {
    EventNotice.instance().Emit(HomeConst.EVENT_HOME_CREATE_CARD_OVER)
  }
}

/** Whether the mascot leads the child, from the strip's beginning on. */
const isLed = (entries: readonly HomeCard[]) =>
  entries.some(({ cardType }) => cardType === GUID || cardType === GUID_PRE)

/** Whether a new list has other cards, or another one that matters now; whatever else it says of them. */
function leadsOn(old: readonly HomeCard[], list: readonly HomeCard[]): boolean {
  const centre = list.findLastIndex(({ isCenter }) => isCenter)
  const isSame = centre < 0 || centre === old.findLastIndex(({ isCenter }) => isCenter)
  return !isSame || namesOf(old) !== namesOf(list)
}

/** Which cards these are, in their order. */
const namesOf = (entries: readonly HomeCard[]) =>
  JSON.stringify(
    entries.map(({ cardType, cardData }) => {
      const { liveId, id } = (cardData ?? {}) as { liveId?: unknown; id?: unknown }
      return [cardType, liveId ?? id]
    }),
  )

/** The usual gap. */
const spacing = () => (HomeData.instance().isIpad ? 104 : 88)

/** Where the strip stands with a card in its middle, and how far it then goes. */
function placesOf(card: Node, last: Node, width: number, gap: number): { max: number; target: number } {
  const { isIpad, isIponeX } = HomeData.instance()
  const middle = (width - card.width) / 2
  if (isIpad) return { max: last.x - (last.width / 2 - gap), target: card.x - middle }
  const lastInMiddle = last.x - (width - last.width) / 2
  const max = isIponeX || card === last ? lastInMiddle : last.x - width / 2
  return { max, target: card.x - middle }
}
