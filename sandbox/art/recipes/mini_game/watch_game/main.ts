/*
 * Gathers the buttons, counters, result boards, sounds and small effects that are shared by the
 * watch games. The won and lost boards have the same size and the same places for board, head and
 * words, so one can stand where the other did.
 */
import type { Recipes } from '../../../book.ts'
import { board, disc, stretching } from '../../../kit/controls/controls.ts'
import { heart } from '../../../kit/controls/hud.ts'
import { at, type Drawing } from '../../../kit/drawing.ts'
import { head } from '../../../kit/figures/characters.ts'
import { burst, moving } from '../../../kit/motion/moving.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { coarse, picture } from '../../../kit/picture.ts'
import { arrow } from '../../../kit/shapes.ts'
import { sounds } from '../../../kit/sound/sounds.ts'
import { star } from '../../../kit/star.ts'
import { words } from '../../../kit/words.ts'

/**
 * Entries outside this folder, such as the sounds and skeletons, write their paths in full.
 */
const main = (name: string) => `watch_game/main/${name}.png`

/** Rays from the middle, soft at their ends. */
const rays: Drawing = (w, h) => {
  // Twelve wedges, one every 30 degrees, go once round.
  const all = Array.from({ length: 12 }, (_, i) => {
    // A wedge is 0.26 wide and the step is about 0.524, so light and gap are nearly equal. For i =
    // 1 it runs from about 0.524 to 0.784.
    const [a, b] = [(i * Math.PI) / 6, (i * Math.PI) / 6 + 0.26]
    // Angle 0 points straight up and grows clockwise, because y runs downwards: at 900 by 900 it
    // gives "450 0". Inside this callback the name hides the imported `at`.
    const at = (angle: number) => `${w / 2 + Math.sin(angle) * w * 0.5} ${h / 2 - Math.cos(angle) * h * 0.5}`
    return `<path d="M${w / 2} ${h / 2} L${at(a)} L${at(b)}Z"/>`
  })
  // The gradient is measured in the picture's own units, so all wedges share one centre. Otherwise
  // each would be shaded by its own bounding box. At 900 wide the colour is full up to 135 from
  // the middle and gone at 450.
  return `<defs><radialGradient id="rays" gradientUnits="userSpaceOnUse" cx="${w / 2}" cy="${h / 2}" r="${w / 2}"><stop offset=".3" stop-color="#FFF3A8"/><stop offset="1" stop-color="#FFF3A8" stop-opacity="0"/></radialGradient></defs><g fill="url(#rays)">${all.join('')}</g>`
}

/** What the host of all watch games shows. */
export default {
  [main('sure')]: stretching('button', 'green'),
  [main('back')]: picture(150, 156, disc(arrow(180), 'blue')),
  [main('sound')]: picture(150, 156, disc('speaker-high-volume')),
  [main('clock')]: picture(78, 78, pictogram('stopwatch')),
  [main('lightStar')]: picture(78, 78, () => star(39, 38, 26)),
  [main('heart_light')]: picture(90, 84, heart(true)),
  [main('heart_gary')]: picture(90, 84, heart(false)),
  [main('glow')]: coarse(0.5, picture(900, 900, rays)),
  [main('win')]: picture(
    900,
    620,
    at(150, 150, 600, 400, board('green')),
    at(300, 0, 300, 300, head('fox', 'laughing')),
    at(190, 320, 520, 150, words('真棒!', { size: 130, fill: '#FFFFFF', outline: '#189479' })),
    () => star(160, 170, 60) + star(740, 170, 60),
  ),
  [main('lose')]: picture(
    900,
    620,
    at(150, 150, 600, 400, board('blue')),
    at(300, 0, 300, 300, head('fox', 'smiling')),
    at(190, 320, 520, 150, words('再看一看', { size: 100, fill: '#FFFFFF', outline: '#2F88D0' })),
  ),
  'watch_game/music/succ.wav': sounds.win(),
  'watch_game/music/lose.wav': sounds.wrong(),
  'watch_game/spine/click.sk': moving(200, 200, pictogram('backhand-index-pointing-up'), ['hop'], { click: 'hop' }),
  'watch_game/spine/xing.sk': burst(pictogram('star'), { reach: 90, size: 46 }),
  'game_res/game_public/page/jsqje_pic_shouzhi.png': picture(173, 173, pictogram('backhand-index-pointing-up')),
} satisfies Recipes
