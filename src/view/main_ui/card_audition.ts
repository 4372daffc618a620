import { EVENT_FLUSH_MAIN_PAGE_CARDS } from '../../common/events'
import { studentApi } from '../../common/student_api'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { AreaConfig } from '../../core/session/AreaConfig'
import { debug } from '../../core/tools/log'
import { oneAtATime } from '../../core/tools/one_at_a_time'
import { onShowTips } from '../../core/tools/overlays'
import { fetchProto } from '../../model/fetchProto'
import { HomeData } from '../../model/home/HomeData'
import { loading } from '../../model/loading'
import { openPage } from '../../model/open_page'
import { newWish } from '../../model/while_here'
import { card_audition as layout } from '../../ui/main_ui/card_audition'
import { dress } from './strip/button_look'
import { Card } from './strip/Card'

interface Offer {
  /** Its picture, and the one of its tag. */
  card?: string
  icon?: string
  /** 1: there is a tag. */
  iconShow?: number
  lessonTitle?: string
  /** 1: it can be had. */
  reserveButtonAvailable?: number
  reserveButtonStr?: string
  /** What is said once the child has it. */
  dialogStr?: string
}

/** A free lesson for a child that has none yet. */
export class card_audition extends Card(layout) {
  private offer: Offer = {}

  constructor() {
    super()
    this.btnGo.on('click', this, this.onClickBtn)
  }

  async setData(_where: number, { data }: { data?: Offer | null }): Promise<this> {
    this.offer = data ?? {}
    const { card, icon, iconShow, lessonTitle = '青栗体验课', reserveButtonAvailable, reserveButtonStr } = this.offer
    this.imgCoursePic.skin = card || 'pages/main_ui/cards/img_audtion.png'
    this.imgValue.visible = iconShow === 1
    this.imgValue.skin = icon || 'pages/main_ui/cards/free.png'
    this.labelCourseName.text = lessonTitle.length >= 12 ? `${lessonTitle.slice(0, 10)}...` : lessonTitle
    if (reserveButtonAvailable === 1)
      this.showButton(true, reserveButtonStr || '免费领取', '领取体验课给宝贝开启青栗世界的大门!')
    else this.showButton(false, reserveButtonStr || '已领取', '课程顾问将尽快联系您')
    return this
  }

  clearData() {
    this.btnGo.motion = false
    this.imgCoursePic.skin = ''
  }

  private showButton(canReserve: boolean, text: string, about: string) {
    this.btnGo.mouseEnabled = this.btnGo.motion = canReserve
    this.labelDesc1.text = about
    dress(this.btnGo, this.labelGo, text, canReserve ? 'orange' : 'grey')
  }

  private readonly onClickBtn = oneAtATime(async () => {
    const { offer } = this
    SENSOR.STUDENT['领取试听课（试听课卡片）']({})
    const isWanted = newWish(this)
    try {
      const source = AreaConfig.instance().auditionChannelId
      await loading(fetchProto[studentApi.reserveOnIndex]({ source }, { force: true }))
    } catch (error) {
      debug(`报错:${(error as Error).stack}`)
      // It may have been claimed all the same: the cards tell.
      EventNotice.instance().Emit(EVENT_FLUSH_MAIN_PAGE_CARDS)
      return onShowTips('请求失败，请重试')
    }
    HomeData.instance().hasRevicehAudition = true
    if (isWanted()) openPage('dialog_audition', offer.dialogStr ?? '')
    if (offer === this.offer) this.showButton(false, '已领取', '课程顾问将尽快与您联系')
    // Other cards offer the same lesson.
    EventNotice.instance().Emit(EVENT_FLUSH_MAIN_PAGE_CARDS)
  })
}
