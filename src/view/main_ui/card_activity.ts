import { clock } from '../../clock/clock'
import { EVENT_CLOSE_ACTIVITY_CARD } from '../../common/events'
import { E_ACTIVITY_RUN_TYPE } from '../../common/home'
import { E_NEW_LOCAL_DATA } from '../../common/storage_keys'
import { CDataStatistics } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { ofChild } from '../../core/session/of_child'
import { stopTweens, tween } from '../../engine/tween'
import { HomeMethod } from '../../model/home/HomeMethod'
import type { ActivityPop } from '../../model/home/home_records'
import { openAddress } from '../../model/open_address'
import { openPage } from '../../model/open_page'
import { card_activity as layout, STEP } from '../../ui/main_ui/card_activity'
import { Card } from './strip/Card'

interface Banner {
  list?: ActivityPop[]
  /** Seconds for which each picture stands. */
  duration?: number
}

/** If the service doesn't say. */
const USUAL = 5
const SLIDE = 300
const REACHED = E_NEW_LOCAL_DATA.CARD_ACTIVITY_REACH_DATA

/** What is going on, one picture after the other. */
export class card_activity extends Card(layout) {
  private list: readonly ActivityPop[] = []
  private mIndex = 0

  constructor() {
    super()
    this.img_ad.on('click', this, this.openLink)
    this.img_close.on('click', this, this.closeCard)
    EventNotice.instance().AddNotice(EVENT_CLOSE_ACTIVITY_CARD, this, this.rest)
  }

  async setData(_where: number, { list = [], duration }: Banner): Promise<this> {
    this.rest()
    this.list = list
    this.mIndex = 0
    this.img_ad.skin = list[0]?.imgUrl ?? ''
    this.boxPoint.visible = list.length > 1
    for (const [i, dot] of this.boxPoint.children.entries()) dot.visible = i < list.length
    this.showDots()
    if (list.length > 1) clock.loop(1000 * (Number(duration) > 0 ? Number(duration) : USUAL), this, this.onUpdate)
    reportReach()
    return this
  }

  clearData() {
    this.rest()
    this.img_ad.skin = this.img_temp.skin = ''
  }

  private readonly onUpdate = () => {
    const { box_card, img_ad, img_temp } = this
    this.mIndex = (this.mIndex + 1) % this.list.length
    const { imgUrl = '' } = this.list[this.mIndex]
    img_temp.skin = imgUrl
    const done = () => {
      img_ad.skin = imgUrl
      box_card.x = 0
      this.showDots()
    }
    tween(box_card, { x: -STEP }, SLIDE, { done })
  }

  private showDots() {
    this.boxPoint.children.forEach((dot, i) => {
      ;(dot as typeof this.img_ad).skin = `pages/main_ui/cards/card_circel_${i === this.mIndex ? 11 : 10}.png`
    })
  }

  /** Stands still. */
  private rest() {
    clock.clear(this, this.onUpdate)
    stopTweens(this.box_card)
    this.box_card.x = 0
  }

  private openLink() {
    const activity = this.list[this.mIndex]
    if (!activity) return
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.CARD_ADVERTISING_CLICK, reqObj: { activity: activity.title } })
    SENSOR.STUDENT['排课卡片-广告点击率']({})
    const { openType, openUrl, horizonalShow, openValue } = activity
    if (openType === E_ACTIVITY_RUN_TYPE.LINK && openUrl) openAddress(openUrl, { isPortrait: horizonalShow ? 0 : 1 })
    if (openType === E_ACTIVITY_RUN_TYPE.H5) HomeMethod.instance().openH5View(openValue)
  }

  private closeCard() {
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.CARD_ADVERTISING_SPACE })
    openPage('pop_closecard', ['提醒', '您确定要关闭活动卡片吗？可能导致您错过精彩的课程活动。'])
  }
}

/** Tells once in a run of the host that the child has seen it. */
async function reportReach() {
  if (await ofChild.run.read(REACHED)) return
  ofChild.run.write(REACHED, true)
  SENSOR.STUDENT['排课卡片-广告触达率']({})
}
