/*
 * Shows the seven patterns of QoBaseKeyboard with input cells to try them on. A cell and its
 * keyboard share a number, `camp`, and two cells may share one keyboard. The cells differ in the
 * side given by `arrowDirection` and in how many characters they hold.
 */
import { InputBox } from '../../../src/component/script/InputBox'
import { QoBaseKeyboard } from '../../../src/component/script/QoBaseKeyboard'
import { EDIR, QoInputImage } from '../../../src/component/script/QoInputImage'
import { layout } from '../../../src/core/layout/layout'
import { box, image, label, view } from '../../../src/core/layout/makers'
import { Page } from '../../../src/core/layout/page'

/**
 * `sheet` lists the characters in the order of the picture, so the two have to change together.
 */
const digits = { fontClipSkin: 'sheet/digits.png', sheet: '0123456789' }
const signs = { fontClipSkin: 'sheet/signs.png', sheet: '><=+-x/' }

/** A cell for each keyboard: its pattern, place, and side. */
const cells = [
  { camp: 1, words: '1: one digit', x: 100, y: 80, arrowDirection: EDIR.UP, ...digits },
  { camp: 1, words: '1: two digits', x: 400, y: 80, arrowDirection: EDIR.UP, place: 2, spaceX: -12, ...digits },
  { camp: 2, words: '2', x: 700, y: 80, arrowDirection: EDIR.UP, ...signs },
  { camp: 3, words: '3', x: 1000, y: 80, arrowDirection: EDIR.UP, ...signs },
  { camp: 4, words: '4', x: 1300, y: 80, arrowDirection: EDIR.UP, ...signs },
  { camp: 7, words: '7', x: 1600, y: 80, arrowDirection: EDIR.UP, ...signs },
  { camp: 5, words: '5: three digits', x: 920, y: 700, arrowDirection: EDIR.DOWN, place: 3, spaceX: -12, ...digits },
  { camp: 6, words: '6: three digits', x: 100, y: 600, arrowDirection: EDIR.LEFT, place: 3, spaceX: -12, ...digits },
  { camp: 6, words: '6: one digit', x: 1700, y: 600, arrowDirection: EDIR.RIGHT, ...digits },
]

/**
 * A cell is 104 wide and 40 more for each place: 184 for two, 224 for three, and 144 without
 * `place`, as for one. `words` is taken out for the caption, and the rest goes to the cell as its
 * properties. A new camp needs a keyboard of that pattern in the last line.
 */
const keyboards = layout(() =>
  view(
    { width: 1840, height: 850 },
    ...cells.map(({ words, x, y }) => label({ text: words, x: x - 70, y: y + 76, fontSize: 24, color: '#80888D' })),
    box(
      { var: 'cells', runtime: InputBox, width: 1840, height: 850 },
      ...cells.map(({ words, ...props }) =>
        image(
          {
            runtime: QoInputImage,
            width: 'place' in props ? props.place * 40 + 104 : 144,
            height: 144,
            filterColor: '#FF9A3C',
            ...props,
          },
          image({ skin: 'sheet/plate.png', sizeGrid: '56,56,56,56', left: 0, right: 0, top: 0, bottom: 0 }),
        ),
      ),
    ),
    ...[1, 2, 3, 4, 5, 6, 7].map((pattern) => box({ runtime: QoBaseKeyboard, pattern, camp: pattern })),
  ),
)

export const show = () => new (Page(keyboards))()
