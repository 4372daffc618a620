/*
 * Maps output paths to the recipes for the end of a match: the meadow behind it, the podium, the
 * words and icons, the moving fox and star, and two sounds. The confetti is worked out from a
 * counter instead of chance, so each run scatters it the same way. It comes before the last two
 * flower beds in the background, which therefore lie over it.
 */
import type { Recipes } from '../../../book.ts'
import { at, type Drawing, round } from '../../../kit/drawing.ts'
import { podium } from '../../../kit/figures/podium.ts'
import { bush, flowers, tree } from '../../../kit/land/land.ts'
import { meadow, sky } from '../../../kit/land/scene.ts'
import { moving } from '../../../kit/motion/moving.ts'
import { puppet } from '../../../kit/motion/puppet.ts'
import { paints } from '../../../kit/palette.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { coarse, picture } from '../../../kit/picture.ts'
import { cloud, mark } from '../../../kit/shapes.ts'
import { sounds } from '../../../kit/sound/sounds.ts'
import { star } from '../../../kit/star.ts'
import { words } from '../../../kit/words.ts'

const settle = (name: string) => `game_res/start_pk/startimg/settle_${name}.png`

/** Paper that has fallen; none of it lies where something is read. */
const confetti: Drawing = (w, h) => {
  // Seven colours against three shapes: as 7 and 3 share no factor, a pairing of colour and shape
  // comes back only after 21 pieces.
  const colours = ['#FF8FA3', '#FED836', '#5BB8FF', '#27C46B', '#B79BFF', '#FF9A3C', '#FFFFFF']
  return Array.from({ length: 96 }, (_, i) => {
    // The fractional parts of these multiples spread evenly over the picture without forming rows.
    // At 2048 by 1536, piece 1 lands near (1266, 1159) and piece 2 near (483, 783).
    const [x, y] = [((i * 0.618034) % 1) * w, ((i * 0.7548777) % 1) * h]
    const [fill, turn] = [colours[i % colours.length], (i * 47) % 180]
    // Each shape is drawn around (0, 0), so it turns about its own middle and is then moved into
    // place.
    const place = `transform="translate(${round(x)} ${round(y)}) rotate(${turn})"`
    if (i % 3 === 0) return `<circle ${place} r="10" fill="${fill}"/>`
    if (i % 3 === 1) return `<rect ${place} x="-14" y="-7" width="28" height="14" rx="5" fill="${fill}"/>`
    // A streamer: one curve up, and T mirrors it into a curve down. It is a line and not an area,
    // hence the stroke and no fill.
    return `<path ${place} d="M-18 0 Q-9 -14 0 0 T18 0" stroke="${fill}" stroke-width="9" stroke-linecap="round" fill="none"/>`
  }).join('')
}

/** The end of a match. */
export default {
  'game_res/start_pk/settle.jpg': coarse(
    0.75,
    picture(
      2048,
      1536,
      sky({ clouds: false }),
      at(60, 330, 250, 157, cloud(0.75)),
      at(1700, 160, 280, 175, cloud(0.75)),
      meadow({ ground: 560, flowers: false }),
      at(10, 780, 200, 260, tree('lime')),
      at(1860, 790, 190, 247, tree()),
      at(1770, 1290, 220, 124, bush('deep', '#FF8FA3')),
      confetti,
      at(820, 1310, 150, 84, flowers('#fff', '#FF8FA3', '#fff')),
      at(1420, 1370, 150, 84, flowers('#FF8FA3', '#fff', '#B79BFF')),
    ),
  ),
  [settle('podium')]: picture(700, 210, podium('green')),
  [settle('again')]: picture(
    900,
    200,
    words('别灰心，再试一次！', { size: 96, fill: '#fff', outline: paints.blue.edge }),
  ),
  [settle('right')]: picture(90, 90, mark(true)),
  [settle('clock')]: picture(90, 90, pictogram('stopwatch')),
  'game_res/start_pk/spine/settle.sk': puppet('fox', { height: 620 }),
  'game_res/start_pk/spine/settle_star.sk': moving(270, 270, () => star(135, 130, 92), ['pop']),
  'game_res/start_pk/bgsound/win2.wav': sounds.win(),
  'game_res/start_pk/bgsound/btclick.wav': sounds.click(),
} satisfies Recipes
