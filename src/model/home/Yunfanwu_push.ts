import { DateUtils } from '../../core/tools/DateUtils'
import { log } from '../../core/tools/log'
import { ask } from '../ask'

const API = '/api-class/aic-student-course/v1/event/clickSail'
/** Seconds in which taps on one entrance count as one. */
const ONE_VISIT = 60

/** Where the linked product can be opened from. */
export type YunfanwuEntrance = '学科筛选项-云帆屋' | '学习页-云帆屋'

/** Tells the service how often the linked product is opened. */
export class Yunfanwu_push {
  private static one: Yunfanwu_push | undefined
  private seq = ''
  private touchKey = ''
  private timestampSec = 0

  static get instance(): Yunfanwu_push {
    return (Yunfanwu_push.one ??= new Yunfanwu_push())
  }

  /** 32 random digits in five groups. */
  static random_uuid(): string {
    const digits = Array.from({ length: 32 }, () => Math.floor(Math.random() * 16).toString(16)).join('')
    return digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-')
  }

  /** Reports a tap. Nobody hears whether it arrived. */
  pushYunfanwu(key: YunfanwuEntrance) {
    ask.gateway(API, { seq: this.getSeq(key) }).then(
      () => log('Yunfanwu_push云帆屋推送完成，结果为：'),
      () => {},
    )
  }

  /** The number of this visit: a new one for another entrance, and after a while. */
  getSeq(key: YunfanwuEntrance): string {
    const now = DateUtils.timestampSec()
    if (!this.seq || this.timestampSec + ONE_VISIT < now || key !== this.touchKey) {
      this.timestampSec = now
      this.touchKey = key
      this.seq = Yunfanwu_push.random_uuid()
    }
    return this.seq
  }
}
