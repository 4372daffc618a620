/*
 * Builds the table of pictures, animations and spoken lines for the achievement pages, keyed by
 * output path. Small SVG drawings made here or taken from the kit are wrapped by `picture`,
 * `burst` or `moving` at a fixed size, and `voice` takes the text to be spoken. Medals all come
 * from `medalOf(kind, n)`, so one number picks both motif and grade in the tabs, the rule sheets
 * and the served set. The whole table is built when the module loads, so the helpers have to stand
 * above the export.
 */
import type { Recipes } from '../../book.ts'
import { badge, board, disc, row, stretchingAs } from '../../kit/controls/controls.ts'
import { ruleSheet } from '../../kit/controls/rule_sheet.ts'
import { at, type Drawing, layers } from '../../kit/drawing.ts'
import { character } from '../../kit/figures/characters.ts'
import { drawn, onGround } from '../../kit/land/land.ts'
import { burst, moving } from '../../kit/motion/moving.ts'
import { paints } from '../../kit/palette.ts'
import { pet } from '../../kit/pet/pet.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area } from '../../kit/shapes.ts'
import { voice } from '../../kit/sound/sounds.ts'
import { type Kind, kinds, medal, medalOf, token, waiting } from '../../kit/things/medals.ts'
import { words } from '../../kit/words.ts'

/**
 * Adds both folder and `.png`, so it takes a bare name. The JPEG background, the animations and
 * the sounds spell out their whole path instead.
 */
const page = (name: string) => `game_res/achievement/page/${name}.png`
const star = pictogram('star')

/** The hall of medals: pillars to the sides, and light where the child's pet stands. */
const hall: Drawing = (w, h) => {
  // `x` is the left edge of the shaft, and the caps stick out 22 on both sides. The hall uses -50
  // and 1978, so 70 of each 120-wide shaft shows inside a width of 2048.
  const pillar = (x: number) =>
    `<rect x="${x}" y="120" width="120" height="1030" fill="#FFF8E4"/><rect x="${x + 78}" y="120" width="42" height="1030" fill="#F0D9A2"/><path d="M${x + 28} 190 V1090 M${x + 54} 190 V1090" stroke="#F5E3B7" stroke-width="9" stroke-linecap="round"/><rect x="${x - 22}" y="110" width="164" height="52" rx="20" fill="#FFE9B0"/><rect x="${x - 22}" y="1110" width="164" height="60" rx="18" fill="#FFE9B0"/>`
  // Sixteen wedges, 22.5 degrees apart, close the full circle around (380, 640). Each is 2040
  // long, because the farthest corner of a 2048 by 1536 hall is about 1893 from that centre;
  // shorter rays would end visibly inside the picture.
  const rays = Array.from(
    { length: 16 },
    (_, i) => `<path d="M380 640 L240 -1400 H520Z" transform="rotate(${i * 22.5} 380 640)"/>`,
  )
  // The order of painting matters: the floor comes after rays and shine and cuts them off at y
  // 1130, and the pillars come last so that their feet, from 1110 to 1170, stand over the floor's
  // edge. Only the background and the floor stretch with `w` and `h`; the other positions are
  // fixed for 2048 by 1536.
  return `<defs><linearGradient id="hall" x2="0" y2="1"><stop stop-color="#FFEBB0"/><stop offset="1" stop-color="#FFD98A"/></linearGradient><radialGradient id="shine"><stop stop-color="#FFFBE0"/><stop offset="1" stop-color="#FFFBE0" stop-opacity="0"/></radialGradient></defs><rect width="${w}" height="${h}" fill="url(#hall)"/><g fill="#FFF6CF" opacity=".5">${rays.join('')}</g><circle cx="380" cy="640" r="520" fill="url(#shine)"/><rect y="1130" width="${w}" height="410" fill="#F3C87C"/><rect y="1130" width="${w}" height="14" fill="#FFE3A6"/><path d="M0 1268 H2048 M0 1410 H2048" stroke="#E6B564" stroke-width="6"/>${pillar(-50)}${pillar(1978)}`
}

/**
 * The side is painted first, then a darker strip over its right part, then the two ellipses of the
 * top. The white ellipse has to come after the side, as it hides the side's straight upper edge at
 * y 44.
 */
const podium = drawn(
  560,
  170,
  `${onGround(282, 142, 548, 50)}<path d="M16 44 V108 Q280 176 544 108 V44Z" fill="${paints.orange.face}"/><path d="M390 60 V146 Q480 132 544 108 V44Z" fill="${paints.orange.edge}" opacity=".6"/><ellipse cx="280" cy="46" rx="264" ry="44" fill="#fff"/><ellipse cx="280" cy="45" rx="232" ry="34" fill="${paints.orange.pale}"/>`,
)

/** Light behind something that was won. */
const rays: Drawing = (w) =>
  `<g transform="translate(${w / 2} ${w / 2}) scale(${w / 1000})" fill="#FFF3A8" opacity=".75">${Array.from(
    { length: 12 },
    (_, i) => `<path d="M0 0 L-64 -480 H64Z" transform="rotate(${i * 30})"/>`,
  ).join('')}</g>`

/**
 * The first word ends up in the file name and the second picks the medal, so `tab_two.png` shows
 * the kind `task`. Each tab uses medal 12, the same one that is served as motif 0 with grade 2.
 */
const tabs: [string, Kind][] = [
  ['one', 'explorer'],
  ['two', 'task'],
  ['three', 'appraisal'],
  ['four', 'spirit'],
  ['five', 'ground'],
]

/** The pictures that the service names: each motif of a kind in bronze, silver and gold. */
const served = (Object.keys(kinds) as Kind[]).flatMap((kind) =>
  Array.from({ length: 18 }, (_, n) => {
    // `n` runs through six motifs in one grade before the next grade starts. So 2, 8 and 14 are
    // one motif in its three grades, which is what the sheet `ac3` lines up. The lowest grade gets
    // no suffix: for `explorer`, 2 gives `explorer_2.png`, 8 gives `explorer_2_1.png` and 14 gives
    // `explorer_2_2.png`.
    const [motif, grade] = [n % 6, Math.floor(n / 6)]
    return [
      `pictures/medals/${kind}_${motif}${grade ? `_${grade}` : ''}.png`,
      picture(200, 240, medal(medalOf(kind, n))),
    ] as const
  }),
)

/**
 * Fixes the first argument of `ruleSheet` for the five sheets here, so they can't drift apart.
 * Drawings passed as `scene` bring their own place with them through `at`.
 */
const rule = (title: string, text: string, ...scene: Drawing[]) => ruleSheet(950, title, text, ...scene)
/**
 * Slots start at 110, 370 and 630 with 40 between them, and the last ends at 850. A fourth drawing
 * would start at 890. The slot of 220 by 264 has the same 5 to 6 proportion as the served medals
 * of 200 by 240.
 */
const three = (...drawings: Drawing[]) => drawings.map((draw, i) => at(110 + i * 260, 90, 220, 264, draw))

/**
 * With equal keys the later entry wins, so a new name must not repeat one that a spread creates:
 * `tab_on` and `tab_one` are one letter apart. `satisfies` checks the table against `Recipes`
 * without widening its own type.
 */
export default {
  'game_res/achievement/page/img_bgn.jpg': picture(2048, 1536, hall),
  [page('podium')]: picture(560, 240, at(0, 40, 560, 190, podium)),
  [page('pet')]: picture(368, 368, pet({ mood: 'laughing', pose: 'cheer' })),
  [page('case')]: picture(
    240,
    240,
    (w, h) =>
      `<rect width="${w}" height="${h}" rx="70" fill="#A5694F"/><rect width="${w}" height="${h - 14}" rx="70" fill="#D9A066"/>`,
    (w, h) => `<rect x="24" y="24" width="${w - 48}" height="${h - 62}" rx="50" fill="#EAF6FD"/>`,
  ),
  [page('rail')]: picture(
    60,
    24,
    (w, h) =>
      `<rect width="${w}" height="${h}" rx="12" fill="#A5694F"/><rect width="${w}" height="${h - 6}" rx="9" fill="#F0C48F"/>`,
  ),
  [page('new')]: picture(
    100,
    70,
    at(0, 0, 100, 70, badge('red')),
    at(14, 10, 72, 40, words('新', { fill: '#fff', size: 38 })),
  ),
  [page('tab')]: picture(150, 150, disc('', 'white')),
  [page('tab_on')]: picture(150, 150, disc('', 'orange')),
  [page('tab_all')]: picture(92, 92, star),
  ...Object.fromEntries(tabs.map(([name, kind]) => [page(`tab_${name}`), picture(92, 92, token(medalOf(kind, 12)))])),
  [page('level')]: picture(230, 116, board(), at(26, 14, 84, 84, pictogram('trophy'))),
  [page('help')]: picture(150, 150, disc('red-question-mark')),
  [page('mail')]: picture(150, 150, disc('love-letter')),
  [page('cjgc_pic_point_sel')]: picture(30, 30, at(3, 3, 24, 24, area('#FF9A3C'))),
  [page('cjgc_pic_point_board')]: picture(30, 30, at(6, 6, 18, 18, area('#B5D3E3'))),
  [page('cjgc_hz_none_dun')]: picture(200, 240, waiting('shield')),
  [page('cjgc_hz_none_linx')]: picture(200, 240, waiting('diamond')),
  [page('cjgc_hz_none_liubian')]: picture(200, 240, waiting('hexagon')),
  [page('cjgc_hz_none_yuan')]: picture(200, 240, waiting('round')),

  // Its windows
  [page('cjgc_pic_tkborar')]: stretchingAs(board('yellow')),
  [page('rays')]: picture(980, 980, rays),
  [page('exp')]: picture(90, 90, star),
  [page('trophy')]: picture(340, 340, pictogram('trophy')),
  [page('plate')]: picture(190, 190, row()),
  [page('bar')]: picture(80, 66, area('#DCE9EF', 33)),
  [page('bar_full')]: picture(60, 50, area(paints.yellow.face, 25)),
  [page('dots')]: picture(92, 24, (w, h) =>
    [0, 1, 2].map((i) => `<circle cx="${14 + i * ((w - 28) / 2)}" cy="${h / 2}" r="9" fill="#FFC95E"/>`).join(''),
  ),
  [page('dots_end')]: picture(
    28,
    36,
    () => '<path d="M6 6 L22 18 L6 30Z" fill="#FFC95E" stroke="#FFC95E" stroke-width="8" stroke-linejoin="round"/>',
  ),
  [page('ac1')]: rule(
    '五种勋章',
    '探索、任务、思考、精灵、擂台，\n每一种都不一样。',
    ...three(...(['explorer', 'appraisal', 'ground'] as const).map((kind) => medal(medalOf(kind, 13)))),
  ),
  [page('ac2')]: rule(
    '怎样得到勋章',
    '多做一点点，\n勋章就会来到你身边。',
    at(120, 110, 260, 260, pictogram('check-mark-button')),
    at(560, 70, 270, 324, medal(medalOf('task', 14))),
  ),
  [page('ac3')]: rule(
    '从铜到金',
    '再努力几次，\n勋章会越来越亮。',
    ...three(...[2, 8, 14].map((n) => medal(medalOf('explorer', n)))),
  ),
  [page('ac4')]: rule(
    '勋章带来经验',
    '经验满了就升级，\n还有奖励等着你。',
    at(130, 110, 240, 240, star),
    at(560, 90, 270, 270, pictogram('trophy')),
  ),
  [page('ac5')]: rule(
    '给大家看一看',
    '点一点勋章，\n看看它的故事。',
    at(120, 60, 300, 370, character('fox', { pose: 'cheer', mood: 'happy' })),
    at(560, 70, 270, 324, medal(medalOf('spirit', 12))),
  ),
  'game_res/achievement/spine/medal_in.sk': burst(star, { count: 10, reach: 420, size: 90, names: ['in'] }),
  'game_res/achievement/spine/stars.sk': moving(
    560,
    420,
    layers(
      ...[
        [20, 150],
        [470, 120],
        [70, 330],
        [480, 320],
      ].map(([x, y]) => at(x, y, 64, 64, star)),
    ),
    ['pulse'],
    { star4: 'pulse' },
  ),
  'game_res/achievement/music/achi_welcome.wav': voice('欢迎来到成就广场！'),
  'game_res/achievement/music/achi_new.wav': voice('太棒了，你得到了一枚新勋章！'),
  'game_res/achievement/music/achi_reward.wav': voice('恭喜你升级啦！'),

  // What is left of a stage of the course
  [page('img_jx')]: stretchingAs(board('orange')),
  [page('img_xing23')]: picture(200, 180, at(0, 74, 76, 76, star), at(66, 20, 124, 124, star)),
  [page('img_fen2')]: picture(150, 150, disc('incoming-envelope', 'green')),
  'pictures/medals/trophy.png': picture(300, 300, pictogram('trophy')),
  'pictures/medals/class_photo.png': picture(
    779,
    520,
    area('#BFE6FF', 0),
    (w, h) => `<rect y="${h * 0.66}" width="${w}" height="${h * 0.34}" fill="#A5E36B"/>`,
    ...(['fox', 'panda', 'rabbit', 'bear', 'koala'] as const).map((who, i) =>
      at(40 + i * 140, 150 + (i % 2) * 30, 150, 190, character(who, { pose: i % 2 ? 'wave' : 'cheer', mood: 'happy' })),
    ),
    at(140, 30, 500, 80, words('我们毕业啦！', { fill: '#fff', outline: paints.orange.edge, size: 66 })),
  ),
  'pictures/medals/letter.png': picture(
    400,
    520,
    area('#FFFDF6', 24),
    at(40, 40, 320, 60, words('亲爱的小朋友：', { size: 40 })),
    (w) =>
      [150, 210, 270, 330]
        .map((y) => `<path d="M40 ${y} H${w - 40}" stroke="#DCE9EF" stroke-width="6" stroke-linecap="round"/>`)
        .join(''),
    at(230, 360, 130, 130, pictogram('red-heart')),
  ),
  ...Object.fromEntries(served),
} satisfies Recipes
