import { clock } from '../../../../clock/clock'
import { EVENT_CLOSE_RANK_KING } from '../../../../common/playground/game_events'
import { E_SUDO_RANKTYPE, reqLimit } from '../../../../common/playground/tournament'
import type { SelectableObj } from '../../../../component/script/SelectableObj'
import { EventNotice } from '../../../../core/event/EventNotice'
import { Page } from '../../../../core/layout/page'
import { getIsPc } from '../../../../core/tools/device'
import { log } from '../../../../core/tools/log'
import { onShowTips } from '../../../../core/tools/overlays'
import { listOf } from '../../../../model/answers'
import { loading } from '../../../../model/loading'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import type { KingEntry, KingRanking, MyKingEntry } from '../../../../model/mini_game/sudoku_new/nsudo_king/records'
import { signUp } from '../../../../model/mini_game/sudoku_new/nsudo_king/sign_up'
import { openPage } from '../../../../model/open_page'
import type { Given } from '../../../../model/pages/all'
import { showHand } from '../../../../runtime/hand'
import type { ParamRespProto } from '../../../../terrok/request/envelope'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { king_rank as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/king_rank'
import { asksAgain } from '../../../asks_again'
import { myRow, rowOf } from './rank_rows'

const { ALL, RISE, VOTE, WEEK } = E_SUDO_RANKTYPE

/** Ms until the end of a ranking is told again. */
const AGAIN = 5000
/** Codes that mean a bad network here. */
const LOST = [0, 404]

/** The tournament's rankings. They come a hundred places at a time, as the child scrolls on. */
export class king_rank extends Page(layout) {
  /** The ranking that shows, or the one on its way. */
  private mRankType: E_SUDO_RANKTYPE | undefined = RISE
  private shownType: E_SUDO_RANKTYPE | undefined
  private mRankPage = 1
  private mTotalpage = 1
  private list: readonly KingEntry[] = []

  constructor() {
    super()
    const { scroll, bar } = this.listRank
    bar.thumb.skin = 'game_res/sudoku_king/kingrank/thumb.png'
    bar.thumb.sizeGrid = '14,0,17,0'
    bar.thumbLength = 80
    scroll.elasticDistance = getIsPc() ? 0 : 60
    scroll.elasticTime = 200
    for (const tab of [...this.boxSelect.children, ...this.boxSelectAll.children]) showHand(tab)
    EventNotice.instance().AddNotice(EVENT_CLOSE_RANK_KING, this, this.closeMyUi)
  }

  override setPageData(open: ParamRespOpenUI, { personNum }: Given<'king_rank'>) {
    // After a restart nobody knows whether the child has signed up.
    if (!this.king.getActivityData() && asksAgain(this, open, () => this.king.reqKingMain())) return
    this.btnClose.on('click', this, this.closeMyUi)
    this.btnHelp.on('click', this, () => openPage('king_com_rule', { lookType: 'labRank' }))
    this.btnSign.on('click', this, this.openSignTip)
    this.showEntrants(personNum)
    if (this.isOver) this.mRankType = ALL
    this.boxSelect.visible = !this.isOver
    this.boxSelectAll.visible = this.isOver
    this.tabs.clickHandler = (tab) => this.selectBoxClick(tab as SelectableObj)
    for (const first of [this.tabRise, this.tabAll]) first.isSelected = true
    this.lock()
    this.applyRiseWeek()
    if (this.isOver || this.king.mSoduKingIsSign) this.flushListByTab(this.isOver ? ALL : RISE)
  }

  private get king() {
    return CGameInfo.instance().getSudoKingProto
  }

  /** Whether the tournament is. */
  private get isOver() {
    return !!this.king.getActivityData()?.ended
  }

  private get tabs() {
    return this.isOver ? this.boxSelectAll : this.boxSelect
  }

  /** Whoever opens the page may know how many there are. */
  private async showEntrants(known: number | string | undefined) {
    const show = (count: number | string) => (this.labPersonNum.text = `所有赛区总人数：${count}`)
    if (known !== undefined) return void show(known)
    const data = await this.still(this.king.reqKingMain()).catch(log)
    if (data) show(data.totalApplyCount ?? '--')
  }

  /**
   * Instead of a ranking, who hasn't signed up sees how to. After the end it is too late, and everybody sees all. Votes
   * need no sign-up.
   */
  private applyRiseWeek() {
    const isMissing = !this.king.mSoduKingIsSign && this.mRankType !== VOTE
    this.btnSign.visible = isMissing
    this.btnSign.gray = this.isOver
    this.btnSign.mouseEnabled = !this.isOver
    this.imgSign.visible = isMissing && !this.isOver
  }

  // A ranking

  private selectBoxClick({ cus1 }: SelectableObj) {
    if (cus1 !== this.mRankType) this.flushListByTab(cus1 as E_SUDO_RANKTYPE)
  }

  /** While a ranking is on its way, neither tabs nor the list take taps. */
  private lock() {
    this.boxSelect.mouseEnabled = this.boxSelectAll.mouseEnabled = this.listRank.mouseEnabled = false
    this.listRank.scroll.off('change', this, this.scroBarChange)
    clock.clear(this, this.watchScroll)
  }
  private unlock() {
    this.boxSelect.mouseEnabled = this.boxSelectAll.mouseEnabled = this.listRank.mouseEnabled = true
    this.watchScroll()
  }

  /** Brings a page of a ranking; the first one also tells the child's own place. */
  private async flushListByTab(type: E_SUDO_RANKTYPE, page = 1) {
    this.mRankType = type
    this.lock()
    // A tap that began before the tabs were locked may choose another ranking.
    const answer = await this.still(loading(this.ask(type, page), this).catch(log), 'ranking')
    if (answer) this.show(answer, type, page)
    else this.goBack()
    this.unlock()
  }

  private show(answer: ParamRespProto<KingRanking>, type: E_SUDO_RANKTYPE, page: number) {
    const { list: entries, my, my_rank } = answer.respData ?? {}
    const list = listOf(entries)
    const total = (answer.protoData as { page?: { total?: number } }).page?.total ?? 0
    this.shownType = type
    this.mRankPage = page
    // A page without anybody is the end, whatever was said before.
    this.mTotalpage = type === VOTE || !list.length ? page : Math.ceil(total / reqLimit)
    this.applyRiseWeek()
    this.applyList(list, page === 1)
    if (page === 1) this.applyMyRank((type === VOTE ? my_rank : my) ?? undefined)
  }

  /** The child was told why there is nothing. What still shows is the ranking of the tab before. */
  private goBack() {
    this.mRankType = this.shownType
    const tab = this.tabs.children.find((each) => (each as SelectableObj).cus1 === this.shownType)
    if (tab) (tab as SelectableObj).isSelected = true
    else this.applyMyRank(undefined)
  }

  private ask(type: E_SUDO_RANKTYPE, page: number): Promise<ParamRespProto<KingRanking>> {
    const { king } = this
    if (type === WEEK) return king.reqWeekRank(page)
    if (type === RISE) return king.reqRiseRank(page)
    return type === VOTE ? king.reqPuplaRank() : king.reqAllRank(page)
  }

  private applyList(more: readonly KingEntry[], isFirst: boolean) {
    this.list = isFirst ? more : [...this.list, ...more]
    if (isFirst) this.listRank.scrollTo(0)
    this.listRank.array = this.list.map((entry, place) => rowOf(entry, place, this.mRankType!))
    this.listRank.visible = true
    this.listRank.bar.visible = this.listRank.scroll.max > 0
  }

  private readonly watchScroll = () => {
    this.listRank.scroll.on('change', this, this.scroBarChange)
  }

  private scroBarChange(value: number) {
    if (value < this.listRank.scroll.max) return
    if (this.mRankPage < this.mTotalpage) {
      this.flushListByTab(this.mRankType!, this.mRankPage + 1)
      return
    }
    this.listRank.scroll.off('change', this, this.scroBarChange)
    clock.once(AGAIN, this, this.watchScroll)
    onShowTips('到底啦', true)
  }

  /** Without a record nobody knows the child's place. */
  private applyMyRank(my: MyKingEntry | undefined) {
    const type = this.mRankType
    this.imgRiseLine.visible = (type === WEEK || type === RISE) && !!my
    this.labTotalScore.text = type === ALL ? '名次' : type === VOTE ? '人气' : '总积分'
    this.labPlays.visible = type !== VOTE
    this.labNoSignType.visible = !my
    if (!my) this.labNoSignType.text = '暂时看不到你的名次'
    const texts = myRow(my ?? {}, type !== ALL)
    for (const name of ['labRank', 'labName', 'labAge', 'labStatusNum', 'labScore'] as const) {
      this[name].visible = !!my
      this[name].text = texts[name]
    }
    if (type === VOTE) this.labStatusNum.visible = false
    // The button to sign up lies over them.
    if (this.btnSign.visible) this.labScore.visible = false
  }

  // Signing up

  /** The tournament's page then starts a play, which closes this one; without it the child sees this week's ranking. */
  private async openSignTip() {
    if (!(await this.still(signUp(LOST, this)))) return
    this.applyRiseWeek()
    this.tabWeek.isSelected = true
  }

  private closeMyUi() {
    this.listRank.scroll.stop()
    this.close()
  }
}
