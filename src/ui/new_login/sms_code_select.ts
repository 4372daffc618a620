import { gridOf } from '../../component/look/controls'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'
import { FONT, FULL, INK } from './parts'

export const sms_code_select = layout((v) => {
  const [width, height] = v([435, 384] as const, [726, 640] as const)
  const row = v(42, 71)
  const index = v(44, 74)
  const frame = v(10, 16)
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
        x: v(50, 84),
        y: v(-12, -20),
        width: v(36, 60),
        height: v(20, 34),
      }),
      list(
        { var: 'listArea', left: frame, right: frame + index, top: frame, bottom: frame, vScrollBarSkin: '' },
        box(
          { width: width - index - frame * 2, height: row },
          image({ name: 'imgBg', sizeGrid: gridOf('row'), ...FULL }),
          label({ ...words, name: 'labName', left: v(18, 30), height: row, fontSize: v(22, 32) }),
          label({ ...words, name: 'labSMS', right: v(18, 30), height: row, fontSize: v(22, 32), align: 'right' }),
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
          label({ ...words, name: 'labelCh', ...FULL, fontSize: v(15, 24), align: 'center' }),
        ),
      ),
    ),
  )
})

const words = { font: FONT, color: INK, valign: 'middle' as const }
