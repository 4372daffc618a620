/*
 * Fills the inherited card from the topic's exploration record alone, by overriding the steps that
 * the base class calls; taps on the exploration and its report run through the base unchanged.
 */
import { E_EVAL_STATUS } from '../../../common/lessons/home_cards'
import { openPage } from '../../../model/open_page'
import { card_review } from './card_review'

/** What follows the lessons of a Chinese topic: the exploration alone. */
export class card_review_cn extends card_review {
  protected override showTopic() {
    const { unLockStatus, status, name, courses } = this.topic.evaluation!
    this.rightLabel.text = status === E_EVAL_STATUS.NO_START ? '去探索' : '再次探索'
    // With no left button, an unlocked exploration moves to the middle.
    this.showButtons(false, !!unLockStatus)
    this.showTags(false, true)
    this.showTexts(name, courses)
    this.showReport(status === E_EVAL_STATUS.COMPLETE)
  }

  protected override onPrepareStart() {
    this.insertSensorData('专题测评独立卡-即将开启')
    openPage('chinese_evaluation_tips', { text: '完成本专题课程学习才能开启专题探索哦~' })
  }

  protected override explorationName() {
    return this.topic
  }
}
