import { FONT, INK } from '../../../component/look/words'

export const art = (name: string) => `game_res/achievement/page/${name}.png`

/** Dark words of a size. */
export const said = (fontSize: number, color = INK) => ({ font: FONT, fontSize, color }) as const
