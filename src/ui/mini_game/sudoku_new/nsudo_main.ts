/*
 * Lays out the page of sudoku kinds as nested cells: the page's list holds row, row holds a list
 * of four across, and that list holds entry with its stars. The cells are built once as constants
 * or by small makers, while the numbers that depend on the stage are worked out first inside the
 * layout callback. There v settles each pair of numbers, and strip, the column of the list, then
 * places the ground, the list, the pinwheels and the lanterns around it. So a change to strip
 * moves them together, but the corner buttons and the title have their own numbers.
 */
import { stretched } from '../../../component/look/controls'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, fontClip, image, label, list, view } from '../../../core/layout/makers'
import { boxRunTime, boxRunTimeStyle } from '../../../runtime/boxRunTime'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'

/**
 * Takes a bare name and adds folder and .png. The background is a jpg, so its caller swaps the
 * ending: replace changes the first "png" it finds, which works as long as neither folder nor name
 * holds those letters.
 */
const art = (name: string) => `new_sudoku/main_page/${name}.png`
/**
 * Zero on all four sides ties a node to its parent's edges, so it follows the parent's size.
 */
const full = { left: 0, right: 0, top: 0, bottom: 0 }

/** A difficulty: its picture, the stars that were won, and what lies over it while it is shut. */
const ENTRY = { width: 244, height: 268 }
/**
 * The unlit star is the parent and the lit one lies on it at the same size, so hiding the named
 * child uncovers the unlit picture. Places 0, 1 and 2 give x 26, 86 and 146, which leaves 4
 * between stars 56 wide.
 */
const star = <const N extends string>(name: N, i: number) =>
  image(
    { skin: art('star_off'), x: 26 + i * 60, y: 182, width: 56, height: 56 },
    image({ var: name, skin: art('star_on'), width: 56, height: 56 }),
  )
/**
 * The cell is 16 wider than its board, and as the list sets no spaceX, that is the gap between
 * neighbours. The order of the children matters: mask over picture and stars, lock over mask, the
 * "new" badge on top. These three start hidden.
 */
const entry = box(
  ENTRY,
  box(
    {
      var: 'button',
      final: true,
      runtime: boxRunTime,
      x: ENTRY.width / 2,
      y: ENTRY.height / 2,
      width: 228,
      height: 260,
    },
    image({ ...stretched('board', 'white'), width: 228, height: 260 }),
    image({ var: 'imgLittleIcon', x: 25, y: 12, width: 178, height: 178 }),
    star('jiang1', 0),
    star('jiang2', 1),
    star('jiang3', 2),
    image({ var: 'imgMask', skin: art('shut'), x: 12, y: 12, width: 204, height: 226, visible: false }),
    image({
      var: 'imgLock',
      skin: art('lock'),
      x: 114,
      y: 112,
      anchorX: 0.5,
      anchorY: 0.5,
      width: 110,
      height: 110,
      visible: false,
    }),
    image({ var: 'imgNew', skin: art('new'), x: 126, y: -14, width: 122, height: 80, visible: false }),
  ),
)

/** A kind of sudoku and its difficulties. */
const ROW = 310
/**
 * Takes its width before scaling, so the caller divides by the scale first: on a pad 1560 / 1.14
 * is about 1368, which is drawn 1560 wide again. The inner list ends at 300 + 4 * 244 = 1276, so a
 * narrower row would cut into it.
 */
const row = (width: number, scale: number) =>
  box(
    { width, height: ROW, scaleX: scale, scaleY: scale },
    image({ ...stretched('board', 'white'), width, height: ROW }),
    image({ var: 'imgTypeIcon', x: 60, y: 28, width: 190, height: 190 }),
    label({
      var: 'labName',
      text: '',
      x: 20,
      y: 222,
      width: 270,
      height: 50,
      font: FONT,
      fontSize: 44,
      color: INK,
      align: 'center',
      valign: 'middle',
    }),
    list(
      {
        var: 'listAll',
        x: 300,
        y: 16,
        width: ENTRY.width * 4,
        height: ENTRY.height,
        repeatX: 4,
        repeatY: 1,
      },
      entry,
    ),
  )

/**
 * The anchor in the middle makes x and y the centre and lets the wheel turn on the spot.
 */
const pinwheel = <const N extends string>(name: N, x: number, y: number, size = 96) =>
  image({ var: name, skin: art('pinwheel'), x, y, width: size, height: size, anchorX: 0.5, anchorY: 0.5 })
/**
 * Here, too, x and y name the centre, so the picture reaches 55 to either side and 65 up and down.
 */
const lantern = <const N extends string>(name: N, x: number, y: number) =>
  image({ var: name, skin: art('lantern'), x, y, width: 110, height: 130, anchorX: 0.5, anchorY: 0.5 })

/** Where a child chooses a kind of sudoku. Pinwheels turn beside the list while it is scrolled. */
export const nsudo_main = layout((v) => {
  // The second number of each pair is the pad's.
  const stage = { width: v(1920, 2048), height: v(1000, 1536) }
  // The strip ends at the stage's lower edge: 113 + 887 = 1000 and 113 + 1423 = 1536. Its height
  // feeds down() alone, since the list is held by top and bottom, so keep it in step with the
  // stage.
  const strip = { x: v(300, 290), y: 113, width: v(1330, 1560), height: v(887, 1423) }
  /** Pads have columns to spare. */
  const scale = v(1, 1.14)
  // Centres of the side pinwheels, 22 outside the strip: 278 and 1652, or 268 and 1872 on a pad.
  // The ground reaches 30 out, so the wheels straddle its edge.
  const [left, right] = [strip.x - 22, strip.x + strip.width + 22]
  // Turns a share of the strip into a y, keeping 60 free at the bottom. With a strip 887 high,
  // 0.12 gives about 212 and 0.84 about 808.
  const down = (share: number) => strip.y + (strip.height - 60) * share
  // Later children lie over earlier ones. The pinwheels' box covers part of the list and therefore
  // lets touches through. In mList, spaceY carries the growth of the scaled rows: at 1.14 a row is
  // drawn 353.4 high, and 310 + 49.4 sets the next one 359.4 further down, which leaves the same
  // gap of 6 as at scale 1.
  return view(
    { ...stage, ...full },
    image({ skin: art('bj').replace('png', 'jpg'), ...full }),
    image({
      var: 'imgBgHua',
      skin: art('f444'),
      sizeGrid: '40,40,40,40',
      x: strip.x - 30,
      width: strip.width + 60,
      top: strip.y - 22,
      // Its lower edge isn't seen.
      bottom: -78,
    }),
    // It stands on the ground's edge.
    image({ skin: art('title'), centerX: 0, y: -8, width: 400, height: 124 }),
    list(
      {
        var: 'mList',
        x: strip.x,
        width: strip.width,
        top: strip.y,
        bottom: 0,
        repeatX: 1,
        spaceY: 6 + ROW * (scale - 1),
        vScrollBarSkin: '',
        keepCells: true,
      },
      row(strip.width / scale, scale),
    ),
    box(
      { mouseThrough: true },
      pinwheel('rotationTop1', v(1250, 1330), 56),
      pinwheel('rotationTop2', v(670, 720), 56),
      pinwheel('rotationLeft1', left, down(0.12)),
      pinwheel('rotationLeft2', left, down(0.36), 74),
      pinwheel('rotationLeft3', left, down(0.6)),
      pinwheel('rotationLeft4', left, down(0.84), 74),
      pinwheel('rotationRight1', right, down(0.12), 74),
      pinwheel('rotationRight2', right, down(0.36)),
      pinwheel('rotationRight3', right, down(0.6), 74),
      pinwheel('rotationRight4', right, down(0.84)),
      lantern('imgLight1', left - v(90, 100), strip.y + 250),
      lantern('imgLight2', right + v(80, 90), strip.y + v(430, 560)),
    ),
    image({ var: 'btnClose', runtime: ImageRunTime, skin: art('back'), x: 118, y: 114 }),
    box(
      {
        var: 'boxClickBuy',
        runtime: boxRunTimeStyle,
        right: 30,
        top: 36,
        width: 270,
        height: 110,
        mouseThrough: false,
      },
      image({ skin: art('tickets'), ...full }),
      fontClip({
        var: 'fontQosNum',
        skin: art('ticket_digits'),
        value: '',
        align: 'center',
        spaceX: -8,
        x: 143,
        y: 50,
        width: 100,
        height: 56,
        anchorX: 0.5,
        anchorY: 0.5,
      }),
    ),
    image({ var: 'btnHelp', runtime: ImageRunTime, skin: art('help'), right: 30, y: v(238, 270) }),
    image({ var: 'btnOpenGrade', runtime: ImageRunTime, skin: art('grades'), right: 30, y: v(402, 440) }),
    image({ var: 'imgClickQos', skin: art('guide'), x: v(8, 16), bottom: 10, width: 250, height: 290 }),
    box(
      { var: 'mBoxClickAni', mouseEnabled: false, visible: false },
      box({ name: 'ani', runtime: QoSkeleton, url: 'ql_sprite/spine/click.sk', curAniName: 'click', visible: false }),
      image({ var: 'pointTop', skin: art('finger_up') }),
      image({ var: 'pointDown', skin: art('finger_down'), visible: false }),
    ),
    box({ var: 'aniOne', runtime: QoSkeleton, url: 'game_res/start_pk/spine/tx_bao.sk', visible: false }),
    box({ var: 'imgTimer' }),
  )
})
