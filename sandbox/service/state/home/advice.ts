import { E_ADVICE_RUN_TYPE } from '../../../../src/common/home'
import { E_PAGE_TYPE } from '../../../../src/common/page_types'

const { H5, LINK, NO_ACTION } = E_ADVICE_RUN_TYPE

/** Sizes in the screens' own pixels; the client fits them into its stage. */
const HEIGHT = 640
const GAP = 32
const LARGE = 520
const SMALL = 400
/** The second screen is scrolled to the edge of the client's stage. */
const EDGE = 28

const tile = (x: number, y: number, widthSize: number, heightSize: number, content: object) => ({
  abscissa: x,
  ordinate: y,
  widthSize,
  heightSize,
  contentList: [content],
})

const opens = (page: E_PAGE_TYPE, picture: string, name: string) => ({
  fileUrl: `/pictures/advice/${picture}.png`,
  actionType: H5,
  actionEvent: page,
  contentName: name,
  strategyName: '每日推荐',
})

/** One large item, then pairs of small ones over each other. */
function screen(pagePosition: number, pageName: string, [first, ...rest]: object[]) {
  const half = (HEIGHT - GAP) / 2
  const pairs = rest.map((content, i) => {
    const x = EDGE + LARGE + GAP + Math.floor(i / 2) * (SMALL + GAP)
    return tile(x, (i % 2) * (half + GAP), SMALL, half, content)
  })
  const widthSize = EDGE + LARGE + Math.ceil(rest.length / 2) * (SMALL + GAP)
  return {
    pageName,
    pagePosition,
    widthSize,
    heightSize: HEIGHT,
    moduleList: [tile(EDGE, 0, LARGE, HEIGHT, first), ...pairs],
  }
}

const screens = [
  screen(1, '去玩耍', [
    opens(E_PAGE_TYPE.AMUSEMENT_PARK, 'park', '青栗游乐园'),
    opens(E_PAGE_TYPE.SPRITE_HOME, 'sprite', '精灵之家'),
    opens(E_PAGE_TYPE.WISDOM_CASTLE, 'castle', '智慧城堡'),
  ]),
  screen(2, '学一学', [
    opens(E_PAGE_TYPE.VIDEO_LESSONS, 'videos', '录播课'),
    opens(E_PAGE_TYPE.MY_COURSES, 'courses', '我的课程'),
    opens(E_PAGE_TYPE.ASSESSMENT_CENTER, 'evaluation', '测评中心'),
    opens(E_PAGE_TYPE.PK_ARENA, 'arena', '数独擂台'),
    opens(E_PAGE_TYPE.NIBOS_MALL, 'mall', '青栗商城'),
  ]),
  screen(3, '爸爸妈妈看', [
    { ...opens(E_PAGE_TYPE.PARENT_CLASS, 'parents', '家长课堂') },
    {
      fileUrl: '/pictures/advice/reading.png',
      actionType: LINK,
      actionLink: 'https://example.com/reading',
      contentName: '睡前故事',
    },
    { fileUrl: '/pictures/advice/eyes.png', actionType: NO_ACTION, contentName: '保护眼睛' },
  ]),
]

/** The recommended items, for each kind of device. */
export const advice = { pad: screens, pc: screens, phone: screens }
