/*
 * Builds the screen of a running match in two layers: the scene in a CoverBox, and a full-size box
 * with the back button, the clock and two counters. The named clips hold only starting values such
 * as 00 and 0/15, for other code to overwrite. The bar at the right is measured against the title
 * that question in frame.ts draws, so the two have to be changed together.
 */
import { stretched } from '../../../component/look/controls'
import { FULL } from '../../../component/look/page'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, fontClip, image, label, view } from '../../../core/layout/makers'
import { CoverBox } from '../../../runtime/CoverBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { PAGE } from '../common_win/parts'
import { calculate as art, common, PAD } from './frame'

/**
 * The sheet lists the characters in the order of the picture; the slash serves the counters and
 * the colon the clock.
 */
const digits = { skin: art('match_digits.png'), sheet: '0123456789/:', y: 24, height: 60 } as const

/**
 * A counter is 410 wide, so those at 380 and 810 leave 20 between them and 20 before the bar's end
 * at 1240.
 */
const counter = <const N extends string>(name: N, icon: string, word: string, x: number) =>
  box(
    { x, width: 410, height: 106 },
    image({ ...stretched('board', 'white'), width: 410, height: 106 }),
    image({ skin: art(icon), x: 24, y: 18, width: 62, height: 62 }),
    label({ text: word, x: 92, y: 30, font: FONT, fontSize: 46, color: INK }),
    fontClip({ var: name, ...digits, value: '0/15', x: 190, width: 204, align: 'center' }),
  )

/** A match: its scene, and above it the way back, the clock and what was answered. Questions come over it. */
export const calculate = layout({
  // The bar is 1240 wide at scale 0.7, thus 868, and with 24 at the right it takes 892. Question
  // titles end 916 from the right, which leaves a gap of 24.
  pad: () =>
    view(
      { ...PAGE, coversStage: true },
      box(
        { var: 'all', runtime: CoverBox },
        image({
          var: 'bg',
          skin: art('jsdr_kz_bg.jpg'),
          x: PAD.width / 2,
          y: PAD.height / 2,
          anchorX: 0.5,
          anchorY: 0.5,
          scaleX: 2,
          scaleY: 2,
        }),
      ),
      box(
        { var: 'boxS', mouseThrough: true, ...FULL },
        image({
          var: 'closeBtn',
          runtime: ImageRunTime,
          skin: common('menu_btn_back.png'),
          x: 98,
          y: 90,
          width: 150,
          height: 150,
        }),
        box(
          {
            var: 'itemBox',
            width: 1240,
            height: 106,
            anchorX: 1,
            right: 24,
            y: 48,
            scaleX: 0.7,
            scaleY: 0.7,
            mouseThrough: true,
          },
          box(
            { x: 20, width: 340, height: 106 },
            image({ ...stretched('board', 'white'), width: 340, height: 106 }),
            image({ skin: art('match_clock.png'), x: 26, y: 14, width: 72, height: 72 }),
            fontClip({ var: 'minFc', ...digits, value: '00', x: 114 }),
            fontClip({ ...digits, value: ':', x: 194 }),
            fontClip({ var: 'secFc', ...digits, value: '00', x: 234 }),
          ),
          counter('schedule', 'match_answered.png', '已答', 380),
          counter('percents', 'match_right.png', '答对', 810),
        ),
      ),
    ),
})
