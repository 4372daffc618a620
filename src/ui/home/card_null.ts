import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'
import { paper, shade, whole } from './card_parts'

/** Stands where a tab has nothing to show. */
export const card_null = layout((v) =>
  view(
    { ...whole(v) },
    image({ var: 'courseBg', ...paper(v, 'pages/card/img_course.png') }, shade()),
    image({
      skin: 'pages/card/img_null.png',
      width: 380,
      height: 298,
      centerX: 0,
      centerY: v(-10, 0),
      scaleX: v(0.675, 1),
      scaleY: v(0.675, 1),
    }),
    label({
      var: 'lab_tip',
      text: '约课提醒',
      centerX: 0,
      y: v(70, 106),
      fontSize: v(44, 66),
      font: 'HuaKangw9',
      color: '#FFFFFF',
      stroke: v(7, 11),
      strokeColor: '#2E8FE0',
    }),
    label({
      var: 'lab_desc',
      text: '没有待上的课程了，赶紧联系客服预约新的课程吧。',
      centerX: 0,
      y: v(440, 682),
      width: v(600, 914),
      align: 'center',
      wordWrap: true,
      leading: v(10, 16),
      fontSize: v(32, 48),
      font: 'HuaKang',
      color: '#5F7982',
    }),
  ),
)
