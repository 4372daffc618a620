/*
 * Serves the course offer shown to families: fixed texts and pictures, and a card for reserving a
 * trial. The card is the one part that depends on the child, through the progress of its home
 * cards.
 */
import { ok, routes } from '../../route'
import { progress } from '../../state/home/cards'

/**
 * Gives the path for a bare name: "cover" becomes "/pictures/offer/cover.png".
 */
const picture = (name: string) => `/pictures/offer/${name}.png`

/** What is said about the course to families that haven't got it. */
const content = {
  title: '数理思维启蒙',
  courseTitle1: '课程信息',
  courseTitle2: '课程详情',
  courseDetail: [
    { title: '适合年龄', value: '4到6岁' },
    { title: '上课方式', value: '直播小班课' },
    { title: '每周课时', value: '一节，30分钟' },
    { title: '学习内容', value: '图形、数字与推理' },
  ],
  coverUrl: picture('cover'),
  videoUrl: '/pictures/offer/cover.png',
  courseTitleImg: [
    { title: '课程介绍', img: picture('about') },
    { title: '上课方式', img: picture('lesson') },
    { title: '学什么', img: picture('topics') },
  ],
  qrCodeFileUrl: '/pictures/code.png',
}

/**
 * The reserve card is shown either way, but its button is available only until the child's
 * progress has an audition. The old home's contentList follows the same rule.
 */
export default routes({
  'api_index.php/index/course_content/contentDetail': () => ok(content),
  'api_index.php/student/live/getReserveCard': ({ child }) =>
    ok({
      courseContent: [{ id: 51, type: 1 }],
      reserveCard: { data: { cardShow: 1, reserveButtonAvailable: progress(child).hasAudition ? 0 : 1 } },
    }),
  'route_student/activity/user_activity_close': () => ok(),
})
