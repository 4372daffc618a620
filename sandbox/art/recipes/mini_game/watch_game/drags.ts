/*
 * Maps file paths to what is drawn or played there for four dragging games: sweets on plates,
 * rubbish into bins, treasure into order, and blocks onto outlines. Small tables pair the tail of
 * a file name with a drawing or a kind, and the export turns each table into pictures by spreading
 * the results among entries written out by hand. Because these are spreads into one object, a path
 * that comes up twice keeps only its later picture. The larger drawings are made first as
 * constants, so the export mostly sets sizes and names.
 */
import type { Recipes } from '../../../book.ts'
import { fitted, thought } from '../../../kit/controls/choices.ts'
import { board, put, row } from '../../../kit/controls/controls.ts'
import { at, type Drawing, layers, round } from '../../../kit/drawing.ts'
import { character } from '../../../kit/figures/characters.ts'
import { line, oval } from '../../../kit/figures/family/strokes.ts'
import { drawn } from '../../../kit/land/land.ts'
import { lawn } from '../../../kit/land/lawns.ts'
import { clip, keys, skeleton } from '../../../kit/motion/skeleton.ts'
import { paints } from '../../../kit/palette.ts'
import { bin, piece, type Rubbish } from '../../../kit/pet/rubbish.ts'
import { glyphs, type Picture, picture } from '../../../kit/picture.ts'
import { mark } from '../../../kit/shapes.ts'
import { sounds, voice } from '../../../kit/sound/sounds.ts'
import { type Building, building, outline } from '../../../kit/things/blocks.ts'
import { biscuit, cake, doughnut } from '../../../kit/things/sweets.ts'
import { gem, key } from '../../../kit/things/treasure.ts'

/**
 * The folder and the ending are added here, so callers pass the bare name. `all` joins its prefix
 * first: 'gc2_pic_' and 'sjbdx' give watch_game/page/gc2_pic_sjbdx.png.
 */
const page = (name: string) => `watch_game/page/${name}.png`
/** Pictures of a game, each from what its name stands for. */
const all = <T>(prefix: string, names: Record<string, T>, draw: (of: T) => Picture) =>
  Object.fromEntries(Object.entries(names).map(([name, of]) => [page(prefix + name), draw(of)]))

/**
 * The keys are the tails of the file names, so changing a key changes the path that is written.
 * The order of the entries has no effect on the result.
 */
const sweets: Record<string, Drawing> = {
  sjbdx: biscuit('triangle'),
  wxbgx: biscuit('star'),
  ljbgx: biscuit('diamond'),
  ybgx: biscuit('round'),
  tybgx: biscuit('oval'),
  yhbgx: biscuit('flower'),
  ttqx: doughnut('#FF8FA3', ['#fff', '#FED836', '#5BB8FF']),
  qttqx: doughnut('#8A4F2E', []),
  httqx: doughnut('#FFF6DD', ['#FF6B5E']),
  ydgx: cake('round'),
  fdgx: cake('block'),
  sdgx: cake('tiers'),
}

/**
 * The cloth is laid down first, then the brown front edge, then the dots. With i from 0 to 14 the
 * dots stand at x = 70 to 1512, inside the width of 1580, and since 15 is odd both end dots are
 * blue. Each reaches from y = 298 to 338, just above the brown edge, which starts at 340 along the
 * middle.
 */
const table: Drawing = drawn(
  1580,
  400,
  `<path d="M40 40 Q40 6 80 6 H1500 Q1540 6 1540 40 L1572 300 Q1572 340 1530 340 H50 Q8 340 8 300Z" fill="#FFF3DC"/><path d="M8 292 Q8 340 50 340 H1530 Q1572 340 1572 292 V340 Q1572 392 1530 392 H50 Q8 392 8 340Z" fill="#E0B070"/>${Array.from({ length: 15 }, (_, i) => oval(70 + i * 103, 318, 20, 20, i % 2 ? paints.pink.face : paints.blue.face)).join('')}`,
)

/**
 * The bluish oval lies 8 lower than the white one of the same size, so only a thin rim of it shows
 * and gives the plate its thickness. Its lowest point is 56 + 42 = 98, just inside the height of
 * 100.
 */
const plate: Drawing = drawn(
  260,
  100,
  `${oval(130, 56, 126, 42, '#C9DCE8')}${oval(130, 48, 126, 42, '#fff')}${oval(130, 48, 86, 26, '#E6F2F9')}`,
)

/**
 * Each entry yields two pictures: the piece of rubbish under the key itself, and its bin under the
 * key with a "t" added. So `cylj` gives gc5_pic_cylj and gc5_pic_cyljt. The export compares the
 * key with 'yhlj' to pick the other prefix, gc5pic_yhljt, so that key must be changed in both
 * places or in neither.
 */
const bins: Record<string, Rubbish> = { cylj: 'leftovers', khslj: 'again', qtlj: 'rest', yhlj: 'harmful' }

/** A cave with lights on its walls. */
const cave: Drawing = (w, h) => {
  // The places come from the index and not from chance, so the same size gives the same wall each
  // time.
  const stones = Array.from({ length: 26 }, (_, i) => {
    // The part after the point of i times a fixed step scatters the stones without rows or heaps.
    // At 2048 by 1536, i = 1 lands near x 1266, y 835, and i = 2 near x 483, y 564. The factor
    // 0.72 keeps the starting points out of the lower part, where the sand lies.
    const [x, y] = [((i * 0.618034) % 1) * w, ((i * 0.7548777) % 1) * h * 0.72]
    // After the first point the path is relative, so a stone keeps its size when the picture
    // grows; only the spacing changes.
    return `<path d="M${round(x)} ${round(y)} q30 -26 66 -8 q18 24 -8 40 q-50 8 -58 -32Z" fill="#8A7FC0" opacity=".5"/>`
  })
  // The two pale circles overlap, which makes the light stronger within 90 of the flame than out
  // to 150. The flame is drawn after its holder and reaches 6 below the holder's top, so no gap
  // shows between them.
  const lamp = (x: number, y: number) =>
    `<circle cx="${x}" cy="${y}" r="150" fill="#FFE9A8" opacity=".16"/><circle cx="${x}" cy="${y}" r="90" fill="#FFE9A8" opacity=".22"/><path d="M${x - 26} ${y + 20} h52 l-10 70 h-32Z" fill="#A5694F"/><path d="M${x} ${y - 56} C${x + 42} ${y - 8} ${x + 30} ${y + 26} ${x} ${y + 26} C${x - 30} ${y + 26} ${x - 42} ${y - 8} ${x} ${y - 56}Z" fill="#FF9A3C"/><path d="M${x} ${y - 22} C${x + 20} ${y + 4} ${x + 14} ${y + 22} ${x} ${y + 22} C${x - 14} ${y + 22} ${x - 20} ${y + 4} ${x} ${y - 22}Z" fill="#FED836"/>`
  // The order matters: the sand comes after the stones and covers the feet of the low ones, and
  // the lamps come last so that their light falls on everything. The two sand shapes are the same
  // curve 0.02 of the height apart, about 31 at 1536, which leaves a lighter rim. The lamps stand
  // at fixed points, unlike the rest, so they suit the 2048 by 1536 used below and would not move
  // with another size.
  return `<defs><linearGradient id="cave" x2="0" y2="1"><stop stop-color="#6C62A8"/><stop offset="1" stop-color="#9A8FD0"/></linearGradient></defs><rect width="${w}" height="${h}" fill="url(#cave)"/>${stones.join('')}<path d="M0 ${h * 0.77} Q${w * 0.3} ${h * 0.71} ${w * 0.55} ${h * 0.76} T${w} ${h * 0.74} V${h} H0Z" fill="#F2D79B"/><path d="M0 ${h * 0.79} Q${w * 0.3} ${h * 0.73} ${w * 0.55} ${h * 0.78} T${w} ${h * 0.76} V${h} H0Z" fill="#E3BC74"/>${lamp(260, 640)}${lamp(1760, 560)}`
}

/** Its lid is raised, and falls shut. */
const chest = skeleton({
  parts: {
    glow: {
      y: -150,
      alpha: 0,
      look: { x: -130, y: -110, width: 260, height: 150, draw: drawn(260, 150, oval(130, 80, 126, 66, '#FFF3A8')) },
    },
    box: {
      look: {
        x: -140,
        y: -176,
        width: 280,
        height: 180,
        draw: layers(
          drawn(
            280,
            180,
            `<rect x="6" y="6" width="268" height="168" rx="18" fill="#8A523C"/><rect x="6" y="6" width="268" height="156" rx="18" fill="#B9773A"/><rect x="34" y="6" width="26" height="168" fill="#FED836"/><rect x="220" y="6" width="26" height="168" fill="#FED836"/>`,
          ),
          at(88, 36, 104, 104, mark(true)),
        ),
      },
    },
    lid: {
      x: -130,
      y: -168,
      look: {
        x: -12,
        y: -96,
        width: 284,
        height: 104,
        draw: drawn(
          284,
          104,
          `<path d="M6 98 V70 Q6 8 78 8 H206 Q278 8 278 70 V98Z" fill="#D08A4A"/><path d="M38 98 V66 Q38 10 64 10 V98Z M220 10 Q246 10 246 66 V98 H220Z" fill="#FED836"/>${line('M12 94 H272', '#8A523C', 10)}`,
        ),
      },
    },
  },
  clips: {
    '01': clip(900, {
      'lid.rotation': keys([0, 0, 'smooth'], [260, -34, 'smooth'], [620, -30, 'smooth'], [860, 0]),
      'glow.alpha': [0, 1, 1, 0],
    }),
  },
})

/** Which building each picture is; an outline of the same number belongs to it. */
const built: Record<string, Building> = {
  mf1: 'cottage',
  mf2: 'tower',
  mf3: 'mill',
  mf4: 'twins',
  mf5: 'steps',
  mf6: 'farm',
  gb1: 'keep',
  gb2: 'watch',
  gb3: 'fort',
  q1: 'arch',
  q2: 'arches',
  q3: 'hanging',
}
/**
 * In the replacement `$&` stands for the digit that was found, so mf1 becomes mflwh1 and q3
 * becomes qlwh3. The value is carried over, which keeps a block and its outline the same building.
 * A key without a digit would come out unchanged, and its outline would then replace the block's
 * picture, since the outlines are spread later.
 */
const outlines = Object.fromEntries(Object.entries(built).map(([name, of]) => [name.replace(/\d/, 'lwh$&'), of]))

/** A playroom: a wall with a rail, and a carpet. */
const playroom: Drawing = (w, h) =>
  `<rect width="${w}" height="${h}" fill="#CDEBFB"/>${Array.from({ length: 60 }, (_, i) => `<circle cx="${(i % 12) * 180 + (Math.floor(i / 12) % 2) * 90 + 40}" cy="${Math.floor(i / 12) * 190 + 90}" r="13" fill="#fff" opacity=".65"/>`).join('')}<rect y="${h * 0.7}" width="${w}" height="26" fill="#fff"/><rect y="${h * 0.7 + 26}" width="${w}" height="${h}" fill="#F3CF97"/>${Array.from({ length: 7 }, (_, i) => line(`M${i * 330 + 60} ${h * 0.72} L${i * 330 - 60} ${h}`, '#E3B679', 7)).join('')}${oval(w / 2, h * 0.9, 860, 120, '#B79BFF')}${oval(w / 2, h * 0.895, 820, 104, '#D5C4FF')}`

/** Pieces are dragged to where they belong. */
export default {
  // On plates
  [page('img_desk01')]: picture(1580, 400, table),
  [page('gc2_pic_p')]: picture(260, 100, plate),
  [page('gc2_pic_board_yun01')]: picture(270, 220, thought),
  ...all('gc2_pic_', sweets, (draw) => picture(182, 143, draw)),
  'watch_game/music/gc2.wav': voice('小伙伴想吃什么？把点心拖到他们的盘子里，再按绿色的按钮。'),

  // Into bins
  [page('gc5_pic_bj')]: picture(2048, 1536, lawn(900, ['fresh', 'lime'])),
  [page('gc5_pic_pph')]: picture(
    220,
    390,
    at(0, 130, 220, 248, fitted(320, 360, character('pig', { pose: 'point', mirrored: true }))),
  ),
  [page('gc5_pic_dlx')]: picture(
    230,
    380,
    at(0, 110, 230, 260, fitted(320, 360, character('bear', { mood: 'happy' }))),
  ),
  ...Object.fromEntries(
    Object.entries(bins).flatMap(([name, kind]) => [
      [page(`gc5_pic_${name}`), picture(207, 220, piece(kind))],
      // One has no line before its "pic".
      [page(`${name === 'yhlj' ? 'gc5pic' : 'gc5_pic'}_${name}t`), picture(320, 390, bin(kind))],
    ]),
  ),
  'watch_game/music/gc5.wav': voice('垃圾要放进哪个桶？把它们拖进去，再按绿色的按钮。'),
  'watch_game/music/gc5_dong.wav': sounds.drop(),

  // Into the order of the lower row
  [page('gc11_pic_bj')]: picture(2048, 1536, cave),
  [page('gc11_board')]: picture(260, 266, board('yellow', '#FFF6E0')),
  [page('gc11_bs')]: glyphs(207, 207, '012', (n) => gem((['diamond', 'round', 'drop'] as const)[Number(n)], 'red')),
  [page('gc11_lbs')]: glyphs(207, 207, '012', (n) => gem((['diamond', 'round', 'drop'] as const)[Number(n)], 'blue')),
  [page('gc11_ys')]: glyphs(207, 207, '012', (n) => key((['round', 'heart', 'clover'] as const)[Number(n)], 'yellow')),
  [page('gc11_ys2')]: glyphs(207, 207, '012', (n) => key((['round', 'heart', 'clover'] as const)[Number(n)], 'green')),
  'watch_game/spine/gk11.sk': chest,
  'watch_game/music/gc11.wav': voice('把上面的宝贝排得和下面一样，再点一点宝箱。'),
  'watch_game/music/gc11_succ.wav': sounds.star(),
  'watch_game/music/gc11_btnJudgeClick.wav': sounds.open(),

  // Onto their outlines
  [page('gc17_pic_bj')]: picture(2048, 1536, playroom),
  [page('gc17_shelf')]: picture(
    880,
    244,
    put(0, 0, 880, 244, row()),
    at(400, 92, 80, 60, drawn(80, 60, line('M6 30 H16 M34 30 H46 M64 30 H74', '#B9D2E0', 12))),
  ),
  ...all('gc17_', built, (of) => picture(300, 225, building(of))),
  ...all('gc17_', outlines, (of) => picture(300, 225, outline(of))),
  'watch_game/music/gc17.wav': voice('哪个积木和影子一样？把它们拖到一排，再按绿色的按钮。'),
} satisfies Recipes
