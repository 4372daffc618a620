/*
 * Lays tests out side by side in a page's panel and reloads them. The source names the request and
 * builds each box, so the strip needs to know nothing of a test but the width of its box. A reload
 * replaces the list and rebuilds all boxes only if its answer is the latest asked for and differs
 * from what is shown. The constructor draws an empty strip; its page must call refreshView to fill
 * it.
 */
import { EN_CARD } from '../../../common/lessons/english'
import { studentApi } from '../../../common/student_api'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { closePage } from '../../../core/layout/close_page'
import type { NodesOf } from '../../../core/layout/layout'
import { log, warn } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import type { Node } from '../../../engine/node'
import { listOf } from '../../../model/answers'
import { fetchProto } from '../../../model/fetchProto'
import { loading } from '../../../model/loading'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import type { en_month_list } from '../../../ui/en_main_ui/en_merge_pc/lists'

interface Source<T> {
  what: 'enMonthTestList' | 'enStageTestList'
  /** For reports. */
  name: string
  boxOf(test: T): Node
}

/** Room behind the last box. */
const ROOM = 300

/** Tests in a strip, each on its box. */
export class TestStrip<T> {
  private mAllArray: T[] = []
  private readonly mAddBoxArr: Node[] = []
  /**
   * Width of the end panel as the layout has it. The panel's own width is overwritten below, so
   * adding ROOM to that one would widen it with each reload.
   */
  private readonly endWidth: number
  /** Number of the latest request. */
  private asked = 0

  constructor(
    private readonly page: Node,
    private readonly nodes: NodesOf<typeof en_month_list>,
    open: ParamRespOpenUI,
    private readonly source: Source<T>,
  ) {
    this.endWidth = nodes.boxPanelEnd.width
    SENSOR.ENGLISH.测试列表曝光({ page_name: source.name })
    nodes.btnBack.on('click', page, () => closePage(open))
    nodes.btnRefresh.on('click', page, () => this.refreshView())
    this.applyListByArr()
  }

  /** Asks for the tests; what is shown stays if they are the same, or don't come. */
  async refreshView(isFirst = false) {
    const number = ++this.asked
    // Goes out before the request, so the home looks for news even if this list fails to come.
    EventNotice.instance().Emit(EN_CARD.FLUSH_MAIN_VIEW)
    try {
      const asking = loading(
        fetchProto[studentApi[this.source.what]]<{ list?: T[] | null } | null>({}, { force: true }),
      )
      const list = listOf((await this.page.still(asking)).data?.list)
      // Its page may wait for this one until it opens, so it must end.
      if (number !== this.asked) return
      // Compares content and order. A first answer without tests equals the initial empty list, so
      // it redraws nothing.
      if (JSON.stringify(list) === JSON.stringify(this.mAllArray)) return log('两次的数据一样，不刷新页面')
      this.mAllArray = list
      this.applyListByArr()
    } catch (failure) {
      // The list and its boxes are untouched at this point. The first load fails without a tip,
      // later ones with it.
      warn(failure)
      if (!isFirst) onShowTips('刷新失败，请重试')
    }
  }

  private applyListByArr() {
    const { panOne, imgOctopus, boxPanelEnd } = this.nodes
    // splice(0) empties the array while handing out the old boxes, so no destroyed box stays
    // listed.
    for (const box of this.mAddBoxArr.splice(0)) box.destroy()
    let x = imgOctopus.x + imgOctopus.width
    for (const test of this.mAllArray) {
      const box = panOne.addChild(this.source.boxOf(test))
      this.mAddBoxArr.push(box)
      box.x = x
      x += box.width
    }
    // Boxes of 419 and 461 put the end panel 880 behind the octopus, 300 wider than in the layout.
    // Without tests it keeps its plain width and follows the octopus directly.
    boxPanelEnd.width = this.endWidth + (this.mAllArray.length ? ROOM : 0)
    boxPanelEnd.x = x
  }
}
