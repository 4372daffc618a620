/*
 * Shows the record that the client already has, then asks the service and shows its answer over
 * it. Both go through `show`, which also keeps the record for `openTest`. If there is none when
 * the test is wanted, it is asked for once more.
 */
import { SENSOR } from '../../core/analytics/sensor'
import { Page } from '../../core/layout/page'
import { onShowTips } from '../../core/tools/overlays'
import { CEnOpenPage } from '../../model/en_main_ui/CEnOpenPage'
import { CEnPlayerInfo } from '../../model/en_main_ui/CEnPlayerInfo'
import { CEnReqProto } from '../../model/en_main_ui/CEnReqProto'
import type { CourseRemain } from '../../model/en_main_ui/records'
import { newWish } from '../../model/while_here'
import { en_user_info as layout } from '../../ui/en_main_ui/en_user_info'

/** How far a child is in its English course, and how many lessons it has left. */
export class en_user_info extends Page(layout) {
  /**
   * Once set it isn't emptied again, as `show` turns back before this when no record came.
   */
  private remain: CourseRemain | undefined

  override setPageData() {
    const player = CEnPlayerInfo.instance()
    this.btnClose.on('click', this, () => this.close())
    this.btnEva.on('click', this, this.openTest)
    this.show(player.getUserCourseInfo())
    SENSOR.ENGLISH.用户信息页曝光({ levelEn: player.getUserLevelStage() })
    this.load()
  }

  private async load() {
    this.show(await this.still(CEnReqProto.reqCourseRemain()))
  }

  /**
   * No record changes nothing: the labels and the kept record stay as they are.
   */
  private show(remain: CourseRemain | undefined) {
    if (!remain) return
    this.remain = remain
    const { user, levelStage, mainRemain, campRemain, intensiveRemain } = remain
    this.labPhoneNumber.text = `当前账号：${user ?? ''}`
    // A missing count is shown as 0, a missing level as an empty text.
    const values = [
      [this.labLevel, levelStage ?? ''],
      [this.labMainCourse, `${mainRemain ?? 0}`],
      [this.labCamp, `${campRemain ?? 0}`],
      [this.labSubjectCourse, `${intensiveRemain ?? 0}`],
    ] as const
    for (const [label, text] of values) {
      label.text = text
      label.visible = true
    }
  }

  /** The test's address comes with the record, which may have been lost on its way. */
  private async openTest() {
    // Taken before the wait and asked after it: if the wish no longer holds by then, neither the
    // test nor the tip appears.
    const isWanted = newWish(this)
    if (!this.remain) await this.load()
    if (!isWanted()) return
    if (this.remain) CEnOpenPage.openEaluationGrading(this.remain.rankLevel)
    else onShowTips('请求失败，请重试')
  }
}
