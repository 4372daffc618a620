export interface RankEntry {
  user?: { name?: string | null; avatar?: string | null } | null
  rank: number
  credit: number
}

export interface MyRank {
  name: string
  rank: number
  credit: number
  /** Best time, in ms. */
  leastTime?: number
  playCount?: number
}

/** A week's ranking of a game. */
export interface RankAnswer {
  top?: RankEntry[] | null
  nearby?: RankEntry[] | null
  my?: MyRank | null
  total?: number
}

interface Row {
  user: { name: string; head: string }
  rank: number | string
  score: number | string
}

/** A ranking with faces: the first ones, those around the child, and the child itself. */
export interface OldRankList {
  threeTop: Row[]
  downList: Row[]
  mySelf: { pkCount?: number; fastestTime?: number; score: number; rank: number; isTop: true } | undefined
  total: number | undefined
}

export function oldRankList({ top, nearby, my, total }: RankAnswer): OldRankList {
  // Who has no rank gets an empty list.
  const me = my && !Array.isArray(my) ? my : undefined
  return {
    threeTop: (top ?? []).map((entry) => ({ user: faceOf(entry, '-'), rank: entry.rank, score: entry.credit })),
    downList: (nearby ?? []).map((entry) => ({
      user: faceOf(entry, '----'),
      rank: entry.rank || '----',
      score: entry.credit || '----',
    })),
    mySelf: me && {
      pkCount: me.playCount,
      fastestTime: me.leastTime,
      score: me.credit,
      rank: me.rank,
      isTop: true,
    },
    total,
  }
}

const faceOf = ({ user }: RankEntry, nothing: string) => ({
  name: user?.name || nothing,
  head: user?.avatar || nothing,
})
