/*
 * Picks at most one hint for a visit from two stored marks, then points a finger at the matching
 * button and plays a voice line. `show` reads the marks and `point` acts on them, so the page must
 * still be usable after those waits. A failed read is only logged, and no hint appears.
 */
import { E_FLAG, E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { TOWERGUIDESTATUS } from '../../../common/playground/exercise'
import { E_STUDENT_TYPE } from '../../../common/student'
import type { NodesOf } from '../../../core/layout/layout'
import { sayAlone } from '../../../core/sound/say_alone'
import { debug, log } from '../../../core/tools/log'
import type { Node } from '../../../engine/node'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { mark } from '../../../model/mini_game/marks'
import type { tower } from '../../../ui/mini_game/class_exercise/tower'

const { CLASS_GUIDE, DAILY_GUIDE } = E_FLAG
const { TOWER } = E_FLAG_SUBJECT
const { CLASS, DAILY, NOT } = TOWERGUIDESTATUS

type Page = Node & Pick<NodesOf<typeof tower>, 'guideFinger' | 'spiritBox' | 'btnLevel' | 'btnDailyWork'>

/** A finger that shows a child its first way: to the maps, and at the next visit to the daily practice. */
export class WayIn {
  constructor(private readonly page: Page) {}

  async show() {
    const { pk } = CGameInfo.instance()
    if (CGameInfo.instance().getUserInfo()?.data?.studentType === E_STUDENT_TYPE.NORMAL)
      return log('非付费用户不显示指引')
    try {
      const knows = async (guide: string) => (await this.page.still(pk.getMarkFlag(guide, TOWER))).respData
      const [knowsClass, knowsDaily] = [await knows(CLASS_GUIDE), await knows(DAILY_GUIDE)]
      // The class hint comes first: with neither mark, or only the daily one, it is CLASS; with
      // only the class mark, DAILY; with both, NOT.
      this.point(knowsClass ? (knowsDaily ? NOT : DAILY) : CLASS)
    } catch (error) {
      debug(error)
    }
  }

  private point(needGuide: TOWERGUIDESTATUS) {
    // Checked after the waits: a second `show` running meanwhile may have put the finger up
    // already.
    if (needGuide === NOT || this.page.guideFinger.visible || !this.page.guideFinger.parent) return
    const { guideFinger, btnLevel, btnDailyWork, spiritBox } = this.page
    // Marked as the hint starts, not when it is followed, so an ignored hint still counts as
    // known.
    mark(needGuide === CLASS ? CLASS_GUIDE : DAILY_GUIDE, TOWER, 'true')
    sayAlone('class_exercise/music/guideInGame.wav', this.page)
    guideFinger.visible = spiritBox.visible = true
    guideFinger.setIsLoop(true)
    guideFinger.setIsLoopGuidePos(true)
    const again = () => guideFinger.setCurrentPos({ x: 1281, y: 1007 })
    guideFinger.tweenToTarget(needGuide === CLASS ? btnLevel : btnDailyWork, 3000, this.page, again, 1000)
    this.page.once('grab', this, () => {
      spiritBox.visible = false
      guideFinger.closeSelf()
    })
  }
}
