/*
 * Celebrates a finished topic: shows the stars earned, lets the spirit jump and stars twinkle, and
 * offers the evaluation that goes with the topic. Two requests run side by side and don't wait for
 * each other: reward asks by subId for the stars, link asks by logId for the evaluation. If one
 * fails, the other still does its part. The animations run on clocks owned by the page, which
 * closing clears.
 */
import { clock } from '../../clock/clock'
import { isEmptyObject } from '../../common/convert'
import { Page } from '../../core/layout/page'
import { onShowTips } from '../../core/tools/overlays'
import { sound } from '../../engine/sound/sound'
import { KIND } from '../../model/check_and_evaluate/evaluations'
import { startEvaluation, type TopicEvaluation } from '../../model/lesson/studentPageManage'
import { CGameInfo } from '../../model/mini_game/CGameInfo'
import type { Given } from '../../model/pages/all'
import type { QoSkeleton } from '../../runtime/QoSkeleton'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { first_end as layout } from '../../ui/common_module/first_end'

const STARS = 'game_res/review_class/sound/star.wav'
/** Where the four stars twinkle, by turns. */
const PLACES = [
  [
    [145, 67],
    [340, 231],
    [-13, 261],
    [314, 142],
  ],
  [
    [-7, 283],
    [352, 331],
    [294, 121],
    [188, 253],
  ],
] as const

/** The first time that a topic is finished: the child gets its stars, once. */
export class first_end extends Page(layout) {
  private evaluation: TopicEvaluation | undefined
  private answered = false
  private mStarIndex = 0

  override setPageData(_open: ParamRespOpenUI, { param }: Given<'first_end'>) {
    // Stays gray until link() has found an evaluation with an evaId.
    this.btnEva.gray = true
    this.btnOk.on('click', this, () => this.close())
    this.btnEva.on('click', this, () => this.assEvaMak())
    sound.play(STARS, { times: 0 })
    this.reward(param?.subId ?? 0)
    this.link(param?.logId ?? 0)
  }

  override onPageClose() {
    clock.clearAll(this)
    sound.stop(STARS)
  }

  private async reward(subjectId: number) {
    const { viClass } = CGameInfo.instance()
    const box = await this.still(viClass.reqExpDetRight(subjectId)).catch(() => undefined)
    // Without an answer there is no number, no jump and no twinkling; the buttons work all the
    // same.
    if (!box) return
    // Nobody waits for it: what got lost is sent again.
    if (box.isAward && box.id > 0) viClass.reqGetBao(box.id)
    this.starFont.text = `x${box.klsXing}`
    clock.once(300, this, this.jump)
    this.twinkle(0)
  }

  private jump() {
    this.qlAni.play('spirit_happy_jump', false)
    // Waits for the jump to end, then lifts the spirit by 50 and goes over to the flying pose,
    // which repeats.
    this.qlAni.addStopEvent(this, () => {
      this.qlAni.y -= 50
      this.qlAni.play('spirit_stand_idle_fly', true)
    })
  }

  private twinkle(set: 0 | 1) {
    // Each tick places and plays one star, the index choosing both the child of boxAni and its
    // place. In set 0 the first star goes to 145, 67 and the next, 200 ms later, to 340, 231.
    const next = () => {
      const star = this.boxAni.children[this.mStarIndex] as QoSkeleton
      const [x, y] = PLACES[set][this.mStarIndex]
      star.pos(x, y)
      star.play('idle', false)
      if (++this.mStarIndex < PLACES[set].length) return
      // The index is shared by both sets, so it must be back at 0 before the other set starts.
      this.mStarIndex = 0
      // Clears the very function that was handed to loop(); each call of twinkle makes its own.
      clock.clear(this, next)
      // The last star's end starts the other set, so the two alternate until the page closes.
      star.addStopEvent(this, () => this.twinkle(set ? 0 : 1))
    }
    clock.loop(200, this, next)
  }

  private async link(logId: number) {
    const asking = this.still(CGameInfo.instance().viClass.reqExpDetailOld(logId))
    const detail = await asking.catch(() => undefined)
    // Set after a failure as well: a tap then says that there is no evaluation, instead of being
    // ignored.
    this.answered = true
    const evaluation = detail?.evaInfo
    if (!evaluation?.evaId || isEmptyObject(evaluation)) return
    this.evaluation = evaluation as TopicEvaluation
    this.btnEva.gray = false
  }

  private assEvaMak() {
    // Who taps early is told nothing wrong.
    if (!this.answered) return
    if (!this.evaluation) return onShowTips('没有关联专题测评')
    this.close()
    sound.stopMusic()
    startEvaluation({ ...this.evaluation, categoryId: KIND.TOPIC } as TopicEvaluation)
  }
}
