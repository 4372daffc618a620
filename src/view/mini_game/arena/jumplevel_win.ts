/*
 * Takes a level and a question index from two text fields, checks them and emits them as a request
 * to the running match. The match's answer comes back through a second event, and each outcome is
 * both logged and shown in the label.
 */
import { EVENT_CUT_LEVEL, EVENT_CUT_LEVEL_OVER } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { log } from '../../../core/tools/log'
import { jumplevel_win as layout } from '../../../ui/mini_game/arena/jumplevel_win'

const [LEVELS, VIEWS] = [10, 4]

/** For testers: shows any question of any level in a running match. */
export class jumplevel_win extends Page(layout) {
  override readonly ready = 'never'

  constructor() {
    super()
    this.btnsure.on('click', this, this.changeGame)
    this.btnBoo.on('click', this, () => (this.show.visible = !this.show.visible))
    EventNotice.instance().AddNotice(EVENT_CUT_LEVEL_OVER, this, this.cutLevelOver)
  }

  private changeGame() {
    const [dif, level] = [this.dif.text, this.level.text]
    // '0', '2.5' and 'abc' are refused, the last because it becomes NaN, which is no integer.
    const isThere = (text: string, most: number) =>
      Number.isInteger(Number(text)) && Number(text) > 0 && Number(text) <= most
    if (!dif || !level) this.tell('跳关失败,请输入参数')
    else if (!isThere(dif, LEVELS) || !isThere(level, VIEWS)) this.tell('跳关失败,参数不正确,难度范围1-4,模板类型1-3')
    else {
      // Told before the event goes out, so that an answer arriving during `Emit` isn't overwritten
      // by this text.
      this.tell('跳关中......')
      EventNotice.instance().Emit(EVENT_CUT_LEVEL, [Number(dif), Number(level)])
    }
  }

  private cutLevelOver(hasOpened: boolean, level: number, index: number) {
    this.tell(
      hasOpened
        ? `跳关成功,当前关卡是难度${level},模板${index}`
        : `跳关失败,跳转难度${level},模板${index}时失败,默认跳转难度1模板1`,
    )
  }

  private tell(text: string) {
    log(text)
    this.labX.text = text
  }
}
