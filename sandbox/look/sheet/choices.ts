/*
 * Shows how SelectBox and SelectableObj behave in three settings: a row of tabs, a set of stars
 * with a right answer, and one star outside any SelectBox. The choosing is left to these runtimes;
 * the page itself only asks the set for its verdict.
 */
import { SelectableObj } from '../../../src/component/script/SelectableObj'
import { SelectBox } from '../../../src/component/script/SelectBox'
import { layout } from '../../../src/core/layout/layout'
import { box, image, label, view } from '../../../src/core/layout/makers'
import { Page } from '../../../src/core/layout/page'

const star = 'pages/home/icon_star.png'

/** Glows when it is chosen. */
const glowing = (i: number) =>
  box(
    { runtime: SelectableObj, x: 80 + i * 200, y: 80, width: 120, height: 120, filterColor: '#FF9A3C', filterBlur: 10 },
    image({ skin: star, left: 0, right: 0, top: 0, bottom: 0 }),
  )

/** Has a picture for each state, and stays chosen when it is tapped again. */
const tab = (words: string, i: number) =>
  box(
    { runtime: SelectableObj, x: 120 + i * 260, y: 50, width: 240, height: 100, isChange: false, isSelected: i === 0 },
    image({ name: 'fg', skin: 'sheet/plate.png', sizeGrid: '56,56,56,56', width: 240, height: 100 }),
    image({ name: 'bg', skin: 'sheet/tab_chosen.png', width: 240, height: 100 }),
    label({ text: words, fontSize: 36, centerX: 0, centerY: -4 }),
  )

const caption = (text: string, y: number) => label({ text, y, fontSize: 24, color: '#80888D' })

/**
 * The first tab starts as the chosen one. The answers count from 0, so among four stars `sel0` and
 * `sel3` are the first and the last.
 */
const choices = layout(() =>
  view(
    { width: 1840, height: 850 },
    box({ runtime: SelectBox, selCount: 1 }, ...['今天', '明天', '后天'].map(tab)),
    caption('one of three, always', 130),
    box({ var: 'pair', runtime: SelectBox, selCount: 2, answerStr: 'sel0,sel3', y: 230 }, ...[0, 1, 2, 3].map(glowing)),
    label({ var: 'verdict', x: 900, y: 280, fontSize: 40, color: '#2E8FE0', text: '→ right?' }),
    caption('two at most; the first and the last are right', 410),
    box({ y: 520 }, glowing(0)),
    caption('alone', 700),
  ),
)

class Choices extends Page(choices) {
  constructor() {
    super()
    // Judged only at a tap on the words, so an old verdict stays while the choice changes.
    this.verdict.on('click', this, () => (this.verdict.text = this.pair.judge() ? '→ right' : '→ wrong'))
  }
}

export const show = () => new Choices()
