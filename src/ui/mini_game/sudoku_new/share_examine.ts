/*
 * Puts a strip of tools at the lower left of a stage-wide view that can lie over a running game.
 * The strip holds a badge button, a label that starts with skipping shown as off, a number field
 * and three buttons built from one set of measures.
 */
import { stretched } from '../../../component/look/controls'
import { pressable } from '../../../component/look/pressable'
import { INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, textInput, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'

/**
 * Shared by the three buttons, which add colour and x. They stand 220 apart, 10 more than their
 * width.
 */
const tool = { width: 210, height: 90, y: 50 } as const

/** A tester's tools over a game: another puzzle, wrong answers that count as right, the way out. */
export const share_examine = layout({
  // Both the view and the strip set mouseThrough, so touches that miss a tool can reach the game
  // below.
  pad: () =>
    view(
      { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true },
      box(
        { bottom: 20, left: 20, width: 1250, height: 100, mouseThrough: true },
        image({
          var: 'boxClick',
          runtime: ImageRunTime,
          ...stretched('badge', 'purple'),
          x: 55,
          y: 50,
          width: 110,
          height: 84,
        }),
        label({
          var: 'labYan',
          text: '跳关：关闭',
          x: 130,
          y: 30,
          fontSize: 34,
          color: INK,
          stroke: 5,
          strokeColor: '#FFFFFF',
        }),
        textInput({
          var: 'tttInput',
          type: 'number',
          prompt: '1',
          x: 340,
          y: 10,
          width: 200,
          height: 80,
          fontSize: 36,
          color: INK,
          padding: '0,30,0,30',
        }),
        pressable('but1', '换一题', { ...tool, colour: 'blue', x: 670 }),
        pressable('btnYan1', '跳关', { ...tool, colour: 'yellow', x: 890 }),
        pressable('btnExit', '退出', { ...tool, colour: 'red', x: 1110 }),
      ),
    ),
})
