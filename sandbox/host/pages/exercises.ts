import {
  CLASS_RETURN,
  class_exercise_action,
  DAILY_RETURN,
  daily_exercise_action,
} from '../../../src/common/playground/exercise'
import { type HostPage, hostPage, hostPages, type Message } from '../host_page'

interface Params {
  playId: number
  /** Questions that are asked again; all of them if there are none. */
  wrongIndex?: number[]
}

/** The child comes back without having finished, or from where nothing can be finished. */
const left = (back: string): Message[] => [[back, { backCode: 0 }], ['action_flush_top_ui']]

/** Three questions. What was right before stays so when only the wrong ones are asked. */
const questions = (title: string, back: string): HostPage =>
  hostPage<Params>({
    title,
    about: 'The host asks the level’s questions.',
    outcomes: ({ playId, wrongIndex = [] }) => {
      const asked = wrongIndex.length ? wrongIndex : [0, 1, 2]
      const with_ = (right: number): Message[] => {
        const answers = [0, 1, 2].map((i) => (!asked.includes(i) || asked.indexOf(i) < right ? 1 : 0))
        return [['/host/exercise/done', { playId, answers }, back], ['action_flush_top_ui']]
      }
      const some: Record<string, Message[]> = asked.length > 1 ? { 'One wrong': with_(asked.length - 1) } : {}
      return { 'All right': with_(asked.length), ...some, 'All wrong': with_(0), 'Leave in the middle': left(back) }
    },
  })

const explanation = (back: string): HostPage =>
  hostPage({ title: 'Explanation', about: 'How a question is solved.', outcomes: () => ({ Back: left(back) }) })

export default hostPages({
  [class_exercise_action.GO_GAME]: questions('Exercise after a lesson', CLASS_RETURN),
  [class_exercise_action.GO_WRONG_GAME]: questions('The wrong questions again', CLASS_RETURN),
  [class_exercise_action.DETIL]: explanation(CLASS_RETURN),
  [daily_exercise_action.GO_GAME]: questions('Daily practice', DAILY_RETURN),
  [daily_exercise_action.GO_WRONG_GAME]: questions('The wrong questions again', DAILY_RETURN),
  [daily_exercise_action.DETIL]: explanation(DAILY_RETURN),
})
