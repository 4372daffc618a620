import { E_NEW_EVENT } from '../../../common/events'
import type { E_PAGE_TYPE } from '../../../common/page_types'
import { EventNotice } from '../../../core/event/EventNotice'
import type { UpgradeGift } from '../../lesson/ProtoRequest'
import type { LessonPrizes } from '../../mini_game/pk_sudoku/CPK'
import { type Address, openAddress, openBill } from '../../open_address'
import { openPage } from '../../open_page'
import type { GivenTo, PageName } from '../../pages/all'
import type { OpenedUnit } from '../../pages/common_module'
import type { Memento, StageBook } from '../../upgrade/memento'
import type { ActivityPop } from '../home_records'

/** What a child shares of a finished stage: its letter, photo and trophy, or some of them. */
export type ShareMode = 'letter' | 'noTrophy' | 'noPhoto' | 'noLetter' | 'allShare'

/** What many screens open: pages of the web, and pop-ups. */
export class COpenPage {
  /** A page of the web, upright (1) or lying (0). */
  static async openLinkView(link: Address, isPortrait: 0 | 1) {
    await openAddress(link, { isPortrait })
  }

  /** The same, always on the host's plain page, which is told of the kind of link, such as "chEvaReport". */
  static async openLinkObjParams({
    link,
    isPortrait,
    type = '',
  }: {
    link: Address
    isPortrait?: 0 | 1
    type?: string
  }) {
    await openAddress(link, { isPortrait, type })
  }

  /** A bill. */
  static async openPaymentView(paylink: Address) {
    await openBill(paylink)
  }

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

/** What the last lesson won, over whatever page: `_parent` doesn't matter. */
export const openYlyTop = (_parent: unknown, prizes: object) => COpenPage.openTicketPop(prizes)

/** One that waited in the home's queue. If it doesn't open nothing stands that could close, and others wait for that. */
async function openOrGiveWay<N extends PageName>(page: N, ...given: GivenTo<N>) {
  if (!(await openPage(page, ...given))) EventNotice.instance().Emit(E_NEW_EVENT.EVENT_POP_CLOSE)
}
