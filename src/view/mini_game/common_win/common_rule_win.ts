/*
 * Shows rule text as a scrolling list: linesOf cuts the text to lines by measured width, the board
 * is sized to their number, and a tap on the button or the background closes it.
 */
import { Page } from '../../../core/layout/page'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { common_rule_win as layout } from '../../../ui/mini_game/common_win/common_rule_win'
import { linesOf } from './rule_lines'
import { closer } from './window'

const measurer = document.createElement('canvas').getContext('2d')!
// Must be set before the first measureText: linesOf breaks lines by the widths this font gives.
measurer.font = '30px PingFang, sans-serif'

/** The board has room for so many lines; more of them are drawn up with a finger. */
const LINES = { least: 2, most: 7 }

/** Shows rules that the service writes. */
export class common_rule_win extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { str }: Given<'common_rule_win'>) {
    const lines = linesOf(str || '暂无数据', (text) => measurer.measureText(text).width)
    const rows = Math.min(Math.max(lines.length, LINES.least), LINES.most)
    // The layout's height stands for seven rows. Three lines take off four pitches; ten lines are
    // clamped to seven, change nothing and scroll.
    this.board.height += (rows - LINES.most) * this.tList.pitch
    this.tList.array = lines.map((label) => ({ label }))
    const close = closer(this, this.board)
    for (const node of [this.btnClose, this.bg])
      node.on('click', this, () => {
        playPkBtnSound()
        close()
      })
  }
}
