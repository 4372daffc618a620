import { clock } from '../../../clock/clock'
import { E_WATCHGGAME_PROGRESS_STATUS } from '../../../common/playground/arena'
import {
  EVENT_BUYAFTER_OPGM,
  EVENT_RETURN_PICKET_YES,
  EVENT_UPDATE_TICKETS_NUMBER,
  EVENT_WATCH_GAME_UPDATE,
  PK_SELT_YES,
} from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { legible } from '../../../core/layout/legible'
import { Page } from '../../../core/layout/page'
import { getIsOther } from '../../../core/tools/device'
import { debug } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { tween } from '../../../engine/tween'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openTickets } from '../../../model/mini_game/openers/arena'
import type { WatchLevel } from '../../../model/mini_game/pk_sudoku/Standings'
import { WatchStart } from '../../../model/mini_game/watch_game/WatchStart'
import { fitInto } from '../../../runtime/fit'
import { difficult_select as layout } from '../../../ui/mini_game/watch_game/difficult_select'
import { showCount } from '../show_count'

const { LOCK, UN_PASS } = E_WATCHGGAME_PROGRESS_STATUS

const main = (name: string) => `watch_game/main/${name}.png`
/** For a level that is open, and for one that isn't yet. */
const boardRes = [main('level_open'), main('level_lock')] as const
const scoreBoardRes = [main('board'), main('board_lock')] as const
/** Won, and not. */
const starRes = [main('xin'), main('kongxin')] as const

const MUSIC = 'watch_game/music/bgm.mp3'
/** Rows above the levels, where friends look over them, and so many times their size they have at most. */
const ABOVE = 330
const LARGEST = 1.6
/** What the arrows at both sides need. */
const ARROWS = 340

/** Scores from here on are written smaller. */
const LONG_SCORE = 100_000

/** The child chooses a level: it costs a ticket, or that of a play that broke off. */
export class difficult_select extends Page(layout) {
  override readonly ready = 'never'
  private currentData: readonly WatchLevel[] = []
  /** The level that shines. */
  private currentIndex: number | undefined
  private readonly play = new WatchStart((isBusy) => this.wait(isBusy))

  private readonly notices = {
    [EVENT_RETURN_PICKET_YES]: this.play.resume,
    [PK_SELT_YES]: this.updateReqUI,
    [EVENT_UPDATE_TICKETS_NUMBER]: this.updateUserInfo,
    [EVENT_BUYAFTER_OPGM]: this.play.buyAfterOpen,
    [EVENT_WATCH_GAME_UPDATE]: this.back,
  }

  constructor() {
    super()
    const { height, bottom: below = 0 } = this.levelList
    fitInto(this.levelList, { above: ABOVE, below, rows: height, most: LARGEST }, () => this.showWhole())
    this.btnLeft.on('click', this, () => this.scrollListByBtn(-1))
    this.btnRight.on('click', this, () => this.scrollListByBtn(1))
    this.btnBuy.on('click', this, () => openTickets(false))
    this.levelList.onPointer(({ type }, index) => {
      if (type === 'click') this.onItemClick(index)
      const board = this.levelList.getCell(index)?.board
      if (type === 'over') board?.scale(1.05, 1.05)
      if (type === 'out') board?.scale(1, 1)
    })
    EventNotice.instance().AddNotices(this, this.notices)
  }

  override setPageData() {
    this.btnBack.on('click', this, () => this.close())
    const levels = CGameInfo.instance().pk.getWatchGameProgress()
    // After a restart of the client nobody has asked for them.
    if (Array.isArray(levels)) this.show(levels)
    else this.updateReqUI()
    this.updateUserInfo()
    clock.once(200, this, () => {
      const { currentIndex = 0 } = this
      if (currentIndex > 0) this.levelList.tweenTo(currentIndex, currentIndex * 100)
    })
    sound.playMusic(MUSIC)
  }

  override onPageClose() {
    this.play.leave()
    sound.stopAll()
  }

  // The strip

  /** Only whole levels are seen, between the arrows. */
  private showWhole() {
    const { levelList, boards, btnLeft, btnRight } = this
    const { pitch, spaceX, height, bottom = 0, scaleX: scale } = levelList
    levelList.width = Math.floor(((stage.width - ARROWS) / scale + spaceX) / pitch) * pitch - spaceX
    btnLeft.y = btnRight.y = boards.height - bottom - (height / 2) * scale
  }

  private show(levels: readonly WatchLevel[]) {
    this.currentData = levels
    this.calculateIndex()
    this.initLevelList()
  }

  /** The last level that is open shines; if all are, one that isn't passed, or else the one that was played. */
  private calculateIndex() {
    const { currentData: levels } = this
    const locked = levels.findIndex(({ status }) => status === LOCK)
    const left = levels.findIndex(({ status }) => status === UN_PASS)
    if (locked >= 0) this.currentIndex = locked - 1
    else if (left >= 0) this.currentIndex = left
    else this.currentIndex ??= levels.length - 1
  }

  private initLevelList() {
    this.levelList.array = this.currentData.map(({ status, credit = 0, bestMark }, i) => {
      const isLocked = status === LOCK
      const star = (number: number) => ({ skin: starRes[bestMark >= number ? 0 : 1], visible: !isLocked })
      return {
        star: { visible: i > 0 },
        level: { text: `${i + 1}`, visible: !isLocked, x: !i && !getIsOther() ? 126 : 134 },
        score: { text: `得分:${credit}`, fontSize: legible(credit >= LONG_SCORE ? 26 : 28) },
        board: boardRes[isLocked ? 1 : 0],
        scoreBoard: scoreBoardRes[isLocked ? 1 : 0],
        h1: star(1),
        h2: star(2),
        h3: star(3),
        lowLight: { visible: i === this.currentIndex },
      }
    })
  }

  private scrollListByBtn(direction: -1 | 1) {
    const { scroll, pitch } = this.levelList
    tween(scroll, { value: scroll.value + direction * pitch }, 200)
  }

  /** A game, which has no music, has closed. */
  private back() {
    if (!sound.music) sound.playMusic(MUSIC)
    this.updateReqUI()
  }

  private async updateReqUI() {
    this.updateUserInfo()
    const { pk } = CGameInfo.instance()
    const answer = await this.still(loading(pk.reqWatchGameProgress())).catch(debug)
    // An answer that makes no sense leaves the strip as it is.
    if (!Array.isArray(answer?.respData)) return
    this.show(answer.respData)
    if ((this.currentIndex ?? -1) >= 0) this.levelList.scrollTo(this.currentIndex!)
  }

  private updateUserInfo() {
    const hub = CGameInfo.instance()
    showCount(this.starNum, hub.stars)
    showCount(this.ticketNum, hub.tickets)
  }

  // A play

  private onItemClick(index: number) {
    const level = this.currentData[index]
    if (!level || level.status === LOCK) return onShowTips('当前关卡未解锁哦!', true)
    this.currentIndex = index
    this.initLevelList()
    this.play.start(index + 1, level)
  }

  private wait(isBusy: boolean) {
    this.levelList.mouseEnabled = !isBusy
  }
}
