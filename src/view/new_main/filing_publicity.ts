/*
 * Shows one long picture and reports how long it was open. Its address comes from the player info
 * or, if none is kept there, from the service, and is then kept for the next opening. Setting the
 * skin starts the picture, and its "loaded" event leads to fit, which gives it its size.
 */
import { REQ_GET_STUDENT_CONTENT } from '../../common/request_paths'
import { SENSOR } from '../../core/analytics/sensor'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getIsOther } from '../../core/tools/device'
import { log, warn } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import { onShowTips } from '../../core/tools/overlays'
import { stage } from '../../engine/stage'
import { ask } from '../../model/ask'
import { loading } from '../../model/loading'
import { filing_publicity as layout } from '../../ui/new_main/filing_publicity'

/** The authorities' notice about this client: one long picture. */
export class filing_publicity extends Page(layout) {
  private openedAt = 0

  override setPageData() {
    if (getIsOther()) {
      this.btnClose.size(90, 90)
      this.btnClose.pos(85, 85)
    }
    this.btnClose.on('click', this, () => this.close())
    // Bound before show sets the skin, so that the event can't be missed.
    this.mPublictyImg.on('loaded', this, this.fit)
    this.mPublictyImg.on('failed', this, () => onShowTips('加载图片失败'))
    loading(this.show(), this)
    this.openedAt = getNowTime().getTime()
  }

  override onPageClose() {
    // In milliseconds, counted from the end of setPageData.
    SENSOR.STUDENT['备案公示-icon点击率']({ seeTime: getNowTime().getTime() - this.openedAt })
  }

  private async show() {
    const picture = CPlayerInfo.instance().getFilingPublicityUrl() || (await this.still(this.ask()))
    if (!picture) return
    await new Promise<void>((done) => {
      this.mPublictyImg.once('loaded', this, done)
      this.mPublictyImg.skin = picture
    })
  }

  /**
   * A failed request is logged and ends as undefined, just like an answer without an address, so
   * show simply stops there.
   */
  private async ask() {
    try {
      const asking = ask.lessons<{ fileUrl?: string } | null>(REQ_GET_STUDENT_CONTENT, { title: '备案公示文件' })
      const { respData } = await asking
      if (!respData?.fileUrl) return log('备案公示文件接口数据为空')
      CPlayerInfo.instance().setFilingPublicityUrl(respData.fileUrl)
      return respData.fileUrl
    } catch (error) {
      warn(`请求数据出错${error}`)
    }
  }

  /** As wide as the stage, and as long as it must be. */
  private fit() {
    const { mPublictyImg: picture } = this
    // Needs the natural size, which is known only after loading. On a stage 2048 wide, a picture
    // of 1000 by 5000 becomes 2048 by 10240.
    picture.size(stage.width, (stage.width * picture.naturalHeight) / picture.naturalWidth)
  }
}
