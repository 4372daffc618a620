import { QoKey } from '../../component/script/QoKey'
import { layout } from '../../core/layout/layout'
import { box, button, image, view } from '../../core/layout/makers'
import { Page } from '../../core/layout/page'
import type { Tree } from '../../core/layout/tree'

const BLUE = 'game_res/key_board/blue/'
const BIG_BLUE = 'game_res/key_board/bigblue/'

/** Names of the signs' pictures; a digit's is the digit. */
const SIGNS: Record<string, string> = {
  '>': 'dayu',
  '<': 'xiaoyu',
  '=': 'dengyu',
  '+': 'jia',
  '-': 'jian',
  x: 'cheng',
  '/': 'chu',
}

const small = { skin: `${BLUE}kuang1.png`, width: 185, height: 73, sizeGrid: '20,20,20,20' }
const large = { skin: `${BLUE}kuang2.png`, width: 351, height: 120, sizeGrid: '30,30,30,30' }

/** Digits in two rows. */
export const KeyBoard1UI = keyboard(
  large,
  { x: 1, width: 351, height: 120 },
  ...row('01234', 35),
  ...row('56789', 85),
  key('del', 321, 60, `${BLUE}ruber3.png`),
)

/** Comparisons. */
export const KeyBoard2UI = keyboard(small, { width: 186, height: 74 }, ...row('><=', 36, 54))

/** Plus and minus. */
export const KeyBoard3UI = keyboard(small, { width: 186, height: 74 }, ...row('+-=', 36, 54))

/** Times and divided by. */
export const KeyBoard4UI = keyboard(
  { skin: `${BIG_BLUE}kuang2.png`, width: 180, height: 65 },
  { width: 180, height: 65 },
  ...['x', '/', '='].map((output, i) =>
    key(output, 36 + i * 54, 31, `${BIG_BLUE}btn1.png`, glyph(`${BIG_BLUE}${SIGNS[output]}2.png`)),
  ),
)

/** Digits in one row, for cells with little room above and below. */
export const KeyBoard5UI = keyboard(
  { ...large, width: 668, height: 73 },
  { width: 668, height: 73 },
  ...row('0123456789', 36),
  key('del', 629, 36, `${BLUE}ruber1.png`),
)

/** Digits as a block, for cells at the side of the screen; it can also empty a cell at once. */
export const KeyBoard6UI = keyboard(
  { ...large, width: 196, height: 220 },
  { width: 196, height: 220 },
  ...row('123', 35),
  ...row('456', 85),
  ...row('789', 135),
  key('clear', 39, 185, `${BLUE}clear1.png`),
  white('0', 98, 185),
  key('del', 157, 185, `${BLUE}ruber1.png`),
)

/** The four operations. */
export const KeyBoard7UI = keyboard({ ...small, width: 255 }, { width: 255, height: 73 }, ...row('+-x/', 36))

/** Drawn twice as large as it is told here. Only its frame and keys take taps, not the screen around them. */
function keyboard(
  frame: { skin: string; sizeGrid?: string; width: number; height: number },
  keysBox: { x?: number; width: number; height: number },
  ...keys: Tree[]
) {
  return Page(
    layout(() =>
      view(
        { width: 1920, height: 1080, scaleX: 2, scaleY: 2, mouseThrough: true },
        image({ ...frame, mouseEnabled: true }),
        box({ name: 'keysBox', ...keysBox }, ...keys),
      ),
    ),
  )
}

function row(outputs: string, y: number, pitch = 58.75): Tree[] {
  return [...outputs].map((output, i) => white(output, Math.round(39 + i * pitch), y))
}

function white(output: string, x: number, y: number): Tree {
  return key(output, x, y, `${BLUE}btn1.png`, glyph(`${BLUE}${SIGNS[output] ?? output}.png`))
}

function key(output: string, x: number, y: number, skin: string, ...glyph: Tree[]): Tree {
  return button({ runtime: QoKey, output, skin, x, y, scaleX: 0.5, scaleY: 0.5 }, ...glyph)
}

function glyph(skin: string): Tree {
  return image({ skin, centerX: 0, centerY: 0 })
}
