import { FULL } from '../../../component/look/page'
import { box, image, panel, view } from '../../../core/layout/makers'
import type { Tree } from '../../../core/layout/tree'
import { ImageNoCursirRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { WORLD } from './map_places'

export const inMain = (name: string) => `ql_sprite/main/${name}`
export const inPublic = (name: string) => `ql_sprite/public/${name}.png`
export const spine = (name: string) => `ql_sprite/spine/${name}.sk`

const HIDDEN = { skeX: 0, skeY: 0, visible: false, mouseThrough: true }

/** The pet, and what tells where to go: all that both homes have, above their scenery. */
const pet = () =>
  box(
    { mouseThrough: true, ...WORLD },
    box({ var: 'jtSke', runtime: QoSkeleton, url: spine('jiantou'), ...HIDDEN }),
    box({ var: 'szClickSke', runtime: QoSkeleton, url: spine('click'), ...HIDDEN }),
    image({
      var: 'szTip',
      skin: inPublic('jsqje_pic_shouzhi'),
      width: 150,
      height: 150,
      anchorX: 0.5,
      anchorY: 0.1,
      visible: false,
      mouseThrough: true,
    }),
    box({
      var: 'qlSpSke',
      runtime: QoSkeleton,
      url: spine('qingli'),
      curAniName: 'stand',
      bLoop: true,
      x: 2003,
      y: 1024,
      skeX: 0,
      skeY: 0,
      scaleX: 0.5,
      scaleY: 0.5,
      touchAreas: [{ x: -322, y: -826, width: 644, height: 992 }],
    }),
    // Lies over the pet, as its flies do.
    box({ var: 'cangYSke', runtime: QoSkeleton, url: spine('qingli'), curAniName: 'cangying', ...HIDDEN }),
    box({ var: 'clickSke', runtime: QoSkeleton, url: spine('click'), ...HIDDEN }),
  )

/** A world that is wandered through sideways, with the way back always in its corner. */
export const mapPage = <F>(scenery: Tree<F>) =>
  view(
    { width: 2048, height: 1536, ...FULL },
    panel(
      { var: 'panel', ...FULL, hScrollBarSkin: '', cuts: false },
      box({ var: 'boxBg', x: 1050, anchorX: 0.5, mouseThrough: true, ...WORLD }, scenery, pet()),
    ),
    box(
      { var: 'map', ...FULL, mouseThrough: true },
      image({
        var: 'btnBreak',
        runtime: ImageNoCursirRunTime,
        skin: inPublic('menu_btn_back'),
        x: 96,
        y: 110,
        width: 140,
        height: 149,
      }),
    ),
  )

/** What leads somewhere when it is tapped. */
export const area = ([x, y, width, height]: readonly [number, number, number, number]) => ({ x, y, width, height })
