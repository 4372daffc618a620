/*
 * Turns a plan into the layout of one map, so that maps differ only in their data: picture,
 * stones, toys and an optional house. What belongs to the picture lies in a CoverBox and is placed
 * in its coordinates, while the title, the corner buttons and the question about playing on are
 * laid over it and keep to the screen. Several of these start hidden for other code to reveal.
 */
import { stretched } from '../../../component/look/controls'
import { asPad, note } from '../../../component/look/note'
import { FULL } from '../../../component/look/page'
import { wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, view } from '../../../core/layout/makers'
import { CoverBox } from '../../../runtime/CoverBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { PAGE } from '../common_win/parts'
import { arrow, corner, toy, walker } from './parts'
import type { MapPlan } from './plans'
import { stone } from './spots'

/**
 * Used for the picture and for itemBox alike, so a spot's coordinates are points in the picture.
 */
const MAP = { width: 2048, height: 1536 }

/** A map of eight levels, with a box after each second one: a picture to live in. */
export const classMap = ({ code, spots, toys, house }: MapPlan) =>
  layout({
    // Later children cover earlier ones: toys stand before the house, the walker and the arrow
    // above the stones, and tipBox comes last to lie over everything. A plan without a house adds
    // no node. Both btnVideoXia and the box around it start hidden, so both must be made visible;
    // the same goes for img_boxTip within img_box. That badge juts out 20 at the right, as 690 +
    // 90 exceeds 760.
    pad: () =>
      view(
        { ...PAGE, coversStage: true },
        box(
          { var: 'all', runtime: CoverBox },
          image({ skin: `class_exercise/page/${code}.jpg`, ...MAP }),
          ...(house ? [image(house)] : []),
          ...toys.map(toy),
          box({ var: 'itemBox', mouseThrough: true, ...MAP }, ...spots.map((spot) => stone(spot))),
          walker(),
          arrow(),
        ),
        box({ var: 'boxS', mouseThrough: true, ...FULL }),
        box({ var: 'img_top', mouseThrough: true, left: 0, right: 0, height: 200 }),
        image(
          {
            var: 'img_box',
            runtime: ImageRunTime,
            ...stretched('button', 'white'),
            centerX: 0,
            y: 112,
            width: 760,
            height: 136,
            visible: false,
          },
          image({ skin: 'class_exercise/page/tower/map.png', x: 44, y: 22, width: 84, height: 84 }),
          label({
            var: 'labTitle',
            x: 140,
            y: 12,
            width: 500,
            height: 98,
            align: 'center',
            valign: 'middle',
            ...wordsOn('white', 50),
          }),
          image({ skin: 'class_exercise/page/tower/down.png', x: 656, y: 36, width: 56, height: 56 }),
          image({
            var: 'img_boxTip',
            skin: 'class_exercise/page/tower/new.png',
            x: 690,
            y: -26,
            width: 90,
            height: 84,
            visible: false,
          }),
        ),
        corner('btnBack', 'back', { left: 50 }),
        corner('btnVideo', 'film', { right: 50 }),
        box(
          { var: 'btnVideoXiaBoard', right: 210, top: 40, width: 144, height: 150, visible: false },
          image({
            var: 'btnVideoXia',
            runtime: ImageRunTime,
            skin: 'class_exercise/page/tower/end_film.png',
            x: 72,
            y: 75,
            width: 144,
            height: 150,
            visible: false,
          }),
        ),
        box(
          { var: 'tipBox', visible: false, ...FULL },
          note(asPad, {
            who: 'bear',
            text: ['boxLab', ''],
            go: ['btnPlayNext', '下一场冒险'],
            later: ['btnTipClose', '等一下'],
            mask: 'bogBg',
          }),
        ),
      ),
  })

/**
 * Derived from the function, so renaming a part in the tree shows up as a type error wherever the
 * old name is used.
 */
export type ClassMapLayout = ReturnType<typeof classMap>
