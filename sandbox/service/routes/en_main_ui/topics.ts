/*
 * Serves the topic courses, the monthly and stage tests, and the small things around an English
 * account, such as nicknames and teachers. Topics are a fixed table filtered for each request,
 * while the lessons shown under them are the child's own. A test counts as taken once its url is
 * in the child's `stored` list: the host adds it through 'host/english/tested', and the lists and
 * the prompt are worked out from it anew at each request.
 */
import { E_EN_COURSE_TYPE } from '../../../../src/common/lessons/english'
import { type Child, kept } from '../../family'
import { type Ask, ok, routes } from '../../route'
import { englishAccount } from '../../state/en_main_ui/account'
import { courseOf, listOf } from '../../state/en_main_ui/courses'

/**
 * Each string is one group, cut at single spaces, so a name must not contain one.
 */
const groups = (...names: string[]) => names.map((line) => ({ listName: line.split(' ') }))

const names = {
  man: groups(
    'Leo Tom Ben Sam Max Jack Noah',
    'Oliver Henry Lucas Jacob Daniel Oscar',
    'Tim Dan Ian Finn',
    'Adam Alex Eric Kevin Peter Simon',
  ),
  woman: groups(
    'Lily Emma Amy Mia Zoe Lucy Ella',
    'Alice Grace Chloe Sophie Ruby Daisy',
    'Anna Eva Ivy Kate Rose Nora',
  ),
}

const teachers = ['Emma Wood', 'Ben Hill', 'Kate Green']

// Topics

const categories = ['推荐', '自然拼读', '高频词汇', '口语拓展', 'STEAM', '英语绘本小剧场']

/** Each of these is shown in another state. */
const STATES = [
  { specialSpType: 2, courseRecord: 0 },
  { specialSpType: 1, courseRecord: 1 },
  { specialSpType: 3, courseRecord: 0 },
  { specialSpType: 4, courseRecord: 1 },
  { specialSpType: 5, courseRecord: 0 },
]

/**
 * `category` and `state` are positions in `categories` and `STATES`. The call topic(1, …, 1, 1, 1,
 * 2) gives the second category, 4 + 1 = 5 classes, level 1, the recommendations Level1 and Level2,
 * and the second state. `classCount` stays between 4 and 8, and at least one level is needed for
 * `level`.
 */
const topic = (unit: number, znName: string, category: number, state: number, ...levels: number[]) => ({
  znName,
  categoryName: categories[category],
  classCount: 4 + (unit % 5),
  level: levels[0],
  unit,
  recommendLevel: levels.map((level) => `Level${level}`),
  coursewareSpStatus: STATES[state],
})

const topics = [
  topic(1, '字母宝宝去旅行', 1, 1, 1, 2),
  topic(2, '会唱歌的元音', 1, 0, 2, 3),
  topic(3, '我的一百个好朋友', 2, 0, 3),
  topic(4, '每天都会说的词', 2, 3, 2, 3),
  topic(5, '勇敢说出来', 3, 2, 5, 6),
  topic(6, '和小熊一起点餐', 3, 4, 3),
  topic(7, '小小火箭工程师', 4, 0, 3, 4),
  topic(8, '彩虹是从哪里来的呢，跟着老师一起找答案', 4, 1, 3),
]

/** Only the category that was asked for comes with its courses. */
const categoriesWith = (asked: number) =>
  categories.map((categoryName, categoryId) => {
    // Category 0 takes in all topics, whatever category they name; the others compare by name.
    const isMember = (one: (typeof topics)[number]) => !categoryId || one.categoryName === categoryName
    const categorySpecial = categoryId === asked ? topics.filter(isMember) : []
    return { categoryId, categoryName, categorySpecial }
  })

const PAGE = 6

/** All topics have the same lessons here, those of the child. */
function lessonsOf(child: Child, page: number) {
  // The list is fetched once and cut here: page 2 takes positions 6 to 11. A page past the end
  // yields an empty list.
  const { list } = listOf(child, { page: 1, courseType: E_EN_COURSE_TYPE.SUBJECT_COURSE })
  return { list: list.slice((page - 1) * PAGE, page * PAGE), page, pageSize: PAGE, pageTotal: list.length }
}

// Tests

const stored = kept('english_tests', () => ({ taken: ['/english/phase/1', '/english/month/1', '/english/month/2'] }))

const stageTests = (child: Child) =>
  ['Level3 阶段1', 'Level3 阶段2', 'Level3 阶段3', 'Level3 升级测试'].map((name, i) => {
    // The url is the key under which a test is remembered, so its number must follow the position:
    // changing the order of the names would move what was already taken to another test.
    const url = `/english/phase/${i + 1}`
    return { id: 900 + i, name, type: i === 3 ? 1 : 0, state: stored(child).taken.includes(url) ? 1 : 0, url }
  })

/** This month's test is due; those of later months wait for their lessons. */
function monthTests(child: Child) {
  const now = new Date()
  return [-3, -2, -1, 0, 1, 2].map((later, i) => {
    // The first of the month avoids days that a shorter month lacks, and Date carries over the
    // year: in January, -3 gives October of the year before.
    const day = new Date(now.getFullYear(), now.getMonth() + later, 1)
    const url = `/english/month/${i + 1}`
    // 2 means taken, 1 still open. It counts for the three past months alone; the current one and
    // the next two have fixed states, which reporting their url doesn't change.
    const open = stored(child).taken.includes(url) ? 2 : 1
    const status = [open, open, open, 0, 0, 3][i]
    // `getMonth` starts at 0, so 1 is added for display.
    const when = { year: day.getFullYear(), month: day.getMonth() + 1 }
    return { id: 800 + i, ...when, status, finishClassNumber: [4, 4, 4, 3, 1, 0][i], url }
  })
}

/** The tests that the child should take now. */
function duePrompt(child: Child) {
  // The first open test in order wins. With the seed that is stage 2, and for the months the third
  // entry, last month's. When none is left, the prompt carries null, since JSON would drop an
  // undefined field.
  const stage = stageTests(child).find(({ state }) => !state)
  const month = monthTests(child).find(({ status }) => status === 1)
  return {
    gradingStageTestBo: stage ?? null,
    monthTestBo: month
      ? { id: month.id, monthTestTime: `${month.year}年${month.month}月`, monthTestUrl: month.url }
      : null,
  }
}

const special = (name: string) => `api_index.php/stellan/index/get/yosemite/mar/voly/${name}`

export default routes({
  // The child
  'api_index.php/stellan/user/userToken': ({ child }) => {
    const account = englishAccount(child)
    // Must be read before the next line sets `isThere`, or nobody would ever be new. The first
    // request gets `newUser` true, later ones false; home.ts reads the same account.
    const newUser = !account.isThere
    account.isThere = true
    return ok({ token: `english-${child.token}`, newUser })
  },
  'api_index.php/stellan/user/nicknames': () => ok(names),
  'api_index.php/stellan/index/teacherCertificate': ({ body }: Ask<{ teacherId: number }>) =>
    ok({ name: teachers[body.teacherId % 3] ?? teachers[0], certificateUrl: '/pictures/english/certificate.png' }),

  // Topics
  [special('special/category')]: ({ body }: Ask<{ categoryId: number }>) => ok(categoriesWith(body.categoryId)),
  // Keeps the topics whose state has `courseRecord` 1, which are units 1, 4 and 8.
  [special('special/my')]: () => ok(topics.filter(({ coursewareSpStatus }) => coursewareSpStatus.courseRecord)),
  [special('special/click/status')]: ({ child }) =>
    ok({ qrcode: courseOf(child).remain.topic ? '/pictures/code.png' : '' }),
  [special('triggers')]: () => ok({ intensive: { specialDesc: '/english/topics' } }),
  [special('course/list/special')]: ({ child, body }: Ask<{ page: number }>) => ok(lessonsOf(child, body.page)),

  // Tests
  'api_index.php/stellan/evaluation/monthTestPrompt': ({ child }) => ok(duePrompt(child)),
  'api_index.php/stellan/evaluation/monthTestList': ({ child }) => ok({ list: monthTests(child) }),
  'api_index.php/stellan/evaluation/stageTestList': ({ child }) => ok({ list: stageTests(child) }),
  'host/english/tested': ({ child, body }: Ask<{ url: string }>) => {
    // The url is compared as a whole string, so it has to arrive exactly as the lists gave it,
    // like '/english/month/3'. Repeats are harmless.
    stored(child).taken.push(body.url)
    return ok()
  },
})
