/*
 * Shows the child's points, number of plays and right answers by kind of puzzle. The constructor
 * fits the scroll bar and the scale; setPageData wires the buttons, blanks the totals and asks for
 * the scores, and show fills the page from the answer. A failed request is only logged, so the
 * totals then stay blank.
 */
import { INK } from '../../../../component/look/words'
import { Page } from '../../../../core/layout/page'
import { getIsOther } from '../../../../core/tools/device'
import { log } from '../../../../core/tools/log'
import { listOf } from '../../../../model/answers'
import { loading } from '../../../../model/loading'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import type { KingScore } from '../../../../model/mini_game/sudoku_new/nsudo_king/records'
import { openPage } from '../../../../model/open_page'
import { score_report as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/score_report'
import { closer } from '../../common_win/window'

const art = (name: string) => `game_res/sudoku_king/kingscore/${name}.png`

/** Badge and ground of each row; there are no more. */
const SCORE_COLOR_CONFIG = [
  ['img6', 'img41'],
  ['img7', 'img21'],
  ['img8', 'img20'],
  ['img9', 'img17'],
  ['img10', 'img18'],
  ['img6', 'img41'],
  ['img11', 'img19'],
  ['img12', 'img16'],
  ['img9', 'img17'],
  ['img7', 'img21'],
  ['img12', 'img20'],
]
/** For what was never solved: its star still waits. */
const LATER = '#B5C6CF'
/** The list goes on so far beyond its last row. */
const BEYOND = 46

/** What the child has won in the whole tournament. */
export class score_report extends Page(layout) {
  constructor() {
    super()
    const { bar } = this.listScore
    bar.thumb.skin = art('img3')
    bar.thumb.sizeGrid = '4,0,9,0'
    bar.thumbLength = 80
    if (getIsOther()) this.boxAll.scale(0.8)
  }

  override setPageData() {
    this.btnClose.on('click', this, closer(this, this.boxAll, this.bg))
    this.btnHelp.on('click', this, () => openPage('king_com_rule', { lookType: 'labScore' }))
    // Blank rather than 0, so that nobody takes a score still being loaded for a real one.
    this.labAllScore.text = this.labAllPlay.text = ''
    const asking = loading(CGameInfo.instance().getSudoKingProto.reqScoreList(), this)
    this.still(asking).then(({ respData }) => this.show(respData ?? {}), log)
  }

  private show({ credit, playCount, questions }: KingScore) {
    // Missing or unreadable credit counts as 0; otherwise it is rounded up, so 12.3 gives 13.
    this.labAllScore.text = `${Math.ceil(Number(credit) || 0)}`
    this.labAllPlay.text = `${playCount || 0}次`
    // Without the cut a twelfth question would find no entry in SCORE_COLOR_CONFIG, and reading
    // its art would throw.
    this.listScore.array = listOf(questions)
      .slice(0, SCORE_COLOR_CONFIG.length)
      .map(({ title, count }, i) => ({
        imgBg: art(SCORE_COLOR_CONFIG[i][1]),
        imgNum: art(SCORE_COLOR_CONFIG[i][0]),
        labNum: `${i + 1}`,
        labType: title,
        ...(Number(count)
          ? { labRight: { text: `答对${count}题`, color: INK }, imgStar: art('star') }
          : { labRight: { text: '----', color: LATER }, imgStar: art('star_later') }),
      }))
    // This adds to the present maximum, so each further call of show on the same page could
    // lengthen the way again. setPageData calls it once, when the answer comes.
    this.listScore.scroll.max += BEYOND
  }
}
