/*
 * Draws and voices the end of a course stage: the present, the book of memories, the card made
 * from it and the buttons for sharing. The card is cut into strips. `letter_bg` has the rounded
 * upper corners and `letter_b` the rounded lower ones, both 690 wide with a radius of 44 and the
 * same paper colour, so those must change together. Wide scenery such as the bunting and the
 * meadow is composed at a larger size and fitted into its box, 1500 by 240 into 750 by 120 for
 * example.
 */
import type { Recipes } from '../book.ts'
import { code } from '../kit/code.ts'
import { board, disc, stretching, tag, worded } from '../kit/controls/controls.ts'
import { at, type Drawing, layers, turned } from '../kit/drawing.ts'
import { character, peek } from '../kit/figures/characters.ts'
import { hats } from '../kit/figures/hats.ts'
import { bunting, day, feast, letter, memories } from '../kit/land/ceremony.ts'
import { drawn, onGround } from '../kit/land/land.ts'
import { meadow } from '../kit/land/scene.ts'
import { C, paints } from '../kit/palette.ts'
import { pet } from '../kit/pet/pet.ts'
import { pictogram } from '../kit/pictograms.ts'
import { picture } from '../kit/picture.ts'
import { area, cross, mark, shadow } from '../kit/shapes.ts'
import { sounds, voice } from '../kit/sound/sounds.ts'
import { star } from '../kit/star.ts'
import { words } from '../kit/words.ts'

/**
 * Covers only the `.png` pictures directly in this folder. The sounds, the shared dialog button
 * and the pictures under `pictures/stage` are keyed by their full paths.
 */
const art = (name: string) => `pages/upgrade/${name}.png`

/** A present, as large as a child's arms can hold. */
const present = drawn(
  620,
  640,
  `${onGround(300, 600, 560, 60)}<rect x="70" y="250" width="480" height="350" rx="40" fill="${paints.blue.face}"/><path d="M400 250 H510 Q550 250 550 290 V560 Q550 600 510 600 H400Z" fill="${paints.blue.edge}" opacity=".35"/><rect x="262" y="250" width="96" height="350" fill="${paints.yellow.face}"/><rect x="322" y="250" width="36" height="350" fill="${paints.yellow.edge}"/><rect x="40" y="180" width="540" height="116" rx="36" fill="#7CC8FF"/><path d="M410 180 H544 Q580 180 580 216 V260 Q580 296 544 296 H410Z" fill="${paints.blue.edge}" opacity=".35"/><rect x="64" y="198" width="300" height="13" rx="6" fill="#fff" opacity=".5"/><rect x="258" y="180" width="104" height="116" fill="#FFE873"/><rect x="324" y="180" width="38" height="116" fill="${paints.yellow.edge}"/>
<g stroke-linejoin="round" stroke-width="14"><path d="M300 176 C250 60 110 20 92 96 C80 156 210 182 300 176Z" fill="#FFE873" stroke="#FFE873"/><path d="M320 176 C370 60 510 20 528 96 C540 156 410 182 320 176Z" fill="${paints.yellow.face}" stroke="${paints.yellow.face}"/></g><path d="M270 160 C230 100 160 76 140 104 C130 140 210 160 270 160Z M350 160 C390 100 460 76 480 104 C490 140 410 160 350 160Z" fill="${paints.yellow.edge}"/><rect x="262" y="122" width="96" height="74" rx="28" fill="#FFE873"/>
${star(160, 430, 34)}${star(460, 500, 26)}<circle cx="180" cy="530" r="14" fill="#fff" opacity=".8"/><circle cx="470" cy="380" r="12" fill="#fff" opacity=".8"/>`,
)

/** Where a photo goes: white paper with tape, and nothing on it yet. */
const frame: Drawing = (w, h) =>
  `${shadow(8, `<rect x="6" y="6" width="${w - 12}" height="${h - 16}" rx="14" fill="#fff"/>`)}${at(w / 2 - 60, h / 2 - 66, 120, 120, nothing)(0, 0)}`
/**
 * `frame` above uses this before it is declared. That works because the name is read inside
 * `frame`'s function, which runs only when the frame is drawn; if `frame` were built at once, as
 * `present` is, loading the module would throw. The icon also marks the empty `photo_place`, where
 * its box of 130 is centred across the width, 205 + 65 = 270 of 540.
 */
const nothing = drawn(
  120,
  120,
  `<g fill="none" stroke="#A9C4D2" stroke-width="8" stroke-linejoin="round"><rect x="10" y="20" width="100" height="80" rx="14"/><path d="M16 90 L46 56 L66 78 L80 64 L104 90"/></g><circle cx="80" cy="44" r="9" fill="#A9C4D2"/>`,
)

/**
 * One leaf is drawn for each angle given, from top to bottom, all growing from the left side of a
 * box of 70 by 210. The right-hand sprig is the same call turned by 180 degrees, so its leaves
 * grow from the right and their order runs from the bottom up. Changing the angles in only one of
 * the two calls makes the sides differ.
 */
const sprig = (...turns: number[]): Drawing =>
  drawn(
    70,
    210,
    turns
      .map((turn, i) => {
        // Leaves alternate, starting with the light green: three angles give light, dark, light.
        const fill = i % 2 ? C.grassDark : '#8EDB57'
        // The leaf's path starts at 0,0 and its tip is at 62,0, so the rotation swings it about
        // its root. The move is written before the rotation so that it stays a plain step down the
        // stem; the other way round, the root itself would swing away. Roots lie at 36, 82 and
        // 128. A fourth would lie at 174, and a fifth at 220, below the drawing's height of 210. A
        // negative angle lifts the tip and a positive one lowers it.
        return `<path transform="translate(0 ${36 + i * 46}) rotate(${turn})" d="M0 0 Q26 -28 62 0 Q26 24 0 0Z" fill="${fill}"/>`
      })
      .join(''),
  )

/**
 * `size` is the width; the height follows from it, so a figure keeps its proportions wherever it
 * stands: 170 gives 191.25 on the card's upper end, and 130 gives 146.25 in the meadow at its
 * foot. The pet in the same scene is placed with `at` directly, since its box is square.
 */
const party = (x: number, y: number, size: number, draw: Drawing) => at(x, y, size, size * 1.125, draw)

/** The card's upper end: the friends stand behind the paper, which hides their feet. */
const greeting = layers(
  (w, h) =>
    `<defs><linearGradient id="card" x2="0" y2="1"><stop stop-color="#BFE8FF"/><stop offset=".9" stop-color="#FFE9B8"/><stop offset="1" stop-color="#FFE9B8"/></linearGradient></defs><rect width="${w}" height="${h}" fill="url(#card)"/>`,
  at(0, 150, 750, 120, drawn(1500, 240, bunting(1500, 240))),
  at(12, 25, 130, 130, area('#FFFFFF')),
  at(37, 50, 80, 80, pictogram('smiling-face')),
  party(110, 250, 170, character('panda', { pose: 'cheer', mood: 'laughing', hat: hats.party('yellow') })),
  at(275, 230, 200, 200, pet({ mood: 'laughing', pose: 'cheer' })),
  party(470, 250, 170, character('fox', { pose: 'cheer', mood: 'laughing', hat: hats.party('green') })),
)

/**
 * The two buttons for where to share have the same 116 by 126 as the book's close button. The type
 * allows only the two colours in use, so another one has to be added here first.
 */
const target = (icon: string, colour: 'green' | 'orange') => picture(116, 126, disc(icon, colour))
/**
 * The code is 200 across with a white border of 10 on each side, 10 + 200 + 10 = 220. The picture
 * is made once and the same value stands under all three `upgrade_qrcode` keys, so the platforms
 * show an identical code; giving one of them its own means replacing its entry, not changing this
 * constant.
 */
const scan = picture(220, 220, area('#fff', 12), at(10, 10, 200, 200, code))

/** The end of a stage of the course: a gift, a book of memories, and a card of them. */
export default {
  [art('img_mask')]: picture(960, 720, feast, at(0, -22, 960, 140, drawn(2048, 300, bunting(2048, 300)))),
  [art('img_gift')]: picture(620, 640, present),
  [art('img_tap')]: picture(190, 190, pictogram('backhand-index-pointing-up')),

  // The book
  [art('box_book')]: picture(1880, 1120, memories),
  [art('img_photobg')]: picture(540, 346, frame),
  [art('img_line')]: picture(
    640,
    10,
    (w) =>
      `<path d="M6 5 H${w - 6}" stroke="#E4CFA4" stroke-width="6" stroke-linecap="round" stroke-dasharray="20 16"/>`,
  ),
  [art('img_speaker')]: picture(104, 112, disc('speaker-high-volume')),
  [art('txt_share')]: picture(400, 70, tag('给家人看看吧', 'yellow')),
  [art('btn_share')]: picture(360, 112, worded('分享', 'orange', { icon: 'love-letter' })),
  [art('btn_close')]: picture(116, 126, disc(cross(), 'blue')),
  'pages/new_main/dialog/img_btn3.png': stretching('button', 'white'),

  // What comes onto the card
  [art('box_g')]: picture(
    1640,
    1060,
    at(0, 100, 1640, 950, board()),
    at(250, 0, 150, 117, peek('rabbit', { mood: 'happy', hat: hats.party('pink') })),
    at(1180, 0, 150, 117, peek('bear', { mood: 'laughing', hat: hats.party('blue') })),
  ),
  [art('choice')]: picture(120, 120, mark(true)),
  [art('unchoice')]: picture(
    120,
    120,
    () =>
      `<circle cx="60" cy="60" r="58" fill="#fff"/><circle cx="60" cy="60" r="46" fill="#EEF2F4" stroke="#C7D3DA" stroke-width="7"/>`,
  ),

  // The card
  [art('top_box')]: picture(750, 494, greeting),
  [art('letter_bg')]: picture(
    690,
    140,
    (w, h) => `<path d="M0 ${h} V44 Q0 0 44 0 H${w - 44} Q${w} 0 ${w} 44 V${h}Z" fill="${C.paper}"/>`,
  ),
  [art('letter_b')]: picture(
    690,
    300,
    (w, h) =>
      `<path d="M0 0 H${w} V${h - 44} Q${w} ${h} ${w - 44} ${h} H44 Q0 ${h} 0 ${h - 44}Z" fill="${C.paper}"/><path d="M30 8 H${w - 30}" stroke="#F3CF97" stroke-width="5" stroke-dasharray="18 12" stroke-linecap="round"/>`,
    at(20, 38, 240, 240, area(paints.orange.pale, 24)),
    at(290, 70, 380, 70, words('扫一扫', { size: 54, align: 'left' })),
    at(290, 146, 380, 60, words('和我一起学思维', { size: 44, fill: C.soft, align: 'left' })),
  ),
  [art('leaf_b')]: picture(
    750,
    230,
    at(0, 0, 750, 230, drawn(1500, 460, meadow({ ground: 250, flowers: false })(1500, 460))),
    party(60, 60, 130, character('rabbit', { pose: 'wave', mood: 'happy' })),
    party(560, 60, 130, character('bear', { pose: 'wave', mood: 'happy', mirrored: true })),
  ),
  [art('leaf_l')]: picture(70, 210, sprig(-40, 10, 40)),
  [art('leaf_r')]: picture(70, 210, turned(180, sprig(-40, 10, 40))),
  [art('head_mask')]: picture(114, 114, area('#fff')),
  [art('share_line')]: picture(60, 22, area('#FFE08A')),
  [art('photo_place')]: picture(540, 405, area(paints.blue.pale, 20), at(205, 137, 130, 130, nothing)),

  // Where it goes
  [art('share_btnbg')]: picture(60, 60, (w, h) => `<rect width="${w}" height="${h}" fill="${C.paper}"/>`),
  [art('share_close')]: picture(104, 112, disc(cross(), 'blue')),
  [art('share_wx')]: target('speech-balloon', 'green'),
  [art('share_wxCircle')]: target('framed-picture', 'orange'),
  [art('upgrade_qrcode_ios')]: scan,
  [art('upgrade_qrcode_andriod')]: scan,
  [art('upgrade_qrcode_pc')]: scan,

  'pages/upgrade/sound/gift.wav': sounds.win(),
  'pages/upgrade/sound/letter.wav': voice('亲爱的小朋友，你学会了数数、观察和思考，还帮助了朋友。我为你骄傲！'),

  // What the service sends
  'pictures/stage/photo.png': picture(1000, 604, day),
  'pictures/stage/trophy.png': picture(548, 440, at(84, 10, 380, 420, pictogram('trophy')), () => star(274, 160, 36)),
  'pictures/stage/letter.png': picture(
    1000,
    1375,
    letter([
      '亲爱的小朋友：',
      '这一年，你学会了数数、',
      '观察和思考，遇到难题',
      '也不放弃，还常常帮助',
      '身边的朋友。',
      '老师为你骄傲！',
      '新的一年，继续加油！',
      '苗苗老师',
    ]),
    at(90, 1170, 130, 130, pictogram('red-heart')),
  ),
} satisfies Recipes
