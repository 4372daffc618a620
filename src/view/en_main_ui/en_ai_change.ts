/*
 * Lets the user choose between the two ways to look back at a finished lesson. The page drops in
 * when it is built, and its buttons get their work in setPageData, since they need the lesson's
 * record.
 */
import { SENSOR } from '../../core/analytics/sensor'
import { Page } from '../../core/layout/page'
import { CEnOpenPage } from '../../model/en_main_ui/CEnOpenPage'
import { CEnPlayerInfo } from '../../model/en_main_ui/CEnPlayerInfo'
import type { EnglishLesson } from '../../model/en_main_ui/records'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { en_ai_change as layout } from '../../ui/en_main_ui/en_ai_change'
import { fallDown } from '../main_ui/offer/fall_down'

/**
 * A function rather than a constant, so that each report reads the level of that moment.
 */
const about = () => ({ levelEn: CEnPlayerInfo.instance().getUserLevelStage(), page_from: '英语学科首页' })

/** What to see of a lesson that is over: the computer's teacher, or the pages of the lesson. */
export class en_ai_change extends Page(layout) {
  constructor() {
    super()
    fallDown(this.boxTween)
    SENSOR.ENGLISH.查看课件弹窗曝光(about())
  }

  override setPageData(_open: ParamRespOpenUI, { data }: Given<'en_ai_change'>) {
    // Makes the handler for one of the two choices: it reports the button's name, opens what
    // belongs to it with the lesson, and then closes this page.
    const lead = (button_name: string, show: (lesson: EnglishLesson) => void) => () => {
      SENSOR.ENGLISH.查看课件弹窗点击({ ...about(), button_name })
      show(data)
      this.close()
    }
    this.btnAi.on('click', this, lead('学习AI课', CEnOpenPage.onOpenChineseTeacherAi))
    this.btnLive.on('click', this, lead('查看课件', CEnOpenPage.lookEnglishCourse))
    this.btnClose.on('click', this, () => this.close())
  }
}
