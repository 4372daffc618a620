/*
 * Builds the seedling's page as layers, each drawn over the one before: background, growing place
 * with its needs, fixed buttons, the head with its level, and the curtains. Many parts start
 * hidden, transparent, blank or off the stage, and wait for code to reach them by name and bring
 * them in. Some names are put together from pieces: need('gzBox', 'Gz', ...) yields mGzProImg,
 * mGzSp, mGzProSign and mGzFont, so changing a stem renames four parts at once. The background and
 * the growing place both use CoverBox, which keeps them under the same fitting rule.
 */
import { stretched } from '../../../component/look/controls'
import { FULL } from '../../../component/look/page'
import { wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, circle, image, label, sprite, view } from '../../../core/layout/makers'
import { annularPro } from '../../../runtime/annularPro'
import { CoverBox } from '../../../runtime/CoverBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { inPublic } from './map_nodes'

/**
 * Adds the .png ending itself, so it serves only pictures of that kind. The background is a .jpg
 * and therefore has its path written out in full.
 */
export const inTen = (name: string) => `ql_sprite/10/${name}.png`
/**
 * Not the same as spine in map_nodes, which looks in another folder: 'qingli' becomes
 * ql_sprite/10Spine/qingli.sk here and ql_sprite/spine/qingli.sk there. The starSke parts need a
 * file from that other folder, so they spell out their path instead of calling this.
 */
const spine = (name: string) => `ql_sprite/10Spine/${name}.sk`

/**
 * Size of both the page and its background picture. Coordinates in this layout are meant for it:
 * the seedling's x of 1024 is half of 2048. On the page FULL is spread after it, so where both set
 * the same property FULL wins.
 */
const PAD = { width: 2048, height: 1536 }
/** Where the seedling grows. */
const SPOT = { x: 1024, y: 826, skeX: 0, skeY: 0, scaleX: 0.48, scaleY: 0.48, mouseThrough: true }

/**
 * All figures share SPOT, so they stand exactly on one another and one can take over from another
 * without a jump. Only idleSke keeps the default and starts visible; the others pass false. Code
 * that shows one has to hide the one before, or both are drawn together. SPOT is spread last, so
 * its place, scale and mouseThrough cannot be overridden by what stands before it. The bxSke
 * figures use one file and differ only in the animation they start with.
 */
const figure = <const N extends string>(name: N, file: string, curAniName: string, visible = true) =>
  box({ var: name, runtime: QoSkeleton, url: spine(file), curAniName, bLoop: true, visible, ...SPOT })

/** A need: its ring fills clockwise, its button gives the seedling more of it for stars. */
const need = <const B extends string, const S extends string>(
  name: B,
  stem: S,
  place: number,
  text: string,
  icon: string,
) =>
  box(
    { var: name, final: true, runtime: ImageRunTime, x: 574 + place * 300, y: 190, width: 212, height: 212 },
    image({ skin: inTen('jl10_pic_andz'), width: 212, height: 212 }),
    image(
      { var: `m${stem}ProImg`, skin: inTen('jl10_pic_andz_zc'), width: 212, height: 212 },
      sprite({
        var: `m${stem}Sp`,
        runtime: annularPro,
        renderType: 'mask',
        x: -14,
        y: -14,
        width: 240,
        height: 240,
      }),
    ),
    image({ skin: inTen(icon), x: 51, y: 34, width: 110, height: 110 }),
    image({ var: `m${stem}ProSign`, skin: inTen('jl10_pic_andz_zc_yuan'), x: 156, y: 2, width: 46, height: 46 }),
    label({ text, x: 0, y: 138, width: 212, align: 'center', ...wordsOn('green', 34) }),
    image(
      { ...stretched('badge', 'orange'), x: 42, y: 186, width: 128, height: 66 },
      image({ skin: inPublic('star'), x: 14, y: 8, width: 40, height: 40 }),
      label({ var: `m${stem}Font`, text: '', x: 52, y: 8, width: 60, align: 'center', ...wordsOn('orange', 34) }),
    ),
  )

/**
 * The three gifts start hidden at the same point, so whoever shows more than one must also move
 * them apart, or the last covers the others. The anchor is the middle, which makes x and y the
 * centre and lets scaling work from there: at 969, 751 the chest covers x 874 to 1064 and y 661 to
 * 841.
 */
const gift = <const N extends string>(name: N) =>
  image({
    var: name,
    skin: inTen('renwu_pic_baoxiang_2'),
    x: 969,
    y: 751,
    width: 190,
    height: 180,
    anchorX: 0.5,
    anchorY: 0.5,
    visible: false,
  })

/** Where wisdom rises from. */
const WISDOM = [
  [665, 619],
  [573, 728],
  [1374, 704],
  [1426, 858],
  [1324, 980],
]

/** The seedling that a child waters until it wakes. */
export const qlOne = layout({
  // The needs stand 300 apart from x 574, so places 0 to 3 give 574, 874, 1174 and 1474. In each,
  // the mask is 240 wide at -14 and reaches 14 past the 212 ring on every side, so a full mask
  // cuts nothing off. Wisdom icons are numbered from their row in WISDOM: the first is icon1 at
  // 665, 619, and reordering the rows moves the names. upImg ends exactly at the top edge, since
  // -569 + 569 = 0, and downImg starts 10 below the bottom edge, so both curtains are out of sight
  // until moved.
  pad: () =>
    view(
      { ...PAD, ...FULL },
      box(
        { var: 'boxS', runtime: CoverBox, mouseThrough: true },
        image({ skin: 'ql_sprite/10/jl10_bg.jpg', ...PAD, mouseThrough: true }),
      ),
      box(
        { var: 'map', runtime: CoverBox, mouseThrough: true },
        figure('idleSke', 'qingli', 'daiji01_0'),
        figure('gzSke', 'qingli_1', 'jiejue01_2_0', false),
        figure('sjSke', 'qingli_shengji', 'shengji_00', false),
        figure('bxSke1', 'qingli_2', 'biaoxian01', false),
        figure('bxSke2', 'qingli_2', 'biaoxian02', false),
        figure('bxSke3', 'qingli_2', 'biaoxian03', false),
        figure('bxSke4', 'qingli_2', 'biaoxian04', false),
        box({
          var: 'rainSke',
          runtime: QoSkeleton,
          url: spine('rain'),
          bLoop: true,
          skeX: 0,
          skeY: 0,
          visible: false,
          mouseThrough: true,
        }),
        box({ var: 'upRect', x: 911, y: 460, width: 226, height: 168 }),
        box({ var: 'downRect', x: 702, y: 598, width: 644, height: 191 }),
        image(
          { var: 'imgBox', skin: inTen('panel'), top: 876, width: 2048, height: 392, mouseThrough: true },
          need('gzBox', 'Gz', 0, '阳光', 'need_sun'),
          need('jsBox', 'Js', 1, '浇水', 'need_water'),
          need('scBox', 'Sc', 2, '除虫', 'need_bug'),
          need('sfBox', 'Sf', 3, '施肥', 'need_food'),
          image(
            {
              var: 'usrStar',
              skin: inPublic('star'),
              width: 90,
              height: 90,
              anchorX: 0.5,
              anchorY: 0.5,
              alpha: 0,
              visible: false,
              mouseThrough: true,
            },
            label({ var: 'count', text: '', x: 86, y: 12, ...wordsOn('orange', 56) }),
          ),
        ),
        gift('bx1'),
        gift('bx2'),
        gift('bx3'),
        ...WISDOM.map(([x, y], i) =>
          image({
            var: `icon${i + 1}`,
            skin: inPublic('icon_zhihui'),
            x,
            y,
            width: 90,
            height: 90,
            anchorX: 0.5,
            anchorY: 0.5,
            alpha: 0,
            mouseThrough: true,
          }),
        ),
      ),
      box(
        { var: 'boxWnd', ...FULL, mouseThrough: true },
        image({
          var: 'btnBreak',
          runtime: ImageRunTime,
          skin: inPublic('menu_btn_back'),
          x: 84,
          y: 112,
          width: 130,
          height: 138,
        }),
        image(
          {
            var: 'starImg',
            skin: inPublic('purse'),
            right: 40,
            y: 92,
            width: 320,
            height: 112,
            anchorX: 0.5,
            anchorY: 0.5,
          },
          label({ var: 'starFont', text: '', x: 96, y: 20, width: 200, align: 'center', ...wordsOn('white', 56) }),
        ),
        image(
          {
            var: 'tqImg',
            runtime: ImageRunTime,
            skin: inTen('jl10_tq_board'),
            right: 200,
            y: 276,
            width: 190,
            height: 200,
          },
          image({ var: 'tqIcon', x: 35, y: 44, width: 120, height: 120, mouseThrough: true }),
        ),
        image({
          var: 'btnHelp',
          runtime: ImageRunTime,
          skin: inPublic('tool_help'),
          right: 40,
          y: 276,
          width: 150,
          height: 158,
        }),
      ),
      box(
        { var: 'infoUI', x: 140, y: 30, width: 240, height: 260, mouseThrough: true },
        image({ skin: inPublic('head_ground'), width: 240, height: 240 }),
        box(
          { width: 240, height: 240, mouseThrough: true },
          circle({ renderType: 'mask', x: 120, y: 116, radius: 80, fillColor: '#FFFFFF' }),
          box({
            var: 'headSke',
            runtime: QoSkeleton,
            url: spine('qingli'),
            curAniName: 'biaoqing01_0',
            bLoop: true,
            x: 120,
            y: 190,
            skeX: 0,
            skeY: 0,
            scaleX: 0.2,
            scaleY: 0.2,
          }),
        ),
        image(
          { skin: inPublic('head_ring'), width: 240, height: 232 },
          sprite({ var: 'masks', renderType: 'mask', width: 240, height: 232 }),
        ),
        image(
          { ...stretched('badge', 'orange'), x: 44, y: 170, width: 152, height: 84 },
          label({ text: 'Lv', x: 34, y: 12, ...wordsOn('orange', 38) }),
          label({ var: 'levelFont', text: '', x: 84, y: 12, ...wordsOn('orange', 38) }),
        ),
        image(
          {
            var: 'imgS',
            runtime: ImageRunTime,
            skin: inTen('badge_board'),
            x: 120,
            y: 306,
            width: 230,
            height: 90,
            visible: false,
          },
          image({ var: 'bqImg', x: 15, y: 8, width: 200, height: 64, mouseThrough: true }),
        ),
        ...[1, 2, 3, 4, 5].map((n) =>
          box({
            var: `starSke${n}`,
            runtime: QoSkeleton,
            url: 'ql_sprite/spine/xing.sk',
            x: 120,
            y: 120,
            skeX: 0,
            skeY: 0,
            visible: false,
            mouseThrough: true,
          }),
        ),
      ),
      box(
        { var: 'boxMask', ...FULL, mouseThrough: true },
        image({ var: 'upImg', skin: inTen('curtain'), centerX: 0, y: -569, width: 2375, height: 569 }),
        image({ var: 'downImg', skin: inTen('curtain'), centerX: 0, bottom: -510, width: 2315, height: 500 }),
        image({
          var: 'szTip',
          skin: inPublic('jsqje_pic_shouzhi'),
          centerX: 40,
          centerY: 60,
          width: 300,
          height: 300,
          scaleX: 0.5,
          scaleY: 0.5,
          visible: false,
          touchAreas: [{ x: -360, y: -240, width: 1013, height: 771 }],
        }),
      ),
    ),
})
