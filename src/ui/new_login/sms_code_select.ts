/*
 * Builds a drop-down for choosing an area code: a list of codes and an index of letters, side by
 * side on a board that starts hidden. Beneath it btnAreaCode covers the page and so can take taps
 * beside the board. The board gets no x or y here, which leaves its place to the page.
 */
import { gridOf } from '../../component/look/controls'
import { FULL } from '../../component/look/page'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'

export const sms_code_select = layout((v) => {
  const [width, height] = v([620, 550] as const, [780, 700] as const)
  const row = v(72, 84)
  const index = v(50, 74)
  // Margin inside the board on all four sides. On wide screens a row of listArea is 620 - 50 - 68
  // = 502 wide, just what the list's insets leave. A letter is (550 - 68) / 23 - 1, about 19.96
  // high, so 23 of them take 459 of the 482 available.
  const frame = 34
  return view(
    { width: 2048, height: 1536, ...FULL },
    box({ var: 'btnAreaCode', ...FULL }),
    image(
      {
        var: 'btnCodeBg',
        skin: 'pages/new_login/assets/img_rec.png',
        sizeGrid: gridOf('board'),
        width,
        height,
        visible: false,
        mouseThrough: true,
      },
      image({
        skin: 'pages/new_login/assets/img_trigon.png',
        x: 84,
        y: -20,
        width: 60,
        height: 36,
      }),
      list(
        { var: 'listArea', left: frame, right: frame + index, top: frame, bottom: frame, vScrollBarSkin: '' },
        box(
          { width: width - index - frame * 2, height: row },
          image({ name: 'imgBg', sizeGrid: gridOf('row'), ...FULL, top: 3, bottom: 3 }),
          label({ ...words, name: 'labName', left: 30, height: row, fontSize: v(30, 34) }),
          label({ ...words, name: 'labSMS', right: 30, height: row, fontSize: v(30, 34), align: 'right' }),
        ),
      ),
      list(
        {
          var: 'listCh',
          elasticEnabled: false,
          right: frame,
          width: index,
          top: frame,
          bottom: frame,
          vScrollBarSkin: '',
        },
        box(
          { width: index, height: (height - frame * 2) / 23 - 1 },
          label({ ...words, name: 'labelCh', ...FULL, fontSize: v(18, 24), align: 'center' }),
        ),
      ),
    ),
  )
})

/**
 * Font size and height are left out because they depend on the screen and on the list.
 */
const words = { font: FONT, color: INK, valign: 'middle' as const }
