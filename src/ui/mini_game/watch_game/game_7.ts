/*
 * Builds a page with a thinking figure and a row of four cards, one to be chosen; the cards get
 * their layers from `looks` here.
 */
import { stretched } from '../../../component/look/controls'
import { layout } from '../../../core/layout/layout'
import { image } from '../../../core/layout/makers'
import { changing, row, thinker } from './choices'
import { game, judgeButton, page, spine, tappingFinger } from './parts'

/**
 * The row takes 3 * 388 + 376 = 1540 of the work area's 1552, so a wider card needs a smaller
 * pitch.
 */
const CARD = { width: 376, height: 390 }
/**
 * The `select` frame is a child of `bg` and so appears and vanishes with it, while `fg` comes
 * later and is drawn over both.
 */
const PICTURE = { ...CARD, x: 0, y: 0 }

/** A chosen picture has a frame. */
const looks = () => [
  image({ ...stretched('board', 'white'), ...CARD }),
  image({ name: 'bg', ...PICTURE }, image({ skin: page('select'), ...CARD })),
  image({ name: 'fg', ...PICTURE }),
]

/** Somebody on a sports field thinks of one of four pictures. */
export const game_7 = layout({
  pad: () =>
    game(
      'gc7_pic_bj2.jpg',
      [54, 300, 1552, 930],
      ...thinker(changing(spine('pph_f'), 570, 800, 1.6)),
      row({ ...CARD, count: 4, pitch: 388, selCount: 1, shown: 1 }, looks, tappingFinger(210, 300)),
      judgeButton(),
    ),
})
