import { E_RESOLUTION_TYPE, E_UI_TYPE } from '../../../terrok/ui/open_request'

/** Atlases that many games share. */
export const GAMES = 'game_res/game_public/page.atlas'
export const MAIN = 'pages/main_ui/assets.atlas'
export const ARENA = 'game_res/start_pk/page.atlas'
export const MATCH = 'game_res/start_pk/startimg.atlas'
export const CALCULATION = 'game_res/game_calculate/pages.atlas'

/** Five pictures of one name. */
export const five = (path: string) => [1, 2, 3, 4, 5].map((n) => `${path}${n}.png`)

/** The playground looks on all screens as it does on pads, unless a page says otherwise. */
export const resolution = E_RESOLUTION_TYPE.RATIO_PAD

/** Belongs to a match, and doesn't come back without it. */
export const part = { isPart: true }
/** Whoever asks it waits for the answer: it doesn't come back after a restart, and is asked anew. */
export const question = { isQuestion: true }
/** Comes at the end of something, or when there is news: no tap has asked for it. */
export const news = { comesByItself: true }

/** A window of a room. */
export const windowOf = (room: string, ...atlas: string[]) => ({
  model: `mini_game.${room}`,
  type: E_UI_TYPE.TIPS,
  resolution,
  atlas: [GAMES, ...atlas],
})
