/*
 * Lists the recorded camps behind an entrance of the client. The camps are built once, when the
 * module loads, and shared by all children, so the route copies an entry before giving it a new
 * opening time. An unknown entrance gets an empty list.
 */
import { EENTRANCE_TYPE } from '../../../../src/common/lessons/lessons'
import type { Camp } from '../../../../src/model/record/camps'
import { isNew } from '../../family'
import { type Ask, ok, routes } from '../../route'
import { serverTime } from '../../state/lesson/lessons'

const { AI, RECORD, RM, PARENTS } = EENTRANCE_TYPE

/**
 * The campId is the id plus 100, so camp 44 has campId 144; chapters.ts compares with 143 and 144
 * and relies on this. The opening time lies 864e6 milliseconds, ten days, before the module was
 * loaded. Whatever is in more comes last and replaces the defaults.
 */
const camp = (id: number, name: string, cover: string, more: Partial<Camp> = {}): Camp => ({
  id,
  campId: id + 100,
  name,
  coverUrl: `/pictures/record/${cover}.png`,
  openTime: serverTime(Date.now() - 864e6),
  validity: '长期有效',
  isTimeOut: false,
  playNum: 128,
  chapterCount: 8,
  description: '',
  ...more,
})

/** By entrance. Nothing is there yet of the lessons for everybody. */
const camps: { [entrance: number]: Camp[] } = {
  [AI]: [
    camp(41, '思维小营地', 'puzzle'),
    camp(42, '数字小火车', 'train'),
    camp(43, '图形大冒险', 'shapes'),
    camp(45, '冬令营', 'snow', { isTimeOut: true }),
  ],
  [RECORD]: [camp(44, '魔法数学课', 'magic'), camp(45, '冬令营', 'snow', { isTimeOut: true })],
  [RM]: [camp(41, '思维小营地', 'puzzle')],
  [PARENTS]: [
    camp(46, '怎样陪孩子做题', 'parents', { description: '每天十五分钟就够了' }),
    camp(47, '一起读绘本', 'books', { description: '从看图说话开始', playNum: 96, chapterCount: 2 }),
    camp(48, '作息小时钟', 'clock', { description: '早睡早起不用催', playNum: 64, chapterCount: 2 }),
  ],
}

/** The recorded lessons, from their lists on. */
export default routes({
  'api_index.php/index/record/newCateList': ({ child, body }: Ask<{ entranceType: number }>) =>
    // On the first day everything has just been opened, and nothing has expired.
    ok(
      (camps[body.entranceType] ?? [])
        .filter(({ isTimeOut }) => !isTimeOut || !isNew(child))
        .map((each) => (isNew(child) ? { ...each, openTime: serverTime(Date.now()) } : each)),
    ),
})
