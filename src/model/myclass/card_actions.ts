/*
 * Carries out what the button of a course card stands for: the action that `card_face` picked
 * selects an entry of one table, which hands the record, where it needs one, to the host's helper
 * or a controller. The table covers the whole enum, so an action added there doesn't compile until
 * it has an entry here. Some buttons have no action; callers mustn't come here with those, as
 * there would be nothing to call.
 */
import { ESHOWWIN_STATE } from '../../common/lessons/lessons'
import { E_CARD_WHERE } from '../../common/lessons/states'
import { UIHelper } from '../lesson/UIHelper'
import { NewMainControl } from '../new_main/NewMainControl'
import { MYCLASS_CARD_ACTION as Act } from './card_face'
import { MyClassControl } from './MyClassControl'
import type { MyClassRecord } from './records'

const { MY_COURSE } = E_CARD_WHERE
/** What the host's reports call watching a lesson again. */
const PLAYBACK = 6

const ACTIONS: Record<Act, (record: MyClassRecord) => unknown> = {
  [Act.GO_LIVE_COURSE]: (lesson) => UIHelper.enbleNativeLiveCourse(lesson, '进入课堂按钮（课程卡片）', MY_COURSE),
  [Act.GO_REVIEW]: (lesson) => UIHelper.openNativeReviewCourse(lesson, '课件复习按钮（课程卡片）', MY_COURSE),
  [Act.GO_DETAIL]: (lesson) => NewMainControl.getInstance().openDetailPage(lesson, MY_COURSE),
  [Act.GO_PLAYBACK]: (lesson) =>
    UIHelper.openNativePlayBackCourse(lesson, '课堂回放按钮（课程详情）', MY_COURSE, PLAYBACK),
  [Act.GO_AI_LESSON]: (lesson) => UIHelper.enableLearnAICourse(lesson, '学习AI课按钮（课程卡片）', MY_COURSE),
  [Act.GO_SUBJECT_EVALUA]: () => MyClassControl.ins().startSubjectEvaluation(),
  [Act.GO_SUBJECT_EVALUA_REPORT]: () => MyClassControl.ins().seeSubjectEvalutionReport(),
  [Act.GO_STAGE_EVALUA]: (stage) => MyClassControl.ins().startStageEvaluation(stage),
  [Act.GO_STAGE_EVALUA_REPORT]: (stage) => MyClassControl.ins().seeStageEvaluationReport(stage),
  [Act.BOOK]: (lesson) => MyClassControl.ins().openMisslessonSecond(lesson),
  // A missed lesson in state 1 is booked already, so its button opens a pop-up and not another
  // booking.
  [Act.BOOKED]: () => MyClassControl.ins().openPopWin(ESHOWWIN_STATE.ORDER_FAILED_RE),
}

/** Does what a card's button says. */
export const doEnchAciotn = (action: Act, record: MyClassRecord) => ACTIONS[action](record)
