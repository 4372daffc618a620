/*
 * Builds the window that explains stars and coins. At the left stands a SelectBox with two tabs,
 * of which the coin tab alone starts visible. To its right a list of titled rows and a panel with
 * one rule picture take up the same rectangle; the list starts hidden and empty, while the panel
 * starts visible. The callback reads `stage.height`, so the heights of the board and its content
 * are settled when the layout runs.
 */
import { gridOf } from '../../../component/look/controls'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout } from '../../../core/layout/layout'
import { image, label, list, panel, view } from '../../../core/layout/makers'
import { stage } from '../../../engine/stage'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { COIN, main, STAR, shared } from './parts'
import { mallWindow } from './window'

/**
 * The area right of the tabs, shared by the list and the picture panel. It ends at 320 + 1490 =
 * 1810, which leaves 67 of the board's 1877.
 */
const CONTENT = { x: 320, y: 176, width: 1490 }
/**
 * Height of a closed row. `lab_content` starts 26 below it, at 174, so the hidden text lies
 * outside the row's own height.
 */
const ROW = { width: CONTENT.width, height: 148 }
const TAB = { width: 250, height: 352 }

/** A tab at the window's edge; its words stand below each other, beside what they are about. */
const tab = <const N extends string>(name: N, place: number, skin: string, text: string, visible: boolean) => {
  // A function, so that both states get nodes of their own. Their places are equal, so picture and
  // words don't shift when the state changes. The width of 58 holds one character of size 48,
  // which makes the text run downwards.
  const carried = (colour: 'blue' | 'orange') =>
    [
      image({ skin: main('img_56'), x: 34, centerY: -6, width: 104, height: 104 }),
      image({ skin, x: 46, centerY: -6, width: 80, height: 80 }),
      label({
        text,
        ...wordsOn(colour, 48),
        width: 58,
        wordWrap: true,
        leading: 2,
        align: 'center',
        x: 147,
        centerY: -6,
      }),
    ] as const
  // The step of 362 is the tab's height of 352 and a gap of 10. The orange state comes second and
  // has the same size, so it covers the blue one while it is shown.
  return view(
    { var: name, runtime: SelectableObj, isChange: false, ...TAB, x: 150, y: 176 + place * 362, visible },
    image({ skin: shared('img_34'), sizeGrid: gridOf('button'), ...TAB }, ...carried('blue')),
    image({ name: 'bg', skin: shared('img_33'), sizeGrid: gridOf('button'), ...TAB }, ...carried('orange')),
  )
}

/** The rules of stars and coins. */
export const convert_rule = layout((v) => {
  // Phones are low, and show a lower board larger. Tablets have room for the whole one.
  const board = { width: 1877, height: v(1155, 1155, Math.max(940, Math.min(stage.height, 1155))) }
  // Takes off the part above the content and 66 below it: a board of 1155 leaves 913, the lowest
  // one of 940 leaves 698.
  const content = { ...CONTENT, height: board.height - CONTENT.y - 66 }
  return mallWindow(
    v,
    { ...board, skin: 'img_22', close: 'btn_close' },
    label({ text: '商城规则', font: FONT, fontSize: 70, color: INK, centerX: 0, y: 62 }),
    view(
      { var: 'selBox', runtime: SelectBox, selCount: 1, y: 164, x: 16, width: 290, height: 720 },
      tab('selObjStar', 0, STAR, '星星规则', false),
      tab('selQlbType', 1, COIN, '青栗币规则', true),
    ),
    list(
      {
        var: 'rulelist',
        ...content,
        repeatX: 1,
        spaceY: 20,
        vScrollBarSkin: '',
        elasticEnabled: true,
        visible: false,
        array: [],
      },
      view(
        ROW,
        image({ skin: shared('img_36'), sizeGrid: gridOf('row'), ...ROW }),
        label({
          var: 'lab_title',
          text: '------',
          font: FONT,
          fontSize: 60,
          color: INK,
          x: 50,
          width: CONTENT.width - 200,
          height: ROW.height,
          valign: 'middle',
        }),
        label({
          var: 'lab_content',
          visible: false,
          font: FONT,
          fontSize: 48,
          color: INK,
          leading: 16,
          wordWrap: true,
          x: 60,
          y: ROW.height + 26,
          width: CONTENT.width - 120,
        }),
        image({
          var: 'btn_open',
          runtime: ImageRunTime,
          skin: main('img_21'),
          x: CONTENT.width - 80,
          y: ROW.height / 2,
          width: 60,
          height: 60,
          touchAreas: [{ x: -40, y: -40, width: 140, height: 140 }],
        }),
      ),
    ),
    panel({ var: 'panRuleImg', direction: 'y', ...content }, image({ var: 'imgRule', width: CONTENT.width })),
  )
})
