/*
 * Reminds of an unfinished AI lesson, with a button that goes there and one that closes. Showing
 * the page and both taps are reported, each with the user's current level.
 */
import { SENSOR } from '../../core/analytics/sensor'
import { Page } from '../../core/layout/page'
import { CEnOpenPage } from '../../model/en_main_ui/CEnOpenPage'
import { CEnPlayerInfo } from '../../model/en_main_ui/CEnPlayerInfo'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { en_ai_tip as layout } from '../../ui/en_main_ui/en_ai_tip'
import { fitLines } from '../fit_text'
import { fallDown } from '../main_ui/offer/fall_down'

const NAME = 'AI课提醒弹窗'
const about = () => ({ levelEn: CEnPlayerInfo.instance().getUserLevelStage(), page_name: NAME })

/** A lesson with the computer's teacher isn't finished. */
export class en_ai_tip extends Page(layout) {
  constructor() {
    super()
    fallDown(this.boxTween)
    SENSOR.ENGLISH.AI课提醒弹窗曝光(about())
  }

  override setPageData(_open: ParamRespOpenUI, { data }: Given<'en_ai_tip'>) {
    // Without a topic the label keeps the text of its layout. The lines are fitted after the text
    // is set, as they depend on its length.
    if (data?.topic) {
      this.labCourseName.text = `《${data.topic}》`
      fitLines(this.labCourseName)
    }
    this.btnGo.on('click', this, () => {
      SENSOR.ENGLISH.AI课提醒弹窗点击({ ...about(), message: '去学习' })
      // The origin is written into the lesson's record itself, not into a copy. Without a record
      // the tap only reports and closes.
      if (data) CEnOpenPage.onOpenChineseTeacherAi(Object.assign(data, { pageFrom: NAME }))
      this.close()
    })
    this.btnClose.on('click', this, () => {
      SENSOR.ENGLISH.AI课提醒弹窗点击({ ...about(), message: '关闭按钮' })
      this.close()
    })
  }
}
