import { BOX } from '../../../common/playground/exercise'
import { E_CLASS } from '../../../common/student'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { debug, log } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import type { ParamRespProto } from '../../../terrok/request/envelope'
import { listOf, mustTell } from '../../answers'
import { ask, LastAnswer } from '../../ask'
import { claim } from '../../claim'
import { openHostPage } from '../../host_page'
import { loading } from '../../loading'
import { newWish } from '../../while_here'
import { Backup } from './Backup'
import type { Answers, ExerciseEnd, Level, LevelFields, Play, Rewards } from './records'

/** Where a kind of exercise is asked for and played, and under which key the host keeps its map. */
interface Places {
  /** Kind of course by which the host knows it. */
  courseType: number
  /** Pages of the host: for a play, for its wrong questions, and for explaining one. */
  pages: Readonly<Record<'GO_GAME' | 'GO_WRONG_GAME' | 'DETIL', string>>
  map: string
  play: string
  reward: string
  /** How a play was answered, by its log. */
  answers: string
  /** How the latest play of a level was answered. */
  lastAnswers: string
  backup: string
}

/** A level that is to be played. */
interface Start {
  level: number
  levelName?: string
  /** Questions that were answered wrongly, from 0: then only those are asked. */
  wrongIndex?: number[]
  /** Asks the server for the play. */
  request: object
  /** What this kind tells the host besides. */
  more: (play: Play) => object
  /** Runs when the play is granted, before the host takes over; `false` if the child has gone elsewhere meanwhile. */
  leave?: () => unknown
}

/** Where a box lies on the way. */
interface BoxPlace<L> {
  /** Asks the server for its map. */
  map: object
  isBefore(level: L): boolean
}

/** Of each level. */
const QUESTIONS = 3

/**
 * Exercises that lie on a map, as levels with hearts and boxes between them. The host's own pages ask the questions; the
 * map, the answers and the rewards come from the server, and the last ones that came are kept here.
 */
export abstract class Exercise<M extends object, L extends Level> {
  private readonly play
  private readonly reward
  private readonly answers
  private readonly lastAnswers
  private readonly backup
  /** What is in boxes that were opened and that the child hasn't seen yet, by what was asked for them. */
  private readonly unseen = new Map<string, Promise<ParamRespProto<Rewards | null> | undefined>>()
  private currentMapData: M | null = null
  private asked = 0
  /** The child waits for a play. */
  private isWaiting = () => false

  constructor(private readonly places: Places) {
    this.play = new LastAnswer<Play>(places.play)
    this.reward = new LastAnswer<Rewards | null>(places.reward)
    this.answers = new LastAnswer<Answers | null>(places.answers, ask.lessons)
    this.lastAnswers = new LastAnswer<Answers | null>(places.lastAnswers, ask.lessons)
    this.backup = new Backup<M>(places.backup)
  }

  /** All levels of a map in the order of the way. */
  protected abstract levelsOf(map: M | null): L[]
  /** Those that have a box behind them. */
  abstract getMapProgressRewardLevel(): L[]

  getMapProgress = (): M | null => this.currentMapData
  getMapProgressLevel(): L[] {
    return this.levelsOf(this.currentMapData)
  }
  /** Puts another map in its place, such as the one that the host kept. */
  setMapData(map: M | null) {
    this.asked++
    this.currentMapData = map
  }

  getplayData = () => this.play.data
  getRewardData = () => this.reward.data
  getAnswerData = () => this.answers.data
  getLastAnswerData = () => this.lastAnswers.data
  getBackupData = () => this.backup.data

  /** Asks how a play was answered; `getAnswerData` has it then. */
  reqGetAnswerData(logId: ExerciseLog) {
    return this.answers.ask({ logId })
  }

  /** The same for a result that stood before a restart. An old one has no log: its map can show it again. */
  async askAnswersAgain(end: ExerciseEnd | undefined) {
    if (!end?.logId) throw new Error('没有答题记录')
    mustTell((await this.reqGetAnswerData(end.logId)).respData, 'detail')
  }

  saveBackUpData(map: M | null) {
    this.backup.save(map)
  }
  loadBackUpData(): Promise<M> {
    return this.backup.load()
  }

  /**
   * Waits for the map that shows to be asked for anew. Without levels the answer doesn't count: what was there stays.
   * Tells whether there is something to draw.
   */
  async renew(asking: Promise<unknown>): Promise<boolean> {
    const before = this.currentMapData
    await asking
    if (!before || this.getMapProgressLevel().length) return true
    this.setMapData(before)
    return false
  }

  /** Asks for a map. Only the latest question counts: the child may be on another map when an older one is answered. */
  protected async askMap(body: object): Promise<ParamRespProto<M | null>> {
    const turn = ++this.asked
    const answer = await ask.park<M | null>(this.places.map, body)
    if (turn === this.asked) this.currentMapData = answer.respData ?? null
    return answer
  }

  /** The child has seen what was in a box, as it was asked for. */
  boxSeen(box: Promise<unknown>) {
    for (const [key, asked] of this.unseen) if (asked === box) this.unseen.delete(key)
  }

  /** Opens a box, or tells again what was in it: a child that left too early finds it there at its next tap. */
  protected askReward(body: object, place: BoxPlace<L>): Promise<ParamRespProto<Rewards | null> | undefined> {
    const key = JSON.stringify(body)
    const known = this.unseen.get(key)
    if (known) return known
    const asking = claim(
      () => this.reward.ask(body),
      () => this.isOpened(place),
    )
    this.unseen.set(key, asking)
    asking.catch(() => this.unseen.delete(key))
    return asking
  }

  private async isOpened({ map, isBefore }: BoxPlace<L>): Promise<boolean> {
    const { respData } = await ask.park<M | null>(this.places.map, map)
    return this.levelsOf(respData).some((level) => isBefore(level) && level.rewardStatus === BOX.OPENED)
  }

  protected askPlay(body: object) {
    return this.play.ask(body)
  }
  protected askLastAnswers(body: object) {
    return this.lastAnswers.ask(body)
  }

  /** Begins a play, one at a time: tells whether the host was asked for it. If the server refuses, the child is told. */
  protected async start({ level, levelName, wrongIndex, request, more, leave }: Start): Promise<boolean> {
    if (this.isWaiting()) return false
    const isWanted = newWish()
    this.isWaiting = isWanted
    let play: Play
    try {
      play = (await loading(this.askPlay({ ...request, level, redo: !!wrongIndex }))).respData
      if (!play?.playId) throw new Error('没有对局')
    } catch (error) {
      debug(error)
      onShowTips('开始游戏失败!')
      return false
    } finally {
      if (this.isWaiting === isWanted) this.isWaiting = () => false
    }
    if (!isWanted() || (await leave?.()) === false) return false
    const { gameUrl, courseConfig, courseResourceId: courseKey } = play.chapterInfo ?? {}
    const { GO_GAME, GO_WRONG_GAME } = this.places.pages
    await this.openHost(wrongIndex ? GO_WRONG_GAME : GO_GAME, {
      playId: play.playId,
      testSort: level,
      testName: levelName,
      wrongIndex: wrongIndex ?? [],
      gameUrl,
      courseConfig,
      courseKey,
      ...more(play),
    })
    return true
  }

  /** Has the host explain a question of a play, from 0. */
  protected explain(answers: Partial<Answers>, index: number, more: object) {
    const { detail, testSort, testSortName, chapterId, gameUrl, courseConfig, courseResourceId } = answers
    return this.openHost(this.places.pages.DETIL, {
      topicArray: listOf(detail)
        .map(({ questionList }) => questionList)
        .filter(Boolean),
      index,
      totalCount: QUESTIONS,
      gameUrl,
      testName: testSortName,
      level: testSort,
      courseConfig,
      courseKey: courseResourceId,
      // Spelt so by the host.
      chaptetId: chapterId,
      ...more,
    })
  }

  /** Hands the screen to a page of the host. The map is kept there meanwhile, and its music stops. */
  protected async openHost(page: string, params: object) {
    this.backup.save(this.currentMapData)
    const isOpen = await openHostPage(page, { courseType: this.places.courseType, ...params })
    if (!isOpen) return debug('打开原生-课后同步练习失败')
    log('打开原生-课后同步练习成功')
    await stopMusic()
  }

  /** What the statistics get to know of a level by its place in the list, from 0. */
  protected fieldsOf(place: number, topic: string): LevelFields {
    const grade = CPlayerInfo.instance().getUserInfoToAttendClass() || E_CLASS.KID_1
    return { grade: `S${grade}`, topic, stage: `${place + 1}` }
  }
}

export type ExerciseLog = number | string | undefined

async function stopMusic() {
  // Loaded late, so that models can be tested without a browser.
  const { sound } = await import('../../../engine/sound/sound')
  sound.stopMusic()
}
