/*
 * Builds one card with a title, a picture, a description and buttons, drawn at one fixed size and
 * scaled down as a whole for wide screens. It holds two picture sizes on the same spot, and one
 * long button in the same row as two short ones. None of these is hidden here, so the code that
 * fills a card chooses among them.
 */
import { stretched } from '../../component/look/controls'
import { FULL } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { art } from './parts'

/**
 * The size in which the inside is drawn; positions within the card are in these units on both
 * kinds of screen.
 */
const WIDTH = 550
const HEIGHT = 650

/** A lesson, a camp or an evaluation. Wide screens show it smaller as a whole. */
export const card = layout((v) => {
  // About 0.709 on wide screens, which turns 550 by 650 into 390 by about 461.
  const scale = v(390 / WIDTH, 1)
  const line = { x: 50, width: WIDTH - 100, font: FONT, align: 'center', valign: 'middle' } as const
  // The outer view has the size after scaling, as a scale on the inner box does not change the
  // room its parent takes.
  return view(
    { width: v(390, WIDTH), height: v(460, HEIGHT) },
    box(
      { width: WIDTH, height: HEIGHT, scaleX: scale, scaleY: scale, mouseThrough: true },
      image({ var: 'img_bg', ...stretched('board', 'white'), ...FULL, mouseThrough: false }),
      label({ var: 'lab_title', ...line, y: 54, height: 60, fontSize: 42, color: INK }),
      framed('img_big', 450, 250, image({ var: 'check_status', right: -14, top: -18, width: 150, height: 66 })),
      framed('img_small', 280, 280),
      label({ var: 'lab_desc', ...line, y: 406, height: 98, fontSize: 37, color: SOFT, wordWrap: true, leading: 4 }),
      pressable('img_btn_long', '', { ...BUTTON, x: WIDTH / 2, width: 340, label: 'lab_btn_long' }),
      pressable('img_btn_short_1', '', { ...BUTTON, x: 160, width: 226, label: 'lab_btn_short_1' }),
      pressable('img_btn_short_2', '', { ...BUTTON, x: 390, width: 226, label: 'lab_btn_short_2' }),
    ),
  )
})

/**
 * Read inside the callback above, as `framed` is. That works as long as `layout` doesn't run the
 * callback while this module is still loading; a `const` read before its line throws.
 */
const BUTTON = { y: 566, height: 120, fontSize: 42 }

/** A picture with round corners; `badge` lies over it. */
const framed = <const N extends string, const B extends Parameters<typeof image>[1][]>(
  name: N,
  width: number,
  height: number,
  ...badge: B
) =>
  image(
    { var: name, skin: art('img_course'), x: (WIDTH - width) / 2, y: 275 - height / 2, width, height },
    image({ skin: art('bg_3'), sizeGrid: '45,51,48,56', left: -5, right: -5, top: -5, bottom: -5 }),
    ...badge,
  )
