/*
 * Lays out a bar of five options, of which one can be chosen at a time. A place is both the index
 * into the words and the position in the bar, and the first option starts as the chosen one.
 */
import { gridOf } from '../../component/look/controls'
import { FULL, stageOf } from '../../component/look/page'
import { wordsOn } from '../../component/look/words'
import { SelectableObj } from '../../component/script/SelectableObj'
import { SelectBox } from '../../component/script/SelectBox'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { art } from './parts'

/** The options in their order, and how wide each is: beside all five there is room for the arrows. */
export const OPTIONS = ['青栗益智', '运算专题', '数独专题', '素质进阶', '活动课程'] as const
export const WIDTH = { wide: 270, pad: 376 }

/** A bar of categories at the foot of a list. */
export const screen_type = layout((v) => {
  const [width, height] = [v(WIDTH.wide, WIDTH.pad), v(96, 130, 110)]
  // Positions are centres: on wide screens place 0 stands at 135 and is 254 wide, from 8 to 262,
  // which leaves 16 between neighbours. Without a name no `var` is set.
  const option = <const N extends string = never>(place: number, name?: N) =>
    box(
      {
        ...(name && { var: name }),
        runtime: SelectableObj,
        isChange: false,
        isSelected: place === 0,
        x: width * (place + 0.5),
        y: height / 2,
        width: width - 16,
        height,
      },
      image({ skin: art('img_5'), sizeGrid: gridOf('button'), ...FULL }),
      image({ name: 'bg', skin: art('img_4'), sizeGrid: gridOf('button'), visible: false, ...FULL }),
      label({ text: OPTIONS[place], ...wordsOn('blue', v(36, 46, 44)), centerX: 0, centerY: -2 }),
    )
  // The view and the bar let the mouse through, so that presses beside the options reach what lies
  // below. A sixth option needs a call here and a wider bar than `width * 5`.
  return view(
    { ...stageOf(v), mouseThrough: true },
    box(
      {
        var: 'selBox',
        runtime: SelectBox,
        selCount: 1,
        mouseThrough: true,
        centerX: 0,
        bottom: v(22, 197, 12),
        width: width * 5,
        height,
      },
      option(0),
      option(1),
      option(2),
      option(3, 'selectYoungJoin'),
      option(4, 'selectActivtiy'),
    ),
  )
})
