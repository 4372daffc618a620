/*
 * Runs the arena's three kinds of matches: calculation, sudoku and watch games. Each begins by
 * opening a play, which takes a ticket or a challenge, and ends by closing it and turning the
 * result into credit for the ranking and a mark for the level. The kinds share begin and end and
 * differ in how they reckon a result. A match that broke off can be looked up and rolled back,
 * which gives a ticket back if it was paid.
 */
import { E_PK_GAME_TYPE } from '../../../../src/common/playground/arena'
import type { Child } from '../../family'
import { type Answer, type Ask, ok, refuse, routes } from '../../route'
import {
  beginPlay,
  closePlay,
  levels,
  noteResult,
  openPlays,
  type Play,
  sudokuEntries,
} from '../../state/mini_game/pk_sudoku/matches'
import { addCredit, rankingOf } from '../../state/mini_game/pk_sudoku/rankings'
import { TICKET } from '../../state/mini_game/store'
import { closeChallenge, isChallengePaid } from '../../state/mini_game/upgrade'
import { give } from '../../state/mini_game/wallet'

const { COUNT, NEWSUDOKU, WATCH } = E_PK_GAME_TYPE

/**
 * The level counts from 1, while the state keeps levels by position from 0.
 */
interface Begin {
  sub_game_type?: number | null
  level: number
  use_unexpect?: { source_id: number } | null
}

/**
 * Calculation matches send right_count, the other two kinds times in milliseconds, one for each
 * board or answer.
 */
interface End {
  play_id: number
  result: { finished?: boolean; right_count?: number; times?: number[] }
}

interface Broken {
  source_type: number
  source_id: number
}

/** Three minutes for fifteen questions: all of them right are 140 points. */
const calculation = { t: 180, s: 12, m: 15 }
/** A right answer within 10 seconds has 30 points; it loses one every 5 seconds, down to 5. */
const watching = { g: 5, tmin: 10, tmax: 120, smin: 5, smax: 30 }

/**
 * Here at is a position from 0, not the client's level. No play means it couldn't be paid for, and
 * the message depends on whether a challenge was to be used instead of a ticket.
 */
const begin = (child: Child, game: E_PK_GAME_TYPE, at: number, instead: Begin['use_unexpect']): Answer => {
  const play = beginPlay(child, game, at, instead)
  return play ? ok(play) : refuse(14300, instead ? '这张挑战券已经用过啦' : '挑战券不足，快去兑换吧')
}

/** Ends a match with what its result is worth: points, and up to three stars. */
const end = (child: Child, { play_id, result }: End, worth: (play: Play) => [credit: number, mark: number]): Answer => {
  // Closing comes first and decides whether the match counts: a play_id that isn't open is refused
  // before any credit is given.
  const play = closePlay(child, play_id)
  if (!play) return refuse(14301, '这场挑战已经结束啦')
  // The kind of game brings its own reckoning, which gets the closed play, as sudoku needs its
  // position to know the level.
  const [credit, mark] = worth(play)
  noteResult(child, play, credit, mark)
  // The shortest time goes along with the credit. The [0] stands in for missing or empty times, as
  // Math.min without arguments would give Infinity.
  addCredit(child, play.game, credit, Math.min(...(result.times?.length ? result.times : [0])))
  return ok({ credit })
}

const sum = (numbers: number[]) => numbers.reduce((a, b) => a + b, 0)

/** Points for boards that were solved within five minutes. */
const quickness = (times: number[]) => sum(times.map((ms) => Math.max(0, 30 - Math.floor(ms / 10_000))))

/**
 * An answer after 30 seconds is worth 30 - (30 - 10) / 5 = 26. Under 10 seconds the formula goes
 * above 30, so the upper bound cuts it off: 5 seconds would be 31. From 120 seconds on it is 5 at
 * once, though 119 seconds still give 8.
 */
const looked = (ms: number) => {
  const { g, tmin, tmax, smin, smax } = watching
  const seconds = ms / 1000
  return seconds >= tmax ? smin : Math.min(smax, Math.floor(smax - (seconds - tmin) / g))
}

export default routes({
  // Calculation
  'app/game/progress': ({ child, body: { game_id } }: Ask<{ game_id: number }>) =>
    ok((levels(child)[game_id] ?? []).map(({ status }) => ({ status, cal: calculation }))),
  'app/game/play': ({ child, body }: Ask<Begin>) => begin(child, COUNT, body.level - 1, body.use_unexpect),
  'app/game/end': ({ child, body }: Ask<End>) => {
    // The old sudoku match, which no ticket begins, ends with its times.
    if (body.result.times) return ok({ credit: quickness(body.result.times) + body.result.times.length * 20 })
    // The time per question is 180 / 12 = 15. With 8 right the credit is 8 * 120 / 15 + 20 = 84
    // and the mark floor(8 / 15 * 3) = 1; all 15 right give 140 and 3.
    return end(child, body, () => {
      const { right_count: right = 0 } = body.result
      const { t, s, m } = calculation
      // The leading test keeps the 20 base points from a match without a right answer, which is
      // worth 0.
      return [right && Math.floor((right * 120) / (t / s) + 20), Math.floor((right / m) * 3)]
    })
  },
  'app/game/rank': ({ child, family, body: { game_id } }: Ask<{ game_id: number }>) =>
    ok(rankingOf(child, family, game_id)),

  // Sudoku: a star and points for each board, more of them for a hard one
  'app/gameSudoku/progress': ({ child }) =>
    ok(
      sudokuEntries.map(({ subGameType, level }, i) => {
        // The child's levels stand in the same order as sudokuEntries, so one index serves both.
        const { status, bestMark } = levels(child)[NEWSUDOKU][i]
        return { subGameType, level, status, bestMark }
      }),
    ),
  'app/gameSudoku/play': ({ child, body }: Ask<Begin>) => {
    const { sub_game_type, level } = body
    // The type and level together pick the entry, and its position is what the play keeps and what
    // the end route reads the level from.
    const at = sudokuEntries.findIndex((entry) => entry.subGameType === sub_game_type && entry.level === level)
    return begin(child, NEWSUDOKU, at, body.use_unexpect)
  },
  'app/gameSudoku/end': ({ child, body }: Ask<End>) =>
    end(child, body, ({ at }) => {
      // Two boards of level 2 in 40 and 95 seconds: quickness gives 26 + 21 = 47, the boards add 2
      // * (10 + 20) = 60, so the credit is 107 and the mark 2. More than three boards still make a
      // mark of 3.
      const { times = [] } = body.result
      return [quickness(times) + times.length * (10 + 10 * (sudokuEntries[at]?.level ?? 1)), Math.min(3, times.length)]
    }),
  'app/gameSudoku/rank': ({ child, family }) => ok(rankingOf(child, family, NEWSUDOKU)),

  // Watch games
  'app/gameObserve/progress': ({ child }) =>
    ok(levels(child)[WATCH].map((level, i) => ({ ...level, subGameType: i + 1, level: i + 1, cal: watching }))),
  'app/gameObserve/play': ({ child, body }: Ask<Begin>) => begin(child, WATCH, body.level - 1, body.use_unexpect),
  'app/gameObserve/end': ({ child, body }: Ask<End>) =>
    end(child, body, () => {
      // The mark follows from the summed credit: 100 gives 3, 60 gives 2, and the last step needs
      // more than 30, so exactly 30 gives 0.
      const credit = sum((body.result.times ?? []).map(looked))
      return [credit, credit >= 100 ? 3 : credit >= 60 ? 2 : credit > 30 ? 1 : 0]
    }),
  'app/gameObserve/rank': ({ child, family }) => ok(rankingOf(child, family, WATCH)),

  // A match that broke off
  'app/unexpect/check': ({ child, body: { source_id, source_type } }: Ask<Broken>) => {
    // A match can be continued if its play is still open or its challenge was paid; otherwise the
    // empty object says that there is nothing to take up. Nothing is changed here.
    const isOpen = openPlays(child).some(({ id }) => id === source_id) || isChallengePaid(child, source_id)
    return ok(isOpen ? { sourceId: source_id, sourceType: source_type } : {})
  },
  'app/unexpect/rollback': ({ child, body }: Ask<Broken>) => {
    // Whether it was paid has to be settled before closeChallenge runs on the same id. If a play
    // was closed, the challenge isn't asked about, and either way just one ticket is given.
    const isPaid = !!closePlay(child, body.source_id) || isChallengePaid(child, body.source_id)
    closeChallenge(child, body.source_id)
    if (isPaid) give(child, TICKET)
    return ok()
  },
})
