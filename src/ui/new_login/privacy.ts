/*
 * Builds a dialog with a title picture, a scrolling list of text lines and a confirm button. The
 * page fills mList with lines it has already broken to the widths and font sizes in LINE, so a
 * cell's label must keep exactly those measures. The other sizes on the board are scaled through
 * u.
 */
import { gridOf } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { FULL, stageOf } from '../../component/look/page'
import { INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { action, sized } from './parts'

/** The page breaks its text into lines for these measures of a cell's label. */
export const LINE = { wide: { width: 683, fontSize: 23 }, pad: { width: 1175, fontSize: 40 } }

export const privacy = layout((v) => {
  // These reach the label unscaled, unlike the sizes passed through u; scaling them would make the
  // page's line breaks wrong. A cell is 1.6 times its font size high: 23 gives 36.8, rounded to
  // 37, and 40 gives 64.
  const { width, fontSize } = v(LINE.wide, LINE.pad)
  const u = sized(v(0.58, 1))
  return view(
    stageOf(v),
    image({ ...veil, var: 'bg' }),
    box(
      {
        runtime: FitBox,
        centerX: 0,
        centerY: 0,
        width: u(1340),
        height: u(1220),
      },
      image({ skin: 'pages/main_ui/assets/img_bg_14.png', sizeGrid: gridOf('board'), ...FULL }),
      image({
        var: 'img_title',
        skin: 'pages/new_login/assets/img_privacy_tips.png',
        centerX: 0,
        y: u(50),
        width: u(600),
        height: u(90),
      }),
      list(
        {
          var: 'mList',
          x: u(80),
          y: u(170),
          width: width + u(50),
          height: u(830),
          vScrollBarSkin: 'pages/new_main/page/vscroll.png',
        },
        box(
          { name: 'render', width, height: Math.round(fontSize * 1.6) },
          label({ name: 'label', width, fontSize, font: 'PingFang', color: INK }),
        ),
      ),
      action(u, 'btnOk', '确定', { y: 1040, look: 'done' }),
    ),
  )
})
