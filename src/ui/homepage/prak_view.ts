import { stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

const art = (name: string) => `pages/main_ui/assets/${name}.png`

/** Stands in for the playground while a store reviews the client. */
export const prak_view = layout((v) =>
  view(
    stageOf(v),
    image({
      var: 'btn_return',
      runtime: ImageRunTime,
      skin: art('img_icon_3'),
      x: v(105, 127),
      y: v(95, 127),
      width: v(90, 135),
      height: v(90, 135),
    }),
    image(
      { skin: art('img_tips_2'), centerX: 0, top: 0, width: v(365, 466), height: v(139, 165) },
      label({
        text: '青栗游乐园',
        centerX: 0,
        centerY: v(-6, -8),
        font: 'HuaKang',
        fontSize: v(44, 56),
        color: '#FFFFFF',
        stroke: 8,
        strokeColor: '#EF713A',
      }),
    ),
    image({ skin: art('img_wukecheng'), centerX: 0, centerY: v(-40, -60), width: v(420, 600), height: v(420, 600) }),
    label({
      text: '青栗游乐园建设中,暂未开放',
      centerX: 0,
      centerY: v(220, 310),
      font: 'HuaKang',
      fontSize: v(40, 56),
      color: '#36515B',
    }),
  ),
)
