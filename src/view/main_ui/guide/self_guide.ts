/*
 * Lays a guide over a card at the position and scale the caller passes, and fills it with the
 * booking data. stand() places it and changeUI() fills it; each runs only if its part of the
 * params is there. Away from a PC a button opens the booking address kept in cardData, while on a
 * PC a text takes the place of button and pointer. A tap on the background closes the page.
 */
import { clock } from '../../../clock/clock'
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import type { Appointment } from '../../../core/session/records'
import { getIsPc } from '../../../core/tools/device'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { openBooking } from '../../../model/home/openers/booking'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { self_guide as layout } from '../../../ui/main_ui/guide/self_guide'

/** Points at the card with which parents book lessons. A tap beside it closes it. */
export class self_guide extends Page(layout) {
  private count = 1
  private cardData: Appointment = {}

  override setPageData(_open: ParamRespOpenUI, { pos, scale = 1, cardData, count = 1 }: Given<'self_guide'>) {
    this.count = count
    if (pos) this.stand(pos, scale)
    if (cardData) this.changeUI(cardData)
    this.imgPoint.motion = true
    this.bg.on('click', this, () => this.close())
  }

  /** Where the card lies, and as large. What is said about it stands where there is room. */
  private stand(pos: { x: number; y: number }, scale: number) {
    const { boxGuide, tipsBox } = this
    const { x, y } = this.fromStage(pos.x, pos.y)
    boxGuide.scale(scale)
    boxGuide.pos(x, y)
    // The tips box is measured inside the scaled guide, hence the factor. With a page 1000 wide, x
    // 700, scale 0.5, and tips at 200 with width 500, the right edge would be 700 + 350 = 1050, so
    // the tips move to -500 and end where the guide begins.
    if (x + (tipsBox.x + tipsBox.width) * scale > this.width) tipsBox.x = -tipsBox.width
  }

  private changeUI(cardData: Appointment) {
    // Kept because the button's handler reads the address from it at the time of the tap.
    this.cardData = cardData
    this.img_code.skin = cardData.qrCodeUrl ?? ''
    this.lab_btnStatus.text = '自助排课'
    this.lab_tips.visible = getIsPc()
    this.btnEvaluation.visible = this.imgPoint.visible = !getIsPc()
    this.btnEvaluation.on('click', this, this.reqDataToken)
  }

  /** It stays while the parents book. */
  private readonly reqDataToken = oneAtATime(async () => {
    // The report is handed over as a callback, so reachTime is the moment it runs, not the moment
    // of the tap. A count of 1 names the first popup, any other count the second.
    await openBooking(this.cardData.appointmentUrl, () =>
      SENSOR.STUDENT.点击自助排课({
        studentCategory: CPlayerInfo.instance().getEvaData()?.status === 2 ? '已定级测评' : '未定级测评',
        page_name: this.count === 1 ? '首次浮窗页面' : '二次浮窗页面',
        reachTime: `${clock.now()}`,
      }),
    )
  })
}
