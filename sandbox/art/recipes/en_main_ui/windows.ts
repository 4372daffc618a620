/*
 * Pairs paths of the windows that English pages share with boards, rows, buttons and small
 * pictures. Four helpers complete the paths, and two more fix how a speech bubble and a happy head
 * look, so that the pictures for a child's level match each other.
 */
import type { Recipes } from '../../book.ts'
import { disc, stretching } from '../../kit/controls/controls.ts'
import { at, share } from '../../kit/drawing.ts'
import { head, peek, type Who } from '../../kit/figures/characters.ts'
import { type Colour, paints } from '../../kit/palette.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { bubble, mark } from '../../kit/shapes.ts'
import { star, starPath } from '../../kit/star.ts'

const shared = (name: string) => `en_student_res/en_public/${name}.png`
/**
 * The topics recipes write an img_10 into this same folder, so that name is taken.
 */
const opinion = (name: string) => `en_student_res/appraise/${name}.png`
const choice = (name: string) => `en_student_res/live_lesson/${name}.png`
const child = (name: string) => `en_student_res/get_userinfo/${name}.png`

/**
 * White words on the full colour, with the tip at 0.5. The heads are centred below: in grade_3
 * both bubble and head have their middle at 90, in grade_4 at 44 and 136.
 */
const says = (text: string, colour: Colour) => bubble(text, { fill: paints[colour].face, ink: '#fff', tip: 0.5 })
/**
 * Heads are drawn after the bubbles and overlap them a little: in grade_3 the bubble ends at 68
 * and the head's box starts at 56.
 */
const glad = (who: Who) => head(who, 'happy')

/**
 * The empty and the full star of the opinion window get the same centre and the same 43, so one
 * can replace the other without a jump. Change both together.
 */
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
  [child('chosen')]: picture(64, 64, mark(true)),
  // How much English? None yet, letters, sentences, a talk.
  [child('grade_1')]: picture(180, 150, pictogram('hatching-chick')),
  [child('grade_2')]: picture(180, 150, share(0, 0.04, 1, 0.92, pictogram('input-latin-letters'))),
  [child('grade_3')]: picture(180, 150, at(10, 0, 160, 68, says('I can!', 'blue')), at(35, 56, 110, 92, glad('koala'))),
  [child('grade_4')]: picture(
    180,
    150,
    at(0, 0, 88, 66, says('Hi!', 'blue')),
    at(92, 0, 88, 66, says('Hi!', 'orange')),
    at(0, 62, 88, 88, glad('koala')),
    at(92, 62, 88, 88, glad('fox')),
  ),
} satisfies Recipes
