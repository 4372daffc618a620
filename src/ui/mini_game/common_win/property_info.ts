/*
 * Draws the pet's card on a board that springs open: ground, head, name, level and date at the
 * left, four needs at the right, and two more counts below those. `need`, `numbers` and `fact`
 * make the repeated pieces and carry each given name into the type, so a page can reach the bars
 * and numbers as members. Texts and numbers start empty and the bars start without width, so the
 * card says nothing until it is filled.
 */
import { cross, SPRINGING, veil } from '../../../component/look/note'
import { FONT, INK, SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, fontClip, image, label, view } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { games, PAGE } from './parts'

/**
 * `need` builds two paths from one word: 'mood' gives `info_mood.png` for the picture and
 * `info_bar_mood.png` for the bar.
 */
const art = (name: string) => `ql_sprite/public/info_${name}.png`
/**
 * Size of a whole glass. The track has it from the start, while the bar over it begins at width 0
 * and covers the track at 430.
 */
const BAR = { width: 430, height: 52 }
/**
 * Distance from one need to the next. Place 0 stands at y 100 and place 3 at 100 + 3 × 118 = 454,
 * so the last one ends at 554, above the counts at 588.
 */
const ROW = 118

/** A need: its picture, a glass that fills, and its numbers. */
const need = <const B extends string, const N extends string, const T extends string = never>(
  place: number,
  icon: string,
  bar: B,
  count: N,
  track?: T,
) =>
  box(
    { x: 520, y: 100 + place * ROW, width: 860, height: 100 },
    image({ skin: art(icon), width: 96, height: 96 }),
    image({ ...(track && { var: track }), skin: art('track'), sizeGrid: ENDS, x: 120, y: 22, ...BAR }),
    image({ var: bar, skin: art(`bar_${icon}`), sizeGrid: ENDS, x: 120, y: 22, ...BAR, width: 0 }),
    numbers(count, 575, 20),
  )
/**
 * Borders that don't stretch, so the ends of a bar keep their shape as it widens. Two of them make
 * 52, the full height of a bar and the least width that holds both ends.
 */
const ENDS = '26,26,26,26'

/**
 * The sheet names the signs in the order of the picture, so a value may hold digits and a slash,
 * as in 30/100, but nothing else.
 */
const numbers = <const N extends string>(name: N, x: number, y: number) =>
  fontClip({
    var: name,
    skin: art('digits'),
    sheet: '0123456789/',
    value: '',
    x,
    y,
    width: 270,
    height: 56,
    spaceX: -2,
  })

/**
 * The text is centred in 400 units from x 60, so its middle is at 260, the same as that of the
 * head and the ground.
 */
const fact = <const N extends string>(name: N, y: number, fontSize: number, color: string) =>
  label({ var: name, text: '', x: 60, y, width: 400, height: 70, align: 'center', font: FONT, fontSize, color })

/** The pet's card: who it is, and what it needs. */
export const property_info = layout({
  // The first need alone passes a name for its track, `proImg`. For the others `track` is
  // undefined, so the spread adds nothing and their tracks are no members.
  pad: () =>
    view(
      PAGE,
      image({ var: 'bg', ...veil }),
      image(
        {
          var: 'all',
          ...SPRINGING,
          skin: games('tanchuangkuang'),
          sizeGrid: '84,84,94,84',
          centerX: 0,
          centerY: 0,
          width: 1440,
          height: 820,
        },
        image({ skin: art('ground'), x: 80, y: 90, width: 360, height: 360 }),
        box({
          runtime: QoSkeleton,
          url: 'game_res/game_homepage/spine/sprite/qingli_head.sk',
          curAniName: 'head_happy',
          x: 260,
          y: 400,
          skeX: 0,
          skeY: 0,
          scaleX: 1.2,
          scaleY: 1.2,
          bLoop: true,
        }),
        fact('nameLab', 470, 56, INK),
        image({ skin: art('level'), x: 170, y: 548, width: 180, height: 76 }),
        label({
          var: 'lvLab',
          text: '',
          x: 250,
          y: 548,
          width: 80,
          height: 66,
          valign: 'middle',
          font: FONT,
          fontSize: 44,
          color: '#FFFFFF',
        }),
        fact('dateLab', 650, 36, SOFT),
        need(0, 'hunger', 'proOrange', 'labOrange', 'proImg'),
        need(1, 'clean', 'proCyan', 'labCyan'),
        need(2, 'mood', 'proYellow', 'labRed'),
        need(3, 'wisdom', 'proBlue', 'labBlue'),
        image({ skin: art('weary'), x: 520, y: 588, width: 96, height: 96 }),
        numbers('labYellow', 640, 608),
        image({ skin: art('star'), x: 980, y: 588, width: 96, height: 96 }),
        numbers('starCount', 1095, 608),
        cross('btnClose', 1400, 40),
      ),
    ),
})
