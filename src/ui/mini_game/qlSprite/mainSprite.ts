/*
 * Builds the full scenery as one tree, which mapPage sets in its sideways panel beneath the pet.
 * The order of the children is the order of drawing: ground slices first, then standing things
 * among looping skeletons, then the doors, with niaoSke and ssSke last. Rectangles of things and
 * doors come from map_places, while the skeletons carry their places here. Ground and standing
 * things get no skin in this tree, so they stay blank until one is set through their names.
 * Pictures and lively parts let touches through; the doors, lockSke, niaoSke and ssSke are what
 * can be tapped.
 */
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { area, inMain, inPublic, mapPage, spine } from './map_nodes'
import { AREAS, SLICES, THINGS, WORLD } from './map_places'

/**
 * Spread into scenery pictures so that a large one, such as a ground slice, does not hold back
 * touches meant for something else.
 */
const STILL = { mouseThrough: true }

/** A piece of the ground; its picture goes with the hour. */
const ground = <const N extends string>(name: N, [x, width]: readonly [number, number]) =>
  image({ var: name, x, width, height: WORLD.height, ...STILL })

/** What stands there. */
const thing = <const N extends string>(name: N, place: keyof typeof THINGS) => {
  // The key must exist in THINGS, so a misspelt place fails when types are checked. The name need
  // not match it: 'fg1' with 'tub' gives x 60, y 470, width 760 and height 1013, which ends at
  // 1483, within the world's 1536.
  const [x, y, width, height] = THINGS[place]
  return image({ var: name, x, y, width, height, ...STILL })
}

/** What moves there by itself. */
const lively = <const N extends string>(name: N, file: string, curAniName: string, x: number, y: number, scale = 1) =>
  box({
    var: name,
    runtime: QoSkeleton,
    url: spine(file),
    curAniName,
    bLoop: true,
    x,
    y,
    skeX: 0,
    skeY: 0,
    scaleX: scale,
    scaleY: scale,
    mouseThrough: true,
  })

/** Takes taps for a place, whatever is drawn there. */
const door = <const N extends string>(name: N, place: keyof typeof AREAS) => box({ var: name, ...area(AREAS[place]) })

/** The grown pet's home. */
export const mainSprite = layout({
  pad: () =>
    mapPage(
      box(
        { mouseThrough: true, ...WORLD },
        ground('bg1', SLICES[0]),
        ground('bg2', SLICES[1]),
        ground('bg3', SLICES[2]),
        ground('bg4', SLICES[3]),
        thing('fg2', 'table'),
        lively('yg2Ske', 'zjm_yg', 'idle2', 3900, 0),
        lively('ygSke', 'zjm_yg', 'idle1', 640, 0),
        lively('qlSke', 'qingli_xiuxi', 'chuang_day_zhu', 4010, 593),
        image({ var: 'btnTv', skin: inPublic('xxjm_pic_yx_blue'), x: 4392, y: 600, width: 170, height: 150, ...STILL }),
        lively('pbSke', 'zjm_pubu', 'pubu_day', 2700, 1502, 1.4),
        thing('szImg', 'tree'),
        thing('fg3', 'chest'),
        thing('fg4', 'plants'),
        thing('fg1', 'tub'),
        lively('xxSke', 'zjm_xingxing', 'idle', 3080, 160),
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
        lively('sdSke', 'zjm_shudong', 'shudong', 3087, 930),
        image({ skin: inMain('jlzj_pic_ylypz.png'), x: 2952, y: 708, width: 270, height: 100, ...STILL }),
        lively('hySke', 'zjm_hy', 'idle', 5060, 1190),
        door('doorClean', 'clean'),
        door('doorEat', 'eat'),
        door('doorSleep', 'sleep'),
        door('doorPark', 'park'),
        box({
          var: 'niaoSke',
          runtime: QoSkeleton,
          url: spine('zjm_niao'),
          curAniName: 'niao_0',
          bLoop: true,
          x: 5100,
          y: 540,
          skeX: 0,
          skeY: 0,
          touchAreas: [{ x: -80, y: -140, width: 160, height: 160 }],
        }),
        box({
          var: 'ssSke',
          runtime: QoSkeleton,
          url: spine('zjm_songshu'),
          curAniName: 'songshu_0',
          bLoop: true,
          x: 3380,
          y: 980,
          skeX: 0,
          skeY: 0,
          touchAreas: [{ x: -85, y: -160, width: 170, height: 180 }],
        }),
      ),
    ),
})
