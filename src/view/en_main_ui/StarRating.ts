import type { Node } from '../../engine/node'
import type { Label } from '../../engine/nodes/label'
import { placesFor } from '../../model/en_main_ui/opinion'
import { box_aprise } from './box_aprise'

const [BAD, GOOD] = ['#FF7575', '#5DCE1E']
/** What each number of stars means. */
const mArrByStrTag = [
  ['非常不满意', BAD],
  ['不满意', BAD],
  ['一般', BAD],
  ['满意', GOOD],
  ['非常满意', GOOD],
] as const

/** Five stars to tap, what they mean, and tags that go with them. */
export class StarRating {
  /** 0 before anything was tapped. */
  count = 0
  private tags: box_aprise[] = []

  constructor(
    private readonly stars: Node,
    private readonly word: Label,
    private readonly grid: Node,
  ) {}

  /** From now on the stars can be tapped; some may have been before, with their tags. `rated` is told of each change. */
  open(tagsFor: (stars: number) => string[], rated: (before: number) => void, count = 0, chosen: string[] = []) {
    const rate = (stars: number) => {
      const before = this.count
      if (stars === before) return
      this.show(stars)
      this.fill(tagsFor(stars))
      rated(before)
    }
    this.stars.mouseEnabled = true
    for (const [i, star] of this.stars.children.entries()) star.on('click', this, () => rate(i + 1))
    rate(count)
    for (const tag of this.tags) if (chosen.includes(tag.text)) tag.choose(true)
  }

  get chosen(): string[] {
    return this.tags.filter(({ isChosen }) => isChosen).map(({ text }) => text)
  }

  private show(count: number) {
    this.count = count
    for (const [i, star] of this.stars.children.entries()) star.alpha = i < count ? 1 : 0
    const [text, color] = mArrByStrTag[count - 1]
    Object.assign(this.word, { text, color, visible: true })
  }

  /** What was chosen before goes. */
  private fill(texts: string[]) {
    for (const tag of this.tags) tag.destroy()
    this.tags = texts.map((text) => {
      const tag = this.grid.addChild(new box_aprise())
      tag.applyMyBoxByStr(text)
      return tag
    })
    const widths = this.tags.map(({ width }) => width)
    const places = placesFor(widths, this.grid.width)
    // A long second row is drawn smaller rather than cut off.
    const share = Math.min(1, this.grid.width / Math.max(...places.map(({ x }, i) => x + widths[i])))
    for (const [i, { x, y }] of places.entries()) {
      this.tags[i].pos(x * share, y)
      this.tags[i].scale(share)
    }
  }
}
