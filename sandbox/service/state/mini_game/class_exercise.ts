import { BOX, DAILY_STEP, rewardArray, STATUS } from '../../../../src/common/playground/exercise'
import { type Child, isNew, kept } from '../../family'
import { TICKET } from './store'
import { give } from './wallet'

// The maps of the lessons' exercises and of the daily practice: which hearts a child has, and what it has answered.

/** Hearts that a level can have, and its questions. */
export const FULL = 3
/** Levels and boxes of a lesson's map, and of a map of the daily practice. */
const CLASS_LEVELS = 8
const DAILY_LEVELS = 28

/** Best hearts by level, and the places of the boxes that were opened. */
export interface Road {
  marks: number[]
  opened: number[]
}

const fresh = (count: number): Road => ({ marks: Array(count).fill(0), opened: [] })
const done = (count: number): Road => ({ marks: Array(count).fill(FULL), opened: [...Array(count).keys()] })

/** By textbook. */
const classRoads = kept('class_roads', (): Record<number, Road> => ({}))
/** By difficulty, and the one that the child is on. */
const dailyRoads = kept('daily_roads', ({ record, past }): { step: DAILY_STEP | null; roads: Record<number, Road> } => {
  if (past === 'nothing') return { step: null, roads: {} }
  const begun = fresh(DAILY_LEVELS)
  // The older child has come further.
  const far = past === 'years' ? 17 : 4
  for (let i = 0; i < far; i++) begun.marks[i] = i % 4 === 2 ? 2 : FULL
  begun.opened = far > 4 ? [1] : []
  const step = record.attendClass > 3 ? DAILY_STEP.HARD : DAILY_STEP.NORMAL
  return { step, roads: { [step]: begun } }
})

/** How a play was answered, by its number. */
interface Log {
  answers: (0 | 1)[]
  seconds: number
  level: Played
}
const logs = kept('exercise_logs', ({ record }): { last: number; all: Record<number, Log> } => ({
  last: record.id * 1000,
  all: {},
}))

/** A level that is played. */
export interface Played {
  /** The textbook, or the difficulty of the daily practice. */
  map: number
  /** The lesson; 0 in the daily practice. */
  cnId: number
  /** The level's number as the client has it, and its place on the road. */
  level: number
  place: number
}

export const classRoad = (child: Child, textbook: number): Road => {
  const step = Math.floor(textbook / 100)
  const isOver = step < child.record.attendClass || (textbook % 100 === 1 && child.past === 'years')
  const begun = { ...fresh(CLASS_LEVELS), marks: [3, 3, 2, 0, 0, 0, 0, 0] }
  const seed = () =>
    isNew(child) || (!isOver && textbook % 100 !== 1) ? fresh(CLASS_LEVELS) : isOver ? done(CLASS_LEVELS) : begun
  return (classRoads(child)[textbook] ??= seed())
}

/** The daily road of a difficulty, which is the child's own from then on; without one that is asked for, its own. */
export function dailyRoad(child: Child, step: DAILY_STEP | null) {
  const daily = dailyRoads(child)
  daily.step = step ?? daily.step
  return daily.step && { step: daily.step, road: (daily.roads[daily.step] ??= fresh(DAILY_LEVELS)) }
}

/** What can be done at a place of a road: a level opens when the one before it has a heart. */
export function stateAt({ marks, opened }: Road, place: number, boxes: readonly number[]) {
  const status = marks[place] ? STATUS.PASS : !place || marks[place - 1] ? STATUS.UNLOCK : STATUS.LOCK
  const before = boxes.filter((box) => box < place).at(-1) ?? -1
  const isEarned = marks.slice(before + 1, place + 1).every((mark) => mark === FULL)
  const box = !boxes.includes(place) || !isEarned ? BOX.SHUT : opened.includes(place) ? BOX.OPENED : BOX.READY
  return { status, bestMark: marks[place], rewardStatus: box }
}

export const CLASS_BOXES = [1, 3, 5, 7]
export const DAILY_BOXES = rewardArray

/** Notes a play's answers; tells what the client hears when the child comes back. */
export function endPlay(child: Child, road: Road, level: Played, answers: (0 | 1)[]) {
  const right = answers.filter((answer) => answer).length
  const star = Math.max(0, right - road.marks[level.place])
  road.marks[level.place] += star
  child.stars += star
  const { all } = logs(child)
  const logId = ++logs(child).last
  all[logId] = { answers, seconds: 83, level }
  return { backCode: 1, logId, star, currStar: child.stars }
}

export const logOf = (child: Child, logId: number) => logs(child).all[logId]

/** The latest answers of a level. One that was passed before anything was noted had some, too. */
export function lastLog(child: Child, road: Road, level: Played): Log | undefined {
  const own = Object.values(logs(child).all).findLast(
    (log) => log.level.map === level.map && log.level.place === level.place,
  )
  const mark = road.marks[level.place]
  return own ?? (mark ? { answers: [0, 1, 2].map((i) => (i < mark ? 1 : 0)), seconds: 95, level } : undefined)
}

/** Opens a box; nobody gets anything twice. */
export function openBox(child: Child, road: Road, place: number, boxes: readonly number[]) {
  if (stateAt(road, place, boxes).rewardStatus !== BOX.READY) return undefined
  road.opened.push(place)
  child.stars += 10
  give(child, TICKET)
  return {
    rewards: [
      { name: '星星', count: 10, iconFileUrl: '/pictures/items/star.png' },
      { name: '挑战券', count: 1, iconFileUrl: '/pictures/items/ticket.png' },
    ],
  }
}
