/*
 * Builds the layer that lies over a running game: hearts and a back button at the left, score,
 * time and sound at the right, and a result picture in the middle. The two groups cling to their
 * own edges, so on a wider screen the gap between them grows. Score and time come from the same
 * helper, which names both the pill and its number so that either can be reached later. The result
 * picture starts hidden and comes last, so it covers the rest once shown.
 */
import { stretched } from '../../../component/look/controls'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { win_runTime } from '../../../runtime/win_runTime'

/**
 * Names go in without folder or ending: `heart_light` becomes `watch_game/main/heart_light.png`.
 */
const main = (name: string) => `watch_game/main/${name}.png`

/** A pill with a picture at its left end and a number. */
const count = <const B extends string, const N extends string>(
  name: B,
  icon: string,
  [number, text]: readonly [N, string],
  x: number,
  width: number,
) =>
  box(
    { var: name, x, y: 52, width, height: 128 },
    image({ ...stretched('badge', 'white'), left: 0, right: 0, top: 0, bottom: 0 }),
    image({ skin: main(icon), x: 22, y: 20, width: 78, height: 78 }),
    label({
      var: number,
      text,
      x: 100,
      y: 10,
      width: width - 124,
      height: 98,
      align: 'center',
      valign: 'middle',
      font: FONT,
      fontSize: 56,
      color: INK,
    }),
  )

/** What a play has at its edges. It lies over the game's own page, which takes all other taps. */
export const game_main = layout({
  // Hearts are 90 wide and 96 apart, so three take 282 and leave 28 free at both ends of their 338
  // wide pill; a fourth would not fit. `light` is anchored at 450, 310, the middle of the 900 by
  // 620 result, so it can turn or grow in place. It comes before `state` to stay behind it.
  pad: () =>
    view(
      { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true },
      box(
        { var: 'boxLeft', left: 0, top: 0, width: 560, height: 200 },
        image({ var: 'btnBack', runtime: ImageRunTime, skin: main('back'), x: 119, y: 118, width: 150, height: 156 }),
        box(
          { x: 218, y: 52, width: 338, height: 128 },
          image({ ...stretched('badge', 'white'), left: 0, right: 0, top: 0, bottom: 0 }),
          box(
            { var: 'heartBox', x: 28, y: 18 },
            ...[0, 1, 2].map((i) => image({ skin: main('heart_light'), x: i * 96, width: 90, height: 84 })),
          ),
        ),
      ),
      box(
        { var: 'boxRight', right: 0, top: 0, width: 790, height: 200 },
        count('boxScore', 'lightStar', ['score', '0'], 0, 260),
        count('boxTime', 'clock', ['countDown', '00:00'], 276, 294),
        image({ var: 'btnSound', runtime: ImageRunTime, skin: main('sound'), x: 671, y: 118, width: 150, height: 156 }),
      ),
      image(
        { var: 'stateBox', runtime: win_runTime, centerX: 0, centerY: 0, width: 900, height: 620, visible: false },
        image({
          var: 'light',
          skin: main('glow'),
          x: 450,
          y: 310,
          width: 900,
          height: 900,
          anchorX: 0.5,
          anchorY: 0.5,
        }),
        image({ var: 'state', skin: main('win'), width: 900, height: 620 }),
      ),
    ),
})
