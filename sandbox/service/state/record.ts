/*
 * Puts together camps and their chapters as one child sees them. The fixed plans are joined with
 * two states per child, the parts that it finished and the chapters that it rated: `finish` and
 * `rate` write these, and `campOf` reads them by way of `chapterOf`. A chapter's number is derived
 * from its camp and its place, and its other ids are that number plus a fixed offset.
 */
import { ELOCK_STATUS, ESTUDY_STATUS } from '../../../src/common/lessons/lessons'
import type { CampRecord, Chapter } from '../../../src/model/record/chapters'
import { type Child, isNew, kept } from '../family'
import { serverTime } from './lesson/lessons'

const DAY = 864e5
/**
 * For each finished part: a chapter with preview, lesson and exercise done shows 9.
 */
const STARS = 3

/** What a child can do in a chapter. */
export type CampPart = 'preview' | 'lesson' | 'exercise' | 'video'

interface Planned {
  name: string
  picture: string
  /** Without it the chapter is a lesson alone. */
  has?: ('preview' | 'exercise')[]
  /** Done from the beginning. */
  done?: CampPart[]
  /** Days until it opens. */
  opensIn?: number
  /**
   * Changes only the `type` that the chapter reports; whether it is over depends on its finished
   * parts.
   */
  isVideo?: boolean
}

/**
 * Whatever a plan has besides its chapters goes into the camp's record as it stands.
 */
interface Plan extends Partial<CampRecord> {
  name: string
  chapters: Planned[]
}

const both: Planned['has'] = ['preview', 'exercise']
const all: CampPart[] = ['preview', 'lesson', 'exercise']

/** By `campId`. */
const plans: { [campId: number]: Plan } = {
  141: {
    name: '思维小营地',
    presetNum: 8,
    newRole: 1,
    noticeBeforeClassStatus: 1,
    moreDetailStatus: 1,
    evaStatus: 1,
    moreDetailUrl: 'https://example.com/camp',
    noticeBeforeClassImgUrl: [1, 2, 3].map((n) => `/pictures/record/notice_${n}.png`),
    chapters: [
      { name: '找规律', picture: 'puzzle', has: both, done: all },
      { name: '分一分', picture: 'pizza', has: both, done: ['preview', 'lesson'] },
      { name: '小小设计师', picture: 'crane', has: both },
      { name: '称一称', picture: 'scales', has: ['exercise'] },
      { name: '看谁跑得快', picture: 'horse', has: ['preview'], isVideo: true },
      { name: '数字魔术', picture: 'magic', has: both, opensIn: 2 },
    ],
  },
  142: {
    name: '数字小火车',
    presetNum: 3,
    campEvalId: 9142,
    campEvalStatus: true,
    evaStatus: 1,
    chapters: [
      { name: '火车开啦', picture: 'train', has: both, done: all },
      { name: '上车和下车', picture: 'station', has: both, done: all },
      { name: '到站了', picture: 'flag', has: ['exercise'], done: ['lesson', 'exercise'] },
    ],
  },
  143: {
    name: '图形大冒险第二季',
    presetNum: 10,
    moreDetailStatus: 1,
    moreDetailUrl: 'https://example.com/camp',
    chapters: [
      { name: '圆圆的世界', picture: 'ball', has: both },
      { name: '会变的方块', picture: 'shapes', opensIn: 1 },
    ],
  },
  144: {
    name: '魔法数学课',
    presetNum: 4,
    newRole: 1,
    chapters: [
      { name: '帽子里的兔子', picture: 'rabbit', done: ['lesson'] },
      { name: '消失的硬币', picture: 'coin', has: ['exercise'] },
      { name: '神奇的纸牌', picture: 'cards' },
      { name: '最后的魔法', picture: 'magic', opensIn: 3 },
    ],
  },
  145: {
    name: '冬令营',
    presetNum: 3,
    evaStatus: 1,
    moreDetailStatus: 1,
    moreDetailUrl: 'https://example.com/camp',
    chapters: [
      { name: '堆雪人', picture: 'snow', has: both, done: all },
      { name: '滑雪去', picture: 'ski', has: both },
      { name: '冰上的数', picture: 'ice' },
    ],
  },
  146: {
    name: '怎样陪孩子做题',
    presetNum: 3,
    chapters: [
      { name: '多问一个为什么', picture: 'parents', done: ['video'] },
      { name: '错题是朋友', picture: 'books' },
      { name: '每天十五分钟', picture: 'clock' },
    ],
  },
  147: {
    name: '一起读绘本',
    presetNum: 2,
    chapters: [
      { name: '先看图，再读字', picture: 'books' },
      { name: '换你讲给我听', picture: 'parents' },
    ],
  },
  148: {
    name: '作息小时钟',
    presetNum: 2,
    chapters: [
      { name: '睡前半小时', picture: 'clock' },
      { name: '自己的小计划', picture: 'parents' },
    ],
  },
}

/** What a child has done so far, by the number of the chapter; and its opinions. */
const done = kept('campParts', (): { [chapterId: number]: CampPart[] } => ({}))
/**
 * Numbers of rated chapters. A second opinion adds the number again, which changes nothing, as the
 * list is only asked whether it includes one.
 */
const rated = kept('campOpinions', (): number[] => [])

/**
 * The third chapter of camp 141 has `i` = 2 and so the number 14103. Moving a chapter within its
 * plan hands its progress to another one, and after 100 chapters the numbers would run into those
 * of the next camp.
 */
const numberOf = (campId: number, i: number) => campId * 100 + i + 1
/**
 * Joins what the plan calls done, which a new child doesn't get, with what the child finished
 * itself. The set drops a part that is in both; otherwise its stars would count twice.
 */
const partsOf = (child: Child, campId: number, i: number): CampPart[] => [
  ...new Set([
    ...((!isNew(child) && plans[campId].chapters[i].done) || []),
    ...(done(child)[numberOf(campId, i)] ?? []),
  ]),
]

/** A camp as a child sees it; with a word, only what has to do with it. */
export function campOf(child: Child, campId: number, keyword = ''): CampRecord | undefined {
  const plan = plans[campId]
  if (!plan) return undefined
  const { chapters, ...camp } = plan
  // Numbers are given before the keyword filters, so a chapter keeps its own in every search. The
  // empty keyword is part of any name and lets all chapters through.
  const chapterList = chapters.map((planned, i) => chapterOf(child, campId, planned, i))
  return {
    id: campId - 100,
    campId,
    ...camp,
    chapterList: chapterList.filter(({ chapterName }) => chapterName.includes(keyword)),
  }
}

/**
 * Without `opensIn` the unlock time is `i - 9` days from now: nine days ago for the first chapter,
 * eight for the second. With `opensIn` 2 it lies two days ahead, and the chapter is locked. An id
 * of 0 says that there is no preview or exercise.
 */
function chapterOf(
  child: Child,
  campId: number,
  { name, picture, has = [], opensIn, isVideo }: Planned,
  i: number,
): Chapter {
  const parts = partsOf(child, campId, i)
  const chapterId = numberOf(campId, i)
  // Either part is enough, whatever the chapter's type; preview and exercise alone leave it
  // waiting.
  const isOver = parts.includes('lesson') || parts.includes('video')
  return {
    chapterId,
    chapterName: name,
    coverUrl: `/pictures/record/${picture}.png`,
    unlockTime: serverTime(Date.now() + (opensIn ?? i - 9) * DAY),
    lockStatus: opensIn ? ELOCK_STATUS.LOCK : ELOCK_STATUS.UNLOCK,
    studyStatus: isOver ? ESTUDY_STATUS.FINISH : ESTUDY_STATUS.WAIT,
    previewId: has.includes('preview') ? chapterId + 50_000 : 0,
    prepareStatus: parts.includes('preview'),
    onlineWorkId: has.includes('exercise') ? chapterId + 60_000 : 0,
    onlineWorkStatus: parts.includes('exercise'),
    getStarNum: parts.length * STARS,
    playNum: 36 + (done(child)[chapterId]?.length ?? 0),
    type: isVideo ? 5 : 1,
    relationId: chapterId + 70_000,
    isEvaluate: rated(child).includes(chapterId) ? 1 : 0,
    campChapterId: chapterId + 80_000,
    about: `<p>和小伙伴一起动脑筋，学会“${name}”。</p><p>学完以后，讲给爸爸妈妈听吧！</p>`,
    reportId: chapterId + 90_000,
  }
}

/** The child has done a part of a chapter. */
export function finish(child: Child, chapterId: number, part: CampPart) {
  // The new list is stored as well as returned, so the push below reaches the child's state.
  const parts = (done(child)[chapterId] ??= [])
  // Doing a part again adds neither stars nor plays.
  if (!parts.includes(part)) parts.push(part)
}

export function rate(child: Child, campChapterId: number) {
  // Takes off the offset that `chapterOf` put on `campChapterId`: 94103 becomes 14103, the number
  // that `isEvaluate` looks for.
  rated(child).push(campChapterId - 80_000)
}
