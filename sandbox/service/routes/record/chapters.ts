import { kept } from '../../family'
import { type Ask, ok, refuse, routes } from '../../route'
import { type CampPart, campOf, finish, rate } from '../../state/record'

/** How far a child got with the challenge at a camp's end: 0 to be done, 1 begun, 2 done. */
const challenges = kept('campChallenges', (): { [evaId: number]: number } => ({}))

/** One camp of recorded lessons. */
export default routes({
  'api_index.php/index/record/chapterList': ({ child, body }: Ask<{ campId: number; keyword?: string }>) => {
    const camp = campOf(child, body.campId, body.keyword)
    return camp ? ok(camp, { publicConfig: { normal: 1 } }) : refuse(404, '没有找到这个课程')
  },
  'api_index.php/index/evaluation_center/getEvaInfo': ({ child, body: { evaId } }: Ask<{ evaId: number }>) =>
    ok({ evaId, status: challenges(child)[evaId] ?? 0, name: '结营总结' }),
  'api_index.php/student/evaluate_dimension/checkEvaluateDimension': () => ok({ status: 1 }),
  /** Whether parents should be shown the code to book lessons. */
  'api_index.php/index/record/checkUserShowRemind': ({ body }: Ask<{ campId: number }>) =>
    ok({ qrcodeShow: body.campId === 144 ? 1 : 0 }),
  'api_index.php/student/subscribe/getQrCodeIsAlter': ({ body }: Ask<{ campId: number }>) =>
    ok({
      isAlter: body.campId === 143,
      imageUrl: '/pictures/record/news.png',
      qrcodeUrl: '/pictures/code.png',
    }),

  // The host tells what the child did in its pages.
  'host/camp/part': ({ child, body }: Ask<{ chapterId: number; part: CampPart }>) => {
    finish(child, body.chapterId, body.part)
    return ok()
  },
  'host/camp/challenge': ({ child, body }: Ask<{ evaId: number; status: number }>) => {
    challenges(child)[body.evaId] = body.status
    return ok()
  },
  'host/camp/rated': ({ child, body }: Ask<{ campChapterId: number }>) => {
    rate(child, body.campChapterId)
    return ok()
  },
})
