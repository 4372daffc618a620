import { E_CARD_TYPE } from '../../../common/lessons/cards'
import { type E_CARD_WHERE, E_COURSE_STATUS } from '../../../common/lessons/states'
import { getNowTime } from '../../../core/tools/now'
import type { List } from '../../../engine/nodes/list'
import { type Ordered, orderFree, orderPaying, type Places, placesOf } from '../../../model/main_ui/order'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { cardKinds } from './card_kinds'
import { CardStrip, type StripCard } from './card_strip'

/** One record of the maths lessons' strips. */
export interface CCardData extends Ordered, Omit<StripCard, keyof Ordered> {
  info: object
  /** The series that a lesson belongs to, where lessons are grouped by it. */
  serial?: Serial
}

export interface Serial {
  subjectID: unknown
  subjectName: string
}

/** A strip of maths lessons, with all that belongs to them. */
export class CCardContainer extends CardStrip<CCardData> {
  protected mIsVIP = false

  constructor(list: List, open: ParamRespOpenUI, release: boolean, where: E_CARD_WHERE) {
    super(list, open, release, where, cardKinds)
  }

  /** Whether the child pays, which decides the order from the next refresh on. */
  set vip(value: boolean) {
    this.mIsVIP = value
  }

  /** Offers a record for the next refresh. */
  addCard(type: E_CARD_TYPE, info: object, serial?: Serial) {
    const { status, hide } = info as { status?: number; hide?: number }
    if (type === E_CARD_TYPE.COURSE && status === E_COURSE_STATUS.CANCEL) return
    if (type === E_CARD_TYPE.EVALUATION && hide === 1) return
    this.offer(type, info, { serial })
  }

  protected override processData() {
    super.processData()
    const { PERENTS, COURSE } = E_CARD_TYPE
    const { [PERENTS]: parents = [], [COURSE]: lessons = [], ...others } = this.held
    this.held = { ...others, [COURSE]: [...lessons, ...parents].sort(byStart) }
  }

  protected override order(): CCardData[] {
    return this.mIsVIP ? orderPaying(this.held, getNowTime().getTime()) : orderFree(this.held)
  }

  protected override place(isLong: boolean): Places {
    return placesOf(this.mCardsData, this.mList.repeatX, isLong)
  }
}

export const byStart = (a: Ordered, b: Ordered) => a.priority - b.priority
