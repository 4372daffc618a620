/*
 * Shows what pictures, masks, shapes, buttons and clips can do, as three shelves of samples with a
 * caption each. Samples that need more than one expression are made first and then put on their
 * shelf. Apart from the clip, which listens for taps, the samples are only set up and left to the
 * engine.
 */
import { Button } from '../../../src/engine/nodes/button'
import { Clip } from '../../../src/engine/nodes/clip'
import { FontClip } from '../../../src/engine/nodes/font_clip'
import { Image } from '../../../src/engine/nodes/image'
import { Circle, Drawing, Pie } from '../../../src/engine/nodes/shapes'
import { make, room, shelf } from './exhibit'

const star = 'pages/home/icon_star.png'
const sky = 'pages/home/bg_sky.png'

/**
 * Some samples depend on their numbers. The mirrored picture is flipped about its own x, so x 100
 * brings its 100 px back to 0–100. With both anchors at 0.5, x and y place the middle of the
 * turned star. The slim plate is 60 wide though its side borders take 56 + 56 = 112, which shows
 * the case where they don't fit.
 */
export function show() {
  const ring = new Drawing()
  // Centre 80 and radius 80 span 0 to 160, just the size of the picture that this masks.
  ring.drawPie(80, 80, 80, -90, 180, { fillColor: '#27C46B' })
  // Has the same settings as the disabled button below, so that being disabled is the only
  // difference between them.
  const press = make(Button, { skin: 'sheet/btn_orange.png', width: 200, height: 90, label: '按一下', labelSize: 36 })
  const frames = make(Clip, { skin: 'sheet/digits.png', clipX: 10, index: 3 })
  // Has to wrap at the number in `clipX`: after 9 comes (9 + 1) % 10 = 0.
  frames.on('click', frames, () => (frames.index = (frames.index + 1) % 10))
  return room(
    shelf(0, [
      ['a picture at its natural size', make(Image, { skin: star })],
      ['given 160 × 80', make(Image, { skin: star, width: 160, height: 80 })],
      [
        'turned 45° about its middle',
        make(Image, { skin: star, x: 80, y: 80, anchorX: 0.5, anchorY: 0.5, rotation: 45 }),
      ],
      ['mirrored', make(Image, { skin: 'sheet/monkey.png', width: 100, height: 100, scaleX: -1, x: 100 })],
      ['grey', make(Image, { skin: star, gray: true })],
      ['glowing', make(Image, { skin: star, glow: { color: '#FF9A3C', blur: 20 } })],
      [
        'nine-slice, 200 × 90',
        make(Image, { skin: 'sheet/plate.png', sizeGrid: '56,56,56,56', width: 200, height: 90 }),
      ],
      [
        'nine-slice, 60 × 160',
        make(Image, { skin: 'sheet/plate.png', sizeGrid: '56,56,56,56', width: 60, height: 160 }),
      ],
    ]),
    shelf(270, [
      [
        'masked by a circle',
        make(Image, {
          skin: sky,
          width: 160,
          height: 160,
          mask: make(Circle, { x: 80, y: 80, radius: 80, fillColor: '#000' }),
        }),
      ],
      [
        'masked by a picture',
        make(Image, { skin: sky, width: 160, height: 160, mask: make(Image, { skin: star, width: 160, height: 160 }) }),
      ],
      [
        'masked by a nine-slice',
        make(Image, {
          skin: sky,
          width: 200,
          height: 120,
          mask: make(Image, { skin: 'sheet/plate.png', sizeGrid: '56,56,56,56', width: 200, height: 120 }),
        }),
      ],
      [
        'a sector from 0 to 250',
        make(Pie, { x: 80, y: 80, radius: 80, startAngle: 0, endAngle: 250, fillColor: '#5BB8FF' }),
      ],
      ['a ring: a sector as mask', make(Image, { skin: sky, width: 160, height: 160, mask: ring })],
      [
        'lines, polygon, circle',
        new Drawing()
          .drawLine(0, 0, 150, 40, '#EF713A', 4)
          .drawPoly([10, 60, 150, 60, 80, 150], { fillColor: '#FED836', lineColor: '#F3B21B', lineWidth: 4 })
          .drawCircle(150, 130, 25, { fillColor: '#27C46B' }),
      ],
    ]),
    shelf(540, [
      ['a button', press],
      [
        'the same, disabled',
        make(Button, {
          skin: 'sheet/btn_orange.png',
          width: 200,
          height: 90,
          label: '按一下',
          labelSize: 36,
          disabled: true,
        }),
      ],
      [
        'digits from a strip',
        make(FontClip, { skin: 'sheet/digits.png', sheet: '0123456789', value: '2048', spaceX: -10 }),
      ],
      ['a clip: a tap shows its next frame', frames],
    ]),
  )
}
