/*
 * Draws the steps of one lesson on the detail page and points a finger at the next one to do.
 * `show` takes the lesson's record and the answers of `NewMainControl`, sets each step's icon,
 * lock and done mark, fills the tags, closes the gaps that hidden steps leave, and finally calls
 * `guide`. The order matters: `place` reads the visibility that the step functions set, and
 * `nextStep` reads back the text that `tellDeadline` wrote. Nothing is kept between calls but the
 * measured places and `mShowGuide`.
 */
import { E_DETAIL_PROGRESS, ECOUNT_DOWNTIME, ECOUNT_ONEHOUR, ELIVE_STATU } from '../../common/lessons/lessons'
import { E_SUBJECT_TYPE } from '../../common/lessons/subjects'
import type { NodesOf } from '../../core/layout/layout'
import { getNowTime } from '../../core/tools/now'
import type { Node } from '../../engine/node'
import type { Image } from '../../engine/nodes/image'
import type { Label } from '../../engine/nodes/label'
import type { LessonDetail } from '../../model/new_main/detail_record'
import { NewMainControl } from '../../model/new_main/NewMainControl'
import { keepFitting } from '../../runtime/keep_fitting'
import type { details_page } from '../../ui/new_main/details_page'

const art = (name: string) => `pages/main_ui/new_detail/${name}.png`
const LATE = '已超时'

type Flag = number | boolean | null | undefined

/** The steps of a lesson from the warm-up to what can be done after class, and the finger that points at the next. */
export class LessonPath {
  /** The finger hasn't pointed yet. */
  mShowGuide = true
  /** Places in the layout: the first step's, and how far the next is. */
  private readonly main
  /**
   * The same for the small extras, which are laid out from left to right.
   */
  private readonly minor

  /**
   * Measures the layout before `place` first moves anything. Measured later, the distances could
   * come from steps that had already been shifted.
   */
  constructor(private readonly page: NodesOf<typeof details_page>) {
    const { box_pre, box_class, box_summary, box_review } = page
    this.main = { from: box_pre.y, step: box_class.y - box_pre.y }
    this.minor = { from: box_summary.x, step: box_review.x - box_summary.x }
  }

  show(detail: LessonDetail) {
    const { page } = this
    const { prepare, onlineWork, littleTeacher, summary, review, childrenSong: song } = detail
    const control = NewMainControl.getInstance()
    const isOver = control.isClassEnd()
    const { PRE, CLASS, PRACTICE, TEACHER, SUMMARY, REVIEW, SONG } = E_DETAIL_PROGRESS

    // Each with: is it offered, is it open, has the child done it?
    showStep(page.box_pre, PRE, prepare?.prepareStatus, true, prepare?.userPrepareStatus)
    // The class itself is offered in every lesson; only its lock and its done mark vary. The steps
    // after it open once the class is over.
    showStep(page.box_class, CLASS, true, control.isUnlockClass(), control.isClassComplete())
    showStep(page.box_work, PRACTICE, onlineWork?.onlineWorkStatus, isOver, onlineWork?.userOnlineWorkStatus)
    const { littleTeacherStatus, userLittleTeacherStatus } = littleTeacher ?? {}
    showStep(page.box_littleteacher, TEACHER, littleTeacherStatus, isOver, userLittleTeacherStatus)
    showExtra(page.box_summary, SUMMARY, summary?.summaryStatus, isOver, summary?.userSummaryStatus)
    const hasReview = review?.reviewStatus && control.isSupportReview()
    showExtra(page.box_review, REVIEW, hasReview, isOver, review?.userReviewStatus)
    showExtra(page.box_childsong, SONG, song?.childSongStatus, isOver, song?.userChildSongStatus)

    textOf(page.box_class).text = control.getClassText()
    this.tellWork(detail)
    // Has to come before `guide`, which passes over the little teacher step when this tag says
    // that it is too late.
    if (isOver) this.tellDeadline(detail)
    this.place(isChinese(detail))
    if (this.mShowGuide) this.guide(detail)
  }

  hideGuide() {
    const { img_guide } = this.page
    img_guide.visible = img_guide.motion = false
  }

  /** What isn't offered takes no place. */
  private place(isChinese: boolean) {
    // Hidden steps are filtered out before counting, so if the warm-up isn't offered, the class
    // gets index 0 and moves up to the warm-up's place. In Chinese lessons the little teacher
    // comes before the homework.
    const { box_pre, box_class, box_work, box_littleteacher, box_summary, box_review, box_childsong } = this.page
    const homework = isChinese ? [box_littleteacher, box_work] : [box_work, box_littleteacher]
    const { main, minor } = this
    for (const [i, step] of [box_pre, box_class, ...homework].filter(isShown).entries())
      step.y = main.from + i * main.step
    const extras = [box_summary, box_review, box_childsong]
    // With two of three extras shown, the row starts half a step further right; with one, a whole
    // step, which is the middle place. With all three nothing shifts.
    const shown = extras.filter(isShown)
    // Fewer of them stand in the middle.
    const from = minor.from + ((extras.length - shown.length) * minor.step) / 2
    for (const [i, step] of shown.entries()) step.x = from + i * minor.step
  }

  private tellWork({ onlineWork }: LessonDetail) {
    const { img_correct: tag } = this.page
    tag.visible = !!onlineWork?.userOnlineWorkStatus
    tellTag(tag, `正确率：${onlineWork?.userOnlineWorkRate ?? ''}`)
  }

  private tellDeadline({ littleTeacher }: LessonDetail) {
    const { limitTime, userLittleTeacherStatus } = littleTeacher ?? {}
    if (!limitTime) return
    // `limitTime` is in seconds and the clock in milliseconds, hence the factor.
    const left = limitTime * 1000 - getNowTime().getTime()
    const { img_remainTime: tag } = this.page
    tag.visible = true
    // Done wins over late. Otherwise hours are rounded up: 1.2 hours left reads as 2, and the tag
    // turns to `LATE` when nothing is left, exactly zero included.
    tellTag(tag, userLittleTeacherStatus ? '已完成' : left > 0 ? `剩余：${Math.ceil(left / ECOUNT_ONEHOUR)}小时` : LATE)
  }

  private guide(detail: LessonDetail) {
    // Cleared before the target is known, so a call that finds nothing to point at also uses up
    // the turn. Later calls of `show` leave the finger alone until somebody sets the flag again.
    this.mShowGuide = false
    const target = this.nextStep(detail)
    if (!target || !isShown(target) || target.childByName('done')?.visible) return
    const { img_guide: finger } = this.page
    // The spot is the middle of the target's right edge in stage coordinates. It is worked out
    // inside the callback, from where the target stands at that moment, and so only after `place`
    // has run.
    keepFitting(finger, () => {
      const { x, y } = target.toStage(target.width, target.height / 2)
      finger.pos(x, y)
    })
    finger.visible = finger.motion = true
  }

  /**
   * Goes by time first: the warm-up while the start is further off than `ECOUNT_DOWNTIME`, then
   * the class while it is waiting or running, then the homework. The little teacher is returned
   * without asking whether it is offered or done; `guide` turns such a target down.
   */
  private nextStep(detail: LessonDetail): Node | undefined {
    const { box_pre, box_class, box_work, box_littleteacher, img_remainTime } = this.page
    const { liveInfo, onlineWork } = detail
    if (NewMainControl.getInstance().untilStart() > ECOUNT_DOWNTIME) return box_pre
    if (liveInfo?.liveStatus === ELIVE_STATU.WAIT || liveInfo?.liveStatus === ELIVE_STATU.IN_CLASS) return box_class
    const work = onlineWork?.onlineWorkStatus && !onlineWork.userOnlineWorkStatus ? box_work : undefined
    const teacher = tagText(img_remainTime) === LATE ? undefined : box_littleteacher
    // Follows the order in which `place` lays the two out, so the finger goes to the upper one
    // first.
    return isChinese(detail) ? (teacher ?? work) : (work ?? teacher)
  }
}

const isShown = ({ visible }: Node) => visible

const isChinese = ({ chapter }: LessonDetail) =>
  chapter?.subjectType === E_SUBJECT_TYPE.CHINESE || chapter?.subjectType === E_SUBJECT_TYPE.CHINESE_AB

const textOf = (step: Node) => step.childByName<Label>('text')!
/**
 * The tag's label must be its first child, for reading as for writing.
 */
const tagText = (tag: Node) => (tag.childAt(0) as Label).text
const tellTag = (tag: Node, text: string) => {
  ;(tag.childAt(0) as Label).text = text
}

function showStep(step: Node, icon: string, offered: Flag, open: boolean, done: Flag) {
  show(step, open ? icon : art('icon_lock'), offered, open, done)
  step.childByName<Image>('imgbg')!.skin = art(open ? 'img_bg_task1' : 'img_bg_task2')
  textOf(step).color = open ? '#125649' : '#818181'
}

function showExtra(step: Node, icon: string, offered: Flag, open: boolean, done: Flag) {
  show(step, open ? icon : art('icon_small_lock'), offered, open, done)
}

/**
 * Shared by large and small steps. A locked step takes no taps and shows no done mark, even if the
 * record says that it was done.
 */
function show(step: Node, icon: string, offered: Flag, open: boolean, done: Flag) {
  step.visible = !!offered
  step.mouseEnabled = open
  step.childByName<Image>('icon')!.skin = icon
  step.childByName('done')!.visible = open && !!done
}
