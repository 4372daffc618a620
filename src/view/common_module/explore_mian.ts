/*
 * Shows the result of one review and leads on to doing it again or to the evaluation that goes
 * with it. Data comes in two steps: getSubIdFun requests the detail by titleId, and openDetailBox,
 * run by a notice, reads it from the shared viClass and fills the page. It also keeps the
 * evaluation and the unit, which the two buttons need later. The request is repeated when the page
 * unfolds, so filling has to work more than once.
 */
import { isEmptyObject } from '../../common/convert'
import { EVENT_CLOSE_PLORE, EVENT_EXPLORE_DETAIL } from '../../common/events'
import { HIGH } from '../../component/look/page'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { getIsOther } from '../../core/tools/device'
import { debug } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { sound } from '../../engine/sound/sound'
import { KIND } from '../../model/check_and_evaluate/evaluations'
import {
  type ReviewUnit,
  startEvaluation,
  studentPageManage,
  type TopicEvaluation,
} from '../../model/lesson/studentPageManage'
import { CGameInfo } from '../../model/mini_game/CGameInfo'
import type { ReviewDetail } from '../../model/mini_game/review_class/CReviewClass'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { explore_mian as layout } from '../../ui/common_module/explore_mian'

interface Unit extends ReviewUnit {
  courseCategory?: number | string
  subjectName?: string
  /** Units of the review camp have these in their place. */
  UnitName?: string
  UnitID?: number | string
}

const art = (name: string) => `common_module/explore/${name}.png`
/** So many answers fill a row, and two rows are in view. */
const ROW = 7

/** How a review went: stars, time, and each answer. */
export class explore_mian extends Page(layout) {
  private titleId = 0
  private evaluation: TopicEvaluation | undefined
  private unit: Unit | undefined
  private answered = false
  /** Where things stand in the layout: without answers they move closer together. */
  private readonly places = [this.htmlText, this.img_time, this.lab_time, this.btn_review, this.btn_evaluation].map(
    (node) => ({ node, y: node.y }),
  )
  /**
   * Read before openDetailBox first moves the badge; a later result with a score needs the
   * layout's own place again.
   */
  private readonly badgeX = this.img_icon.x

  override setPageData(_open: ParamRespOpenUI, { param }: Given<'explore_mian'>) {
    this.titleId = Number(param?.userReviewLogId) || 0
    this.btn_close.on('click', this, () => this.close())
    this.btn_review.on('click', this, () => this.resetGameFun())
    this.btn_evaluation.on('click', this, this.assEvaMak)
    // Listening starts before the request goes out, so a notice that follows it finds its
    // listener.
    EventNotice.instance().AddNotice(EVENT_EXPLORE_DETAIL, this, this.openDetailBox)
    this.getSubIdFun()
  }

  override onPageUnfold() {
    debug('----------onPageUnfold----------------')
    this.getSubIdFun()
  }

  override onPageClose() {
    EventNotice.instance().Emit(EVENT_CLOSE_PLORE)
  }

  private async getSubIdFun() {
    await CGameInfo.instance()
      .viClass.reqExpDetail(this.titleId)
      .catch(() => {})
    // Reached after a failure too, since the catch swallows it. From then on a tap on the
    // evaluation button gets a reply.
    this.answered = true
  }

  private openDetailBox() {
    const detail = CGameInfo.instance().viClass.getExpDetail()
    if (!detail) return
    const { title, getScore, evaInfo, reviewInfo, reviewType } = detail
    this.img_icon.skin = art(`icon_${title}`)
    this.img_icon.visible = true
    // Without a score the stars and the line are hidden, and the badge moves to half the width of
    // the box.
    this.img_icon.x = getScore ? this.badgeX : this.mBox.width / 2
    this.img_star.visible = this.img_line.visible = !!getScore
    this.lab_star.text = getScore ? `x${getScore}` : ''
    this.htmlText.innerHTML = rankText(detail.aheadRate ?? 0)
    this.lab_time.text = timeText(detail.timeLong ?? 0)
    // An empty object counts as no evaluation, so that assEvaMak shows its message instead of
    // starting one without data.
    this.evaluation = evaInfo && !isEmptyObject(evaInfo) ? (evaInfo as TopicEvaluation) : undefined
    this.unit = reviewInfo ? ({ ...reviewInfo, reviewType } as Unit) : undefined
    this.initList((detail.answerList ?? []) as Answer[])
  }

  private initList(answers: Answer[]) {
    const share = getIsOther() ? HIGH : 1
    // One shift for each entry of places, in the same order: without answers the text and the time
    // move down, the two buttons up.
    const shifts = answers.length ? [0, 0, 0, 0, 0] : [100, 150, 150, -100, -100]
    // Counts from the stored y and not from the present one, so a second filling doesn't add its
    // shift to the first.
    for (const [i, { node, y }] of this.places.entries()) node.y = y + shifts[i] * share
    this.listBox.visible = answers.length > 0
    this.listBg.height = Math.round((answers.length > ROW ? 340 : 195) * share)
    // The list gives way at its ends from the third row on. With 8 answers the background is
    // already the high one, but there is no elastic distance; with 15 it is 10.
    this.mList.scroll.elasticDistance = answers.length > ROW * 2 ? 10 : 0
    this.mList.scroll.elasticTime = 100
    this.mList.array = answers.map(({ answer, index }) => ({
      subject_icon: art(answer ? 'img_correct' : 'img_err'),
      subject_text: `${index}`.padStart(2, '0'),
    }))
    if (answers.length > ROW * 2) this.mList.scroll.max += 60 * share
  }

  private resetGameFun() {
    // No unit is known before a detail with reviewInfo has arrived; until then a tap does nothing.
    if (!this.unit) return
    studentPageManage.goReviewClass(this.unit)
    SENSOR.STUDENT['再次复习（复习课）'](this.about())
    this.close()
  }

  private assEvaMak() {
    // Who taps early is told nothing wrong.
    if (!this.answered) return
    if (!this.evaluation) return onShowTips('没有关联专题测评')
    SENSOR.STUDENT['前往测评（复习课）'](this.about())
    sound.stopMusic()
    // categoryId comes after the spread, so it replaces one that the evaluation brings along.
    startEvaluation({ ...this.evaluation, categoryId: KIND.TOPIC } as TopicEvaluation)
  }

  private about() {
    // The fallbacks work for undefined: a unit without UnitName is reported under its subjectName.
    // With no unit at all the report carries empty strings.
    const { courseCategory, subjectName, subjectId, UnitName = subjectName, UnitID = subjectId } = this.unit ?? {}
    return {
      Channel: '复习课结束页',
      courseCategory: `${courseCategory ?? ''}`,
      UnitName: `${UnitName ?? ''}`,
      UnitID: `${UnitID ?? ''}`,
    }
  }
}

type Answer = { answer?: boolean; index?: number }

/** Everybody is told something kind, in three bands. */
function rankText(rate: NonNullable<ReviewDetail['aheadRate']>): string {
  // The number shown belongs to the band and isn't the rate itself: 85 is shown as 90%, 60 as 50%,
  // and 10 as 30%. A missing rate comes in as 0 and falls into the lowest band.
  const [shown, praise] =
    rate >= 80 ? [90, '真是太厉害啦！'] : rate >= 50 ? [50, '你很棒棒哦！'] : [30, '下次继续加油哦！']
  const dark = (text: string) => `<span style="color:#333333">${text}</span>`
  const number = `<span style="color:#FF7200">${shown}%</span>`
  return `<div style="font-size:50px;font-weight:bold;text-align:center">${dark('超过了全球')}${number}${dark(`的探险家，${praise}`)}</div>`
}

/**
 * Minutes aren't carried into hours and seconds aren't padded: 125 gives 2分5秒, 3700 gives 61分40秒.
 */
const timeText = (seconds: number) => `${Math.floor(seconds / 60)}分${Math.floor(seconds % 60)}秒`
