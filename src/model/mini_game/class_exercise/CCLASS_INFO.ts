import { chapterStatus, class_exercise_action, MAPSRC, STATUS } from '../../../common/playground/exercise'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofChild } from '../../../core/session/of_child'
import { debug, log } from '../../../core/tools/log'
import { listOf } from '../../answers'
import { ask, LastAnswer } from '../../ask'
import type { CRedDoc } from '../CRedDoc'
import type { CPK } from '../pk_sudoku/CPK'
import { Exercise, type ExerciseLog } from './Exercise'
import { MapBook, type MapLook } from './MapBook'
import { playFilm } from './play_film'
import type { Answers, Chapter, ClassLevel, ClassMap, LevelFields, Play } from './records'

interface IntroVideos {
  nurseryUrl?: string
  primaryUrl?: string
}

/** From the second school year on the tower has another film. */
const LAST_SMALL_GRADE = 4
/** Shorter lists of chapters end with the promise of more. */
const FULL_LIST = 6
/** Device: the grade whose maps the child is on. */
const STEP = 'userInfoAttendClass'

const STUDENTS = '/student/Rurire_online_work'

/** Ends a list of chapters. */
const more: Chapter = {
  textbookId: 0,
  textbookName: '',
  storyName: '',
  storyIconUrl: '',
  mapCode: '',
  point: [],
  chapterNumbers: [],
  totalMark: 0,
  isFinish: 0,
  status: 0,
  chapterStatus: chapterStatus.LASTONE,
}

/** What the child plays again in the level of a finished play. */
export interface Again {
  /** Questions that were answered wrongly, from 0. */
  wrongIndex: number[]
  logId: ExerciseLog
  fields: object
}

/** A level that shall be played; `again` has only its wrong questions asked. */
export interface ClassStart {
  textbookId: number | undefined
  olCnId: number
  level: number
  levelName?: string
  /** The questions' own number, if the play's doesn't count. */
  chapterId?: number
  again?: Again
  /** Runs before the host takes over; `false` if the child has gone elsewhere meanwhile. */
  leave?: () => unknown
}

/** The exercises after the lessons: each textbook is a map, each lesson two levels and a box. */
export class CCLASS_INFO extends Exercise<ClassMap, ClassLevel> {
  readonly book = new MapBook()
  private readonly steps = new LastAnswer<{ grade?: (number | null)[] } | null>(
    `/api_index.php${STUDENTS}/getUserStep`,
    ask.lessons,
  )
  private videos: IntroVideos | null = null
  private readonly chapters = new LastAnswer<Chapter[] | { list?: Chapter[] } | null>('/app/Homework/getChapterList')

  constructor(
    private readonly doors: Pick<CRedDoc, 'getRole' | 'getClassExercise'>,
    private readonly marks: Pick<CPK, 'getMarkFlag' | 'setMarkFlag'>,
  ) {
    super({
      courseType: 15,
      pages: class_exercise_action,
      map: '/app/Homework/progress',
      play: '/app/Homework/play',
      reward: '/app/Homework/getReward',
      answers: `${STUDENTS}/workFinishDetail`,
      lastAnswers: `/api_index.php${STUDENTS}/lastQuestionLog`,
      backup: 'backUpData_Class',
    })
  }

  // The films

  /** Asks for the films of the tower. Those that are here already serve at once, and newer ones the next time. */
  async reqGetVideoList() {
    const arrived = ask.park<IntroVideos | null>('/app/Homework/video').then(({ respData }) => {
      this.videos = respData
    })
    if (this.videos) arrived.catch(() => {})
    else await arrived
  }

  /** The film for a grade. */
  getMapVideoData(grade: number): string | null {
    const { primaryUrl, nurseryUrl } = this.videos ?? {}
    return (grade > LAST_SMALL_GRADE ? primaryUrl : nurseryUrl) ?? null
  }

  openVideo = (url: string | null | undefined) => playFilm(url)

  /** The film at the beginning of the map. */
  getStartAni(): string {
    const { startVideoUrl } = this.getMapProgress() ?? {}
    if (!startVideoUrl) debug('后端数据出现问题!')
    return startVideoUrl ?? ''
  }

  // The map

  /** Asks for the map of a textbook, or for the one that the child of a grade is on. */
  reqMapProgress(step: number, textbookId?: number) {
    return this.askMap({ step, ...(textbookId && { textbook_id: textbookId }) })
  }

  protected override levelsOf(map: ClassMap | null) {
    return levelsOf(map)
  }

  override getMapProgressRewardLevel() {
    return this.getMapProgressLevel().filter((_, i) => i % 2)
  }

  /** Whether an earlier level waits to be passed. */
  calculateLevelPlay(level: ClassLevel): boolean {
    const levels = this.getMapProgressLevel()
    const place = levels.findIndex((other) => isSame(other, level))
    if (place < 0) log('传进的关卡数据没有匹配的')
    return levels.slice(0, Math.max(0, place)).some(({ status }) => status === STATUS.UNLOCK)
  }

  checkMapCode = (code: unknown): boolean => MAPSRC.includes(code as never)
  /** Its number among the maps of its kind. */
  calculateMapCodeNum = (code = '') => code.at(-1)
  /** Only pupils' maps have clues. */
  calculateMapStep = (code = '') => code.includes('pupil')
  getMapRenderDataByMapCode = (code?: string): MapLook | null => this.book.of(code)

  getMapUIResource = (code?: string) => this.lookOf(code, 'mapResource')
  getMapUICatalogue = (code?: string) => this.lookOf(code, 'catalogue')
  getMapUIPlotImg = (code?: string) => this.lookOf(code, 'plotImg')
  getMapUIRereadtImg = (code?: string) => this.lookOf(code, 'reReadImg')
  getMapUIBGM = (code?: string) => this.lookOf(code, 'exclusiveBGM')

  private lookOf<K extends keyof MapLook>(code: string | undefined, part: K): MapLook[K] | null {
    return this.getMapRenderDataByMapCode(code)?.[part] || null
  }

  /** Marks that the server keeps, such as that a film was seen. */
  getMarkFlag = (name: string, subject: string) => this.marks.getMarkFlag(name, subject)
  setMarkFlag = (name: string, value: unknown, subject: string) => this.marks.setMarkFlag(name, value, subject)

  // The chapters

  /** Asks for the maps of a grade; `getMapListData` has them then. */
  reqGetChapterListData(step: number) {
    return this.chapters.ask({ step })
  }
  getMapListData(): readonly Chapter[] {
    const { data } = this.chapters
    return data === undefined ? [] : chaptersOf(listOf(Array.isArray(data) ? data : data?.list))
  }

  /** Asks for the grades whose maps the child may see. */
  reqUserArrStep() {
    return this.steps.ask()
  }
  getUserStep() {
    if (this.doors.getRole() && this.doors.getClassExercise()) return { grade: [1, 2, 3, 4, 5, 6, 7] }
    return { grade: (this.steps.data?.grade ?? []).filter((step) => !!step) as number[] }
  }

  // The plays

  /** Asks for a play; `redo` if it is about the wrong questions only. */
  reqWorkPlay(textbookId: number | undefined, olCnId: number, level: number, redo: boolean) {
    return this.askPlay({ textbook_id: textbookId, cn_id: olCnId, level, redo })
  }

  /** Opens the box behind a lesson; `getRewardData` has what was in it. */
  reqGetRewardBox(textbookId: number, olCnId: number) {
    const map = { step: this.getMapProgress()?.step, textbook_id: textbookId }
    return this.askReward(
      { textbook_id: textbookId, cn_id: olCnId },
      { map, isBefore: (level) => level.olCnId === olCnId },
    )
  }

  /** Asks how a level was answered the last time. */
  reqAnswerDetil(olCnId: number, olChapterId: number | undefined, level: number) {
    return this.askLastAnswers({ cn_id: olCnId, chapter_id: olChapterId, test_sort: level })
  }

  /** Has the host play a level; tells whether the server granted it. */
  playLevel({ textbookId, olCnId, chapterId, again, ...of }: ClassStart): Promise<boolean> {
    return this.start({
      ...of,
      wrongIndex: again?.wrongIndex,
      request: { textbook_id: textbookId, cn_id: olCnId },
      more: ({ olChapterId }: Play) => ({
        testId: olCnId,
        tId: textbookId,
        cId: olCnId,
        chapterId: chapterId ?? olChapterId,
        ...(again && { logId: again.logId, ...again.fields }),
      }),
    })
  }

  /** Hands the screen to a page of the host, for a play that was granted; `more` wins over what bears the same name. */
  open_class_exercise_park(
    page: string,
    playId: number,
    testId: number,
    testSort: number,
    gameUrl: string | undefined,
    testName: string | undefined,
    courseConfig: unknown,
    wrongIndex: readonly number[],
    tId: number | undefined,
    cId: number,
    logId: ExerciseLog,
    chapterId: number | undefined,
    courseKey: number | undefined,
    more?: object,
  ) {
    const play = { playId, testId, testSort, logId, gameUrl, testName, wrongIndex, courseConfig, courseKey }
    return this.openHost(page, { ...play, tId, cId, chapterId, ...more })
  }

  /** Has the host explain a question of a play, from 0. */
  explainTo(answers: Partial<Answers>, index: number, sensors: LevelFields) {
    return this.explain(answers, index, { testId: answers.cnId, sensors })
  }

  // The child

  getUserInfo = () => CPlayerInfo.instance().getUserInfo()
  getUserInfoToAttendClass = () => CPlayerInfo.instance().getUserInfoToAttendClass()

  /** The grade whose maps the child was on last; the first one if nobody knows. */
  async getUserInfoToAttendClassByCache(): Promise<number> {
    return (await ofChild.disk.read<number>(STEP)) || 1
  }
  keepStep(step: number | undefined) {
    if (step) ofChild.disk.write(STEP, step)
  }

  /** What the statistics get to know of a level. */
  sensorsFun(olCnId: number | undefined, level: number): LevelFields | undefined {
    const map = this.getMapProgress()
    if (!map) return undefined
    const place = this.getMapProgressLevel().findLastIndex((other) => other.olCnId === olCnId && other.level === level)
    return this.fieldsOf(place, this.calculateMapCodeNum(map.mapCode) ?? '')
  }
}

/** The levels of all lessons, one after the other. */
export const levelsOf = (map: ClassMap | null): ClassLevel[] =>
  listOf(map?.chapterNumbers).flatMap(({ levels }) => listOf(levels))

const isSame = (a: ClassLevel, b: ClassLevel) => a.olCnId === b.olCnId && a.level === b.level

/** A list ends with what isn't there yet, or what the child has to sign up for. */
function chaptersOf(list: Chapter[]): Chapter[] {
  const all = list.length < FULL_LIST ? [...list, more] : list
  const { LASTONE, NOTSIGN } = chapterStatus
  const end = all.findIndex(({ chapterStatus: status }) => status === LASTONE || status === NOTSIGN)
  return end < 0 ? all : all.slice(0, end + 1)
}
