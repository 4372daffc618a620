/*
 * Builds a pop-up with the game's name, a star with the number won, a line for the rank and one
 * button to take the stars.
 */
import { pressable } from '../../../component/look/pressable'
import { layout } from '../../../core/layout/layout'
import { fontClip, image } from '../../../core/layout/makers'
import { popUp, said } from '../common_win/parts'

const art = (name: string) => `game_res/start_pk/startimg/${name}.png`

/** Stars for last week's place in a game. */
export const week_reward = layout({
  // imgRank and wei share one place, as 350 + 70 and 370 + 50 are both 420. imgRank starts empty
  // and wei starts visible, so wei must be hidden when a rank is written.
  pad: () =>
    popUp(
      { width: 1040, height: 700, centerY: 80, peeks: 'fox' },
      said('gameName', '', { width: 900, height: 90, fontSize: 60, centerY: -248 }),
      image({ skin: art('week_star'), x: 270, y: 150, width: 220, height: 220 }),
      fontClip({
        var: 'fcScore',
        skin: art('week_digits'),
        sheet: '0123456789',
        x: 510,
        y: 185,
        width: 420,
        height: 150,
      }),
      said('imgRank', '', { width: 700, height: 100, fontSize: 56, centerY: 70 }),
      image({ var: 'wei', skin: art('week_none'), centerX: 0, y: 370, width: 640, height: 100 }),
      pressable('btnSure', '收下星星', { colour: 'orange', width: 480, height: 180, centerX: 0, y: 570 }),
    ),
})
