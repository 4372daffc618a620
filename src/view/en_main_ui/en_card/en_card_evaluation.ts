/*
 * Paints the card of the level test and leads to the test or to its report. setData keeps the
 * record in mCardInfo, from which a tap later takes the address and whether the test is done. Each
 * painting and each tap is reported.
 */
import { SENSOR } from '../../../core/analytics/sensor'
import { CEnOpenPage } from '../../../model/en_main_ui/CEnOpenPage'
import { CEnPlayerInfo } from '../../../model/en_main_ui/CEnPlayerInfo'
import { en_card_evaluation as layout } from '../../../ui/en_main_ui/en_card/en_card_evaluation'
import { BUTTONS } from '../../../ui/en_main_ui/en_card/parts'
import { dress } from '../../main_ui/strip/button_look'
import { Card } from '../../main_ui/strip/Card'

interface Test {
  url?: string
  title?: string
  topic?: string
  desc?: string
  /** Set once it is done, and there is a report. */
  type?: number | null
}

const NAME = { page_name: '定级测试卡片' }
const levelEn = () => CEnPlayerInfo.instance().getUserLevelStage()

/** The test that finds the child's level. */
export class en_card_evaluation extends Card(layout) {
  private mCardInfo: Test = {}

  constructor() {
    super()
    this.btnEvaluation.on('click', this, this.onEvaluation)
  }

  async setData(_where: number, { data }: { data?: Test | null }): Promise<this> {
    // Missing or null data becomes an empty record: all texts fall back to their defaults and the
    // button offers to start.
    const test = (this.mCardInfo = data ?? {})
    // Goes by truth, so a type of 0 counts as not done, just like null.
    const isDone = !!test.type
    this.labTitile.text = test.title || '定级自评'
    this.labTitle2.text = test.topic || '英语能力自评'
    this.labelEvaluationTips.text = isDone
      ? '你已完成英语能力自评\n快来看看测试报告吧'
      : test.desc || '快来完成英语能力自评\n让我们看看你的英语本领吧'
    const colour = isDone ? 'yellow' : 'orange'
    dress(this.btnEvaluation, this.labelEvaluation, isDone ? '查看报告' : '开始自评', colour, BUTTONS[colour])
    SENSOR.ENGLISH.卡片曝光({ levelEn: levelEn(), ...NAME })
    return this
  }

  clearData() {}

  private onEvaluation() {
    const { url, type } = this.mCardInfo
    CEnOpenPage.openEaluationGrading(url)
    // A start is reported under another name than the button shows; the finished test uses the
    // same words in both.
    const button_name = type ? '查看报告' : '立即测试'
    SENSOR.ENGLISH.定级测试按钮点击({ levelEn: levelEn(), button_name, ...NAME })
  }
}
