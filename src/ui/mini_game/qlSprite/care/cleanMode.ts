/*
 * Lays out the washing room: `room` puts this scene under the tray of soaps and towels. The order
 * of the children is their depth: water, pet, the tub's picture, shower, plate, and the foam over
 * all of them. Several figures wait hidden at the pet's place until one of them is to be shown.
 */
import { layout } from '../../../../core/layout/layout'
import { box, image } from '../../../../core/layout/makers'
import { QoSkeleton } from '../../../../runtime/QoSkeleton'
import { figure, joy, room } from './scene'

/**
 * One point for the plate's `plateHit`, the effects of `joy` and the hints of `room`. The plate's
 * picture does not follow it: at 1514 and 240 wide its middle is also x 1634, so both must be
 * moved together.
 */
const PLATE = { x: 1634, y: 853 }
/** Where the pet sits in its tub, and how its figures are placed there. */
const PET = { x: 1010, y: 917, scale: 0.71 }
/** Beside its leaf, so that low screens show it, too. */
const SHOWER = { x: 850, y: 926, scale: 0.6, url: 'qingli_qingjie', clip: 'shuiguanIdle', loops: false }

/** Foam, where a finger can rub it. */
const FOAM = [
  [641, 560, 0.4],
  [427, 604, 0.5],
  [265, 622, 0.3],
  [467, -23, 0.3],
  [328, 111, 0.43],
  [99, 223, 0.5],
  [322, 209, 0.4],
  [247, 269, 0.38],
  [185, 321, 0.41],
  [303, 350, 0.65],
  [450, 265, 0.77],
  [628, 116, 0.3],
  [733, 207, 0.45],
  [570, 270, 0.45],
  [614, 287, 0.3],
  [459, 322, 0.4],
  [526, 354, 0.45],
  [294, 386, 0.45],
  [354, 403, 0.6],
  [212, 526, 0.8],
  [342, 489, 0.5],
  [430, 483, 0.55],
  [560, 401, 0.4],
  [646, 435, 0.6],
  [514, 538, 0.6],
  [31, 405, 0.6],
] as const

/**
 * Each row of `FOAM` is x, y and scale within this box: the first patch stands at (563 + 641, 429
 * + 560), which is (1204, 989) in the scene. The patches have no `var`, so they are reached as
 * children of `tmpBox`, in the order of `FOAM`.
 */
const foam = () =>
  box(
    // A finger feels what lies beneath it.
    { var: 'tmpBox', x: 563, y: 429, width: 706, height: 564, mouseEnabled: false },
    ...FOAM.map(([x, y, scale]) =>
      box({
        runtime: QoSkeleton,
        url: 'ql_sprite/spine/qingli_qingjie_pao.sk',
        x,
        y,
        scaleX: scale,
        scaleY: scale,
        skeX: 0,
        skeY: 0,
        visible: false,
        bChangeSkin: true,
        defaultSkinName: '20000',
        touchAreas: [{ x: -73, y: -224, width: 225, height: 199 }],
      }),
    ),
  )

/** The tub in which the pet is washed. */
export const cleanMode = layout({
  // `qlHit` has no skin and marks where the pet can be touched. `shuiSke` spreads `SHOWER` like
  // `sgSke`, so the two stay in one place.
  pad: () =>
    room(
      {
        plate: PLATE,
        kinds: [
          ['全部', 0],
          ['香皂', 1],
          ['沐浴露', 2],
          ['浴巾', 3],
        ],
      },
      image({ var: 'bg', top: 0, left: 0, right: 0, bottom: 0 }),
      figure('waterSke', { x: 1010, y: 905, scale: 0.74, url: 'qingli_qingjie' }),
      figure('qlSke', { ...PET, url: 'qingli_qingjie', clip: 'idle' }),
      figure('ql2Ske', { x: 1010, y: 878, scale: 0.68, url: 'qingli', clip: 'jiayou', visible: false }),
      figure('cySke', { x: 1010, y: 878, scale: 0.68, url: 'qingli', clip: 'spirit_dirty', visible: false }),
      // The pet sits in it.
      image({ skin: 'ql_sprite/clear/tub.png', x: 570, y: 840, width: 880, height: 420, mouseEnabled: false }),
      figure('sgSke', SHOWER),
      figure('shuiSke', { ...SHOWER, visible: false }),
      image({ var: 'qlHit', x: 813, y: 504, width: 442, height: 563 }),
      image({ skin: 'ql_sprite/clear/plate.png', x: 1514, y: 776, width: 240, height: 190 }),
      image({
        var: 'plateHit',
        ...PLATE,
        width: 224,
        height: 224,
        anchorX: 0.5,
        anchorY: 0.5,
        scaleX: 0.7,
        scaleY: 0.7,
      }),
      joy(PLATE, { x: 1089, y: 601 }),
      foam(),
    ),
})
