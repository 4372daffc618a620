import { getIsAndroid, getIsOther } from '../../core/tools/device'
import { warn } from '../../core/tools/log'
import type { Node } from '../../engine/node'
import type { Label } from '../../engine/nodes/label'
import type { List, ListCell, ListRow } from '../../engine/nodes/list'
import { tween } from '../../engine/tween'
import { tellFailed } from '../../model/answers'
import type { Evaluation } from '../../model/check_and_evaluate/evaluations'
import { fitLines } from '../fit_text'

/** What a list page gives for its cards. */
interface Cards<Item, F> {
  list: List<F>
  /** Shown in place of cards if there are none. */
  empty: Node
  /** The arrows for a mouse. */
  arrows?: Node
  row(item: Item, index: number): ListRow<F>
  /** Labels whose text may be long. */
  long?: readonly (keyof F & string)[]
  /** The names of all buttons on a card. */
  all: readonly (keyof F & string)[]
  /** Those that this item shows, with what they do. */
  buttons(item: Item): Partial<Record<keyof F & string, () => void>>
}

const STEP = 1111
/** Beside the first and the last card of a long strip. */
const EDGE = 30

/** What a card of an evaluation that finds a child's grade shows. */
export const gradeRow = ({ testImgUrl, name, isRecommend }: Evaluation) => ({
  _imgBg: testImgUrl,
  present: name,
  imgNormal: { visible: isRecommend === 1 },
})

/** The strip of evaluations that all lists of the assessment centre share. */
export class EvaluationCards<Item, F> {
  private items: readonly Item[] = []

  constructor(private readonly of: Cards<Item, F>) {
    of.list.onRender((cell, index) => this.draw(cell, index))
    if (of.arrows) this.wire(of.arrows)
  }

  get shown(): readonly Item[] {
    return this.items
  }

  show(items: readonly Item[]) {
    this.items = items
    const { list, empty, row } = this.of
    list.array = items.map(row)
    this.place()
    list.visible = items.length > 0
    empty.visible = !items.length
    this.showArrows(items.length > 0)
  }

  /** The list could not be had: what stood there was another one. */
  fail(error: Error) {
    warn(`接口异常a${error.message}`)
    tellFailed(error)
    this.show([])
  }

  /** For a page that keeps its cards while another list loads. */
  showArrows(isShown: boolean) {
    if (this.of.arrows) this.of.arrows.visible = isShown && !!getIsOther() && !getIsAndroid()
  }

  /** Few cards stand in the middle; of more, a part of the next one is seen at the edge. */
  private place() {
    const { scroll, width, length, pitch, spaceX } = this.of.list
    const { value } = scroll
    const all = length * pitch - spaceX
    const beside = Math.max(EDGE, (width - all) / 2)
    scroll.min = -beside
    scroll.max = all + beside - width
    if (value <= 0) scroll.value = -beside
  }

  private draw(cell: ListCell<F>, index: number) {
    const item = this.items[index]
    if (item === undefined) return
    for (const name of this.of.long ?? []) fitLines(cell[name] as Label)
    const shown = this.of.buttons(item)
    for (const name of this.of.all) {
      const button = cell[name] as Node
      button.visible = name in shown
      button.on('click', this, this.tapped, [index, name])
    }
  }

  private tapped(index: number, name: keyof F & string) {
    const item = this.items[index]
    if (item !== undefined) this.of.buttons(item)[name]?.()
  }

  private wire(arrows: Node) {
    const to = (value: number, ms: number) => {
      const { scroll } = this.of.list
      scroll.stop()
      tween(scroll, { value: Math.max(scroll.min, Math.min(value, scroll.max)) }, ms)
    }
    const moves = [
      () => to(this.of.list.scroll.min, 350),
      () => to(this.of.list.scroll.value - STEP, 280),
      () => to(this.of.list.scroll.value + STEP, 280),
    ]
    arrows.children.forEach((arrow, i) => {
      arrow.on('click', this, moves[i])
      arrow.on('over', this, () => (arrow.alpha = 1))
      arrow.on('out', this, () => (arrow.alpha = 0.66))
    })
  }
}
