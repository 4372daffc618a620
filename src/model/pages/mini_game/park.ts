import type { E_DAY } from '../../../common/playground/playground'
import { opens } from '../../../core/layout/opens'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { GAMES, resolution, windowOf } from './files'

const gift = windowOf('show_activity', 'game_res/show_activity/page.atlas')

/** The map, and the boards over it that have no room of their own. */
export const park = {
  /**
   * Takes the hour for which its pictures were brought, whether the child came from the home, the building to go to, and
   * whether its pet has just moved. What it shows is the true hour.
   */
  property: opens<[day?: E_DAY, bPlay?: boolean, name?: string | null, unused?: unknown, isMigrated?: boolean]>({
    model: 'mini_game',
    type: E_UI_TYPE.LAYER_1,
    resolution,
    playTrans: true,
    atlas: ['game_res/game_homepage/page.atlas', GAMES],
  }),
  notice: opens(windowOf('activity', 'game_res/activity.atlas')),
  pack_main: opens(windowOf('pack', 'game_res/game_pack/page.atlas', 'ql_sprite/public.atlas')),
  /** `isWinter` and `waitsOnly` are the child's choice: so the page comes back after a restart. */
  base_camp: opens<{ isWinter?: boolean; waitsOnly?: boolean }>({
    model: 'mini_game.review_class',
    type: E_UI_TYPE.LAYER_2,
    atlas: ['game_res/review_class/base_camp.atlas'],
    image: ['bg', 'bgpc', 'd1', 'd2', 'img_9', 'jz', 't1', 't2'].map(
      (name) => `game_res/review_class/base_camp/${name}.png`,
    ),
  }),
  student_upgrade: opens({ ...gift, image: ['game_res/show_activity/spine/lihe.png'] }),
  student_upgrade_draw: opens(gift),
  student_upgrade_tip: opens(gift),
}
