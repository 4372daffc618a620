import { EN_CARD } from '../../../common/lessons/english'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import type { NodesOf } from '../../../core/layout/layout'
import { openAs, Page } from '../../../core/layout/page'
import { fetchProto } from '../../../core/request/fetchProto'
import { log, warn } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import type { Node } from '../../../engine/node'
import { listOf, loading } from '../../../model/game/ask'
import { whileHere } from '../../../model/while_here'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { box_common, box_lock, box_unlock, box_upgrade } from '../../../ui/en_main_ui/en_merge_pc/boxes'
import type { en_month_list } from '../../../ui/en_main_ui/en_merge_pc/lists'
import { closePage } from '../../new_main/close_page'

const KINDS = {
  unlock: Page(box_unlock, 'wide'),
  lock: Page(box_lock, 'wide'),
  common: Page(box_common, 'wide'),
  upgrade: Page(box_upgrade, 'wide'),
}

/** What the box of a test shows. */
export interface TestBox {
  kind: keyof typeof KINDS
  id: number
  name: string
  detail: string
  /** Its report can be seen. */
  isTaken: boolean
  /** Without it there is nothing to open yet. */
  open?: () => void
}

interface Source<T> {
  path: '/api_index.php/stellan/evaluation/monthTestList' | '/api_index.php/stellan/evaluation/stageTestList'
  /** For reports. */
  name: string
  boxOf(test: T): TestBox
}

/** Room behind the last box. */
const ROOM = 300

/** Tests in a strip, each on its box. */
export class TestStrip<T> {
  private mAllArray: T[] = []
  private readonly mAddBoxArr: Node[] = []
  private readonly endWidth: number

  constructor(
    private readonly page: Node,
    private readonly nodes: NodesOf<typeof en_month_list>,
    open: ParamRespOpenUI,
    private readonly source: Source<T>,
  ) {
    this.endWidth = nodes.boxPanelEnd.width
    SENSOR.ENGLISH.测试列表曝光({ page_name: `${source.name}页` })
    nodes.btnBack.on('click', page, () => closePage(open))
    nodes.btnRefresh.on('click', page, () => this.refreshView())
    this.applyListByArr()
  }

  /** Asks for the tests; what is shown stays if they are the same, or don't come. */
  async refreshView(isFirst = false) {
    EventNotice.instance().Emit(EN_CARD.FLUSH_MAIN_VIEW)
    try {
      const answer = fetchProto[this.source.path]<{ list?: T[] | null } | null>(undefined, { force: true })
      const list = listOf((await loading(whileHere(answer))).data?.list)
      if (this.page.destroyed) return
      if (JSON.stringify(list) === JSON.stringify(this.mAllArray)) return log('两次的数据一样，不刷新页面')
      this.mAllArray = list
      this.applyListByArr()
    } catch (failure) {
      warn(failure)
      if (!isFirst && !this.page.destroyed) onShowTips('刷新失败，请重试')
    }
  }

  private applyListByArr() {
    const { panOne, imgOctopus, boxPanelEnd } = this.nodes
    for (const box of this.mAddBoxArr.splice(0)) box.destroy()
    let x = imgOctopus.x + imgOctopus.width
    for (const test of this.mAllArray) {
      const box = panOne.addChild(this.make(this.source.boxOf(test)))
      this.mAddBoxArr.push(box)
      box.x = x
      x += box.width
    }
    boxPanelEnd.width = this.endWidth + (this.mAllArray.length ? ROOM : 0)
    boxPanelEnd.x = x
  }

  private make({ kind, id, name, detail, isTaken, open }: TestBox): Node {
    const box = openAs('wide', () => new KINDS[kind]())
    box.labName.text = name
    box.labDetail.text = detail
    const state = isTaken ? 'taken' : open ? 'open' : 'later'
    box.imgState.skin = `en_student_res/en_merge_pc/month/${state}.png`
    box.btnGo.visible = !!open
    box.labGo.text = isTaken ? '查看报告' : '开始测试'
    box.btnGo.on('click', this.page, () => {
      const report = { page_name: this.source.name, message: name, test_id: id }
      if (isTaken) SENSOR.ENGLISH.查看报告点击(report)
      else SENSOR.ENGLISH.开始测试点击(report)
      open?.()
    })
    return box
  }
}
