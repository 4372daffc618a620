import { E_NEW_EVENT } from '../../../common/events'
import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import type { E_PAGE_TYPE } from '../../../common/page_types'
import { EventNotice } from '../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getIsPc } from '../../../core/tools/device'
import { openHostPage } from '../../lesson/host_page'
import { HomeTools } from '../HomeTools'
import type { ActivityPop } from '../home_records'
import type { Memento, StageBook } from '../memento'
import { openKnown } from './pages'

const { PAYMENT_NOTICE } = E_NATIVE_VERSION

/** What a child shares of a finished stage: its letter, photo and trophy, or some of them. */
export type ShareMode = 'letter' | 'noTrophy' | 'noPhoto' | 'noLetter' | 'allShare'

/** A host's page for a link. */
export interface LinkPage {
  link: string
  /** 1 upright, 0 lying. */
  isPortrait: 0 | 1
  /** Kind of link, such as "chEvaReport". */
  type?: string
}

/** Pages of the host, and pop-ups, that many screens open. */
export class COpenPage {
  // Pages of the host

  /** Where something is paid: on a PC as a code for a phone's camera. Hosts that can't do it ask for their update. */
  static openPaymentView(link: string) {
    if (!CPlayerInfo.instance().getUpdateCheck(PAYMENT_NOTICE)) return
    if (getIsPc())
      HomeTools.openNativeUI('open_qr_code', undefined, { link, moduleType: 1, text: '微信或浏览器扫码完成支付' })
    else HomeTools.openNativeUI('open_payment_page', undefined, { link, isPortrait: 1 })
  }

  /** A page of the web; in the host's payment page if it has one, which shows more. Tells whether it opened. */
  static openLinkView(link: string, isPortrait: 0 | 1): Promise<boolean> {
    const hasPayment = CPlayerInfo.instance().getUpdateCheck(PAYMENT_NOTICE, false)
    const page = hasPayment && !getIsPc() ? 'open_payment_page' : 'open_link'
    return openHostPage(page, { link, isPortrait })
  }

  /** A page of the web in the host's plain page, which is told more about the link. */
  static openLinkObjParams(params: LinkPage) {
    HomeTools.openNativeUI('open_link', undefined, params)
  }

  // Pop-ups

  /** A review lesson has opened. */
  static async openExplorePop(cardInfo: object) {
    await openOrGiveWay('explore_open', cardInfo)
  }

  /** An activity, announced on a page. Tells whether it stands. */
  static openActivityPop(pop: ActivityPop, page: E_PAGE_TYPE): Promise<boolean> {
    return openKnown('activity_pop', [pop, page])
  }

  // The end of a stage

  static async openUpgradeGiftPop(data: object) {
    await openOrGiveWay('upgrade_gift', { data })
  }

  /** What the last lesson won. */
  static async openTicketPop(prizes: object) {
    await openOrGiveWay('pop_yly', prizes)
  }

  /** `isNew` when the child has just unpacked it. */
  static async openUpgradeBookPop(data: StageBook, isNew = false) {
    await openOrGiveWay('upgrade_book', { data, isNew })
  }

  static openUpgradeLetterPop(data: Memento) {
    openKnown('upgrade_letter', { data })
  }

  /** What to share; without a letter there is no choice. */
  static openUpgradeChoicePop(data: Memento) {
    if (data.letterUrl) openKnown('upgrade_choice', { data })
    else COpenPage.openUpgradeSharePop(data, 'noLetter')
  }

  static openUpgradeSharePop(data: Memento, mode: ShareMode) {
    openKnown('upgrade_share', { data, mode })
  }
}

/** One that waited in the home's queue. If it doesn't open nothing stands that could close, and others wait for that. */
async function openOrGiveWay(...page: Parameters<typeof openKnown>) {
  if (!(await openKnown(...page))) EventNotice.instance().Emit(E_NEW_EVENT.EVENT_POP_CLOSE)
}
