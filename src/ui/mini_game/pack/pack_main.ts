/*
 * Lays out the pet's pack: two tabs above, a list of things on the left, and on the right a plate
 * that tells of one thing and offers to use it. Only a `pad` layout is given, with fixed places on
 * one board. The list and the picture for an empty pack lie in the same area and both begin
 * hidden, so the code that fills the window has to show one of them. The parts on the plate share
 * its middle, x 1295: 990 + 610 / 2 for the plate, 1168 + 254 / 2 for the large picture.
 */
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { popUp } from '../common_win/parts'

const art = (name: string) => `game_res/game_pack/page/${name}.png`
const pet = (name: string) => `ql_sprite/public/${name}.png`

const BOARD = { width: 1675, height: 960 }
/**
 * Size of a tab and of each picture in it, so that the layers cover each other exactly.
 */
const TAB = { width: 300, height: 130 }
/** A thing on the left. */
const CELL = { width: 273, height: 273 }

/**
 * Tabs stand 320 apart, which leaves 20 between them: place 0 is at 250, place 1 at 570. The
 * highlight `bg` lies over the normal picture and under the one with the tab's own skin; put last,
 * it would cover that one when shown. Both tabs use the name `bg`, so it is to be sought within
 * its tab.
 */
const tab = <const N extends string>(name: N, place: number, skin: string) =>
  box(
    { var: name, runtime: ImageRunTime, x: 250 + place * 320, y: 96, ...TAB },
    image({ skin: art('bb_btn_tab_normal'), ...TAB }),
    image({ name: 'bg', skin: art('bb_btn_tab_highlight'), ...TAB, visible: false }),
    image({ skin: art(skin), ...TAB }),
  )

const said = (fontSize: number, color = INK) => ({ font: FONT, fontSize, color }) as const
/**
 * Gives a pair to be spread among the window's children. The number starts 80 after its icon,
 * which is 68 wide: an icon at 1030 has its number at 1110.
 */
const gain = <const I extends string, const L extends string>(icon: I, skin: string, name: L, x: number) =>
  [
    image({ var: icon, skin: pet(skin), x, y: 522, width: 68, height: 68 }),
    label({ var: name, text: '----', ...said(40), x: x + 80, y: 534 }),
  ] as const

/** The pet's things: food, and what washes it. */
export const pack_main = layout({
  pad: () =>
    popUp(
      BOARD,
      tab('tabFood', 0, 'bb_btn_tab_shiwu'),
      tab('tabClean', 1, 'bb_btn_tab_qingjieyongping'),
      list(
        {
          var: 'listPack',
          visible: false,
          x: 76,
          y: 190,
          width: 900,
          // A part of a third row shows that there is more.
          height: 612,
          repeatX: 3,
          spaceX: 20,
          spaceY: 20,
          vScrollBarSkin: art('vscroll'),
          elasticEnabled: true,
        },
        view(
          CELL,
          image({ skin: art('bb_btn_wuping_normal'), ...CELL }),
          image({ name: 'bgImg', skin: art('bb_btn_wuping_highlight'), ...CELL, visible: false }),
          image({ name: 'imgType', runtime: ImageRunTime, x: 136, y: 126, width: 200, height: 200 }),
          label({
            name: 'numFont',
            ...said(56),
            x: 24,
            y: 198,
            width: 224,
            align: 'right',
            stroke: 8,
            strokeColor: '#FFFFFF',
          }),
        ),
      ),
      pressable('btnResPack', '整理背包', { colour: 'white', x: 526, y: 872, width: 380, height: 120, fontSize: 50 }),
      image({ var: 'imgEmpty', skin: art('empty'), x: 350, y: 330, width: 340, height: 340, visible: false }),
      image({ skin: art('plate'), sizeGrid: '60,60,60,60', x: 990, y: 180, width: 610, height: 730 }),
      image({ var: 'imgTypeBig', x: 1168, y: 186, width: 254, height: 254 }),
      label({ var: 'labTypeName', text: '----', ...said(56), x: 1000, width: 590, y: 446, align: 'center' }),
      ...gain('imgChange1', 'icon_baoshi', 'labAttrOne', 1030),
      ...gain('imgMood', 'icon_xinqing', 'labAttrTwo', 1310),
      label({
        var: 'labUseTxt',
        text: '道具描述：',
        ...said(36, SOFT),
        x: 1030,
        y: 602,
        width: 530,
        height: 136,
        wordWrap: true,
        leading: 8,
      }),
      pressable('btnUse', '使用', { x: 1295, y: 822, width: 420, height: 160, fontSize: 64 }),
      cross('btnClose', 1632, 44),
    ),
})
