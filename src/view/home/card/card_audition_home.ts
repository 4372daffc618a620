import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { HomeSwitch } from '../../../core/session/HomeSwitch'
import { sound } from '../../../engine/sound/sound'
import { HomeControl } from '../../../model/home/HomeControl'
import type { HomeCard } from '../../../model/home/home_records'
import { openPage } from '../../../model/open_page'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { card_audition } from '../../../ui/home/card_audition'
import { showDate } from './parts/date_tag'

interface Audition {
  /** 0 until the free lesson is claimed. */
  reserveStatus?: number
  /** Names the page that presents it, where it can be claimed; 0 for none. */
  courseContentId?: number
  startTime?: string | null
}

/** The free lesson: first what it is, and once it is claimed, what happens next. */
export class card_audition_home extends Page(card_audition) {
  private audition: Audition = {}

  initData({ cardData }: HomeCard<Audition>) {
    SENSOR.HOME['领取试听课卡片-曝光']({})
    this.audition = cardData ?? {}
    const { reserveStatus, courseContentId, startTime } = this.audition
    const isClaimed = reserveStatus !== 0
    this.labelReady.visible = this.imgReady.visible = this.btnReady.visible = isClaimed
    this.labAdvertisement.visible = this.imgIcon.visible = !isClaimed
    this.btnGo.visible = !isClaimed && !!courseContentId && HomeSwitch.instance().adutionCardGetBtn()
    this.lab_go.text = '课程介绍'
    if (startTime) showDate(this, startTime)
    this.btnGo.on('click', this, this.onReciveClass)
    this.btnReady.on('click', this, this.onClassPrepare)
    // The mascot beside it speaks of this lesson.
    this.on('undisplay', sound, sound.stopAll)
  }

  private onReciveClass() {
    sound.stopAll()
    SENSOR.HOME['领取试听课卡片-领课']({})
    const { courseContentId: id, reserveStatus: isshow } = this.audition
    openPage('course_new_intro', { id, isshow }, { type: E_UI_TYPE.TIPS, playTrans: false })
  }

  private onClassPrepare() {
    sound.stopAll()
    SENSOR.HOME['领取试听课卡片-课前准备']({})
    HomeControl.instance().openClassPrepareTip()
  }
}
