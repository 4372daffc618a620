/*
 * Lays out a long card in a panel and, right of it, a strip with two targets and a close button.
 * `card` places the contents in the card's own units, and the page then scales the card as a
 * whole. The background pieces mostly hang on the card's edges, while photo, trophy and letter
 * have a `y` of their own. That is why a state that leaves a part out sets the card's height as
 * well as the places of what follows. The panel `box_main` starts hidden.
 */
import { FULL, stageOf } from '../../component/look/page'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, button, image, label, panel, states, view } from '../../core/layout/makers'
import { button_runTime } from '../../runtime/button_runTime'
import { art, feast } from './parts'

/**
 * The height with all three parts on the card; the states below shorten it. The paper behind the
 * parts ends 510 above the card's end, thus at 2510 here.
 */
const CARD = { width: 750, height: 3020 }
const ORANGE = '#E8702A'

/**
 * Has no width, and its four uses add none; they set a name and `y`, and the photo's one is also
 * flattened.
 */
const stripe = { skin: art('share_line'), sizeGrid: '0,20,0,20', height: 22, centerX: 0 }
/**
 * `lab_trophy` and `lab_letter` add no text to this and have to be given one. The letter has two
 * headings, and the stripe of the second lies 50 below that of the first, as the heading does.
 */
const heading = { font: FONT, color: ORANGE, fontSize: 36, centerX: 0 }

/** The picture that is shared. Its places are the picture's own pixels. */
const card = (v: Pick) =>
  box(
    { var: 'mBox', top: 0, bottom: 0, left: 0, right: 0 },
    image({ skin: art('top_box'), sizeGrid: '470,0,20,0', top: 0, bottom: 0, left: 0, right: 0 }),
    image({ skin: art('letter_bg'), sizeGrid: '60,60,10,60', centerX: 0, top: 400, bottom: 510, width: 690 }),
    image({ skin: art('letter_b'), centerX: 0, bottom: 211 }),
    image({ skin: art('leaf_b'), centerX: 0, bottom: 0 }),
    image({ skin: art('leaf_l'), left: 0, top: v(1050, 1150) }),
    image({ skin: art('leaf_r'), right: 0, top: v(640, 730) }),
    image(
      { var: 'img_head', x: 17, y: 30, width: 120, height: 120 },
      image({ renderType: 'mask', skin: art('head_mask'), x: 3, y: 3, width: 114, height: 114 }),
    ),
    label({ var: 'lab_name', font: FONT, color: INK, fontSize: 40, x: 150, y: 46, width: v(600, 500) }),
    label({ var: 'lab_time', font: FONT, color: INK, fontSize: 35, x: 150, y: 96, width: 500 }),
    image({ var: 'img_qrcode', x: 60, bottom: 242, width: 220, height: 220 }),
    box(
      { var: 'box_photo', centerX: 0, y: 492, width: v(700, 600), height: 520 },
      image({ var: 'line_photo', ...stripe, y: v(27, 28), scaleY: 0.8 }),
      label({ var: 'lab_photo', text: '砥砺前行，未来可期', ...heading }),
      image({ skin: art('photo_place'), centerX: 0, y: v(60, 64), width: 540, height: 405 }),
      image({ var: 'img_photo', centerX: 0, y: v(60, 64), width: 540, height: 405 }),
      label({ var: 'lab_photoTime', font: FONT, color: SOFT, fontSize: 24, centerX: 0, bottom: 10, visible: false }),
    ),
    box(
      { var: 'box_trophy', centerX: 0, y: 1020, width: v(700, 600), height: v(460, 400) },
      image({ var: 'line_trophy', ...stripe, y: 28 }),
      label({ var: 'lab_trophy', ...heading }),
      image({
        var: 'img_trophy',
        width: 274,
        height: 220,
        scaleX: 1.5,
        scaleY: 1.5,
        anchorX: 0.5,
        anchorY: 0.5,
        x: v(350, 300),
        y: 245,
      }),
    ),
    box(
      { var: 'box_letter', centerX: 0, y: 1490, width: v(700, 600), height: v(970, 900) },
      image({ var: 'line_letter1', ...stripe, y: 28 }),
      image({ var: 'line_letter', ...stripe, y: 78 }),
      label({ var: 'lab_letter1', text: '青栗思维', ...heading }),
      label({ var: 'lab_letter', ...heading, y: 50 }),
      image({ var: 'img_letter', centerX: 0, y: 110, width: 616, height: 850 }),
    ),
  )

/**
 * `const N` keeps the literal type of the name, such as 'btn_wx', instead of widening it to
 * string. The text hangs 40 below the picture, so a target takes 126 + 40 = 166; with their
 * middles 230 apart, 64 stay free between the two.
 */
const target = <const N extends string>(
  name: N,
  skin: string,
  text: string,
  place: { centerX: number; centerY: number },
) =>
  button(
    { var: name, runtime: button_runTime, stateNum: 1, skin: art(skin), width: 116, height: 126, ...place },
    label({ text, font: FONT, color: INK, fontSize: 32, centerX: 0, bottom: -40 }),
  )

/** The finished card, as large as parents can read it and drawn up and down, and beside it where it can go. */
export const upgrade_share = layout((v) => {
  // Used twice, as the panel's right margin and as the strip's width, so that the two meet without
  // overlapping. The strip's `left` is undefined so that this width counts.
  const strip = v(330, 400)
  // Turns the 750 wide card into 750, 1050 or 600. Its full height becomes 3020, 4228 or 2416,
  // hence the panel along `y`.
  const scale = v(1, 1.4, 0.8)
  const hidden = { visible: false }
  // Heights and places must fit each other. With the first values of `v`: without the photo, the
  // trophy takes its place at 492; 460 further, at 952, the letter begins, and its 970 end at
  // 1922, above the paper's end at 2480 - 510 = 1970. Without the trophy the letter follows the
  // photo, at 492 + 520 = 1012. The letter alone runs from 482 to 1452, with the paper's end at
  // 1510.
  return states(
    view(
      stageOf(v),
      // Else the letter is seen beside its picture.
      image({ skin: 'pages/background_image/bg_sky.jpg', ...FULL }),
      image({ var: 'img_bg', ...feast }),
      panel(
        { var: 'box_main', direction: 'y', visible: false, ...FULL, right: strip },
        box({ var: 'box_card', ...CARD, anchorX: 0.5, centerX: 0, top: 30, scaleX: scale, scaleY: scale }, card(v)),
      ),
      box(
        { ...FULL, left: undefined, width: strip },
        image({ skin: art('share_btnbg'), mouseThrough: false, ...FULL }),
        label({
          var: 'lab_title',
          text: '分享至',
          font: FONT,
          color: INK,
          fontSize: v(32, 46),
          centerX: 0,
          y: 200,
        }),
        box(
          { width: 500, height: 200, centerX: 0, centerY: 80, scaleX: v(1, 1.4), scaleY: v(1, 1.4) },
          target('btn_wx', 'share_wx', '微信', { centerX: 0, centerY: -120 }),
          target('btn_cricle', 'share_wxCircle', '朋友圈', { centerX: 0, centerY: 110 }),
        ),
        button({
          var: 'btn_close',
          runtime: button_runTime,
          stateNum: 1,
          skin: art('share_close'),
          width: 104,
          height: 112,
          top: 25,
          right: 25,
        }),
      ),
    ),
    {
      allShare: { box_card: { height: CARD.height } },
      noLetter: { box_card: { height: 2020 }, box_letter: hidden },
      noPhoto: {
        box_card: { height: 2480 },
        box_photo: hidden,
        box_trophy: { y: 492 },
        box_letter: { y: v(952, 950) },
      },
      letter: {
        box_card: { height: 2020 },
        box_photo: hidden,
        box_trophy: hidden,
        box_letter: { y: 482 },
      },
      noTrophy: {
        box_card: { height: 2540 },
        box_trophy: hidden,
        box_letter: { y: v(1012, 1010) },
      },
    },
  )
})
