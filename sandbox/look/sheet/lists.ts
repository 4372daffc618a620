/*
 * Tries out scrolling with two lists and two panels. The lists draw their cells from arrays of
 * data, while the panels get real nodes as children. Taps are reported in a line of text, and two
 * labels scroll by a tween, one to a row and one back to the start.
 */
import { layout } from '../../../src/core/layout/layout'
import { box, image, label, list, panel, view } from '../../../src/core/layout/makers'
import { Page } from '../../../src/core/layout/page'
import { Node } from '../../../src/engine/node'
import { Image } from '../../../src/engine/nodes/image'
import { Label } from '../../../src/engine/nodes/label'
import { tween } from '../../../src/engine/tween'
import { make } from './exhibit'

const row = () =>
  box(
    { width: 420, height: 90 },
    image({ var: 'plate', skin: 'sheet/plate.png', sizeGrid: '56,56,56,56', width: 420, height: 84 }),
    image({ name: 'star', skin: 'pages/home/icon_star.png', x: 20, y: 12, width: 60, height: 60 }),
    label({ var: 'title', name: 'title', x: 100, y: 24, fontSize: 32, font: 'HuaKang' }),
  )

const lists = layout(() =>
  view(
    { width: 1840, height: 850 },
    list({ var: 'rows', x: 0, y: 0, width: 420, height: 640, spaceY: 8, vScrollBarSkin: '' }, row()),
    list({ var: 'cards', x: 480, y: 0, width: 1300, height: 300, spaceX: 20, hScrollBarSkin: '' }, row()),
    panel({ var: 'long', x: 1240, y: 340, width: 380, height: 300, vScrollBarSkin: 'sheet/track.png' }),
    panel({ var: 'shelf', x: 480, y: 340, width: 700, height: 300, hScrollBarSkin: '' }),
    label({ var: 'said', x: 1240, y: 700, fontSize: 30, color: '#80888D' }),
  ),
)

class Lists extends Page(lists) {
  constructor() {
    super()
    // The keys are the names of the nodes in a row: `title` sets its text, `star` takes
    // properties. Every second star is bright, beginning with row 2.
    this.rows.array = Array.from({ length: 244 }, (_, i) => ({
      title: `第 ${i + 1} 行`,
      star: { alpha: i % 2 ? 1 : 0.3 },
    }))
    this.rows.selectEnable = true
    // Sets the colour in both cases, because a cell that showed the chosen row may be drawn again
    // for another one.
    this.rows.onRender((cell, i) => (cell.title.color = i === this.rows.selectedIndex ? '#EF713A' : '#36515B'))
    this.rows.onSelect((i) => this.say(`selected ${i + 1}`))
    this.cards.array = Array.from({ length: 12 }, (_, i) => ({ title: `卡片 ${i + 1}` }))
    for (let i = 0; i < 8; i++) {
      const place = this.shelf.addChild(new Node())
      // The last of the eight ends at 7 * 320 + 300 = 2540, far beyond the panel's 700, so there
      // is something to scroll.
      place.x = i * 320
      place.addChild(make(Image, { skin: 'pages/home/bg_sky.png', width: 300, height: 280 }))
      place.on('click', this, () => this.say(`picture ${i + 1}`))
    }
    const poem = '床前明月光，\n疑是地上霜。\n举头望明月，\n低头思故乡。\n'.repeat(3)
    this.long.addChild(make(Label, { text: poem, fontSize: 40, font: 'HuaKang' }))
    const jump = this.addChild(make(Label, { text: '→ 第 100 行', x: 0, y: 690, fontSize: 40, color: '#2E8FE0' }))
    // Rows count from 0, so 99 is the row titled 100; the way there takes 600 ms.
    jump.on('click', this, () => this.rows.tweenTo(99, 600))
    const back = this.addChild(make(Label, { text: '← 图片 1', x: 480, y: 690, fontSize: 40, color: '#2E8FE0' }))
    back.on('click', this, () => tween(this.shelf.scroll, { value: 0 }, 300))
  }

  private say(text: string) {
    this.said.text = text
  }
}

export const show = () => new Lists()
