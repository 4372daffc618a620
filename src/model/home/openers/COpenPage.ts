import { E_NEW_EVENT } from '../../../common/events'
import type { E_PAGE_TYPE } from '../../../common/page_types'
import { EventNotice } from '../../../core/event/EventNotice'
import type { LessonPrizes } from '../../game/CPK'
import { openPage } from '../../open_page'
import type { GivenTo, PageName } from '../../pages/all'
import type { OpenedUnit } from '../../pages/common_module'
import type { ActivityPop } from '../home_records'
import type { Memento, StageBook, UpgradeGift } from '../memento'

/** What a child shares of a finished stage: its letter, photo and trophy, or some of them. */
export type ShareMode = 'letter' | 'noTrophy' | 'noPhoto' | 'noLetter' | 'allShare'

/** Pop-ups that many screens open. */
export class COpenPage {
  /** A review lesson has opened. */
  static async openExplorePop(cardInfo: OpenedUnit) {
    await openOrGiveWay('explore_open', cardInfo)
  }

  /** An activity, announced on a page. Tells whether it stands. */
  static openActivityPop(pop: ActivityPop, page: E_PAGE_TYPE): Promise<boolean> {
    return openPage('activity_pop', [pop, page])
  }

  // The end of a stage

  static async openUpgradeGiftPop(data: UpgradeGift) {
    await openOrGiveWay('upgrade_gift', { data })
  }

  /** What the last lesson won. */
  static async openTicketPop(prizes: LessonPrizes) {
    await openOrGiveWay('pop_yly', prizes)
  }

  /** `isNew` when the child has just unpacked it. */
  static async openUpgradeBookPop(data: StageBook, isNew = false) {
    await openOrGiveWay('upgrade_book', { data, isNew })
  }

  static openUpgradeLetterPop(data: Memento) {
    openPage('upgrade_letter', { data })
  }

  /** What to share; without a letter there is no choice. */
  static openUpgradeChoicePop(data: Memento) {
    if (data.letterUrl) openPage('upgrade_choice', { data })
    else COpenPage.openUpgradeSharePop(data, 'noLetter')
  }

  static openUpgradeSharePop(data: Memento, mode: ShareMode) {
    openPage('upgrade_share', { data, mode })
  }
}

/** One that waited in the home's queue. If it doesn't open nothing stands that could close, and others wait for that. */
async function openOrGiveWay<N extends PageName>(page: N, ...given: GivenTo<N>) {
  if (!(await openPage(page, ...given))) EventNotice.instance().Emit(E_NEW_EVENT.EVENT_POP_CLOSE)
}
