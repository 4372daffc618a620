import { clock } from '../../../clock/clock'
import {
  EVENT_BUYAFTER_OPGM,
  EVENT_RETURN_PICKET_YES,
  EVENT_UPDATE_TICKETS_NUMBER,
} from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { keepMusic } from '../../../core/sound/keep_music'
import { debug } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { getRandom } from '../../../core/tools/random'
import { sound } from '../../../engine/sound/sound'
import { chain, stopTweens, tween } from '../../../engine/tween'
import { Ahead } from '../../../model/ahead'
import { tellFailed } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openTickets } from '../../../model/mini_game/openers/arena'
import { GameStart } from '../../../model/mini_game/sudoku_new/GameStart'
import { kingGame, sudokuGame } from '../../../model/mini_game/sudoku_new/running_game'
import { openPage } from '../../../model/open_page'
import { nsudo_main as layout } from '../../../ui/mini_game/sudoku_new/nsudo_main'
import { ARENA_MUSIC } from '../pk_sudoku/arena_music'
import { lending } from './lending'
import { MenuHint } from './MenuHint'
import { MenuToys } from './MenuToys'
import { firstOpened, grouped, isShut, menuRows, nextToTry, type Place, type Progress } from './menu_rows'

/** Ms until the finger shows again what to try. */
const HINT = 20_000
/** Ms after which an empty menu asks once more for its levels. */
const ASK_AGAIN = 8000
/** Ms in which the list moves to a row. */
const MOVE = 500
/** So many digits stand between the ticket and the plus; more of them are smaller. */
const DIGITS = 3.5
/** The list can be pulled so far beyond its last row. */
const BEYOND = 43

/** They are on their way while the menu's pictures come. */
const first = new Ahead({ levels: () => CGameInfo.instance().pk.reqNewPkSudokuSelect() })

/** The menu of all sudokus: a tap on a difficulty pays a ticket and starts a game. */
export class nsudo_main extends lending(Page(layout), sudokuGame, 'newSudoType') {
  private progress: Progress[][] = []
  /** Something is about to open. */
  private isBusy = false
  /** Until then the list moves by itself: the child taps where something else was a moment ago. */
  private movesUntil = 0
  /** A game lies over the menu, which must be silent. */
  private isAway = false
  /** The difficulty whose lock is just being opened. */
  private unlocking: Entry | undefined
  private readonly toys = new MenuToys(this)
  private readonly finger = new MenuHint(this)
  private readonly game = new GameStart((isBusy) => this.wait(isBusy))

  constructor() {
    super()
    // The tournament has its own puzzles.
    kingGame.mIsKingSud = false
    const { mList } = this
    Object.assign(mList.scroll, { elasticDistance: 200, elasticTime: 200 })
    Object.assign(mList.bar.thumb, { skin: 'new_sudoku/main_page/fgdt.png', sizeGrid: '16,0,19,0' })
    mList.bar.thumbLength = 240
    mList.scroll.on('start', this, this.scrolled).on('rest', this, this.rested)
    mList.onRender((cell, row) => {
      cell.listAll.onPointer(({ type }, entry) => {
        if (type === 'click') this.choose({ row, entry })
      })
    })
    const bus = EventNotice.instance()
    bus.AddNotice(EVENT_UPDATE_TICKETS_NUMBER, this, this.changeQosNum)
    bus.AddNotice(EVENT_RETURN_PICKET_YES, this, this.game.resume)
    bus.AddNotice(EVENT_BUYAFTER_OPGM, this, this.game.buyAfterOpen)
  }

  static override askAhead() {
    first.ask('levels')
  }

  override setPageData() {
    // Also while a game is on its way: whoever leaves pays nothing for it.
    this.btnClose.on('click', this, () => this.close())
    this.btnHelp.on('click', this, () => this.openWindow(() => openPage('new_sudohelp')))
    this.btnOpenGrade.on('click', this, () => this.openWindow(() => openPage('ngrade_dif')))
    this.boxClickBuy.on('click', this, () => this.openWindow(() => openTickets(false)))
    this.imgClickQos.on('click', this, speak)
    this.askTickets()
    // Until the levels are here there is nothing to choose.
    this.mList.array = []
    this.askLevels()
  }

  override onPageClose() {
    this.game.leave()
    sound.stopEffects()
  }

  override onPageFold() {
    this.isAway = true
    clock.clear(this, this.hint)
    clock.clear(this, this.askLevels)
    sound.stopEffects()
  }

  /** The child comes back from a game: something may have opened. */
  override async onPageUnfold(isAlone = false) {
    this.isAway = false
    keepMusic(ARENA_MUSIC)
    this.askTickets()
    if (!isAlone) return this.askLevels()
    // By now a finger may hold the list.
    const progress = await this.askProgress()
    if (progress && JSON.stringify(progress) !== JSON.stringify(this.progress))
      this.show(progress, firstOpened(this.progress, progress))
  }

  /** An empty page asks by itself until somebody answers. */
  private async askLevels() {
    const progress = await this.askProgress()
    if (progress) this.show(progress, firstOpened(this.progress, progress))
    else if (!this.progress.length && !this.isAway) clock.once(ASK_AGAIN, this, this.askLevels)
  }

  private askTickets() {
    CGameInfo.instance().reqSpriteInfo().catch(debug)
  }

  private changeQosNum() {
    this.fontQosNum.value = CGameInfo.instance().tickets ?? ''
    this.fontQosNum.scale(Math.min(1, DIGITS / this.fontQosNum.value.length))
  }

  /** Nothing if nobody answered, or the child doesn't see the page any more: then what is shown stays. */
  private async askProgress(): Promise<Progress[][] | undefined> {
    const asking = first.take('levels')
    // A child who comes back from a game can go on with the levels that it has.
    const answer = await this.still(this.progress.length ? asking : loading(asking)).catch((error) => {
      // Without levels the page is empty.
      if (!this.progress.length) tellFailed(error)
    })
    const levels = answer?.respData as Progress[] | undefined
    return this.isAway || !levels ? undefined : grouped(levels)
  }

  private show(progress: Progress[][], opened?: Place) {
    this.progress = progress
    this.finger.hide(this)
    this.mList.array = menuRows(progress)
    this.mList.scroll.max += BEYOND
    if (opened) this.unlock(opened)
    else this.startHints()
  }

  // What to try next

  private startHints() {
    this.hint()
    this.waitForHint()
  }

  private waitForHint() {
    clock.loop(HINT, this, this.hint)
  }

  private hint() {
    if (this.isAway) return
    const place = nextToTry(this.progress)
    if (!place) return this.finger.hide(this)
    speak()
    this.scrollTo(place, () => {
      const cell = this.entryAt(place)
      if (cell) this.finger.pointAt(cell.button, this.mList.getCell(place.row)!, this)
    })
  }

  private scrollTo({ row }: Place, done: () => void) {
    this.movesUntil = clock.time + MOVE
    this.mList.tweenTo(row, MOVE, done)
  }

  private entryAt({ row, entry }: Place) {
    return this.mList.getCell(row)?.listAll.getCell(entry)
  }

  /** A difficulty has opened: its lock shakes, and is gone. The row is open already, if the child doesn't wait for that. */
  private unlock(place: Place) {
    const lock = () => {
      const cell = this.entryAt(place)
      if (cell) cell.imgLock.visible = cell.imgMask.visible = true
      this.unlocking = cell
      return cell
    }
    lock()
    this.scrollTo(place, () => {
      const cell = lock()
      if (!cell) return this.startHints()
      const { imgLock, imgMask, button } = cell
      const swing = [30, -30, 30, -30, 30, 0].map((rotation) => [{ rotation }, 200] as [{ rotation: number }, number])
      const gone = () => {
        tween(imgMask, { alpha: 0 }, 250)
        tween(imgLock, { alpha: 0, scaleX: 4, scaleY: 4 }, 250, { done: () => this.sparkle(button) })
      }
      const last = swing.pop()!
      chain(imgLock, [...swing, [last[0], 0, { done: gone }]])
    })
  }

  /** The finger takes the list elsewhere, and its cells may be given to other rows. */
  private endUnlocking() {
    if (!this.unlocking) return
    for (const part of [this.unlocking.imgLock, this.unlocking.imgMask]) stopTweens(part)
    this.unlocking = undefined
    this.mList.refresh()
  }

  private sparkle(at: Entry['button']) {
    this.endUnlocking()
    const { x, y } = at.toStage(at.width / 2, at.height / 2)
    const here = this.fromStage(x, y)
    this.aniOne.pos(here.x, here.y)
    this.aniOne.visible = true
    this.aniOne.addStopEvent(this, () => {
      this.aniOne.visible = false
      this.startHints()
    })
    this.aniOne.play('idle')
  }

  // Scrolling

  private scrolled() {
    clock.clear(this, this.hint)
    this.endUnlocking()
    this.toys.start()
  }

  private rested() {
    this.toys.stop()
    this.waitForHint()
  }

  /** One thing at a time: a window that a quick child opens besides would lie over the game. */
  private async openWindow(open: () => Promise<unknown>) {
    if (this.isBusy) return
    this.isBusy = true
    await open()
    this.isBusy = false
  }

  // A game

  private choose(place: Place) {
    if (this.isBusy || clock.time < this.movesUntil) return
    if (isShut(this.progress[place.row]?.[place.entry])) return onShowTips('上一关还没有完成哦')
    this.game.start({ kind: place.row, entry: place.entry })
  }

  private wait(isBusy: boolean) {
    this.isBusy = isBusy
    this.mList.mouseEnabled = !isBusy
  }
}

type Entry = NonNullable<ReturnType<nsudo_main['entryAt']>>

/** One of three sentences. */
function speak() {
  sound.stopEffects()
  sound.play(`new_sudoku/newsound/main/s${getRandom(3, 1)}.wav`)
}
