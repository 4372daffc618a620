/*
 * Makes the cards for monthly and stage tests, each as a layout of its own. Months come as an open
 * and a locked card of one height, built from the same board and lamps; stages come from one
 * function that is given a width and two pictures. Texts such as the month's name start empty, and
 * lamps, the success picture and the level picture start hidden, so a fresh card shows only its
 * resting state. Widths differ from card to card, and the lamps are placed to suit each of them.
 */
import { stretched } from '../../../component/look/controls'
import { FONT, INK, SOFT, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, hbox, image, label, view } from '../../../core/layout/makers'
import type { Named, Tree } from '../../../core/layout/tree'
import type { Image } from '../../../engine/nodes/image'
import { ImageRunTime } from '../../../runtime/ImageRunTime'

const month = (name: string) => `en_student_res/en_merge_pc/month/${name}.png`
const phase = (name: string) => `en_student_res/en_merge_pc/phase/${name}.png`

/**
 * Spread before a label's own keys, so a card can still override one: labDetail takes SOFT instead
 * of INK that way.
 */
const centred = { font: FONT, color: INK, align: 'center' } as const

// Months

const HEIGHT = 397

/** A lamp on the right rim: they shine when everything is done. */
const lamp = <const N extends string>(name: N, x: number, y: number, skin: string): Tree<Named<N, Image>> =>
  image({ var: name, skin, x, y, width: 26, height: 44, visible: false }) as never

/**
 * Leaves 10 free on the left and right: a card of 419 gets a board of 399. The height is 10 less
 * than the card's as well.
 */
const monthBoard = (width: number) =>
  image({ ...stretched('board', 'blue'), x: 10, width: width - 20, height: HEIGHT - 10 })

/**
 * Made for the card of 419, whose middle is at about 209. btnEvalation and btnLookReport both use
 * it, so they cover the same area, from 223 to 353 in height.
 */
const monthButton = <const N extends string>(name: N, skin: string) =>
  image({ var: name, runtime: ImageRunTime, skin: month(skin), x: 209, y: 288, width: 320, height: 130 })

/** A month whose test can be taken, or was taken. */
export const box_unlock = layout(() =>
  view(
    { width: 419, height: HEIGHT },
    monthBoard(419),
    label({ var: 'labTime', text: '', ...centred, fontSize: 44, x: 50, y: 50, width: 319, overflow: 'hidden' }),
    image({ skin: month('img_page'), x: 149, y: 106, width: 120, height: 120 }),
    monthButton('btnEvalation', 'img_ksces'),
    monthButton('btnLookReport', 'img_lookup_stage_test_normal'),
    lamp('imgLight1', 373, 130, month('img_li1')),
    lamp('imgLight2', 373, 186, month('img_li1')),
  ),
)

/** Between two marks. */
const APART = 72

/**
 * Places count from 0, so three marks stand at 0, 72 and 144. The last ends at 144 + 64 = 208,
 * which is the width of boxThree; a fourth mark would need a wider box.
 */
const mark = (place: number) => image({ skin: month('img_js'), x: place * APART, width: 64, height: 64 })

/** What is missing is one sentence; what counts in it has a colour. */
const word = (text: string) => label({ text, font: FONT, fontSize: 28, color: SOFT })
/**
 * It has no x, because the words stand in an hbox, which sets them side by side. A longer number
 * in labNum pushes the following words along, and centerX keeps the sentence in the middle.
 */
const count = { font: FONT, fontSize: 28, color: '#D96D3E' }

/** A month whose test isn't open yet: its lessons are marked one by one. */
export const box_lock = layout(() =>
  view(
    { width: 461, height: HEIGHT },
    monthBoard(461),
    label({ var: 'labTime', text: '', ...centred, fontSize: 44, x: 50, y: 50, width: 361 }),
    box({ var: 'boxThree', x: 126, y: 150, width: 208, height: 64 }, mark(0), mark(1), mark(2)),
    hbox(
      { var: 'boxText', centerX: 0, y: 262 },
      word('本月完成'),
      label({ var: 'labNum', text: '3节', ...count }),
      word('课'),
      box({ width: 14 }),
      word('下月'),
      label({ text: '1日', ...count }),
      word('解锁哦'),
    ),
    image({ var: 'imgSuccess', skin: month('img_succ'), x: 150, y: 112, width: 160, height: 160, visible: false }),
    label({
      var: 'labDetail',
      text: '下月1日解锁哦',
      ...centred,
      fontSize: 38,
      color: SOFT,
      x: 50,
      y: 294,
      width: 361,
    }),
    lamp('imgLight1', 415, 130, month('img_li1')),
    lamp('imgLight2', 415, 186, month('img_li1')),
    image({ var: 'imgLevel7', skin: month('img_jin'), x: 80, y: 50, width: 300, height: 290, visible: false }),
  ),
)

// Stages

/** A stage's test; its board and its button have a picture for each state. */
const stage = (width: number, board: string, button: string) =>
  layout(() =>
    view(
      { width, height: 500 },
      image({ var: 'bgImg', skin: phase(board), x: 10, width: width - 20, height: 490 }),
      label({
        var: 'labName',
        text: '',
        ...wordsOn('blue', 46),
        align: 'center',
        overflow: 'hidden',
        x: 50,
        y: 56,
        width: width - 100,
      }),
      image({
        var: 'btnGo',
        runtime: ImageRunTime,
        skin: phase(button),
        x: width / 2,
        y: 388,
        width: 344,
        height: 140,
      }),
      lamp('light1', width - 47, 186, phase('img_li1')),
      lamp('light2', width - 47, 242, phase('img_li1')),
    ),
  )

/**
 * The name, button and lamps have the same vars as in box_upgrade, so one piece of code can fill
 * both. A width of 500 gives a board of 480, a button at 250 and lamps at 453; with 537 these are
 * 517, 268.5 and 490.
 */
export const box_common = stage(500, 'img_22', 'img_15')
/** It leads to the next level. */
export const box_upgrade = stage(537, 'img_4', 'img_5')
