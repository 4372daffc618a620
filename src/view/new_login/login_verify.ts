import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { clock } from '../../clock/clock'
import { EVENT_PUZZLE_SOLVED } from '../../common/events'
import { settings } from '../../common/settings'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { debug } from '../../core/tools/log'
import { getRandom } from '../../core/tools/random'
import { cubicInOut } from '../../engine/ease'
import type { Node } from '../../engine/node'
import type { Pointing } from '../../engine/pointer/pointing'
import { stage } from '../../engine/stage'
import { tween } from '../../engine/tween'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { login_verify as layout } from '../../ui/new_login/login_verify'

/** Where the piece fits, from and to, and how high its gap lies. The pictures have their gaps there. */
const PUZZLES = [
  { from: 50, to: 70, y: 137 },
  { from: 230, to: 250, y: 180 },
  { from: -135, to: -115, y: 70 },
]
/** So far the knob and the piece can be moved. */
const dragWidth = 550
/** Ms that they take back over the whole way. */
const BACK = 500
/** Seconds for a puzzle, and how often it may go wrong. */
const TIME = 10
const TRIES = 4
const TIP = 1000

/** A puzzle that the service wants solved before it sends a code. */
export class login_verify extends Page(layout) {
  /** The service's message, of which the proof is made. */
  private msg = ''
  private readonly startPosx = this.imgDrag.x
  /** The puzzle on screen; −1 before the first. */
  private mSelectIndex = -1
  private mDragCount = 0
  private mSupTime = TIME
  /** A tip shows: nothing moves, nothing counts. */
  private mIsNoUpdate = false
  /** A finger is down, and not on a button. */
  private pressed = false

  constructor() {
    super()
    this.btnClose.on('click', this, this.onclose)
    this.btnUpdate.on('click', this, this.onUpdateBtn)
    this.onUpdateBtn()
    this.createDrag()
    clock.loop(1000, this, this.onUpdate)
  }

  override setPageData(_open: ParamRespOpenUI, [msg]: Given<'login_verify'>) {
    this.msg = msg
  }

  override onPageClose() {
    stage.pointer.offOwner(this)
  }

  /** Shows another puzzle, from the beginning. */
  private onUpdateBtn() {
    this.mDragCount = 0
    this.mSupTime = TIME
    this.mSelectIndex = this.getData()
    const number = this.mSelectIndex + 1
    this.imgPtBg.skin = `pages/new_login/assets/img_pt_bg_0${number}.png`
    this.imgDrag2.skin = `pages/new_login/assets/img_pt_bar_0${number}.png`
    this.imgDrag2.pos(this.startPosx, PUZZLES[this.mSelectIndex].y)
    this.imgDrag.x = this.startPosx
  }

  /** Never the same puzzle twice in a row. */
  private getData(): number {
    const drawn = getRandom(PUZZLES.length - 1, 0)
    const index = drawn === this.mSelectIndex ? (drawn + 1) % PUZZLES.length : drawn
    debug(`刷新到的资源索引${index + 1}`)
    return index
  }

  private createDrag() {
    const { imgDrag, imgDrag2 } = this
    for (const [held, other] of [
      [imgDrag, imgDrag2],
      [imgDrag2, imgDrag],
    ]) {
      held.on('press', this, () => this.dragStart(held))
      held.on('dragmove', this, () => (other.x = held.x))
    }
    this.on('press', this, ({ target }: Pointing) => {
      this.pressed = target !== this.btnUpdate && target !== this.btnClose
    })
    // Also when the finger has left the page.
    stage.pointer.on('up', this, (isCancelled) => {
      if (this.pressed) this.dragEnd(!isCancelled)
      this.pressed = false
    })
  }

  private dragStart(held: Node) {
    if (this.mIsNoUpdate) return
    this.labelTps.visible = false
    this.imgDrag.skin = 'pages/new_login/assets/img_drag_2.png'
    stage.pointer.startDrag(held, { area: { x: this.startPosx, y: held.y, width: dragWidth, height: 0 } })
  }

  /** Both go back to their start, unless the piece fits. */
  private dragEnd(isResult = true) {
    if (this.mIsNoUpdate) return
    const { imgDrag, imgDrag2, startPosx } = this
    for (const node of [imgDrag, imgDrag2]) stage.pointer.stopDrag(node)
    imgDrag.skin = 'pages/new_login/assets/img_drag_1.png'
    if (isResult) {
      const { from, to } = PUZZLES[this.mSelectIndex]
      if (imgDrag2.x >= from && imgDrag2.x <= to) return this.reqSMSCode()
      this.addCount()
    }
    const ms = ((imgDrag.x - startPosx) / dragWidth) * BACK
    tween(imgDrag2, { x: startPosx }, ms, { ease: cubicInOut })
    tween(imgDrag, { x: startPosx }, ms, { ease: cubicInOut, done: () => (this.labelTps.visible = true) })
  }

  private addCount() {
    if (this.mDragCount >= TRIES) return this.onShowTips('超过限制次数，请重试')
    this.onShowTips('请正确拼合图像', true)
    debug(`当前次数：${++this.mDragCount}`)
  }

  private readonly onUpdate = () => {
    if (this.mIsNoUpdate || --this.mSupTime > 0) return
    this.dragEnd(false)
    this.onShowTips('已超时，请重试')
  }

  /** After the tip comes another puzzle, or the same again. */
  private onShowTips(text: string, isNoUpBtn = false) {
    this.mIsNoUpdate = true
    this.labelSelectTips.text = text
    this.imgSelectTips.visible = this.labelSelectTips.visible = true
    clock.once(TIP, this, () => {
      this.mIsNoUpdate = false
      this.imgSelectTips.visible = this.labelSelectTips.visible = false
      if (!isNoUpBtn) this.onUpdateBtn()
    })
  }

  /** Solved: the proof is made of the service's message and the key that both know. */
  private async reqSMSCode() {
    const proof = bytesToHex(md5(utf8ToBytes(this.msg + settings.puzzleKey)))
    if (await this.onclose()) EventNotice.instance().Emit(EVENT_PUZZLE_SOLVED, proof)
  }

  private onclose(): Promise<boolean> {
    clock.clear(this, this.onUpdate)
    return this.close()
  }
}
