/*
 * Builds the light scenery for the same mapPage frame, so the pet, its pointers and the way back
 * are the same as in mainSprite. The names and places of the ground slices, btnTv, lockSke and the
 * four doors also match mainSprite, so code can drive either page through them. Names such as fg1,
 * pbSke or niaoSke are absent here, and code that serves both pages must allow for that.
 */
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { area, inPublic, mapPage, spine } from './map_nodes'
import { AREAS, SLICES, WORLD } from './map_places'

/**
 * Neighbouring slices overlap by 2, which keeps the seam closed: the first ends at 1536 and the
 * second starts at 1534. The last ends at 4906 + 572 = 5478, the world's full width.
 */
const ground = <const N extends string>(name: N, [x, width]: readonly [number, number]) =>
  image({ var: name, x, width, height: WORLD.height, mouseThrough: true })
/**
 * A box with no picture. It leaves mouseThrough unset, unlike the ground, so its whole rectangle
 * can take the tap: 'clean' covers x 34 to 888 and y 560 to 1481.
 */
const door = <const N extends string>(name: N, place: keyof typeof AREAS) => box({ var: name, ...area(AREAS[place]) })

/** The pet's home for slow devices: four pictures with all painted in, and nothing that moves but the pet. */
export const mainSprite_low = layout({
  // The doors come last to lie above the ground. The sleep door spans x 3680 to 4660 and y 240 to
  // 800, so btnTv, at 4392 to 4562 and 600 to 750, lies wholly inside it.
  pad: () =>
    mapPage(
      box(
        { mouseThrough: true, ...WORLD },
        ground('bg1', SLICES[0]),
        ground('bg2', SLICES[1]),
        ground('bg3', SLICES[2]),
        ground('bg4', SLICES[3]),
        image({
          var: 'btnTv',
          skin: inPublic('xxjm_pic_yx_blue'),
          x: 4392,
          y: 600,
          width: 170,
          height: 150,
          mouseThrough: true,
        }),
        box({
          var: 'lockSke',
          runtime: QoSkeleton,
          url: spine('zjm_suo'),
          curAniName: 'idle',
          x: 2295,
          y: 1060,
          skeX: 0,
          skeY: 0,
          touchAreas: [{ x: -60, y: -80, width: 120, height: 150 }],
        }),
        door('doorClean', 'clean'),
        door('doorEat', 'eat'),
        door('doorSleep', 'sleep'),
        door('doorPark', 'park'),
      ),
    ),
})
