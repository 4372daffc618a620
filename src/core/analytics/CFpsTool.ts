import { clock } from '../../clock/clock'
import { terrok } from '../../terrok/terrok'
import { ALILOG } from './alilog'

/** A page is measured when it has settled, for one second. */
const SETTLING = 2000
const WINDOW = 1000
/** Screens that run at this rate or less are reported. */
const SLOW = 24

/** Measures once how smoothly an important page runs. */
export class CFpsTool {
  private static sInstance: CFpsTool | undefined
  private mCurPage = ''
  private mFrameCount = 0
  private mStartTime = 0

  static instance(): CFpsTool {
    return (CFpsTool.sInstance ??= new CFpsTool())
  }

  /** A page has opened; `page` is its name in the report. */
  startToMonitorFps(page: string) {
    this.stopToMonitorFps()
    this.mCurPage = page
    clock.once(SETTLING, this, this.startLater)
  }

  /** The page was covered or closed: whatever was measured of it is dropped. */
  stopToMonitorFps() {
    clock.clearAll(this)
  }

  private readonly startLater = () => {
    this.mFrameCount = 0
    this.mStartTime = clock.time
    clock.loopTicks(1, this, this.updateFps)
  }

  private readonly updateFps = () => {
    this.mFrameCount++
    const ms = clock.time - this.mStartTime
    if (ms < WINDOW) return
    this.stopToMonitorFps()
    const fps = Math.round((this.mFrameCount * 1000) / ms)
    terrok.getLogger().info(`============${this.mCurPage}模块帧率 = ${fps}`)
    if (fps <= SLOW) ALILOG.STUDENT.重要模块帧率({ page: this.mCurPage, fps })
  }
}
