import { gridOf } from '../../component/look/controls'
import { stageOf } from '../../component/look/page'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, panel, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

/** Rooms of the study tab, measured for pads. The last one is cut by the edge, so that a child sees there is more. */
const HEIGHT = 800
const GAP = 36

/** The study tab: a strip of large doors to the rooms, and a frame with what else the child has. */
export const page_study = layout((v) =>
  view(
    { ...stageOf(v), mouseThrough: true },
    panel(
      { var: 'content', direction: 'x', left: 0, right: 0, centerY: v(-20, -10), height: v(620, HEIGHT) },
      door(v, 'btn_course', 'pages/study/course.png', 60, 0, 440, HEIGHT),
      door(v, 'btn_evaluation', 'pages/study/evaluation.png', 60 + 440 + GAP, 0, 420, 382),
      door(v, 'btn_record', 'pages/study/record.png', 60 + 440 + GAP, 382 + GAP, 420, 382),
      door(v, 'btn_playGround', 'pages/study/playground.png', 60 + 860 + GAP * 2, 0, 520, HEIGHT),
      door(v, 'btn_nibosMall', 'pages/study/mall.png', 60 + 1380 + GAP * 3, 0, 380, HEIGHT),
      box(
        {
          var: 'sideFrame',
          x: v(0.775, 1) * (60 + 1760 + GAP * 4),
          width: 1066,
          height: HEIGHT,
          scaleX: v(0.775, 1),
          scaleY: v(0.775, 1),
          visible: false,
        },
        image({
          skin: 'pages/study/side.png',
          sizeGrid: gridOf('board'),
          left: 0,
          // The strip ends with some air.
          right: 26,
          top: 0,
          bottom: 0,
        }),
        label({ var: 'lab_more', text: '更多课程', x: 60, y: 32, fontSize: 40, font: 'HuaKang', color: '#36515B' }),
      ),
    ),
  ),
)

const door = <const N extends string>(
  v: Pick,
  name: N,
  skin: string,
  x: number,
  y: number,
  width: number,
  height: number,
) => {
  const k = v(0.775, 1)
  // They grow from their middle under the finger.
  const place = { x: (x + width / 2) * k, y: (y + height / 2) * k, width: width * k, height: height * k }
  return image({ var: name, runtime: ImageRunTime, skin, ...place })
}
