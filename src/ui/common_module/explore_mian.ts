import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, HIGH, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, richText, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'

const art = (name: string) => `common_module/explore/${name}.png`

/** How a review went. */
export const explore_mian = layout((v) => {
  const u = sized(v, HIGH)
  return view(
    stageOf(v),
    image(veil),
    box(
      { var: 'mBox', runtime: FitBox, centerX: 0, centerY: v(60, 40), width: u(1400), height: u(1160) },
      image({ ...stretched('board', 'yellow'), ...FULL }),
      image({ skin: art('cheering'), centerX: 0, y: u(-214), width: u(700), height: u(240) }),
      image({ var: 'img_icon', anchorX: 0.5, x: u(520), y: u(70), width: u(270), height: u(270), visible: false }),
      image({ var: 'img_line', skin: art('line'), x: u(700), y: u(110), width: 4, height: u(190), visible: false }),
      image({
        var: 'img_star',
        skin: art('star'),
        x: u(760),
        y: u(130),
        width: u(150),
        height: u(150),
        visible: false,
      }),
      label({ var: 'lab_star', text: '', font: 'Fredoka', fontSize: u(110), color: '#EF713A', x: u(920), y: u(140) }),
      richText({ var: 'htmlText', align: 'center', centerX: 0, y: u(372), width: u(1200), height: u(80) }),
      image({ var: 'img_time', skin: art('clock'), x: u(540), y: u(464), width: u(70), height: u(70) }),
      label({ var: 'lab_time', text: '', font: FONT, fontSize: u(50), color: SOFT, x: u(630), y: u(472) }),
      box(
        { var: 'listBox', centerX: 0, y: u(560), width: u(1240), height: u(340), visible: false },
        image({ var: 'listBg', ...stretched('row', 'white'), x: 0, y: 0, width: u(1240), height: u(340) }),
        list(
          {
            var: 'mList',
            x: u(40),
            y: u(24),
            width: u(1160),
            height: u(292),
            repeatX: 7,
            spaceY: u(10),
            vScrollBarSkin: '',
          },
          box(
            { width: u(165), height: u(140) },
            image({ var: 'subject_icon', centerX: 0, y: 0, width: u(84), height: u(84) }),
            label({ var: 'subject_text', font: 'Fredoka', fontSize: u(40), color: INK, centerX: 0, y: u(90) }),
          ),
        ),
      ),
      pressable('btn_review', '再次复习', { colour: 'white', x: u(410), y: u(1010), width: u(460), height: u(170) }),
      pressable('btn_evaluation', '去探索', { colour: 'orange', x: u(960), y: u(1010), width: u(500), height: u(180) }),
      cross('btn_close', u(1380), u(20), u(130)),
    ),
  )
})
