import { DAILY_STEP, daily_exercise_action, rewardArray } from '../../../common/playground/exercise'
import { log } from '../../../core/tools/log'
import { listOf } from '../../answers'
import { ask, LastAnswer } from '../../ask'
import { Exercise, type ExerciseLog } from './Exercise'
import type { Answers, DailyLevel, DailyMap, LevelFields, Play } from './records'

/** How the child's grade was evaluated: null while it wasn't, 1 is the lowest. */
export interface EvaluationStep {
  grade?: number | null
}

const STUDENTS = '/api_index.php/student/Rurire_Daily_Work'

/** A level that shall be played; with `wrongIndex` only its wrong questions are asked. */
export interface DailyStart {
  step: number | undefined
  level: number
  levelName?: string
  /** The questions' own number, if the play's doesn't count. */
  chapterId?: number
  wrongIndex?: number[]
  /** The play whose questions they are. */
  preLogId?: ExerciseLog
  /** Runs before the host takes over; `false` if the child has gone elsewhere meanwhile. */
  leave?: () => unknown
}

/** The daily practice: one map of up to 28 levels for each of two difficulties. */
export class DAILY_PRACTICE extends Exercise<DailyMap, DailyLevel> {
  private readonly evaluation = new LastAnswer<EvaluationStep | null>(`${STUDENTS}/getEvaStep`, ask.lessons)

  constructor() {
    super({
      courseType: 16,
      pages: daily_exercise_action,
      map: '/app/DailyWork/progress',
      play: '/app/DailyWork/play',
      reward: '/app/DailyWork/getReward',
      answers: `${STUDENTS}/finishDetail`,
      lastAnswers: `${STUDENTS}/lastQuestionLog`,
      backup: 'backUpData_Daily',
    })
  }

  /** Asks for the child's step; `getUserEvaStep` has it then. */
  reqUserEva() {
    return this.evaluation.ask()
  }
  getUserEvaStep = () => this.evaluation.data

  /** Asks for the map of a difficulty, which is the child's from then on; null asks for the child's own. */
  reqMapProgress(step: DAILY_STEP | null = null) {
    return this.askMap({ step })
  }

  /** Puts another map in its place, such as the one that the host kept. */
  setMapProgress = (map: DailyMap | null) => this.setMapData(map)

  /** Tells the server that the child has left the map. */
  reqLeaveMAP(step: number | undefined) {
    ask.park('/app/DailyWork/leaveStep', { step }).catch(() => {})
  }

  /** Asks for a play; `redo` if it is about the wrong questions only. */
  reqWorkPlay(step: number, level: number, redo: boolean) {
    return this.askPlay({ step, level, redo })
  }

  /** Opens the box behind a level; `getRewardData` has what was in it. */
  reqGetRewardBox(step: number, level: number) {
    return this.askReward({ step, level }, { map: { step }, isBefore: (other) => other.level === level })
  }

  /** Asks how a level was answered the last time. */
  reqAnswerDetil(level: number, step: number | undefined) {
    return this.askLastAnswers({ testSort: level, step })
  }

  protected override levelsOf(map: DailyMap | null) {
    return listOf(map?.levels)
  }

  override getMapProgressRewardLevel() {
    return this.getMapProgressLevel().filter((_, i) => rewardArray.includes(i))
  }

  /** Whether the level before it waits for its first heart. */
  calculateLevelPlay({ level }: DailyLevel): boolean {
    const levels = this.getMapProgressLevel()
    const place = levels.findIndex((other) => other.level === level)
    if (place < 0) log('传进的关卡数据没有匹配的')
    return place > 0 && levels[place - 1].bestMark === 0
  }

  /** What the statistics get to know of a level. */
  sensorsFun(level: number): LevelFields | null {
    if (!this.getMapProgress()) return null
    return this.fieldsOf(
      this.getMapProgressLevel().findLastIndex((other) => other.level === level),
      '',
    )
  }

  /** What the statistics get to know of a level and of the question in it that the host reports. */
  fieldsFor(level: number, questId: number | undefined): object {
    const fields = this.sensorsFun(level)
    return fields ? { ...fields, difficulty: difficultyOf(this.getMapProgress()?.step), questId } : {}
  }

  private questionsOf(level: number) {
    return this.getMapProgressLevel().find((other) => other.level === level)?.olChapterId
  }

  /** Has the host play a level; tells whether the server granted it. */
  playLevel({ step, chapterId, preLogId, ...of }: DailyStart): Promise<boolean> {
    return this.start({
      ...of,
      request: { step },
      more: ({ olChapterId }: Play) => ({
        logId: null,
        preLogId,
        step,
        chapterId: chapterId ?? olChapterId,
        ...this.fieldsFor(of.level, chapterId ?? this.questionsOf(of.level)),
      }),
    })
  }

  /** Hands the screen to a page of the host, for a play that was granted; `more` wins over what bears the same name. */
  open_daily_exercise_park(
    step: number | undefined,
    page: string,
    playId: number,
    testId: number | null | undefined,
    testSort: number,
    gameUrl: string | undefined,
    testName: string | undefined,
    courseConfig: unknown,
    wrongIndex: readonly number[],
    tId: number | null | undefined,
    cId: number | null | undefined,
    preLogId: ExerciseLog,
    chapterId: number | undefined,
    courseKey: number | undefined,
    more?: object,
  ) {
    const play = { playId, testId, testSort, logId: null, preLogId, gameUrl, testName, wrongIndex, courseConfig }
    return this.openHost(page, { ...play, courseKey, tId, cId, chapterId, step, ...more })
  }

  /** Has the host explain a question of a play, from 0. */
  explainTo(answers: Partial<Answers>, index: number) {
    const sensors = this.fieldsFor(answers.testSort ?? 0, answers.chapterId)
    return this.explain(answers, index, { testId: null, sensors, ...sensors })
  }
}

/** What the statistics call a difficulty. */
export const difficultyOf = (step: number | undefined) => ((step ?? 0) >= DAILY_STEP.HARD ? '挑战' : '普通')
