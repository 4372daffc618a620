import { EVENT_CLOSE_PAGE_FOR_JIANYI, EVENT_LESSON_RATED } from '../../common/events'
import { EVENT_PLAY_STAR_ANI, EVENT_RECORD_END_FEN } from '../../common/host_messages'
import { E_EVALUATE_TYPE, EENTRANCE_TYPE } from '../../common/lessons/lessons'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { onShowTips } from '../../core/tools/overlays'
import type { Node } from '../../engine/node'
import type { Label } from '../../engine/nodes/label'
import { hostVisits } from '../../model/host_page'
import { KeptFirst } from '../../model/kept_first'
import { CRequestData } from '../../model/lesson/CRequestData'
import { openAddress } from '../../model/open_address'
import { openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import { forgetCard, readCard } from '../../model/record/card_record'
import { type ChapterCard, setNewListItemData } from '../../model/record/chapter_cards'
import { type CampRecord, isStudied, materialOf, RECORD_RELETYPE } from '../../model/record/chapters'
import { type CampAnswer, OpenedCamp } from '../../model/record/OpenedCamp'
import { E_PERFORMANCE, getDevicePerformanceSyn } from '../../terrok/config/startup_info'
import { E_PARAM_PASS_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { cousel_view as layout } from '../../ui/record/cousel_view'
import { fitText } from '../fit_text'
import { suggestions } from '../new_main/suggestions'
import { type CampEvaluation, CampSummary } from './camp/CampSummary'
import { ChapterActions } from './camp/ChapterActions'
import { ChapterRow } from './camp/ChapterRow'
import { ChapterSearch } from './camp/ChapterSearch'
import { openPublicity, remindToBook } from './camp/reminders'
import { type StarNews, StarReward } from './camp/StarReward'

const { ASSESS, DETAIL, NULLYE, DA } = RECORD_RELETYPE

/** So many Chinese letters fit the short plate. */
const SHORT = 5

/** A camp of recorded lessons: its chapters, and the way into each of them. */
export class cousel_view extends Page(layout) {
  private open!: ParamRespOpenUI
  private readonly chapters = new KeptFirst(this)
  private readonly challenge = new KeptFirst(this)
  /** Whether the latest are here. */
  private hasChapters = false
  private hasChallenge = false
  private mRequestParm: Given<'cousel_view'>[2] | undefined
  private readonly camp = new OpenedCamp()
  private readonly row = new ChapterRow(this, (card) => this.setPageLab(card))
  private readonly actions = new ChapterActions(this.camp)
  private readonly reward = new StarReward(this, this.camp, this.row)
  private readonly summary = new CampSummary(this, this.camp)
  private readonly search = new ChapterSearch(this, (keyword) => this.ask(keyword))
  /** Counts requests: an answer to an older one says nothing any more. */
  private asked = 0
  /** What was searched for last; nothing for the whole camp. */
  private keyword = ''
  /** The request whose chapters are shown. */
  private drawnTurn = 0
  /** Some chapter wasn't studied yet when the camp was shown. */
  private isEndLook = false
  private mIsNoOne = false
  /** The visit to the host on which the child only looked at the details. Its end may not be told. */
  private detailVisit: number | undefined

  override setPageData(open: ParamRespOpenUI, params: Given<'cousel_view'>) {
    EventNotice.instance().AddNotice(EVENT_LESSON_RATED, this, (chapter) => this.camp.rated(chapter))
    const [, , entry, entrance, isExpired] = params
    this.open = open
    this.mRequestParm = entry
    this.camp.entrance = entrance
    this.camp.isExpired = !!isExpired
    if (this.camp.givesStars) open.onMessage<StarNews | undefined>(EVENT_PLAY_STAR_ANI, (news) => this.onAni(news))
    open.onMessage<{ relationId?: number } | undefined>(EVENT_RECORD_END_FEN, (lesson) => this.recordTWeeEnd(lesson))
    this.wire()
    this.btn_hz.visible = entrance !== EENTRANCE_TYPE.PARENTS
    this.ask()
    this.askWhetherRated()
  }

  override onPageUnfold(isAlone = false) {
    const wereDetails = this.detailVisit === hostVisits.count
    this.detailVisit = undefined
    if (wereDetails) return
    this.hasChallenge = false
    if (!isAlone) return void this.ask()
    // The row stays where it is, with what was searched for.
    this.drawnTurn = this.asked + 1
    this.ask(this.keyword)
  }

  override onPageClose() {
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  checkRequestFin() {
    if (this.hasChapters && this.hasChallenge) this.reward.playStarAni()
  }

  private wire() {
    this.btn_break.on('click', this, this.onBreak)
    this.imgTypeChange.on('click', this, this.onMaterial)
    this.btnGoToDetail.on('click', this, this.openDetail)
    this.btnQrClose.on('click', this, () => (this.speSubscriptionBig.visible = false))
    this.list.onRender((cell) => {
      if (this.camp.givesStars) {
        cell.downSke.url ||= 'pages/record/sprine/houtexiao.sk'
        cell.upSke.url ||= 'pages/record/sprine/qiantexiao.sk'
      }
      cell.alpha = 1
      fitText(cell.lab_title)
      // A video for parents that comes with other parts is started on its cover.
      const { btn_jrkt, btn_study, btn_yx, btn_yx1, img } = cell
      const hasOthers = btn_study.visible || btn_yx.visible || btn_yx1.visible
      btn_jrkt.y = hasOthers ? img.y + img.height / 2 : btn_study.y
    })
    this.list.onPointer((event, index, hit: Node) => {
      const cell = this.list.getCell(index)
      if (event.type === 'click' && cell) this.actions.tap(index, cell, hit)
    })
  }

  /** Asks for the chapters, or for those that have to do with a word. */
  private async ask(keyword = '') {
    const { id: recordCid, campId } = this.mRequestParm ?? {}
    this.asked++
    this.keyword = keyword
    this.hasChapters = false
    const query = { recordCid, campId, getStudyStatus: 1, ...(keyword && { keyword }) }
    const draw = (camp: CampRecord, answer: CampAnswer) => {
      if (!Array.isArray(camp?.chapterList)) throw new TypeError('没有课程列表')
      this.show(answer, keyword)
    }
    await this.still(
      this.chapters.load(CRequestData.question.chapterList(query), draw, () => this.missed(keyword)),
      'chapters',
    )
    this.hasChapters = true
    this.checkRequestFin()
  }

  private async askChallenge(evaId: number) {
    const draw = (challenge: CampEvaluation | null) => (this.summary.mEvaData = challenge ?? undefined)
    await this.still(this.challenge.load(CRequestData.question.evaInfo(evaId), draw), 'challenge')
    this.hasChallenge = true
    this.checkRequestFin()
  }

  private show(answer: CampAnswer, keyword: string) {
    const camp = this.camp.take(answer, !!keyword)
    if (!camp.chapterList.every(isStudied)) this.isEndLook = true
    this.dressMaterial(camp)
    this.showTitle(camp.name)
    this.summary.dress()
    this.box_s.visible = true
    this.showCards(camp)
    this.search.showTips(camp.chapterList.length, keyword)
    if (camp.campEvalId) this.askChallenge(camp.campEvalId)
    else this.hasChallenge = true
    this.onShowRemind(camp)
  }

  private async showCards(camp: CampRecord) {
    const turn = this.asked
    const stored = this.camp.isWhole ? await this.still(readCard(camp.campId)) : undefined
    if (camp !== this.camp.shown) return
    const left = stored && camp.chapterList[stored.index]
    // The old stars stay until the new ones are counted.
    const waits = stored && (this.reward.isPending || (stored.sign !== 'stu' && stored.sign !== 'jzkt'))
    if (left && waits) left.getStarNum = stored.starNumber
    const coverSize = getDevicePerformanceSyn() === E_PERFORMANCE.E_LOW ? 20 : 40
    const placeOf = (chapter: CampRecord['chapterList'][number]) => this.camp.placeOf(chapter).index
    const cards: ChapterCard[] = setNewListItemData(camp, { ...this.camp.look, coverSize, placeOf })
    // The service's second answer leaves the child where it has gone meanwhile.
    this.row.begin(cards, this.drawnTurn === turn ? undefined : left ? stored.index : 0)
    this.drawnTurn = turn
  }

  private showTitle(name: string) {
    const letters = name.match(/[\u4e00-\u9fa5]/g)?.length ?? 0
    const isShort = letters > 0 && letters <= SHORT
    this.shortT.visible = isShort
    this.longT.visible = !isShort
    const label = (isShort ? this.shortT : this.longT).childByName<Label>('lab')!
    label.text = name
    fitText(label)
  }

  private setPageLab(card: number) {
    const { shown } = this.camp
    if (shown) this.page_lab.text = `第${Math.min(card, shown.chapterList.length)}课/共${shown.presetNum ?? 0}课`
  }

  /** The service didn't answer: what is shown stays, and the child knows. If nothing is, it can try again where it came from. */
  private missed(keyword: string) {
    // Nothing more will come, so stars that wait are counted over what is there.
    this.hasChallenge = true
    if (this.drawnTurn !== this.asked) onShowTips(keyword ? '没有搜索成功，再试一次吧' : '课程没有打开，再试一次吧')
    if (!this.camp.shown) this.close()
  }

  // What there is to read or do before the camp

  private dressMaterial(camp: CampRecord) {
    const kind = materialOf(camp)
    const [skin, text] =
      kind === ASSESS || kind === DA
        ? ['img_kqcp', '课前总结']
        : kind === DETAIL
          ? ['img_kcxq', '课程详情']
          : ['img_kqxz', '课前须知']
    this.btnGoToDetail.visible = kind === DA
    this.imgTypeChange.visible = kind !== NULLYE
    this.imgTypeChange.skin = `pages/record/chi_record/${skin}.png`
    this.labTypeChange.text = text
  }

  private onMaterial() {
    const { answer, shown } = this.camp
    if (!shown) return
    const kind = materialOf(shown)
    if (kind === DETAIL) this.openDetail()
    else if (kind === ASSESS || kind === DA) this.goToAssess()
    else if (answer) openPage('cousel_panle_detail', { dataBig: answer })
  }

  private async openDetail() {
    const { moreDetailUrl } = this.camp.shown ?? {}
    if (moreDetailUrl && (await openAddress(moreDetailUrl))) this.detailVisit = hostVisits.count
  }

  private async goToAssess() {
    await this.close()
    openPage('sudoku_score_assess', { type: 36, match: true })
  }

  // News of the host

  /** The child brings stars. */
  private onAni(news: StarNews | undefined) {
    this.reward.announce(news)
    if (this.camp.entrance === EENTRANCE_TYPE.PARENTS) this.ask()
    else this.checkRequestFin()
  }

  /** A lesson has ended; its card shows that when the child is back. */
  private recordTWeeEnd(lesson: { relationId?: number } | undefined) {
    const { shown } = this.camp
    if (!lesson || !shown || shown.campEvalId || shown.newRole !== 1) return
    for (const chapter of shown.chapterList) if (chapter.relationId === lesson.relationId) chapter.studyStatus = 2
    if (!this.camp.areAllStudied) return
    if (this.isEndLook) this.reward.tellEnd()
    this.isEndLook = false
    suggestions.instance().show(this, 'courseCampCard')
  }

  // Its beginning and its end

  private async askWhetherRated() {
    const status = await CRequestData.checkEvaluateDimension(E_EVALUATE_TYPE.PARENTS).catch(() => undefined)
    if (status !== undefined) this.camp.mIsEvaluateDimension = status
  }

  /** Once, and not for a page that stood here before. */
  private onShowRemind({ campId }: CampRecord) {
    if (this.mIsNoOne || this.open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) return
    this.mIsNoOne = true
    remindToBook(this, campId)
    openPublicity(this, campId)
  }

  private onBreak() {
    if (this.camp.shown) forgetCard(this.camp.shown.campId)
    this.close()
  }
}
