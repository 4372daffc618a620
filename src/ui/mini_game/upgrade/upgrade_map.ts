/*
 * Lays out a map that slides sideways under a fixed head with two counters and the buttons. The
 * land, the stations and the arrow are all inside `myPanel`, so they scroll as one and share the
 * land's coordinates. The stations are made from `PLACES` in its order, and the number on each is
 * its index plus one, so reordering `PLACES` renumbers the road.
 */
import { cross } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'
import { box, image, label, panel } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { popUp } from '../common_win/parts'
import { art, said } from './parts'
import { LAND, PLACES } from './road'

/**
 * The panel takes this less 68, which leaves 34 of the board on either side.
 */
const WIDTH = 1760
/** A level along the road. */
const STATION = 240

/**
 * Gives a plate, an icon and a number as siblings, to be spread into the parent. `as const` keeps
 * them a tuple, so each child keeps its own type and `name` stays a literal. With x = 60 the plate
 * ends at 330 and the number starts at 164.
 */
const count = <const N extends string>(name: N, skin: string, x: number) =>
  [
    image({ skin: art('count'), x, y: 24, width: 270, height: 100 }),
    image({ skin: art(skin), x: x + 20, y: 34, width: 74, height: 74 }),
    label({ var: name, text: '', ...said(52), x: x + 104, y: 40, width: 150, align: 'center' }),
  ] as const

/** The way to school: ten levels along a road. */
export const upgrade_map = layout({
  // `mouseThrough` lets a drag that misses the stations reach the panel below. The star and the
  // arrow take no touches, so a tap on them still counts for the station. The arrow is anchored at
  // its lower middle: its position is the spot it points down to.
  pad: () =>
    popUp(
      { width: WIDTH, height: 960, skin: art('board') },
      panel(
        { var: 'myPanel', direction: 'x', x: 34, y: 130, width: WIDTH - 68, height: LAND.height - 10 },
        image({ skin: 'game_res/upgrade/page/yxxj_map.jpg', ...LAND }),
        box(
          { var: 'items', ...LAND, mouseThrough: true },
          ...PLACES.map((place, i) =>
            image(
              {
                runtime: ImageRunTime,
                final: true,
                skin: art('yxxj_icon_guanka_weijiesuo'),
                ...place,
                width: STATION,
                height: STATION,
              },
              box({
                runtime: QoSkeleton,
                url: 'game_res/upgrade/spine/xing.sk',
                curAniName: 'idle',
                bLoop: true,
                x: STATION / 2,
                y: STATION * 0.42,
                skeX: 0,
                skeY: 0,
                visible: false,
                mouseEnabled: false,
              }),
              label({
                text: `${i + 1}`,
                ...said(68),
                x: 0,
                y: STATION - 6,
                width: STATION,
                align: 'center',
                stroke: 10,
                strokeColor: '#FFFFFF',
              }),
            ),
          ),
        ),
        image({
          var: 'arrow',
          skin: art('arrow'),
          anchorX: 0.5,
          anchorY: 1,
          width: 100,
          height: 100,
          visible: false,
          mouseEnabled: false,
        }),
      ),
      ...count('ticketFc', 'ticket', 60),
      image({ var: 'btnBuy', runtime: ImageRunTime, skin: art('plus'), x: 350, y: 74, width: 92, height: 92 }),
      ...count('moneyFc', 'credit', 440),
      image({ var: 'btnList', runtime: ImageRunTime, skin: art('list'), x: 1560, y: 72, width: 124, height: 124 }),
      cross('btnClose', 1714, 44),
    ),
})
