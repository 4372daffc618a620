import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

const WIDTH = 1000
const FONT = 'HuaKang'

const message = {
  font: FONT,
  fontSize: 46,
  leading: 18,
  color: '#36515B',
  align: 'center' as const,
  valign: 'middle' as const,
  wordWrap: true,
  width: WIDTH - 160,
  height: 220,
  centerX: 0,
  y: 150,
}

const choice = <const N extends string>(name: N, text: string, x: number, skin: string, outline: string) =>
  image(
    { var: name, runtime: ImageRunTime, skin, x, y: 470, width: 400, height: 110 },
    label({
      text,
      font: FONT,
      fontSize: 44,
      color: '#FFFFFF',
      stroke: 8,
      strokeColor: outline,
      centerX: 0,
      centerY: -5,
    }),
  )

/** All screens show it as pads do. */
export const update_tips = layout({
  pad: () =>
    view(
      { width: 2048, height: 1536, top: 0, bottom: 0, left: 0, right: 0 },
      image({
        var: 'imgBg',
        skin: 'pages/main_ui/assets/img_mask.png',
        sizeGrid: '17,16,18,16',
        top: 0,
        bottom: 0,
        left: 0,
        right: 0,
      }),
      box(
        { var: 'box_board', anchorX: 0.5, anchorY: 0.5, centerX: 0, y: 768, width: WIDTH, height: 590 },
        image({ skin: 'pages/main_ui/assets/img_icon_17.png', centerX: 0, y: -150, width: 240, height: 240 }),
        image({
          skin: 'pages/main_ui/assets/img_bg_3.png',
          sizeGrid: '155,100,100,100',
          top: 0,
          bottom: 0,
          left: 0,
          right: 0,
        }),
        label({ text: '更新提醒', font: FONT, fontSize: 56, color: '#36515B', centerX: 0, y: 90 }),
        label({ ...message, var: 'labTip', text: '有新版本啦！更新到最新版本，就能使用这个功能' }),
        label({
          ...message,
          var: 'labAbility',
          text: '当前版本不支持这节课的音视频，请更新到最新版本再来上课',
          visible: false,
        }),
        choice('btnLaterUp', '稍后更新', 270, 'pages/main_ui/assets/btn_3.png', '#149D7D'),
        choice('btnImUp', '立即更新', 730, 'pages/main_ui/assets/btn_1.png', '#EF713A'),
        image({
          var: 'btnClose',
          runtime: ImageRunTime,
          skin: 'pages/main_ui/assets/img_close.png',
          x: WIDTH - 30,
          y: 30,
          width: 110,
          height: 110,
        }),
      ),
    ),
})
