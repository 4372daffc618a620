/*
 * Reads two marks, for class and for daily exercises, and from them either plays a welcome or
 * shows an animated guide to the tower. Going into the tower sets both marks and hides the guide.
 * The nodes and the marks come from the owner.
 */
import { E_FLAG, E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { TOWERGUIDESTATUS } from '../../../common/playground/exercise'
import type { NodesOf } from '../../../core/layout/layout'
import { debug, log } from '../../../core/tools/log'
import { sound } from '../../../engine/sound/sound'
import type { CPK } from '../../../model/mini_game/pk_sudoku/CPK'
import { newWish } from '../../../model/while_here'
import type { property } from '../../../ui/mini_game/property'

const { TOWER_GUIDE } = E_FLAG
const { CLASS, DAILY } = E_FLAG_SUBJECT
const MUSIC = 'game_res/game_public/music'

type Nodes = Pick<NodesOf<typeof property>, 'guideBox' | 'guideSk'>

/** Shows the way into the tower to whoever hasn't been there. */
export class TowerGuide {
  towerGuideStatus = TOWERGUIDESTATUS.NOT

  constructor(
    private readonly nodes: Nodes,
    private readonly marks: Pick<CPK, 'getMarkFlag' | 'setMarkFlag'>,
  ) {}

  async getTowerGuideHandler() {
    const isWanted = newWish()
    try {
      const knowsClass = (await this.marks.getMarkFlag(TOWER_GUIDE, CLASS)).respData
      const knowsDaily = (await this.marks.getMarkFlag(TOWER_GUIDE, DAILY)).respData
      const { NOT, DAILY: daily, CLASS: lessons } = TOWERGUIDESTATUS
      // Class goes first: with neither mark set this gives CLASS, with only the class mark DAILY,
      // with both NOT.
      this.towerGuideStatus = !knowsClass ? lessons : knowsDaily ? NOT : daily
    } catch (error) {
      // The status stays as it was, and neither guide nor welcome follows.
      return debug(error)
    }
    if (isWanted()) this.showTowerGuide()
  }

  /** The child is on its way into the tower. */
  setTowerGuideFlag() {
    // Sets both marks whatever the status; nothing waits for them, so the box hides at once even
    // if a request fails.
    for (const subject of [CLASS, DAILY]) this.marks.setMarkFlag(TOWER_GUIDE, true, subject).catch(debug)
    this.nodes.guideBox.visible = false
  }

  private showTowerGuide() {
    if (this.towerGuideStatus === TOWERGUIDESTATUS.NOT) {
      sound.play(`${MUSIC}/welcome.wav`)
      return log('已经完成引导')
    }
    const { guideBox, guideSk } = this.nodes
    guideSk.play('in')
    guideSk.addStopEvent(guideBox, () => guideSk.play('pk_ui_idle', true))
    guideBox.visible = true
    sound.stopEffects()
    sound.play(`${MUSIC}/towerGuide.wav`)
  }
}
