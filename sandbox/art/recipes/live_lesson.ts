/*
 * Draws the pictures for choosing a live lesson and for the strip that lists lessons. Two helpers
 * turn short names into full asset paths, which serve as computed keys of the exported table.
 */
import type { Recipes } from '../book.ts'
import { disc } from '../kit/controls/controls.ts'
import { at } from '../kit/drawing.ts'
import { character } from '../kit/figures/characters.ts'
import { door } from '../kit/land/door.ts'
import { pictogram } from '../kit/pictograms.ts'
import { picture } from '../kit/picture.ts'
import { arrow } from '../kit/shapes.ts'

/**
 * Computed keys aren't checked for duplicates: if two calls give the same path, the later picture
 * silently replaces the earlier one.
 */
const way = (name: string) => `pages/live_lesson/live_sel/${name}.png`
const list = (name: string) => `pages/live_lesson/live_course_v2/${name}.png`

/**
 * The tall doors name an animal as the last argument and the wide ones leave it out. The sun's
 * box, from 90 to 410 across and from -110 to 210 down, deliberately reaches past the top right
 * corner of its 300 square.
 */
export default {
  // Ways to the child's lessons
  [way('btn_math')]: picture(420, 540, door('blue', '数理思维', 'puzzle-piece', 'fox')),
  [way('btn_sd')]: picture(420, 540, door('orange', '数独专题', 'input-numbers', 'tiger')),
  [way('btn_cal')]: picture(420, 540, door('green', '运算专题', 'abacus', 'rabbit')),
  [way('btn_young')]: picture(420, 540, door('purple', '素质进阶', 'school', 'panda')),
  [way('btn_bk')]: picture(570, 260, door('pink', '我的补课', 'robot')),
  [way('btn_exp')]: picture(570, 260, door('yellow', '体验课', 'ticket')),
  [way('btn_eng')]: picture(570, 260, door('green', '活动课', 'party-popper')),

  // A strip of lessons
  [list('nothing')]: picture(460, 480, character('koala', { pose: 'think', mood: 'thinking' })),
  [list('first')]: picture(170, 180, disc('bullseye', 'white')),
  [list('search')]: picture(140, 146, disc('magnifying-glass-tilted-left', 'white')),
  [list('corner')]: picture(300, 300, at(90, -110, 320, 320, pictogram('sun'))),
  [list('point')]: picture(40, 40, arrow()),
  [list('left')]: picture(100, 104, disc(arrow(180), 'blue')),
  [list('right')]: picture(100, 104, disc(arrow(), 'blue')),
} satisfies Recipes
