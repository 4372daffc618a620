/*
 * Lays out a window over a veiled page: a plate that juts out over the board's top, a panel to
 * swipe sideways, a strip of dots and a row of buttons below. The panel's boxPan starts just as
 * wide as the panel itself, so there is nothing to scroll until it is filled and widened. Dots and
 * buttons start hidden; the code that fills the window shows as many as it needs.
 */
import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { wordsOn } from '../../component/look/words'
import { SelectableObj } from '../../component/script/SelectableObj'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, panel, view } from '../../core/layout/makers'

const art = (name: string) => `pages/main_ui/assets/${name}.png`

/** One for each picture that there may be. */
const DOTS = [0, 1, 2, 3, 4, 5, 6, 7]

/** The dot of a picture; white while that is shown. */
const dot = (place: number) =>
  view(
    { runtime: SelectableObj, x: 25 + place * 50, y: 18, width: 50, height: 36, visible: false, mouseEnabled: false },
    image({ skin: art('dot'), x: 7, width: 36, height: 36 }),
    image({ name: 'bg', skin: art('dot_now'), x: 7, width: 36, height: 36 }),
  )

/**
 * Hidden at first, as the three calls share one row: btnLookAss1 stands in the middle, where it
 * would cover parts of both btnAss2 and btnLook2, so it is either that one or the pair. The pair
 * is 380 apart on a wide screen and each is 370 wide, which leaves 10 between them.
 */
const action = <const N extends string>(v: Pick, name: N, text: string, x: number) =>
  pressable(name, text, {
    colour: 'orange',
    x,
    y: v(650, 968),
    width: v(370, 500),
    height: v(106, 150),
    visible: false,
  })

/** What is to be known before a camp begins: a few pictures to swipe, and what can be done after reading them. */
export const cousel_panle_detail = layout((v) => {
  const [width, height] = [v(944, 1459), v(740, 1086)]
  const window = { x: v(74, 125), y: v(100, 160), width: v(795, 1208), height: v(452, 686) }
  return view(
    stageOf(v),
    image(veil),
    image(
      { ...stretched('board', 'blue'), centerX: 0, centerY: v(16, 20), width, height, mouseThrough: false },
      box(
        { centerX: 0, y: v(-44, -56), width: v(420, 560), height: v(120, 156) },
        image({ ...stretched('button', 'blue'), top: 0, bottom: 0, left: 0, right: 0 }),
        label({ text: v('课程须知', '课前须知'), ...wordsOn('blue', v(50, 66)), centerX: 0, centerY: v(-5, -6) }),
      ),
      panel(
        { var: 'pan1', direction: 'x', ...window },
        box({ var: 'boxPan', width: window.width, height: window.height }),
      ),
      box(
        { var: 'boxThree', anchorX: 0.5, x: width / 2, y: window.y + window.height + v(2, 14), width: 150, height: 36 },
        ...DOTS.map(dot),
      ),
      action(v, 'btnLookAss1', '查看更多详情', width / 2),
      action(v, 'btnAss2', '前往课前自评', width / 2 - v(190, 260)),
      action(v, 'btnLook2', '查看更多详情', width / 2 + v(190, 260)),
      cross('btnCloseThreeBox', width - v(30, 40), v(30, 40), v(100, 130)),
    ),
  )
})
