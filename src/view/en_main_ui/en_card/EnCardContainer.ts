import { E_EN_CARD_TYPE, type E_EN_CARD_WHERE } from '../../../common/lessons/english'
import type { List } from '../../../engine/nodes/list'
import { type Places, withRoom } from '../../../model/main_ui/order'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { CardStrip, type StripCard } from '../../main_ui/strip/card_strip'
import { cardKinds } from './card_kinds'

const { COURSE_END, TASK, EVALUATION, COURSE_INTRO, COURSE } = E_EN_CARD_TYPE

/** A strip of English cards: what is over, what to do, and the lessons to come. */
export class EnCardContainer extends CardStrip {
  constructor(list: List, open: ParamRespOpenUI, release: boolean, where: E_EN_CARD_WHERE) {
    super(list, open, release, where, cardKinds)
  }

  /** Offers a record for the next refresh; there are some that no strip shows. */
  addCard(type: E_EN_CARD_TYPE, info: object) {
    if (cardKinds[type]) this.offer(type, info)
  }

  /** Back to its beginning, for a strip that was emptied. */
  resetSoltIndex() {
    this.mList.selectedIndex = 0
    this.mList.scrollTo(0)
  }

  protected override order(): StripCard[] {
    const { held } = this
    // The latest lesson first; those of the home come in their order and have no time here.
    held[COURSE]?.sort((a, b) => b.priority - a.priority)
    return [COURSE_END, TASK, EVALUATION, COURSE_INTRO, COURSE].flatMap((kind) => held[kind] ?? [])
  }

  protected override place(): Places {
    const task = this.mCardsData.findLastIndex(({ type }) => type === TASK)
    return withRoom([...this.mCardsData.keys()], task > 0 ? task : -1, this.mList.repeatX)
  }
}
