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
  const voice = <const N extends string>(name: N, skin: string, visible: boolean) =>
    image({
      var: name,
      runtime: ImageRunTime,
      skin: art(skin),
      x: u(1316),
      y: u(176),
      width: u(190),
      height: u(190),
      visible,
    })
  return view(
    stageOf(v),
    image(veil),
    box(
      { var: '_boxCpmLead', runtime: FitBox, centerX: 0, centerY: v(-30, -98, 60), width: u(1500), height: u(940) },
      image({ ...stretched('board', 'green'), ...FULL }),
      image({ skin: art('fox_peeks'), centerX: 0, y: u(-190), width: u(330), height: u(220) }),
      image({ ...stretched('row', 'orange'), x: u(64), y: u(86), width: u(1372), height: u(180) }),
      richText({
        var: 'htmMy1',
        x: u(110),
        y: u(146),
        width: u(920),
        height: u(60),
        scaleX: v(1.32, 1.2),
        scaleY: v(1.32, 1.2),
      }),
      voice('_btnPlaySound', 'btn_play', true),
      voice('_btnTimeOutPlay', 'btn_pause', false),
      label({
        var: '_aaaccc',
        x: u(80),
        y: u(290),
        width: u(1360),
        height: u(590),
        font: FONT,
        fontSize: u(54),
        leading: u(36),
        color: INK,
        valign: 'middle',
        wordWrap: true,
      }),
      cross('_btnCloseCpmLead', u(1480), u(20), u(130)),
    ),
  )
})
