/*
 * Builds the tile that stands for one chapter in a camp's list: a card with cover, title and time,
 * its post and numbered stone below, and a strip of buttons over its lower part. The first block
 * works out the places from pairs of numbers, wide screen first and pad second, and the tree then
 * spreads them. Most positions hang on card, cover and middle, so changing one of those moves what
 * belongs to it. Several pieces share one place, and whoever fills the tile by their names has to
 * choose which is seen.
 */
import { gridOf } from '../../component/look/controls'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../component/look/words'
import type { Pick } from '../../core/layout/layout'
import { box, fontClip, image, label, rect, view } from '../../core/layout/makers'
import { QoSkeleton } from '../../runtime/QoSkeleton'

const art = (name: string) => `pages/record/chi_record/${name}.png`

/** A chapter on its post by the way. What it shows is set by its record. */
export const chapterCard = (v: Pick) => {
  const [width, height] = [v(570, 660), v(620, 1020)]
  // Shorter than the tile, to leave room around it: on a wide screen it spans 76 to 522 of 620,
  // with img_who peeping over the top and the stone standing from 512 to 620.
  const card = { x: v(36, 40), y: v(76, 160), width: v(510, 580), height: v(446, 700) }
  const middle = card.x + card.width / 2
  // On low screens it doesn't fill the card: its picture would be squashed.
  const cover = { x: middle - v(150, 252), y: card.y + v(30, 36), width: v(300, 504), height: v(174, 320) }
  const line = { x: card.x + 24, width: card.width - 48, font: FONT, align: 'center' as const }
  const low = card.y + card.height
  const buttons = { y: low - v(82, 104), height: v(108, 138) }
  // The steps are a little smaller than the widths, so neighbours overlap by 14 on a wide screen
  // (166 - 152) and by 16 on a pad. half does the same, by 8 and 10.
  const third = (place: -1 | 0 | 1) => ({ ...buttons, x: middle + place * v(152, 174), width: v(166, 190) })
  // Each side is given to two buttons, btn_yx1 and btn_study on the left, btn_study2 and btn_work
  // on the right, so only one of each pair can be shown at a time.
  const half = (place: -1 | 1) => ({ ...buttons, x: middle + place * v(114, 130), width: v(236, 270) })
  // Both img_cd and img_suo take it. On a wide screen it ends at 570, just the tile's width.
  const corner = { x: card.x + card.width - v(68, 84), y: card.y - v(26, 34), width: v(92, 120), height: v(92, 120) }
  const star = { x: card.x + card.width - v(94, 118), y: cover.y + cover.height - v(44, 60) }
  // Used twice: downSke comes before img_bg and plays behind the card, upSke comes last and plays
  // over it. Taps go through to the buttons.
  const burst = { runtime: QoSkeleton, ...star, visible: false, mouseThrough: true }
  const [lesson, plain] = [
    { skin: 'pages/main_ui/assets/btn_8.png', colour: 'orange' },
    { skin: 'pages/main_ui/assets/btn_9.png', colour: 'blue' },
  ] as const
  return view(
    { width, height },
    rect({ renderType: 'hit', ...card }),
    image({ skin: art('post'), x: middle - v(18, 22), y: low - 24, width: v(36, 44), height: v(80, 120) }),
    image({
      var: 'img_stone',
      x: middle - v(72, 100),
      y: height - v(108, 150),
      width: v(144, 200),
      height: v(108, 150),
    }),
    label({
      var: 'lab_no',
      ...wordsOn('grey', v(44, 62)),
      x: middle - 60,
      y: height - v(96, 132),
      width: 120,
      height: v(66, 92),
      align: 'center',
      valign: 'middle',
    }),
    box({ var: 'downSke', ...burst }),
    image({ var: 'img_bg', sizeGrid: gridOf('board'), ...card }),
    image({
      var: 'img_who',
      skin: art('peek'),
      x: middle - v(56, 102),
      y: card.y - v(74, 144),
      width: v(112, 204),
      height: v(88, 160),
    }),
    image({ var: 'img_def', skin: art('img_def'), ...cover, visible: false }),
    image({ var: 'img', ...cover }),
    label({
      var: 'lab_title',
      ...line,
      y: cover.y + cover.height + v(10, 22),
      height: v(52, 70),
      fontSize: v(42, 56),
      color: INK,
      overflow: 'hidden',
    }),
    label({
      var: 'lab_time',
      ...line,
      y: cover.y + cover.height + v(64, 100),
      height: v(38, 50),
      fontSize: v(28, 36),
      color: SOFT,
    }),
    image({ var: 'img_title', x: card.x - v(14, 20), y: card.y - v(24, 32), width: v(166, 216), height: v(76, 98) }),
    image({ var: 'img_cd', skin: art('img_done'), ...corner }),
    image({ var: 'img_suo', skin: art('img_lock'), ...corner }),
    image({
      var: 'img_jt',
      x: width - v(20, 60),
      y: card.y + card.height / 2 - v(28, 36),
      width: v(52, 66),
      height: v(56, 72),
    }),
    image({
      var: 'starCount',
      skin: art('img_star'),
      ...star,
      anchorX: 0.5,
      anchorY: 0.5,
      width: v(104, 134),
      height: v(104, 134),
    }),
    fontClip({
      // A member of that name would hide the node's own.
      name: 'clip',
      skin: art('digits'),
      sheet: '0123456789',
      value: '0',
      ...star,
      anchorX: 0.5,
      anchorY: 0.5,
    }),
    pressable('btn_yx', '', { ...third(-1), ...plain, label: 'yxlab', fontSize: v(32, 38) }),
    pressable('btn_study1', '', { ...third(0), ...plain, label: 'classlab', fontSize: v(32, 38) }),
    pressable('btn_work1', '', { ...third(1), ...plain, label: 'worklab', fontSize: v(32, 38) }),
    pressable('btn_yx1', '预习', { ...half(-1), ...plain }),
    pressable('btn_study', '上课', { ...half(-1), ...lesson }),
    pressable('btn_study2', '上课', { ...half(1), ...lesson }),
    pressable('btn_work', '巩固', { ...half(1), ...plain }),
    pressable('btn_jrkt', '上课', { ...buttons, x: middle, width: v(330, 400), ...lesson }),
    box({ var: 'upSke', ...burst }),
  )
}
