import { E_CARD_TYPE } from '../../common/lessons/cards'
import { E_CARD_WHERE, E_COURSE_STATUS } from '../../common/lessons/states'
import { getNowTime } from '../../core/tools/now'
import type { List } from '../../engine/nodes/list'
import { orderCentre } from '../../model/main_ui/order'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { byStart, CCardContainer, type CCardData, type Serial } from '../main_ui/strip/CCardContainer'
import { kindsOf } from '../main_ui/strip/card_strip'

const { ACTIVITY_AD, DEVICE_WARN, EMPTY, TASK, COURSE, SPLIT } = E_CARD_TYPE

/** The strip of the course centre: the service's answers come page by page, and each adds to what is there. */
export class CCardContainerCourse extends CCardContainer {
  constructor(list: List, open: ParamRespOpenUI) {
    super(list, open, true, E_CARD_WHERE.MY_COURSE)
  }

  override addCard(type: E_CARD_TYPE, info: object, serial?: Serial) {
    const isOff = type === ACTIVITY_AD || type === DEVICE_WARN || type === EMPTY || (type === TASK && !this.mIsVIP)
    // Cancelled lessons are offered, too: they take the place of what was shown before.
    if (!isOff) this.offer(type, info, { serial })
  }

  protected override processData() {
    for (const kind of kindsOf(this.offered)) {
      const held = (this.held[kind] ??= [])
      for (const card of this.offered[kind]!) {
        const at = held.findIndex((each) => this.factoryOf(kind).isSame(card.info, each.info))
        const isCancelled = kind === COURSE && (card.info as { status?: number }).status === E_COURSE_STATUS.CANCEL
        if (isCancelled) this.drop(held, at)
        else if (at < 0) held.push(card)
        else renew(held[at], card)
      }
    }
    this.offered = {}
    this.held[COURSE]?.sort(byStart)
  }

  protected override order(): CCardData[] {
    return orderCentre(this.held, getNowTime().getTime(), (first) => this.dividerOf(first))
  }

  private drop(held: CCardData[], at: number) {
    for (const card of at < 0 ? [] : held.splice(at, 1)) this.letGo(card)
  }

  /** Names the series of the lessons behind it. */
  private dividerOf({ serial }: CCardData): CCardData {
    const info = { tips: serial?.subjectName ?? '' }
    return { type: SPLIT, info, priority: 0, jsonString: JSON.stringify(info), dirty: true, slotIndex: -1 }
  }
}

/** A lesson can have moved to another day. */
function renew(card: CCardData, { info, jsonString, priority, serial }: CCardData) {
  if (card.jsonString !== jsonString) card.dirty = true
  Object.assign(card, { info, jsonString, priority, serial })
}
