import type { Recipes } from '../book.ts'
import { type Character, character, type Who } from '../kit/characters.ts'
import { drawn } from '../kit/land.ts'
import { picture } from '../kit/picture.ts'

/** Somebody who says a note, and points at it. */
const speaker = (who: Who, look: Character) => picture(580, 652, character(who, { pose: 'point', ...look }))

export default {
  'pages/main_ui/assets/note_fox.png': speaker('fox', { mood: 'happy' }),
  'pages/main_ui/assets/note_panda.png': speaker('panda', { mood: 'thinking', pose: 'think' }),
  'pages/main_ui/assets/note_rabbit.png': speaker('rabbit', { mood: 'surprised' }),
  'pages/main_ui/assets/note_bear.png': speaker('bear', { mood: 'laughing' }),
  // The board's tip towards the speaker's mouth
  'pages/main_ui/assets/note_tip.png': picture(
    90,
    110,
    drawn(
      90,
      110,
      '<path d="M86 6 C60 30 34 42 8 46 C34 62 62 78 86 104Z" fill="#fff" stroke="#fff" stroke-width="12" stroke-linejoin="round"/>',
    ),
  ),
} satisfies Recipes
