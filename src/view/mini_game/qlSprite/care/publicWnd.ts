import {
  EPUBLIC_MOUSE_UP,
  EVENT_CLOSE_TASK,
  EVENT_PARK_INTO_SPITIT,
  EVENT_SPIRIT_TASK_GO,
  EVENT_UPDATE_ATTRIBUTE,
  EVENT_UPDATE_SPRITE_DATA,
  EVENT_VIOCE_CLOSE,
} from '../../../../common/playground/game_events'
import { EventNotice } from '../../../../core/event/EventNotice'
import { openAs } from '../../../../core/layout/page'
import { CSound } from '../../../../core/sound/CSound'
import { getIsOther } from '../../../../core/tools/device'
import { log } from '../../../../core/tools/log'
import { circOut } from '../../../../engine/ease'
import type { Node } from '../../../../engine/node'
import type { Image } from '../../../../engine/nodes/image'
import { sound } from '../../../../engine/sound/sound'
import { stage } from '../../../../engine/stage'
import { chain, stopTweens } from '../../../../engine/tween'
import { openBag, openTask } from '../../../../model/mini_game/openers/park'
import type { AttributeKey } from '../../../../model/mini_game/qlSprite/needs'
import type { QoSkeleton } from '../../../../runtime/QoSkeleton'
import { click } from './click'
import { showOnce } from './room/Actor'
import { ButtonBox } from './room/ButtonBox'
import { Needs, type Sign } from './room/Needs'
import { PetCard } from './room/PetCard'
import { PetDoors } from './room/PetDoors'

/** Between two icons of wisdom that one prop sends. */
const WISDOM_BEAT = 500
/** Lies above its page's scene and below what a finger drags. */
const ORDER = 9

/**
 * Lies over every page of the grown pet: how it is, and the ways between its rooms.
 *
 * There is one at a time. A page fetches it with `instance`, puts it on itself with `init` and lets go of it with
 * `remove` when it leaves; the ways that it opens itself do that on their own.
 */
export class publicWnd extends PetDoors {
  private static sInstance: publicWnd | undefined

  private readonly needs = new Needs(this, () => this.pet)
  private readonly card = new PetCard(this, () => this.pet)
  private readonly buttons = new ButtonBox(this)
  private readonly told = {
    [EVENT_UPDATE_SPRITE_DATA]: this.updateData,
    [EVENT_UPDATE_ATTRIBUTE]: (key: AttributeKey) => this.needs.updatePro(key),
    [EVENT_CLOSE_TASK]: this.onCloseTask,
    [EVENT_SPIRIT_TASK_GO]: this.judgeEvent,
    [EVENT_PARK_INTO_SPITIT]: this.judgeOpen,
    [EVENT_VIOCE_CLOSE]: this.chuTypeGo,
  }

  constructor() {
    super()
    this.name = 'publicWnd'
    EventNotice.instance().AddNotices(this, this.told)
    this.btnBb.on('click', this, () => openBag())
    this.btnRw.on('click', this, () => openTask())
    this.main.on('click', this, () => this.openQlMainWnd())
    this.sleep.on('click', this, () => this.openSleepWnd())
    this.eat.on('click', this, () => this.openEatWnd())
    this.clean.on('click', this, () => this.openCleanWnd())
    this.btnHelp.on('click', this, () => this.openHelpVideo())
    this.infoUI.on('click', this, () => this.showCard(true))
    this.btnClose.on('click', this, () => this.showCard(false))
    this.on('release', this, () => EventNotice.instance().Emit(EPUBLIC_MOUSE_UP))
    this.card.initWndInfo()
    this.updatTask()
  }

  /** The present one; another one if that has ended. */
  static instance(): publicWnd {
    if (!publicWnd.sInstance || publicWnd.sInstance.destroyed)
      publicWnd.sInstance = openAs(getIsOther() ? 'wide' : 'pad', () => new publicWnd())
    return publicWnd.sInstance
  }

  /** Puts it on a page of the pet's. */
  init(model: string, page: string, parent: Node) {
    this.settle(model, page, parent)
    this.zOrder = ORDER
    parent.addChild(this)
    this.btnRw.visible = this.btnBb.visible = this.isAtHome
    this.buttons.attach(this.isAtHome, page)
    // It may come folded from the home beneath.
    this.buttons.showButton()
    this.setMouse()
    this.needs.initAnnular()
  }

  /** The page leaves, or somebody else needs the overlay no more. */
  remove() {
    CSound.instance().clean()
    this.clear()
  }

  /** Shows the doors if they are folded. */
  showButton(_bPlay?: boolean) {
    this.buttons.showButton()
  }

  /** Something was given to the pet: `value` is what it gave, the pet itself knows its new needs. */
  addAngle(sign: Sign, value: number) {
    if (this.destroyed) return
    this.buttons.showButton()
    this.needs.addAngle(sign, value)
  }

  /** Wisdom flies to the pet's face from a point of this overlay, `time` ms from now. */
  zhzIconFly(point: { x: number; y: number }, value: number, time: number) {
    if (this.destroyed) return
    if (!(value > 0)) return log('-----新增智慧值为0-------')
    const n = time / WISDOM_BEAT + 1
    const icon = this[`zhzIcon${n}`] as Image
    const spark = this[`starSke${n}`] as QoSkeleton
    const { x, y } = this.infoUI.fromStage(...pair(this.toStage(point.x, point.y)))
    const { warning } = this
    stopTweens(icon)
    icon.pos(x, y)
    // It may be on its way for the last thing yet.
    icon.alpha = 0
    chain<Image>(icon, [
      [{ y: y - 10, alpha: 1 }, 300, { ease: circOut, delay: time }],
      [{ y: y + 10 }, 300],
      [{ x: warning.x, y: warning.y }, 400, { done: () => this.land(icon, spark) }],
    ])
  }

  protected clear() {
    this.destroy()
  }

  /** Its page may take it along. */
  protected override releaseHeld() {
    super.releaseHeld()
    stage.offOwner(this)
    this.mParent?.offOwner(this)
    if (publicWnd.sInstance === this) publicWnd.sInstance = undefined
  }

  protected initBoxBtn() {
    this.buttons.initBoxBtn()
  }

  private land(icon: Image, spark: QoSkeleton) {
    icon.alpha = 0
    showOnce(spark, 'star2')
    sound.play('ql_sprite/sound/37_elf_level1.wav')
  }

  private updateData() {
    this.needs.initAnnular()
    this.card.initWndInfo()
  }

  private onCloseTask() {
    this.setMouse()
    this.onTaskClose()
  }

  private showCard(isShown: boolean) {
    click()
    if (isShown) this.card.initWndInfo()
    this.info.visible = isShown
    // While it is open, nothing beneath it takes taps.
    this.map.mouseThrough = !isShown
  }

  /** A hand that presses along with the mouse. */
  private setMouse() {
    this.mParent?.on('press', this, pressed).on('release', this, open).on('out', this, open)
    open()
  }
}

const hand = (name: string) => () => stage.pointer.setCursor(`ql_sprite/public/${name}.png`)
const open = hand('jsqje_pic_shouzhi')
const pressed = hand('jsqje_pic_shouzhi2')

const pair = ({ x, y }: { x: number; y: number }) => [x, y] as const
