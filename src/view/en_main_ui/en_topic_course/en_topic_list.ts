import { openAs, Page } from '../../../core/layout/page'
import { tween } from '../../../engine/tween'
import { askCategories, type TopicCategory } from '../../../model/en_main_ui/topics'
import { openPage } from '../../../model/open_page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { FOLDED, en_topic_list as layout, OPEN } from '../../../ui/en_main_ui/en_topic_course/en_topic_list'
import { box_topic_type } from './box_topic_type'
import { TopicCards } from './TopicCards'

const FOLD = 400
const [HIGH, GAP] = [97, 33]

/** Topic courses: their categories in a column, and the courses of one of them in a row. */
export class en_topic_list extends Page(layout) {
  /** The category that was asked for last. */
  private categoryId = 0
  /** The category whose courses are shown, and the place of its tab. */
  private shown = { categoryId: 0, place: 0 }
  private place = 0
  private cards!: TopicCards<TopicCategory[]>
  private readonly tabs: box_topic_type[] = []
  private isFolded = false

  override setPageData(open: ParamRespOpenUI) {
    this.cards = new TopicCards(this, this, open, {
      isOwn: false,
      ask: () => askCategories(this.categoryId),
      coursesOf: (all: TopicCategory[]) =>
        all.findLast(({ categoryId }) => categoryId === this.categoryId)?.categorySpecial,
      drawn: () => {
        this.buildTabs()
        this.shown = { categoryId: this.categoryId, place: this.place }
      },
      lost: () => {
        this.categoryId = this.shown.categoryId
        this.mark(this.shown.place)
      },
    })
    this.boxBtnMyCourse.on('click', this, () => openPage('en_topic_my_list'))
    this.btnCloseLeft.on('click', this, this.fold)
    this.cards.refresh()
  }

  /** A course may have been booked meanwhile, or withdrawn. */
  override onPageUnfold() {
    this.cards.refresh()
  }

  /** Once: later answers have the same categories. */
  private buildTabs() {
    if (this.tabs.length) return
    for (const [i, { categoryName }] of (this.cards.answer ?? []).entries()) {
      const tab = openAs('wide', () => new box_topic_type())
      tab.show(categoryName ?? '')
      tab.y = GAP * (i + 1) + HIGH * i
      tab.on('click', this, () => this.choose(i))
      this.tabs.push(this.panOne.addChild(tab))
    }
    this.boxSelLeft.visible = this.tabs.length > 0
    this.mark(0)
  }

  private choose(place: number) {
    this.mark(place)
    const category = this.cards.answer?.[place]
    if (!category) return
    this.categoryId = category.categoryId
    this.cards.load()
  }

  private mark(place: number) {
    this.place = place
    for (const [i, tab] of this.tabs.entries()) tab.isSelected = i === place
  }

  /** Makes room for more cards, or gives it back. Its button turns where it can be seen. */
  private fold() {
    const { isFolded } = this
    const to = isFolded ? OPEN : FOLDED
    const turn = () => Object.assign(this.btnCloseLeft, to.fold)
    if (isFolded) turn()
    const done = () => {
      turn()
      this.isFolded = !isFolded
    }
    tween(this.listOne, { left: to.cards }, FOLD)
    tween(this.boxSelLeft, { left: to.column }, FOLD, { done })
  }
}
