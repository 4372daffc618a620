/*
 * Lays out a board with a spoken and a written explanation: a strip with rich text and a voice
 * button on top, and below it the rules with a picture of their signs. The board's width, the
 * letters and the leading depend on the screen, and the other positions are worked out from them.
 */
import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, sized, stageOf } from '../../component/look/page'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, richText, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { art } from './parts'

/** How the self-evaluations work, to read and to hear. */
export const lead_assess = layout((v) => {
  const u = sized(v, 0.68)
  /** Phones have more room beside the board than below it. */
  const width = v(1624, 1624, 2144)
  const fontSize = v(54, 54, 73)
  const leading = v(36, 36, 24)
  // The height of one line of the rules: 54 + 36 = 90, and 73 + 24 = 97 on phones. The picture of
  // signs is measured in it, so letters and leading can change without the two drifting apart.
  const line = fontSize + leading
  // Play and pause stand in the same place, so one must be hidden whenever the other is shown. It
  // starts with play, and only the visible one gets motion.
  const voice = <const N extends string>(name: N, skin: string, visible: boolean) =>
    image({
      var: name,
      runtime: ImageRunTime,
      skin: art(skin),
      x: u(width - 184),
      y: u(176),
      width: u(v(190, 190, 220)),
      height: u(v(190, 190, 220)),
      visible,
      motion: visible,
    })
  // The signs are centred on 585, the middle of the label, which runs from 290 to 880. Five lines
  // of 90 make them 450 high, from 360 to 810. A rule that wraps onto a second line would push the
  // words away from their signs.
  return view(
    stageOf(v),
    image(veil),
    box(
      { var: '_boxCpmLead', runtime: FitBox, centerX: 0, centerY: v(-30, -98, 60), width: u(width), height: u(940) },
      image({ ...stretched('board', 'green'), ...FULL }),
      image({ skin: art('fox_peeks'), centerX: 0, y: u(-190), width: u(330), height: u(220) }),
      image({ ...stretched('row', 'orange'), x: u(64), y: u(86), width: u(width - 128), height: u(180) }),
      richText({
        var: 'htmMy1',
        x: u(110),
        y: u(v(146, 146, 130)),
        width: u(920),
        height: u(60),
        scaleX: v(1.32, 1.2, 2.1),
        scaleY: v(1.32, 1.2, 2.1),
      }),
      image({
        skin: art('hand'),
        x: u(width - v(430, 430, 436)),
        y: u(112),
        width: u(128),
        height: u(128),
      }),
      voice('_btnPlaySound', 'btn_play', true),
      voice('_btnTimeOutPlay', 'btn_pause', false),
      // One picture for each line of the client's own rules.
      image({
        var: 'img_signs',
        skin: art('rules'),
        x: u(80),
        y: u(585 - line * 2.5),
        width: u(line * 0.92),
        height: u(line * 5),
      }),
      label({
        var: '_aaaccc',
        x: u(106 + line * 0.92),
        y: u(290),
        width: u(width - 166 - line * 0.92),
        height: u(590),
        font: FONT,
        fontSize: u(fontSize),
        leading: u(leading),
        color: INK,
        valign: 'middle',
        wordWrap: true,
      }),
      cross('_btnCloseCpmLead', u(width - 20), u(20), u(130)),
    ),
  )
})
