/*
 * Runs the dialog with the two things to do before a first lesson: checking the device and the
 * self-evaluation. Opening it wires the taps and starts load, whose answer show keeps in the state
 * and turns into the faces of both buttons. Until that state is there, a tap on either button
 * loads again and leaves the dialog open; afterwards it opens what was asked for and closes the
 * dialog.
 */
import { isEmptyObject } from '../../common/convert'
import { HomeConst } from '../../common/home'
import { GRADEVA_STATUS } from '../../common/lessons/home_cards'
import { SENSOR } from '../../core/analytics/sensor'
import { Page } from '../../core/layout/page'
import { debug } from '../../core/tools/log'
import { oneAtATime } from '../../core/tools/one_at_a_time'
import { HomeControl } from '../../model/home/HomeControl'
import { HomeModel } from '../../model/home/HomeModel'
import type { ClassPrepare } from '../../model/home/home_records'
import { class_prepare_tip as layout } from '../../ui/home/class_prepare_tip'
import { dress } from './card/parts/faces'

const { NO_EVAL, PROCEED_EVAL, LOOK_REPORT } = GRADEVA_STATUS
const { IMG_BTN_BG_GARY: GREY, IMG_BTN_BG_ORANGE: ORANGE } = HomeConst

/** `deviceTestStatus` of a device that was checked. */
const TESTED = 1

const EVALUATION: Record<number, [text: string, skin: string]> = {
  [NO_EVAL]: ['去自评', ORANGE],
  [PROCEED_EVAL]: ['继续自评', ORANGE],
  [LOOK_REPORT]: ['查看报告', GREY],
}

/** What a family does before its first lesson. */
export class class_prepare_tip extends Page(layout) {
  /**
   * Set by show alone, from the first answer that isn't empty; both handlers take undefined as not
   * known yet.
   */
  private state: ClassPrepare | undefined

  override setPageData() {
    this.btnDevice.on('click', this, this.checkDevice)
    this.btnGradeEva.on('click', this, this.evaluate)
    for (const node of [this.btnClose, this.img_bg]) node.on('click', this, this.leave)
    this.load()
  }

  /** What is done already decides what the buttons do: a tap before that is known asks once more, if need be. */
  private readonly load = oneAtATime(async () => {
    // A failed request is only logged and leaves the state as it was, so the next tap can ask
    // again.
    const state = await this.still(HomeModel.instance().reqClassPrepareInfo()).catch(debug)
    // An empty record says nothing of the device.
    if (state && !isEmptyObject(state)) this.show(state)
  })

  private show(state: ClassPrepare) {
    this.state = state
    // Only 0 offers the check; any other value greys the button and stops its taps.
    const isTested = state.deviceTestStatus !== 0
    dress(this.btnDevice, this.labelDevice, isTested ? GREY : ORANGE, isTested ? '已检测' : '去检测')
    this.btnDevice.mouseEnabled = !isTested
    // Falls back twice: without an evaluation, and with a status that EVALUATION doesn't list, the
    // button gets the words of PROCEED_EVAL.
    const [text, skin] = EVALUATION[state.gradeEva?.status ?? PROCEED_EVAL] ?? EVALUATION[PROCEED_EVAL]
    dress(this.btnGradeEva, this.labelGradeEva, skin, text)
  }

  private checkDevice() {
    SENSOR.HOME['课前准备弹窗-设备检测']({})
    // The button takes taps before the answer has come, so this can be reached without a state.
    if (!this.state) return void this.load()
    if (this.state.deviceTestStatus === TESTED) return
    HomeControl.instance().onOpenDeviceCheck()
    this.leave()
  }

  private evaluate() {
    if (!this.state) return void this.load()
    const status = this.state.gradeEva?.status
    if (status === NO_EVAL || status === PROCEED_EVAL) {
      SENSOR.HOME['课前准备弹窗-定级测评']({})
      HomeModel.instance().reqStageEvaInfo()
    } else {
      SENSOR.HOME['课前准备弹窗-定级测评报告']({})
      HomeControl.instance().openEvaluateView()
    }
    this.leave()
  }

  private leave() {
    this.close()
  }
}
