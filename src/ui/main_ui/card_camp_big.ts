/*
 * Lays out a card two places wide, 1300 before `slot` scales it, with paper of 1250 that leaves 25
 * at either side. The picture fills the left half, and texts and prize the right. The three
 * buttons share one spot and start hidden, so only one should be shown at a time.
 */
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label } from '../../core/layout/makers'
import { cover, go, paper, slot, titleOf } from './card_parts'

/**
 * Left edge of the right half's texts. The widest, 540, ends at 1240, inside the paper's edge at
 * 1275; the star and its number are offsets from here.
 */
const RIGHT = 700

/** The card of a review camp over two places: it says what there is to win, too. */
export const card_camp_big = layout((v) =>
  slot(
    v,
    2,
    paper('green', 'imgBg', 1250),
    titleOf<never>('复习营', 'green', undefined, 650),
    image({ skin: 'pages/main_ui/cards/camp_trail.png', x: 80, y: 640, width: 520, height: 150 }),
    image({ skin: 'pages/main_ui/cards/card_star_4.png', x: RIGHT + 120, y: 424, width: 70, height: 70 }),
    cover('compImg', 236, '', 500, 380),
    label({
      var: 'ztName',
      text: '巧算启蒙复习课',
      x: RIGHT,
      y: 240,
      width: 540,
      height: 76,
      font: FONT,
      fontSize: 48,
      color: INK,
      valign: 'middle',
    }),
    label({
      var: 'txtDesc',
      x: RIGHT,
      y: 320,
      width: 530,
      height: 100,
      font: FONT,
      fontSize: 34,
      color: '#80888D',
      leading: 12,
      wordWrap: true,
    }),
    label({ text: '奖励:', x: RIGHT, y: 432, font: FONT, fontSize: 44, color: INK }),
    label({ var: 'txtNum', text: 'x0', x: RIGHT + 200, y: 432, font: FONT, fontSize: 46, color: '#EF713A' }),
    go('btnLock', '即刻开启', { colour: 'blue', x: 950, y: 640, visible: false }),
    go('btnGo', '前往复习', { x: 950, y: 640, visible: false }),
    go('btnGoAgain', '再次复习', { colour: 'green', x: 950, y: 640, visible: false }),
  ),
)
