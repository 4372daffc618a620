import type { Node } from '../../engine/node'
import { sound } from '../../engine/sound/sound'
import { CZinnyBox } from '../../runtime/CZinnyBox'

const CLICK_SOUND = 'game_res/start_pk/bgsound/catch.wav'

/** What an item tells its question. */
interface Question extends Node {
  onMouseDown(item: matching_item): void
  onMouseUp(item: matching_item): void
  onClick(item: matching_item): void
}

/** One of the things that a `matching_game` joins by lines. */
export class matching_item extends CZinnyBox {
  /** Its side of the question. */
  camp: number | string | undefined
  /** Sides that it can be joined with, "1,2"; it takes one line for each. */
  connectableCamps: number | string = ''
  /** Whether all of its right items must be joined with it, or one of them. */
  answerMode: 'and' | 'or' = 'and'
  private readonly linked: string[] = []
  private rightNames = ''
  private color = '#ffff00'
  private selected = false

  constructor() {
    super()
    this.once('display', this, this.introduce)
    this.on('press', this, () => this.question.onMouseDown(this))
    this.on('release', this, () => this.question.onMouseUp(this))
    this.on('click', this, this.onClick)
  }

  /** Names of the items that it must be joined with: "item3,item4" for all of them, "item3|item4" for any. */
  get rightItemNames(): string {
    return this.rightNames
  }
  set rightItemNames(names: string) {
    if (!names) return
    this.rightNames = names
    this.answerMode = names.includes('|') ? 'or' : 'and'
  }

  /** The names of the items that it must be joined to. */
  get rightItemNamesArr(): string[] {
    return this.rightNames ? this.rightNames.split(this.answerMode === 'or' ? '|' : ',') : []
  }

  /** Colour of its glow, if it has no "bg". */
  get filterColor(): string {
    return this.color
  }
  set filterColor(color: string) {
    if (color) this.color = color
  }

  /** Shows that it waits for a partner: by its child "bg", or by a glow. */
  get isSelected(): boolean {
    return this.selected
  }
  set isSelected(value: boolean) {
    this.selected = value
    const bg = this.childByName('bg')
    if (bg) bg.visible = value
    else this.glow = value ? { color: this.color, blur: 20 } : undefined
  }

  getIsSelected(): boolean {
    return this.selected
  }

  /** Joins it with the item of this name, beside those that it is joined with already. */
  set duiyingName(name: string) {
    this.linked.push(name)
  }

  /** Parts it from an item. */
  delDuiyingName(name: string) {
    const at = this.linked.indexOf(name)
    if (at >= 0) this.linked.splice(at, 1)
  }

  /** Parts it from all. */
  clear() {
    this.linked.length = 0
  }

  /** Whether it has all its lines. */
  get hasLine(): boolean {
    return this.linked.length === this.camps.length
  }

  /** Whether it is joined as it must be. Without right items it always is. */
  get isRight(): boolean {
    const { linked, rightItemNamesArr: right } = this
    if (!right.length) return true
    // Whoever joins it with everything has not chosen.
    if (this.answerMode === 'or') return linked.length !== right.length && linked.some((name) => right.includes(name))
    return linked.length === right.length && linked.every((name) => right.includes(name))
  }

  getIsRight(): boolean {
    return this.isRight
  }

  /** Whether a line to that item is possible now: to another side, and only one to each. */
  canConnectWith(other: matching_item): boolean {
    const camp = `${other.camp}`
    const isTaken = this.linked.some((name) => `${this.parent?.childByName<matching_item>(name)?.camp}` === camp)
    return camp !== `${this.camp}` && this.camps.includes(camp) && !isTaken
  }

  /** The sides that it can be joined with. */
  get camps(): string[] {
    return `${this.connectableCamps}`.split(',')
  }

  private get question(): Question {
    return this.parent as Question
  }

  private introduce() {
    this.name ||= `item${this.parent?.childIndex(this)}`
    this.isSelected = this.selected
  }

  private onClick() {
    sound.stop(CLICK_SOUND)
    sound.play(CLICK_SOUND)
    this.question.onClick(this)
  }
}
