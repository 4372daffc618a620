/*
 * Draws the pictures that present the English course: a large scene by the sea, three facts, and
 * boards on how a lesson goes, what is learnt and what else is offered. The boards share one
 * canvas of 960 by 600 and go through coarse with 0.75, so positions are written for the full
 * canvas. Drawings are stacked in the order given: sky, sea, island and beach come before the
 * figures, and the words and bubbles last. Helpers for words and facts return drawings placed on
 * such a canvas, not pictures of their own.
 */
import type { Recipes } from '../../book.ts'
import { board, disc, put, tile } from '../../kit/controls/controls.ts'
import { at, type Drawing } from '../../kit/drawing.ts'
import { character, head } from '../../kit/figures/characters.ts'
import { sky } from '../../kit/land/scene.ts'
import { beach, island, lighthouse, palm, sea } from '../../kit/land/sea.ts'
import { C, paints } from '../../kit/palette.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { coarse, picture } from '../../kit/picture.ts'
import { area, arrow, bubble, cloud } from '../../kit/shapes.ts'
import { words } from '../../kit/words.ts'

/**
 * Gives the key for a name: 'img_21' becomes 'en_student_res/enregisted/img_21.png'. The folder
 * has to be kept in this spelling, as it is part of each path in the table.
 */
const art = (name: string) => `en_student_res/enregisted/${name}.png`

/** What stands on a board of the page: nothing but itself. */
const reason = (...drawings: Drawing[]) => coarse(0.75, picture(960, 600, ...drawings))

/**
 * The size of 76 suits the words below the signs, which get a field of 260 by 100. word passes no
 * size of its own, so a change of the default changes them all. Three such boards fit side by
 * side: at 20, 340 and 660 with a width of 280, the last ends at 940 of 960.
 */
const said = (text: string, size = 76) => words(text, { size })

/**
 * A picture with round corners and a white rim. The inner w and h hide the outer ones: the
 * drawings and the rim follow the size that the picture hands over, so they also fit if that is
 * not the size asked for.
 */
const rounded = (w: number, h: number, ...drawings: Drawing[]) =>
  picture(w, h, (w, h) => {
    // Joined in the order given, so a later drawing covers an earlier one. It has to happen inside
    // this function, as the whole lot goes into a single clipped group.
    const inside = drawings.map((draw) => draw(w, h)).join('')
    // The rim comes after the clipped group, so it lies over the drawings and hides the cut. A
    // stroke spreads to both sides of its line: 10 wide and moved in by 5, it runs from 0 to 10
    // and ends right at the edge of the picture. Change the two together, or part of the rim is
    // lost outside. The id is fixed, which is enough for one such clip in a picture.
    return `<clipPath id="round"><rect width="${w}" height="${h}" rx="64"/></clipPath><g clip-path="url(#round)">${inside}</g><rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="60" fill="none" stroke="#fff" stroke-width="10"/>`
  })

/** A word below what it means. */
const word = (x: number, icon: Drawing, text: string) => [
  put(x, 60, 280, 400, board('white', '#EFF9E6'), at(40, 40, 200, 200, icon), at(10, 270, 260, 100, said(text))),
]

/** A fact with its sign. */
const fact = (i: number, icon: string, title: string, text: string) =>
  put(
    i * 515,
    14,
    490,
    390,
    board('white'),
    at(155, 34, 180, 180, pictogram(icon)),
    at(20, 226, 450, 76, words(title, { size: 62 })),
    at(20, 308, 450, 50, words(text, { size: 40, fill: C.soft })),
  )

/** Presents the English course to families that haven't got it. */
export default {
  [art('img_012')]: picture(1024, 768, sky(), sea(300), beach('M0 640 Q260 560 560 610 T1024 590', 768)),
  [art('img_e10')]: rounded(
    1520,
    860,
    at(0, 0, 1520, 420, sky({ clouds: false })),
    at(980, 60, 220, 138, cloud(0.9)),
    sea(360),
    at(760, 250, 760, 170, island),
    at(1180, 20, 150, 314, lighthouse),
    at(970, 120, 190, 216, palm),
    beach('M0 640 Q300 560 760 620 T1520 600', 860),
    at(110, 250, 460, 520, character('koala', { pose: 'wave', mood: 'happy' })),
    at(1050, 400, 330, 372, character('rabbit', { pose: 'cheer', mood: 'happy' })),
    at(90, 40, 420, 190, bubble('Hello!', { tip: 0.5 })),
    at(560, 380, 470, 120, words('星澜英语岛', { size: 92, fill: '#fff', outline: paints.blue.edge })),
    at(560, 510, 470, 70, words('一起说英语吧', { size: 56, fill: '#fff', outline: paints.blue.edge })),
  ),
  [art('img_facts')]: picture(
    1520,
    420,
    fact(0, 'alarm-clock', '25 分钟', '一节课不长也不短'),
    fact(1, 'speech-balloon', '外教老师', '发音标准，很有耐心'),
    fact(2, 'party-popper', '小班互动', '每个孩子都有机会说'),
  ),
  [art('img_g')]: picture(130, 130, disc(arrow(90), 'orange')),
  [art('img_gum')]: picture(24, 60, area(paints.blue.face, 12)),

  // How a lesson goes
  [art('img_21')]: reason(
    put(
      130,
      20,
      700,
      440,
      board('blue', '#DDF3FF'),
      at(190, 40, 320, 380, character('bear', { pose: 'wave', mood: 'happy' })),
    ),
    at(560, 60, 240, 130, bubble('Hi!', { tip: 0.2 })),
    ...(['panda', 'tiger', 'rabbit'] as const).map((who, i) => at(190 + i * 210, 400, 180, 180, head(who, 'happy'))),
  ),
  [art('img_22')]: reason(
    at(80, 110, 380, 440, character('koala', { pose: 'cheer', mood: 'laughing' })),
    at(520, 130, 370, 420, character('fox', { pose: 'cheer', mood: 'happy' })),
    at(410, 30, 130, 130, pictogram('musical-notes')),
    at(60, 20, 110, 110, pictogram('musical-note')),
    at(820, 30, 110, 110, pictogram('musical-note')),
    at(420, 370, 140, 140, pictogram('microphone')),
  ),
  [art('img_23')]: reason(
    at(60, 110, 380, 440, character('panda', { pose: 'point', mood: 'happy' })),
    at(470, 90, 260, 260, pictogram('open-book')),
    at(700, 300, 210, 210, pictogram('pencil')),
    at(480, 390, 160, 160, pictogram('star')),
  ),
  [art('img_steps')]: reason(
    ...['1', '2', '3'].map((level, i) => at(90 + i * 200, 380 - i * 110, 190, 200, tile(level))),
    at(640, 200, 310, 350, character('bear', { pose: 'cheer', mood: 'happy' })),
    at(120, 60, 150, 150, pictogram('glowing-star')),
  ),

  // What a child learns
  [art('img_24')]: reason(
    ...word(20, pictogram('red-apple'), 'apple'),
    ...word(340, pictogram('cat-face'), 'cat'),
    ...word(660, pictogram('tropical-fish'), 'fish'),
  ),
  [art('img_25')]: reason(
    ...['d', 'o', 'g'].map((letter, i) => at(60 + i * 200, 60, 190, 200, tile(letter))),
    at(690, 60, 210, 210, pictogram('dog-face')),
    ...['s', 'u', 'n'].map((letter, i) => at(60 + i * 200, 320, 190, 200, tile(letter))),
    at(690, 320, 210, 210, pictogram('sun')),
  ),
  [art('img_26')]: reason(
    at(60, 160, 360, 410, character('tiger', { pose: 'wave', mood: 'happy' })),
    at(380, 30, 560, 210, bubble('I like bananas!', { tip: 0.12 })),
    at(560, 300, 250, 250, pictogram('banana')),
  ),
  [art('img_letters')]: reason(
    at(60, 110, 380, 440, character('panda', { pose: 'wave', mood: 'happy' })),
    ...['L', 'i', 'l', 'y'].map((letter, i) => at(450 + i * 122, 130 + (i % 2) * 20, 118, 126, tile(letter))),
    at(600, 330, 200, 200, pictogram('pencil')),
  ),

  // For whoever decides
  [art('img_28')]: reason(
    at(60, 110, 380, 440, character('rabbit', { pose: 'cheer', mood: 'happy' })),
    at(460, 130, 280, 280, pictogram('wrapped-gift')),
    at(720, 320, 190, 190, pictogram('calendar')),
  ),
  [art('img_29')]: reason(
    at(60, 110, 380, 440, character('fox', { pose: 'point', mood: 'happy' })),
    at(460, 110, 280, 280, pictogram('bar-chart')),
    at(720, 300, 200, 200, pictogram('trophy')),
  ),
} satisfies Recipes
