import { opens } from '../../../core/layout/opens'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { CALCULATION, GAMES, MATCH, part, resolution, windowOf } from './files'

const { LAYER_2, STATIC_TOP } = E_UI_TYPE

const model = 'mini_game.arena'

/** Calculation. */
export const arena = {
  /** A match; takes its level. */
  calculate: opens<number>({
    model,
    type: LAYER_2,
    resolution,
    playTrans: true,
    atlas: [GAMES, CALCULATION, MATCH],
    image: ['bg_heiban', 'cz_bg', 'db_bg', 'kz_bg'].map((name) => `game_res/game_calculate/pages/jsdr_${name}.jpg`),
  }),
  /** The companion beside the questions; takes the level. */
  spirit_tip: opens<number>({
    ...part,
    model,
    type: STATIC_TOP,
    resolution,
    atlas: [MATCH],
    image: ['', '2'].map((n) => `game_res/game_calculate/spine/qingli_calculation${n}.png`),
  }),
  jumplevel_win: opens({ ...part, model, type: STATIC_TOP, resolution, atlas: [CALCULATION] }),
}

/** A question, whose page is named after its level and number: gameMode3_1. */
export const question = opens({
  ...windowOf('arena.gameMode', CALCULATION, 'game_res/key_board/bigblue.atlas', 'game_res/key_board/blue.atlas'),
  ...part,
  comesByItself: true,
  resolution: undefined,
})
