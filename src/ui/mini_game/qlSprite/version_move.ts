/*
 * Builds a pop-up with two sums of stars side by side, and below them one space shared by a notice
 * picture and a list. The picture shows first and the list starts hidden, so code that opens the
 * list should hide the picture too, as they cover nearly the same ground. The sums start at '0'
 * and the list's rows are blank until filled.
 */
import { stretched } from '../../../component/look/controls'
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'
import { inPublic } from './map_nodes'

/**
 * Used for the window, for the box that holds its buttons and for the place of the cross, so these
 * stay in line when it changes.
 */
const WIDTH = 1240
/**
 * Gives only font, size and colour, so place and text stay with the caller. Without a colour the
 * words take INK; SOFT is passed for the quieter ones.
 */
const written = (fontSize: number, color = INK) => ({ font: FONT, fontSize, color })
/**
 * One size serves for both sides, which keeps the star square.
 */
const star = (x: number, y: number, size: number) => image({ skin: inPublic('star'), x, y, width: size, height: size })

/** So many stars, and what for. */
const sum = <const N extends string>(name: N, text: string, x: number) =>
  image(
    { ...stretched('row', 'orange'), x, y: 160, width: 500, height: 150 },
    label({ text, x: 0, y: 20, width: 500, align: 'center', ...written(38, SOFT) }),
    star(150, 70, 58),
    label({ var: name, text: '0', x: 224, y: 72, ...written(52) }),
  )

/** What became of the old things: stars, and some more as a gift. */
export const version_move = layout({
  // The sums span 100 to 600 and 640 to 1140, leaving 100 free at either side of 1240. A row and
  // its gap take 108 + 12 = 120, so the list's 316 shows two whole rows and part of a third. The
  // box around the buttons covers the whole window and comes after the list; its mouseThrough lets
  // touches still reach the list.
  pad: () =>
    popUp(
      { name: 'boxVersion', peeks: 'panda', width: WIDTH, height: 820, centerY: 70 },
      label({ text: '旧宝贝变成星星啦', centerX: 0, y: 60, ...written(64) }),
      image(
        { var: 'boxBc', ...stretched('badge', 'orange'), centerX: 0, y: 36, width: 720, height: 112 },
        label({ text: '欢迎来到新的游乐园！', centerX: 0, centerY: -6, ...wordsOn('orange', 46) }),
      ),
      sum('starCount', '宝贝换来的星星', 100),
      sum('backCount', '送给你的星星', 640),
      image({
        var: 'ggImg',
        skin: 'game_res/game_homepage/page/move_notice.png',
        centerX: 0,
        y: 326,
        width: 900,
        height: 360,
      }),
      list(
        {
          var: 'mList',
          x: 110,
          y: 330,
          width: 1020,
          height: 316,
          repeatX: 1,
          spaceY: 12,
          visible: false,
          vScrollBarSkin: 'game_res/start_pk/page/vscroll.png',
        },
        image(
          { ...stretched('row', 'white'), width: 970, height: 108 },
          image({ var: 'img', x: 26, y: 14, width: 80, height: 80 }),
          label({ var: 'iconName', x: 136, y: 30, ...written(42) }),
          label({ text: '×', x: 560, y: 30, ...written(42, SOFT) }),
          label({ var: 'iconCount', x: 600, y: 30, ...written(42) }),
          star(730, 24, 58),
          label({ var: 'iconJg', x: 802, y: 30, ...written(42) }),
        ),
      ),
      box(
        { width: WIDTH, height: 820, mouseThrough: true },
        pressable('btnImg', '看看都有什么', {
          colour: 'white',
          x: 390,
          y: 728,
          width: 420,
          height: 150,
          label: 'textImg',
        }),
        pressable('btnOk', '太好啦', { x: 850, y: 728, width: 420, height: 150 }),
      ),
      cross('btnClose', WIDTH - 14, 20),
    ),
})
