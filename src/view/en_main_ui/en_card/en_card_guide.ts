/*
 * Offers the guide video and, once it was watched, asks for the home's cards again, so that the
 * new list decides whether this card stays.
 */
import { SENSOR } from '../../../core/analytics/sensor'
import { debug, warn } from '../../../core/tools/log'
import { CEnOpenPage } from '../../../model/en_main_ui/CEnOpenPage'
import { CEnPlayerInfo } from '../../../model/en_main_ui/CEnPlayerInfo'
import { en_card_guide as layout } from '../../../ui/en_main_ui/en_card/en_card_guide'
import { Card } from '../../main_ui/strip/Card'

const NAME = { page_name: '上课指导卡片' }

/** A video that shows how an English lesson goes. Once it was seen the card goes. */
export class en_card_guide extends Card(layout) {
  constructor() {
    super()
    this.btnGo.on('click', this, this.onGo)
  }

  async setData(_where: number, { data }: { data?: { desc?: string; topic?: string } | null }): Promise<this> {
    // An empty text gives way to the default as well, not only a missing one.
    this.labelDesc1.text = data?.desc || '和考拉一起，学学上课时\n老师会说的英语吧！'
    this.labelCourseName.text = data?.topic || '英语课上课指导'
    SENSOR.ENGLISH.卡片曝光({ levelEn: CEnPlayerInfo.instance().getUserLevelStage(), ...NAME })
    return this
  }

  clearData() {}

  private async onGo() {
    const player = CEnPlayerInfo.instance()
    // The promise is kept and awaited further down, so the tap is reported at once and not after
    // the video.
    const seen = CEnOpenPage.openClassGuideVideo()
    SENSOR.ENGLISH.上课指导按钮点击({ levelEn: player.getUserLevelStage(), button_name: '立即观看', ...NAME })
    try {
      // If this rejects, the list is not asked for again: the error is only logged and the card
      // stays.
      await seen
      debug('已观看指导视频，重新请求卡片数据数据，隐藏指导卡片')
      player.getEnCardData().reqEnCardList()
    } catch (error) {
      warn(`隐藏指导卡片报错:${(error as Error).message}`)
    }
  }
}
