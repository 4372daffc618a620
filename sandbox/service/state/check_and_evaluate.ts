import { E_EVALUATION } from '../../../src/common/lessons/lessons'
import { ECLASS_TYPE } from '../../../src/common/lessons/subjects'
import { type Evaluation, KIND } from '../../../src/model/check_and_evaluate/evaluations'
import { type Child, isNew, kept } from '../family'

const { NONE, START, END } = E_EVALUATION
const { MATH_COUSE, CAL_COUSE, SD_COUSE, YOUNG_JOIN } = ECLASS_TYPE

type Item = Evaluation & { id: number; type?: number }

/** The evaluation that finds the child's grade; parents are guided to it. */
export const GRADE_FINDER = 93

let ids = 0
const item = (name: string, picture: string, status: E_EVALUATION, more: Partial<Item> = {}): Item => ({
  id: 9000 + ++ids,
  name,
  code: `evaluation-${picture}`,
  testImgUrl: `/pictures/lessons/${picture}.png`,
  status,
  catePid: 36,
  cateSid: 361,
  step: 1,
  ...more,
})

const at = (monthsAgo: number) => {
  const day = new Date()
  day.setDate(1)
  day.setMonth(day.getMonth() - monthsAgo)
  return `${day.getFullYear()}-${`${day.getMonth() + 1}`.padStart(2, '0')}`
}

/** The same for all children of the school at first; each then has states of its own. */
const lists: Record<KIND.TOPIC | KIND.GRADE | KIND.STAGE | KIND.CAMP, Item[]> = {
  [KIND.GRADE]: [
    item('思维能力自评', 'scales', NONE, { id: GRADE_FINDER, type: MATH_COUSE, catePid: 748, isRecommend: 1 }),
    item('图形与空间', 'shapes', START, { type: MATH_COUSE }),
    item('数与运算', 'numbers', END, { type: MATH_COUSE }),
    item('推理小侦探', 'detective', NONE, { type: MATH_COUSE }),
    item('二十以内加减', 'numbers', NONE, { type: CAL_COUSE, isRecommend: 1 }),
    item('乘法小火箭', 'rocket', END, { type: CAL_COUSE }),
    item('四宫数独', 'shapes', END, { type: SD_COUSE, gradeType: 2 }),
    item('六宫数独', 'scales', NONE, { type: SD_COUSE }),
    item('幼小衔接', 'train', NONE, { type: YOUNG_JOIN }),
  ],
  [KIND.STAGE]: [
    item('第一阶段总结', 'trophy', END, { step: 1 }),
    item('第二阶段总结', 'rocket', START, { step: 2 }),
    item('第三阶段总结', 'zoo', NONE, { step: 3 }),
  ],
  [KIND.CAMP]: [
    item('夏令营结营总结', 'train', END),
    item('数独营结营总结', 'detective', START),
    item('冬令营结营总结', 'trophy', NONE),
  ],
  [KIND.TOPIC]: [
    ...['图形的认知', '数字捉迷藏', '动物园的路线', '天平的秘密'].map((name, i) =>
      item(name, 'shapes', [NONE, START, END, END][i], {
        type: MATH_COUSE,
        step: 3,
        time: at(i >> 1),
        courseNames: `${name}、小小邮递员`,
        reportGenerateStatus: i === 3 ? 1 : 0,
      }),
    ),
    item('我会讲故事', 'bear', END, { type: MATH_COUSE, step: 3, time: at(1), subjectTypePro: 1 }),
    item('彩虹小火车的秘密旅行和朋友们', 'train', NONE, {
      type: MATH_COUSE,
      step: 4,
      time: at(2),
      courseNames: '彩虹小火车',
    }),
    item('凑十大冒险', 'numbers', NONE, { type: CAL_COUSE, time: at(0), courseNames: '凑十法' }),
    item('数独的第一步', 'detective', END, { type: SD_COUSE, time: at(0), courseNames: '四宫数独' }),
  ],
}

const states = kept('evaluations', (): Record<number, E_EVALUATION> => ({}))

/** A list with the child's own states. What sums up lessons comes with them; a new child can find out where it stands. */
export function evaluationsOf(child: Child, kind: keyof typeof lists): Item[] {
  if (isNew(child) && kind !== KIND.GRADE) return []
  const before = (each: Item) => (isNew(child) ? NONE : each.status)
  return lists[kind].map((each) => ({ ...each, status: states(child)[each.id] ?? before(each) }))
}

/** How far the child got with an evaluation that stands in no list of its own. */
export const evaluationState = (child: Child, id: number) => states(child)[id] ?? NONE

/** Notes how far the child got with an evaluation. */
export const noteEvaluation = (child: Child, id: number, status: E_EVALUATION) => {
  states(child)[id] = status
}
