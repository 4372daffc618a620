import { EN_CARD } from '../../common/lessons/english'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { getIsSmall } from '../../core/tools/device'
import { warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { loading } from '../../model/ask'
import { CEnOpenPage } from '../../model/english/CEnOpenPage'
import { askOpinions, type Opinion, saysTooLittle, sendOpinion, tagsFor } from '../../model/english/opinion'
import type { EnglishLesson } from '../../model/english/records'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { en_appraise as layout } from '../../ui/en_main_ui/en_appraise'
import { closePage } from '../close_page'
import { StarRating } from './StarRating'

const PRAISE = '请具体说说老师的优点和对老师的认可，这样老师会做的更好哦！'
const COMPLAINT = '请具体说说哪里不满意，我们下次会做的更好哟～'
/** From so many stars on there are tags for the teacher, and the words may be left out. */
const GOOD = 4

/** Heights of the panel, and where its three blocks stand: by whether the teacher's tags are shown, and the network's. */
const PLACES = {
  none: [1033, 427, 614, 1025],
  teacher: [1162, 317, 700, 1089],
  network: [1162, 315, 494, 1089],
  both: [1374, 190, 590, 1184],
} as const
/** Heights and places where the words to write stand beside the stars: only these move. */
const LOW_PLACES = {
  none: [930, 490, 740, 850],
  teacher: [930, 400, 830, 850],
  network: [930, 400, 650, 850],
  both: [930, 365, 775, 850],
} as const

/** How was the lesson? Parents rate the teacher and the network. */
export class en_appraise extends Page(layout) {
  private open!: ParamRespOpenUI
  private mParam!: EnglishLesson
  private isSending = false
  private readonly teacher = new StarRating(this.boxPerfor, this.labTeacherAppraise, this.boxTagOne)
  private readonly network = new StarRating(this.boxNet, this.labNetAppraise, this.boxTagTwo)

  constructor() {
    super()
    this.btnSubmit.disabled = true
    this.btnClose.on('click', this, this.close)
    this.btnSubmit.on('click', this, this.submitAppraise)
    this.btnTeacherInfo.on('click', this, () => CEnOpenPage.openTeacherInfoById(this.mParam.teacherId))
    this.place()
  }

  override async setPageData(open: ParamRespOpenUI, { data }: { data: EnglishLesson }) {
    this.open = open
    this.mParam = data
    const asked = loading(askOpinions(data))
    open.pagePrepared()
    try {
      const { teacher, network } = await asked
      if (this.destroyed) return
      this.teacher.open((stars) => tagsFor(teacher, stars), this.rateTeacher)
      this.network.open((stars) => tagsFor(network, stars), this.rateNetwork)
    } catch (error) {
      warn((error as Error).stack)
    }
  }

  private readonly rateTeacher = () => {
    const isGood = this.teacher.count >= GOOD
    this.btnSubmit.disabled = false
    this.boxTagOne.visible = isGood
    this.inputText.prompt = isGood ? PRAISE : COMPLAINT
    this.place()
  }

  private readonly rateNetwork = (before: number) => {
    if (before) return
    this.boxTagTwo.visible = true
    this.place()
  }

  private place() {
    const [teacher, network] = [this.boxTagOne.visible, this.boxTagTwo.visible]
    const asked = teacher && network ? 'both' : teacher ? 'teacher' : network ? 'network' : 'none'
    const places = (getIsSmall() ? LOW_PLACES : PLACES)[asked]
    ;[this.imgAllBg.height, this.boxTeacherBig.y, this.boxNetBig.y, this.boxInputBig.y] = places
  }

  private async submitAppraise() {
    const opinion: Opinion = {
      teacherScore: this.teacher.count,
      networkScore: this.network.count,
      teacherComment: this.inputText.text,
      teacherTags: this.teacher.chosen,
      networkTags: this.network.chosen,
    }
    if (saysTooLittle(opinion)) return onShowTips('评价不能少于10个字哟～')
    if (this.isSending) return
    this.isSending = true
    try {
      await loading(sendOpinion(this.mParam, opinion))
    } catch (error) {
      warn((error as Error).stack)
      return onShowTips('提交失败，请重试')
    } finally {
      this.isSending = false
    }
    // Its card shows that, whether or not the list below asks for this lesson again.
    this.mParam.evaluated = true
    if (!this.destroyed) this.close()
    onShowTips('提交成功', true)
  }

  /** The pages below look what has changed. */
  private close() {
    EventNotice.instance().Emit(EN_CARD.FLUSH_MAIN_VIEW)
    EventNotice.instance().Emit(EN_CARD.FLUSH_MY_COURSE)
    closePage(this.open)
  }
}
