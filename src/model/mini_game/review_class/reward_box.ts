/** A thing won, and how many of it. */
export interface Prize {
  /** 2 are stars. */
  id: number
  count: number
}

/** What the playground tells about the box of a topic. */
export interface RewardInfo {
  userReward?: {
    id?: number
    /** 0: the child may still take what is in it. */
    status?: number
    rewards?: Prize[] | null
  } | null
  treasure?: { name?: string; treasureFileUrl?: string; combineFileUrl?: string } | null
}

/** A box as its page shows it. */
export interface RewardBox {
  /** -1 while the child has won none. */
  id: number
  baoIcon: string
  baoBg: string
  baoName: string
  /** The stars were taken. */
  ratioBoo: boolean
  /** Stars in it. */
  klsXing: number
  rewardArr: Prize[]
  /** The stars can be taken now. */
  isAward: boolean
}

const STARS = 2
/** Stars in a box that nothing is known of. */
const USUAL_STARS = 50

export const countStars = (rewards?: readonly Prize[] | null) => rewards?.find(({ id }) => id === STARS)?.count ?? 0

export function boxOf({ userReward, treasure }: RewardInfo): RewardBox {
  const rewards = userReward?.rewards
  return {
    id: userReward?.id || -1,
    baoIcon: treasure?.treasureFileUrl ?? '',
    baoBg: treasure?.combineFileUrl ?? '',
    baoName: treasure?.name ?? '探险家的黄金帽',
    ratioBoo: !!userReward?.status,
    klsXing: rewards ? countStars(rewards) : USUAL_STARS,
    rewardArr: rewards ?? [],
    isAward: userReward?.status === 0,
  }
}
