/*
 * Fills one node with two columns: on the left a star for each export of the easing module, moving
 * between x 220 and 820, and on the right four stars to drag under different limits. The rows come
 * from the exports themselves, so a new easing gets its row unasked, and whatever that module
 * exports has to be an easing.
 */
import * as eases from '../../../src/engine/ease'
import { Node } from '../../../src/engine/node'
import { Image } from '../../../src/engine/nodes/image'
import { Label } from '../../../src/engine/nodes/label'
import { stage } from '../../../src/engine/stage'
import { chain } from '../../../src/engine/tween'
import { make } from './exhibit'

/** Every easing side by side, and things to drag. */
export function show() {
  const room = new Node()
  Object.entries(eases).forEach(([name, ease], i) => {
    room.addChild(make(Label, { text: name, y: i * 76 + 14, fontSize: 28 }))
    const star = room.addChild(
      make(Image, { skin: 'pages/home/icon_star.png', x: 220, y: i * 76, width: 64, height: 64 }),
    )
    // One round is 300 + 1200 + 500 + 400 = 2400 ms; only the way out uses the easing on show.
    chain(
      star,
      [
        [{ x: 820 }, 1200, { ease, delay: 300 }],
        [{ x: 220 }, 400, { delay: 500 }],
      ],
      true,
    )
  })
  // The areas repeat the places the stars start from: row 2 at 2 × 150 + 20 = 320, row 3 at 470.
  // Moving a row means moving its area.
  const drags: [string, Parameters<typeof stage.pointer.startDrag>[1]][] = [
    ['free', {}],
    ['by its centre', { center: true }],
    ['within 550 × 0', { area: { x: 1000, y: 320, width: 550, height: 0 } }],
    ['elastic, with inertia', { area: { x: 1000, y: 470, width: 500, height: 150 }, inertia: true, elastic: 30 }],
  ]
  drags.forEach(([words, options], i) => {
    room.addChild(make(Label, { text: words, x: 1000, y: i * 150 + 110, fontSize: 24, color: '#80888D' }))
    const star = room.addChild(
      make(Image, { skin: 'pages/home/icon_star.png', x: 1000, y: i * 150 + 20, cursor: 'pointer' }),
    )
    star.on('press', star, () => stage.pointer.startDrag(star, options))
  })
  return room
}
