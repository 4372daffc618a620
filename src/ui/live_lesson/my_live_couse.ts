/*
 * Lays out pictures as doors in two rows, four large ones above and smaller ones below, in a box
 * that is fitted into the room under the heading. The lower row is an hbox, which sets its doors
 * side by side, and btn_eng in it starts hidden. A text for having no lessons stands outside that
 * box, so the two can be switched separately.
 */
import { nothing } from '../../component/look/nothing'
import { back, heading, sized, stageOf } from '../../component/look/page'
import { layout, type Pick } from '../../core/layout/layout'
import { box, hbox, image, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'

const art = (name: string) => `pages/live_lesson/live_sel/${name}.png`

/** A way to one kind of lessons; its name stands on the picture. */
const door = <const N extends string>(
  v: Pick,
  name: N,
  at: number,
  { y, width, height, visible }: { y: number; width: number; height: number; visible?: boolean },
) => {
  const u = sized(v)
  // The name serves twice, as var and as the picture's file: btn_math is drawn from btn_math.png.
  return image({
    var: name,
    runtime: ImageRunTime,
    skin: art(name),
    x: u(at),
    y: u(y),
    width: u(width),
    height: u(height),
    visible,
  })
}

/**
 * The y is half the height, as a door is placed by its middle. Middles 470 apart leave 50 between
 * doors 420 wide, and the four fill the row's 1830 exactly.
 */
const LARGE = { y: 270, width: 420, height: 540 }
/**
 * Again y is half the height. The hbox decides x, so these doors pass 0 for it.
 */
const SMALL = { y: 130, width: 570, height: 260 }

/** The child's lessons: four courses, and what there is besides. */
export const my_live_couse = layout((v) => {
  const u = sized(v)
  return view(
    stageOf(v),
    back(v, 'btn_break'),
    heading(v, '我的课程'),
    box(
      {
        var: 'box_c',
        runtime: FitBox,
        room: { above: v(160, 220), below: v(30, 60), rows: u(860), columns: u(1880) },
      },
      box(
        { centerX: 0, width: u(1830), height: u(860), mouseThrough: true },
        door(v, 'btn_math', 210, LARGE),
        door(v, 'btn_sd', 680, LARGE),
        door(v, 'btn_cal', 1150, LARGE),
        door(v, 'btn_young', 1620, LARGE),
        hbox(
          { centerX: 0, y: u(580), space: u(50) },
          door(v, 'btn_bk', 0, SMALL),
          door(v, 'btn_exp', 0, SMALL),
          door(v, 'btn_eng', 0, { ...SMALL, visible: false }),
        ),
      ),
    ),
    nothing(v, 'lab_noC', { text: '还没有课程，快请爸爸妈妈约课吧' }),
  )
})
