/*
 * Shows a form for rating a lesson and sends what was filled in. setPageData restores an earlier
 * draft and asks for the tags; only when they have come do the two StarRating objects open and
 * report taps to rateTeacher and rateNetwork. Each tap or input is noted in the page's own params,
 * so a page opened again with them continues there. Submitting marks the lesson's record as
 * evaluated, tells the pages below and closes.
 */
import { EN_CARD } from '../../common/lessons/english'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { atMost } from '../../core/tools/at_most'
import { warn } from '../../core/tools/log'
import { oneAtATime } from '../../core/tools/one_at_a_time'
import { onShowTips } from '../../core/tools/overlays'
import { taps } from '../../engine/pointer/taps'
import { LONGEST_ANSWER } from '../../model/answers'
import { CEnOpenPage } from '../../model/en_main_ui/CEnOpenPage'
import { askOpinions, type Opinion, saysTooLittle, sendOpinion, tagsFor } from '../../model/en_main_ui/opinion'
import type { EnglishLesson } from '../../model/en_main_ui/records'
import { loading } from '../../model/loading'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { en_appraise as layout, TAG_ROWS } from '../../ui/en_main_ui/en_appraise'
import { StarRating } from './StarRating'

const PRAISE = '请具体说说老师的优点和对老师的认可，这样老师会做得更好哦！'
const COMPLAINT = '请具体说说哪里不满意，我们下次会做得更好哟～'
const FAILED = '提交失败，请重试'
/** From so many stars on there are tags for the teacher, and the words may be left out. */
const GOOD = 4

type Params = Given<'en_appraise'>

/** How was the lesson? Parents rate the teacher and the network. */
export class en_appraise extends Page(layout) {
  private mParam!: EnglishLesson
  private params!: Params
  /**
   * Made after the layout's boxes exist, as fields are set once super() has returned.
   */
  private readonly teacher = new StarRating(this.boxPerfor, this.labTeacherAppraise, this.boxTagOne)
  private readonly network = new StarRating(this.boxNet, this.labNetAppraise, this.boxTagTwo)

  constructor() {
    super()
    // Stays so until the teacher has stars; a rating of the network alone can't be sent.
    this.btnSubmit.disabled = true
    this.btnClose.on('click', this, this.leave)
    this.btnSubmit.on('click', this, this.submitAppraise)
    this.btnTeacherInfo.on('click', this, () => CEnOpenPage.openTeacherInfoById(this.mParam.teacherId))
    this.btnAgain.on('click', this, this.ask)
    this.inputText.prompt = PRAISE
  }

  override setPageData(_open: ParamRespOpenUI, params: Given<'en_appraise'>) {
    // Kept as the same object, because `note` writes the draft into it for whoever opens the page
    // with it again.
    this.params = params
    this.mParam = params.data
    this.inputText.text = params.opinion?.teacherComment ?? ''
    this.on('click', this, this.note)
    this.inputText.on('input', this, this.note)
    this.ask()
  }

  /** The stars can be tapped once it is known what goes with them. */
  private async ask() {
    this.showAgain(false)
    try {
      // The wait has a limit, so a host that never answers ends in the catch below as well.
      const told = await this.still(loading(atMost(LONGEST_ANSWER, askOpinions(this.mParam)), this))
      // No answer is treated as a failure, which puts the button for asking again in place of the
      // one for submitting.
      if (!told) throw new Error('没有回答')
      const { teacher, network } = told
      // Empty on a first visit; otherwise the stars and tags of the draft are handed on to be
      // shown again.
      const { teacherScore, teacherTags, networkScore, networkTags } = this.params.opinion ?? {}
      this.teacher.open((stars) => tagsFor(teacher, stars), this.rateTeacher, teacherScore, teacherTags)
      this.network.open((stars) => tagsFor(network, stars), this.rateNetwork, networkScore, networkTags)
    } catch (error) {
      warn((error as Error).stack)
      this.showAgain(true)
    }
  }

  private showAgain(isLost: boolean) {
    this.btnAgain.visible = isLost
    this.btnSubmit.visible = !isLost
  }

  private readonly rateTeacher = () => {
    // Four stars show the tags and ask for praise; three hide them and ask what was wrong.
    const isGood = this.teacher.count >= GOOD
    this.btnSubmit.disabled = false
    this.boxTagOne.visible = isGood
    this.inputText.prompt = isGood ? PRAISE : COMPLAINT
    if (isGood) this.growForTags()
  }

  private readonly rateNetwork = (before: number) => {
    // `before` is the count that stood before this tap. Only the first rating brings the tags,
    // later ones find them there.
    if (before) return
    this.boxTagTwo.visible = true
    this.growForTags()
  }

  /** The stars go up a little, and tags come where a finger may still drum. */
  private growForTags() {
    // Equal heights mean that the page has grown already. Teacher and network both come here, in
    // either order, and the cards must grow only once.
    if (this.boxMove.height === this.boxScale.height) return
    this.boxMove.height = this.boxScale.height
    for (const card of [this.boxTeacherBig, this.boxNetBig]) card.height += TAG_ROWS
    taps.replaced()
  }

  /** Not before the stars stand as they were. */
  private note() {
    // A tap during the wait would otherwise replace the kept draft by stars that are not restored
    // yet.
    if (this.boxPerfor.mouseEnabled) this.params.opinion = this.opinion
  }

  private get opinion(): Opinion {
    return {
      teacherScore: this.teacher.count,
      networkScore: this.network.count,
      teacherComment: this.inputText.text,
      teacherTags: this.teacher.chosen,
      networkTags: this.network.chosen,
    }
  }

  private readonly submitAppraise = oneAtATime(async () => {
    // Read once, so that what is checked is also what is sent, even if the form changes meanwhile.
    const { opinion } = this
    if (saysTooLittle(opinion)) return onShowTips('评价不能少于10个字哟～')
    try {
      // A refusal and an error end alike: a tip, and the page stays with all that was filled in.
      if (!(await loading(sendOpinion(this.mParam, opinion)))) return onShowTips(FAILED)
    } catch (error) {
      warn((error as Error).stack)
      return onShowTips(FAILED)
    }
    // Its card shows that, whether or not the list below asks for this lesson again.
    this.mParam.evaluated = true
    // The page may have been closed during the wait. Then there is nothing to leave, but the
    // success is still told.
    if (!this.destroyed) this.leave()
    onShowTips('提交成功', true)
  })

  /** The pages below look what has changed. */
  private leave() {
    EventNotice.instance().Emit(EN_CARD.FLUSH_MAIN_VIEW)
    EventNotice.instance().Emit(EN_CARD.FLUSH_MY_COURSE)
    this.close()
  }
}
