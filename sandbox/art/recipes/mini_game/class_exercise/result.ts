/*
 * Builds the end-of-level skeleton with its two clips, and the still pictures that go with it, as
 * one table from output path to recipe. The skeleton's parts start at alpha 0, so what is seen
 * depends on the clip: `win` brings up the praise and three stars, while `lost` brings up only the
 * words of courage. It is built once, when the module is loaded.
 */
import type { Recipes } from '../../../book.ts'
import { answerCard } from '../../../kit/controls/answer_card.ts'
import { at, type Drawing } from '../../../kit/drawing.ts'
import { head } from '../../../kit/figures/characters.ts'
import { clip, keys, skeleton } from '../../../kit/motion/skeleton.ts'
import { type Colour, mix, paints } from '../../../kit/palette.ts'
import { picture } from '../../../kit/picture.ts'
import { area } from '../../../kit/shapes.ts'
import { star } from '../../../kit/star.ts'
import { words } from '../../../kit/words.ts'

const win = (name: string) => `class_exercise/page/win/${name}.png`

const titled = (text: string, colour: Colour): Drawing =>
  words(text, { size: 104, fill: '#fff', outline: paints[colour].edge })

/** What is said above the board: praise with its stars, or courage. Its foot is the skeleton's (0, 0). */
const result = () => {
  const places = [-310, 0, 310]
  // Pairs of name and part, because they are used twice: the names make the animation tracks, and
  // the whole pairs become the skeleton's parts.
  const parts = places.map((x, i) => {
    const size = i === 1 ? 150 : 134
    // For the middle star, 150 wide, this gives a centre of (75, 72) and a size of 51.
    const draw: Drawing = (w) => star(w / 2, w * 0.48, w * 0.34)
    return [
      `star${i}`,
      { x, y: i === 1 ? -175 : -60, alpha: 0, look: { x: -size / 2, y: -size / 2, width: size, height: size, draw } },
    ] as const
  })
  // The stars start 200 ms apart, at 200, 400 and 600. The last one settles at 560 + 400 = 960,
  // just inside the 1000 ms clip; a fourth star or a longer delay needs a longer clip.
  const popped = parts.flatMap(([name], i) => [
    [`${name}.alpha`, keys([0, 0], [200 + i * 200, 0, 'jump'], [230 + i * 200, 1])],
    [`${name}.scaleX`, keys([0, 0.2], [200 + i * 200, 0.2], [420 + i * 200, 1.25], [560 + i * 200, 1])],
    [`${name}.scaleY`, keys([0, 0.2], [200 + i * 200, 0.2], [420 + i * 200, 1.25], [560 + i * 200, 1])],
  ])
  const pop = { scaleX: [0.3, 1.12, 1], scaleY: [0.3, 1.12, 1] }
  // The alpha track is needed because the words rest at 0; without it they would grow unseen.
  const title = (name: string) => ({
    [`${name}.alpha`]: [1, 1],
    ...Object.fromEntries(Object.entries(pop).map(([key, value]) => [`${name}.${key}`, value])),
  })
  // Both texts share this box, centred on x = 0, since no clip shows them together.
  const look = (text: string, colour: Colour) => ({
    x: -400,
    y: -130,
    width: 800,
    height: 150,
    draw: titled(text, colour),
  })
  return skeleton({
    parts: {
      ...Object.fromEntries(parts),
      praise: { alpha: 0, look: look('太棒了！', 'orange') },
      courage: { alpha: 0, look: look('再试一次吧！', 'blue') },
    },
    clips: {
      win: clip(1000, { ...title('praise'), ...Object.fromEntries(popped) }),
      lost: clip(700, title('courage')),
    },
  })
}

/** The end of a level. */
export default {
  'class_exercise/spine/jiesuan.sk': result(),
  [win('yxxj_zctz_pic_zhengque')]: picture(196, 206, answerCard('green', true)),
  [win('yxxj_zctz_pic_cuowu')]: picture(196, 206, answerCard('pink', false)),
  [win('title_done')]: picture(620, 190, titled('已完成', 'green')),
  [win('sdj_icon_xingxing1')]: picture(110, 110, () => star(55, 53, 38)),
  [win('light')]: picture(
    43,
    362,
    (w, h) =>
      `<defs><linearGradient id="beam"><stop stop-color="#fff" stop-opacity="0"/><stop offset=".5" stop-color="#fff" stop-opacity=".7"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient></defs><rect width="${w}" height="${h}" fill="url(#beam)"/>`,
  ),
  [win('head_ground')]: picture(220, 220, area('#fff', 110)),
  [win('img_avter')]: picture(
    210,
    210,
    area(mix(paints.green.pale, paints.green.face, 0.2), 0),
    at(20, 24, 170, 170, head('rabbit', 'happy')),
  ),
} satisfies Recipes
