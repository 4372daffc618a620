/*
 * Fills the page of the child's coin bill: one list that holds either income or expenses, and a
 * notice about the purse. Opening the page or choosing the other kind leads to begin, which
 * empties the list and asks for its first page; scrolling to the end goes through readOn to ask
 * for the next one. The fields rows, total, page, asked and hasFailed belong together: they decide
 * whether another page may be asked for and whether an answer is still welcome.
 */
import { E_FLOW_TYPE, E_GOODS_TYPE_LIST_VALUE, E_NIBOS_EVENT } from '../../../common/playground/mall'
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { debug } from '../../../core/tools/log'
import type { Image } from '../../../engine/nodes/image'
import type { Label } from '../../../engine/nodes/label'
import { listOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { NibosMallControl } from '../../../model/mini_game/nibos_mall/NibosMallControl'
import { NibosMallModel } from '../../../model/mini_game/nibos_mall/NibosMallModel'
import type { Expense, Income, Listed } from '../../../model/mini_game/nibos_mall/records'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { bill_page as layout } from '../../../ui/mini_game/nibos_mall/bill_page'
import { fitText } from '../../fit_text'
import { NoCards } from '../../main_ui/strip/NoCards'

const { INCOME, EXPENSES } = E_FLOW_TYPE
const PAGE = 10

const art = (name: string) => `nibos_mall/mall_bill/${name}.png`

/** Each of the two lists: how it is asked for, drawn, reported, and what it says when it is empty. */
const KINDS = {
  [INCOME]: {
    // Pages count from 1 here: ask passes page + 1, and page is 0 until something has come.
    ask: (page: number): Promise<Listed<Income | Expense>> =>
      NibosMallModel.getInstance().reqQlbIncome(page, PAGE) as Promise<Listed<Income | Expense>>,
    row: incomeRow as (entry: never) => Row,
    empty: '快加入收集青栗币的行动吧',
    report: '收入',
  },
  [EXPENSES]: {
    ask: (page: number): Promise<Listed<Income | Expense>> =>
      NibosMallModel.getInstance().reqQlbExpenses(page, PAGE) as Promise<Listed<Income | Expense>>,
    row: expenseRow as (entry: never) => Row,
    empty: '还没有青栗币支出哦',
    report: '支出',
  },
}

type Row = bill_page['list_bill']['array'][number]

/** The child's bill, ten lines at a time. */
export class bill_page extends Page(layout) {
  /**
   * Its value is also the position of the choice in box_left.
   */
  private kind: E_FLOW_TYPE = INCOME
  private rows: Row[] = []
  /**
   * As the latest answer told it; at 0 nothing more is asked for by scrolling.
   */
  private total = 0
  /** The last page that has come. */
  private page = 0
  /** The request that is still wanted. */
  private asked: object | undefined
  /** The next page didn't come: it is asked for again when the child pulls the list once more. */
  private hasFailed = false
  private readonly empty = new NoCards(this.box_empty, { labNothing: this.lab_empty, btnAgain: this.btnAgain }, () =>
    this.begin(),
  )

  override setPageData(_open: ParamRespOpenUI, { type = INCOME }: Given<'bill_page'>) {
    const control = NibosMallControl.getInstance()
    this.img_close.on('click', this, () => this.close())
    this.img_empty.on('click', this, () => {
      EventNotice.instance().Emit(E_NIBOS_EVENT.EVENT_LOCATION_TAB, E_GOODS_TYPE_LIST_VALUE.GOODS)
      this.close()
    })
    this.box_help.on('click', this, () => {
      this.report('青栗币规则按钮')
      control.openConvertRule(1)
    })
    // The position is handed on as the kind, so the choices have to stand in the order of the
    // values of E_FLOW_TYPE.
    this.kinds.forEach((choice, i) => {
      choice.clickHanler = () => this.selectLeft(i)
    })
    // A new pull lifts the block that a failure has set, so readOn may ask once more.
    this.list_bill.scroll.on('change', this, this.readOn).on('start', this, () => {
      this.hasFailed = false
    })
    this.list_bill.onRender((line) => {
      for (const name of ['lab_content', 'lab_count']) fitText(line.childByName<Label>(name)!)
    })
    this.showPurse()
    // selectLeft returns at once for the kind that is already current, so its first load has to be
    // started here.
    if (type === this.kind) this.begin()
    else this.selectLeft(type)
  }

  private get kinds(): SelectableObj[] {
    return this.box_left.children.filter((child) => child instanceof SelectableObj)
  }

  /** Shows the other list. */
  private selectLeft(kind: E_FLOW_TYPE) {
    if (kind === this.kind) return
    this.kind = kind
    this.kinds.forEach((choice, i) => {
      choice.childByName<Image>('img')!.skin = art(`img_left_${i}_${i === kind ? 1 : 0}`)
    })
    this.report(`青栗币收支明细-${KINDS[kind].report}文字切页`)
    this.begin()
  }

  private begin() {
    this.rows = []
    // Comes before the list is emptied: with a total of 0, readOn asks for nothing if that moves
    // the scroll.
    this.total = this.page = 0
    // Disowns a request that is still on its way; ask will drop its answer.
    this.asked = undefined
    this.list_bill.array = []
    this.hasFailed = false
    this.empty.show(undefined)
    const kind = this.kind
    loading(this.ask(), () => kind === this.kind && !this.destroyed)
  }

  /** The child has read to the end. */
  private readOn() {
    const { scroll } = this.list_bill
    // With 25 entries in tens, 25 > 20 lets page three be asked for, and then 25 > 25 ends it.
    const isAtEnd = scroll.value >= scroll.max && this.total > this.rows.length
    // While page is 0 the first request belongs to begin, so scrolling must not start a second
    // one.
    if (isAtEnd && this.page && !this.asked && !this.hasFailed) this.ask()
  }

  /** Asks for the next page. Whoever has changed lists meanwhile doesn't want it any more. */
  private async ask() {
    const { ask, row } = KINDS[this.kind]
    // Compared by identity, so two requests differ even if they ask for the same page of the same
    // kind.
    const asked = {}
    this.asked = asked
    const answer = await this.still(ask(this.page + 1)).catch(debug)
    if (asked !== this.asked) return
    this.asked = undefined
    const entries = listOf<object>(answer?.list)
    // An answer without entries counts as failed, too. Otherwise a total that promises more than
    // comes would be asked after at every change of the scroll.
    this.hasFailed = !entries.length
    if (this.hasFailed) return this.rows.length ? undefined : this.showEmpty(!!answer)
    // Raised after entries have come, so a page that failed is asked for again under the same
    // number.
    this.page++
    this.total = answer?.total ?? 0
    this.rows.push(...entries.map((entry) => row(entry as never)))
    this.list_bill.array = this.rows
  }

  private showEmpty(isKnown: boolean) {
    this.empty.show(isKnown ? 'none' : 'failed')
    if (isKnown) this.lab_empty.text = KINDS[this.kind].empty
    // A click on this picture leads to the goods, so it is offered for an empty list of expenses,
    // not for income or a failed request.
    this.img_empty.visible = isKnown && this.kind === EXPENSES
  }

  private async showPurse() {
    const model = NibosMallModel.getInstance()
    // A known purse spares the request. If there is none and the request fails as well, the method
    // ends before the notice is made visible.
    const purse = model.getUserWallet() ?? (await this.still(model.reqUserWallet().catch(debug)))
    if (!purse) return
    const { star, qlb, qlbFrozen, qlbAboutToExpire } = purse
    this.lab_totalStar.text = `${star}`
    this.lab_totalQlb.text = `${qlb}`
    this.lab_notice.text = `冻结中的青栗币：${qlbFrozen ?? '---'}；即将过期的青栗币：${qlbAboutToExpire ?? '---'}（仅显示学生端支出）`
    this.box_notice.visible = true
    // The text has to be set before this, because the plate takes its width from it.
    this.imgLengthByStr.width = this.lab_notice.textWidth + 115
    this.imgLengthByStr.centerX = 0
  }

  private report(button_name: string) {
    SENSOR.NIBOSMALL['青栗商城（学生端）_账单页']({ button_name })
  }
}

/**
 * Both kinds share one list, so a row also switches off the parts that the other kind shows. A
 * count of 0 still reads +0; the dashes replace a missing one.
 */
function incomeRow({ tranReasonName, getTime, count }: Income): Row {
  return {
    img_type: { skin: art('img_type_0'), visible: true },
    img_good: { visible: false },
    lab_content: tranReasonName,
    lab_time: `获得时间：${CTimeTool.ownTime(getTime)}`,
    lab_expenseType: { visible: false },
    badge: { visible: false },
    lab_count: `+${count ?? '---'}`,
  }
}

function expenseRow({ goodsUrl, goodsName, goodsCount, expenseTime, count }: Expense): Row {
  return {
    img_type: { visible: false },
    img_good: { skin: goodsUrl, visible: true },
    lab_content: goodsName,
    lab_time: `支出时间：${CTimeTool.ownTime(expenseTime)}`,
    lab_expenseType: { text: '支出类型：心愿商品', visible: true },
    badge: { visible: true, lab_goodsCount: `数量：${goodsCount ?? '---'}` },
    lab_count: `-${count ?? '---'}`,
  }
}
