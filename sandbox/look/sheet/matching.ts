/*
 * Shows a matching question: four animals in an upper row, four foods in a lower one, in a box run
 * by the matching component. The layout builds the tree and names some nodes with `var`; the page
 * class then finds those nodes on itself and connects them. Events of the box go to a log, and the
 * buttons reset it or ask it for a verdict.
 */
import { matching_game } from '../../../src/component/script/matching_game'
import { matching_item } from '../../../src/component/script/matching_item'
import { layout } from '../../../src/core/layout/layout'
import { box, button, image, label, view } from '../../../src/core/layout/makers'
import { Page } from '../../../src/core/layout/page'

/** Each animal and its food; below, the food stands in another order. */
const pairs = ['rabbit item5', 'monkey item7', 'cat item4', 'dog item6'].map((pair) => pair.split(' '))
/**
 * The numbers in `pairs` count the box's children from 0, animals first: item4 is the fish, item5
 * the carrot. Reorder this list and `pairs` has to follow.
 */
const foods = ['fish', 'carrot', 'bone', 'banana']

/**
 * `3 - camp` names the opposite row: 1 gives 2, and 2 gives 1. Only animals get `rightItemNames`.
 */
const item = (camp: number, skin: string, i: number, rightItemNames = '') =>
  box(
    {
      runtime: matching_item,
      camp,
      connectableCamps: `${3 - camp}`,
      rightItemNames,
      filterColor: '#FF9A3C',
      x: 60 + i * 320,
      y: camp === 1 ? 40 : 440,
      width: 160,
      height: 160,
    },
    image({ skin: 'sheet/plate.png', sizeGrid: '56,56,56,56', width: 160, height: 160 }),
    image({ skin, width: 100, height: 100, centerX: 0, centerY: -4 }),
  )

const words = { skin: 'sheet/btn_orange.png', labelSize: 36, labelColors: '#FFFFFF', width: 180, height: 80 }

const question = layout(() =>
  view(
    { width: 1840, height: 850 },
    box(
      {
        var: 'meals',
        runtime: matching_game,
        direction: 1,
        lineSkin: 'game_res/game_calculate/pages/jsdr_line_xian.png',
        width: 1240,
        height: 640,
      },
      ...pairs.map(([animal, right], i) => item(1, `sheet/${animal}.png`, i, right)),
      ...foods.map((food, i) => item(2, `sheet/${food}.png`, i)),
    ),
    label({
      text: 'Tap one and then the other, or go from one to the other; a tap on a line takes it away',
      y: 660,
      fontSize: 24,
      color: '#80888D',
    }),
    button({ var: 'btnReset', label: '重来', x: 1340, y: 40, ...words }),
    button({ var: 'btnAnswer', label: '好了', x: 1340, y: 160, ...words }),
    image({ var: 'verdict', x: 1550, y: 164 }),
    label({ var: 'heard', x: 1340, y: 300, fontSize: 30, color: '#EF713A' }),
  ),
)

class Question extends Page(question) {
  constructor() {
    super()
    const { meals, heard } = this
    // The newest event stands on top, and the split keeps six lines, so a seventh pushes out the
    // oldest.
    for (const event of ['line', 'right', 'allright', 'wrong'])
      meals.on(event, this, () => (heard.text = `${event}\n${heard.text}`.split('\n', 6).join('\n')))
    this.btnReset.on('click', this, () => meals.reset())
    // Asks at the moment of the tap; the picture doesn't follow lines drawn later.
    this.btnAnswer.on('click', this, () => {
      this.verdict.skin = meals.allRight ? 'sheet/right.png' : 'sheet/wrong.png'
    })
  }
}

export const show = () => new Question()
