import { stretched } from '../../component/look/controls'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list } from '../../core/layout/makers'
import { MIDDLE, paper, slot, titleOf } from './card_parts'

const art = (name: string) => `pages/main_ui/cards/${name}.png`
const ROW = { width: 540, height: 118 }
const plate = { ...stretched('row', 'white'), y: 5, width: ROW.width, height: 108 }
const text = { font: FONT, color: INK }

/** The next lesson, and below it what to do now, or the levels of the daily practice. */
export const card_task = layout((v) =>
  slot(
    v,
    1,
    paper('green', 'imgBg'),
    titleOf('今日任务', 'green'),

    image({ skin: art('next_lesson'), x: 56, y: 232, width: 120, height: 120 }),
    label({ var: 'labelCourseName', ...text, x: 192, y: 232, width: 390, height: 52, fontSize: 42, valign: 'middle' }),
    label({ var: 'labelDate', ...text, x: 192, y: 290, fontSize: 34, color: SOFT }),
    label({
      var: 'labelCenterTips',
      text: '没有下节课了,\n快去约课吧~',
      ...{ ...text, x: 192, y: 240, width: 390, height: 120, fontSize: 40, leading: 10 },
    }),
    pressable('btnAction', '课前准备', {
      colour: 'orange',
      x: MIDDLE,
      y: 384,
      width: 400,
      height: 108,
      label: 'labelAction',
      fontSize: 44,
    }),

    list(
      { var: 'listPlan', x: 55, y: 440, ...{ width: 540, height: 354 }, repeatX: 1, vScrollBarSkin: '' },
      box(
        ROW,
        image({ var: 'bg', ...plate }),
        image({ var: 'imgLogo', x: 18, y: 19, width: 80, height: 80 }),
        label({ var: 'labelPlanTips', ...text, x: 112, y: 30, width: 320, height: 58, fontSize: 34, valign: 'middle' }),
        image({ var: 'btnPlan', skin: art('go'), x: 446, y: 20, width: 78, height: 82 }),
      ),
    ),
    image({ var: 'imgArrow', skin: art('finger'), x: 520, y: 470, width: 90, height: 90, mouseEnabled: false }),

    list(
      {
        var: 'dailyList',
        ...{ x: 55, y: 440, width: 540, height: 354 },
        repeatX: 1,
        vScrollBarSkin: '',
        visible: false,
      },
      box(
        ROW,
        image({ ...plate }),
        label({ var: 'level', ...text, x: 24, y: 18, fontSize: 34 }),
        label({ var: 'week', ...text, x: 150, y: 22, fontSize: 26, color: SOFT }),
        label({ var: 'levelName', ...text, x: 24, y: 66, width: 290, height: 36, fontSize: 28, color: SOFT }),
        label({ var: 'labStatus', ...text, x: 262, y: 30, width: 190, height: 60, fontSize: 30, align: 'right' }),
        image({ var: 'btnGo', x: 462, y: 24, width: 66, height: 70 }),
      ),
    ),
    pressable('btnGoDaily', '去闯关', { colour: 'yellow', x: 520, y: 78, width: 210, height: 100, visible: false }),
  ),
)
