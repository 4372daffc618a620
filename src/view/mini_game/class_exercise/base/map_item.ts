/*
 * Decides what a place on a lesson map does once a child taps it or the figure arrives there. The
 * base class asks for a refusal, a start, answers and reward parameters, and these methods fill
 * them from the place's own record and the shared `classInfo` model. Levels and boxes use one
 * class: `isBox` tells them apart, and `MapRoad` finds either of them through `holds`.
 */
import { BOX, rewardType } from '../../../../common/playground/exercise'
import { debug } from '../../../../core/tools/log'
import { onShowTips } from '../../../../core/tools/overlays'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import type { ClassLevel } from '../../../../model/mini_game/class_exercise/records'
import { openPage } from '../../../../model/open_page'
import { newWish } from '../../../../model/while_here'
import { MapItem } from './MapItem'

/** A place on a map of lessons, each of which has two levels and a box. */
export class map_item extends MapItem<ClassLevel> {
  protected override readonly boxScale = 0.6
  protected override readonly lockedText = '小朋友，这个课时的关卡还没有解锁哦!'
  protected override readonly settlePage = 'settle_win'
  private readonly model = CGameInfo.instance().classInfo

  /** The lesson. */
  get cnids(): number | undefined {
    return this.mapData?.olCnId
  }

  /**
   * A box belongs to the whole lesson, so the lesson alone decides; a level must match in both
   * values, or the two levels of a lesson would be mixed up.
   */
  override holds({ olCnId, level }: ClassLevel) {
    return this.cnids === olCnId && (this.isBox || this.level === level)
  }

  /** A box that was earned must be opened before the child goes past it. */
  protected override refusal() {
    const places = this.node.parent!.children
    const ready = places.filter((place) => {
      const item = place.component(map_item)
      return item?.isBox && item.rewardStates === BOX.READY
    })
    // Refused only if there is a ready box and no ready box lies at or after this place. With
    // ready boxes at 2 and 5, place 4 stays open, while place 7 is refused.
    const isPast = ready.length && ready.every((box) => places.indexOf(box) < places.indexOf(this.node))
    return isPast ? { text: this.lockedText, voice: 'firstOpenBox' } : undefined
  }

  /** A lesson begins with a picture that tells what happens. */
  protected override start() {
    const level = this.mapData!
    if (level.level === 1) this.openTaskWin(level)
    else if (level.level === 2) {
      // A map without progress gives undefined here instead of failing.
      const { textbookId } = this.model.getMapProgress() ?? {}
      this.model.playLevel({ ...level, textbookId, chapterId: undefined, leave: () => !this.destroyed })
    }
  }

  protected override askAnswers() {
    const { olCnId, olChapterId, level } = this.mapData!
    return this.model.reqAnswerDetil(olCnId, olChapterId, level)
  }

  protected override get rewardParams() {
    return { tid: this.model.getMapProgress()?.textbookId, cid: this.cnids, rewardType: rewardType.class }
  }

  private async openTaskWin(mapData: ClassLevel) {
    const isWanted = newWish(this)
    await this.model.book.load()
    if (!isWanted()) return
    const place = this.model.getMapProgressLevel().findLastIndex((level) => this.holds(level))
    const look = this.model.getMapRenderDataByMapCode(this.model.getMapProgress()?.mapCode)
    // Two levels share one picture: level index 4 gives picture 2. An index of -1, when nothing
    // matches, falls back to picture 0.
    const config = look?.plotImg[Math.floor(Math.max(0, place) / 2)]
    if (!config) {
      debug('本地配置缺失!')
      return onShowTips('本地配置缺失!')
    }
    openPage('task_win', { config, mapData }, { image: [config.img] })
  }
}
