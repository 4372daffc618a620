import type { Recipes } from '../book.ts'
import { empty } from '../kit/drawing.ts'
import { picture } from '../kit/picture.ts'

// What pages wait for, but never show: they would open late, or not at all, if it were missing.

/** Figures whose textures may have more than one page, and how many the client asks for. Ours need only one. */
const figures = {
  'ql_sprite/spine': {
    qingli: 4,
    qingli_xiuxi: 3,
    qingli_qingjie: 3,
    qingli_chi: 2,
    zjm_pubu: 3,
    zjm_shudong: 2,
  },
  'ql_sprite/10Spine': { qingli: 2, qingli_1: 7, qingli_2: 2, qingli_shengji: 7 },
  'game_res/game_homepage/spine/night_v2': { map_mxt_night: 2 },
  'game_res/game_homepage/spine/sprite': { qingli: 2 },
  'game_res/game_task/spine': { task_deer: 2 },
  'game_res/game_calculate/spine': { qingli_calculation: 2 },
}

/** Pictures that their pages do without by now. */
const former = {
  'class_exercise/spine': ['jianjian'],
  'game_res/activity_christmas/son_img': ['icon_jiangbei1', 'icon_jiangbei2', 'icon_jiangbei3'],
  'game_res/review_class/base_camp': ['d1', 'd2', 'jz', 't1', 't2'],
  'nibos_mall/goods_details': ['img_11', 'img_12', 'img_13', 'img_3', 'img_37', 'img_4', 'img_53'],
  'pages/record/chi_record': ['already_unlock', 'not_unlock', 'report', 'lqbgicon'],
}

const further = Object.entries(figures).flatMap(([folder, pages]) =>
  Object.entries(pages).flatMap(([name, count]) =>
    Array.from({ length: count - 1 }, (_, i) => `${folder}/${name}${i + 2}.png`),
  ),
)
const unused = Object.entries(former).flatMap(([folder, names]) => names.map((name) => `${folder}/${name}.png`))

export default Object.fromEntries([...further, ...unused].map((path) => [path, picture(4, 4, empty)])) satisfies Recipes
