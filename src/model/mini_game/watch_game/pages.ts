import { requestOf } from '../../../core/layout/opens'
import { watchGamePage } from '../../pages/mini_game/watch_game'
import { getImg } from './images'

/** What opens the page of a watch game, from 1 to 20. Its host lies above it, and so do windows that came before it. */
export const watchGame = (game: number) => {
  const image = getImg(game)
  return requestOf(watchGamePage, `game_${game}`, undefined, image && { image })
}
