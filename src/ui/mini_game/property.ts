/*
 * Lays out a wide map with the pet's badge, a row of tools and a guide drawn over it. One list of
 * buildings fills three layers of the map: moving figures, tap areas and name signs. A building
 * therefore has the same index in all three, and that index is also compared with E_BUILD_TYPE, so
 * the list must keep the order of that enum. The layers let taps through where they are empty, so
 * one does not block another. Much starts hidden and is shown by what the child has or may do.
 */
import { FULL } from '../../component/look/page'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, circle, fontClip, image, label, sprite, view } from '../../core/layout/makers'
import { ImageRunTime, ImageSoundRunTime } from '../../runtime/ImageRunTime'
import { QoSkeleton } from '../../runtime/QoSkeleton'
import { buildings, E_BUILD_TYPE, FIGURES_X, MAP, SEAM } from './park_buildings'

/**
 * Gives the path of a homepage picture from its short name. tool uses one name both as var and as
 * picture, so tool('btnTask', ...) loads btnTask.png, and renaming the button needs a renamed
 * picture too. The names on the map get theirs as zt_ and the building's label. In tool, a red dot
 * without news stays hidden and has no var, so it cannot be reached by name later; give news, even
 * with visible false as for btnNotice, if it may have to light up.
 */
const art = (name: string) => `game_res/game_homepage/page/${name}.png`

/** A red dot that says: something is new here. */
const dot = <const N extends string>(name: N, x: number, y: number, visible = false) =>
  image({ var: name, skin: art('red_dot'), x, y, width: 54, height: 54, visible })

/** A round button with its name below. */
const tool = <const N extends string, const D extends string = never>(
  name: N,
  x: number,
  text: string,
  news?: { name: D; visible: boolean },
) =>
  image(
    { var: name, runtime: ImageRunTime, skin: art(name), x, y: 111, width: 170, height: 186 },
    label({ text, centerX: 0, y: 136, ...wordsOn('green', 38) }),
    image({
      ...(news ? { var: news.name, visible: news.visible } : { visible: false }),
      skin: art('red_dot'),
      x: 116,
      y: 0,
    }),
  )

/** The map, as wide as one and a half screens, with all that stands on it. */
const map = () =>
  box(
    { var: 'map', x: -495, y: 0, ...MAP },
    image({ var: 'imgBgLeft', width: SEAM, height: MAP.height }),
    image({ var: 'imgBgRight', x: SEAM, width: MAP.width - SEAM, height: MAP.height }),
    box(
      { var: 'aniBox', x: FIGURES_X, y: 0, mouseThrough: true },
      ...buildings.map(() => box({ runtime: QoSkeleton, bLoop: true, skeX: 0, skeY: 0 })),
    ),
    box(
      { var: 'boxClick', mouseThrough: true, ...MAP },
      ...buildings.map(({ area: [x, y, width, height] }) => image({ x, y, width, height })),
    ),
    box(
      { var: 'names', ...MAP, mouseThrough: true },
      ...buildings.map(({ label, labelAt: [x, y] }, type) =>
        image({ skin: art(`zt_${label}`), x, y, visible: type !== E_BUILD_TYPE.MUSHROOM }),
      ),
    ),
    // Hangs before the door: phones show the map so small that the words would else be unreadable.
    image(
      { var: 'spiritTip', skin: art('tip'), sizeGrid: '30,40,50,30', x: 2528, y: 440, width: 440, height: 160 },
      label({
        text: '需要前往功能设置里打开精灵之家',
        x: 12,
        y: 12,
        width: 416,
        height: 122,
        wordWrap: true,
        align: 'center',
        valign: 'middle',
        font: FONT,
        fontSize: 50,
        color: INK,
      }),
    ),
    dot('activityIcon', 2253, 324),
    dot('achievemenIcon', 1245, 148),
    dot('labRedWrite', 839, 340),
    image({ var: 'imgUpGrade2021', skin: art('img_uytx'), x: 796.5, y: 229, visible: false }),
  )

/** The pet's face in a ring that fills with what it learns, its level, the child's purse, and the way back. */
const badge = () =>
  box(
    { var: 'infoUI', width: 383, height: 253, mouseThrough: true },
    image({ skin: art('head_ground'), x: 152, y: 25, width: 228, height: 232 }),
    box(
      { var: 'spirit', ...FULL },
      circle({ renderType: 'mask', x: 266, y: 141, radius: 106, fillColor: '#FFFFFF' }),
      box({
        var: 'sp',
        runtime: QoSkeleton,
        x: 264,
        y: 235,
        skeX: 0,
        skeY: 0,
        bLoop: true,
        url: 'game_res/game_homepage/spine/sprite/qingli_head.sk',
        curAniName: 'head_stand',
      }),
    ),
    image({ var: 'btnInfo', runtime: ImageRunTime, skin: art('head_frame'), x: 266, y: 141, width: 228, height: 232 }),
    image(
      { skin: art('menu_pic_lv_02'), x: 154, y: 28, width: 224, height: 226 },
      sprite({ var: 'masks', renderType: 'mask', width: 224, height: 226 }),
    ),
    image({ var: 'lv', skin: art('lv'), x: 196, y: 198, width: 140, height: 66, visible: false }),
    fontClip({ var: 'level', skin: art('level'), sheet: '1234567890', x: 268, y: 205, spaceX: -4, visible: false }),
    purse('boxStars', 'labStars', 'count_stars'),
    purse('boxTickets', 'labTickets', 'count_tickets'),
    image({ var: 'btnBack', runtime: ImageRunTime, skin: art('btn_back'), x: 78, y: 109, width: 130, height: 138 }),
    image({
      var: 'btnKing',
      runtime: ImageSoundRunTime,
      skin: art('pk_icon_xxsuduwang'),
      x: 138,
      y: 445,
      width: 190,
      height: 190,
      visible: false,
    }),
  )

/** What the child has to spend. */
const purse = <const B extends string, const N extends string>(name: B, count: N, icon: string) =>
  image(
    { var: name, skin: art(icon), x: 392, y: 18, width: 210, height: 80 },
    label({ var: count, text: '', x: 76, width: 110, centerY: -4, align: 'center', ...wordsOn('white', 40) }),
  )

/** The playground's map: a place to wander in. */
export const property = layout({
  // The order is the drawing order: the guide comes last and so stands above map, badge and tools.
  // The whole row of tools is scaled by 0.8, so a button of 170 by 186 shows as 136 by 148.8, and
  // positions inside the row shrink likewise. btnMail has the same place as btnTask and is drawn
  // below it; it starts hidden. guideBox is hidden as a whole, so its figure and finger appear
  // together with it. guideSk names no animation, unlike guideFinger, which loops click.
  pad: () =>
    view(
      { width: 2048, height: 1536, ...FULL },
      map(),
      badge(),
      box(
        { var: 'btnBoard', scaleX: 0.8, scaleY: 0.8, width: 749, height: 197, mouseThrough: true },
        image({
          var: 'btnBag',
          runtime: ImageRunTime,
          skin: art('btnBag'),
          x: 269,
          y: 112,
          width: 170,
          height: 186,
          visible: false,
        }),
        image({
          var: 'btnMail',
          runtime: ImageRunTime,
          skin: art('btnMail'),
          x: 453,
          y: 111,
          width: 170,
          height: 186,
          visible: false,
        }),
        tool('btnTask', 453, '任务', { name: 'redTask', visible: true }),
        tool('btnNotice', 634, '公告栏', { name: 'imgNotice', visible: false }),
      ),
      box(
        { var: 'guideBox', width: 1000, height: 1000, centerX: 0, centerY: 0, visible: false, mouseThrough: true },
        box({
          var: 'guideSk',
          runtime: QoSkeleton,
          // On the crossing before the castle, which screens of all heights show.
          x: 445,
          y: 865,
          scaleX: 1.15,
          scaleY: 1.15,
          skeX: 0,
          skeY: 0,
          url: 'game_res/start_pk/spine/pk_ui.sk',
        }),
        box({
          var: 'guideFinger',
          runtime: QoSkeleton,
          x: 545,
          y: 471,
          scaleX: 1.3,
          scaleY: 1.3,
          skeX: 0,
          skeY: 0,
          bLoop: true,
          url: 'game_res/game_public/spine/click.sk',
          curAniName: 'click',
        }),
      ),
    ),
})
