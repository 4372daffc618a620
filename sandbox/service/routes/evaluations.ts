/*
 * Lists evaluations by kind, takes the child's grade, and handles reviews of topics with their
 * star rewards. Results reported by the host go to `noteEvaluation`, and those of the grade
 * evaluation to `progress` too. Rewards change `child.stars` directly, with a record for each
 * child that keeps a topic from paying twice.
 */
import { EVALUATED, KIND } from '../../../src/model/evaluation/evaluations'
import { evaluationsOf, noteEvaluation } from '../evaluations'
import { kept } from '../family'
import { progress } from '../home_cards'
import { type Ask, ok, routes } from '../route'

const CENTER = 'index/evaluation_center'

interface Asked {
  type: number | string
  step?: number
}

/** Stars for the first review of a topic, by topic. */
const boxes = kept('reviewBoxes', (): Record<string, boolean> => ({}))
/**
 * Shown by rewardInfo and added by getReward; change it here for both.
 */
const STARS = 50

/**
 * `index` counts from 1 while `i` counts from 0, so the two wrong answers are questions 4 and 8.
 */
const answers = Array.from({ length: 9 }, (_, i) => ({ index: i + 1, answer: i !== 3 && i !== 7 }))
const review = { subjectId: 71, subjectName: '图形与空间', chapterName: '图形与空间', courseCategory: 36 }
const evaluation = { evaId: 91, name: '图形与空间', code: 'chapter-evaluation', catePid: 36, cateSid: 361, status: 0 }

export default routes({
  [`${CENTER}/getEvaluationCategoryList`]: () =>
    ok(
      [KIND.TOPIC, KIND.GRADE, KIND.STAGE, KIND.CAMP].map((id) => ({
        id,
        imgUrl: `/pictures/evaluations/kind_${id}.png`,
      })),
    ),
  // `type` may be a string in the body, and a strict comparison without `Number` would then match
  // nothing.
  [`${CENTER}/gradeEvaluationList`]: ({ child, body }: Ask<Asked>) =>
    ok({ list: evaluationsOf(child, KIND.GRADE).filter(({ type }) => type === Number(body.type)) }),
  [`${CENTER}/getStageEvaluationList`]: ({ child }) => ok(evaluationsOf(child, KIND.STAGE)),
  [`${CENTER}/getLiveGraduateEvaluationList`]: ({ child }) => ok({ list: evaluationsOf(child, KIND.CAMP) }),
  [`${CENTER}/subjectEvaluationList`]: ({ child, body }: Ask<Asked>) => {
    // A step narrows the list only if it is given and not 0: type 2 with step '3' keeps topics of
    // type 2 and step 3, type 2 alone keeps those of all steps.
    const isAsked = ({ type, step }: { type?: number; step?: number | string }) =>
      type === Number(body.type) && (!body.step || Number(step) === Number(body.step))
    return ok({ list: evaluationsOf(child, KIND.TOPIC).filter(isAsked) })
  },
  // Type 1, as number or string, gives status 0, anything else 1.
  [`${CENTER}/checkGradeEvaType`]: ({ body }: Ask<Asked>) => ok({ status: Number(body.type) === 1 ? 0 : 1 }),
  [`${CENTER}/checkSubjectEvaType`]: ({ body }: Ask<Asked>) => ok({ status: Number(body.type) === 1 ? 0 : 1 }),
  [`${CENTER}/getPublicGuide`]: () => ok({ content: '', voiceGuideUrl: '/sounds/evaluations/guide.wav' }),
  [`${CENTER}/getSubjectEvaluationDetail`]: () => ok({ name: '我会讲故事', score: 92 }),
  'student/evaluate/setUserGrade': ({ child, body }: Ask<{ grade: string }>) => {
    child.record.attendClass = Number(body.grade)
    // The id 93 is the one that 'host/evaluation/done' compares with, so both places must change
    // together. The spread makes a copy, which leaves the shared `evaluation` as it is.
    return ok({ isFinished: 0, evaInfo: { ...evaluation, id: 93, name: '思维能力自评' } })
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
    // The id sent back is the topic's own, and the client returns it as `user_reward_id`; that is
    // how getReward finds the same box.
    const isTaken = !!boxes(child)[body.textbook_id]
    const rewards = [{ id: 2, count: STARS }]
    return ok({ userReward: { id: body.textbook_id, status: isTaken ? 1 : 0, rewards } })
  },
  'app/adventure/getReward': ({ child, body }: Ask<{ user_reward_id: number }>) => {
    // Pays just while the box is unmarked, so the marking has to follow. The answer holds the
    // total, not the gain: 1530 stars become 1580, and stay so on a second call.
    if (!boxes(child)[body.user_reward_id]) child.stars += STARS
    boxes(child)[body.user_reward_id] = true
    return ok({ currStar: child.stars })
  },

  // What the host tells of its page
  'host/evaluation/done': ({ child, body }: Ask<{ id?: number; status?: EVALUATED }>) => {
    const { id, status = EVALUATED.DONE } = body
    if (id) noteEvaluation(child, id, status)
    // A report without an id is taken for the grade evaluation; one with 93 is both noted above
    // and written here. Other ids leave `progress` alone.
    if (!id || id === 93) progress(child).gradeEvaluation = status
    return ok()
  },
})
