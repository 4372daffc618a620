import { EELASTICBACKTIME, EELASTICDISTANCE } from '../../../common/motion'
import { builtIn } from '../../../core/layout/legible'
import { getIsOther } from '../../../core/tools/device'
import type { List } from '../../../engine/nodes/list'
import type { Places } from '../../../model/main_ui/order'
import { keepFitting } from '../../../runtime/keep_fitting'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import type { CardFactory, CardView } from './card_factory'

/** One record on a strip, with its card while it has one. */
export interface StripCard {
  type: number
  info: object
  /** Where it belongs among others of its kind. */
  priority: number
  /** The record as it came, to tell whether a later one differs. */
  jsonString: string
  /** The card shows an older record. */
  dirty: boolean
  card?: CardView
  /** The first of its places; set with the order. */
  slotIndex: number
}

/** Records by their kind, in the order in which they came. */
export type StripLists<C> = { [kind: number]: C[] }

/** How a page wants the cards of a refresh. */
export interface Flush {
  /** No free places at the end. */
  notNeedLessCard?: boolean
  /** Set by the strip if there was something new. */
  isFlushCard?: boolean
}

/** Ms in which a strip glides to a card. */
const GLIDE = 500

/**
 * The cards of a strip. A page offers its records and has them shown; cards whose records are still there stay, and
 * only what lies in view has a card at all. The strip is a list whose cells are empty: the cards hang in them.
 */
export abstract class CardStrip<C extends StripCard = StripCard> {
  /** The ordered cards, and where they lie. */
  protected mCardsData: C[] = []
  protected held: StripLists<C> = {}
  protected offered: StripLists<C> = {}
  protected mCardDirty = false
  private places: Places = { slots: [], focus: -1 }
  private isLong = true
  private isGathered = false
  private shown = new Set<C>()

  /** With `mCardHideRelease` cards that leave the view are used for others at once; otherwise they stay as they are. */
  constructor(
    protected readonly mList: List,
    private readonly mPageOpenParam: ParamRespOpenUI,
    private readonly mCardHideRelease: boolean,
    private readonly mCardWhere: number,
    private readonly kinds: Readonly<Record<number, CardFactory<never>>>,
  ) {
    mList.selectEnable = true
    keepFitting(mList, () => this.fit())
    this.setContainerElastic(true)
    mList.scroll.on('change', this, this.showCards)
  }

  /** Has the next refresh come although nothing was offered: then all cards go. */
  set cardDirty(value: boolean) {
    this.mCardDirty = value
  }

  /** With `true` its ends give way to a finger, as they do from the beginning. */
  setContainerElastic(on: boolean) {
    if (on) Object.assign(this.mList.scroll, { elasticDistance: EELASTICDISTANCE, elasticTime: EELASTICBACKTIME })
  }

  /**
   * Shows what was offered since the last time; resolves with `how` when the cards in view stand. Without anything new
   * it does nothing.
   */
  async flushCards<H extends Flush>(how = {} as H): Promise<H> {
    if (!this.mCardDirty) return how
    this.mCardDirty = false
    how.isFlushCard = true
    this.processData()
    this.mCardsData = this.order()
    this.isLong = !how.notNeedLessCard
    await this.lay()
    return how
  }

  private roll(direction: number) {
    const { startIndex, width, pitch } = this.mList
    this.setItemScrollToView(true, startIndex + direction * (getIsOther() ? Math.floor(width / pitch) : 1))
  }

  private async lay() {
    this.places = this.place(this.isLong)
    const { slots } = this.places
    for (const [at, card] of this.mCardsData.entries()) card.slotIndex = slots.indexOf(at)
    this.mList.length = slots.length
    await Promise.all(this.showCards())
  }

  /** Larger screens show fewer of the larger cards, and a PC's window may change its shape. */
  private fit() {
    const { mList, isGathered } = this
    if (isGathered) mList.left = 0
    mList.repeatX = Math.ceil(mList.width / mList.pitch)
    if (!this.mCardsData.length) return
    this.lay()
    if (isGathered) this.gather()
  }

  /** Few cards stand in the middle. For strips with nothing else beside them, after each refresh. */
  gather() {
    const { mList, slotCount } = this
    this.isGathered = true
    const free = mList.parent!.width - slotCount * mList.pitch
    mList.left = Math.max(0, free / 2)
    // Free places at the end would let it be drawn away.
    if (free >= 0) mList.length = slotCount
  }

  getCardsCount(): number {
    return this.mCardsData.length
  }

  /** Places that the cards take. */
  get slotCount(): number {
    return this.places.slots.filter((at) => at >= 0).length
  }

  getCardTag(type: number, info: object): string {
    return this.factoryOf(type).getUniqueID(info)
  }

  /** The place of the card that counts now; -1 for none. */
  get focus(): number {
    return this.places.focus
  }

  /** The card that was tapped last; empty without one. */
  getSelectCardTag(): string {
    const card = this.mCardsData[this.places.slots[this.mList.selectedIndex]]
    return card ? this.getCardTag(card.type, card.info) : ''
  }

  /** Turns to a place; without one to the card that counts now. When it glides it may begin `step` places away. */
  setItemScrollToView(tween: boolean, index?: number, step = 0) {
    const { mList } = this
    const last = Math.max(0, mList.length - (mList.repeatX - 1))
    const within = (slot: number) => Math.max(0, Math.min(slot, last))
    const target = within(index ?? this.places.focus)
    if (!tween) return mList.scrollTo(target)
    if (step) mList.scrollTo(within(target + step))
    mList.tweenTo(target, GLIDE)
    // A finger would stop it half-way.
    mList.pause(GLIDE)
  }

  /** Turns on: on pads by one place, on other screens by all that are in view. */
  rollLeft() {
    this.roll(1)
  }

  /** Turns back by as much. */
  rollRight() {
    this.roll(-1)
  }

  /** Turns to the card with that tag, if there is one. */
  setItemScrollToCard(tween: boolean, tag: string, step?: number) {
    const card = tag ? this.mCardsData.find(({ type, info }) => this.getCardTag(type, info) === tag) : undefined
    if (card) this.setItemScrollToView(tween, card.slotIndex, step)
  }

  /** Forgets all records. */
  clearCards() {
    for (const card of this.shown) this.hide(card)
    for (const card of Object.values(this.held).flat()) this.letGo(card)
    this.mCardDirty = false
    this.mCardsData = []
    this.held = {}
    this.offered = {}
    this.places = { slots: [], focus: -1 }
    this.mList.length = 0
  }

  /** The page is gone: all cards that wait to be used again go, too. */
  dispose() {
    this.clearCards()
    for (const kind of Object.values(this.kinds)) kind.destroy()
  }

  // What strips do in their own way

  /** The records that are placed, from the left. */
  protected abstract order(): C[]

  /** Their places; with `isLong` so many that the one that counts now can lie first. */
  protected abstract place(isLong: boolean): Places

  /** Takes the new records in the place of the old ones; each keeps the card of the one that it follows. */
  protected processData() {
    const old = new Set(Object.values(this.held).flat())
    for (const card of Object.values(this.offered).flat()) {
      const factory = this.factoryOf(card.type)
      const before = [...old].find(({ type, info }) => type === card.type && factory.isSame(card.info, info))
      if (!before) continue
      old.delete(before)
      card.card = before.card
      card.dirty = before.dirty || !!before.card?.isBlank || before.jsonString !== card.jsonString
      before.card = undefined
      if (this.shown.delete(before)) this.shown.add(card)
    }
    for (const card of old) this.letGo(card)
    this.held = this.offered
    this.offered = {}
  }

  protected offer(type: number, info: object, more?: Partial<C>) {
    const priority = this.factoryOf(type).getPriority(info)
    const card = { type, info, priority, jsonString: JSON.stringify(info), dirty: true, slotIndex: -1, ...more }
    ;(this.offered[type] ??= []).push(card as C)
    this.mCardDirty = true
  }

  protected factoryOf(type: number) {
    return this.kinds[type] as CardFactory<object>
  }

  /** Its card is free for another record. */
  protected letGo(card: C) {
    this.shown.delete(card)
    const { card: view } = card
    if (!view) return
    view.getSprite().removeSelf()
    this.factoryOf(card.type).in(view)
    card.card = undefined
  }

  /** Hangs the cards of all places in view into their cells, and takes those of all others off. */
  private showCards(): Promise<unknown>[] {
    const { mList, places, mCardsData } = this
    const total = places.slots.length
    const start = Math.max(0, Math.min(mList.startIndex, total - mList.repeatX))
    const inView = new Map<C, number>()
    // While it moves, a part of one more can be seen.
    for (let slot = start; slot < Math.min(total, start + mList.repeatX + 1); slot++) {
      const card = mCardsData[places.slots[slot]]
      // One that takes two places lies in the first of them that is in view.
      if (card && !inView.has(card)) inView.set(card, slot)
    }
    for (const card of this.shown) if (!inView.has(card)) this.hide(card)
    return [...inView].map(([card, slot]) => this.show(card, slot))
  }

  private async show(card: C, slot: number) {
    const { mList } = this
    const cell = mList.getCell(slot)
    // Else it would go on hanging where it was, over the card that has come there.
    if (!cell) return this.hide(card)
    if (!card.card) {
      card.card = builtIn(mList, () => this.factoryOf(card.type).out())
      card.dirty = true
    }
    const view = card.card
    const sprite = view.getSprite()
    sprite.x = (card.slotIndex - slot) * mList.pitch
    if (sprite.parent !== cell) cell.addChild(sprite)
    this.shown.add(card)
    if (!card.dirty) return
    card.dirty = false
    // A card that lacks its picture is still a card.
    await view.setData(this.mCardWhere, card.info, this.mPageOpenParam).catch(() => {})
  }

  private hide(card: C) {
    card.card?.getSprite().removeSelf()
    this.shown.delete(card)
    if (this.mCardHideRelease) this.letGo(card)
  }
}

export const kindsOf = (lists: StripLists<unknown>) => Object.keys(lists).map(Number)
