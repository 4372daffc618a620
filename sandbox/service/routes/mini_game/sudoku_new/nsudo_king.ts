import { readFileSync } from 'node:fs'
import { gzSdCode, SUDO_KING_PLAY_PROTO } from '../../../../../src/common/playground/tournament'
import { type Child, type Family, kept } from '../../../family'
import { type Ask, ok, refuse, routes } from '../../../route'

const DAY = 24 * 60 * 60

interface Ended {
  stage: number
  credit: number
  /** Solved puzzles by kind, from 1. */
  kinds: number[]
}

interface Entry {
  applied: boolean
  plays: Ended[]
  /** Plays that were started, by number; those that have ended have their points. */
  started: Record<number, { stage: number; credit?: number }>
  next: number
}

/** The girl has played two stages; the boy hasn't signed up yet. */
const entry = kept('tournament', ({ past }): Entry => {
  const hasPlayed = past === 'months'
  const plays = [
    { stage: 1, credit: 312.4, kinds: [1, 2, 4, 4, 7, 9] },
    { stage: 2, credit: 186.5, kinds: [1, 2, 7] },
  ]
  return { applied: hasPlayed, plays: hasPlayed ? plays : [], started: {}, next: 1 }
})

const KINDS =
  '3x3数独 四宫数独 5x5数独 锯齿数独 杀手数独 项链数独 不等号数独 对角线数独 奇偶数独 六宫数独 九宫数独'.split(' ')

const pick = <T>(all: readonly T[]) => all[Math.floor(Math.random() * all.length)]

/** A bank's numbers, the easiest first. */
function numbersOf(bank: string): number[] {
  const rows: { uid: string; rank: string }[] = JSON.parse(readFileSync(`public/json/${bank}.json`, 'utf8'))
  return rows.sort((a, b) => Number(a.rank) - Number(b.rank)).map(({ uid }) => Number(uid))
}

/** Ten puzzles of all kinds, harder ones from stage to stage. */
function draw(stage: number): number[] {
  const banks = Object.values(SUDO_KING_PLAY_PROTO)
  return Array.from({ length: 10 }, (_, i) => {
    const numbers = numbersOf(banks[i % banks.length])
    return pick(numbers.slice(0, Math.ceil((numbers.length * stage) / gzSdCode.length)))
  })
}

// Rankings

const NAMES =
  '糖糖 小宇 朵朵 安安 阳阳 果果 小米粒 图图 可可 浩浩 豆豆 妮妮 航航 爱吃西瓜的小熊猫 萌萌 小石头 西西 嘟嘟 毛毛 悠悠'.split(
    ' ',
  )

/** Two hundred children who play, too. */
const others = Array.from({ length: 200 }, (_, i) => ({
  userName: NAMES[(i * 7) % NAMES.length] + (i < NAMES.length ? '' : Math.ceil(i / NAMES.length)),
  userAge: 6 + ((i * 5) % 5),
  playCount: 12 - Math.floor(i / 20),
  credit: 2310.5 - i * 11,
  child: undefined as Child | undefined,
}))

const sum = (plays: Ended[]) => plays.reduce((all, { credit }) => all + credit, 0)

const mine = (child: Child) => {
  const { plays } = entry(child)
  const { name: userName, attendClass } = child.record
  return { userName, userAge: attendClass + 3, playCount: plays.length, credit: sum(plays), child }
}

/** All who have points, the best first. Each ranking has other masters. */
function ranked(family: Family, share = 1) {
  const ours = family.children.filter((child) => entry(child).plays.length).map(mine)
  return [...others, ...ours]
    .map((one) => ({ ...one, credit: one.credit * share }))
    .sort((a, b) => b.credit - a.credit)
    .map((one, i) => ({ ...one, rank: i + 1, statusCs: 1 }))
}

const shown = ({ child: _, ...row }: ReturnType<typeof ranked>[number]) => row

interface Page {
  page: number
  limit: number
}

/** A page of a ranking. How many there are stands beside the data. */
function ranking({ child, family, body: { page, limit } }: Ask<Page>, share?: number, name = 'my') {
  const all = ranked(family, share)
  const me = all.find((one) => one.child === child)
  const { child: _, ...own } = mine(child)
  const list = all.slice((page - 1) * limit, page * limit).map(shown)
  const more = { page: { total: all.length } } as object
  return ok({ list, [name]: { ...own, ...(me && shown(me)), rank: me?.rank ?? 0, myRankStatus: me ? 1 : 0 } }, more)
}

/** A time as the playground's server writes it, on the clocks of Peking. */
const written = (days: number) =>
  new Date((Math.floor(Date.now() / 1000) + days * DAY + 8 * 3600) * 1000).toISOString().slice(0, 19).replace('T', ' ')

export default routes({
  // The first stage is over, the second is open, the third comes later.
  'app/SudokuBigGame/getActivityDetail': ({ child, family }) => {
    const { applied, plays } = entry(child)
    const rank = ranked(family).find((one) => one.child === child)?.rank ?? 0
    const activityInfo = gzSdCode.map((code, i) => {
      const credit = sum(plays.filter(({ stage }) => stage === i + 1))
      // Those of the whole tournament, as the page shows them.
      const times = { playStartTime: written(-10), playEndTime: written(11) }
      return { code, status: [2, 1, 0][i], rank: credit ? rank : 0, credit, ...times }
    })
    return ok({ totalApplyCount: others.length + family.children.length, applied, ended: false, activityInfo })
  },
  'app/SudokuBigGame/apply': ({ child }) => {
    entry(child).applied = true
    return ok()
  },
  'app/SudokuBigGame/play': ({ child, body: { code } }: Ask<{ code: string | null }>) => {
    const mind = entry(child)
    if (!mind.applied) return refuse(30110, '报名以后才能参加比赛哦')
    const stage = code ? gzSdCode.indexOf(code) + 1 : 2
    if (stage !== 2) return refuse(30111, '这个赛段现在不能参加')
    const playId = mind.next++
    mind.started[playId] = { stage }
    return ok({ playId, gameType: 'sudoku_big_game', questions: draw(stage) })
  },
  // Asked once more for the same play, it says the same.
  'app/SudokuBigGame/end': ({ child, body }: Ask<{ play_id: number; result: (Solved | null)[] }>) => {
    const mind = entry(child)
    const play = mind.started[body.play_id]
    if (!play) return refuse(30112, '没有找到这场比赛')
    if (play.credit === undefined) {
      const solved = body.result.filter((one) => one !== null)
      play.credit = solved.reduce((all, { level, time }) => all + level * 10 + Math.max(0, 20 - time / 15), 0)
      mind.plays.push({ stage: play.stage, credit: play.credit, kinds: solved.map((one) => one.sub_game_type) })
    }
    return ok({ credit: play.credit })
  },

  'app/SudokuBigGame/weekRank': (ask: Ask<Page>) => ranking(ask, 0.4),
  'app/SudokuBigGame/riseRank': (ask: Ask<Page>) => ranking(ask, 0.7),
  'app/SudokuBigGame/rank': (ask: Ask<Page>) => ranking(ask),
  'app/SudokuBigGame/popularRank': (ask: Ask<Page>) => ranking(ask, 0.2, 'my_rank'),
  'app/SudokuBigGame/score': ({ child }) => {
    const { plays } = entry(child)
    const solved = plays.flatMap(({ kinds }) => kinds)
    const questions = KINDS.map((title, i) => ({ title, count: solved.filter((kind) => kind === i + 1).length }))
    return ok({ credit: sum(plays), playCount: plays.length, questions })
  },
  'app/SudokuBigGame/popularRankQrCdoe': () => ok({ link: '/pictures/code.png' }),
})

interface Solved {
  level: number
  time: number
  sub_game_type: number
}
