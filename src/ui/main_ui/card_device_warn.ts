import { layout } from '../../core/layout/layout'
import { image } from '../../core/layout/makers'
import { go, line, MIDDLE, small, titled } from './card_parts'

/** The test of camera and microphone found a fault. */
export const card_device_warn = layout((v) =>
  titled(
    v,
    'orange',
    '设备检测',
    image({ skin: 'pages/main_ui/cards/img_device.png', x: MIDDLE, anchorX: 0.5, y: 226, width: 420, height: 270 }),
    line('', { text: '设备检测不通过', y: 520, fontSize: 46, color: '#F7351B' }),
    small('labDes', { text: '将影响宝贝上课体验', y: 590 }),
    go('btnDetail', '详情'),
  ),
)
