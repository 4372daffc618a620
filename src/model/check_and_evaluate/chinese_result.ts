/*
 * Asks the lessons service for the details of one evaluation and passes them to the host's result
 * page, along with the id and the kind TOPIC.
 */
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ask } from '../ask'
import { openHostPage } from '../host_page'
import { loading } from '../loading'
import { newWish } from '../while_here'
import { CENTER, KIND } from './evaluations'

/** Has the host show how an evaluation of speech went, until its report stands. */
export async function openChineseResult(evaId: number) {
  const reqData = { userId: `${CPlayerInfo.instance().getUserId()}`, evaId }
  // Made before the request, so that an answer nobody wants any more opens nothing.
  const isWanted = newWish()
  const asking = ask.lessons<object | null>(`/${CENTER}/getSubjectEvaluationDetail`, reqData)
  // A failed request turns into undefined: no page opens, and the caller gets no error.
  const answer = await loading(asking).catch(() => undefined)
  if (answer && isWanted())
    openHostPage('open_chinese_evaluation_result', { ...answer.respData, evaId, categoryId: KIND.TOPIC })
}
