import { EELASTICBACKTIME, EELASTICDISTANCE } from '../../../common/motion'
import { E_PK_GAME_TYPE } from '../../../common/playground/arena'
import { EVENT_BUYAFTER_OPGM, EVENT_PK_OP_EV, EVENT_RETURN_PICKET_YES } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { getIsOther } from '../../../core/tools/device'
import { warn } from '../../../core/tools/log'
import { type Best, keptBest } from '../../../model/mini_game/arena/best'
import { LevelStart } from '../../../model/mini_game/arena/LevelStart'
import { LEVEL } from '../../../model/mini_game/arena/levels'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { difficult_win as layout } from '../../../ui/mini_game/common_win/difficult_win'
import { asksAgain } from '../../asks_again'
import { closer } from './window'

/** State of a level, as the server has it. The names tell what a tap on it would do. */
enum DIFF_STATUS {
  /** Closed. */
  UNLOCK = 0,
  /** Open, and not finished. */
  LOCKED = 1,
  FINISH = 2,
}

const art = (name: string) => `game_res/game_public/page/jsdr_${name}.png`
/** Boards repeat after so many levels. */
const BOARDS = 5

/** The levels of the calculation arena: a tap on an open one pays a ticket and starts its match. */
export class difficult_win extends Page(layout) {
  override readonly ready = 'later'
  private readonly game = new LevelStart(
    (isBusy) => this.wait(isBusy),
    () => this.leave(),
  )
  private leave!: () => Promise<boolean>

  constructor() {
    super()
    // Pads have room for more levels. Larger ones would lie where the arena's door is.
    if (!getIsOther()) this.listBoard.height += 3 * this.list.pitch
    Object.assign(this.list.scroll, { elasticDistance: EELASTICDISTANCE, elasticTime: EELASTICBACKTIME })
    this.list.onPointer(({ type }, index) => {
      if (type === 'click') this.choose(index)
    })
    this.tip.on('click', this, () => (this.tip.visible = false))
    EventNotice.instance().AddNotice(EVENT_RETURN_PICKET_YES, this, this.game.resume)
    EventNotice.instance().AddNotice(EVENT_BUYAFTER_OPGM, this, this.game.buyAfterOpen)
  }

  override setPageData(open: ParamRespOpenUI, { type }: Given<'difficult_win'> = {}) {
    if (asksAgain(this, open, () => CGameInfo.instance().pk.reqProgressNew(E_PK_GAME_TYPE.COUNT))) return
    const close = closer(this, this.listBoard, this.bg)
    this.leave = () => {
      this.game.leave()
      // A level that is tapped now would still cost a ticket.
      this.listBoard.mouseEnabled = false
      return close()
    }
    this.closeBtn.on('click', this, this.leave)
    if (type === undefined || type === null) {
      warn('传递的数据不足,无法判断是哪个游戏的难度')
      this.close()
      return
    }
    this.still(keptBest()).then((best) => this.show(best))
    open.pagePrepared()
    EventNotice.instance().Emit(EVENT_PK_OP_EV)
  }

  override onPageClose() {
    this.game.leave()
  }

  /** Levels of which the server says nothing are closed. */
  private statusOf(index: number) {
    return CGameInfo.instance().pk.getPkData(E_PK_GAME_TYPE.COUNT)[index]?.status ?? DIFF_STATUS.UNLOCK
  }

  private show(best: Best | undefined) {
    this.list.array = LEVEL.map((_, i) => {
      const status = this.statusOf(i)
      const isOpen = status !== DIFF_STATUS.UNLOCK
      // The device knows one count only, that of the highest level.
      const right = status === DIFF_STATUS.FINISH ? 15 : best && i < best.maxLevel ? best.currentScore : 0
      return {
        level: art(`nd${isOpen ? (i % BOARDS) + 1 : 0}`),
        font: art(`nd_zt${i ? i + 2 : 1}`),
        imgLock: { visible: !isOpen },
        base: { visible: isOpen },
        icon: { visible: isOpen },
        lockNum: { text: `${right}/15`, visible: isOpen },
      }
    })
  }

  private choose(index: number) {
    if (this.statusOf(index) === DIFF_STATUS.UNLOCK) this.tip.visible = true
    else this.game.start(index + 1)
  }

  private wait(isBusy: boolean) {
    this.listBoard.mouseEnabled = !isBusy
  }
}
