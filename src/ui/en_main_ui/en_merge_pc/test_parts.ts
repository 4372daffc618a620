/*
 * Holds what the test pages share: the surroundings, and the sideways strip for cards. testPage
 * gives a list to be spread into a view, and its first picture fills the stage, so it has to come
 * before a page's own content. strip puts a panel into a FitBox and keeps its closing picture in
 * the middle of the height: 28.5 from the top at 397, 80 at 500.
 */
import { back, FULL, heading, sized } from '../../../component/look/page'
import type { Pick } from '../../../core/layout/layout'
import { box, image, panel } from '../../../core/layout/makers'
import { FitBox } from '../../../runtime/FitBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'

/** The sea, the way back, a name, and a button that looks for news. */
export const testPage = (v: Pick, title: string) => {
  const u = sized(v)
  // Kept as a tuple with as const, so that after spreading the view's type still knows btnRefresh
  // and btnBack by name.
  return [
    image({ skin: `en_student_res/shore/${v('sea_wide', 'sea_pad')}.jpg`, ...FULL }),
    heading(v, title),
    image(
      {
        var: 'btnRefresh',
        runtime: ImageRunTime,
        skin: 'en_student_res/main_view_ui/disc.png',
        right: u(40),
        bottom: u(40),
        width: u(140),
        height: u(146),
      },
      image({ skin: 'en_student_res/main_view_ui/turn.png', centerX: 0, centerY: -5, width: u(58), height: u(58) }),
    ),
    back(v, 'btnBack'),
  ] as const
}

/** Boxes between somebody who leads to them and room for a finger. */
export const strip = (height: number) =>
  box(
    { runtime: FitBox, room: { above: 140, below: 100, rows: height, columns: 1250 } },
    panel(
      { var: 'panOne', direction: 'x', hScrollBarSkin: '', elasticEnabled: true, ...FULL },
      image({
        var: 'imgOctopus',
        skin: 'en_student_res/main_view_ui/friend.png',
        x: 30,
        y: 60,
        width: 267,
        height: 300,
      }),
      box(
        { var: 'boxPanelEnd', width: 400, height },
        image({ skin: 'en_student_res/en_merge_pc/end.png', x: 30, y: (height - 340) / 2, width: 340, height: 340 }),
      ),
    ),
  )
