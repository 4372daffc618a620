/*
 * Lays out a window over a veiled page, with a picture on the left, the lesson's title, time and
 * text on the right and two buttons below. Everything in it is a child of imgInfo, so positions
 * count from the board's corner and the board stays centred at either size. The texts start empty
 * and are filled through their var names.
 */
import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'

/** What a recorded lesson is about, and what can be said and read about it afterwards. */
export const class_info = layout((v) => {
  const [width, height] = [v(1500, 1780), v(690, 900)]
  const left = v(680, 800)
  // Reaches from beside the picture to a margin at the right: 1500 - 680 - 60 gives 760 on a wide
  // screen. The title is cut off beyond it, while labTips wraps and scrolls.
  const line = { x: left, width: width - left - v(60, 80), font: FONT }
  const action = { y: height - v(92, 120), width: v(330, 400), height: v(116, 150) }
  return view(
    stageOf(v),
    image(veil),
    image(
      {
        var: 'imgInfo',
        ...stretched('board', 'white'),
        mouseThrough: false,
        centerX: 0,
        centerY: 0,
        width,
        height,
      },
      image({ var: 'imgClassIcon', x: v(60, 70), y: v(66, 90), width: v(570, 670), height: v(380, 447) }),
      label({
        var: 'labClassTitle',
        text: '',
        ...line,
        y: v(60, 84),
        height: v(62, 80),
        fontSize: v(46, 60),
        color: INK,
        overflow: 'hidden',
      }),
      label({ var: 'labTime', text: '', ...line, y: v(138, 188), fontSize: v(32, 40), color: SOFT }),
      label({
        var: 'labTips',
        text: '',
        ...line,
        y: v(198, 268),
        height: v(320, 430),
        fontSize: v(36, 46),
        color: INK,
        leading: v(12, 16),
        wordWrap: true,
        overflow: 'scroll',
      }),
      pressable('btnLookReport', '查看报告', { colour: 'white', label: 'labLook', x: v(500, 600), ...action }),
      pressable('btnAppraise', '发表评价', { colour: 'orange', label: 'labAppraise', x: v(960, 1160), ...action }),
      cross('btnClose', width - v(34, 44), v(34, 44), v(110, 130)),
    ),
  )
})
