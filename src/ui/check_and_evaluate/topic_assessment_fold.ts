/*
 * Lays out a strip of topic cards with a button for the step above it, and a list of steps that
 * opens over the page. That list and its dark background are hidden at first and have a higher
 * `zOrder`, so they cover the cards and the arrows once shown. Hiding `boxStepVisible` takes the
 * step button away as a whole.
 */
import { stretched } from '../../component/look/controls'
import { back, FULL, heading, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'
import { arrows, CARD, card, cardSized, choice, nothing, strip } from './parts'

/** Topics to explore once more, by category and step. */
export const topic_assessment_fold = layout((v) => {
  const u = sized(v)
  // What lies inside a card is measured with `c`, the rest of the page with `u`. The card itself
  // uses `cardSized`, so words measured with `u` could slip out of their place in it.
  const c = cardSized(v)
  // The card is filled without a gap to spare: the name ends at 326 + 76 = 402, the lessons run
  // from 406 to 496, and a middle button begins at 578 - 82 = 496. With the card's usual name,
  // which reaches 336 + 148 = 484, the lessons would be covered.
  return view(
    stageOf(v),
    back(v),
    heading(v, '青栗益智专题探索', '_lableTip'),
    pressable('_btnTopAll', '全部', { colour: 'white', x: v(1780, 1880), y: u(110), width: u(270), height: u(140) }),
    box(
      { var: 'boxStepVisible', x: u(230), y: u(40), width: u(300), height: u(140) },
      pressable('_btnMatchBox', 'Step 1 ', {
        colour: 'blue',
        x: u(150),
        y: u(70),
        width: u(300),
        height: u(140),
        fontSize: u(54),
        label: 'labStep',
      }),
    ),
    strip(
      v,
      '_listTopic',
      card(
        v,
        // The lessons that it is about follow, also in two lines.
        { picture: '_gameImg', title: '_lableName', y: 326, height: 76 },
        label({
          var: '_lableSelf',
          x: c(40),
          y: c(406),
          width: c(CARD.width - 80),
          height: c(90),
          font: FONT,
          fontSize: c(v(32, 32, 34)),
          leading: c(4),
          color: SOFT,
          align: 'center',
          valign: 'middle',
          wordWrap: true,
        }),
        choice(v, '_btnStart', '开始探索'),
        choice(v, '_btnContione', '继续探索', 'middle', { colour: 'green' }),
        choice(v, '_btnLookReport', '查看报告', 'left', { colour: 'blue', label: 'lab_txt' }),
        choice(v, '_btnAgain', '重新探索', 'right', { colour: 'white' }),
      ),
    ),
    nothing(v, '_endImg', '专题暂时未送达'),
    arrows(v),
    box(
      { var: 'boxListParent', visible: false, zOrder: 2, ...FULL },
      image({ var: '_btnBlackMeng', skin: 'pages/main_ui/assets/img_mask.png', sizeGrid: '17,16,18,16', ...FULL }),
      box(
        { x: u(230), y: u(200), width: u(700), height: u(900) },
        image({ ...stretched('board', 'white'), ...FULL }),
        list(
          { var: 'listStepSel', x: u(40), y: u(40), width: u(620), height: u(820), repeatX: 1, vScrollBarSkin: '' },
          box(
            { width: u(620), height: u(102), mouseEnabled: true },
            image({ var: 'imgBg', ...stretched('button', 'green'), ...FULL }),
            label({ var: 'labStepType', font: FONT, fontSize: u(50), color: INK, centerX: 0, centerY: u(-4) }),
          ),
        ),
      ),
    ),
  )
})
