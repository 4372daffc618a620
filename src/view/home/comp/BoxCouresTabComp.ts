import { E_HOME_COURSE_TAB, HomeConst } from '../../../common/home'
import type { NodesOf } from '../../../core/layout/layout'
import { AreaConfig } from '../../../core/session/AreaConfig'
import { log } from '../../../core/tools/log'
import { Component } from '../../../engine/component'
import { HomeData } from '../../../model/home/HomeData'
import type { page_class } from '../../../ui/home/page_class'
import { LabItem } from './LabItem'

/** The subject whose cards are shown, and the strip of all others, which folds in and out. */
export class BoxCouresTabComp extends Component {
  /** Cleared when there may be other subjects. */
  isInitTab = false
  private items: LabItem[] = []
  /** Places of the subject that is marked, and of the one whose cards show. */
  private marked = 0
  private shown = 0

  constructor(private readonly nodes: NodesOf<typeof page_class>) {
    super()
  }

  /** Unfolds the strip; with new subjects it begins with all of them together. */
  initExpendTab() {
    if (!this.isInitTab) {
      this.isInitTab = true
      this.build()
      this.showAll()
    }
    this.expend(true)
  }

  /** Marks all subjects together, whose cards are shown again. */
  showAll() {
    if (!this.isInitTab) return
    this.mark(0)
    this.settle()
  }

  /** The cards of the marked subject are there. */
  settle() {
    this.shown = this.marked
  }

  /** They didn't come: marks the one whose cards still show. */
  goBack() {
    if (this.isInitTab) this.mark(this.shown)
  }

  protected override awake() {
    const { box_withe, bg_gray } = this.nodes
    box_withe.on('click', this, () => {
      box_withe.pause()
      this.expend(!bg_gray.visible)
    })
  }

  private expend(isVisible: boolean) {
    this.nodes.bg_gray.visible = isVisible
    this.nodes.img_arrow.skin = `pages/home/icon_arrow_${isVisible ? 0 : 1}.png`
    log(`h5/BoxCouresTabComp expendByTween ${isVisible ? '展开' : '收缩'}`)
  }

  private build() {
    const { isIpad } = HomeData.instance()
    const { bg_gray } = this.nodes
    const subjects = HomeData.instance().getSubjectList()
    log(`h5/BoxCouresTabComp initData 学科列表个数 ${subjects.length}`)
    bg_gray.removeChildren(true)
    let x = isIpad ? 144 : 124
    this.items = subjects.map((id, i) => {
      const item = bg_gray.addChild(LabItem.create(isIpad, names()[id]))
      item.on('click', this, () => this.choose(i))
      item.x = x
      x += item.width + (isIpad ? 72 : 52)
      return item
    })
    bg_gray.width = x
  }

  private choose(position: number) {
    this.mark(position)
    this.owner.event(HomeConst.EVENT_HOME_CLASS_COURESE_TAB_CLICK, HomeData.instance().getSubjectList()[position])
  }

  /** The linked product only opens elsewhere: the cards stay those of the subject before. */
  private mark(position: number) {
    const id = HomeData.instance().getSubjectList()[position]
    if (id === E_HOME_COURSE_TAB.CLOUD_SAIL) return
    this.marked = position
    this.nodes.icon.skin = `pages/home/icon_course_${id}.png`
    this.nodes.lab_subject.text = names()[id]
    for (const [i, item] of this.items.entries()) item.setSelect(i === position)
  }
}

const names = () => (AreaConfig.instance().isAbroad ? HomeConst.STR_SUBJECT_LIST_ABROAD : HomeConst.STR_SUBJECT_LIST)
