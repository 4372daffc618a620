/*
 * Shows a notice in the middle of a full background, a title sign at the top and a button to
 * leave, the only node here with a name. The notice's content is 1200 by 900: the picture takes
 * 740 and the white board starts at 720, so they overlap by 20 and end exactly at 900.
 */
import { stretched } from '../../component/look/controls'
import { FULL, stageOf } from '../../component/look/page'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'

/**
 * Path of a picture by its bare name; the two backgrounds lie in another folder and are written
 * out.
 */
const art = (name: string) => `pages/main_ui/assets/${name}.png`

/** Stands in for the playground while a store reviews the client. */
export const prak_view = layout((v) =>
  view(
    stageOf(v),
    image({ skin: v('pages/background_new/bg_view_pc.jpg', 'pages/background_new/bg_view_ipad.jpg'), ...FULL }),
    box(
      { runtime: FitBox, room: { above: v(130, 240), below: v(30, 160), rows: 900, columns: 1500 } },
      box(
        { width: 1200, height: 900, centerX: 0 },
        image({ skin: art('img_wukecheng'), width: 1200, height: 740 }),
        image({ ...stretched('board', 'white'), x: 70, y: 720, width: 1060, height: 180 }),
        label({ text: '青栗游乐园建设中,暂未开放', font: FONT, fontSize: 68, color: INK, centerX: 0, y: 766 }),
      ),
    ),
    image(
      { skin: art('img_tips_2'), centerX: 0, top: 0, width: v(440, 580), height: v(150, 190) },
      label({ text: '青栗游乐园', ...wordsOn('orange', v(62, 80)), centerX: 0, centerY: v(-8, -10) }),
    ),
    image({
      var: 'btn_return',
      runtime: ImageRunTime,
      skin: art('img_icon_3'),
      x: v(105, 127),
      y: v(95, 127),
      width: v(110, 140),
      height: v(110, 140),
    }),
  ),
)
