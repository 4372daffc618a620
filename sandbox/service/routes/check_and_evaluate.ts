/*
 * Serves the evaluation centre, the guide to the evaluation that finds a child's grade, and the
 * reviews of topics. Lists come from `evaluationsOf`; the host reports a finished evaluation to
 * 'host/evaluation/done', which passes it to `noteEvaluation` and, for the grade finder, writes
 * the status into the child's `progress`. The guide reads that same status back. Details of a
 * review are constants, whereas rewards and the chosen grade are remembered for each child through
 * `kept`.
 */
import { E_EVALUATION } from '../../../src/common/lessons/lessons'
import { KIND } from '../../../src/model/check_and_evaluate/evaluations'
import { kept } from '../family'
import { type Ask, ok, routes } from '../route'
import { evaluationsOf, GRADE_FINDER, noteEvaluation } from '../state/check_and_evaluate'
import { progress } from '../state/home/cards'

const CENTER = 'index/evaluation_center'

interface Asked {
  type: number | string
  step?: number
}

/** Stars for the first review of a topic, by topic. */
const boxes = kept('reviewBoxes', (): Record<string, boolean> => ({}))
/**
 * Both the announced reward and the one paid out use this, so the two can't drift apart.
 */
const STARS = 50

/**
 * Questions 4 and 8 (i = 3 and 7) are answered wrongly, which leaves 7 right out of 9.
 */
const answers = Array.from({ length: 9 }, (_, i) => ({ index: i + 1, answer: i !== 3 && i !== 7 }))
const review = { subjectId: 71, subjectName: '图形与空间', chapterName: '图形与空间', courseCategory: 36 }
const evaluation = { evaId: 91, name: '图形与空间', code: 'chapter-evaluation', catePid: 36, cateSid: 361, status: 0 }

/** Whether the parents have said in which grade the child is. */
const grade = kept('grade', () => ({ isSet: false }))
/**
 * The spread brings `evaId` 91 and a status of 0 along; `id` is added beside them. The guide
 * replaces that status with the child's own.
 */
const gradeFinder = { ...evaluation, id: GRADE_FINDER, name: '思维能力自评' }
const gradeList = {
  1: '幼儿园小班',
  2: '幼儿园中班',
  3: '幼儿园大班',
  4: '一年级',
  5: '二年级',
  6: '三年级',
  7: '四年级',
  100: '其他年级',
}
const remind = {
  parentNote: '思维能力自评帮您了解宝贝现在会什么，也帮老师为宝贝选择合适的课程。',
  parentContent: '一共十道小题，大约需要十五分钟。\n宝贝自己听题、自己作答，做完就能看到报告。',
  parentVoiceUrl: '/sounds/evaluations/parents.wav',
  rangeNote: '请选择宝贝现在的年级，我们会准备合适的题目。',
  complyContent: '1.请让宝贝独立思考，不提示答案。\n2.请选择安静的地方，一次做完。\n3.答错了也没关系，请多鼓励宝贝。',
  complyVoiceUrl: '/sounds/evaluations/promise.wav',
}

export default routes({
  [`${CENTER}/getEvaluationCategoryList`]: () =>
    ok(
      [KIND.TOPIC, KIND.GRADE, KIND.STAGE, KIND.CAMP].map((id) => ({
        id,
        imgUrl: `/pictures/evaluations/kind_${id}.png`,
      })),
    ),
  [`${CENTER}/gradeEvaluationList`]: ({ child, body }: Ask<Asked>) =>
    ok({ list: evaluationsOf(child, KIND.GRADE).filter(({ type }) => type === Number(body.type)) }),
  [`${CENTER}/getStageEvaluationList`]: ({ child }) => ok(evaluationsOf(child, KIND.STAGE)),
  [`${CENTER}/getLiveGraduateEvaluationList`]: ({ child }) => ok({ list: evaluationsOf(child, KIND.CAMP) }),
  [`${CENTER}/subjectEvaluationList`]: ({ child, body }: Ask<Asked>) => {
    // Type and step may come as strings, hence the conversions: '2' must match 2. Without a step,
    // or with 0, the topics of all steps pass.
    const isAsked = ({ type, step }: { type?: number; step?: number | string }) =>
      type === Number(body.type) && (!body.step || Number(step) === Number(body.step))
    return ok({ list: evaluationsOf(child, KIND.TOPIC).filter(isAsked) })
  },
  [`${CENTER}/checkGradeEvaType`]: ({ body }: Ask<Asked>) => ok({ status: Number(body.type) === 1 ? 0 : 1 }),
  [`${CENTER}/checkSubjectEvaType`]: ({ body }: Ask<Asked>) => ok({ status: Number(body.type) === 1 ? 0 : 1 }),
  [`${CENTER}/getPublicGuide`]: () => ok({ content: '', voiceGuideUrl: '/sounds/evaluations/guide.wav' }),
  [`${CENTER}/getSubjectEvaluationDetail`]: () => ok({ name: '我会讲故事', score: 92 }),

  // The guide to the evaluation that finds the child's grade
  'student/evaluate/getUserGradeEvaInfo': ({ child }) => {
    // `progress` is the single source for the status here, so `evaInfo.status` and `isFinished`
    // can't contradict each other.
    const { gradeEvaluation: status } = progress(child)
    const isFinished = status === E_EVALUATION.END
    return ok({ evaInfo: { ...gradeFinder, status }, gradeList, remind, isFinished, isSetGrade: grade(child).isSet })
  },
  'student/evaluate/setUserGrade': ({ child, body }: Ask<{ grade: string }>) => {
    // The body carries the key of `gradeList` as a string: '5' is stored as 5. The record itself
    // changes, so other routes that read `attendClass` see the new grade at once.
    child.record.attendClass = Number(body.grade)
    grade(child).isSet = true
    return ok({ isFinished: 0, evaInfo: gradeFinder })
  },

  // Reviews of topics
  'index/review/getReviewDetailV2': () =>
    ok({
      title: 'shapes',
      getScore: 3,
      aheadRate: 84,
      timeLong: 125,
      evaInfo: evaluation,
      reviewInfo: review,
      reviewType: 2,
      answerList: answers,
    }),
  'index/review/getReviewDetail': () => ok({ evaInfo: evaluation }),
  'student/review/remind': () => ok(),
  'student/review/startReview': () => ok(),
  'app/Adventure/rewardInfo': ({ child, body }: Ask<{ textbook_id: number }>) => {
    // A topic that was never rewarded has no entry, and `!!` turns that undefined into false.
    const isTaken = !!boxes(child)[body.textbook_id]
    const rewards = [{ id: 2, count: STARS }]
    return ok({ userReward: { id: body.textbook_id, status: isTaken ? 1 : 0, rewards } })
  },
  'app/adventure/getReward': ({ child, body }: Ask<{ user_reward_id: number }>) => {
    // The stars must be added before the box is marked, or the check would find it taken. A child
    // with 268 stars gets 318; asking again leaves it at 318. `user_reward_id` is the
    // `textbook_id` that rewardInfo returned as `id`.
    if (!boxes(child)[body.user_reward_id]) child.stars += STARS
    boxes(child)[body.user_reward_id] = true
    return ok({ currStar: child.stars })
  },

  // What the host tells of its page
  'host/evaluation/done': ({ child, body }: Ask<{ id?: number; status?: E_EVALUATION }>) => {
    const { id, status = E_EVALUATION.END } = body
    // Three cases: no id changes just the grade finder's progress, the finder's id is noted and
    // changes progress as well, and another id is merely noted. A report without a status counts
    // as END.
    if (id) noteEvaluation(child, id, status)
    if (!id || id === GRADE_FINDER) progress(child).gradeEvaluation = status
    return ok()
  },
})
