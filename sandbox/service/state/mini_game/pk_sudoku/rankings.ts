import { E_PK_GAME_TYPE } from '../../../../../src/common/playground/arena'
import { type Child, type Family, kept } from '../../../family'

/** What a child has won in a game this week. */
interface Week {
  credit: number
  /** Best time, in ms. */
  leastTime: number
  playCount: number
}

const { COUNT, NEWSUDOKU, WATCH } = E_PK_GAME_TYPE

/** By game. The girl hasn't looked for anything yet this week. */
export const weeks = kept('weeks', ({ past }): Record<number, Week> => {
  if (past === 'nothing') return {}
  const played = { [COUNT]: week(260, 95_500, 3), [NEWSUDOKU]: week(410, 75_500, 4) }
  return past === 'years' ? { ...played, [COUNT]: week(2180, 61_000, 21), [WATCH]: week(640, 48_000, 7) } : played
})

const week = (credit: number, leastTime: number, playCount: number): Week => ({ credit, leastTime, playCount })

/** Children who play every week. */
const others = [
  '糖糖',
  '小宇',
  '朵朵',
  '安安',
  '阳阳',
  '果果',
  '小米粒',
  '图图',
  '可可',
  '浩浩',
  '豆豆',
  '妮妮',
  '航航',
].concat(['爱吃西瓜的小熊猫', '萌萌', '小石头', '西西', '乐乐妈妈的宝贝', '嘟嘟', '毛毛', '悠悠', '轩轩', '小鱼儿'])

/** Each game has other masters. */
const playersOf = (game: number) =>
  others.map((_, i) => ({ name: others[(i + game * 7) % others.length], credit: 2400 - i * 97 }))

/** So many stand at the top, and so many around the child. */
const TOP = 10
const AROUND = 3

/** Notes a match for this week's ranking. */
export function addCredit(child: Child, game: number, credit: number, ms: number) {
  const all = weeks(child)
  const { credit: before = 0, leastTime = 0, playCount = 0 } = all[game] ?? {}
  const best = ms && leastTime ? Math.min(ms, leastTime) : ms || leastTime
  all[game] = week(before + credit, best, playCount + 1)
}

/** A game's ranking as a child sees it; who hasn't played isn't in it. */
export function rankingOf(child: Child, family: Family, game: number) {
  const ours = family.children.flatMap((one) => {
    const mine = weeks(one)[game]
    return mine ? { name: one.record.name, credit: mine.credit, child: one } : []
  })
  const all = [...playersOf(game).map((other) => ({ ...other, child: undefined })), ...ours]
    .sort((a, b) => b.credit - a.credit)
    .map((entry, i) => ({ ...entry, rank: i + 1 }))
  const me = all.find((entry) => entry.child === child)
  const isNear = ({ rank }: { rank: number }) => rank > TOP && !!me && Math.abs(rank - me.rank) <= AROUND
  const shown = (list: typeof all) => list.map(({ name, rank, credit }) => ({ user: { name }, rank, credit }))
  return {
    top: shown(all.slice(0, TOP)),
    nearby: shown(all.filter(isNear)),
    my: me && { name: me.name, rank: me.rank, ...weeks(child)[game] },
    total: all.length,
  }
}
