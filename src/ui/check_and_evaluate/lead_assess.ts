import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, HIGH, sized, stageOf } from '../../component/look/page'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, richText, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { art } from './parts'

/** How the self-evaluations work, to read and to hear. */
export const lead_assess = layout((v) => {
  const u = sized(v, HIGH)
  const voice = <const N extends string>(name: N, skin: string, visible: boolean) =>
    image({
      var: name,
      runtime: ImageRunTime,
      skin: art(skin),
      x: u(1330),
      y: u(160),
      width: u(170),
      height: u(170),
      visible,
    })
  return view(
    stageOf(v),
    image(veil),
    box(
      { var: '_boxCpmLead', runtime: FitBox, centerX: 0, centerY: v(-30, -98, 60), width: u(1500), height: u(940) },
      image({ ...stretched('board', 'green'), ...FULL }),
      image({ skin: art('fox_peeks'), centerX: 0, y: u(-190), width: u(330), height: u(220) }),
      richText({ var: 'htmMy1', x: u(70), y: u(120), width: u(1130), height: u(90) }),
      voice('_btnPlaySound', 'btn_play', true),
      voice('_btnTimeOutPlay', 'btn_pause', false),
      label({
        var: '_aaaccc',
        x: u(90),
        y: u(270),
        width: u(1320),
        height: u(600),
        font: FONT,
        fontSize: u(v(46, 46, 56)),
        leading: u(22),
        color: INK,
        wordWrap: true,
      }),
      cross('_btnCloseCpmLead', u(1480), u(20), u(130)),
    ),
  )
})
