/*
 * Describes the pop-up in which a thing is looked at, counted and bought. The upper half shows its
 * picture, name, price, description and up to three effects; the lower half holds the count
 * between two buttons, the total and the button to buy. Name, description, picture and numbers are
 * left open here, to be filled in through the named parts. Nothing in the tree ties count, price
 * and total together, so whoever changes buyNum has to renew totalPrice as well.
 */
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label } from '../../../core/layout/makers'
import { ImageNoCursirRunTime, ImageRunTime } from '../../../runtime/ImageRunTime'
import { popUp } from '../common_win/parts'
import { pets } from '../qlSprite/care/parts'
import { star, stars, store, written } from './parts'

/** What a thing does for the pet: a pictogram and words. */
const effect = <const I extends string, const L extends string>(icon: I, name: L, skin: string, place: number) =>
  box(
    { x: 476 + place * 190, y: 356, mouseThrough: true },
    image({ var: icon, skin, width: 62, height: 62 }),
    label({ var: name, text: '', y: 70, font: FONT, fontSize: 32, color: INK }),
  )

/** A thing of the star store, and how many of it the child wants. */
export const store_details = layout({
  // Anchored at its middle, img sits at 250, the middle of its ground (70 + 180), and stays
  // centred there if its size changes. The effects stand 190 apart, at 476, 666 and 856. The count
  // is centred on its plate, 222 + 79 = 196 + 105 = 301, and the x of reduce and of add lie 165 to
  // either side of that. The plate's grid keeps 58 at top and bottom, which uses up its height of
  // 116; a lower plate would have no room for its corners.
  pad: () =>
    popUp(
      { width: 1120, height: 830 },
      image({ skin: store('place'), x: 70, y: 60, width: 360, height: 400 }),
      image({ var: 'img', x: 250, y: 180, width: 200, height: 200, anchorX: 0.5, anchorY: 0.5 }),
      label({
        var: 'labName',
        text: '',
        x: 70,
        y: 330,
        width: 360,
        align: 'center',
        font: FONT,
        fontSize: 50,
        color: INK,
      }),
      label({
        var: 'labDes',
        text: '',
        x: 476,
        y: 130,
        width: 470,
        height: 200,
        wordWrap: true,
        font: FONT,
        fontSize: 38,
        color: SOFT,
      }),
      image({
        var: 'btnSound',
        runtime: ImageRunTime,
        skin: store('btn_sound'),
        x: 1000,
        y: 240,
        width: 110,
        height: 117,
      }),
      effect('biandong', 'propertyLab1', store('jsjm_pic_jingshi'), 0),
      effect('propertyicon2', 'propertyLab2', pets('icon_xinqing'), 1),
      effect('zhihui', 'labZhihui', pets('icon_zhihui'), 2),
      star(108, 388, 48),
      stars('price', { x: 170, y: 392 }),
      image({
        var: 'imgBoard',
        skin: store('count'),
        sizeGrid: '58,58,58,58',
        x: 196,
        y: 520,
        width: 210,
        height: 116,
      }),
      stars('buyNum', { x: 222, y: 552, width: 158, align: 'center' }),
      image({
        var: 'reduce',
        runtime: ImageNoCursirRunTime,
        skin: store('btn_less'),
        x: 136,
        y: 584,
        width: 116,
        height: 124,
      }),
      image({
        var: 'add',
        runtime: ImageNoCursirRunTime,
        skin: store('btn_more'),
        x: 466,
        y: 584,
        width: 116,
        height: 124,
      }),
      written('一共', 580, 556, 40),
      star(676, 546, 64),
      stars('totalPrice', { x: 756, y: 552, scale: 1.2 }),
      pressable('btnBuy', '买下', { final: true, colour: 'orange', centerX: 0, y: 720, width: 460, height: 160 }),
      cross('closeBtn', 1084, 40),
    ),
})
