/*
 * Lays out the result of a review on a yellow board: stars at the top, then a line of rich text,
 * the time, a grid of results per subject and two buttons. The picker v gives the value for wide
 * screens first and the one for pads second, and most places are counted from the board's width or
 * its middle. The icon, the line, the star and the grid start hidden, and the texts for stars and
 * time start empty, so whoever opens the screen has to fill and show what applies.
 */
import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, HIGH, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, richText, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'

/**
 * first_end writes the path of star.png in this folder in full, so moving the folder means
 * changing it there too.
 */
const art = (name: string) => `common_module/explore/${name}.png`

/** How a review went. */
export const explore_mian = layout((v) => {
  const u = sized(v, HIGH)
  /** Wide screens have room for larger answers. */
  const width = v(2060, 1400)
  // The top row is built around this middle, 1030 on wide screens and 700 on pads. The icon ends
  // 60 before it, the line stands on it, the star begins 60 after it and the count follows at 235.
  const middle = width / 2
  // Seven cells fill the list exactly. The 240 is 80 on either side of listBox and 40 on either
  // side of the list within it, so a wide screen gets (2060 - 240) / 7 = 260 for a cell and a pad
  // about 166. A gap between columns would have to be taken off here first.
  const cell = (width - 240) / 7
  /** There its number stands beside its mark, and below it on pads. */
  const mark = v({ x: 118, y: 8, size: 124 }, { x: (cell - 84) / 2, y: 0, size: 84 })
  // The list is 292 high, which holds two rows of 140 with their gap of 10.
  return view(
    stageOf(v),
    image(veil),
    box(
      { var: 'mBox', runtime: FitBox, centerX: 0, centerY: v(60, 40), width: u(width), height: u(1080) },
      image({ ...stretched('board', 'yellow'), ...FULL }),
      image({ skin: art('cheering'), centerX: 0, y: u(-214), width: u(700), height: u(240) }),
      image({
        var: 'img_icon',
        anchorX: 0.5,
        x: u(middle - 180),
        y: u(40),
        width: u(240),
        height: u(240),
        visible: false,
      }),
      image({ var: 'img_line', skin: art('line'), x: u(middle), y: u(66), width: 4, height: u(190), visible: false }),
      image({
        var: 'img_star',
        skin: art('star'),
        x: u(middle + 60),
        y: u(82),
        width: u(160),
        height: u(160),
        visible: false,
      }),
      label({
        var: 'lab_star',
        text: '',
        font: 'Fredoka',
        fontSize: u(120),
        color: '#EF713A',
        x: u(middle + 235),
        y: u(90),
      }),
      richText({ var: 'htmlText', align: 'center', centerX: 0, y: u(v(292, 306)), width: 1200, height: 70 }),
      image({ var: 'img_time', skin: art('clock'), x: u(middle - 160), y: u(398), width: u(76), height: u(76) }),
      label({
        var: 'lab_time',
        text: '',
        font: FONT,
        fontSize: u(v(66, 50)),
        color: SOFT,
        x: u(middle - 66),
        y: u(v(396, 408)),
      }),
      box(
        { var: 'listBox', centerX: 0, y: u(494), width: u(width - 160), height: u(340), visible: false },
        image({ var: 'listBg', ...stretched('row', 'white'), x: 0, y: 0, width: u(width - 160), height: u(340) }),
        list(
          {
            var: 'mList',
            x: u(40),
            y: u(24),
            width: u(width - 240),
            height: u(292),
            repeatX: 7,
            spaceY: u(10),
            vScrollBarSkin: '',
          },
          box(
            { width: u(cell), height: u(140) },
            label({
              var: 'subject_text',
              font: 'Fredoka',
              fontSize: u(v(72, 40)),
              color: INK,
              align: v('right', 'center'),
              valign: 'middle',
              y: u(v(0, 88)),
              width: u(v(112, cell)),
              height: u(v(140, 50)),
            }),
            image({ var: 'subject_icon', x: u(mark.x), y: u(mark.y), width: u(mark.size), height: u(mark.size) }),
          ),
        ),
      ),
      pressable('btn_review', '再次复习', {
        colour: 'white',
        x: u(middle - 290),
        y: u(940),
        width: u(460),
        height: u(170),
      }),
      pressable('btn_evaluation', '去探索', {
        colour: 'orange',
        x: u(middle + 260),
        y: u(940),
        width: u(500),
        height: u(180),
      }),
      cross('btn_close', u(width - 20), u(20), u(130)),
    ),
  )
})
