/*
 * Fetches the detail of one evaluation and passes it to the host's page, with the id and a fixed
 * category added last, so that they win over fields of the same name.
 */
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { terrok } from '../../terrok/terrok'
import { loading } from '../ask'
import { openHostPage } from '../lesson/host_page'
import { newWish, whileHere } from '../while_here'
import { CENTER, KIND } from './evaluations'

/** Has the host show how an evaluation of speech went, until its report stands. */
export async function openChineseResult(evaId: number) {
  const reqData = { userId: `${CPlayerInfo.instance().getUserId()}`, evaId }
  const request = { proto: `/${CENTER}/getSubjectEvaluationDetail`, reqData, isForceRequest: true }
  const isWanted = newWish()
  // A failed request becomes undefined, and then nothing opens.
  const answer = await loading(whileHere(terrok.reqProto<object | null>(request))).catch(() => undefined)
  if (answer && isWanted())
    openHostPage('open_chinese_evaluation_result', { ...answer.respData, evaId, categoryId: KIND.TOPIC })
}
