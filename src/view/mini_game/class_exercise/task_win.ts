/*
 * Shows a lesson's picture, reads its text aloud and leads into the lesson's first level.
 * `setPageData` wires the buttons, starts the light on the continue button and the voice, and
 * reports the showing. Each way out stops the voice, since it would otherwise go on over the next
 * page.
 */
import { clock } from '../../../clock/clock'
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { sayAlone } from '../../../core/sound/say_alone'
import { sound } from '../../../engine/sound/sound'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { ClassLevel } from '../../../model/mini_game/class_exercise/records'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { task_win as layout } from '../../../ui/mini_game/class_exercise/task_win'
import { closer } from '../common_win/window'
import { sweep } from './sweep'

/** The picture before a lesson's first level, which tells what happens on the map. */
export class task_win extends Page(layout) {
  private readonly model = CGameInfo.instance().classInfo

  override setPageData(_open: ParamRespOpenUI, { config, mapData }: Given<'task_win'>) {
    const close = closer(this, this.board)
    const leave = () => {
      sound.stopEffects()
      return close()
    }
    // Wired before the data check, so a page opened without `config` or `mapData` can still be
    // closed.
    this.btnClose.on('click', this, leave)
    if (!config || !mapData) return
    const fields = this.model.sensorsFun(mapData.olCnId, mapData.level)
    // A function, so that each event gets the time at which it is sent.
    const about = () => ({ ...fields, userId: `${this.userId}`, park_time: `${clock.now()}` })
    this.imgTask.skin = config.img
    this.btnSound.on('click', this, () => sayAlone(config.dub))
    this.btnContinue.on('click', this, () => {
      this.play(mapData, leave)
      SENSOR.RURIRE.游乐园_同步练习_静帧图点击(about())
    })
    sweep(this.btnContinue, 340)
    sayAlone(config.dub)
    if (fields) SENSOR.RURIRE.游乐园_同步练习_静帧图展示(about())
  }

  override onPageClose() {
    sound.stopEffects()
  }

  private play({ olCnId, levelName }: ClassLevel, leave: () => unknown) {
    sound.stopEffects()
    const textbookId = this.model.getMapProgress()?.textbookId
    // The level is fixed at 1, whatever level `mapData` carries; `leave` lets the model close this
    // page.
    this.model.playLevel({ textbookId, olCnId, level: 1, levelName, leave })
  }

  private get userId() {
    return this.model.getUserInfo()?.data?.id ?? 'undefine'
  }
}
