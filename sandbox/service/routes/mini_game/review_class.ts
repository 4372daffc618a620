/*
 * Lists the units that a child can review and notes which ones are done. Both handlers work on the
 * array that reviewed gives for the child: a finished unit is pushed into it, and the next list
 * shows that unit with its score and log number. The units are constant tables, shared by all
 * children.
 */
import { isNew, kept } from '../../family'
import { type Ask, ok, routes } from '../../route'

/** Numbers of the units that a child has reviewed. */
const reviewed = kept('reviewed', (child): number[] => (isNew(child) ? [] : [3101, 3104]))

interface Unit {
  subjectId: number
  chapterName: string
  picture: string
  /** Some of its lessons are still to come. */
  soon?: true
  locked?: true
}

const general: Unit[] = [
  { subjectId: 3101, chapterName: '有趣的图形', picture: 'shapes' },
  { subjectId: 3102, chapterName: '十以内的数', picture: 'numbers' },
  { subjectId: 3103, chapterName: '小小侦探的推理练习', picture: 'detective' },
  { subjectId: 3104, chapterName: '分一分，比一比', picture: 'scales' },
  { subjectId: 3105, chapterName: '动物园里的数学', picture: 'zoo', soon: true },
  { subjectId: 3106, chapterName: '去太空', picture: 'rocket', locked: true, soon: true },
]
const winter: Unit[] = [
  { subjectId: 3201, chapterName: '冬天的故事', picture: 'bear' },
  { subjectId: 3202, chapterName: '小火车出发', picture: 'train' },
]

const DAY = 86_400

export default routes({
  'index/review/adventureListV2': ({ child }) => {
    // Units are reviewed after their lessons.
    if (isNew(child)) return ok({ generalList: [], winterList: [] })
    const unitOf = ({ subjectId, chapterName, picture, soon, locked }: Unit) => {
      // For a done unit such as 3101 the reply has score 3, status 1 and log number 8101;
      // otherwise all three are 0.
      const isDone = reviewed(child).includes(subjectId)
      const coverUrl = `/pictures/lessons/${picture}.png`
      // In seconds. Reckoned anew for each request, so a coming lesson stays two days ahead and
      // the others twenty days back.
      const startTime = Math.floor(Date.now() / 1000) + (soon ? 2 : -20) * DAY
      return {
        subjectId,
        chapterName,
        coverUrl,
        getScore: isDone ? 3 : 0,
        reviewStatus: isDone ? 1 : 0,
        unLockStatus: locked ? 0 : 1,
        courseList: [{ checkStatus: soon ? 0 : 1, chapterName, coverUrl, startTime }],
        userReviewLogId: isDone ? subjectId + 5000 : 0,
        finishScore: 2,
        courseCategory: '数学思维',
        UnitName: chapterName,
        UnitID: subjectId,
      }
    }
    return ok({ generalList: general.map(unitOf), winterList: winter.map(unitOf) })
  },
  'host/review/done': ({ child, body: { subjectId } }: Ask<{ subjectId?: number }>) => {
    // A missing or zero number is passed over, and a repeated one isn't added twice; both still
    // get ok.
    if (subjectId && !reviewed(child).includes(subjectId)) reviewed(child).push(subjectId)
    return ok()
  },
})
