/*
 * Maps asset paths to the artwork for a lesson's page, its steps, its dialogs and a few
 * stand-alone pictures. A drawing here is a function of width and height that returns SVG markup;
 * picture gets a size and then one or more drawings, listed from the background forwards. Small
 * helpers such as step and tool fix the size and layout of a family of pictures, so that an entry
 * names just its sign and colour. The playback buttons come from a table whose row order is tied
 * to their file numbers, so those two have to change together.
 */
import type { Recipes } from '../../book.ts'
import { disc, stretching, tag, worded } from '../../kit/controls/controls.ts'
import { at, type Drawing, share } from '../../kit/drawing.ts'
import { head } from '../../kit/figures/characters.ts'
import { type Colour, paints } from '../../kit/palette.ts'
import { pictogram, type Sign } from '../../kit/pictograms.ts'
import { numbered, picture } from '../../kit/picture.ts'
import { area, arrow, cross, mark } from '../../kit/shapes.ts'
import { words } from '../../kit/words.ts'

/** A step of a lesson, as the home's cards show it too. */
const step = (icon: Sign, colour: Colour = 'cream') => picture(130, 130, disc(icon, colour))

/** White, and easy to see on grey. */
const lock: Drawing = (w, h) =>
  `<g transform="scale(${w / 100} ${h / 100})"><path d="M32 50 V34 a18 18 0 0 1 36 0 V50" stroke="#fff" stroke-width="11" fill="none"/><rect x="20" y="46" width="60" height="44" rx="13" fill="#fff"/><circle cx="50" cy="65" r="6.5" fill="#98A3AB"/><path d="M50 66 V77" stroke="#98A3AB" stroke-width="6" stroke-linecap="round"/></g>`

/**
 * White play sign, sized in parts of the picture: at 80 by 80 its corners are (27.2, 19.2), (64,
 * 40) and (27.2, 60.8). The corners' average is about 39.5 across, close to the middle, although
 * the tip reaches further right than the flat side reaches left; centring the outline's box
 * instead would make the sign look pushed to the left. The stroke has the fill's colour and round
 * joins, which is what softens the corners. It is 6.4 wide at this size and adds 3.2 around the
 * shape.
 */
const triangle: Drawing = (w, h) =>
  `<path d="M${w * 0.34} ${h * 0.24} L${w * 0.8} ${h * 0.5} L${w * 0.34} ${h * 0.76}z" fill="#fff" stroke="#fff" stroke-width="${w * 0.08}" stroke-linejoin="round"/>`

/** The recording of a lesson: how far it is. */
const RECORDING: [text: string, colour: Colour, icon: string][] = [
  ['没有回放', 'grey', 'film-frames'],
  ['回放制作中', 'grey', 'hourglass-not-done'],
  ['看回放', 'blue', 'clapper-board'],
  ['回放失败', 'grey', 'film-frames'],
  ['回放已过期', 'grey', 'film-frames'],
]

/**
 * A picture of a teaching tool: the pale tint fills the whole 480 by 300, and the pictogram comes
 * after it so that the tint can't cover it. The numbers given to share are parts of the picture,
 * not pixels as with at: a tenth is left free on each side, which makes a box of 384 by 240 that
 * starts at (48, 30). The icon is a plain string, so the compiler doesn't notice a misspelt name.
 */
const tool = (colour: Colour, icon: string) =>
  picture(
    480,
    300,
    (w, h) => `<rect width="${w}" height="${h}" fill="${paints[colour].pale}"/>`,
    share(0.1, 0.1, 0.8, 0.8, pictogram(icon)),
  )

/**
 * The keys are the paths under which the pictures are found, so a renamed key is a different file.
 * Sizes and places are pixels. In the tag, a yellow area of 114 by 50 lies 3 in from each side of
 * a white one of 120 by 56, which leaves a white border. The filing page has 14 grey bars in place
 * of text, 76 apart: the first is at 520, the last at 520 + 13 * 76 = 1508, and it ends at 1534,
 * within the height of 1700. Bars 4 and 9, counted from 0, are shorter, like the last line of a
 * paragraph.
 */
export default {
  // A lesson's page
  'pages/main_ui/new_detail/img_classType.png': picture(156, 76, tag('试听', 'orange')),
  'pages/main_ui/new_detail/img_subjectType.png': picture(156, 76, tag('数学', 'blue')),
  'pages/main_ui/new_detail/img_content.png': picture(40, 40, pictogram('bookmark')),
  'pages/main_ui/new_detail/img_newbar.png': picture(10, 40, area('#C9DDE5')),
  'pages/main_ui/new_detail/img_board.png': stretching('board', 'white'),
  'pages/main_ui/new_detail/img_clock.png': picture(48, 48, pictogram('alarm-clock')),
  'pages/main_ui/new_detail/img_star.png': picture(48, 48, pictogram('star')),
  'pages/main_ui/new_detail/img_target.png': picture(48, 48, pictogram('bullseye')),
  'pages/main_ui/new_detail/img_tools.png': picture(48, 48, pictogram('toolbox')),
  'pages/main_ui/new_detail/img_veil.png': picture(32, 32, area('#1F3440', 0, 0.18)),
  'pages/main_ui/new_detail/img_round.png': picture(96, 96, area('#FFFFFF', 36)),
  'pages/main_ui/new_detail/img_play.png': picture(80, 80, area('#1F3440', 9999, 0.55), triangle),
  'pages/main_ui/new_detail/img_kcpj.png': picture(300, 96, worded('评一评', 'orange', { icon: 'thumbs-up' })),
  'pages/main_ui/new_detail/img_ckpj.png': picture(300, 96, worded('看评价', 'green', { icon: 'thumbs-up' })),
  ...numbered('pages/main_ui/new_detail/img_playback_#.png', 0, 4, (n) => {
    // The file's number is the row's index, both counted from 0: img_playback_2 takes the third
    // row and becomes the blue button with the clapper board, while the other rows are grey.
    // Reordering the rows therefore swaps the pictures behind the file names. A further row needs
    // the upper bound of 4 raised too, and a bound beyond the last row would fail here, as there
    // is nothing to take apart.
    const [text, colour, icon] = RECORDING[n]
    return picture(300, 96, worded(text, colour, { icon }))
  }),

  // Its steps
  'pages/main_ui/new_detail/img_bg_task1.png': stretching('row', 'green'),
  'pages/main_ui/new_detail/img_bg_task2.png': stretching('row', 'white'),
  'pages/main_ui/new_detail/icon_pre.png': step('open-book'),
  'pages/main_ui/new_detail/icon_class.png': step('school'),
  'pages/main_ui/new_detail/icon_practice.png': step('pencil'),
  'pages/main_ui/new_detail/icon_littleteacher.png': step('graduation-cap'),
  'pages/main_ui/new_detail/icon_lock.png': step(lock, 'grey'),
  'pages/main_ui/new_detail/icon_small_summary.png': step('light-bulb', 'white'),
  'pages/main_ui/new_detail/icon_small_review.png': step('books', 'white'),
  'pages/main_ui/new_detail/icon_small_song.png': step('musical-notes', 'white'),
  'pages/main_ui/new_detail/icon_small_lock.png': step(lock, 'grey'),
  'pages/main_ui/new_detail/img_done.png': picture(64, 64, mark(true)),
  'pages/main_ui/new_detail/img_tag.png': picture(
    120,
    56,
    area('#FFFFFF'),
    at(3, 3, 114, 50, area(paints.yellow.pale)),
  ),
  'pages/main_ui/new_detail/img_guide.png': picture(150, 150, pictogram('backhand-index-pointing-left')),

  // Pictures to look at
  'pages/new_main/page/1.png': picture(110, 110, disc(arrow(0), 'green')),
  'pages/new_main/page/2.png': picture(110, 110, disc(arrow(180), 'green')),
  'pages/new_main/page/3.png': picture(110, 110, disc(cross(), 'orange')),
  'pages/new_main/page/img_8_2.png': picture(80, 80, area('#1F3440', 9999, 0.55), triangle),
  'pictures/tools/blocks.png': tool('yellow', 'puzzle-piece'),
  'pictures/tools/counting.png': tool('pink', 'abacus'),
  'pictures/tools/map.png': tool('green', 'world-map'),

  'pictures/filing.png': picture(
    1024,
    1700,
    (w, h) => `<rect width="${w}" height="${h}" fill="#FFFDF6"/>`,
    at(412, 90, 200, 200, pictogram('scroll')),
    at(112, 320, 800, 110, words('备案公示')),
    ...Array.from({ length: 14 }, (_, i) => at(112, 520 + i * 76, i % 5 === 4 ? 480 : 800, 26, area('#E6EEF2'))),
  ),

  // Dialogs
  'pages/main_ui/assets/img_mask2.png': picture(64, 64, area('#1F3440', 0, 0.55)),
  'pages/new_main/dialog/bg_dialog.png': stretching('board', 'white'),
  'pages/new_main/dialog/btn_close.png': picture(110, 110, disc(cross(), 'orange')),
  'pages/new_main/dialog/icon_warn.png': picture(96, 96, pictogram('warning')),
  'pages/new_main/dialog/img_btn1.png': stretching('button', 'orange'),
  'pages/new_main/dialog/img_btn2.png': stretching('button', 'white'),
  'pages/new_main/dialog/bg_red.png': stretching('row', 'orange'),
  'pages/new_main/dialog/bg_green.png': stretching('row', 'green'),
  'pages/new_main/dialog/koala.png': picture(236, 236, head('koala', 'surprised')),
  'pages/new_main/dialog/box_net.png': picture(90, 90, pictogram('globe-with-meridians')),
  'pages/new_main/dialog/box_camera.png': picture(90, 90, pictogram('camera')),
  'pages/new_main/dialog/box_spk.png': picture(90, 90, pictogram('speaker-high-volume')),
  'pages/new_main/dialog/box_mic.png': picture(90, 90, pictogram('microphone')),
  'pages/new_main/dialog/box_course.png': picture(90, 90, pictogram('laptop')),
  'pages/new_main/dialog/icon_error.png': picture(64, 64, mark(false)),
  'pages/new_main/dialog/icon_correct.png': picture(64, 64, mark(true)),
} satisfies Recipes
