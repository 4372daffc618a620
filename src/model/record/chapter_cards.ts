import { ECRAD_TITLE_SKIN, EENTRANCE_TYPE, ELOCK_STATUS, ESTUDY_STATUS } from '../../common/lessons/lessons'
import { E_FORMAT_DATE_TYPE } from '../../common/time'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { formatDate } from '../../core/tools/dates'
import { getImageResizerUrl, omission } from '../../core/tools/texts'
import type { CampRecord, Chapter } from './chapters'

const { AI, PARENTS } = EENTRANCE_TYPE
const { WAIT, INCLASS, FINISH } = ESTUDY_STATUS

const assets = (name: string) => `pages/main_ui/assets/${name}.png`
const art = (name: string) => `pages/record/chi_record/${name}.png`

/** The lesson's own button, all others, and those whose part is done. */
export const LESSON_SKIN = assets('btn_8')
export const PLAIN_SKIN = assets('btn_9')
export const DONE_SKIN = art('img_r')

const WHITE = '#FFFFFF'
const DONE = '#24C8C5'
const SOFT = '#80888D'
const EXPIRED = '#E63A15'
/** So wide a name can be read on a phone; a Chinese letter counts two. The lesson's own note has all of it. */
const LONGEST = 32
/** Of white words on a button. */
const OUTLINE = 6

/** The camp as its cards depend on it. */
export interface Look {
  entrance: EENTRANCE_TYPE
  isExpired: boolean
  /** Of its own size that a cover is asked for, in percent. */
  coverSize: number
  /** A chapter's place in the whole camp, where only some are shown. */
  placeOf?: (chapter: Chapter) => number
}

const isAiLike = (entrance: EENTRANCE_TYPE) => entrance === AI || entrance === PARENTS

/**
 * Which buttons a chapter has. Where all three parts are there each says whether it is done; a lesson with one more
 * part, or alone, has plain buttons.
 */
export function getBtnStatus(chapter: Chapter, entrance: EENTRANCE_TYPE) {
  const hasExercise = !!chapter.onlineWorkId
  const hasPreview = !!chapter.previewId && isAiLike(entrance)
  const all = hasPreview && hasExercise
  const part = (text: string, isDone: boolean) => ({
    visible: all,
    skin: isDone ? DONE_SKIN : PLAIN_SKIN,
    text: isDone ? `已${text}` : text,
    color: isDone ? DONE : WHITE,
  })
  const plain = hasExercise && !all
  return {
    btn_yx: part('预习', !!chapter.prepareStatus),
    btn_study1: part('上课', chapter.studyStatus === FINISH),
    btn_work1: part('巩固', !!chapter.onlineWorkStatus),
    btn_work: plain,
    btn_study: plain,
    btn_yx1: hasPreview && !hasExercise,
    btn_study2: hasPreview && !hasExercise,
    btn_jrkt: entrance === PARENTS || (!hasExercise && !hasPreview),
  }
}

/** How a card looks as a whole: done, the one to do now, another one that is open, or later. */
type Mood = 'done' | 'now' | 'open' | 'later'

const moodOf = (chapter: Chapter | undefined, isNow: boolean): Mood => {
  if (!chapter || chapter.lockStatus === ELOCK_STATUS.LOCK) return 'later'
  if (chapter.studyStatus === FINISH) return 'done'
  return isNow ? 'now' : 'open'
}

const surroundings = (mood: Mood, number: number) => ({
  img_bg: art(`card_${mood}`),
  img_stone: art(`stone_${mood}`),
  img_who: { visible: mood === 'now' },
  lab_no: { text: `${number}`, visible: number > 0 },
})

/** A record for each card of a camp, by the names of the card's nodes. */
export function setNewListItemData({ chapterList, presetNum = 0 }: CampRecord, look: Look) {
  const next = look.isExpired ? -1 : chapterList.findIndex((chapter) => moodOf(chapter, true) === 'now')
  const isComplete = chapterList.length >= presetNum
  const cards = chapterList.map((chapter, i) => ({
    ...cardOf(chapter, look),
    ...surroundings(moodOf(chapter, i === next), (look.placeOf?.(chapter) ?? i) + 1),
    img_jt: i === chapterList.length - 1 && isComplete ? '' : art('img_8'),
  }))
  return isComplete && presetNum ? cards : [...cards, moreToCome()]
}

export type ChapterCard = ReturnType<typeof setNewListItemData>[number]

function cardOf(chapter: Chapter, { entrance, isExpired, coverSize }: Look) {
  const isLocked = chapter.lockStatus === ELOCK_STATUS.LOCK
  const isStudied = !isLocked && chapter.studyStatus === FINISH
  const { badge, line } = stateOf(chapter, entrance)
  const buttons = getBtnStatus(chapter, entrance)
  const disabled = isLocked || isExpired
  const lesson = disabled ? PLAIN_SKIN : LESSON_SKIN
  // A tap on what is closed goes to the card, which says why.
  const closed = { disabled, mouseThrough: disabled || undefined }
  const part = ({ visible, skin }: { visible: boolean; skin: string }) => ({
    visible,
    skin: isExpired ? PLAIN_SKIN : skin,
    ...closed,
  })
  const words = ({ text, color }: { text: string; color: string }) => {
    const shown = isExpired ? WHITE : color
    return { text, color: shown, stroke: shown === WHITE ? OUTLINE : 0 }
  }
  const plain = (visible: boolean, skin = PLAIN_SKIN) => ({ visible, skin, ...closed })
  const hasStars =
    isAiLike(entrance) && (!!chapter.prepareStatus || !!chapter.onlineWorkStatus || chapter.studyStatus === FINISH)
  return {
    img: { skin: getImageResizerUrl(chapter.coverUrl, coverSize), mouseEnabled: !isLocked, visible: true },
    lab_title: omission(chapter.chapterName ?? '', LONGEST),
    lab_time: isExpired ? { text: '已过期', color: EXPIRED } : { text: line, color: SOFT },
    img_title: badge,
    img_cd: { visible: isStudied },
    img_suo: { visible: isLocked },
    img_def: { visible: false },
    clip: { visible: hasStars, value: chapter.getStarNum ?? 0 },
    starCount: { visible: hasStars },
    btn_yx: part(buttons.btn_yx),
    yxlab: words(buttons.btn_yx),
    btn_study1: part(buttons.btn_study1),
    classlab: words(buttons.btn_study1),
    btn_work1: part(buttons.btn_work1),
    worklab: words(buttons.btn_work1),
    btn_yx1: plain(buttons.btn_yx1),
    btn_study: plain(buttons.btn_study, lesson),
    btn_study2: plain(buttons.btn_study2, lesson),
    btn_work: plain(buttons.btn_work),
    btn_jrkt: plain(buttons.btn_jrkt, lesson),
  }
}

/** The badge on a card's edge, and what is said below its name. */
function stateOf(chapter: Chapter, entrance: EENTRANCE_TYPE): { badge: string; line: string } {
  const { NO_ENTRY, RENEGING, FINISH: OVER, NO_FINISH } = ECRAD_TITLE_SKIN
  const { studyStatus, previewId, onlineWorkId, prepareStatus, onlineWorkStatus } = chapter
  const opens = new CTimeTool().getTimeFromLocalTime(chapter.unlockTime)
  const time = formatDate(opens, E_FORMAT_DATE_TYPE.MINURES)
  const { badge, line } = state()
  if (entrance !== PARENTS) return { badge, line }
  return { badge, line: `${formatDate(opens, E_FORMAT_DATE_TYPE.DATE)}开课 ${chapter.playNum ?? 0}次播放` }

  function state() {
    if (chapter.lockStatus === ELOCK_STATUS.LOCK) return { badge: '', line: NO_ENTRY.text + time }
    if (studyStatus === WAIT) {
      if (isAiLike(entrance) && (prepareStatus || onlineWorkStatus)) return { badge: '', line: RENEGING.text }
      const isFresh = !!previewId && !!onlineWorkId && !prepareStatus && !onlineWorkStatus
      return { badge: NO_ENTRY.skin, line: isFresh ? '开课啦，快去预习课程吧！' : NO_ENTRY.text + time }
    }
    if (studyStatus === INCLASS) return { badge: entrance === PARENTS ? NO_FINISH.skin : '', line: RENEGING.text }
    if (studyStatus !== FINISH) return { badge: '', line: time }
    if (!isAiLike(entrance)) return { badge: OVER.skin, line: OVER.text }
    const isAllDone = (!previewId || prepareStatus) && (!onlineWorkId || onlineWorkStatus)
    return { badge: '', line: isAllDone ? OVER.text : RENEGING.text }
  }
}

/** Stands behind the last chapter while others are still to come. */
function moreToCome() {
  const hidden = { visible: false }
  const button = { ...hidden, skin: PLAIN_SKIN, disabled: true, mouseThrough: true }
  const label = { text: '', color: WHITE, stroke: 0 }
  return {
    img: { skin: '', mouseEnabled: false, ...hidden },
    lab_title: '',
    lab_time: { text: ECRAD_TITLE_SKIN.DEFAULT.text, color: SOFT },
    img_title: '',
    img_cd: hidden,
    img_suo: hidden,
    img_def: { visible: true },
    clip: { ...hidden, value: 0 },
    starCount: hidden,
    btn_yx: button,
    yxlab: label,
    btn_study1: button,
    classlab: label,
    btn_work1: button,
    worklab: label,
    btn_yx1: button,
    btn_study: button,
    btn_study2: button,
    btn_work: button,
    btn_jrkt: button,
    ...surroundings('later', 0),
    img_jt: '',
  }
}
