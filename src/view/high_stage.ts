import { getIsOther } from '../core/tools/device'
import { stage } from '../engine/stage'

/** Wide pages are laid out for the lowest phones. A stage of so many rows has room for larger cards. */
const HIGH = 1070

/** How much larger cards are on this stage. */
export const cardScale = () => (getIsOther() && stage.height >= HIGH ? 4 / 3 : 1)

/** How much larger a pad shows what would stand small on its high page. */
export const padScale = () => (getIsOther() ? 1 : 1.3)
