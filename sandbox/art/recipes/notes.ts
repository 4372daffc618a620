/*
 * Maps asset paths to the artwork of notes: speaking figures, the boards behind them, and marks
 * for success and error. The speakers go through one helper that fixes their size and gives them a
 * pointing pose; the look is spread after that pose, so an entry that names its own pose replaces
 * it.
 */
import type { Recipes } from '../book.ts'
import { stretching } from '../kit/controls/controls.ts'
import { type Character, character, head, type Who } from '../kit/figures/characters.ts'
import { drawn } from '../kit/land/land.ts'
import { picture } from '../kit/picture.ts'
import { mark } from '../kit/shapes.ts'

/** Somebody who says a note, and mostly points at it. */
const speaker = (who: Who, look: Character) => picture(580, 652, character(who, { pose: 'point', ...look }))

/**
 * The point is on the left at (8, 46), and the straight side on the right at x = 86. The stroke
 * adds 6 all round, so that side reaches 92, past the picture's width of 90, and no gap is left
 * where the tip meets a board.
 */
const tip =
  '<path d="M86 6 C60 30 34 42 8 46 C34 62 62 78 86 104Z" fill="#fff" stroke="#fff" stroke-width="12" stroke-linejoin="round"/>'

/**
 * The tip is drawn for 90 by 110 and used at that same size, so its coordinates are pixels. Tiger
 * and panda bring their own pose among the large speakers; the others keep pointing.
 */
export default {
  'pages/main_ui/assets/img_bg_3.png': stretching('board', 'white'),
  // The board's tip towards the speaker's mouth
  'pages/main_ui/assets/note_tip.png': picture(90, 110, drawn(90, 110, tip)),
  'pages/main_ui/assets/img_icon_7.png': speaker('fox', { mood: 'happy' }),
  'pages/main_ui/assets/img_icon_12.png': speaker('koala', { mood: 'surprised' }),
  'pages/main_ui/assets/img_icon_13.png': speaker('bear', { mood: 'laughing' }),
  'pages/main_ui/assets/img_icon_14.png': speaker('rabbit', { mood: 'surprised' }),
  'pages/main_ui/assets/img_icon_15.png': speaker('tiger', { mood: 'laughing', pose: 'cheer' }),
  'pages/main_ui/assets/img_icon_16.png': speaker('panda', { mood: 'thinking', pose: 'think' }),
  'pages/main_ui/assets/img_succ.png': picture(86, 86, mark(true)),
  'pages/main_ui/assets/img_err.png': picture(86, 86, mark(false)),

  // What passes by itself: who says it, and the board behind
  'pages/main_ui/assets/img_icon_10.png': picture(140, 140, head('tiger', 'happy')),
  'pages/main_ui/assets/img_icon_11.png': picture(140, 140, head('rabbit', 'surprised')),
  'pages/main_ui/assets/img_bg_18.png': stretching('board', 'green'),
  'pages/main_ui/assets/img_bg_19.png': stretching('board', 'orange'),
} satisfies Recipes
