/*
 * Draws the tournament: its entry page with three stages, the rankings, the scores, the prizes,
 * the help sheets and small parts for the game. Each section has a folder, and a path function
 * made for that folder gives the keys of the map. Pictures that appear several times in different
 * colours come from helpers set out in the order of the sections. The three small boards serve
 * twice, on the cards of the stages and on the help sheets, so a change to them shows in both.
 * Texts are mostly pictures of their own or handed to the kit's sheets and buttons.
 */
import type { Recipes } from '../../../book.ts'
import { badge, button, disc, put, row, worded } from '../../../kit/controls/controls.ts'
import { plate } from '../../../kit/controls/hud.ts'
import { ruleSheet } from '../../../kit/controls/rule_sheet.ts'
import { at, type Drawing, share } from '../../../kit/drawing.ts'
import { character, peek } from '../../../kit/figures/characters.ts'
import { podium } from '../../../kit/figures/podium.ts'
import { bunting, gate } from '../../../kit/land/arena.ts'
import { burst } from '../../../kit/motion/moving.ts'
import { type Colour, mix, paints } from '../../../kit/palette.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { area, arrow, bubble, mark } from '../../../kit/shapes.ts'
import { star, starPath } from '../../../kit/star.ts'
import { type SmallBoard, smallBoard } from '../../../kit/things/small_boards.ts'
import { words } from '../../../kit/words.ts'

/**
 * Takes the folder first and returns a function for the names in it: king('kingrank')('img16') is
 * game_res/sudoku_king/kingrank/img16.png. As it is handed straight to map, which also passes an
 * index, a second parameter here would receive that index.
 */
const king = (folder: string) => (name: string) => `game_res/sudoku_king/${folder}/${name}.png`
/**
 * Names and folders are matched by position, so both lists must keep the same order and length. A
 * name without a folder would be undefined and fail at its first call.
 */
const [main, rank, score, control] = ['kingmain', 'kingrank', 'kingscore', 'kingcontrol'].map(king)
/**
 * The capital in 'kingHelp' is part of the path and must stay, as the other folders are all in
 * small letters and file names may be case-sensitive.
 */
const [reward, help, tip] = ['kingreward', 'kingHelp', 'kingtip'].map(king)

// The tournament's page

const SMALL: SmallBoard[] = [
  { digits: '12 2 1 12'.padEnd(9), cells: 'yyyyyyyyy' },
  { digits: '1  4 4  2  3 3  ', cells: 'ppbbppbbbbppbbpp' },
  { digits: '1   5 2    3 4 4   3  2  '.padEnd(25), cells: 'gbgbgbgbgbgbgbgbgbgbgbgbg' },
]

/** A stage's card: its boards grow. The name lies on the threshold as a picture of its own. */
const stage = (colour: Colour, small: SmallBoard) =>
  picture(392, 510, gate(colour, '', at(104, 70, 184, 184, smallBoard(small))))
/**
 * The outline is the dark edge of the same paint as the stage's card, which keeps the white words
 * readable on its threshold. Give it the colour that was given to stage: 'green' goes with 'green'
 * for the first.
 */
const name = (text: string, colour: Colour) =>
  picture(312, 92, words(text, { fill: '#fff', outline: paints[colour].edge, size: 70 }))
/**
 * The same size as the grey buttons for stages that haven't begun or are over, so one can stand in
 * the other's place.
 */
const play = (colour: Colour) => picture(330, 134, worded('开始', colour, { icon: 'play-button' }))
/**
 * White for all three ways off the page, so that they stay quieter than the coloured buttons that
 * start a stage.
 */
const way = (icon: string, text: string) => picture(380, 140, worded(text, 'white', { icon }))

// Its rankings

/** The first three stand on colour. The right edge is cut straight: the row may be as long as it likes. */
const winner =
  (colour: string): Drawing =>
  (w, h) =>
    `<path d="M${h / 2} 2 H${w} V${h - 2} H${h / 2} A${h / 2 - 2} ${h / 2 - 2} 0 0 1 ${h / 2} 2Z" fill="${colour}"/>`
/**
 * A plain rectangle with no rounded corners, so it can be repeated or stretched sideways without a
 * seam. It is 84 high like the winners' rows and the row ends, which have to fit over it. Its
 * rounding comes from rowEnds, whose fill is the same '#FFFDF6' as the second stripe.
 */
const stripe = (colour: string) => picture(60, 84, (w, h) => `<rect width="${w}" height="${h}" fill="${colour}"/>`)
/** Covers the corners of a row with the board's colour, so that each row is round. */
const rowEnds = picture(
  100,
  84,
  (w, h) =>
    `<path fill-rule="evenodd" fill="#FFFDF6" d="M0 0H${w}V${h}H0Z M${h / 2} 1A${h / 2 - 1} ${h / 2 - 1} 0 0 0 ${h / 2} ${h - 1}H${w - h / 2}A${h / 2 - 1} ${h / 2 - 1} 0 0 0 ${w - h / 2} 1Z"/>`,
)
/**
 * The type allows just the three places for which a medal is drawn here; '2nd' becomes the
 * pictogram 2nd-place-medal.
 */
const medal = (place: '1st' | '2nd' | '3rd') => picture(72, 72, pictogram(`${place}-place-medal`))
/**
 * The pictogram is 88 wide and starts at 21, which leaves 21 on the other side too. The pale
 * ground is the same for all eight icons, so they read as one set.
 */
const icon = (name: string) =>
  picture(130, 130, at(0, 0, 130, 130, area(paints.blue.pale)), at(21, 21, 88, 88, pictogram(name)))

// The score of each kind

const number = (colour: Colour) =>
  picture(80, 80, at(2, 6, 76, 73, area(paints[colour].edge)), at(2, 2, 76, 72, area(paints[colour].face)))
/**
 * Pale paint mixed with white, so that what is written on the row stays readable. The rows use the
 * same seven colours as number does, in the same order in the map below; it is the colour that
 * joins a number to its row, as the file names follow no common order.
 */
const ground = (colour: Colour) => picture(1180, 104, area(mix(paints[colour].pale, '#FFFFFF', 0.35), 40))

/** The golden star's place, as long as it isn't won. */
const hollowStar = (x: number, y: number, r: number) =>
  [
    [0.42, '#B5D3E3'],
    [0.1, '#FFFFFF'],
  ]
    .map(
      ([rim, colour]) =>
        `<path d="${starPath(x, y, r)}" fill="${colour}" stroke="${colour}" stroke-width="${r * Number(rim)}" stroke-linejoin="round"/>`,
    )
    .join('')

// The game

const slash = (colour: string) =>
  picture(
    24,
    48,
    (w, h) => `<path d="M${w - 5} 5 L5 ${h - 5}" stroke="${colour}" stroke-width="6" stroke-linecap="round"/>`,
  )

// Prizes

const prize = (who: 'fox' | 'panda' | 'rabbit', colour: Colour, cup: string, gift: string) =>
  picture(
    420,
    480,
    at(20, 350, 380, 130, podium(colour)),
    at(20, 90, 240, 290, character(who, { pose: 'cheer', mood: 'laughing' })),
    at(236, 60, 170, 170, pictogram(cup)),
    at(250, 232, 140, 140, pictogram(gift)),
  )

/**
 * A faint pattern with three square eyes in its corners, like a QR code, and an hourglass over it.
 * It has no data in it and can't be scanned. In the map it is drawn on top of a row's ground.
 */
const code: Drawing = (w, h) => {
  // The width is divided into this many units, and an eye takes up 6 of them, so two eyes leave 3
  // free between them.
  const n = 15
  // One unit, about 29.3 at a width of 440. Height is measured in the same unit, so the eyes stay
  // square in any box.
  const side = w / n
  // Takes its place in units. The outer square is 5 units wide, but its stroke of 1 unit lies half
  // outside, so the eye covers 6 in all, from x - 0.5 to x + 5.5. The inner square of 2 starts at
  // 1.5, which puts it in the middle: 1.5 + 2 + 1.5 is 5.
  const eye = (x: number, y: number) =>
    `<rect x="${x * side}" y="${y * side}" width="${side * 5}" height="${side * 5}" fill="none" stroke="#36515B" stroke-width="${side}"/><rect x="${(x + 1.5) * side}" y="${(y + 1.5) * side}" width="${side * 2}" height="${side * 2}" fill="#36515B"/>`
  // The group is moved by half a unit to make up for the stroke that lies outside, or the eyes at
  // 0 would be cut off. The right eye starts at 15 - 6 = 9 and then ends exactly at the edge; the
  // lower one uses h / side for the same sum in height. The hourglass stands outside the group, so
  // it keeps its full strength. Its place and size are already given to at, which is why the
  // drawing is called with 0, 0.
  return `<g opacity=".25" transform="translate(${side / 2} ${side / 2})">${eye(0, 0)}${eye(n - 6, 0)}${eye(0, h / side - 6)}</g>${at(w * 0.3, h * 0.32, w * 0.4, h * 0.4, pictogram('hourglass-not-done'))(0, 0)}`
}

/** The sudoku tournament. */
export default {
  [main('img1')]: picture(760, 170, plate('数独大赛', 'red', false)),
  [main('v4')]: picture(250, 200, peek('fox')),
  [main('img23')]: stage('green', SMALL[0]),
  [main('img37')]: stage('blue', SMALL[1]),
  [main('img6')]: stage('purple', SMALL[2]),
  [main('img15')]: name('初赛', 'green'),
  [main('img9')]: name('复赛', 'blue'),
  [main('img11')]: name('决赛', 'purple'),
  [main('img27')]: play('orange'),
  [main('img28')]: play('orange'),
  [main('img25')]: play('orange'),
  [main('img36')]: picture(330, 134, worded('还没开始', 'grey')),
  [main('img35')]: picture(330, 134, worded('已结束', 'grey')),
  [main('img_yellow')]: picture(
    392,
    510,
    gate('yellow', '', at(84, 60, 150, 150, pictogram('books')), at(196, 150, 130, 130, pictogram('snowflake'))),
  ),
  [main('img_typeApply')]: name('假期班', 'yellow'),
  [main('img_btnApply')]: picture(330, 134, worded('去看看', 'white')),
  [main('strip')]: picture(300, 64, area('#2F5F86', 32, 0.72)),
  [main('lock')]: picture(140, 140, pictogram('locked')),
  [main('img120')]: picture(130, 138, disc(share(0.1, 0.02, 0.8, 0.96, words('?', { fill: '#fff' })), 'blue')),
  [main('img2222')]: way('trophy', '排行榜'),
  [main('img3')]: way('wrapped-gift', '奖品'),
  [main('img34')]: way('bar-chart', '成绩'),

  [rank('img16')]: picture(300, 84, winner('#F08A2C')),
  [rank('img2')]: picture(300, 84, winner('#5E9CCB')),
  [rank('img4')]: picture(300, 84, winner('#CB7A45')),
  [rank('row_ends')]: rowEnds,
  [rank('img126')]: stripe('#FFF6EA'),
  [rank('img127')]: stripe('#FFFDF6'),
  [rank('img17')]: medal('1st'),
  [rank('img3')]: medal('2nd'),
  [rank('img15')]: medal('3rd'),
  [rank('thumb')]: picture(16, 80, area(paints.orange.face)),
  [rank('help')]: picture(116, 122, disc('open-book')),
  [rank('sign')]: picture(
    1000,
    560,
    bunting(100, 20, 800, 40, ['red', 'yellow', 'blue', 'green', 'pink', 'purple']),
    at(60, 430, 400, 130, podium('green')),
    at(110, 120, 290, 345, character('fox', { pose: 'wave', mood: 'happy' })),
    at(430, 130, 520, 230, bubble('报名参加比赛，\n看看你是第几名！', { tip: 0.1 })),
    at(760, 400, 130, 130, arrow(90, paints.orange.face)),
  ),
  ...Object.fromEntries(
    [
      ['points', 'glowing-star'],
      ['rise', 'chart-increasing'],
      ['week', 'spiral-calendar'],
      ['vote', 'red-heart'],
      ['right', 'check-mark-button'],
      ['hard', 'mountain'],
      ['quick', 'stopwatch'],
      ['skip', 'next-track-button'],
    ].map(([file, sign]) => [rank(file), icon(sign)]),
  ),

  [score('img3')]: picture(16, 60, area(paints.orange.face)),
  [score('img6')]: number('green'),
  [score('img7')]: number('blue'),
  [score('img8')]: number('orange'),
  [score('img9')]: number('purple'),
  [score('img10')]: number('pink'),
  [score('img11')]: number('yellow'),
  [score('img12')]: number('red'),
  [score('img41')]: ground('green'),
  [score('img21')]: ground('blue'),
  [score('img20')]: ground('orange'),
  [score('img17')]: ground('purple'),
  [score('img18')]: ground('pink'),
  [score('img19')]: ground('yellow'),
  [score('img16')]: ground('red'),
  [score('points')]: picture(100, 100, pictogram('trophy')),
  [score('plays')]: picture(100, 100, pictogram('chequered-flag')),
  [score('star')]: picture(84, 84, () => star(42, 42, 33)),
  [score('star_later')]: picture(84, 84, () => hollowStar(42, 42, 33)),

  [reward('first')]: prize('fox', 'yellow', 'trophy', 'telescope'),
  [reward('second')]: prize('panda', 'blue', '2nd-place-medal', 'puzzle-piece'),
  [reward('third')]: prize('rabbit', 'green', '3rd-place-medal', 'artist-palette'),

  [help('img_s1')]: ruleSheet(
    948,
    '先来报名',
    '报名以后，\n就能参加开始了的比赛。',
    at(90, 60, 330, 395, character('fox', { pose: 'wave', mood: 'happy' })),
    at(500, 170, 380, 180, worded('我要报名', 'orange')),
  ),
  [help('img_s2')]: ruleSheet(
    948,
    '一场十道题',
    '每道题都不一样，\n每道题只能试一次。',
    ...SMALL.map((small, i) => at(90 + i * 280, 130, 220, 220, smallBoard(small))),
  ),
  [help('img_s3')]: ruleSheet(
    948,
    '不会可以跳过',
    '太难了就点“跳关”，\n一场可以跳三次。',
    at(120, 130, 240, 200, skip),
    at(440, 170, 130, 130, arrow(0, paints.green.face)),
    at(640, 120, 230, 230, smallBoard(SMALL[0])),
  ),
  [help('img_s4')]: ruleSheet(
    948,
    '又对又快',
    '答对越多、越快，得分越高。\n得分高就能赢奖品！',
    at(90, 120, 240, 240, pictogram('stopwatch')),
    at(370, 120, 240, 240, pictogram('glowing-star')),
    at(650, 110, 250, 250, pictogram('trophy')),
  ),

  [tip('img1')]: picture(440, 440, row(), code),
  [tip('img2')]: picture(420, 560, character('panda', { pose: 'point', mood: 'happy' })),
  [tip('3img')]: picture(420, 560, character('rabbit', { pose: 'cheer', mood: 'laughing' })),

  [control('img1')]: slash('#6EAADE'),
  [control('img2')]: slash('#CF603A'),
  [control('img3')]: slash('#FAFBFC'),
  [control('img5')]: slash('#66ACE9'),
  [control('img6')]: slash('#F3ADC6'),
  [control('img7')]: slash('#FAFBFC'),
  [control('img8')]: picture(73, 36, area(paints.orange.face, 18)),
  [control('img10')]: picture(450, 130, button('green'), at(46, 14, 90, 90, mark(true))),
  [control('img11')]: picture(116, 96, skip),
  'new_sudoku/config_share/shudu_pic4_time_jiangbei .png': picture(64, 64, pictogram('trophy')),
  'game_res/start_pk/spine/hg.sk': burst(() => star(30, 30, 24), { reach: 80, size: 54 }),
} satisfies Recipes

/** The badge beside a board; its word is the board's. */
function skip(w: number, h: number): string {
  // Drawings return SVG text, so joining two with + puts the second on top. The badge keeps a
  // margin of 4 at each side, 2 above and 8 below. At 116 by 96 it is 108 by 86, and the arrow
  // starts at about 38, 8 and is about 39 by 33, in the upper part, which leaves the lower part
  // free for the word. It is a function declaration, as the map above uses it before this point.
  return put(4, 2, w - 8, h - 10, badge('blue'))(w, h) + at(w * 0.33, h * 0.08, w * 0.34, h * 0.34, arrow(0))(0, 0)
}
