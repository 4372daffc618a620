import { EVENT_CHILD_LEFT, EVENT_CLOSE_PAGE_FOR_JIANYI } from '../../common/events'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { Node } from '../../engine/node'
import { ask } from '../../model/ask'
import { openHostPage } from '../../model/host_page'
import type { ParamRespProto } from '../../terrok/request/envelope'
import type { PageView } from '../../terrok/ui/page_contract'
import { icon_suggestions } from '../../ui/new_main/icon_suggestions'

const CONFIG = 'api_index.php/index/feedback/config'
const REPLIES = 'api_index.php/index/publics/newMessage'
const WERE_READ = 'api_index.php/index/publics/resetMessage'

/** Pages as the service's configuration of the button knows them. */
export type FeedbackPage =
  | 'homePage'
  | 'assessmentCenter'
  | 'myCourses'
  | 'videoLessons'
  | 'assessmentClassification'
  | 'gradingEvaluation'
  | 'projectEvaluation'
  | 'measurementPhase'
  | 'campTest'
  | 'coursesClassification'
  | 'computerCourses'
  | 'sudokuProject'
  | 'preSchool'
  | 'makeLesson'
  | 'trialClass'
  | 'niboMind'
  | 'interactiveClass'
  | 'boutiqueVideoClass'
  | 'parentClass'
  | 'courseCampCard'
  | 'mathThinking'

/** The button for parents who want to say something. There is one, and it moves from page to page. */
export class suggestions extends Page(icon_suggestions) {
  private static one: suggestions | undefined

  /** Where it is shown: 1 by page. */
  private config: Partial<Record<FeedbackPage, number>> | undefined
  /** The page that has asked for it last. */
  private pageWho: FeedbackPage | '' = ''
  /** How many answers nobody has read yet; unknown at first. */
  private newXx: number | undefined
  private msgKey = ''
  /** No page but the home holds it. */
  private isClosePage = true

  static instance(): suggestions {
    return (suggestions.one ??= new suggestions())
  }

  constructor() {
    super()
    this.btnFeedback.on('click', this, this.onOpenFanKuiPage)
    EventNotice.instance().AddNotice(EVENT_CLOSE_PAGE_FOR_JIANYI, this, this.pageClosed)
    EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, this, this.removeSuggestions)
  }

  /** Pages ask for it when they open, and when they are seen again. It comes if the service wants it there. */
  async show(page: Node & PageView, pageKey: FeedbackPage) {
    // The home lies beneath the page that holds it.
    if (pageKey === 'homePage' && !this.isClosePage) return
    this.pageWho = pageKey
    this.getNewNotice()
    this.config ??= await this.still(dataOf(ask.lessons<typeof this.config>(CONFIG)))
    if (page.destroyed || !this.config) return
    if (this.config[pageKey] === 1) this.attach(page)
    else this.removeSelf()
  }

  /** Looks whether somebody has answered. */
  async getNewNotice() {
    const asking = dataOf(ask.lessons<{ feedback?: { num: number; msgKey: string } }>(REPLIES))
    const { feedback } = (await this.still(asking)) ?? {}
    if (!feedback) return
    this.newXx = feedback.num
    this.msgKey = feedback.msgKey
    if (feedback.num > 0) this.setVisible(true)
  }

  /** Opens the host's form. Answers that are read there no longer call for a tap. */
  async onOpenFanKuiPage() {
    if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.SUGG_JY)) return
    const { pageWho: pageKey, newXx: haveReply } = this
    openHostPage('feedback_suggestions', { pageKey, haveReply })
    if (!haveReply) return
    this.newXx = 0
    this.still(ask.lessons(WERE_READ, { msgKey: this.msgKey })).then(
      () => this.setVisible(false),
      () => {},
    )
  }

  /** Nobody is signed in any more. */
  removeSuggestions() {
    this.destroy()
  }

  override destroy() {
    if (suggestions.one === this) suggestions.one = undefined
    super.destroy()
  }

  private attach(page: Node & PageView) {
    page.addChild(this)
    this.isClosePage = false
    // Else it would be destroyed with the page.
    const leave = { dispose: () => this.parent === page && this.removeSelf() }
    page.mParamRespOpenUI?.addDisposeBeforePageRemove?.(leave)
  }

  private setVisible(isVisible: boolean) {
    this.btnFeedback.visible = isVisible
    this.imgMessage.visible = isVisible
  }

  private pageClosed() {
    this.isClosePage = true
  }
}

/** The answer's data, or nothing: without it the button stays as it is. */
const dataOf = <T>(asking: Promise<ParamRespProto<T>>): Promise<T | undefined> =>
  asking.then(
    ({ respData }) => respData,
    () => undefined,
  )
