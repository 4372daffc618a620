/*
 * Lays out the page on which the child picks and hears stories: the player on the left, and on the
 * right a row of tabs over a list whose cells `story` describes. The page starts idle, with both
 * times at 00:00 and a progress bar of width 0. Parts that occur more than once, such as `sign` or
 * a tab's `lock`, have a `name` and are found through their parent, while single parts have a
 * `var`.
 */
import { stretched } from '../../../../component/look/controls'
import { cross, veil } from '../../../../component/look/note'
import { FONT, INK, SOFT, wordsOn } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { box, circle, image, label, list, view } from '../../../../core/layout/makers'
import { ImageRunTime } from '../../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../../runtime/QoSkeleton'
import { PAGE } from '../../common_win/parts'

/**
 * Takes a name without folder or ending: `art('lock')` is `ql_sprite/voicebox/lock.png`. Frames
 * from `stretched` do not go through it.
 */
const art = (name: string) => `ql_sprite/voicebox/${name}.png`

/** The first tab has all stories, the others a kind each. */
export const TABS = 8
/**
 * The width is also the step from tab to tab, without a gap: eight take 8 * 138 = 1104. `kind`
 * anchors a tab at its middle, so tab 0 stands at x 69 and tab 7 at 1035. `imgMove` has no anchor
 * and counts from its left edge: to lie under tab 2 it needs x 276.
 */
export const TAB = { width: 138, height: 74 }

/** A kind of stories: its name, and a lock while it has none. */
const kind = (place: number) =>
  box(
    { ...TAB, x: (place + 0.5) * TAB.width, y: TAB.height / 2, anchorX: 0.5, anchorY: 0.5, visible: !place },
    image({ name: 'ground', ...TAB, mouseThrough: false }),
    label({
      name: 'text',
      text: '全部',
      ...TAB,
      align: 'center',
      valign: 'middle',
      font: FONT,
      fontSize: 30,
      color: SOFT,
    }),
    image({ name: 'lock', skin: art('lock'), x: 98, y: 2, width: 40, height: 40, visible: false }),
  )

/**
 * Centred in its `CELL`, a card has 20 free on the left and right and 16 above and below. It can
 * grow to about 1.11 times its size before it leaves the cell; the height is what limits it, as
 * 300 / 268 is less than 350 / 310.
 */
const CARD = { width: 310, height: 268 }
/** Leaves room for a card that grows while it is told. */
const CELL = { width: 350, height: 300 }

/** A story: its picture, and whether it is new, heard, locked or told just now. */
const story = () =>
  box(
    CELL,
    box(
      { var: 'card', ...CARD, x: CELL.width / 2, y: CELL.height / 2, anchorX: 0.5, anchorY: 0.5 },
      image({ skin: art('card'), ...CARD }),
      image({ var: 'imgIsCl', skin: art('card_on'), ...CARD, visible: false }),
      image({ var: 'imgBg', x: 85, y: 20, width: 140, height: 140 }),
      label({
        var: 'labMp3Name',
        text: '',
        x: 12,
        y: 176,
        width: 286,
        height: 64,
        align: 'center',
        valign: 'middle',
        font: FONT,
        fontSize: 38,
        color: INK,
      }),
      image({ var: 'imgIsRead', skin: art('heard'), x: 20, y: 18, width: 56, height: 56, visible: false }),
      image({ var: 'imgNew', skin: art('new'), x: 214, y: -8, width: 104, height: 68, visible: false }),
      image({ var: 'imgLock', skin: art('locked'), x: 176, y: 96, width: 76, height: 76, visible: false }),
      box(
        { var: 'boxStatus', x: 60, y: 226, width: 190, height: 66, visible: false },
        image({ ...stretched('badge', 'green'), left: 0, right: 0, top: 0, bottom: 0 }),
        box({
          var: 'aniIsPlay',
          runtime: QoSkeleton,
          url: 'ql_sprite/spine/yinliang.sk',
          x: 34,
          y: 28,
          skeX: 0,
          skeY: 0,
        }),
        label({ var: 'labStatus', text: '', x: 58, centerY: -5, ...wordsOn('green', 30) }),
      ),
    ),
  )

/**
 * For the player's bottom row alone, as y is fixed at 630 from the player's top. `x` is the left
 * edge, and the height follows from `size`: 92 gives 97.52. `btnTop` has the picture for the
 * previous story and `btnDown` the one for the next.
 */
const button = <const N extends string>(name: N, skin: string, x: number, size: number) =>
  image({ var: name, runtime: ImageRunTime, skin: art(skin), x, y: 630, width: size, height: size * 1.06 })

/** What is told now, and what to do with it. */
const player = () =>
  box(
    { x: 56, y: 60, width: 500, height: 740 },
    image({ skin: art('player'), width: 500, height: 740 }),
    image({ skin: art('disc'), x: 70, y: 36, width: 360, height: 360 }),
    box(
      { x: 250, y: 216 },
      box(
        { x: -105, y: -105, width: 210, height: 210 },
        circle({ renderType: 'mask', x: 105, y: 105, radius: 104, fillColor: '#FFFFFF' }),
        image({ var: 'imgCdBg', x: 105, y: 105, width: 170, height: 170, anchorX: 0.5, anchorY: 0.5 }),
      ),
    ),
    label({
      var: 'labSoundName',
      text: '想听什么故事？',
      x: 20,
      y: 410,
      width: 460,
      align: 'center',
      font: FONT,
      fontSize: 44,
      color: INK,
    }),
    image({ skin: art('bar'), sizeGrid: '10,10,10,10', x: 128, y: 498, width: 244, height: 20 }),
    image({ var: 'imgJIndu', skin: art('bar_on'), sizeGrid: '10,10,10,10', x: 128, y: 498, width: 0, height: 20 }),
    label({
      var: 'fontBef',
      text: '00:00',
      x: 20,
      y: 490,
      width: 100,
      align: 'center',
      font: FONT,
      fontSize: 32,
      color: SOFT,
    }),
    label({
      var: 'fontAft',
      text: '00:00',
      x: 380,
      y: 490,
      width: 100,
      align: 'center',
      font: FONT,
      fontSize: 32,
      color: SOFT,
    }),
    button('btnTop', 'btn_previous', 76, 92),
    image(
      { var: 'btnRes', runtime: ImageRunTime, skin: art('btn_play'), x: 194, y: 628, width: 140, height: 149 },
      image({ name: 'sign', skin: art('p1'), x: 42, y: 38, width: 56, height: 56 }),
    ),
    button('btnDown', 'btn_next', 312, 92),
    image(
      { var: 'btnChange', runtime: ImageRunTime, skin: art('btn_mode'), x: 424, y: 630, width: 92, height: 98 },
      image({ name: 'sign', skin: art('z1'), x: 23, y: 20, width: 46, height: 46 }),
    ),
    image(
      { var: 'boxChange', ...stretched('badge', 'blue'), x: 250, y: 530, width: 240, height: 82, visible: false },
      image({ var: 'imgType', skin: art('z1'), x: 28, y: 16, width: 40, height: 40 }),
      label({ var: 'labType', text: '', x: 80, centerY: -5, ...wordsOn('blue', 32) }),
    ),
  )

/** The pet's story box: kinds of stories, the stories, and what tells them. */
export const vioce_box = layout({
  // The board is not `mouseThrough`, so it takes taps between its parts itself. `imgMove` comes
  // before `boxSel` and so lies under the tabs' words. Each tab starts with the text of the first,
  // and the others stay hidden until they are given their own. Three cells and two gaps take 3 *
  // 350 + 2 * 36 = 1122 of the list's 1132, so a wider cell needs a wider list. A row takes 302
  // with its gap, so two whole rows show and part of a third.
  pad: () =>
    view(
      PAGE,
      image(veil),
      image(
        {
          var: 'boxScaleCh',
          ...stretched('board', 'orange'),
          width: 1760,
          height: 860,
          centerX: 0,
          centerY: 0,
          mouseThrough: false,
        },
        player(),
        box(
          { x: 590, y: 56, width: TABS * TAB.width, height: TAB.height },
          image({ var: 'imgMove', ...stretched('button', 'orange'), y: -4, width: TAB.width, height: TAB.height + 10 }),
          box({ var: 'boxSel' }, ...Array.from({ length: TABS }, (_, i) => kind(i))),
        ),
        list(
          {
            var: 'listPlay',
            x: 576,
            y: 142,
            width: 1132,
            height: 656,
            repeatX: 3,
            spaceX: 36,
            spaceY: 2,
            vScrollBarSkin: '',
          },
          story(),
        ),
        image({
          var: 'btnHelp',
          runtime: ImageRunTime,
          skin: art('btn_help'),
          x: 114,
          y: 118,
          width: 92,
          height: 98,
        }),
        cross('btnClose', 1700, 40),
      ),
    ),
})
