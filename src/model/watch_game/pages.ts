import { E_RESOLUTION_TYPE, E_UI_TYPE, type ParamReqOpenUI } from '../../terrok/ui/open_request'
import { gamePage } from '../game/openers/pages'
import { getImg } from './images'

/** What opens the page of a watch game, from 1 to 20. Its host lies above it, and so do windows that came before it. */
export const watchGame = (game: number): ParamReqOpenUI => {
  const { model, atlas } = gamePage('game_main')
  const image = getImg(game)
  const { TIPS } = E_UI_TYPE
  const page = { model, page: `game_${game}`, type: TIPS, zOrder: -1, resolution: E_RESOLUTION_TYPE.RATIO_PAD, atlas }
  return image ? { ...page, image } : page
}
