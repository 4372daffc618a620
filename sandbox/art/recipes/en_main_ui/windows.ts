import type { Recipes } from '../../book.ts'
import { disc, stretching } from '../../kit/controls/controls.ts'
import { peek } from '../../kit/figures/characters.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { mark } from '../../kit/shapes.ts'
import { star, starPath } from '../../kit/star.ts'

const shared = (name: string) => `en_student_res/en_public/${name}.png`
const opinion = (name: string) => `en_student_res/appraise/${name}.png`
const choice = (name: string) => `en_student_res/live_lesson/${name}.png`
const child = (name: string) => `en_student_res/get_userinfo/${name}.png`

export default {
  // Boards and buttons of all English windows
  [shared('img_2')]: stretching('board', 'blue'),
  [shared('img_7')]: stretching('row', 'white'),
  [shared('img_8')]: stretching('row', 'orange'),
  [shared('btn_Ybg')]: stretching('button', 'yellow'),

  // How was the lesson?
  [opinion('img_')]: picture(
    120,
    120,
    () =>
      `<path d="${starPath(60, 60, 43)}" fill="#DCE8EF" stroke="#C3D5E0" stroke-width="12" stroke-linejoin="round"/>`,
  ),
  [opinion('img_7')]: picture(120, 120, () => star(60, 60, 43)),
  [opinion('img_4')]: picture(124, 124, disc('teacher', 'white')),
  [opinion('network')]: picture(108, 108, pictogram('wireless')),
  [opinion('img_5')]: stretching('row', 'white'),

  // Which lessons?
  [choice('img_btn_bg1')]: stretching('row', 'white'),
  [choice('img_btn_bg2')]: stretching('row', 'green'),

  // How much English does the child know?
  [child('koala')]: picture(250, 190, peek('koala', { mood: 'happy' })),
  [child('radio')]: picture(
    54,
    54,
    (w) => `<circle cx="${w / 2}" cy="${w / 2}" r="22" fill="#fff" stroke="#CBDCE4" stroke-width="6"/>`,
  ),
  [child('radio_on')]: picture(54, 54, mark(true)),
} satisfies Recipes
