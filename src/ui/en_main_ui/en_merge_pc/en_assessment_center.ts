/*
 * Shows two large ways side by side, stage tests on the left and monthly tests on the right, over
 * the common test page. One function builds both sides, and a FitBox holds them within the room
 * that the heading and the edges leave. A yellow bubble and its text wait hidden above each board.
 */
import { stretched } from '../../../component/look/controls'
import { FULL, sized, stageOf } from '../../../component/look/page'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { layout, type Pick } from '../../../core/layout/layout'
import { box, image, label, view } from '../../../core/layout/makers'
import { FitBox } from '../../../runtime/FitBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { testPage } from './test_parts'

/**
 * side chooses everything that differs by place: -1 gives the left, purple board with the picture
 * jdrk, 1 the right, orange one with ycrk. The three type parameters keep the names literal.
 */
const entry = <const B extends string, const I extends string, const L extends string>(
  v: Pick,
  button: B,
  bubble: I,
  said: L,
  text: string,
  side: -1 | 1,
) => {
  const u = sized(v, 0.72)
  // Before u, the middles are 480 from the centre and the boards 760 wide, so each begins 100 from
  // the centre and 200 stays free between them.
  const middle = { centerX: side * u(480) }
  // Bubble and text are siblings of the button, in drawing order. The bubble reaches from -410 to
  // -250 and the board begins at -290, so it laps over the board by 40 before u. The text ignores
  // the mouse, so a press on it can reach the bubble.
  return [
    image(
      {
        var: button,
        runtime: ImageRunTime,
        ...stretched('board', side < 0 ? 'purple' : 'orange'),
        ...middle,
        centerY: u(90),
        width: u(760),
        height: u(760),
      },
      image({
        skin: `en_student_res/en_merge_pc/assessmentcenter/${side < 0 ? 'jdrk' : 'ycrk'}.png`,
        centerX: 0,
        y: u(110),
        width: u(400),
        height: u(400),
      }),
      label({ text, ...wordsOn(side < 0 ? 'purple' : 'orange', u(96)), centerX: 0, y: u(570) }),
    ),
    image({
      var: bubble,
      ...stretched('button', 'yellow'),
      ...middle,
      centerY: u(-330),
      mouseEnabled: true,
      width: u(560),
      height: u(160),
      visible: false,
    }),
    label({
      var: said,
      text: '',
      font: FONT,
      fontSize: u(58),
      color: INK,
      align: 'center',
      overflow: 'hidden',
      ...middle,
      centerY: u(-336),
      width: u(500),
      visible: false,
      mouseEnabled: false,
    }),
  ] as const
}

/** Where a child finds its English tests. What is due now stands over the others. */
export const en_assessment_center = layout((v) =>
  view(
    { ...stageOf(v), ...FULL },
    ...testPage(v, '测评中心'),
    box(
      { runtime: FitBox, room: { above: v(130, 190), below: v(30, 90), rows: v(660, 920), columns: v(1420, 1900) } },
      ...entry(v, 'btnPhase', 'imgPhase', 'labPhase', '阶段测评', -1),
      ...entry(v, 'btnMonth', 'imgMonth', 'labMonth', '月度测评', 1),
    ),
  ),
)
