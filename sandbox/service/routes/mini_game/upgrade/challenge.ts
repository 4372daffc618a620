/*
 * Runs the challenge from the ticket to the ranking. Starting a play settles how it is paid for
 * and puts it among the child's open plays; the host's report closes that play, updates its level
 * and may open the next one. A perfect result makes a credit wait on the level, and only drawing
 * it adds to the sum that the ranking uses.
 */
import { E_RETURN_PICKET_TYPE } from '../../../../../src/common/playground/tickets'
import { type Child, isNew, kept } from '../../../family'
import { type Ask, ok, refuse, routes } from '../../../route'
import { period } from '../../../state/mini_game/period'
import { TICKET } from '../../../state/mini_game/store'
import { challengePlays, closeChallenge } from '../../../state/mini_game/upgrade'
import { countOf, give } from '../../../state/mini_game/wallet'

// The challenge for those who will start school: ten levels along a road.

const DAY = 86_400
const QUESTIONS = 10
const CREDIT = 500

const names = '数一数 比一比 分一分 找规律 认图形 排排队 左和右 看时间 小统计 入学测验'.split(' ')

interface Level {
  /** 0 closed, 1 open, 2 played, 3 passed. */
  status: number
  /** 1 when the credit for no mistake waits, 2 when it was taken. */
  fullScoreStatus: number
  /**
   * Right answers in the play reported last; a worse replay lowers it, though the status stays.
   */
  right: number
}

/**
 * A new child has only the first level open. For others, Math.min holds the index on the last
 * entry of each short table: two levels passed, the third played with 7 right, the rest closed.
 * The first credit is taken, the second waits.
 */
const levels = kept('challenge', (child): Level[] =>
  names.map((_, i) =>
    isNew(child)
      ? { status: i ? 0 : 1, fullScoreStatus: 0, right: 0 }
      : {
          status: [3, 3, 2, 0][Math.min(i, 3)],
          fullScoreStatus: [2, 1, 0][Math.min(i, 2)],
          right: i < 2 ? 10 : 7,
        },
  ),
)
/** No number is given twice. */
const last = kept('challengeLast', () => ({ play: 9099 }))
const credit = kept('challengeCredit', (child) => ({ sum: isNew(child) ? 0 : 2400 }))

/**
 * The id counts from 0 and the address from 1: place 2 gives id 702 and challenge/3. Handlers take
 * 700 off again to find the place.
 */
const testOf = (i: number) => ({ id: 700 + i, gameUrl: `challenge/${i + 1}`, testName: names[i] })

const rank = (child: Child) => {
  const others = ['果果', '小宇', '萌萌', '大壮壮壮壮壮', '朵朵'].map((name, i) => ({
    user: { name },
    credit: 16_800 - i * 2900,
  }))
  const my = { userId: child.record.id, credit: credit(child).sum }
  // The child comes last before sorting, and the sort is stable, so equal credit ranks the child
  // below the other. With 2400 against a lowest 5200, the rank is 6.
  const all = [...others, { ...my, user: { name: child.record.name } }].sort((a, b) => b.credit - a.credit)
  return {
    top: all.map((one, i) => ({ ...one, rank: i + 1 })),
    my: { ...my, rank: all.findIndex((one) => 'userId' in one) + 1 },
  }
}

interface Play {
  test_id: number
  redo: boolean
  use_unexpect?: { source_id: number } | null
}

export default routes({
  'app/UpgradePrimarySchool/getActivityDetail': ({ child }) => {
    const time = period()
    const activity = {
      ...time,
      status: 1,
      studentClassCount: 12,
      url: '/pictures/challenge/about.png',
      bannerFilesUrls: ['/pictures/challenge/rules.png'],
    }
    return ok({
      activity,
      apply: { hasApplied: 1, activityTime: [time.startAt - DAY, time.endAt] },
      classCount: isNew(child) ? 0 : 12,
    })
  },
  'app/UpgradePrimarySchool/progress': ({ child }) =>
    ok({
      credit: credit(child).sum,
      levels: levels(child).map((level, i) => ({ ...level, level: i + 1, fullScoreCredit: CREDIT, test: testOf(i) })),
    }),
  'app/UpgradePrimarySchool/play': ({ child, body: { test_id, redo, use_unexpect } }: Ask<Play>) => {
    // There are three ways to pay: closing an earlier play, which works only while closeChallenge
    // still finds it; a redo, which costs nothing; or one ticket.
    if (use_unexpect) {
      if (!closeChallenge(child, use_unexpect.source_id)) return refuse(14300, '这张挑战券已经用过啦')
    } else if (!redo && !give(child, TICKET, -1)) return refuse(14300, '挑战券不足，快去兑换吧')
    // Raised before it is read, so the first play gets 9100.
    const id = ++last(child).play
    // Kept as a place from 0, which the host's report uses directly as an index into the levels.
    challengePlays(child).push({ id, test: test_id - 700, redo })
    const chapter = { gameCompleteUrl: `/challenge/${test_id}`, gameUrl: `challenge/${test_id}`, courseConfig: {} }
    const chapterInfo = { publicConfig: { liveVersion: '1', recordVersion: '1' }, list: [chapter] }
    return ok({ playId: id, game_type: E_RETURN_PICKET_TYPE.YOU, remainTicket: countOf(child, TICKET), chapterInfo })
  },
  'app/UpgradePrimarySchool/drawFullScoreCredit': ({ child, body }: Ask<{ level: number }>) => {
    const level = levels(child)[body.level - 1]
    // Only a waiting credit can be drawn. Setting it to 2 makes a second request end here, as does
    // a level that doesn't exist.
    if (level?.fullScoreStatus !== 1) return refuse(14311, '积分已经领过啦')
    level.fullScoreStatus = 2
    credit(child).sum += CREDIT
    return ok({ credit: credit(child).sum })
  },
  'app/UpgradePrimarySchool/rank': ({ child }) => ok(rank(child)),
  'student/young_challenge/getChallengeDetail': ({ child, body }: Ask<{ testId: number }>) => {
    const place = body.testId - 700
    const { right } = levels(child)[place]
    return ok({
      name: names[place],
      totalScore: right * 10,
      accuracy: `${right * 10}%`,
      time: '00:03:25',
      logId: 6100 + place,
      trueCount: right,
      errorCount: QUESTIONS - right,
      totalCount: QUESTIONS,
      questionList: Array.from({ length: QUESTIONS }, (_, i) => ({ id: i, status: i < right ? 1 : 0 })),
      gameUrl: `challenge/${place + 1}`,
      courseConfig: {},
      gameCode: `c${place}`,
    })
  },

  // What the host tells of its page
  'host/challenge/done': ({ child, body }: Ask<{ playId: number; right: number }>) => {
    // Closing hands back the play. If there is none to close, the report changes nothing and still
    // gets ok.
    const play = closeChallenge(child, body.playId)
    if (!play) return ok()
    const { test } = play
    const level = levels(child)[test]
    level.right = body.right
    const isPerfect = body.right === QUESTIONS
    // Never goes down: a passed level stays 3 after a replay with mistakes.
    level.status = Math.max(level.status, isPerfect ? 3 : 2)
    // Moves only from 0 to 1, so a credit that was taken doesn't come back with another perfect
    // play.
    if (isPerfect && !level.fullScoreStatus) level.fullScoreStatus = 1
    const next = levels(child)[test + 1]
    // Opens a closed level but leaves a played or passed one as it is. After the tenth there is no
    // next.
    if (isPerfect && next) next.status ||= 1
    return ok()
  },
})
