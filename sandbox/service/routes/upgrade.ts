import { kept } from '../family'
import { type Ask, ok, refuse, routes } from '../route'

/** The gift of a child who has finished a stage of the course: 0 there is none, 1 it waits, 2 it was unpacked. */
const gift = kept<{ state: 0 | 1 | 2 }>('stage_gift', () => ({ state: 0 }))
const ids = { upgradeRecordId: 81, rewardId: 7 }

const book = {
  title: '大班课程圆满完成！',
  info: { picture: '/pictures/stage/photo.png', picTime: '2026年6月1日' },
  prize: {
    picture: '/pictures/stage/trophy.png',
    prizeName: '数学思维之星',
    prizeDesc: '认真听讲，爱动脑筋，每一道难题都试一试。',
  },
  letter: { picture: '/pictures/stage/letter.png', teacherNickName: '苗苗老师' },
  vipTime: 128,
}

export default routes({
  'route_student/upgrade/giftPack': ({ child }) => {
    const { state } = gift(child)
    return ok(state ? { ...ids, status: state === 1 } : {})
  },
  'route_student/upgrade/unpack': ({ child, body }: Ask<typeof ids>) => {
    const kept = gift(child)
    if (!kept.state || body.rewardId !== ids.rewardId) return refuse(400, '还没有礼物哦')
    kept.state = 2
    return ok(book)
  },
  /** The host's button for it. */
  'host/stage/done': ({ child }) => {
    gift(child).state = 1
    return ok()
  },
})
