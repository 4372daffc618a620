import { EENTRANCE_TYPE } from '../../../common/lessons/lessons'
import { ECLASS_TYPE } from '../../../common/lessons/subjects'
import { E_PAGE_TYPE } from '../../../common/page_types'
import { E_GAME_PAGE, type GamePage } from '../../../common/playground/playground'
import type { PageRequest } from '../../../core/layout/opens'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { terrok } from '../../../terrok/terrok'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { ask } from '../../ask'
import { childIsBusy } from '../../child_is_busy'
import { HomeStudy } from '../../home/HomeStudy'
import { openAddress } from '../../open_address'
import { closeIfOpen, openRequest } from '../../open_page'
import { pageRequest } from '../../pages/all'

const WAS_HANDLED = 'api_index.php/student/message/handler'
/** Out: the host lifts the cover with which it came back to the client. */
const LIFT_COVER = 'remove_trans_anmation'

/** What a message leads to. */
enum ACTION {
  PAGE = 2,
  LINK = 3,
}

const { AI, RECORD, RM, PARENTS } = EENTRANCE_TYPE
const session = () => CPlayerInfo.instance()

/** The pages that messages name, with what each is given. It is read anew each time: the child may be another. */
const viewList: Record<number, (() => PageRequest) | undefined> = {
  [E_PAGE_TYPE.ASSESSMENT_CENTER]: () => pageRequest('assessment_center'),
  [E_PAGE_TYPE.GRADING_EVALUATION]: () => pageRequest('sudoku_score_assess', { type: ECLASS_TYPE.MATH_COUSE }),
  [E_PAGE_TYPE.PROJECT_EVALUATION]: () =>
    pageRequest('topic_assessment_fold', {
      _type: ECLASS_TYPE.MATH_COUSE,
      _lableTip: '青栗益智专题测评',
      step: session().getPlayerInfo().attendClass,
    }),
  [E_PAGE_TYPE.MY_COURSES]: () => pageRequest('my_live_couse', { courseCount: 0 }),
  [E_PAGE_TYPE.VIDEO_LESSONS]: () => pageRequest('record_selview'),
  [E_PAGE_TYPE.BOUTIQUE_VIDEO_CLASS]: () =>
    pageRequest('ai_view', [session().getRecodeModlData('record_view') ?? null, false, RECORD]),
  [E_PAGE_TYPE.NIBO_MIND]: () => pageRequest('ai_view', [null, false, RM]),
  [E_PAGE_TYPE.INTERACTIVITY_CLASS]: () => pageRequest('ai_view', [null, false, AI]),
  [E_PAGE_TYPE.PARENT_CLASS]: () => pageRequest('parents_class', [null, false, PARENTS]),
}

/** What the playground must first load packages for. */
const games: Record<number, GamePage | undefined> = {
  [E_PAGE_TYPE.AMUSEMENT_PARK]: E_GAME_PAGE.GAME_MAINCITY,
  [E_PAGE_TYPE.SPRITE_HOME]: E_GAME_PAGE.ZINNY_SPRITE,
}

/** Does what a message leads to: one that the child tapped in the host's notifications, or in the client. */
export class messageNoticePublicFunc {
  private static one: messageNoticePublicFunc | undefined

  static instance(): messageNoticePublicFunc {
    return (messageNoticePublicFunc.one ??= new messageNoticePublicFunc())
  }

  /**
   * `actionType` 1 leads nowhere, 2 to the page `eventId`, an `E_PAGE_TYPE`, and 3 to `link`. Only notifications have a
   * `customMessageId`. `messageId` isn't used.
   */
  openPageView(
    customMessageId?: number | string | null,
    _messageId?: number,
    actionType?: number,
    eventId?: number,
    link?: string,
    linkType?: string,
  ) {
    if (actionType === ACTION.LINK) {
      liftCover()
      openAddress(link, { type: linkType ?? '' })
    } else if (actionType === ACTION.PAGE) {
      if (customMessageId) reportHandled(customMessageId)
      this.openEvent(eventId ?? 0)
    }
  }

  /** Closes all windows. */
  onCloseTipsCenter() {
    closeIfOpen({ type: E_UI_TYPE.TIPS })
  }

  private async openEvent(eventId: number) {
    // A match has its questions among the windows, and its clock runs on: the message waits in the message centre.
    if (childIsBusy()) return liftCover()
    const game = games[eventId]
    if (game) {
      liftCover()
      HomeStudy.instance().loadPlayGameRes(game)
    }
    const page = viewList[eventId]?.()
    if (!page) return
    const stands = await openRequest(page)
    // Also when it doesn't: the child would sit behind the cover.
    liftCover()
    if (stands) this.onCloseTipsCenter()
  }
}

const liftCover = () => terrok.sendMessageSyn({ messageName: LIFT_COVER })

function reportHandled(customMessageId: number | string) {
  const body = { action: 1, messageId: 0, templateType: 2, customMessageId }
  ask.lessons(WAS_HANDLED, body).catch(() => {})
}
