import { E_EVALUATE_STATUS, E_SWITCH, EENTRANCE_TYPE } from '../../common/lessons/lessons'
import type { ParamRespProto } from '../../terrok/request/envelope'
import { type CampRecord, type Chapter, isStudied } from './chapters'
import type { Place } from './start_part'

export type CampAnswer = Pick<ParamRespProto<CampRecord>, 'respData' | 'publicConfig' | 'isCache'>

/** What the camp's page knows of it. All that the page does shares this. */
export class OpenedCamp {
  entrance = EENTRANCE_TYPE.AI
  /** It is over: all of it can be seen, and nothing be done. */
  isExpired = false
  /** Whether lessons can be rated. */
  mIsEvaluateDimension: number = E_SWITCH.ON
  /** What the service has said last. */
  answer: CampAnswer | undefined
  /** The camp as it is shown, with those chapters alone that a search has found. */
  shown: CampRecord | undefined
  /** The camp as it is. */
  private whole: CampRecord | undefined

  /** Stars are given here, and counted up when the child comes back. */
  get givesStars(): boolean {
    return this.entrance === EENTRANCE_TYPE.AI || this.entrance === EENTRANCE_TYPE.PARENTS
  }

  get chapters(): readonly Chapter[] {
    return this.shown?.chapterList ?? []
  }

  /** What its cards depend on. */
  get look() {
    const { entrance, isExpired } = this
    return { entrance, isExpired }
  }

  get areAllStudied(): boolean {
    return this.chapters.every(isStudied)
  }

  /** Takes an answer of the service. It is copied: the client compares what it keeps with the next answer. */
  take(answer: CampAnswer, isSearch: boolean): CampRecord {
    const { respData, publicConfig } = answer
    const chapterList = respData.chapterList.map((chapter) => ({ ...chapter }))
    const camp = {
      ...respData,
      name: respData.name ?? '',
      chapterList,
      publicConfig: publicConfig as CampRecord['publicConfig'],
    }
    this.answer = answer
    this.shown = camp
    if (!isSearch) this.whole = camp
    return camp
  }

  /**
   * A shown chapter's place in the whole camp, and the record in which it has that place: after a search it would name
   * another one when the child comes back.
   */
  placeOf(chapter: Chapter): Place & { camp: CampRecord } {
    const find = ({ chapterList }: CampRecord) =>
      chapterList.findIndex(({ chapterId }) => chapterId === chapter.chapterId)
    const shown = this.shown!
    const index = this.whole ? find(this.whole) : -1
    if (index < 0) return { camp: shown, campId: shown.campId, index: find(shown) }
    return { camp: this.whole!, campId: shown.campId, index }
  }

  /** Whether the whole camp is shown. */
  get isWhole(): boolean {
    return this.shown === this.whole
  }

  /** Its lesson was rated. */
  rated({ chapterId }: Chapter) {
    for (const camp of [this.shown, this.whole])
      for (const chapter of camp?.chapterList ?? [])
        if (chapter.chapterId === chapterId) chapter.isEvaluate = E_EVALUATE_STATUS.ON
  }
}
