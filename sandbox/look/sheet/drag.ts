/*
 * Shows two DragViews, each with its cells, its pieces and buttons to reset and to check it. In
 * the first the pieces start below the cells, in the second they already lie in them and have to
 * be sorted. A cell names the piece that belongs to it, and the page asks a board for its result
 * only when its answer button is tapped.
 */
import { DragObj } from '../../../src/component/script/DragObj'
import { DragView } from '../../../src/component/script/DragView'
import { DropObj } from '../../../src/component/script/DropObj'
import { layout } from '../../../src/core/layout/layout'
import { box, button, image, label, view } from '../../../src/core/layout/makers'
import { Page } from '../../../src/core/layout/page'

/** Who eats what; the food lies about in another order. */
const meals = [
  { animal: 'rabbit', right: 'drag1' },
  { animal: 'monkey', right: 'drag3' },
  { animal: 'cat', right: 'drag0' },
  { animal: 'dog', right: 'drag2' },
]
/**
 * The order matters, because `drag0` means the first piece: the cat's drag0 is the fish, the
 * rabbit's drag1 the carrot. Moving a food means changing `meals` too.
 */
const foods = ['fish', 'carrot', 'bone', 'banana']

const cell = (x: number, y: number, rightDragObjName: string) =>
  box({ runtime: DropObj, x, y, width: 140, height: 140, rightDragObjName }, image({ skin: 'sheet/cell.png' }))

const piece = (x: number, y: number, skin: string) =>
  box(
    {
      runtime: DragObj,
      x,
      y,
      width: 120,
      height: 120,
      canSelect: true,
      filterColor: '#FF9A3C',
      soundPath: 'game_res/start_pk/bgsound/catch.wav',
    },
    image({ skin, width: 120, height: 120 }),
  )

const words = { skin: 'sheet/btn_orange.png', labelSize: 36, labelColors: '#FFFFFF', width: 180, height: 80 }
const caption = (text: string, y: number) => label({ text, y, fontSize: 24, color: '#80888D' })

/**
 * The second board is solved when the digits rise from left to right. Its tiles 3, 1, 5, 2, 4 are
 * drag0 to drag4, so the cells want drag1, drag3, drag0, drag4 and drag2, which are 1, 2, 3, 4 and
 * 5. A change to either list needs the matching change in the other.
 */
const boards = layout(() =>
  view(
    { width: 1840, height: 850 },
    ...meals.map(({ animal }, i) => image({ skin: `sheet/${animal}.png`, x: 20 + i * 210, y: 0 })),
    box(
      { var: 'meals', runtime: DragView, changePos: true, width: 860, height: 560 },
      box({ name: 'box_drop' }, ...meals.map(({ right }, i) => cell(80 + i * 210, 210, right))),
      box({ name: 'box_drag' }, ...foods.map((food, i) => piece(80 + i * 210, 420, `sheet/${food}.png`))),
    ),
    caption('changePos: a piece in the way changes places; one that falls beside goes home', 520),
    button({ var: 'btnReset1', label: '重来', x: 0, y: 600, ...words }),
    button({ var: 'btnAnswer1', label: '好了', x: 210, y: 600, ...words }),
    image({ var: 'verdict1', x: 420, y: 604 }),
    box(
      { x: 960 },
      box(
        { var: 'row', runtime: DragView, changePos: true, bDragChange: true, width: 860, height: 560 },
        box({ name: 'box_drop' }, ...[0, 1, 2, 3, 4].map((i) => cell(80 + i * 170, 210, `drag${[1, 3, 0, 4, 2][i]}`))),
        box(
          { name: 'box_drag' },
          ...[3, 1, 5, 2, 4].map((digit, i) => piece(80 + i * 170, 210, `sheet/tile_${digit}.png`)),
        ),
      ),
      caption('bDragChange: what falls beside goes back to its cell', 520),
      button({ var: 'btnReset2', label: '重来', x: 0, y: 600, ...words }),
      button({ var: 'btnAnswer2', label: '好了', x: 210, y: 600, ...words }),
      image({ var: 'verdict2', x: 420, y: 604 }),
    ),
  ),
)

class Boards extends Page(boards) {
  constructor() {
    super()
    this.btnReset1.on('click', this, () => this.meals.resetAllDrag())
    this.btnReset2.on('click', this, () => this.row.resetAllDrag())
    this.btnAnswer1.on('click', this, () => (this.verdict1.skin = verdict(this.meals)))
    this.btnAnswer2.on('click', this, () => (this.verdict2.skin = verdict(this.row)))
  }
}

/**
 * Called only from the click handlers, long after the module has loaded, so it may stand below the
 * class.
 */
const verdict = (board: DragView) => (board.getAnwser() ? 'sheet/right.png' : 'sheet/wrong.png')

export const show = () => new Boards()
