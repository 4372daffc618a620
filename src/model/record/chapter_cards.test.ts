/*
 * Checks how chapters become card records: which buttons show, what badge and line a state gets,
 * when stars appear, what is closed, and how the row of cards ends. Small builders make a chapter
 * and a camp around it, and a case overrides the fields it is about. Cases on looks go through
 * `cardOf` to `setNewListItemData`; the button table asks `getBtnStatus` directly, and the last
 * test asks `materialOf` about a camp's flags.
 */
import { expect, test } from 'vitest'
import { EENTRANCE_TYPE } from '../../common/lessons/lessons'
import { DONE_SKIN, getBtnStatus, LESSON_SKIN, PLAIN_SKIN, setNewListItemData } from './chapter_cards'
import { type CampRecord, type Chapter, materialOf, RECORD_RELETYPE } from './chapters'

const { AI, RECORD, RM, PARENTS } = EENTRANCE_TYPE

/**
 * Open and not yet begun unless told otherwise; `more` is spread last, so that a case's fields
 * win.
 */
const chapter = (more: Partial<Chapter> = {}): Chapter => ({
  chapterId: 1,
  chapterName: '找规律',
  coverUrl: 'a.png',
  unlockTime: '2026-03-05 19:30',
  lockStatus: 2,
  studyStatus: 0,
  ...more,
})
const camp = (presetNum: number, ...chapterList: Chapter[]): CampRecord => ({
  id: 1,
  campId: 2,
  name: '',
  presetNum,
  chapterList,
})
const look = (entrance = AI, isExpired = false) => ({ entrance, isExpired, coverSize: 40 })
/**
 * A `presetNum` of 1 makes the camp complete with its one chapter, so no card for later lessons is
 * added and the first card is the chapter's.
 */
const cardOf = (of: Partial<Chapter>, entrance = AI, isExpired = false) =>
  setNewListItemData(camp(1, chapter(of)), look(entrance, isExpired))[0]

const parts = { previewId: 5, onlineWorkId: 6 }

test.each([
  ['all three parts', AI, parts, 'btn_yx btn_study1 btn_work1'],
  ['an exercise', AI, { onlineWorkId: 6 }, 'btn_work btn_study'],
  ['a preview', AI, { previewId: 5 }, 'btn_yx1 btn_study2'],
  ['the lesson alone', AI, {}, 'btn_jrkt'],
  ['a preview that is not for this camp', RM, parts, 'btn_work btn_study'],
  ['a film', RECORD, { previewId: 5 }, 'btn_jrkt'],
  ['a film for parents', PARENTS, {}, 'btn_jrkt'],
])('a chapter with %s has its buttons', (_, entrance, of, shown) => {
  const buttons = Object.entries(getBtnStatus(chapter(of), entrance))
  // Three buttons have an object for their state, the others a bare boolean. Names stay in the
  // order of `getBtnStatus`'s keys, so moving a key there breaks the expected strings.
  const visible = buttons.filter(([, state]) => (typeof state === 'object' ? state.visible : state))
  expect(visible.map(([name]) => name).join(' ')).toBe(shown)
})

test.each([
  ['locked', AI, { lockStatus: 1 }, '', '开课时间 2026-03-05'],
  ['fresh', AI, parts, 'img_11', '开课啦，快去预习课程吧！'],
  ['fresh, without a preview', AI, {}, 'img_11', '开课时间 2026-03-05'],
  ['begun with its preview', AI, { ...parts, prepareStatus: true }, '', '课程没学完，继续去学吧！'],
  ['half seen', RECORD, { studyStatus: 1 }, '', '课程没学完，继续去学吧！'],
  ['studied', RECORD, { studyStatus: 2 }, 'img_7', '已学完，可复习！'],
  ['studied, but for its exercise', AI, { ...parts, studyStatus: 2, prepareStatus: true }, '', '课程没学完'],
  ['all done', AI, { onlineWorkId: 6, onlineWorkStatus: true, studyStatus: 2 }, '', '已学完，可复习！'],
  ['half seen by parents', PARENTS, { studyStatus: 1, playNum: 7 }, 'img_22', '2026-03-05开课 7次播放'],
])('a chapter that is %s says so', (_, entrance, of, badge, line) => {
  const { img_title, lab_time } = cardOf(of, entrance)
  // An empty badge stays '' here instead of becoming a path without a name.
  expect(img_title).toBe(badge && `pages/record/chi_record/${badge}.png`)
  expect(lab_time.text).toContain(line)
})

test('parts that are done look done, and the stars are there from the first one on', () => {
  const card = cardOf({ ...parts, prepareStatus: true, getStarNum: 3 })
  expect([card.btn_yx.skin, card.btn_study1.skin]).toEqual([DONE_SKIN, PLAIN_SKIN])
  expect([card.yxlab, card.classlab]).toMatchObject([
    { text: '已预习', color: '#24C8C5' },
    { text: '上课', color: '#FFFFFF' },
  ])
  expect(card.clip).toEqual({ visible: true, value: 3 })
  expect(cardOf(parts).clip.visible).toBe(false)
  // A film has no stars even when studied, as its entrance isn't AI or PARENTS.
  expect(cardOf({ ...parts, studyStatus: 2 }, RECORD).clip.visible).toBe(false)
})

test('nothing can be begun in a locked chapter, nor in a camp that is over', () => {
  const locked = cardOf({ onlineWorkId: 6, lockStatus: 1 })
  expect([locked.btn_study, locked.btn_work]).toMatchObject([{ disabled: true, skin: PLAIN_SKIN }, { disabled: true }])
  expect([locked.img.mouseEnabled, locked.img_suo.visible]).toEqual([false, true])
  // The finished preview would have `DONE_SKIN`, but expiry overrides it.
  const over = cardOf({ ...parts, prepareStatus: true }, AI, true)
  expect(over).toMatchObject({
    lab_time: { text: '已过期', color: '#E63A15' },
    btn_yx: { disabled: true, skin: PLAIN_SKIN },
  })
  // The cover is closed by the lock alone, so an expired camp's chapter can still be tapped.
  expect(over.img.mouseEnabled).toBe(true)
  expect(cardOf({ onlineWorkId: 6 }).btn_study).toMatchObject({ visible: true, disabled: false, skin: LESSON_SKIN })
})

test('more is announced behind the last chapter until the camp is complete', () => {
  const arrows = (presetNum: number) =>
    setNewListItemData(camp(presetNum, chapter(), chapter()), look()).map(({ img_jt, lab_time }) => [
      !!img_jt,
      lab_time.text.slice(0, 4),
    ])
  expect(arrows(10)).toEqual([
    [true, '开课时间'],
    [true, '开课时间'],
    [false, '更多课程'],
  ])
  expect(arrows(2)).toEqual([
    [true, '开课时间'],
    [false, '开课时间'],
  ])
  // With 0 the two chapters count as complete, so the last loses its arrow, yet the announcing
  // card is still added because no total is known.
  expect(arrows(0)).toEqual([
    [true, '开课时间'],
    [false, '开课时间'],
    [false, '更多课程'],
  ])
})

test('what can be read before a camp begins follows from its three flags', () => {
  // The enum is numeric, so its value leads back to its name: flags 1, 0, 1 give '101', then 5,
  // then 'XA'.
  const kind = (noticeBeforeClassStatus: number, moreDetailStatus: number, evaStatus: number) =>
    RECORD_RELETYPE[materialOf({ noticeBeforeClassStatus, moreDetailStatus, evaStatus })]
  expect([kind(1, 0, 0), kind(1, 1, 0), kind(1, 0, 1), kind(1, 1, 1)]).toEqual(['XUZHI', 'XD', 'XA', 'XAD'])
  // A flag counts when it is exactly 1, so 2 is read like 0.
  expect([kind(0, 1, 0), kind(0, 0, 1), kind(0, 0, 0), kind(0, 1, 1), kind(2, 0, 0)]).toEqual([
    ...['DETAIL', 'ASSESS', 'NULLYE', 'DA', 'NULLYE'],
  ])
})
