/*
 * Draws the pictures of the level road: its map and level signs, the poster, the counters, the
 * marks for answers, the ranking badges and the two challenge sheets. The map takes its size and
 * the places of the levels from the game's own source, so the drawn road follows when a place
 * moves there. The trees, flowers and school on it have fixed spots and don't follow.
 */
import { LAND, PLACES } from '../../../../src/ui/mini_game/upgrade/road.ts'
import type { Recipes } from '../../book.ts'
import { board, disc, row, stretchingAs } from '../../kit/controls/controls.ts'
import { ruleSheet } from '../../kit/controls/rule_sheet.ts'
import { sign } from '../../kit/controls/signs.ts'
import { at, type Drawing, layers } from '../../kit/drawing.ts'
import { character } from '../../kit/figures/characters.ts'
import { flowers, tree } from '../../kit/land/land.ts'
import { burst } from '../../kit/motion/moving.ts'
import { type Colour, paints } from '../../kit/palette.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, arrow, cloud, mark } from '../../kit/shapes.ts'
import { medalOf, token } from '../../kit/things/medals.ts'
import { words } from '../../kit/words.ts'

const page = (name: string) => `game_res/upgrade/page/${name}.png`
/**
 * A shut level has no palette colour, so it passes its own grey face and edge to `disc`. The disc
 * ends at 174 and the shadow at 186, so only the lower part of the shadow shows. Inside this
 * function `sign` is the text given, not the imported `sign` function.
 */
const level = (colour: Colour | 'shut', sign: string) =>
  picture(
    190,
    190,
    (w) => `<ellipse cx="${w / 2}" cy="168" rx="80" ry="18" fill="#2B5A70" opacity=".18"/>`,
    at(15, 6, 160, 168, disc(sign, colour === 'shut' ? { face: '#D5DFE5', edge: '#A9BAC4' } : colour)),
  )

/** The road to school, over meadows; the levels stand along it. */
const road: Drawing = (w, h) => {
  // The road runs 60 below each place. It enters from x -40, beyond the left edge, straight to the
  // first place, which has none before it. Each later piece is a curve whose handles lie level,
  // 130 after the last place and 130 before the next, so the joins are smooth. From (200, 400) to
  // (500, 300) it is `C330 460 370 360 500 360`. This suits places that are listed in order from
  // left to right.
  const line = PLACES.map(({ x, y }, i) => {
    const before = PLACES[i - 1]
    return before
      ? `C${before.x + 130} ${before.y + 60} ${x - 130} ${y + 60} ${x} ${y + 60}`
      : `M-40 ${y + 60} L${x} ${y + 60}`
  }).join('')
  // Called twice on the same line: the 96 wide stroke goes below the 74 wide one, which leaves a
  // darker rim of 11 on both sides.
  const way = (width: number, colour: string) =>
    `<path d="${line}" stroke="${colour}" stroke-width="${width}" fill="none" stroke-linecap="round"/>`
  // From back to front: sky, far hill, near hill, road. The hills bend at shares of the width but
  // keep fixed heights, so a wider land stretches them without lifting them.
  return `<defs><linearGradient id="morning" x2="0" y2="1"><stop stop-color="#7FD0FF"/><stop offset="1" stop-color="#E6F8FF"/></linearGradient></defs><rect width="${w}" height="${h}" fill="url(#morning)"/><path d="M0 260 Q${w * 0.2} 170 ${w * 0.45} 240 T${w} 220 V${h} H0Z" fill="#C9EE9C"/><path d="M0 400 Q${w * 0.3} 320 ${w * 0.6} 400 T${w} 380 V${h} H0Z" fill="#A5E36B"/>${way(96, '#EFCF96')}${way(74, '#FFF0CC')}`
}

/**
 * The star's box is worked out from the picture's size and given to `at`, so the size passed on
 * afterwards is just 0, 0. In a 120 picture the star is 76.8 wide at 21.6, 19.2: centred across
 * and a little above the middle.
 */
const credit = layers(
  (w, h) =>
    `<circle cx="${w / 2}" cy="${h / 2}" r="${w / 2}" fill="#2E8FE0"/><circle cx="${w / 2}" cy="${h / 2}" r="${w * 0.43}" fill="#5BB8FF"/>`,
  (w, h) => at(w * 0.18, h * 0.16, w * 0.64, h * 0.64, pictogram('star'))(0, 0),
)
/**
 * The order counts: a badge takes its kind by `i % 6`, and its medal number is 0, 6 or 12 plus the
 * same remainder. Badge 3 is `appraisal` with 3, badge 4 is `ground` with 10, and badge 8 is
 * `explorer` with 14. So the number's remainder by six always points to its kind.
 */
const kinds = ['spirit', 'task', 'explorer', 'appraisal', 'ground', 'deed'] as const

/**
 * Badge files run from `yxxj_phb_xz_000` to `yxxj_phb_xz_010`, as a fixed 0 stands before the two
 * padded digits. The three rule sheets are 930 high and start 950 apart, so the last ends at 2830
 * of 2850; a fourth would need a taller picture.
 */
export default {
  [page('board')]: stretchingAs(board('blue')),
  [page('yxxj_pic_haibao')]: picture(
    1420,
    560,
    (w, h) =>
      `<clipPath id="poster"><rect width="${w}" height="${h}" rx="56"/></clipPath><g clip-path="url(#poster)"><rect width="${w}" height="${h}" fill="#BFE6FF"/><path d="M0 400 Q${w * 0.3} 320 ${w * 0.6} 400 T${w} 370 V${h} H0Z" fill="#A5E36B"/></g>`,
    at(140, 40, 180, 114, cloud(0.8)),
    at(1110, 50, 200, 126, cloud(0.8)),
    at(580, 210, 260, 260, pictogram('school')),
    at(250, 240, 220, 280, character('fox', { pose: 'wave', mood: 'happy' })),
    at(960, 240, 220, 280, character('panda', { pose: 'cheer', mood: 'happy' })),
  ),
  'game_res/upgrade/page/yxxj_map.jpg': picture(
    LAND.width,
    LAND.height,
    road,
    ...[60, 480, 980, 1500, 2060, 2520].map((x, i) => at(x, 120 + (i % 2) * 40, 170, 210, tree())),
    ...[320, 1210, 1700, 2560].map((x) => at(x, 700, 120, 60, flowers('#FF8FA3', '#FED836', '#fff'))),
    at(2600, 130, 220, 220, pictogram('school')),
  ),
  [page('yxxj_icon_guanka_weijiesuo')]: level('shut', 'locked'),
  [page('yxxj_icon_guanka_ketiaozhan')]: level('orange', 'pencil'),
  [page('yxxj_icon_guanka_kelingqu')]: level('yellow', 'wrapped-gift'),
  [page('yxxj_icon_guanka_manfen')]: level('green', 'star'),
  [page('arrow')]: picture(100, 100, arrow(90, '#EF713A')),
  [page('count')]: picture(270, 100, board()),
  [page('ticket')]: picture(80, 80, pictogram('admission-tickets')),
  [page('credit')]: picture(120, 120, credit),
  [page('plus')]: picture(110, 110, disc(sign('+', '#fff'), 'green')),
  [page('list')]: picture(150, 150, disc('trophy')),
  'game_res/upgrade/spine/xing.sk': burst(pictogram('star'), { count: 7, reach: 110, size: 40 }),

  // How a level was answered
  [page('yxxj_zctz_pic_ty_02')]: picture(
    240,
    240,
    (w) => `<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 20}" fill="#fff" stroke="#DCE9EF" stroke-width="28"/>`,
  ),
  [page('yxxj_zctz_pic_ty_01')]: picture(
    240,
    240,
    (w) =>
      `<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 20}" fill="none" stroke="${paints.green.face}" stroke-width="28"/>`,
  ),
  [page('yxxj_zctz_pic_gou')]: picture(70, 70, mark(true)),
  [page('yxxj_zctz_pic_ca')]: picture(70, 70, mark(false)),
  [page('yxxj_zctz_pic_zhengque')]: picture(104, 104, area(paints.green.face, 30)),
  [page('yxxj_zctz_pic_cuowu')]: picture(104, 104, area(paints.orange.face, 30)),
  [page('yxxj_pic_zanwushiju')]: picture(360, 360, at(50, 40, 260, 260, pictogram('magnifying-glass-tilted-left'))),

  // Its ranking: eleven badges
  [page('yxxj_phb_board_h2')]: picture(120, 120, row()),
  ...Object.fromEntries(
    Array.from({ length: 11 }, (_, i) => [
      page(`yxxj_phb_xz_0${`${i}`.padStart(2, '0')}`),
      picture(300, 300, token(medalOf(kinds[i % 6], (i < 4 ? 0 : i < 8 ? 6 : 12) + (i % 6)))),
    ]),
  ),

  'pictures/challenge/about.png': picture(
    1400,
    920,
    board('orange'),
    at(100, 80, 1200, 130, words('小学，我来啦！', { fill: '#fff', outline: paints.orange.edge, size: 110 })),
    at(520, 260, 360, 360, pictogram('school')),
    at(120, 660, 1160, 160, words('十个关卡，赢积分，换奖品', { size: 80 })),
  ),
  'pictures/challenge/rules.png': picture(
    1078,
    2850,
    ...(
      [
        ['一关一关往前走', '这一关全对了，\n下一关就打开。', 'pencil'],
        ['每次用一张挑战券', '没有券的时候，\n用星星来换。', 'admission-tickets'],
        ['全对有积分', '积分越多，\n奖励越大。', 'star'],
      ] as const
    ).map(([title, text, sign], i) =>
      at(0, i * 950, 1078, 930, ruleSheet(930, title, text, at(350, 100, 260, 260, pictogram(sign))).draw),
    ),
  ),
} satisfies Recipes
