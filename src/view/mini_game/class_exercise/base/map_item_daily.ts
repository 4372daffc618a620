/*
 * Supplies the base class with the daily practice's rules for a place: whether it may be played,
 * how it starts, and what is asked for answers and rewards. Level numbers identify places here,
 * and the difficulty comes from the model's current progress.
 */
import { rewardType } from '../../../../common/playground/exercise'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import type { DailyLevel } from '../../../../model/mini_game/class_exercise/records'
import { MapItem } from './MapItem'

/** A place on the map of the daily practice. */
export class map_item_daily extends MapItem<DailyLevel> {
  protected override readonly boxScale = 0.5
  protected override readonly lockedText = '这场冒险还没开启哦！以后再来吧！'
  protected override readonly settlePage = 'settle_win_daily'
  private readonly model = CGameInfo.instance().dailyInfo

  /**
   * A box and a level may carry the same number; `MapRoad` compares `isBox` first, so that this
   * match is enough.
   */
  override holds({ level }: DailyLevel) {
    return this.level === level
  }

  protected override refusal() {
    return this.model.calculateLevelPlay(this.mapData!) ? { text: '先完成上一场冒险吧！' } : undefined
  }

  protected override start() {
    const { step, level, levelName } = this.mapData!
    this.model.playLevel({ step, level, levelName, leave: () => !this.destroyed })
  }

  protected override askAnswers() {
    return this.model.reqAnswerDetil(this.level!, this.model.getMapProgress()?.step)
  }

  protected override get rewardParams() {
    return { step: this.model.getMapProgress()?.step, level: this.level, rewardType: rewardType.daily }
  }
}
