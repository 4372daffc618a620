/*
 * Lays out the feeding room: `room` puts this scene under the tray of food. The pet stands behind
 * its plate, and `plateHit` comes last, so it lies above both.
 */
import { layout } from '../../../../core/layout/layout'
import { image } from '../../../../core/layout/makers'
import { figure, joy, room } from './scene'

/**
 * Moves the plate's picture, its effects and its hints, but not `plateHit`, which has a place of
 * its own.
 */
const PLATE = { x: 1009, y: 890 }

/** The table at which the pet is fed. */
export const eatMode = layout({
  // A tab's number is its kind, not its place: vegetables are 3 and stand before drinks, which are
  // 2.
  pad: () =>
    room(
      {
        plate: PLATE,
        kinds: [
          ['全部', 0],
          ['水果', 1],
          ['蔬菜', 3],
          ['饮料', 2],
          ['美食', 4],
        ],
      },
      image({ var: 'bg', top: 0, left: 0, right: 0, bottom: 0 }),
      image({
        var: 'czImg',
        skin: 'ql_sprite/eat/js_wujian.png',
        x: 632,
        y: 683,
        scaleX: 2,
        scaleY: 2,
        visible: false,
      }),
      figure('qlSke', { x: 1023, y: 1308, scale: 0.4, url: 'qingli_chi', clip: 'chi_idle' }),
      image({
        var: 'plateImg',
        ...PLATE,
        width: 190,
        height: 190,
        anchorX: 0.5,
        anchorY: 0.5,
        scaleX: 0.7,
        scaleY: 0.7,
      }),
      joy(PLATE, { x: 1146, y: 440 }),
      // All of the pet and its plate: food is let go here, and taps say "eat".
      image({
        var: 'plateHit',
        x: 1006,
        y: 943,
        width: 50,
        height: 50,
        anchorX: 0.5,
        anchorY: 0.5,
        scaleX: 0.7,
        scaleY: 0.7,
        touchAreas: [{ x: -288, y: -758, width: 702, height: 802 }],
      }),
    ),
})
