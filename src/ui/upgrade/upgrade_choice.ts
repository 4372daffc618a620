/*
 * Lays out a panel with three cards of one size side by side, and below them two buttons to cancel
 * or confirm. A card is built in layers: a white ground, a green one, the picture, a caption and a
 * check mark. The green ground and the mark have their own names on each card, so a choice can be
 * shown by switching that pair. Nothing starts hidden here.
 */
import { stretched } from '../../component/look/controls'
import { cross } from '../../component/look/note'
import { stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { art, feast } from './parts'

/**
 * Three cards with gaps of 50 fill the panel evenly: 110 to 550, 600 to 1040 and 1090 to 1530,
 * which leaves 110 of 1640 on the right. A new width needs new `x` values.
 */
const CARD = { width: 440, height: 560 }
const words = { font: FONT, color: INK }

const caption = (text: string) => label({ text, ...words, fontSize: 48, centerX: 0, bottom: 34 })
/**
 * One value placed in all three cards, so it has no `var`; a name here would occur three times.
 */
const ground = image({ ...stretched('row', 'white'), ...CARD })
const chosen = { ...stretched('row', 'green'), ...CARD }
/**
 * Sticks out of the card's corner: 336 + 120 is 16 past its width of 440, and -26 lies above its
 * top.
 */
const check = { skin: art('choice'), x: 336, y: -26, width: 120, height: 120 }

/** What comes onto the card: the letter always does, photo and trophy as the child likes. */
export const upgrade_choice = layout((v) => {
  const scale = v(0.78, 1)
  return view(
    stageOf(v),
    image(feast),
    box(
      {
        runtime: FitBox,
        width: 1640,
        height: 1060,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        centerY: v(0, -20),
        scaleX: scale,
        scaleY: scale,
        mouseThrough: false,
      },
      image({ skin: art('box_g'), width: 1640, height: 1060 }),
      label({ text: '选一选，卡片上放什么？', ...words, fontSize: 60, centerX: 0, y: 168 }),
      box(
        { x: 110, y: 276, ...CARD },
        ground,
        image({ var: 'choice_letterbg', ...chosen }),
        image({ var: 'img_letter', x: 80, y: 38, width: 280, height: 386 }),
        caption('手写信'),
        image({ var: 'choice_letter', ...check }),
      ),
      box(
        { var: 'box_photo', x: 600, y: 276, ...CARD },
        ground,
        image({ var: 'choice_photobg', ...chosen }),
        image({ var: 'img_photo', x: 40, y: 96, width: 360, height: 270 }),
        caption('照片'),
        image({ var: 'choice_photo', ...check }),
      ),
      box(
        { var: 'box_trophy', x: 1090, y: 276, ...CARD },
        ground,
        image({ var: 'choice_trophybg', ...chosen }),
        image({ var: 'img_trophy', x: 48, y: 92, width: 344, height: 276 }),
        caption('奖杯'),
        image({ var: 'choice_trophy', ...check }),
      ),
      pressable('btn_cancel', '取消', { colour: 'white', x: 560, y: 940, width: 380, height: 140 }),
      pressable('btn_confirm', '确定', { colour: 'orange', x: 1060, y: 934, width: 500, height: 160 }),
      cross('btn_close', 1580, 150),
    ),
  )
})
