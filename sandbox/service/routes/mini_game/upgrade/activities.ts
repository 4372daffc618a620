import { activiytArrayIndex, activiytCode } from '../../../../../src/common/playground/arena'
import { type Child, isNew, kept } from '../../../family'
import { type Ask, ok, refuse, routes } from '../../../route'
import { period } from '../../../state/mini_game/period'

const FIRST_GRADE = 4

/** The challenge is for those who will start school; the older ones have the tournament. */
const isSmall = ({ record }: Child) => record.attendClass < FIRST_GRADE

/** What the last challenge has won; it waits until it is taken. */
const prize = kept('prize', (child) => ({
  id: 501,
  status: isSmall(child) && !isNew(child) ? 0 : 1,
  star: 30,
  credit: 13_200,
}))

export default routes({
  'app/notice/getPkGameActivityList': ({ child }) => {
    const { UPGRADE, SODUKU_KING } = activiytArrayIndex
    return ok([{ code: activiytCode[isSmall(child) ? UPGRADE : SODUKU_KING], ...period() }])
  },
  'app/UpgradePrimarySchool/checkReward': ({ child }) => ok(prize(child)),
  'app/UpgradePrimarySchool/takeReward': ({ child, body }: Ask<{ user_reward_id: number }>) => {
    const reward = prize(child)
    if (reward.status || body.user_reward_id !== reward.id) return refuse(14310, '奖励已经领过啦')
    reward.status = 1
    child.stars += reward.star
    return ok()
  },
})
