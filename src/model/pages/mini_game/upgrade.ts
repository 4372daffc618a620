import { opens } from '../../../core/layout/opens'
import type { MyRank } from '../../mini_game/pk_sudoku/rankings'
import type { ChallengeInfo, ChallengeLevel } from '../../mini_game/upgrade/Challenge'
import { GAMES, windowOf } from './files'

const page = windowOf('upgrade', 'game_res/upgrade/page.atlas')
const STARS = ['game_res/upgrade/spine/xing.png']

/** The challenge for those who will start school. */
export const challenge = {
  upgrade_judge: opens(page),
  upgrade_apply: opens<ChallengeInfo>(page),
  upgrade_url: opens<{ imgUrl?: string }>({ ...page, atlas: [GAMES] }),
  /** Takes the address of the rules' picture. */
  upgrade_rule: opens<string | undefined>(page),
  /** Takes a `tipState`. */
  upgrade_showtip: opens<number>(page),
  upgrade_map: opens({ ...page, image: STARS }),
  upgrade_answer_daily: opens<{ mapData?: ChallengeLevel }>(page),
  upgrade_list: opens(page),
  upgrade_reward: opens<{ my?: Partial<MyRank> | null }>(page),
  /** Takes a level whose credit waits. */
  upgrade_draw: opens<ChallengeLevel>({ ...page, image: STARS }),
}
