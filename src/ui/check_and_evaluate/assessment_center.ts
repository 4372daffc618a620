/*
 * Lays out a page with four pictures in a panel that scrolls sideways, three small links between
 * them, and a chooser that covers the page when shown. `kind` and `link` look up their positions
 * by place, in the table for wide screens or the one for pads that `v` picks. The pictures start
 * hidden and without a skin, so the code behind the page has to give them one and show them. The
 * chooser is the last child and therefore lies over everything else.
 */
import { stretched } from '../../component/look/controls'
import { back, FULL, heading, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, panel, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { art } from './parts'

/** Where the kinds hang: on a wave, and up and down on the high page of a pad. The fourth lies beyond the edge. */
const KINDS = {
  wide: [
    [311, 198],
    [870, 235],
    [1422, 193],
    [1986, 238],
  ],
  pad: [
    [300, 210],
    [690, 650],
    [1080, 210],
    [1470, 650],
  ],
} as const
/** What joins them, with its angle. */
const LINKS = {
  wide: [
    [568, 222, 0],
    [1148, 222, -8],
    [1705, 222, 0],
  ],
  pad: [
    [495, 430, 45],
    [885, 430, -45],
    [1275, 430, 45],
  ],
} as const

/** Where a child finds out what it can do: a picture for each kind of evaluation. */
export const assessment_center = layout((v) => {
  const u = sized(v)
  const size = { width: 500, height: 400 }
  const kind = <const N extends string>(name: N, place: number) => {
    const [x, y] = v(KINDS.wide, KINDS.pad)[place]
    return image({ var: name, runtime: ImageRunTime, x, y, ...size, visible: false })
  }
  // A link turns about its middle, so its anchors are 0.5 and its position is its centre. The
  // numbers of the kinds fit together as centres, too: on wide screens the first ends at 311 + 250
  // = 561, the second begins at 870 - 250 = 620, and the link between them stands at 568.
  const link = <const N extends string>(name: N, place: number) => {
    const [x, y, rotation] = v(LINKS.wide, LINKS.pad)[place]
    return image({ var: name, skin: art('xz727'), x, y, anchorX: 0.5, anchorY: 0.5, width: 110, height: 50, rotation })
  }
  // An option has no `var` of its own: `bg` and `text` are names that repeat in each one, so they
  // have to be looked up inside their option.
  const option = (text: string, y: number) =>
    box(
      { x: u(60), y: u(y), width: u(780), height: u(140), mouseEnabled: true },
      image({ ...stretched('row', 'white'), ...FULL }),
      image({ name: 'bg', ...stretched('button', 'green'), ...FULL }),
      label({ name: 'text', text, font: FONT, fontSize: u(52), centerX: 0, centerY: 0 }),
    )
  // The room in rows must hold the kinds and their offset of 14: 460 + 14 = 474 of 480 on wide
  // screens, 850 + 14 = 864 of 870 on a pad. The links come before the kinds, so that a picture
  // covers the end of a link and not the other way round.
  return view(
    stageOf(v),
    box(
      { runtime: FitBox, room: { above: v(140, 190), below: v(60, 90), rows: v(480, 870), columns: v(1450, 1400) } },
      panel(
        { var: 'panel', ...FULL, hScrollBarSkin: '' },
        box(
          { var: 'boxType', width: v(2280, 1980), height: v(460, 850), y: 14 },
          link('imgCircle1', 0),
          link('imgCircle2', 1),
          link('imgCircle3', 2),
          kind('imgAss1', 0),
          kind('imgAss2', 1),
          kind('imgAss3', 2),
          kind('imgAss4', 3),
        ),
      ),
    ),
    back(v),
    heading(v, '我的自评'),
    // In the heading's row it hides no kind, wherever they are scrolled.
    pressable('_btnLead', '自评引导', {
      colour: 'blue',
      x: v(1720, 374),
      y: u(110),
      width: v(290, 300),
      height: u(140),
    }),
    pressable('_btnSelect', '数学思维', {
      colour: 'white',
      x: v(1700, 1810),
      y: u(110),
      width: u(380),
      height: u(140),
      visible: v(false, true),
      label: '_lableSelect',
    }),
    box(
      { var: '_centerScreen', visible: false, ...FULL },
      image({ var: '_btnBlackMeng', skin: 'pages/main_ui/assets/img_mask.png', sizeGrid: '17,16,18,16', ...FULL }),
      box(
        { var: 'boxRows', centerX: 0, centerY: 0, width: u(900), height: u(760) },
        image({ ...stretched('board', 'white'), ...FULL }),
        label({ text: '请点击选择类别', font: FONT, fontSize: u(56), color: INK, centerX: 0, y: u(70) }),
        option('数学思维', 190),
        option('数独专题', 360),
        option('计算专题', 530),
      ),
    ),
  )
})
