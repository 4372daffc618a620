/*
 * Pairs image paths of the English tests with pictures put together from kit drawings, all in one
 * exported table. A picture is given a size and then its drawings, and what comes later lies in
 * front, so the rabbit of the end picture stands before the island, lighthouse and palm. Boards
 * differ in width, and their icon of 170 is centred by arithmetic: 480 wide puts it at 155, 517
 * wide at 173.5. The lamp is one value that serves under two paths.
 */
import type { Recipes } from '../../book.ts'
import { board, worded } from '../../kit/controls/controls.ts'
import { at } from '../../kit/drawing.ts'
import { character } from '../../kit/figures/characters.ts'
import { island, lighthouse, palm } from '../../kit/land/sea.ts'
import { type Colour, paints } from '../../kit/palette.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { starPath } from '../../kit/star.ts'
import { words } from '../../kit/words.ts'

/**
 * Takes the path below the shared folder, with its subfolder but without the ending:
 * 'month/img_js' gives 'en_student_res/en_merge_pc/month/img_js.png'. As the keys are computed, a
 * repeated one is no type error; the later picture would silently win.
 */
const path = (file: string) => `en_student_res/en_merge_pc/${file}.png`

/** A lesson of a month: a star that the child has, or will have. */
const lesson = (fill: string, edge: string) =>
  picture(
    64,
    64,
    () =>
      `<path d="${starPath(32, 33, 23)}" fill="${fill}" stroke="${edge}" stroke-width="5" stroke-linejoin="round"/>`,
  )

/** A lamp that shines. */
const lamp = picture(
  26,
  44,
  () =>
    `<rect width="26" height="44" rx="13" fill="${paints.yellow.face}" opacity=".4"/><rect x="5" y="5" width="16" height="34" rx="8" fill="${paints.yellow.face}" stroke="${paints.yellow.edge}" stroke-width="2"/><rect x="9" y="10" width="4" height="14" rx="2" fill="#fff"/>`,
)

/** The board of a stage's test, with what it is about. */
const stage = (width: number, colour: Colour, icon: string) =>
  picture(width, 490, board(colour), at((width - 170) / 2, 130, 170, 170, pictogram(icon)))

/**
 * Has no size of its own, so the same button serves the month page at 320 by 130 and the stages at
 * 344 by 140.
 */
const start = worded('开始测试', 'orange')
/**
 * Used at the same two sizes as the start button; a change of its words or colour reaches three
 * pictures.
 */
const report = worded('查看报告', 'green')

/** English tests, on computers. */
export default {
  [path('assessmentcenter/jdrk')]: picture(400, 400, pictogram('bar-chart')),
  [path('assessmentcenter/ycrk')]: picture(400, 400, pictogram('calendar')),

  // Where the strips end
  [path('end')]: picture(
    340,
    340,
    at(0, 210, 340, 110, island),
    at(180, 0, 110, 250, lighthouse),
    at(20, 60, 130, 180, palm),
    at(86, 170, 110, 120, character('rabbit', { pose: 'cheer', mood: 'happy' })),
  ),

  // Months
  [path('month/img_js')]: lesson('#E3ECF1', '#C3D3DC'),
  [path('month/img_qo')]: lesson(paints.yellow.face, paints.yellow.edge),
  [path('month/img_succ')]: picture(160, 160, pictogram('wrapped-gift')),
  [path('month/img_li1')]: lamp,
  [path('month/img_jin')]: picture(
    300,
    290,
    at(70, 10, 160, 160, pictogram('sleeping-face')),
    at(0, 190, 300, 70, words('敬请期待', { size: 52 })),
  ),
  [path('month/img_page')]: picture(120, 120, pictogram('memo')),
  [path('month/img_ksces')]: picture(320, 130, start),
  [path('month/img_lookup_stage_test_normal')]: picture(320, 130, report),

  // Stages, and the way to the next level
  [path('phase/img_22')]: stage(480, 'blue', 'trophy'),
  [path('phase/img_32')]: stage(480, 'blue', 'pencil'),
  [path('phase/img_4')]: stage(517, 'orange', 'crown'),
  [path('phase/img_33')]: stage(517, 'orange', 'rocket'),
  [path('phase/img_15')]: picture(344, 140, report),
  [path('phase/img_5')]: picture(344, 140, report),
  [path('phase/img_21')]: picture(344, 140, start),
  [path('phase/img_11')]: picture(344, 140, start),
  [path('phase/img_li1')]: lamp,
} satisfies Recipes
