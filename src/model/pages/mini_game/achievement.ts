import { opens } from '../../../core/layout/opens'
import type { AchievementMessage } from '../../mini_game/achievement/achievement'
import type { StagePack } from '../../mini_game/achievement/medals'
import { five, news, windowOf } from './files'

const medals = windowOf('achievement', 'game_res/achievement/page.atlas')
const board = { ...medals, image: ['game_res/achievement/page/cjgc_pic_tkborar.png'] }
const WALL = 'game_res/achievement/page/img_bgn.jpg'

export const achievement = {
  achievement_main: opens<{ messageUpGrade?: boolean }>({
    ...medals,
    playTrans: true,
    image: [WALL, 'game_res/achievement/page/img_dz1.png', 'ql_sprite/spine/star.png'],
  }),
  /** New medals, one after the other; with `boo` a stage of the course has ended, and its gift follows. */
  achievement_tip: opens<{ achievementData?: AchievementMessage[]; boo?: boolean }>({ ...news, ...board }),
  achievement_reward: opens(board),
  achievement_user: opens(board),
  achievement_win: opens<{ id: number }>(board),
  achievement_help: opens({ ...medals, image: five('game_res/achievement/page/ac') }),
  /** What came at the end of a stage. */
  grade_mail: opens<{ message?: StagePack }>({ ...medals, image: [WALL] }),
}
