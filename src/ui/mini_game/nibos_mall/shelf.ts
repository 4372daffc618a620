/*
 * Builds one card of the mall's shelf, with lengths derived from the card's width. The parts are
 * known by `name`, and two labels share `labNibosPrice`: one lies on the card beside the coin, the
 * other inside `starBox`, so a search by name has to start from the right parent. `starBox` begins
 * hidden over the place of the coin's price.
 */
import { gridOf } from '../../../component/look/controls'
import { FONT, outlines, SOFT } from '../../../component/look/words'
import { box, image, label, rect, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { COIN, card, corners, main, STAR, shared, words } from './parts'

/**
 * Width and height are those before `scale`: a card of 387 at 0.8 is still laid out at 387 and
 * shown about 310 wide.
 */
interface Size {
  width: number
  height: number
  scale?: number
}

const MIDDLE = { align: 'center', valign: 'middle' } as const

/**
 * The rim grows with the letters: size 52 gets a stroke of 9, size 30 one of 5.
 */
const price = (size: number) =>
  ({
    font: FONT,
    fontSize: size,
    color: '#FFFFFF',
    stroke: Math.round(size * 0.17),
    strokeColor: outlines.green,
  }) as const

/** A thing on the shelf: its picture, its name, and a button with what it costs or why it can't be had. */
export const thing = ({ width, height, scale = 1 }: Size) => {
  // The numbers below are meant for a card 387 wide. Heights follow the width too, so a taller
  // card gets more room between picture and button, not larger parts.
  const k = width / 387
  const u = (size: number) => Math.round(size * k)
  // Its size comes with its row, and is the same on every card.
  const picture = { x: (width - 340) / 2, y: u(132) - 110, width: 340, height: 220 }
  const button = { width: u(344), height: u(124) }
  // Top of the button, which leaves 6 beneath it. At 387 by 500 this is 500 - 124 - 6 = 370; the
  // picture ends at 242, and the name, 60 high, is centred in the 128 between them, at y 276.
  const below = height - button.height - 6
  // Later children lie on top: `imgLine` has to follow `labYuan`, as it runs through the middle of
  // that price.
  return view(
    { width, height, scaleX: scale, scaleY: scale },
    card({ width, height }),
    image({ name: 'imgSpriteRedBg', x: (width - u(220)) / 2, y: u(22), width: u(220), height: u(220) }),
    image({ name: 'imgGoodsSkin', runtime: ImageRunTime, x: width / 2, y: u(132) }),
    image({
      name: 'btnGray',
      runtime: ImageRunTime,
      skin: shared('img_13'),
      sizeGrid: gridOf('button'),
      x: width / 2,
      y: below + button.height / 2,
      ...button,
    }),
    image({
      name: 'imgNibosCoin',
      mouseEnabled: false,
      skin: COIN,
      x: u(48),
      y: below + u(25),
      width: u(62),
      height: u(62),
    }),
    label({ name: 'labYuan', ...price(u(30)), x: u(228), y: below + u(40), width: u(110), align: 'center' }),
    image({ name: 'imgLine', skin: shared('img_2'), x: u(238), y: below + u(53), width: u(90), height: 5 }),
    image(
      { name: 'imgMaskGray', skin: shared('img_mask2'), sizeGrid: '20,20,20,20', ...picture },
      image({ name: 'imgEmpty', skin: main('img_1'), centerX: 0, centerY: 0, width: u(190), height: u(190) }),
    ),
    image({ name: 'imgWriteMask', ...corners('card'), visible: false, ...picture }),
    label({
      name: 'labNibosPrice',
      ...price(u(52)),
      x: u(112),
      y: below + u(27),
      width: u(120),
      height: u(52),
      ...MIDDLE,
    }),
    label(
      {
        name: 'labProductName',
        ...words({ width: width - 20, height: u(60) }, u(38)),
        wordWrap: true,
        leading: 0,
        x: 10,
        y: picture.y + picture.height + (below - picture.y - picture.height - u(60)) / 2,
      },
      // The middle of the card, where small children tap.
      rect({ renderType: 'hit', y: -u(80), width: width - 20, height: u(150) }),
    ),
    label({
      name: 'labGoogsStatus',
      text: '当前商品已抢完',
      ...words({ width: button.width, height: u(100) }, u(34)),
      color: SOFT,
      x: (width - button.width) / 2,
      y: below + u(5),
    }),
    box(
      { name: 'starBox', visible: false, mouseEnabled: false, centerX: 0, y: below, width: u(220), height: u(110) },
      image({ skin: STAR, x: u(28), y: u(24), width: u(62), height: u(62) }),
      label({ name: 'labNibosPrice', ...price(u(52)), x: u(96), y: u(27), width: u(110), height: u(52), ...MIDDLE }),
    ),
  )
}
