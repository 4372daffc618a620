/*
 * Draws the tournament's entrance: a row of cards, three buttons below, and the number of children
 * and the dates above. The cards are one template that the list repeats; its background, type and
 * status pictures have no skins here, so whoever fills the list sets them for each card.
 */
import { cross } from '../../../../component/look/note'
import { FONT, INK, SOFT, wordsOn } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { image, label, list, view } from '../../../../core/layout/makers'
import { ImageSoundRunTime } from '../../../../runtime/ImageRunTime'
import { popUp } from '../../common_win/parts'

const art = (name: string) => `game_res/sudoku_king/kingmain/${name}.png`

/**
 * Four cards with 3 between them take 1577 of the list's 1580, so a wider card would not fit. The
 * background is 510 high; the rest is room for `imgStatus`, which reaches below it.
 */
const CARD = { width: 392, height: 650 }
const middle = { centerX: 0 } as const

/**
 * The three stand 413 apart with the middle one at 853, half the pop-up's width. At 380 wide they
 * have 33 between them.
 */
const button = <const N extends string>(name: N, skin: string, x: number) =>
  image({ var: name, runtime: ImageSoundRunTime, skin: art(skin), x, y: 884, width: 380, height: 140 })

/** What stands on a card in the middle; on its strip, if it has one. */
const said = (name: string, x: number, width: number) =>
  label({ name, ...wordsOn('blue', 40), x, y: 268, width, height: 64, align: 'center', valign: 'middle' })

/** The tournament: a card for each stage, and before them one for the holiday class. */
export const sudoku_king_main = layout({
  // Two pictures rise above the board, the higher one by 98, and `centerY` moves the board down by
  // 34, which leaves them more room. On a card the strip runs from 46 to 346; `labRanking` takes
  // its left half and `labPoints` its right, meeting at 196. They follow `imgMask` so that they
  // are drawn over it, and `imgLock` comes after them for the same reason.
  pad: () =>
    popUp(
      { name: 'boxAll', width: 1706, height: 985, centerY: 34 },
      image({ skin: art('v4'), x: 1210, y: -98, width: 190, height: 152 }),
      image({ skin: art('img1'), ...middle, y: -76, width: 760, height: 170 }),
      label({ var: 'labSignNum', text: '总报名人数：----', font: FONT, fontSize: 38, color: INK, x: 90, y: 106 }),
      label({
        var: 'labActivityDate',
        text: '(活动时间：7.18至 9.10)',
        x: 1006,
        y: 108,
        width: 600,
        align: 'right',
        font: FONT,
        fontSize: 38,
        color: SOFT,
      }),
      list(
        { var: 'listDoor', x: 64, y: 162, width: 1580, height: CARD.height, repeatX: 4, repeatY: 1, spaceX: 3 },
        view(
          CARD,
          image({ name: 'imgBg', width: 392, height: 510 }),
          image({ name: 'imgType', x: 40, y: 354, width: 312, height: 92 }),
          image({ name: 'imgMask', skin: art('strip'), x: 46, y: 268, width: 300, height: 64 }),
          said('labRanking', 46, 150),
          said('labPoints', 196, 150),
          image({
            name: 'imgLock',
            runtime: ImageSoundRunTime,
            skin: art('lock'),
            x: 196,
            y: 180,
            width: 140,
            height: 140,
          }),
          image({
            name: 'imgStatus',
            final: true,
            runtime: ImageSoundRunTime,
            x: 196,
            y: 572,
            width: 330,
            height: 134,
          }),
        ),
      ),
      button('btnRank', 'img2222', 440),
      button('btnReward', 'img3', 853),
      button('btnResult', 'img34', 1266),
      image({
        var: 'btnRules',
        runtime: ImageSoundRunTime,
        skin: art('img120'),
        x: 40,
        y: 40,
        width: 130,
        height: 138,
      }),
      cross('btnClose', 1666, 40),
    ),
})
