/*
 * Lays out the page for a new level: a map that covers the stage, and over it a fitted box with a
 * ribbon, stars, the pet, a row of gifts and the buttons. Places in that box count in 1500 by 960
 * units, so x 750 is its middle. The level's number, the gifts, both arrows, both buttons and the
 * closing words start hidden and appear only once they are made visible.
 */
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, fontClip, image, label, list, view } from '../../../core/layout/makers'
import { CoverBox } from '../../../runtime/CoverBox'
import { FitBox } from '../../../runtime/FitBox'
import { ImageNoCursirRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { PAGE } from './parts'

const art = (name: string) => `ql_sprite/upgrade/${name}.png`

/**
 * A function rather than a constant, so each of the four stars in `boxAni` gets a description of
 * its own. They are given no place and start at the box's corner.
 */
const star = () => box({ runtime: QoSkeleton, url: 'ql_sprite/spine/star.sk', curAniName: 'idle', skeX: 0, skeY: 0 })
/**
 * Makes x and y mean the middle of a thing instead of its corner; the level's number thus stays
 * centred on the ribbon's seam.
 */
const MIDDLE = { anchorX: 0.5, anchorY: 0.5 }
/**
 * Size of one gift. The list is 3 × 207 = 621 wide, room for three side by side, and runs from x
 * 100 to 721 within the row's 822.
 */
const GIFT = { width: 207, height: 230 }
/**
 * One picture serves both directions, as a `scaleX` of -1 mirrors it about its x. `btn_left` at 48
 * therefore reaches from -48 to 48 and `btn_right` at 774 from 774 to 870, evenly about the row's
 * middle at 411.
 */
const arrow = <const N extends string>(name: N, x: number, scaleX: 1 | -1) =>
  image({
    var: name,
    runtime: ImageNoCursirRunTime,
    skin: art('arrow'),
    x,
    y: 115,
    scaleX,
    width: 96,
    height: 102,
    visible: false,
  })
/** Half of the ribbon on which the new level stands; it unrolls from the middle. */
const ribbon = { y: 0, width: 40, height: 150, sizeGrid: '0,60,0,60' }

/** The pet has grown: it jumps, and shows what the new level brings. */
export const upgrade_wnd = layout({
  // The ribbon's halves meet at x 750. The left one is anchored at its right edge, so it grows to
  // the left when widened, and the other grows to the right; the left one's x of 1 lets them
  // overlap by one unit, so no gap shows. The number follows both and lies above them. `boxAni`
  // ignores the mouse, so the stars take no taps. `closeText` shares its place with the buttons,
  // so shown together they would overlap.
  pad: () =>
    view(
      { ...PAGE, coversStage: true },
      box({ var: 'map', runtime: CoverBox }, image({ skin: art('map'), width: 2048, height: 1536 })),
      box(
        {
          var: 'all',
          runtime: FitBox,
          width: 1500,
          height: 960,
          ...MIDDLE,
          centerX: 0,
          centerY: 0,
          mouseThrough: true,
        },
        box(
          { x: 750, y: 14 },
          image({ var: 'leftImg', skin: art('ribbon_left'), anchorX: 1, x: 1, ...ribbon }),
          image({ var: 'rightImg', skin: art('ribbon_right'), ...ribbon }),
          fontClip({
            var: 'level',
            skin: art('digits'),
            sheet: '0123456789',
            align: 'center',
            visible: false,
            x: 0,
            y: 66,
            width: 300,
            height: 130,
            ...MIDDLE,
          }),
        ),
        box({ var: 'boxAni', x: 560, y: 170, mouseEnabled: false }, star(), star(), star(), star()),
        box({
          var: 'qlAni',
          runtime: QoSkeleton,
          url: 'ql_sprite/upgrade/pet.sk',
          curAniName: 'spirit_stand_idle_fly',
          x: 750,
          y: 530,
          skeX: 0,
          skeY: 0,
        }),
        box(
          { var: 'box_list', x: 339, y: 555, width: 822, height: GIFT.height, visible: false },
          image({ skin: art('shelf'), sizeGrid: '60,60,60,60', x: 60, y: -10, width: 702, height: 250 }),
          list(
            {
              var: 'mList',
              x: 100,
              y: 0,
              width: GIFT.width * 3,
              height: GIFT.height,
              repeatX: 3,
              repeatY: 1,
              direction: 'x',
            },
            view(
              GIFT,
              image({ var: 'itemImg', x: 38, y: 16, width: 130, height: 130 }),
              label({
                var: 'itemName',
                x: 0,
                y: 160,
                width: 207,
                height: 50,
                align: 'center',
                font: FONT,
                fontSize: 34,
                color: INK,
              }),
            ),
          ),
          arrow('btn_left', 48, -1),
          arrow('btn_right', 774, 1),
        ),
        pressable('btnShop', '去商城', { colour: 'white', width: 360, height: 130, x: 530, y: 872, visible: false }),
        pressable('btnOk', '太棒了', { colour: 'orange', width: 440, height: 150, x: 960, y: 870, visible: false }),
        label({ var: 'closeText', text: '点一下继续', centerX: 0, y: 860, visible: false, ...wordsOn('green', 56) }),
      ),
    ),
})
