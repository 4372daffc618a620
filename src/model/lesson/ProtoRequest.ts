import type { ParamReqProto } from '../../terrok/request/envelope'
import { ask } from '../ask'
import type { Question } from '../kept_first'

type Success<T> = (data: T) => void
type Fail = (error: unknown) => void

/** Requests may be answered from what the client keeps only if they say so. */
interface Freshness {
  isForceRequest?: boolean
}

/** A missed lesson, and the recorded one that makes up for it. */
interface MakeUpId {
  liveId?: number
  remedialTeachChapterId?: number
}

/** The present for a finished stage. */
export interface UpgradeGift {
  upgradeRecordId?: number
  rewardId?: number
  status?: number
}

/**
 * Requests that call back with the answer's data. Who waits for an answer asks the same question itself:
 * `await ask.lessons(...ProtoRequest.question.upgradeGift)`.
 */
export class ProtoRequest {
  static readonly question = {
    /** The evaluations of stages. */
    stageEvaluationList: ['api_index.php/index/evaluation_center/getStageEvaluationList'] as Question,
    /** What makes up for a missed lesson. */
    liveInfo: ({ liveId, remedialTeachChapterId }: MakeUpId): Question => [
      'api_index.php/index/missed_lesson/liveInfo',
      { liveId, remedialTeachChapterId },
    ],
    /** The present that waits for the child, if there is one. */
    upgradeGift: ['route_student/upgrade/giftPack'] as Question,
    /** Unpacks it, or shows again what was in it. */
    upgradeUnpackGift: ({ rewardId, upgradeRecordId }: UpgradeGift): Question => [
      'route_student/upgrade/unpack',
      { rewardId, upgradeRecordId },
    ],
  }

  static reqProto<T>(param: ParamReqProto, success: Success<T>, fail?: Fail) {
    param.isForceRequest = param.isForceRequest !== false
    send([param.proto, param.reqData], param.isForceRequest, success, fail)
  }

  /** Only forced when `isForceRequest` says so. */
  static getStageEvaluationList<T>({ isForceRequest }: Freshness, success: Success<T>, fail?: Fail) {
    send(ProtoRequest.question.stageEvaluationList, !!isForceRequest, success, fail)
  }

  static liveInfo<T>(params: Freshness & MakeUpId, success: Success<T>, fail?: Fail) {
    send(ProtoRequest.question.liveInfo(params), params.isForceRequest !== false, success, fail)
  }

  static getUpgradeGift<T>({ isForceRequest }: Freshness, success: Success<T>, fail?: Fail) {
    send(ProtoRequest.question.upgradeGift, isForceRequest !== false, success, fail)
  }

  static getUpgradeUnpackGift<T>(params: Freshness & UpgradeGift, success: Success<T>, fail?: Fail) {
    send(ProtoRequest.question.upgradeUnpackGift(params), params.isForceRequest !== false, success, fail)
  }

  static error(error: unknown) {
    console.error(' 接口异常 ', error)
  }
}

async function send<T>([path, body]: Question, isForced: boolean, success: Success<T>, fail?: Fail) {
  let data: T
  try {
    data = (await ask.lessons<T>(path, body, { mayBeKept: !isForced })).respData
  } catch (error) {
    fail?.(error)
    return ProtoRequest.error(error)
  }
  success(data)
}
