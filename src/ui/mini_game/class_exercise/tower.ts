/*
 * Builds the castle page: a backdrop that covers the stage, and above it a fitted box with three
 * buildings, the pictures of their names, a spirit that starts hidden and a sliding finger.
 * Backdrop and box both count in 2048 by 1536 units. `houses` places the buildings and, through
 * `name`, the words below them, so moving a house moves its name too. The corner buttons stand
 * outside the fitted box and are placed from the page's sides.
 */
import { FULL } from '../../../component/look/page'
import { layout } from '../../../core/layout/layout'
import { box, image, view } from '../../../core/layout/makers'
import { CoverBox } from '../../../runtime/CoverBox'
import { FitBox } from '../../../runtime/FitBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { PAGE } from '../common_win/parts'
import { slidingFinger } from '../watch_game/parts'
import { corner } from './parts'
import { houses } from './plans'

/**
 * `art('mill')` gives `class_exercise/page/tower/mill.png`.
 */
const art = (name: string) => `class_exercise/page/tower/${name}.png`

/** What the castle offers, below each of its buildings. */
const name = (skin: string, { x, y, height }: { x: number; y: number; height: number }, width = 420) =>
  image({ skin: art(skin), x: x - width / 2, y: y + height / 2 - 18, width, height: 120 })

/** The castle of wisdom: the lessons' adventures, the daily practice, and a building that isn't open yet. */
export const tower = layout({
  // Later children lie above earlier ones. `boxS` fills the page above the buildings, so it needs
  // `mouseThrough`, or it would take their taps. The skeleton `hm` is a child of the castle and
  // counts from the castle's corner: half its width and its full height put it at the middle of
  // the lower edge. `name` takes a house's x and y as its middle, so a picture 420 wide starts 210
  // to the left, and 18 above the house's lower edge.
  pad: () =>
    view(
      { ...PAGE, coversStage: true },
      box({ runtime: CoverBox }, image({ skin: 'class_exercise/page/castle.jpg', width: 2048, height: 1536 })),
      box(
        // The names below the buildings must be seen, also in a low window.
        {
          var: 'map',
          runtime: FitBox,
          room: { part: { top: 296, bottom: 1240, left: 0, right: 2048 } },
          width: 2048,
          height: 1536,
        },
        image({ var: 'btnModelWork', runtime: ImageRunTime, skin: art('dome'), ...houses.dome }),
        image({ var: 'btnDailyWork', runtime: ImageRunTime, skin: art('mill'), ...houses.mill }),
        image(
          { var: 'btnLevel', runtime: ImageRunTime, skin: '', ...houses.castle },
          box({
            var: 'hm',
            runtime: QoSkeleton,
            url: 'class_exercise/spine/hm.sk',
            skeX: 0,
            skeY: 0,
            bLoop: true,
            curAniName: 'idle',
            x: houses.castle.width / 2,
            y: houses.castle.height,
          }),
        ),
        name('name_level', houses.castle, 460),
        name('name_daily', houses.mill),
        name('name_model', houses.dome),
        box(
          { var: 'spiritBox', x: 1352, y: 1236, visible: false },
          box({
            var: 'spriit',
            runtime: QoSkeleton,
            url: 'game_res/start_pk/spine/pk_ui.sk',
            bLoop: true,
            curAniName: 'pk_ui_idle',
            skeX: 0,
            skeY: 0,
            scaleX: 0.66,
            scaleY: 0.66,
          }),
        ),
        slidingFinger(1281, 1007),
      ),
      box({ var: 'boxS', mouseThrough: true, ...FULL }),
      corner('btnBack', 'back', { left: 50 }),
      corner('btnAni', 'film', { right: 210 }),
      corner('btnRule', 'rules', { right: 50 }),
    ),
})
