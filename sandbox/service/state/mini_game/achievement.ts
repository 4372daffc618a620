/*
 * Builds a fixed list of medals from the names, then tells which of them a child has and describes
 * the three grades of one. A name's place decides its medal's number, type and picture, and also
 * whether a child has it, so moving a name changes all of these.
 */
import { kept } from '../../family'

// The medals of the playground: six kinds, of which a child has some.

const names: Record<string, string[]> = {
  explorer: ['小小探险家', '小船长', '宇航员', '观星人', '露营高手', '环球旅行家'],
  task: ['说到做到', '天天来报到', '认真写字', '爱看书', '准时小达人', '金钥匙'],
  appraisal: ['算得快', '想得巧', '拼图能手', '火眼金睛', '数字朋友', '小博士'],
  spirit: ['贴心伙伴', '小厨师', '泡泡大师', '晚安朋友', '小园丁', '玩具医生'],
  ground: ['摩天轮', '擂台冠军', '放风筝', '足球小将', '气球派对', '城堡主人'],
}
const kinds = Object.keys(names)

interface Medal {
  id: number
  name: string
  type: number
  iconUrl: string
}

/**
 * The third name of task gets number 23 and type 2. An eleventh name in a kind would take the next
 * kind's first number.
 */
const medals: Medal[] = kinds.flatMap((kind, k) =>
  names[kind].map((name, i) => ({
    id: (k + 1) * 10 + i + 1,
    name,
    type: k + 1,
    iconUrl: `/pictures/medals/${kind}_${i}.png`,
  })),
)

/** Numbers of the medals that a child has. */
const won = kept('medals', ({ past }) => {
  // A gap of 1 stands for no medals; a gap of 5 leaves out places 2, 7, 12 and so on.
  const gaps = { nothing: 1, months: 5, years: 3 }[past]
  return medals.filter((_, i) => gaps > 1 && i % gaps !== 2).map(({ id }) => id)
})

/**
 * Type 0 asks for every kind.
 */
export const medalsOf = (child: Parameters<typeof won>[0], type: number) =>
  medals.filter((medal) => won(child).includes(medal.id) && (!type || medal.type === type))

const grades = ['铜', '银', '金']

export const levelsOf = (id: number) => {
  const medal = medals.find((one) => one.id === id)
  if (!medal) return []
  const picture = medal.iconUrl.replace('.png', '')
  return grades.map((grade, i) => ({
    achievementName: medal.name,
    achievementDesc: '坚持下去，勋章会越来越亮',
    desc: `完成${[1, 5, 20][i]}次，得到${grade}勋章`,
    iconUrl: i ? `${picture}_${i}.png` : medal.iconUrl,
    medalExper: [10, 30, 80][i],
  }))
}
