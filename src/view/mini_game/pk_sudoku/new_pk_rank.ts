import { clock } from '../../../clock/clock'
import { activiytArrayIndex, activiytCode, E_PK_GAME_TYPE, KING_NAME } from '../../../common/playground/arena'
import { Page } from '../../../core/layout/page'
import { sayAlone } from '../../../core/sound/say_alone'
import { getIsOther } from '../../../core/tools/device'
import { getNowTime } from '../../../core/tools/now'
import { getRandom } from '../../../core/tools/random'
import type { Node } from '../../../engine/node'
import { chain } from '../../../engine/tween'
import { listOf, tellFailed } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openPublicTextPop } from '../../../model/mini_game/openers/park'
import { isUnderWay } from '../../../model/mini_game/pk_sudoku/activities'
import type { MyRank, RankEntry } from '../../../model/mini_game/pk_sudoku/rankings'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { new_pk_rank as layout } from '../../../ui/mini_game/pk_sudoku/new_pk_rank'
import { fitText } from '../../fit_text'
import { NoCards } from '../../main_ui/strip/NoCards'
import { closer } from '../common_win/window'

const { COUNT, NEWSUDOKU, SUDOKU, WATCH } = E_PK_GAME_TYPE

/** So long after a tap on a tab the next one asks the server again. */
const forceTime = 3000
/** The old sudoku has had no ranking since: 2020-07-20 12:00 in Peking. */
const OLD_SUDOKU_END = 1_595_217_600_000
/** Characters of a name that have room. */
const NAME = 8
/** Places with a medal. */
const MEDALS = 3

/** This week's rankings, a tab for each game. */
export class new_pk_rank extends Page(layout) {
  /** The game whose ranking shows, or is on its way. */
  private currentGameType: E_PK_GAME_TYPE | undefined
  private shownGame: E_PK_GAME_TYPE | undefined
  private isForce = true
  private isTimeLoop = false
  private readonly failed = new NoCards(this.boxFailed, this, () =>
    this.updateUI(this.tabs.find(([, tab]) => tab.isSelected)?.[0] ?? NEWSUDOKU, true),
  )

  constructor() {
    super()
    // Pads have room for more places.
    if (!getIsOther()) this.all.height += 2 * this.rankList.pitch
  }

  override setPageData(_open: ParamRespOpenUI, { type }: Given<'new_pk_rank'>) {
    const { thumb } = this.rankList.bar
    thumb.skin = 'game_res/start_pk/page/x.png'
    thumb.sizeGrid = '28,0,29,0'
    this.btnClose.on('click', this, closer(this, this.all, this.bg))
    this.skBox.on('click', this, this.skClick)
    this.btntid.on('click', this, () => openPublicTextPop(`"${KING_NAME}"比赛期间,数独天才的周排行榜暂不显示`))
    for (const [game, tab] of this.tabs) tab.clickHanler = () => this.reqClick(game)
    for (const star of this.starAniBox.children) twinkle(star)
    this.begin(type)
  }

  override onPageClose() {
    CGameInfo.instance().pk.setRankTypeNull()
  }

  private get tabs() {
    return [
      [NEWSUDOKU, this.btnSodoku],
      [COUNT, this.btnCalculate],
      [WATCH, this.btnWatch],
      [SUDOKU, this.btnMemory],
    ] as const
  }

  /** While the tournament runs, sudoku has no ranking. */
  private async begin(type: E_PK_GAME_TYPE = NEWSUDOKU) {
    const { pk } = CGameInfo.instance()
    const answer = await this.still(loading(pk.reqGroundActivityList(), this)).catch(() => undefined)
    const list = answer?.respData
    const isKingOn = isUnderWay(list, activiytCode[activiytArrayIndex.SODUKU_KING])
    this.btnSodoku.disabled = this.btntid.visible = isKingOn
    this.btnMemory.visible = getNowTime().getTime() <= OLD_SUDOKU_END
    // A tab that was tapped meanwhile stays, if it can.
    const tapped = this.currentGameType
    if (tapped && !(isKingOn && tapped === NEWSUDOKU)) return
    const game = isKingOn ? COUNT : type || NEWSUDOKU
    // The old sudoku's own tab is gone.
    const tab = this.tabs.find(([of]) => of === (game === SUDOKU ? NEWSUDOKU : game))?.[1]
    if (tab) tab.isSelected = true
    this.updateUI(game, true)
  }

  private reqClick(game: E_PK_GAME_TYPE) {
    if (this.isTimeLoop) this.isForce = false
    this.updateUI(game, this.isForce)
    this.isTimeLoop = true
    // Each tap has a timer of its own.
    clock.once(forceTime, this, () => {
      this.isForce = true
      this.isTimeLoop = false
    })
  }

  /** Shows a game's ranking, unless another tab was tapped before it came. If it fails, all is again as it was. */
  private async updateUI(game: E_PK_GAME_TYPE, force: boolean) {
    const { pk } = CGameInfo.instance()
    this.currentGameType = game
    this.isForce = false
    try {
      await this.still(loading(pk.reqGameRankNew(game, force), this), 'ranking')
    } catch (error) {
      return this.goBack(error)
    }
    this.shownGame = game
    this.failed.show(undefined)
    const { top, nearby, my } = pk.getNewPKRank(game) ?? {}
    this.updateListUI([...listOf(top), ...listOf(nearby)])
    this.updateMy(my)
  }

  private goBack(error: unknown) {
    tellFailed(error)
    this.currentGameType = this.shownGame
    if (!this.shownGame) this.failed.show('failed')
    const tab = this.tabs.find(([of]) => of === this.shownGame)?.[1]
    if (tab) tab.isSelected = true
  }

  private updateListUI(entries: readonly RankEntry[]) {
    const hasRows = entries.length > 0
    this.rankList.visible = this.scrollBoard.visible = hasRows
    this.imgNull.visible = !hasRows
    this.rankList.array = entries.map(({ user, rank, credit }, i) => ({
      name: user ? judgeName(user.name) : '----',
      rank: { text: `${rank}`, visible: rank > MEDALS },
      icon: { skin: judgeIcon(rank), visible: rank <= MEDALS },
      score: `${credit}`,
      bottom: { visible: i % 2 === 0 },
    }))
  }

  private updateMy(my: MyRank | null | undefined) {
    const { labMyName, labMyRank, labMyScore, labFastTime, labChangeTime } = this
    // Who has no place may get an empty list.
    const hasPlace = !!my && !Array.isArray(my)
    for (const line of [labMyName, labMyRank, labMyScore, labFastTime, labChangeTime]) line.visible = hasPlace
    this.labNull.visible = !hasPlace
    if (!hasPlace) return
    labMyName.text = my.name
    fitText(labMyName)
    labMyRank.text = `${my.rank}`
    labMyScore.text = `${my.credit}`
    labFastTime.text = `最快时间:${getUserFastSec(my.leastTime)}`
    labChangeTime.text = `挑战次数:${my.playCount ?? 0}`
  }

  private skClick() {
    sayAlone('game_res/start_pk/bgsound/rank.wav', this)
    this.sk.play('speak')
  }
}

function judgeName(name: string | null | undefined): string {
  return name && name.length > NAME ? `${name.slice(0, NAME)}...` : (name ?? '')
}

const judgeIcon = (rank: number) => (rank >= 1 && rank <= MEDALS ? `game_res/start_pk/page/pk_pic_${rank}.png` : '')

function getUserFastSec(ms = 0): string {
  const seconds = Math.floor(ms / 1000)
  return `${Math.floor(seconds / 60)}分${seconds % 60}秒`
}

/** Goes out now and then, and comes back. */
function twinkle(star: Node) {
  const out = getRandom(4000, 2000)
  chain(star, [
    [{ alpha: 0 }, out, { delay: getRandom(8000, 5000) }],
    [{ alpha: 1 }, getRandom(8000, 2000), { done: () => twinkle(star) }],
  ])
}
