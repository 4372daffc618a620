import { BOX, E_CLASS_EVENT, STATUS } from '../../../../common/playground/exercise'
import { EventNotice } from '../../../../core/event/EventNotice'
import { sayAlone } from '../../../../core/sound/say_alone'
import { onShowTips } from '../../../../core/tools/overlays'
import { Component } from '../../../../engine/component'
import type { Label } from '../../../../engine/nodes/label'
import { sound } from '../../../../engine/sound/sound'
import { stopTweens } from '../../../../engine/tween'
import { listOf, tellFailed } from '../../../../model/answers'
import { loading } from '../../../../model/loading'
import type { Answers, Level } from '../../../../model/mini_game/class_exercise/records'
import { openPage } from '../../../../model/open_page'
import { newWish } from '../../../../model/while_here'
import { CAniTool, SPEED_LEVEL } from '../../../../runtime/CAniTool'
import type { CZinnyImage } from '../../../../runtime/CZinnyImage'
import { QoSkeleton } from '../../../../runtime/QoSkeleton'
import type { Spot } from '../../../../ui/mini_game/class_exercise/plans'
import { HEART, LOCKED, NO_HEART, OPEN, STONE } from '../../../../ui/mini_game/class_exercise/spots'

const MUSIC = 'class_exercise/music'

/** Why the figure doesn't go there. */
export interface Refusal {
  text: string
  /** What is said along with it. */
  voice?: string
}

/** A place on a map: a level with its hearts, a box with a reward, or a bend. The two kinds of maps differ in what follows. */
export abstract class MapItem<L extends Level = Level> extends Component {
  /** The level here, or the one whose box it is. */
  mapData: L | undefined
  private rewardState = BOX.SHUT
  private boxSk: QoSkeleton | undefined
  /** What a box shows while it is closed, and once it is open. */
  private readonly clips: readonly [string, string]

  constructor({ kind }: Spot) {
    super()
    this.isBox = kind === 'box' || kind === 'pink'
    this.isAlive = this.isBox || kind === 'level'
    this.clips = kind === 'pink' ? ['idle_pink', 'idle2_pink'] : ['idle', 'idle2']
  }

  readonly isBox: boolean
  /** False for a bend. */
  readonly isAlive: boolean

  /** How large a box is drawn. */
  protected abstract readonly boxScale: number
  /** Whether the map record's level is the one here. */
  abstract holds(level: L): boolean
  /** Whether something keeps the child from this level; it is open. */
  protected abstract refusal(): Refusal | undefined
  protected abstract readonly lockedText: string
  /** Begins a level that wasn't played yet. */
  protected abstract start(): void
  /** Asks how it was answered the last time. */
  protected abstract askAnswers(): Promise<{ respData: Answers | null }>
  protected abstract readonly settlePage: 'settle_win' | 'settle_win_daily'
  protected abstract readonly rewardParams: object

  get level(): number | undefined {
    return this.mapData?.level
  }

  /** Shows a level: its lock, its number and its hearts. */
  setMapData(level: L, number: number) {
    this.mapData = level
    const isOpen = level.status !== STATUS.LOCK
    this.node.skin = isOpen ? OPEN : LOCKED
    this.setStar(level.bestMark ?? 0)
    const label = this.node.childByName<Label>('number')!
    label.text = `${number}`
    label.visible = isOpen
    this.node.on('click', this, this.levelClick)
  }

  /** Shows the box behind a level. */
  setRewardMapData(level: L) {
    this.mapData = level
    this.rewardStates = level.rewardStatus ?? BOX.SHUT
    this.node.on('click', this, this.boxClick)
  }

  /** There is nothing for this place: it stays locked and says nothing. */
  empty() {
    this.mapData = undefined
    this.node.skin = LOCKED
    this.node.childByName('number')!.visible = false
    this.setStar(0)
    if (this.boxSk) this.boxSk.visible = false
    this.node.off('click', this, this.levelClick).off('click', this, this.boxClick)
  }

  get rewardStates(): BOX {
    return this.rewardState
  }
  set rewardStates(state: BOX) {
    this.rewardState = state
    this.setStar(0)
    this.node.skin = state === BOX.SHUT ? LOCKED : OPEN
    const box = (this.boxSk ??= this.makeBox())
    box.visible = true
    box.play(this.clips[state === BOX.OPENED ? 1 : 0])
    stopTweens(box)
    box.rotation = 0
    if (state === BOX.READY) CAniTool.share(box, SPEED_LEVEL.medium, 8, undefined, 20, 10)
    else if (state === BOX.OPENED) CAniTool.still()
  }

  /** The figure has come here: what was played before is shown, all else begins. */
  async moveComplete() {
    if (!this.mapData) return
    // The map may have changed while it was on its way.
    const refusal = this.closed()
    if (refusal) return this.refuse(refusal)
    if (!this.mapData.bestMark) return this.start()
    const isWanted = newWish(this)
    try {
      const { respData } = await loading(this.askAnswers())
      if (!isWanted()) return
      if (listOf(respData?.detail).length) openPage(this.settlePage)
      else this.start()
    } catch (error) {
      if (isWanted()) tellFailed(error)
    }
  }

  protected get node() {
    return this.owner as CZinnyImage
  }

  private makeBox(): QoSkeleton {
    const box = new QoSkeleton()
    box.url = 'class_exercise/spine/bx.sk'
    Object.assign(box, { skeX: 0, skeY: 0 })
    box.pos(STONE.width / 2, STONE.height / 2)
    box.scale(this.boxScale)
    return this.node.addChild(box)
  }

  /** Those that were won shine; without any, none are seen. */
  private setStar(won: number) {
    for (const i of [1, 2, 3]) {
      const heart = this.node.childByName<CZinnyImage>(`heart${i}`)!
      heart.skin = i <= won ? HEART : NO_HEART
      heart.alpha = won > 0 ? 1 : 0
    }
  }

  private levelClick() {
    const refusal = this.closed()
    if (refusal) return this.refuse(refusal)
    EventNotice.instance().Emit(E_CLASS_EVENT.EVENT_MOVE_START, [this.node.parent!.childIndex(this.node)])
  }

  private closed(): Refusal | undefined {
    const isLocked = this.mapData?.status === STATUS.LOCK
    return isLocked ? { text: this.lockedText, voice: 'levelUnlock' } : this.refusal()
  }

  private boxClick() {
    if (this.rewardState === BOX.SHUT) this.refuse({ text: '获得前面关卡全部心心才能开启哦！', voice: 'heartOpenBox' })
    else if (this.rewardState === BOX.OPENED) this.refuse({ text: '已经领取过了哦!' })
    else {
      sound.play(`${MUSIC}/openBox.wav`)
      openPage('reward_win', this.rewardParams)
    }
  }

  private refuse({ text, voice }: Refusal) {
    if (voice) sayAlone(`${MUSIC}/${voice}.wav`, this.node)
    onShowTips(text)
  }
}
