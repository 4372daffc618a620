import { opens } from '../../../core/layout/opens'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { ARENA, GAMES, part, windowOf } from './files'

const { LAYER_3, STATIC_TOP } = E_UI_TYPE

const games = { ...windowOf('watch_game'), atlas: ['watch_game/page.atlas', GAMES] }

export const watch_game = {
  difficult_select: opens({
    ...games,
    type: LAYER_3,
    atlas: ['watch_game/main.atlas', GAMES, ARENA],
    image: ['watch_game/main/bg.jpg', 'watch_game/spine/xh.png'],
  }),
  /** A play, above the page with its topics; takes its level. */
  game_main: opens<number>({ ...part, ...games, type: STATIC_TOP, playTrans: true }),
}

/** The topics of a game, whose page is named after its number. Its host lies above it, and so do earlier windows. */
export const watchGamePage = opens({ ...games, zOrder: -1 })
