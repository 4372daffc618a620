/*
 * Describes a notice with a star and two lines of fixed words; it names no part to be filled in.
 */
import { FONT, INK, SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'
import { store } from './parts'

/**
 * Centred by centerX, so a line of any length needs no x of its own.
 */
const line = (text: string, y: number, fontSize: number, color: string) =>
  label({ text, centerX: 0, y, font: FONT, fontSize, color })

/** There are too few stars. */
export const store_failed = layout({
  // Gives popUp a board picture from the store.
  pad: () =>
    popUp(
      { width: 900, height: 560, skin: store('sc_pic_board3'), peeks: 'koala', centerY: 50 },
      image({ skin: 'ql_sprite/public/star.png', centerX: 0, y: 80, width: 170, height: 170 }),
      line('你的星星好像不够哦!', 290, 64, INK),
      line('快去上课赚取更多的星星吧!', 394, 46, SOFT),
    ),
})
