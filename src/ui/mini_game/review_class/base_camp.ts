/*
 * Builds the page around a board: a scrolling list of units, two tabs on its upper edge, and a
 * hidden notice with a retry button for when there is nothing to list. One function serves all
 * stages, since v picks between two values and u sizes a length to the stage. The list's rows come
 * from unit, which receives the same v and a width worked out from the board's, so page and rows
 * change size together.
 */
import { gridOf, stretched } from '../../../component/look/controls'
import { sized, stageOf } from '../../../component/look/page'
import { again, pressable } from '../../../component/look/pressable'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout, type Pick } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'

/**
 * Takes the bare name and adds the ending, so a name picked by v, as for the background, can be
 * passed straight in.
 */
const art = (name: string) => `game_res/review_class/base_camp/${name}.png`

/**
 * The place may hold x or right, so a button can keep to either edge: btnClose is tied to the left
 * one, btnHelp to the right.
 */
const round = <const N extends string>(
  name: N,
  skin: string,
  place: { x?: number; right?: number; y: number },
  size: number,
) => image({ var: name, runtime: ImageRunTime, skin: art(skin), ...place, width: size, height: size })

/** The camp where units of the course are reviewed. */
export const base_camp = layout((v) => {
  // The factor must match the one in unit, or the rows would no longer fit the list around them.
  const u = sized(v, 0.72)
  // Kept by itself because two things depend on it: the board, and the row width, which is this
  // less u(100) for the list's two margins of u(50).
  const width = v(1400, 1640)
  // A step of 320 with tabs 300 wide leaves 20 between them: place 0 gives x u(150), place 1 gives
  // u(470).
  const tab = <const N extends string>(name: N, place: number, text: string, isSelected: boolean) => {
    // Shared by the tab and both its faces, so that they cover each other exactly.
    const size = { width: u(300), height: u(120) }
    // Each tab gets two faces with the same words in the same place, so the text does not shift
    // when one gives way to the other.
    const face = (of: string, colour: 'orange' | 'white') =>
      image(
        { name: of, ...stretched('button', colour), ...size },
        label({ text, ...wordsOn(colour, u(50)), centerX: 0, centerY: u(-5) }),
      )
    // The faces are told apart by name, 'fg' and 'bg', not by colour. Only selAll starts selected,
    // in keeping with the selCount of 1 on the box around the tabs.
    return view(
      { var: name, runtime: SelectableObj, isChange: false, isSelected, ...size, x: u(150 + place * 320), y: u(60) },
      face('fg', 'white'),
      face('bg', 'orange'),
    )
  }
  // unit is a const declared further down, so this function must not run until the module has
  // finished loading. The tabs and the red mark come after the list and so lie above it; the mark
  // has its mouse switched off and takes no taps.
  return view(
    stageOf(v),
    image({ skin: art(v('bgpc', 'bg')), centerX: 0, bottom: 0, width: v(1920, 2048), height: v(1000, 1536) }),
    box(
      { var: 'boxRe', centerX: 0, top: v(150, 250), bottom: v(20, 60), width },
      image({ skin: art('board'), sizeGrid: gridOf('board'), left: 0, right: 0, top: 0, bottom: 0 }),
      list(
        {
          var: 'mListDetail',
          left: u(50),
          right: u(50),
          top: u(80),
          // Above the board's round corners, which are as large on all stages.
          bottom: 60,
          repeatX: 1,
          spaceY: u(16),
          vScrollBarSkin: '',
          elasticEnabled: true,
        },
        unit(v, width - u(100)),
      ),
      image(
        {
          var: 'imgListMask',
          skin: art('img_9'),
          centerX: 0,
          centerY: u(-90),
          width: u(320),
          height: u(320),
          visible: false,
        },
        label({
          var: 'labNone',
          text: '上完课以后，复习课会在这里等你',
          font: FONT,
          fontSize: u(52),
          color: INK,
          centerX: 0,
          y: u(340),
        }),
        again('btnRetry', { centerX: 0, y: u(490), width: u(400), height: u(130) }),
      ),
      view(
        { var: 'boxSel', runtime: SelectBox, selCount: 1, x: u(60), y: u(-60), width: u(640), height: u(120) },
        tab('selAll', 0, '全部', true),
        tab('selWait', 1, '待复习', false),
      ),
      image(
        {
          var: 'imgRedShow',
          skin: art('red'),
          x: u(650),
          y: u(-70),
          width: u(64),
          height: u(64),
          visible: false,
          mouseEnabled: false,
        },
        label({ var: 'labRed', ...wordsOn('red', u(39)), width: u(64), y: u(6), align: 'center' }),
      ),
    ),
    image(
      { ...stretched('button', 'green'), centerX: 0, y: u(30), width: u(620), height: u(136) },
      label({ var: 'labFuxiType', text: '复习课', ...wordsOn('green', u(68)), centerX: 0, centerY: u(-6) }),
    ),
    round('btnClose', 'back', { x: u(110), y: u(100) }, u(140)),
    round('btnHelp', 'video', { right: u(40), y: u(100) }, u(140)),
    image(
      {
        var: 'btnHjb',
        runtime: ImageRunTime,
        ...stretched('button', 'blue'),
        right: u(200),
        y: u(100),
        width: u(300),
        height: u(130),
      },
      label({ text: '寒假班', ...wordsOn('blue', u(56)), centerX: 0, centerY: u(-5) }),
    ),
  )
})

/** A unit with its stars, and what can be done with it. */
const unit = (v: Pick, width: number) => {
  // Takes v again, since the u of the page is not in reach here.
  const u = sized(v, 0.72)
  // Both the row and its white ground use this, and half of it sets the buttons' y, so a new
  // height keeps them in the middle.
  const height = u(230)
  // Both buttons share this place and neither starts hidden, so code that fills a row must leave
  // just the fitting one visible.
  const button = { x: width - u(230), y: height / 2, width: u(380), height: u(140), fontSize: u(54) }
  // With mouseThrough false the row takes touches over its whole area, gaps included. Its pictures
  // and labels carry a name instead of a var because the row is repeated for each unit. The hidden
  // imgyfx sits across the picture's upper right corner: it runs from 270 to 366 while the picture
  // ends at 344, and the text starts clear of both at 390.
  return box(
    { width, height, mouseThrough: false },
    image({ ...stretched('row', 'white'), width, height }),
    image({ name: 'imgDetail', x: u(30), y: u(25), width: u(314), height: u(180) }),
    image({ name: 'imgyfx', skin: art('done'), x: u(270), y: u(6), width: u(96), height: u(96), visible: false }),
    label({ name: 'labName', font: FONT, fontSize: u(54), color: INK, x: u(390), y: u(50) }),
    image({ skin: art('star'), x: u(390), y: u(130), width: u(64), height: u(64) }),
    label({ name: 'labStar', font: FONT, fontSize: u(48), color: INK, x: u(466), y: u(134) }),
    pressable('btnReviewOrthe', '前往复习', { colour: 'orange', label: 'labOr', ...button }),
    pressable('btnAgain', '再次复习', { colour: 'white', ...button }),
  )
}
