/*
 * Lays out what lies over each of the pet's rooms: four glasses for its needs, a badge with its
 * level, the purse and tools, the doors, and a hidden card about the pet. `v` takes its first
 * value on phones and PCs and its second on pads. The large boxes are `mouseThrough`, so taps
 * beside their children reach the room. A glass's water starts at y 112 behind a mask that ends at
 * y 137, so just its lowest 25 show; a smaller y fills it.
 */
import { stretched } from '../../../../component/look/controls'
import { cross, SPRINGING } from '../../../../component/look/note'
import { FULL, stageOf } from '../../../../component/look/page'
import { FONT, INK, SOFT, wordsOn } from '../../../../component/look/words'
import { layout, type Pick } from '../../../../core/layout/layout'
import { box, circle, fontClip, image, label, sprite, view } from '../../../../core/layout/makers'
import type { Named, Tree } from '../../../../core/layout/tree'
import type { Label } from '../../../../engine/nodes/label'
import type { CZinnyImage } from '../../../../runtime/CZinnyImage'
import { ImageNoCursirRunTime, ImageRunTime } from '../../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../../runtime/QoSkeleton'
import { GAINS, pets } from './parts'

/**
 * Spread last into a label, so it wins over a font, size or colour given before it. Values keep
 * the default `INK`; captions such as the birthday's pass `SOFT`.
 */
const written = (fontSize: number, color = INK) => ({ font: FONT, fontSize, color })

/** Phones and PCs show all of it smaller: their stage is low. */
const sized = (v: Pick) => {
  // One share for both axes keeps the pictures' proportions. It shrinks a box with its children
  // but not the box's `left` or `top`, so callers choose those for each screen themselves. A glass
  // of 160 becomes 118.4 on low stages, where glasses stand 122 apart; on pads it stays 160 and
  // they stand 165 apart. A new share needs new steps, or neighbours overlap.
  const share = v(0.74, 1)
  return { scaleX: share, scaleY: share }
}

/** A need as a glass: its water stands as high as all is well. */
const glass = <const W extends string, const J extends string, const I extends string>(
  v: Pick,
  place: number,
  icon: string,
  water: W,
  warning: J,
  gain: I,
) =>
  box(
    { left: v(36, 84), top: v(206, 480) + place * v(122, 165), width: 160, height: 160, ...sized(v) },
    image({ var: warning, skin: pets('jsjm_pic_jg'), x: -10, y: -12, width: 180, height: 180, alpha: 0 }),
    image({ skin: pets('need_glass'), width: 160, height: 160 }),
    box(
      { width: 160, height: 160 },
      circle({ renderType: 'mask', x: 80, y: 78, radius: 59, fillColor: '#FFFFFF' }),
      image({ var: water, skin: pets('jsjm_pic_zhuangtai_lv'), y: 112, width: 160, height: 150 }),
    ),
    image({ skin: pets(icon), x: 22, y: 20, width: 116, height: 116 }),
    image(
      { var: gain, skin: pets('gain'), x: 146, y: 70, width: 136, height: 84, alpha: 0 },
      fontClip({
        skin: GAINS.skin,
        sheet: GAINS.sheet,
        value: '+1',
        align: 'center',
        spaceX: -4,
        x: 8,
        y: 12,
        width: 120,
      }),
    ),
  )

/** The pet's face in a ring that fills with what it learns, and its level. */
const badge = (v: Pick) =>
  box(
    { var: 'infoUI', left: v(186, 262), top: v(20, 268), width: 240, height: 240, ...sized(v) },
    image({ skin: pets('head_ground'), width: 240, height: 240 }),
    box(
      { width: 240, height: 232, mouseThrough: true },
      circle({ renderType: 'mask', x: 120, y: 116, radius: 80, fillColor: '#FFFFFF' }),
      box({
        var: 'sp',
        runtime: QoSkeleton,
        x: 120,
        y: 178,
        skeX: 0,
        skeY: 0,
        scaleX: 0.64,
        scaleY: 0.64,
        bLoop: true,
        url: 'game_res/game_homepage/spine/sprite/qingli_head.sk',
        curAniName: 'head_stand',
      }),
    ),
    image(
      { skin: pets('head_ring'), width: 240, height: 232 },
      sprite({ var: 'masks', renderType: 'mask', width: 240, height: 232 }),
    ),
    image(
      { ...stretched('badge', 'orange'), x: 44, y: 170, width: 152, height: 84 },
      label({ text: 'Lv', x: v(27, 30), centerY: -5, ...wordsOn('orange', v(38, 36)) }),
      fontClip({ var: 'level', ...pets.digits, value: '', x: v(86, 74), y: 17, spaceX: -4 }),
    ),
    // Where wisdom flies to, and what it does there.
    image({ var: 'warning', x: 120, y: 104 }),
    ...[1, 2, 3, 4, 5].map((n) => box({ mouseThrough: true }, spark(n), wisdom(n))),
  )

/**
 * `badge` calls this with 1 to 5, as many as `WISDOM` has points, and puts each spark into one box
 * with the `wisdom` of the same number. The number makes the `var`, so it must not occur twice.
 * All sparks wait hidden at (120, 104), the place of `warning`, too.
 */
const spark = (n: number) =>
  box({
    var: `starSke${n}`,
    runtime: QoSkeleton,
    url: 'ql_sprite/spine/star.sk',
    x: 120,
    y: 104,
    skeX: 0,
    skeY: 0,
    visible: false,
    mouseThrough: true,
  })
/**
 * Starts at its box's corner and is hidden by `alpha`, not by `visible`, so showing it means
 * raising `alpha`. Its anchor makes x and y its centre. They count from the badge and shrink with
 * it: on pads (120, 104) is (382, 372) on the stage, on low stages about (275, 97). A point of a
 * room's scene must be converted before it is used here.
 */
const wisdom = (n: number) =>
  image({
    var: `zhzIcon${n}`,
    skin: pets('icon_zhihui'),
    width: 90,
    height: 90,
    anchorX: 0.5,
    anchorY: 0.5,
    alpha: 0,
  })

/** What the child has, and where else it can go from the pet's home. */
const purse = (v: Pick) =>
  box(
    { ...FULL, mouseThrough: true },
    image(
      { skin: pets('purse'), right: v(36, 74), top: v(26, 290), width: 320, height: 112, ...sized(v) },
      label({
        var: 'starNum',
        text: '',
        x: 104,
        width: 190,
        centerY: -6,
        align: 'center',
        ...written(56),
      }),
    ),
    tool(v, 'btnHelp', 'tool_help', 0),
    tool(
      v,
      'btnRw',
      'tool_tasks',
      1,
      image({ var: 'redTask', skin: 'game_res/game_homepage/page/red_dot.png', x: 116, y: 0, visible: false }),
    ),
    tool(v, 'btnBb', 'tool_bag', 2),
  )

/**
 * `place` counts from the right: 0 is nearest to the purse, and each further one goes a step to
 * the left. On low stages a tool is 170 * 0.74 = 125.8 wide and the step 126, so they just touch;
 * place 2 has `right` 300 + 2 * 126 = 552. `more` goes inside the tool and shrinks with it, as the
 * red dot does. The `const` type parameters keep names like `redTask` known to the layout's type.
 */
const tool = <const N extends string, const C extends readonly ReturnType<typeof image>[]>(
  v: Pick,
  name: N,
  skin: string,
  place: number,
  ...more: C
) =>
  image(
    {
      var: name,
      runtime: ImageRunTime,
      skin: pets(skin),
      right: v(300, 420) + place * v(126, 176),
      top: v(12, 262),
      width: 170,
      height: 180,
      ...sized(v),
    },
    ...more,
  )

/** A room of the pet's. */
const door = <const N extends string>(v: Pick, name: N, skin: string, place: number) =>
  image({
    var: name,
    runtime: ImageRunTime,
    skin: pets(skin),
    right: v(24, 66),
    bottom: v(148, 216) + place * v(132, 182),
    width: v(126, 170),
    height: v(133, 180),
  })

/**
 * Shared by `btnShow` and `btnHide`, which also have the same `right` and `bottom`: one takes the
 * other's place without a jump. At first `btnHide` is the one shown.
 */
const FOLD = { width: 120, height: 128 }

/** One line of what the pet's card tells. */
const row = <const B extends string, const L extends string, const I extends string = never>(
  place: number,
  icon: string,
  colour: string,
  bar: B,
  value: L,
  track?: I,
): Tree<Named<B | I, CZinnyImage> & Named<L, Label>> => {
  // Track and bar share these measures, so the bar lies exactly on its track. Its `width: 0` must
  // come after the spread, or it would start full; full is 330, so half is 165. `sizeGrid` keeps
  // 22 at each end unstretched. Without `track` the spread adds nothing, and the track has no
  // `var`. The cast to `never` lets the declared return type stand, so the compiler does not check
  // that type against the names used here.
  const gauge = { sizeGrid: '22,22,22,22', x: 112, y: 24, width: 330, height: 44 }
  return box(
    { x: 480, y: 96 + place * 122, width: 640, height: 100 },
    image({ skin: pets(icon), width: 92, height: 92 }),
    image({ ...(track && { var: track }), skin: pets('bar'), ...gauge }),
    image({ var: bar, skin: pets(`bar_${colour}`), ...gauge, width: 0 }),
    label({ var: value, text: '', x: 462, width: 190, height: 92, valign: 'middle', ...written(40) }),
  ) as never
}

/** All about the pet. */
const card = (v: Pick) =>
  image(
    {
      var: 'info',
      ...SPRINGING,
      ...stretched('board', 'green'),
      width: 1200,
      height: 770,
      centerX: 0,
      centerY: 0,
      visible: false,
      ...sized(v),
    },
    image({ skin: pets('portrait'), x: 64, y: 70, width: 380, height: 380 }),
    label({
      var: 'nameLab',
      text: '',
      x: 40,
      y: 462,
      width: 428,
      align: 'center',
      ...written(56),
    }),
    label({ text: '等级', x: 92, y: 556, ...written(38, SOFT) }),
    label({ var: 'lvLab', text: '', x: 190, y: 550, ...written(46) }),
    image({ skin: pets('star'), x: 268, y: 546, width: 56, height: 56 }),
    label({ var: 'starCount', text: '', x: 332, y: 550, ...written(46) }),
    label({ text: '生日', x: 92, y: 636, ...written(38, SOFT) }),
    label({ var: 'dateLab', text: '', x: 190, y: 630, ...written(46) }),
    row(0, 'icon_zhihui', 'blue', 'proBlue', 'labBlue', 'proImg'),
    row(1, 'icon_baoshi', 'orange', 'proOrange', 'labOrange'),
    row(2, 'icon_xinqing', 'red', 'proRed', 'labRed'),
    row(3, 'icon_qingjie', 'cyan', 'proCyan', 'labCyan'),
    row(4, 'icon_tili', 'yellow', 'proYellow', 'labYellow'),
    cross('btnClose', 1170, 40),
  )

/** How the pet is, and the ways between its rooms: lies over each of them. */
export const publicWnd = layout((v) =>
  view(
    { ...stageOf(v), mouseThrough: true },
    glass(v, 0, 'icon_baoshi', 'eatImg', 'eatJg', 'eatIcon'),
    glass(v, 1, 'icon_xinqing', 'moodImg', 'moodJg', 'moodIcon'),
    glass(v, 2, 'icon_qingjie', 'cleanImg', 'cleanJg', 'cleanIcon'),
    glass(v, 3, 'icon_tili', 'sleepImg', 'sleepJg', 'sleepIcon'),
    badge(v),
    purse(v),
    box(
      {
        var: 'boxBtn',
        width: v(1920, 2048),
        height: v(1000, 1536),
        anchorX: v(0.955, 0.926),
        anchorY: v(0.92, 0.92),
        mouseThrough: true,
      },
      door(v, 'main', 'door_home', 3),
      door(v, 'eat', 'door_meal', 2),
      door(v, 'clean', 'door_wash', 1),
      door(v, 'sleep', 'door_bed', 0),
    ),
    image({
      var: 'btnShow',
      runtime: ImageNoCursirRunTime,
      skin: pets('unfold'),
      right: v(28, 92),
      bottom: v(14, 60),
      ...FOLD,
      visible: false,
    }),
    image({
      var: 'btnHide',
      runtime: ImageNoCursirRunTime,
      skin: pets('fold'),
      right: v(28, 92),
      bottom: v(14, 60),
      ...FOLD,
    }),
    box({
      var: 'clickSke',
      runtime: QoSkeleton,
      url: 'ql_sprite/spine/click.sk',
      skeX: 0,
      skeY: 0,
      scaleX: 0.6,
      scaleY: 0.6,
      visible: false,
      mouseThrough: true,
    }),
    box({ var: 'map', ...FULL, mouseThrough: true }),
    box({ var: 'boxWnd', ...FULL, mouseThrough: true }, card(v)),
  ),
)
