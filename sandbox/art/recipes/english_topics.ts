/*
 * Pairs paths of the English area's profile and teacher pages with pictures, and one path with a
 * spoken sentence. Two helpers complete the paths of the child's pages, while the others are
 * written out in full. The certificate is built once as a list of drawings, from the sheet up to
 * the rosette, and spread into its picture. Its first frame is orange and 9 thick, 24 from the
 * edge; the second is yellow and 4 thick, 40 from the edge, so a gap of 9.5 stays between the
 * lines.
 */
import type { Recipes } from '../book.ts'
import { character, head, peek } from '../kit/characters.ts'
import { disc } from '../kit/controls.ts'
import { at, type Drawing } from '../kit/drawing.ts'
import { C, paints } from '../kit/palette.ts'
import { pictogram } from '../kit/pictograms.ts'
import { picture } from '../kit/picture.ts'
import { area } from '../kit/shapes.ts'
import { voice } from '../kit/sounds.ts'
import { words } from '../kit/words.ts'

/**
 * Gives the whole key from a bare name: 'man' becomes
 * 'en_student_res/get_userinfo/setstellanname/man.png'.
 */
const name = (file: string) => `en_student_res/get_userinfo/setstellanname/${file}.png`
/**
 * The four icons below it are all 100 by 100, so they can stand in a row alike.
 */
const user = (file: string) => `en_student_res/en_user_info/${file}.png`

/** Two lines round a sheet, with a rosette below. */
const certificate: Drawing[] = [
  area('#FFFDF3', 24),
  (w, h) =>
    [24, 40]
      .map(
        (m, i) =>
          `<rect x="${m}" y="${m}" width="${w - m * 2}" height="${h - m * 2}" rx="18" fill="none" stroke="${i ? paints.yellow.face : paints.orange.face}" stroke-width="${i ? 4 : 9}"/>`,
      )
      .join(''),
  at(100, 76, 881, 110, words('CERTIFICATE', { size: 100, fill: '#B14141' })),
  at(100, 190, 881, 60, words('of English Teaching', { size: 50, fill: C.ink })),
  at(150, 290, 220, 250, character('koala', { pose: 'wave', mood: 'happy' })),
  at(400, 320, 560, 70, words('A patient teacher', { size: 60, fill: C.ink })),
  at(400, 410, 560, 70, words('for young learners', { size: 60, fill: C.ink })),
  at(450, 550, 180, 160, pictogram('military-medal')),
]

/** The smaller pages of the English area: who the child is there, and who its teachers are. */
export default {
  [name('man')]: picture(96, 96, head('panda', 'happy')),
  [name('woman')]: picture(96, 96, head('fox', 'happy')),
  [name('koala')]: picture(330, 280, peek('koala', { mood: 'happy' })),
  [name('again')]: picture(92, 92, pictogram('counterclockwise-arrows-button')),
  [name('chosen')]: picture(260, 22, area(paints.orange.face)),

  [user('level')]: picture(100, 100, pictogram('bar-chart')),
  [user('lessons')]: picture(100, 100, pictogram('books')),
  [user('camp')]: picture(100, 100, pictogram('camping')),
  [user('topics')]: picture(100, 100, pictogram('light-bulb')),

  'en_student_res/en_teacher_info/teacher.png': picture(300, 200, peek('bear', { mood: 'happy' })),
  'en_student_res/appraise/img_10.png': picture(140, 146, disc('magnifying-glass-tilted-right', 'blue')),
  'pictures/english/certificate.png': picture(1081, 745, ...certificate),
  'en_student_res/sound/get_en_course.wav': voice('您当前正在领取一节英语直播课，确定领取吗？'),
} satisfies Recipes
