import { getIsOther } from '../core/tools/device'
import { stage } from '../engine/stage'

/** Wide pages are laid out for long phones: of so many rows in all, a strip of cards has these. */
const CARDS = 600
const OTHERS = 280

/** How much larger a strip's cards are on this stage, where higher ones have rows to spare. */
export const cardScale = () => (getIsOther() ? Math.max(1, (stage.height - OTHERS) / CARDS) : 1)
