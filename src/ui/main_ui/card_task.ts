/*
 * Lays out two views on one paper: the next lesson with `listPlan`, and the daily practice with
 * `imgPic`, `dailyList` and `btnGoDaily`, which start hidden. They occupy the same area, so
 * switching means hiding the parts of one as well as showing those of the other. In the lesson
 * view `labelCenterTips` lies over the lesson's name and date and stands in for them when there is
 * no lesson.
 */
import { stretched } from '../../component/look/controls'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list } from '../../core/layout/makers'
import { MIDDLE, paper, slot, titleOf } from './card_parts'

const art = (name: string) => `pages/main_ui/cards/${name}.png`
/**
 * Size of a row in both lists. With no spacing set, three rows take 312 of the list's height of
 * 350, and 38 remain for the top of the fourth. The list is 19 wider than a row.
 */
const ROW = { width: 534, height: 104 }
/** Width of the light that runs over the first row. */
const SHINE = 140
/**
 * Ground of a row. It is 98 high at y 3 in a row of 104, so neighbouring plates stand 6 apart.
 * `imgHighlight` lies outside the list and takes its place from `rows.y + plate.y`, 443, and its
 * height from here, so it keeps matching the first plate if these numbers change.
 */
const plate = { ...stretched('row', 'white'), y: 3, width: ROW.width, height: 98 }
/**
 * Spread before a label's own settings, so that a later `color: SOFT` wins over the ink given
 * here.
 */
const text = { font: FONT, color: INK }
/** Three rows and a part of the next one, which shows that there is more. */
const rows = { x: 50, y: 440, width: 553, height: 350, repeatX: 1, vScrollBarSkin: art('vscroll') }

/** The next lesson, and below it what to do now, or the levels of the daily practice. */
export const card_task = layout((v) =>
  slot(
    v,
    1,
    paper('green', 'imgBg'),
    titleOf('今日任务', 'green'),

    // The caption stands below its picture: name and date have all the room above the button.
    image({ skin: art('next_lesson'), x: 70, y: 202, width: 88, height: 88 }),
    label({
      var: 'labelTips',
      text: '下节课',
      ...text,
      x: 44,
      y: 290,
      width: 140,
      align: 'center',
      fontSize: 30,
      color: SOFT,
    }),
    label({ var: 'labelCourseName', ...text, x: 192, y: 212, width: 390, height: 60, fontSize: 44, valign: 'middle' }),
    label({ var: 'labelDate', ...text, x: 192, y: 276, fontSize: 35, color: SOFT }),
    label({
      var: 'labelCenterTips',
      text: '没有下节课了,\n快去约课吧~',
      ...text,
      x: 192,
      y: 214,
      width: 390,
      height: 120,
      fontSize: 46,
      leading: 12,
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
      { var: 'listPlan', ...rows },
      box(
        ROW,
        image({ var: 'bg', ...plate }),
        image({ var: 'imgLogo', x: 18, y: 12, width: 80, height: 80 }),
        label({ var: 'labelPlanTips', ...text, x: 112, y: 23, width: 320, height: 58, fontSize: 34, valign: 'middle' }),
        image({ var: 'btnPlan', x: 446, y: 13, width: 78, height: 82 }),
      ),
    ),
    image({
      var: 'imgHighlight',
      skin: art('shine'),
      x: rows.x,
      y: rows.y + plate.y,
      width: SHINE,
      height: plate.height,
      alpha: 0,
      mouseEnabled: false,
    }),
    image({ var: 'imgArrow', skin: art('finger'), x: 520, y: 456, width: 90, height: 90, mouseEnabled: false }),

    image({ var: 'imgPic', skin: art('img_dailyPic'), x: 55, y: 224, width: 540, height: 206, visible: false }),
    list(
      { var: 'dailyList', ...rows, visible: false },
      box(
        ROW,
        image({ ...plate }),
        label({ var: 'level', ...text, x: 24, y: 13, fontSize: 34 }),
        label({ var: 'week', ...text, x: 150, y: 17, fontSize: 26, color: SOFT }),
        label({ var: 'levelName', ...text, x: 24, y: 56, width: 290, height: 36, fontSize: 28, color: SOFT }),
        label({ var: 'labStatus', ...text, x: 262, y: 24, width: 190, height: 60, fontSize: 30, align: 'right' }),
        image({ var: 'btnGo', x: 462, y: 17, width: 66, height: 70 }),
      ),
    ),
    pressable('btnGoDaily', '去闯关', { colour: 'yellow', x: 520, y: 78, width: 210, height: 100, visible: false }),
  ),
)
