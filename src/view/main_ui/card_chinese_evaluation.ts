import { SENSOR } from '../../core/analytics/sensor'
import { openChineseResult } from '../../model/check_and_evaluate/chinese_result'
import { messageNoticePublicFunc } from '../../model/main_ui/notice/messageNoticePublicFunc'
import { openPage } from '../../model/open_page'
import { GROUNDS } from '../../ui/main_ui/card_parts'
import { card_pro_evaluation } from './card_pro_evaluation'

/** Leads to an address. */
const LINK = 3

/** A topic of Chinese to explore: the child speaks, and its report takes a while. */
export class card_chinese_evaluation extends card_pro_evaluation {
  protected override showMore() {
    this.imgBg.skin = GROUNDS.pink
    this.labTitle.text = '口才探索'
    this.labTitle.strokeColor = '#C55068'
    this.imgTopic.skin = 'pages/main_ui/cards/topic_chinese.png'
    this.labelTips.text = '说一说，讲一讲，看看你有多会表达'
    this.labelReport.text = this.mCardInfo.reportGenerateStatus === 0 ? '查看结果' : '看报告'
  }

  protected override onLocked() {
    openPage('chinese_evaluation_tips', { text: '完成本专题课程学习才能开启专题探索哦~' })
  }

  protected override onPicture() {}

  protected override onClickEvaluation() {
    SENSOR.STUDENT.开始探索按钮点击({})
    super.onClickEvaluation()
  }

  protected override onClickReEvaluation() {
    SENSOR.STUDENT.重新探索按钮点击({})
    super.onClickReEvaluation()
  }

  protected override onReport() {
    const { reportGenerateStatus, chineseReportUrl, evaId } = this.mCardInfo
    if (reportGenerateStatus === 1 && chineseReportUrl) {
      SENSOR.STUDENT.查看报告按钮点击({})
      messageNoticePublicFunc.instance().openPageView(null, 0, LINK, 0, chineseReportUrl, 'chEvaReport')
    } else {
      SENSOR.STUDENT.查看结果按钮点击({})
      openChineseResult(evaId!)
    }
  }

  protected override reportStart() {}
}
