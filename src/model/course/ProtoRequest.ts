import type { ParamReqProto } from '../../terrok/request/envelope'
import { terrok } from '../../terrok/terrok'
import { whileHere } from '../while_here'

type Success<T> = (data: T) => void
type Fail = (error: unknown) => void

/** Requests may be answered from what the client keeps only if they say so. */
interface Freshness {
  isForceRequest?: boolean
}

/** The present for a finished stage. */
export interface UpgradeGift {
  upgradeRecordId?: number
  rewardId?: number
  status?: number
}

/** Requests that call back with the answer's data. */
export class ProtoRequest {
  static reqProto<T>(param: ParamReqProto, success: Success<T>, fail?: Fail) {
    param.isForceRequest = param.isForceRequest !== false
    ProtoRequest.send(param, success, fail)
  }

  /** The evaluations of stages; only forced when `isForceRequest` says so. */
  static getStageEvaluationList<T>({ isForceRequest }: Freshness, success: Success<T>, fail?: Fail) {
    const proto = 'api_index.php/index/evaluation_center/getStageEvaluationList'
    ProtoRequest.send({ proto, isForceRequest: !!isForceRequest }, success, fail)
  }

  /** A lesson that makes up for a missed one. */
  static liveInfo<T>(
    { liveId, remedialTeachChapterId, isForceRequest }: Freshness & { liveId: number; remedialTeachChapterId?: number },
    success: Success<T>,
    fail?: Fail,
  ) {
    const reqData = { liveId, remedialTeachChapterId }
    ProtoRequest.reqProto(
      { proto: 'api_index.php/index/missed_lesson/liveInfo', reqData, isForceRequest },
      success,
      fail,
    )
  }

  /** The present that waits for the child, if there is one. */
  static getUpgradeGift({ isForceRequest }: Freshness, success: Success<UpgradeGift | null>, fail?: Fail) {
    ProtoRequest.reqProto({ proto: 'route_student/upgrade/giftPack', isForceRequest }, success, fail)
  }

  static getUpgradeUnpackGift<T>(
    { rewardId, upgradeRecordId, isForceRequest }: Freshness & UpgradeGift,
    success: Success<T>,
    fail?: Fail,
  ) {
    const reqData = { rewardId, upgradeRecordId }
    ProtoRequest.reqProto({ proto: 'route_student/upgrade/unpack', reqData, isForceRequest }, success, fail)
  }

  static error(error: unknown) {
    console.error(' 接口异常 ', error)
  }

  private static async send<T>(param: ParamReqProto, success: Success<T>, fail?: Fail) {
    let data: T
    try {
      data = (await whileHere(terrok.reqProto<T>(param))).respData
    } catch (error) {
      fail?.(error)
      return ProtoRequest.error(error)
    }
    success(data)
  }
}
