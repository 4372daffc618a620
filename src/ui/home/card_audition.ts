/*
 * Draws both states of the card on top of each other. The icons of the three steps and their
 * captions are separate boxes of the same size, so their positions match, and btnReady and btnGo
 * stand on the same spot. Nothing here hides either state, so the code that uses the card has to
 * choose which parts show.
 */
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { button, dateTag, ground, layer, title, whole } from './card_parts'

/** A free lesson: first the offer, and once it is claimed, what happens next. */
export const card_audition = layout((v) =>
  view(
    { ...whole(v) },
    ground(v, 'pages/card/img_audition_bg.png'),
    box(
      { var: 'images', left: 0, top: 0, ...layer(v) },
      title('pages/card/card_title_4.png'),
      image({ var: 'imgIcon', skin: 'pages/card/bg_auditon.png', centerX: 0, y: 224 }),
      box(
        { var: 'imgReady', width: 1096, height: 880 },
        ...[13, 14, 15].map((n, i) =>
          image({ skin: `pages/card/icon_${n}.png`, width: 180, height: 180, x: 138 + i * 320, y: 350 }),
        ),
        ...[16, 17].map((n, i) => image({ skin: `pages/card/icon_${n}.png`, x: 338 + i * 320, y: 418 })),
      ),
      box(
        { var: 'labelReady', width: 1096, height: 880 },
        step('领取试听课', 228, '#EF713A'),
        step('顾问联系约课', 548, '#C9C9C9'),
        step('体验上课', 868, '#C9C9C9'),
        label({ text: '课程顾问将尽快与您电话联系', x: 548, y: 280, anchorX: 0.5, ...WORDS, color: '#EF713A' }),
      ),
      label({
        var: 'labAdvertisement',
        text: '爱学爱思考，小班直播好',
        width: 789,
        align: 'center',
        centerX: 0,
        y: 640,
        ...WORDS,
        color: '#36515B',
      }),
      button(['btnReady', 'readySkin', 'readyLabel'], {
        text: '课前准备',
        skin: 'pages/card/bg_btn_2.png',
        x: 548,
        y: 796,
        width: 424,
      }),
      button(['btnGo', 'goSkin', 'lab_go'], {
        text: '免费领取',
        skin: 'pages/card/bg_btn_0.png',
        x: 548,
        y: 796,
        width: 424,
      }),
    ),
    dateTag(v),
  ),
)

/**
 * A const can't be read above its own line while the module loads, so the layout function must not
 * run before loading ends. The same holds for step.
 */
const WORDS = { fontSize: 44, font: 'HuaKangw9' } as const

/**
 * x is the middle of the caption, not its left edge. The icons start at 138 + i * 320 and are 180
 * wide, so their middles are 228, 548 and 868, the values passed here.
 */
const step = (text: string, x: number, color: string) =>
  label({ text, x, y: 560, anchorX: 0.5, fontSize: 42, font: 'HuaKangw9', color })
