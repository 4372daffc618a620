import { onShowTips } from '../../core/tools/overlays'
import type { Panel } from '../../engine/nodes/panel'
import { MyClassControl } from '../../model/myclass/MyClassControl'
import { MyClassModel } from '../../model/myclass/MyClassModel'
import { MyclassData } from '../../model/myclass/MyclassData'
import type { Subject } from '../../model/myclass/records'
import { leafbg } from './leafbg'

const PLACES = { pad: { first: 785, step: 675, space: 125 }, wide: { first: 535, step: 475, space: 85 } }
/** Share of its speed that the strip keeps from tick to tick. */
const INERTIA = 0.7
const LOADING = '正在加载中...'

/** The units of a course, side by side. Their lessons come as the child chooses a unit, or pulls the strip. */
export class LeafStrip {
  private units: readonly Subject[] = []
  private leaves: leafbg[] = []
  private isLoading = false

  constructor(
    private readonly panel: Panel,
    private readonly course: { id: number; grade?: number },
  ) {
    panel.hScrollBarSkin = ''
    panel.scroll.inertia = INERTIA
    panel.scroll.on('rest', this, this.pulled)
  }

  /** Takes these in the place of all others. */
  show(units: readonly Subject[]) {
    const { panel } = this
    MyclassData.ins.clearSubjectData()
    MyclassData.ins.clearSubjectLocation()
    panel.scroll.stop()
    panel.removeChildren(true)
    panel.scroll.value = 0
    // What was on its way for the leaves that have gone never comes.
    this.isLoading = false
    this.units = units
    this.leaves = units.map((unit, i) => panel.addChild(new leafbg().setData(unit, i === 0)))
    for (const leaf of this.leaves) leaf.centerY = 0
    this.arrange()
  }

  /** Turns to a unit, and has its lessons come if they aren't here. */
  async open(index: number) {
    this.toStart(index)
    if (this.lessonsOf(index)) return
    onShowTips(LOADING, true)
    const { value } = this.panel.scroll
    await this.panel.still(this.load(index, 1))
    // Without its lessons the last one is too short to be turned to.
    if (this.panel.scroll.value === value) this.toStart(index)
  }

  toStart(index: number) {
    this.panel.scroll.stop()
    const place = MyclassData.ins.getSubjectLocation(this.units[index]?.id)
    if (place) this.panel.scroll.value = place.startX
  }

  private lessonsOf(index: number) {
    return MyclassData.ins.getSubjectData(this.units[index].id)
  }

  /** A finger has pulled the strip, to the right if `step` is above 0, where earlier lessons come from. */
  private async pulled(step: number) {
    if (!step || !this.leaves.length) return
    if (this.isLoading) return onShowTips(LOADING, true)
    const wanted = step > 0 ? this.before() : this.after()
    const { value, min, max } = this.panel.scroll
    if (!wanted) return void ((value <= min || value >= max) && onShowTips('没有更多课程了！', true))
    this.isLoading = true
    await this.load(...wanted)
    this.isLoading = false
  }

  /** The unit with which the view begins: pulls go on from there. */
  private get first() {
    const { value } = this.panel.scroll
    return this.leaves.findLastIndex(({ x }) => x <= value)
  }

  /** The next page that isn't here: of this unit, or of one behind it. */
  private after(): [index: number, page: number] | undefined {
    for (let index = Math.max(0, this.first); index < this.leaves.length; index++) {
      const lessons = this.lessonsOf(index)
      if (!lessons?.isEndPage) return [index, lessons?.pages.length ?? 1]
    }
    return undefined
  }

  /** The next page that isn't here of the nearest unit before this one. */
  private before(): [index: number, page: number] | undefined {
    for (let index = this.first - 1; index >= 0; index--) {
      const lessons = this.lessonsOf(index)
      if (!lessons?.isEndPage) return [index, lessons?.pages.length ?? 1]
    }
    return undefined
  }

  private async load(index: number, page: number) {
    const leaf = this.leaves[index]
    const { id, grade } = this.course
    // It goes when the child chooses another grade.
    const asking = leaf.still(MyClassModel.ins.requestCourseList(id, grade, this.units[index].id, page))
    const lessons = await asking.catch(() => undefined)
    if (!lessons) return
    leaf.show(lessons.list, MyClassControl.ins().isIpad ? PLACES.pad : PLACES.wide)
    this.arrange()
  }

  private arrange() {
    let x = 0
    for (const [index, leaf] of this.leaves.entries()) {
      const { id: subjectId } = this.units[index]
      leaf.x = x
      MyclassData.ins.setSubjectLocation(subjectId, { index, startX: x, witdth: leaf.width, subjectId })
      x += leaf.width
    }
  }
}
