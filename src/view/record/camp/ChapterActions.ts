/*
 * Turns a tap on a chapter's card into a page, a lesson or an exercise. The node that was hit is
 * traced up to a named part of the card, and that part together with the camp's entrance decides
 * the way. Locked chapters and expired camps end in a notice before the part is even looked for.
 * Chapter and entrance are read from the camp at each tap, so nothing is remembered between taps.
 */
import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import {
  E_NEW_TIP,
  EENTRANCE_TYPE,
  ELOCK_STATUS,
  ETIP_LOCK,
  ETITLE_EXPIRED,
  ETITLE_LOCK,
} from '../../../common/lessons/lessons'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import type { Node } from '../../../engine/node'
import { openHostPage } from '../../../model/host_page'
import { openPage } from '../../../model/open_page'
import type { ChapterWish } from '../../../model/pages/record'
import type { Chapter } from '../../../model/record/chapters'
import type { OpenedCamp } from '../../../model/record/OpenedCamp'
import {
  lacksPreview,
  leave,
  lessonCopy,
  startExercise,
  startLesson,
  startPreview,
} from '../../../model/record/start_part'
import type { ChapterCell } from './parts'

/** What a part of a card leads to. */
const WAYS = {
  img: 'detail',
  btn_yx: 'preview',
  btn_yx1: 'preview',
  btn_study: 'lesson',
  btn_study1: 'lesson',
  btn_study2: 'lesson',
  btn_jrkt: 'enter',
  btn_work: 'exercise',
  btn_work1: 'exercise',
} as const

const { AI, RECORD, PARENTS } = EENTRANCE_TYPE

/** What taps on a chapter's card do. */
export class ChapterActions {
  constructor(private readonly camp: OpenedCamp) {}

  tap(index: number, cell: ChapterCell, hit: Node) {
    const chapter = this.camp.chapters[index]
    if (!chapter) return
    // Asked before the expiry, so a locked chapter in an expired camp gets the notice about the
    // lock. Both notices answer a tap anywhere on the card.
    if (chapter.lockStatus === ELOCK_STATUS.LOCK) return this.onShowLockPop()
    if (this.camp.isExpired) return this.onShowExpiredPop()
    // The order of WAYS counts where parts lie inside each other: `img` comes first, so a hit
    // within both it and a button would lead to the details.
    const part = (Object.keys(WAYS) as (keyof typeof WAYS)[]).find((name) => isIn(hit, cell[name]))
    if (!part) return
    const way = WAYS[part]
    if (way === 'detail') this.onShowDetail(chapter)
    else if (way === 'preview') startPreview(this.camp.placeOf(chapter), chapter)
    else if (way === 'exercise') this.onBtnWorkClick(chapter)
    else this.onBtnStudyClick(chapter, way === 'enter')
  }

  /** What the lesson is about. */
  private onShowDetail(chapter: Chapter) {
    const { camp: data, index: courseIndex } = this.camp.placeOf(chapter)
    const { mIsEvaluateDimension: isEvaluateDimension, entrance: prType } = this.camp
    openPage('class_info', { courseIndex, data, isEvaluateDimension, prType })
  }

  /**
   * RECORD leaves for the host before any copy is made or preview asked for. For PARENTS only the
   * part that enters plays the video; the other lesson buttons show the details.
   */
  private onBtnStudyClick(chapter: Chapter, isEnter: boolean) {
    const { entrance } = this.camp
    const { camp: data, ...place } = this.camp.placeOf(chapter)
    if (entrance === RECORD)
      return void openHostPage('boutique_video_record_course', { courseIndex: place.index, data })
    if (entrance === PARENTS) return isEnter ? this.watchForParents(chapter) : this.onShowDetail(chapter)
    const copy = lessonCopy(this.camp.shown!, chapter)
    // The tap ends with the question; the lesson isn't started here. The popup gets the copy made
    // for the lesson, whereas `onBtnWorkClick` hands it the chapter itself.
    if (entrance === AI && lacksPreview(chapter)) return openPrePop({ ...place, text: '确定上课', data: copy })
    startLesson(place, copy, data.publicConfig, entrance === AI ? 1 : 2)
  }

  private watchForParents(chapter: Chapter) {
    // Comes before `leave`, which must not run for a video that the host can't open.
    if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.PARENTS_CLASS)) return
    const { camp: data, ...place } = this.camp.placeOf(chapter)
    leave(place, chapter, 'jzkt')
    const isEvaluateDimension = this.camp.mIsEvaluateDimension
    openHostPage('parent_video_course', { courseIndex: place.index, data, isEvaluateDimension })
  }

  private onBtnWorkClick(chapter: Chapter) {
    const place = this.camp.placeOf(chapter)
    if (this.camp.entrance === AI && lacksPreview(chapter))
      return openPrePop({ ...place, text: '确定巩固', data: chapter })
    startExercise(place, chapter)
  }

  private onShowLockPop() {
    openPage('pop_lock', [ETITLE_LOCK, ETIP_LOCK])
  }

  private onShowExpiredPop() {
    openPage('pop_lock', [ETITLE_EXPIRED, E_NEW_TIP.ETIP_EXPIRED])
  }
}

/** Asks whether the child wants to prepare itself first. */
const openPrePop = (wish: ChapterWish) => void openPage('pop_pre', wish)

/**
 * Climbs from the hit node through its parents, so a label inside a button counts as that button.
 * A null hit belongs to nothing.
 */
function isIn(hit: Node | null, node: Node): boolean {
  for (let at = hit; at; at = at.parent) if (at === node) return true
  return false
}
