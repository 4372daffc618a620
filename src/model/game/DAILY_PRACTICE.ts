import { terrok } from '../../terrok/terrok'
import { whileHere } from '../while_here'

/** How the child's grade was evaluated: null while it wasn't, 1 is the lowest. */
export interface EvaluationStep {
  grade?: number | null
}

/** The daily practice. */
export class DAILY_PRACTICE {
  /** How the last practice was answered. */
  answerData: unknown
  private mUserStep: EvaluationStep | null | undefined

  /** Asks for the child's step; `getUserEvaStep` has it then. */
  async reqUserEva() {
    const request = { proto: '/api_index.php/student/Rurire_Daily_Work/getEvaStep', isForceRequest: true }
    this.mUserStep = (await whileHere(terrok.reqProto<EvaluationStep | null>(request))).respData
  }

  getUserEvaStep = () => this.mUserStep

  /** Asks how a practice was answered; `logId` names it, and `answerData` has it then. */
  async reqGetAnswerData(logId: number | string) {
    const proto = '/api_index.php/student/Rurire_Daily_Work/finishDetail'
    this.answerData = (await terrok.reqProto({ proto, reqData: { logId }, isForceRequest: true })).respData
  }
}
