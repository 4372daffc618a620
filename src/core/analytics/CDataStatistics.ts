import { E_MESSAGE_KEY } from '../../common/host_messages'
import { E_PARAM_PASS_TYPE } from '../../terrok/ui/open_request'
import { CPlayerInfo } from '../session/CPlayerInfo'
import { ofDevice } from '../session/of_device'
import { CUtils } from '../tools/CUtils'
import { type EventKey, endEventName } from './event_keys'
import { E_STATISTICS_VALUE } from './event_values'
import { hasHost, tellHost } from './host'

/** Kinds of reports. */
export enum E_DATA_TYPE {
  ONE = '1',
  /** Begins a timed stretch, and the next ends it. */
  TWO = '2',
  THREE = '3',
  /** About a course: its step counts, not the child's grade. */
  FOUR = '4',
  FIVE = '5',
  SIX = '6',
  OTHER = '7',
}

export interface StatisticsRequest {
  eventKey: EventKey
  /** Fields of the report; those about a course have its `courseStep`. */
  reqObj?: Record<string, unknown>
  /** How the page that reports was opened: one that came back after a restart doesn't report its opening again. */
  isRecover?: E_PARAM_PASS_TYPE
  type?: E_DATA_TYPE
}

/** Tells which modules children use, and for how long. */
export class CDataStatistics {
  /** When the timed stretches began, by the event that ends them. */
  private static readonly mTimeLog = new Map<EventKey, number>()
  /** When the other times began, by their own key. */
  private static readonly mTimeLong = new Map<EventKey, number>()

  static reqDataStatistics(
    type: E_DATA_TYPE,
    eventKey: EventKey,
    isRecover = E_PARAM_PASS_TYPE.DEVELOPER,
    reqObj?: StatisticsRequest['reqObj'],
  ) {
    CDataStatistics.reqAddDoc({ type, eventKey, isRecover, reqObj })
  }

  static reqAddDoc({ type = E_DATA_TYPE.OTHER, eventKey, isRecover, reqObj }: StatisticsRequest) {
    if (!hasHost()) return
    if (isRecover === E_PARAM_PASS_TYPE.RECOVER) CDataStatistics.recoverTime(eventKey)
    else tellHost(E_MESSAGE_KEY.EVENT_DATA_STATISTICS, CDataStatistics.getParams(type, eventKey, reqObj))
  }

  /** Begins to take a time. */
  static updateTimeByKey(key: EventKey) {
    CDataStatistics.mTimeLong.set(key, begin(key))
  }

  /** Whole seconds since then; 0 if it never began. */
  static async getTimeLong(key: EventKey): Promise<number> {
    const start = CDataStatistics.mTimeLong.get(key) ?? (await stored(key))
    return start ? Math.floor(secondsSince(start, key)) : 0
  }

  private static getParams(type: E_DATA_TYPE, eventKey: EventKey, reqObj: StatisticsRequest['reqObj']) {
    const session = CPlayerInfo.instance()
    const date = CUtils.formatDate(CUtils.getNowTime())
    const param: Record<string, unknown> = { date, uid: session.getUserId(), step: session.getLevel(), ...reqObj }
    if (type === E_DATA_TYPE.TWO) CDataStatistics.updateTime(eventKey)
    else if (type === E_DATA_TYPE.THREE) param.timelong = CDataStatistics.getTimeLog(eventKey)
    else if (COURSE_TYPES.includes(type)) param.step = reqObj?.courseStep
    return { eventKey, param, eventValue: E_STATISTICS_VALUE[eventKey] }
  }

  private static updateTime(startKey: EventKey) {
    const start = begin(startKey)
    const endKey = endEventName[startKey]
    if (endKey) CDataStatistics.mTimeLog.set(endKey, start)
  }

  private static getTimeLog(endKey: EventKey): string {
    const start = CDataStatistics.mTimeLog.get(endKey)
    return start ? `${secondsSince(start, endKey)}` : '0'
  }

  /** Goes on with a stretch that began before a restart. */
  private static async recoverTime(startKey: EventKey) {
    const endKey = endEventName[startKey]
    const start = endKey && (await stored(startKey))
    if (start) CDataStatistics.mTimeLog.set(endKey, start)
  }
}

const COURSE_TYPES = [E_DATA_TYPE.FOUR, E_DATA_TYPE.FIVE, E_DATA_TYPE.SIX]

/** Answers the time, which the host app keeps as well: it outlives this page. */
function begin(key: EventKey): number {
  const value = CUtils.getNowTime().getTime()
  ofDevice.run.write(key, value)
  return value
}

const stored = async (key: EventKey): Promise<number> => Number(await ofDevice.run.read(key)) || 0

function secondsSince(start: number, key: EventKey): number {
  const seconds = (CUtils.getNowTime().getTime() - start) / 1000
  CUtils.log(`模块${key}消耗时长${seconds}s`)
  return seconds
}
