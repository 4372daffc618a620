/*
 * Maps image paths to strips of characters for the boards: digits to play with, row and column
 * marks, and the small sums of cages. Each entry names a set of characters and a style, and the
 * shared kit lays them out. Colours are written out here for each board, so its marks and the
 * single square drawn with the same mark colour have to be changed together.
 */
import type { Recipes } from '../../../book.ts'
import { C } from '../../../kit/palette.ts'
import { glyphs, picture } from '../../../kit/picture.ts'
import { given, letter, mark, marks, NINE, own, ring, SIX, TEN, tiles } from '../../../kit/things/sudoku.ts'

/** Sums of cages. */
const small = (colour: string) => glyphs(28, 32, TEN, { fill: colour, size: 28, outline: '#FFFFFF' })

/**
 * Tiles come in pairs for most boards: one strip in the given style and one in the own style, over
 * the same characters, so a digit has the same place in both. Where a ring is wanted, the style
 * ignores its character, and all six tiles look alike. Strips of letters are mostly made from the
 * digits, with letter as the last argument; sudu_pic_ai passes letters itself and turns them into
 * capitals.
 */
export default {
  'new_sudoku/config_1/sd1_pic_xzdj.png': tiles(SIX, given),
  'new_sudoku/config_1/sd1_pic_zxtxdj.png': tiles(SIX, own),
  'new_sudoku/config_2/sd2_pic_ys.png': tiles(SIX, given),
  'new_sudoku/config_2/sd2_pic_zx.png': tiles(SIX, () => ring),
  'new_sudoku/config_3/sd4_pic_szd.png': tiles(TEN, given),
  'new_sudoku/config_3/sd4_pic_xzsz.png': tiles(TEN, own),
  'new_sudoku/config_share/sd_pic_33_44_55_66.png': tiles(TEN, given),
  'new_sudoku/config_share/sd_pic_33_44_55_66xz.png': tiles(TEN, own),
  'new_sudoku/config_share/sd_pic_99.png': tiles(TEN, given, 64),
  'new_sudoku/config_share/sd_pic_99xz.png': tiles(TEN, own, 64),
  'game_res/start_pk/startimg/sudu_pic_shuzi_baise.png': tiles(NINE, given),

  'new_sudoku/config_1/sd1_pic_abcde.png': marks(NINE, '#FF9A3C', letter),
  'new_sudoku/config_2/sd2_pic_abcd.png': marks(NINE, '#5BB8FF', letter),
  'new_sudoku/config_3/sd3_pic_abcd.png': marks(NINE, '#38B6C9', letter),
  'new_sudoku/config_4/sd4_pic_abcd.png': marks(SIX, '#FF8FA3', letter),
  'new_sudoku/config_5/shudu_pic4_zimu.png': marks(SIX, '#B79BFF', letter),
  'new_sudoku/config_5/shudu_pic4_shuzi.png': marks(SIX, '#B79BFF'),
  'new_sudoku/config_6/shudu_pic_zimu.png': marks(NINE, '#27C46B', letter),
  'new_sudoku/config_6/shudu_pic6_shuzi.png': marks(NINE, '#27C46B'),
  'game_res/start_pk/startimg/sudu_pic_ai.png': marks('abcdefghi', '#FF9A3C', (c) => c.toUpperCase()),
  'game_res/start_pk/startimg/sudu_pic_19.png': marks(NINE, '#5BB8FF'),

  'new_sudoku/config_1/sd1_pic_borad_dk02.png': picture(60, 60, mark('#FF9A3C')),
  'new_sudoku/config_2/sd2_pic_dk.png': picture(60, 60, mark('#5BB8FF')),
  'new_sudoku/config_3/sd3_pic_k.png': picture(60, 60, mark('#38B6C9')),
  'new_sudoku/config_4/sd4_pic_lx.png': picture(60, 60, mark('#FF8FA3')),

  'new_sudoku/config_4/sd4_pic_xsz.png': small('#8A2F49'),
  'new_sudoku/config_5/shudu_pic_shahoushuzi.png': small('#3F2A86'),
  'new_sudoku/config_share/shudu_pic_shahoushuzi.png': small(C.ink),
} satisfies Recipes
