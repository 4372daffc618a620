import type { Node } from '../../../engine/node'
import type { Image } from '../../../engine/nodes/image'
import type { Label } from '../../../engine/nodes/label'

const row = (colour: string) => `pages/main_ui/assets/row_${colour}.png`
const dot = (name: string) => `pages/main_ui/live/${name}.png`

/** How a line looks that is chosen, that can be, and that can't. */
const LOOKS = {
  chosen: { bg: row('green'), dot: dot('dot_on'), color: '#189479' },
  free: { bg: row('white'), dot: dot('dot'), color: '#36515B' },
  shut: { bg: row('white'), dot: '', color: '#A8B4BA' },
} as const

/** Draws a line of a choice in its state. */
export function drawChoice(cell: Node, look: keyof typeof LOOKS) {
  const { bg, dot: skin, color } = LOOKS[look]
  cell.childByName<Image>('imgBg')!.skin = bg
  cell.childByName<Image>('imgLeftCirel')!.skin = skin
  for (const name of ['labDate', 'labDateTwo']) {
    const words = cell.childByName<Label>(name)
    if (words) words.color = color
  }
}
