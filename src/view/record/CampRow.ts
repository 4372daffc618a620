import { EELASTICBACKTIME, EELASTICDISTANCE, ETIME_CARD, ETIME_RESET } from '../../common/motion'
import { getIsAndroid } from '../../core/tools/device'
import type { Node } from '../../engine/node'
import type { Label } from '../../engine/nodes/label'
import type { List } from '../../engine/nodes/list'
import { fitLines, fitText } from '../fit_text'

const IN_VIEW = 3
/** What is written on a card, if it has it, in one line each. */
const LINES = ['lab_title', 'lab_time', 'lab_tips']

interface Nodes {
  list: Node
  btn_left: Node
  btn_right: Node
  btn_start: Node
}

/** A row of cards that always comes to rest with a whole card at its beginning. */
export class CampRow {
  protected readonly list: List
  private readonly width: number

  constructor(protected readonly nodes: Nodes) {
    const { btn_left, btn_right, btn_start } = nodes
    this.list = nodes.list as List
    this.width = this.list.parent!.width
    btn_start.visible = false
    if (getIsAndroid()) btn_start.right = btn_right.right
    btn_left.on('click', this, () => this.step(-1))
    btn_right.on('click', this, () => this.step(1))
    btn_start.on('click', this, this.toStart)
    this.list.onRender((cell) => {
      for (const name of LINES) {
        const label = cell.childByName<Label>(name)
        if (label) label.wordWrap ? fitLines(label) : fitText(label)
      }
    })
    const { scroll } = this.list
    scroll.elasticDistance = EELASTICDISTANCE
    scroll.elasticTime = EELASTICBACKTIME
    scroll.on('rest', this, this.onMoveEnd)
  }

  /** Shows as many cards as there are records. */
  show(rows: object[]) {
    const { list } = this
    list.repeatX = Math.max(1, Math.min(IN_VIEW, rows.length))
    this.gather()
    list.array = rows
    list.visible = true
    this.nodes.btn_left.visible = this.nodes.btn_right.visible = this.turns
    this.limit()
  }

  toStart() {
    this.to(0, ETIME_CARD)
  }

  /** Few cards stand in the middle. */
  protected gather() {
    this.list.width = Math.min(this.width, this.list.repeatX * this.list.pitch)
  }

  /** Whether there are buttons to turn the row: children draw it on Android, and a whole one needs none. */
  protected get turns(): boolean {
    return !getIsAndroid() && this.reach > 0
  }

  /** How many cards can be scrolled out of sight. */
  protected get reach(): number {
    const { length, repeatX, pitch } = this.list
    // Where fewer fit, the last one comes whole into view only so.
    const isCut = length >= IN_VIEW && IN_VIEW * pitch > this.width
    return Math.max(length, repeatX) - repeatX + (isCut ? 1 : 0)
  }

  /** It has come to rest, at its beginning or elsewhere. */
  protected setBtnStartVisible(isAway: boolean) {
    this.nodes.btn_start.visible = isAway
  }

  private step(by: 1 | -1) {
    const { startIndex } = this.list
    if (startIndex !== (by < 0 ? 0 : this.reach)) this.to(startIndex + by, ETIME_CARD)
  }

  private to(index: number, ms: number) {
    this.list.tweenTo(index, ms, () => {
      this.setBtnStartVisible(this.list.startIndex > 0)
      this.limit()
    })
  }

  /** The finger has left the row. */
  private onMoveEnd() {
    const { scroll, pitch } = this.list
    this.to(Math.round(scroll.value / pitch), ETIME_RESET)
  }

  private limit() {
    const { length, pitch, scroll } = this.list
    if (length) scroll.max = this.reach * pitch
  }
}
