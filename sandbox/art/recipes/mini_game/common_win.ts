/*
 * Gives the shared windows their boards, a heading and three peeking animals, each keyed by the
 * file it becomes.
 */
import type { Recipes } from '../../book.ts'
import { stretching } from '../../kit/controls/controls.ts'
import { peek } from '../../kit/figures/characters.ts'
import { picture } from '../../kit/picture.ts'
import { words } from '../../kit/words.ts'

/**
 * The peeking animals get their file names from the list below: fox gives peek_fox.png.
 */
const games = (name: string) => `game_res/game_public/page/${name}.png`

/** The windows that all games share. */
export default {
  [games('tanchuangkuang')]: stretching('board', 'white'),
  [games('ts_pic_board')]: stretching('board', 'blue'),
  [games('tanchuangkuang_font_tsxx')]: picture(260, 80, words('提示信息')),
  ...Object.fromEntries(
    (['panda', 'fox', 'koala'] as const).map((who) => [games(`peek_${who}`), picture(320, 250, peek(who))]),
  ),
} satisfies Recipes
