/*
 * Shows an appointment's code and its state, and reports each time data is set. On a PC the hint
 * is visible, elsewhere the button; the button opens the booking with the stored address. Both
 * reports sort the child by its grade evaluation, but take it from different sources.
 */
import { clock } from '../../clock/clock'
import { SENSOR } from '../../core/analytics/sensor'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { Appointment, GradeEvaluation } from '../../core/session/records'
import { getIsPc } from '../../core/tools/device'
import { openBooking } from '../../model/home/openers/booking'
import { sayClosed } from '../../model/host_page'
import { card_self as layout } from '../../ui/main_ui/card_self'
import { Card } from './strip/Card'

/** Parents choose when their child has lessons: on a phone by a button, elsewhere with a phone's camera. */
export class card_self extends Card(layout) {
  private mCardInfo: Appointment = {}

  constructor() {
    super()
    this.btnEvaluation.on('click', this, this.onBook)
  }

  async setData(_where: number, appointment: Appointment): Promise<this> {
    this.mCardInfo = appointment
    const isBooked = appointment.isAppointment === 1
    this.img_code.skin = appointment.qrCodeUrl ?? ''
    this.lab_btnStatus.text = isBooked ? '已提交意向时间' : '前往排课'
    this.lab_tips.visible = getIsPc()
    this.btnEvaluation.visible = !getIsPc()
    SENSOR.STUDENT.排课卡片触达({
      studentCategory: categoryOf(CPlayerInfo.instance().getCourseListData()?.grade),
      cardType: isBooked ? '已提交意向时间状态' : '自助排课状态',
      reachTime: `${clock.now()}`,
    })
    return this
  }

  clearData() {}

  private async onBook() {
    // Handed to openBooking, so the category and the time are read when that calls it, not at the
    // tap.
    const report = () => {
      const studentCategory = categoryOf(CPlayerInfo.instance().getEvaData())
      SENSOR.STUDENT.点击自助排课({ studentCategory, page_name: '首页', reachTime: `${clock.now()}` })
    }
    // The card may have been taken off its strip during the wait; without a parent it stays
    // silent.
    if (!(await openBooking(this.mCardInfo.appointmentUrl, report)) && this.parent) sayClosed()
  }
}

/**
 * Keeps apart three cases: no record at all, status 2 as graded, and any other status as not
 * graded yet.
 */
function categoryOf(grade: GradeEvaluation | null | undefined): string {
  if (!grade) return '获取不到定级测评数据'
  return grade.status === 2 ? '已定级测评' : '未定级测评'
}
