/*
 * Tells the client where parents may leave feedback and whether a reply is waiting. The reply's
 * counter is kept for each child.
 */
import { kept } from '../../family'
import { type Ask, ok, routes } from '../../route'

/** Pages on which parents can say something. */
const pages = `homePage assessmentCenter myCourses videoLessons assessmentClassification gradingEvaluation
  projectEvaluation measurementPhase campTest makeLesson trialClass niboMind interactiveClass boutiqueVideoClass
  parentClass courseCampCard`.split(/\s+/)

/** One answer waits to be read. */
const replies = kept('feedback', () => ({ num: 1, msgKey: 'reply-1' }))

export default routes({
  'api_index.php/index/feedback/config': () => ok(Object.fromEntries(pages.map((page) => [page, 1]))),
  'api_index.php/index/publics/newMessage': ({ child }) => ok({ feedback: replies(child) }),
  'api_index.php/index/publics/resetMessage': ({ child, body: { msgKey } }: Ask<{ msgKey?: string }>) => {
    // Only the key of the current reply clears the counter; another key or none leaves it at 1,
    // and the answer is still ok.
    if (msgKey === replies(child).msgKey) replies(child).num = 0
    return ok()
  },
})
