import { clock } from '../../clock/clock'
import { hideSecrets } from '../../common/secrets'
import { Page } from '../../core/layout/page'
import { DateUtils } from '../../core/tools/DateUtils'
import { stage } from '../../engine/stage'
import { toText } from '../../terrok/log/format'
import { gm_log_panel as layout } from '../../ui/gm/gm_log_panel'
import { LogLines } from './log_lines'

/** Shows what the client logs, as it does. */
export class gm_log_panel extends Page(layout) {
  private readonly lines = new LogLines()
  /** The end of the log stays in view, unless a finger holds the text. */
  private follows = true
  private held = false

  constructor() {
    super()
    this.mouseEnabled = true
    this.btn_clear.on('click', this, this.clear)
    this.btn_auto.on('click', this, this.switchFollowing)
    this.btn_max.on('click', this, this.stepMost)
    this.btn_sure.on('click', this, this.takeFilter)
    this.txt_input.on('enter', this, this.takeFilter)
    this.img_clear.on('click', this, this.clearFilter)
    this.img_close.on('click', this, this.hide)
    this.lab_log.on('press', this, this.hold)
    stage.pointer.on('up', this, this.letGo)
  }

  write(level: string, message: unknown) {
    const time = DateUtils.dateFormat('HH:MM:SS', new Date(clock.now()))
    this.lines.add(`[${time}] ${level}: ${shown(message)}\n`)
    this.refresh()
  }

  /** Once a tick at most, however much is logged, and not at all while nobody sees it. */
  refresh() {
    if (this.visible) clock.later(this, this.draw)
  }

  private readonly draw = () => {
    const { lab_log } = this
    lab_log.text = this.lines.text
    if (this.follows && !this.held) lab_log.scrollY = lab_log.maxScrollY
  }

  private clear() {
    this.lines.clear()
    this.refresh()
  }

  private switchFollowing() {
    this.follows = !this.follows
    this.btn_auto.label = this.follows ? '滚动' : '暂停'
  }

  private stepMost() {
    this.lines.stepMost()
    this.btn_max.label = `${this.lines.most}`
  }

  private takeFilter() {
    this.lines.filter = this.txt_input.text
    this.refresh()
  }

  private clearFilter() {
    this.txt_input.text = ''
    this.takeFilter()
  }

  private hide() {
    this.visible = false
  }

  private hold() {
    this.held = true
  }

  private letGo() {
    this.held = false
  }
}

/** Whoever logs something that has no text must not fail over it. */
function shown(message: unknown): string {
  try {
    return toText(hideSecrets(message))
  } catch {
    return typeof message
  }
}
