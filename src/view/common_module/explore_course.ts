/*
 * Lists the lessons of a topic as rows, with what the child did in each and a way to make up those
 * missed on leave. setPageData takes the lessons, and rowOf turns each into the texts, pictures
 * and visibilities of one cell. A tap on a row's button asks for the page of missed lessons, and
 * this page closes if that one opens.
 */
import { E_DAILY_TIME } from '../../common/lessons/states'
import { Page } from '../../core/layout/page'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { omission } from '../../core/tools/texts'
import type { TopicLesson } from '../../model/lesson/studentPageManage'
import { openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { WIDEST_NAME } from '../../ui/check_and_evaluate/lesson_row'
import { explore_course as layout } from '../../ui/common_module/explore_course'
import { FitRows } from '../check_and_evaluate/fit_rows'

const { NOT_SIGN, SIGN, ASK_FOR_LEAVE, CUT_CLASSES } = E_DAILY_TIME
const art = (name: string) => `common_module/explore/${name}.png`

const MISSED = '你请假了，前往补课完成学习吧~'
const TRUANT = '你旷课了，前往补课完成学习吧~'

/** Which lessons of a topic are still to be done before its review opens. */
export class explore_course extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, lessons: Given<'explore_course'>) {
    this.btn_close.on('click', this, () => this.close())
    this.list.onRender(({ btn_review }) => btn_review.on('click', this, () => this.MakeUpLessons()))
    // Anything but an array counts as no lessons. What exceeds repeatY is cut off first, so that
    // isLast, which hides the dividing line, means the last row shown.
    const shown = (Array.isArray(lessons) ? (lessons as TopicLesson[]) : []).slice(0, this.list.repeatY)
    this.list.array = shown.map((lesson, i) => rowOf(lesson, i === shown.length - 1))
    new FitRows(this.mBox, this.list).show(shown.length)
  }

  private async MakeUpLessons() {
    if (await openPage('missedlessons')) this.close()
  }
}

function rowOf({ checkStatus, coverUrl, chapterName, startTime = 0 }: TopicLesson, isLast: boolean) {
  const isAway = checkStatus === ASK_FOR_LEAVE
  const isTruant = checkStatus === CUT_CLASSES
  const time = `上课时间：${CTimeTool.timeStampToDateString(startTime)}`
  // False for leave and truancy: their rows have no time and no state picture, but a sentence and
  // an icon instead. Spreading false adds nothing, so no skin is set on a hidden picture.
  const state = (checkStatus === NOT_SIGN && 'img_unstart') || (checkStatus === SIGN && 'img_signed')
  return {
    img_course: coverUrl,
    lab_name: omission(chapterName ?? '', WIDEST_NAME),
    lab_time: state ? time : '',
    lab_text: (isAway && MISSED) || (isTruant && TRUANT) || '',
    img_state: { visible: !!state, ...(state && { skin: art(state) }) },
    img_icon: {
      visible: isAway || isTruant,
      ...((isAway || isTruant) && { skin: art(isAway ? 'img_leave' : 'img_truancy') }),
    },
    btn_review: { visible: isAway },
    lab_state: { visible: isTruant },
    panel_line: { visible: !isLast },
  }
}
