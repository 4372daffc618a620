import { FONT, INK } from '../../../component/look/words'

export const art = (name: string) => `game_res/upgrade/page/${name}.png`

/** Dark words of a size. */
export const said = (fontSize: number, color = INK) => ({ font: FONT, fontSize, color }) as const

/** The board of most of the challenge's pages. */
export const BOARD = { width: 1500, height: 920, skin: art('board') }
