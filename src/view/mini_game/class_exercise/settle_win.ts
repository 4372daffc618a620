/*
 * Shows how a level ended and offers the ways on: leave, replay, redo the wrong questions or hear
 * an explanation. Whether an end with a backCode was given decides nearly everything: which
 * answers are read, whether there is a celebration, and whether a film or a clue may follow. The
 * answers and the settlement are set first, because the later steps read them. Film and clue are
 * judged against the backup of the map, which tells what was already achieved before this play.
 */
import { clock } from '../../../clock/clock'
import { E_FLAG, E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { E_CLASS_EVENT } from '../../../common/playground/exercise'
import { E_CLASS } from '../../../common/student'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { debug } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { levelsOf } from '../../../model/mini_game/class_exercise/CCLASS_INFO'
import { playFilm } from '../../../model/mini_game/class_exercise/play_film'
import type { Answers, ClassMap, ExerciseEnd } from '../../../model/mini_game/class_exercise/records'
import { isMarked, mark } from '../../../model/mini_game/marks'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { newWish } from '../../../model/while_here'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { settle_win as layout } from '../../../ui/mini_game/class_exercise/settle_win'
import { asksAgain } from '../../asks_again'
import { Settlement } from './Settlement'

const art = (name: string) => `class_exercise/page/win/${name}.png`
const MARKS = [art('yxxj_zctz_pic_zhengque'), art('yxxj_zctz_pic_cuowu')] as const

/** Who is glad with the child, by its grade. */
const friends = {
  small: { url: 'class_exercise/spine/doni.sk', scale: 0.8, glad: 'gaoxing', sad: 'wrong' },
  large: { url: 'class_exercise/spine/jingling.sk', scale: 0.4, glad: 'spirit_r', sad: 'spirit_w' },
}

/** The end of a level of the lessons' exercises: after a play with its stars, or later as it was. */
export class settle_win extends Page(layout) {
  private readonly model = CGameInfo.instance().classInfo
  /** How the play ended; nothing if the child only looks at an old one. */
  private end: ExerciseEnd | undefined
  /**
   * Partial, since the model may have no answers at all; the readers below supply their own
   * defaults.
   */
  private answers!: Partial<Answers>
  private settlement!: Settlement

  override setPageData(open: ParamRespOpenUI, end: Given<'settle_win'> = {}) {
    if (asksAgain(this, open, () => this.model.askAnswersAgain(end))) return
    // The default {} has no backCode either, so opening the window without parameters counts as
    // looking at an old play.
    this.end = end.backCode ? end : undefined
    this.answers = (this.end ? this.model.getAnswerData() : this.model.getLastAnswerData()) ?? {}
    this.settlement = new Settlement(this, this.answers as Answers, {
      sounds: 'class_exercise/music',
      marks: MARKS,
      alone: 426,
      leave: () => this.leave(),
      replay: () => this.play(),
      redo: (wrongIndex) => this.play(wrongIndex),
      explain: (index) => this.explain(index),
    })
    this.settlement.show(open, this.end)
    // The total is in seconds and the formatter gets milliseconds: 75 becomes 75000. Without a
    // total it shows the time for 0.
    this.timeLong.text = `答题时长:${CTimeTool.tickToTimeString((this.answers.total ?? 0) * 1000)}`
    this.topicAni.visible = this.spriit.visible = !!this.end
    this.detilTitle.visible = !this.end
    if (this.end) {
      this.celebrate()
      // Not awaited, so the report below does not wait for the backup or the flag.
      this.judgeOpenVedio()
    }
    this.report()
  }

  override onPageClose() {
    // Goes out on every way of closing after a play, be it leaving, replaying or explaining, but
    // not after a look at an old one.
    if (this.end) EventNotice.instance().Emit(E_CLASS_EVENT.EVENT_COMPLETE_TIP)
  }

  private celebrate() {
    const { right } = this.settlement
    this.topicAni.play(right ? 'win' : 'lost')
    // The child's attended class decides here, not the grade of the map: up to and including KID_3
    // it gets the small friend.
    const isSmall = this.model.getUserInfoToAttendClass() <= E_CLASS.KID_3
    const { url, scale, glad, sad } = friends[isSmall ? 'small' : 'large']
    this.spriit.url = url
    this.spriit.scale(scale)
    this.spriit.play(right ? glad : sad)
  }

  // On

  /** Back to the map. Whoever has done a lesson for the first time may have found a clue. */
  private async leave() {
    const { end, settlement } = this
    await this.close()
    if (!end) return
    // Taken after the close and asked again just before the clue opens, as loading the backup
    // takes time in between.
    const isWanted = newWish()
    const played = await this.played()
    if (!played) return
    const { map, place } = played
    // First means that the backup has no best mark for this level, and at least one right answer
    // is needed as well.
    const isFirst = !levelsOf(map)[place]?.bestMark && settlement.right > 0
    const isLessonDone = this.answers.testSort === 2
    if (!isLessonDone || !isFirst || !this.model.calculateMapStep(map.mapCode)) return
    // Clues belong to every second level: place 1 gives 2 / 2 - 1 = 0, place 3 gives 1, place 5
    // gives 2. An even place gives a fraction, such as 0.5 for place 2, which finds no entry, so
    // no clue opens.
    const clue = this.model.getMapRenderDataByMapCode(map.mapCode)?.reReadImg[(place + 1) / 2 - 1]
    if (clue && isWanted()) openPage('reRead_win', clue)
  }

  /** After the last level of a map its end is told, once. */
  private async judgeOpenVedio() {
    const isWanted = newWish(this)
    const played = await this.played()
    // Places count from 0: on a map of six levels, only place 5 goes on to the film.
    if (!played || played.place !== levelsOf(played.map).length - 1) return
    const { mapCode, endVideoUrl } = played.map
    // The map's code is part of the flag, so each map's film is remembered separately.
    const flag = `${E_FLAG.SUBJECT_VIDEO_END_}${mapCode}`
    // The cheap test for a film comes first, and isWanted last, so that it also covers the time
    // spent waiting for the mark.
    if (!endVideoUrl || (await isMarked(flag, E_FLAG_SUBJECT.CLASS)) || !isWanted()) return
    mark(flag, E_FLAG_SUBJECT.CLASS)
    playFilm(endVideoUrl)
  }

  /** The map as it was before the play, and the level's place on it. */
  private async played(): Promise<{ map: ClassMap; place: number } | undefined> {
    const { cnId, testSort } = this.answers
    try {
      const map = await this.model.loadBackUpData()
      // The lesson and the sort must both match, and the last match wins. Without a match the
      // index is -1, which the next line turns into 0.
      const place = levelsOf(map).findLastIndex(({ olCnId, level }) => olCnId === cnId && level === testSort)
      return { map, place: Math.max(0, place) }
    } catch (error) {
      // The caller then gets undefined, and both callers stop there without a film or a clue.
      debug(error)
      onShowTips('读取本地缓存失败----打開綫索')
    }
  }

  // Once more

  /** Plays the level again, or only its wrong questions. */
  private play(wrongIndex?: number[]) {
    // Serves both replay and redo: a list of wrong questions adds the again part with the log of
    // this play, while without one the spread adds nothing.
    const { cnId = 0, testSort = 1, testSortName, chapterId } = this.answers
    // A redo stays with the textbook of the play that just ended; a full replay takes that of the
    // current map.
    const textbookId = wrongIndex ? this.end?.tId : this.model.getMapProgress()?.textbookId
    this.model.playLevel({
      textbookId,
      olCnId: cnId,
      level: testSort,
      levelName: testSortName,
      chapterId,
      ...(wrongIndex && {
        again: { wrongIndex, logId: this.end?.logId, fields: { ...this.fields, questId: chapterId } },
      }),
      leave: () => this.close(),
    })
  }

  /** Has the host explain a question. */
  private explain(index: number) {
    const { fields, who } = this
    // The model gets the answers before the window closes; the index counts from 0, while the
    // statistics get it plus one.
    this.model.explainTo(this.answers, index, fields)
    this.close()
    SENSOR.RURIRE.游乐园_同步练习_解析界面打开({ ...fields, questId: `${index + 1}`, userId: who.userId })
  }

  // What the statistics get to know

  private get fields() {
    // Keeps the three keys present when the model knows nothing about the level, so the spreads
    // elsewhere still yield strings.
    const none = { grade: '', topic: '', stage: '' }
    return this.model.sensorsFun(this.answers.cnId, this.answers.testSort ?? 0) ?? none
  }

  private get who() {
    return { userId: `${this.model.getUserInfo()?.data?.id ?? 'undefine'}`, park_time: `${clock.now()}` }
  }

  private report() {
    // Without progress on a map nothing is reported, neither for a fresh play nor for an old one.
    if (!this.model.getMapProgress()) return
    SENSOR.RURIRE.游乐园_同步练习_关卡完成({ ...this.fields, rank: `${this.settlement.right}`, ...this.who })
  }
}
