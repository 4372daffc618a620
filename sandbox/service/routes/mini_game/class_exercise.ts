/*
 * Serves two kinds of practice, the lessons' textbooks and the daily levels, both of which run on
 * roads of marks and boxes in the shared state. A play is granted with an id and kept open; the
 * host then reports its answers under that id, which closes the play and marks the road. Ids are
 * packed from smaller numbers: a textbook is step * 100 + its number, a lesson is textbook * 10 +
 * its index, a chapter is lesson * 10 + level. Several handlers unpack them again with division
 * and remainder.
 */
import { E_EVALUATION } from '../../../../src/common/lessons/lessons'
import { chapterStatus, DAILY_STEP, MAPSRC } from '../../../../src/common/playground/exercise'
import { type Child, isNew, kept } from '../../family'
import { type Answer, type Ask, ok, refuse, routes } from '../../route'
import { progress } from '../../state/home/cards'
import {
  CLASS_BOXES,
  classRoad,
  DAILY_BOXES,
  dailyRoad,
  endPlay,
  FULL,
  lastLog,
  logOf,
  openBox,
  type Played,
  stateAt,
} from '../../state/mini_game/class_exercise'

const VIDEO = '/pictures/video.mp4'
/**
 * The last step that uses the nursery books; steps from 4 on use the primary ones.
 */
const NURSERY = 3

/** The textbooks of each grade, and the four lessons of each. A third one waits for its lessons. */
const books = {
  nursery: [
    {
      mapCode: 'infant_1',
      name: '森林里的朋友',
      story: '大橡树的秘密',
      icon: 'wood',
      point: ['数一数', '比多少', '认图形', '找规律'],
    },
    {
      mapCode: 'infant_2',
      name: '雪山上的灯',
      story: '点亮圣诞树',
      icon: 'snow',
      point: ['分一分', '排一排', '高和矮', '轻和重'],
    },
  ],
  primary: [
    {
      mapCode: 'pupil_1',
      name: '糖果小镇',
      story: '谁拿走了姜饼',
      icon: 'town',
      point: ['加法', '减法', '图形拼搭', '时间'],
    },
    {
      mapCode: 'pupil_2',
      name: '海边寻宝',
      story: '灯塔的信号',
      icon: 'sea',
      point: ['乘法', '排队问题', '找规律', '对称'],
    },
  ],
}
/**
 * Each group has two books, so a textbook number ending in 01 or 02 finds one; callers take 1 off
 * to get the index.
 */
const booksOf = (step: number) => books[step > NURSERY ? 'primary' : 'nursery']

/** The textbook that a child of a grade is on, by grade. */
const current = kept('class_book', (): Record<number, number> => ({}))

/**
 * Textbook 402 is step 4, second book. Its second lesson has index 1 and so olCnId 4021, and level
 * 2 of that is chapter 40212. On the road each lesson takes two places, so this level stands at 1
 * * 2 + 2 - 1 = 3, counted from 0.
 */
const lessonsOf = (child: Child, textbook: number) => {
  const road = classRoad(child, textbook)
  const { point } = booksOf(Math.floor(textbook / 100))[(textbook % 100) - 1]
  return point.map((name, lesson) => ({
    levels: [1, 2].map((level) => ({
      level,
      olCnId: textbook * 10 + lesson,
      olChapterId: (textbook * 10 + lesson) * 10 + level,
      levelName: `${name} ${level}`,
      ...stateAt(road, lesson * 2 + level - 1, CLASS_BOXES),
    })),
  }))
}
/**
 * A single place without a mark keeps the textbook unfinished. The second book of a step opens by
 * this test.
 */
const isOver = (child: Child, textbook: number) => classRoad(child, textbook).marks.every((mark) => mark > 0)

/**
 * The step picks the group of books and the last two digits of the textbook the book in it, so
 * both must belong together.
 */
const mapOf = (child: Child, step: number, textbook: number) => ({
  mapCode: booksOf(step)[(textbook % 100) - 1].mapCode,
  step,
  textbookId: textbook,
  status: isOver(child, textbook) ? 2 : 1,
  startVideoUrl: VIDEO,
  endVideoUrl: VIDEO,
  chapterNumbers: lessonsOf(child, textbook),
})

/**
 * Turns the client's ids back into a place on the road: lesson 4021 at level 2 gives (1 * 2) + 1 =
 * 3. The sum has to stay the same as in lessonsOf, or a result would mark another level than the
 * one played.
 */
const place = (textbook: number, cnId: number, level: number): Played => ({
  map: textbook,
  cnId,
  level,
  place: (cnId % 10) * 2 + level - 1,
})

/** A play that was granted, until the host tells how it ended. */
const plays = kept(
  'exercise_plays',
  ({ record }): { last: number; open: Record<number, Played & { daily?: true }> } => ({
    last: record.id * 1000,
    open: {},
  }),
)

/**
 * The number is raised before use, so ids start at record.id * 1000 + 1. The play must be stored
 * here, since host/exercise/done refuses an id that isn't open. For a daily play cnId is 0, and
 * olChapterId is then just the level, as in dailyMap.
 */
const grant = (child: Child, played: Played & { daily?: true }) => {
  const playId = ++plays(child).last
  plays(child).open[playId] = played
  const chapterInfo = { gameUrl: '/pictures/video.mp4', courseConfig: { questions: FULL }, courseResourceId: 7 }
  return ok({ playId, olChapterId: played.cnId * 10 + played.level, chapterInfo })
}

/**
 * Without a log the answer is still a success, with null as its data. Questions are numbered from
 * 1 while the answers' array counts from 0, and the place is raised by one in the same way for the
 * name.
 */
const answersOf = (log: ReturnType<typeof logOf> | undefined): Answer => {
  if (!log) return ok(null)
  const { answers, seconds, level } = log
  return ok({
    detail: answers.map((answer, i) => ({ answer, questionIndex: i + 1, questionList: { id: i + 1 } })),
    total: seconds,
    cnId: level.cnId,
    testSort: level.level,
    testSortName: `第${level.place + 1}关`,
    chapterId: level.cnId * 10 + level.level,
    gameUrl: VIDEO,
    courseConfig: {},
    courseResourceId: 7,
  })
}

/**
 * The cn_id is the packed lesson id, so its last digit is the lesson's index in the textbook.
 */
interface ClassAsk {
  step: number
  textbook_id?: number
  cn_id: number
  level: number
}
/**
 * A null step is passed on to dailyRoad as it is; the play route puts NORMAL in its place.
 */
interface DailyAsk {
  step: DAILY_STEP | null
  level: number
}

/**
 * Gives null if dailyRoad finds no road for the step. The answer carries the step of the road that
 * was found, which matters when none was asked for.
 */
const dailyMap = (child: Child, asked: DAILY_STEP | null) => {
  const found = dailyRoad(child, asked)
  if (!found) return null
  const { step, road } = found
  // The first place without a mark is the next to play. With all marked this is -1, which equals
  // no index, so no level is shown as next.
  const next = road.marks.indexOf(0)
  return {
    step,
    levels: road.marks.map((_, i) => {
      // Status 3 marks the next level and is written over the one from stateAt; the spread must
      // come first, or it would undo that.
      const state = stateAt(road, i, DAILY_BOXES)
      return {
        ...state,
        status: i === next ? 3 : state.status,
        step,
        level: i + 1,
        levelName: `第${i + 1}关`,
        olChapterId: i + 1,
      }
    }),
  }
}
/**
 * Daily levels have no lesson, so cnId is 0 and the place is simply the level counted from 0.
 */
const dailyPlace = (step: number, level: number): Played => ({ map: step, cnId: 0, level, place: level - 1 })

export default routes({
  // The lessons' maps
  'app/Homework/video': () => ok({ primaryUrl: VIDEO, nurseryUrl: VIDEO }),
  'app/Homework/progress': ({ child, body: { step, textbook_id } }: Ask<ClassAsk>) => {
    // For step 4 this is 401, the book that must be finished before the other one opens.
    const first = step * 100 + 1
    // A textbook asked for comes first, then the one remembered for this step, and with neither
    // the first that isn't finished, going no further than the second.
    const textbook = textbook_id ?? current(child)[step] ?? (isOver(child, first) ? first + 1 : first)
    // Half the length of MAPSRC is the highest book number that can be opened; the locked third
    // book in getChapterList is turned away here, before mapOf would look for it.
    if (textbook % 100 > MAPSRC.length / 2) return refuse(30060, '这场冒险还没开启哦')
    if (textbook !== first && !isOver(child, first)) return refuse(30050, '先完成上一场冒险吧！')
    // Remembered only after both checks, so a refused textbook doesn't become the current one.
    current(child)[step] = textbook
    return ok(mapOf(child, step, textbook))
  },
  'app/Homework/getChapterList': ({ child, body: { step } }: Ask<ClassAsk>) =>
    ok([
      ...booksOf(step).map(({ mapCode, name, story, icon, point }, i) => {
        // The book's position gives its id, so the order of the books is part of the ids.
        const textbookId = step * 100 + i + 1
        const { marks } = classRoad(child, textbookId)
        return {
          textbookId,
          mapCode,
          textbookName: name,
          storyName: story,
          point,
          chapterStatus: chapterStatus.SHOW,
          storyIconUrl: `/pictures/stories/${icon}.png`,
          totalMark: marks.reduce((sum, mark) => sum + mark, 0),
          isFinish: isOver(child, textbookId) ? 1 : 0,
          status: isOver(child, textbookId) ? 2 : 1,
        }
      }),
      {
        textbookId: step * 100 + 3,
        mapCode: '',
        textbookName: '云端城堡',
        storyName: '会飞的图书馆',
        totalMark: 0,
        point: ['量一量', '对称'],
        chapterStatus: chapterStatus.LOCK,
        isFinish: 0,
        status: 0,
        storyIconUrl: '/pictures/stories/clouds.png',
      },
    ]),
  'app/Homework/play': ({ child, body }: Ask<ClassAsk>) =>
    grant(child, place(body.textbook_id ?? 0, body.cn_id, body.level)),
  'app/Homework/getReward': ({ child, body: { textbook_id = 0, cn_id } }: Ask<ClassAsk>) => {
    // The box stands at a lesson's second place: lesson 4021 gives 1 * 2 + 1 = 3. When openBox
    // finds nothing to give, the answer is a refusal.
    const found = openBox(child, classRoad(child, textbook_id), (cn_id % 10) * 2 + 1, CLASS_BOXES)
    return found ? ok(found) : refuse(30070, '已经领取过了哦')
  },
  'student/Rurire_online_work/workFinishDetail': ({ child, body: { logId } }: Ask<{ logId: number }>) =>
    answersOf(logOf(child, logId)),
  'student/Rurire_online_work/lastQuestionLog': ({ child, body }: Ask<{ cn_id: number; test_sort: number }>) => {
    // Dropping the last digit of the lesson id gives back the textbook, 4021 to 402.
    const textbook = Math.floor(body.cn_id / 10)
    return answersOf(lastLog(child, classRoad(child, textbook), place(textbook, body.cn_id, body.test_sort)))
  },
  'student/Rurire_online_work/getUserStep': ({ child }) =>
    ok({ grade: Array.from({ length: child.record.attendClass }, (_, i) => i + 1) }),

  // The daily practice
  'student/Rurire_Daily_Work/getEvaStep': ({ child }) => {
    // The grade counts as known for a child who isn't new, or once the grade evaluation has ended.
    // Until then the answer is null; after that one of two steps, 5 for classes above the nursery
    // and 2 for the rest.
    const isKnown = !isNew(child) || progress(child).gradeEvaluation === E_EVALUATION.END
    return ok({ grade: !isKnown ? null : child.record.attendClass > NURSERY ? 5 : 2 })
  },
  'app/DailyWork/progress': ({ child, body: { step } }: Ask<DailyAsk>) => ok(dailyMap(child, step)),
  'app/DailyWork/play': ({ child, body: { step, level } }: Ask<DailyAsk>) =>
    grant(child, { ...dailyPlace(step ?? DAILY_STEP.NORMAL, level), daily: true }),
  'app/DailyWork/getReward': ({ child, body: { step, level } }: Ask<DailyAsk>) => {
    // The box's place is the level counted from 0, so here a box belongs to a single level, not to
    // a pair as in the lessons.
    const found = openBox(child, dailyRoad(child, step)!.road, level - 1, DAILY_BOXES)
    return found ? ok(found) : refuse(30070, '已经领取过了哦')
  },
  'app/DailyWork/leaveStep': () => ok(),
  'student/Rurire_Daily_Work/finishDetail': ({ child, body: { logId } }: Ask<{ logId: number }>) =>
    answersOf(logOf(child, logId)),
  'student/Rurire_Daily_Work/lastQuestionLog': ({ child, body }: Ask<{ testSort: number; step: DAILY_STEP }>) =>
    answersOf(lastLog(child, dailyRoad(child, body.step)!.road, dailyPlace(body.step, body.testSort))),

  /** The host tells how a play ended; the client hears the answer when the child comes back. */
  'host/exercise/done': ({ child, body: { playId, answers } }: Ask<{ playId: number; answers: (0 | 1)[] }>) => {
    // Only an open play can be ended. It is removed before the result is booked, so a second
    // report of the same id is refused and can't count twice.
    const played = plays(child).open[playId]
    if (!played) return refuse(30080, '这一关已经结束啦')
    delete plays(child).open[playId]
    // The field map holds a step for daily plays and a textbook for the others; the daily flag set
    // at the grant tells which road to mark.
    const road = played.daily ? dailyRoad(child, played.map)!.road : classRoad(child, played.map)
    return ok({ ...endPlay(child, road, played, answers), tId: played.map })
  },
})
