import { heading, sized } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { wordsOn } from '../../component/look/words'
import type { Pick } from '../../core/layout/layout'
import { box, image, label, list } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

/** How many cards a strip shows whole; a part of one more can be seen. */
const WHOLE = { wide: 4, pad: 3 }
export const STRIP = { wide: { y: 142, height: 590 }, pad: { y: 290, height: 840 } }

/** Cards side by side. Their cells are empty: whoever fills the strip hangs cards into them. */
export const cards = (v: Pick) =>
  list(
    {
      var: 'boxCards',
      left: v(20, 24),
      right: 0,
      ...v(STRIP.wide, STRIP.pad),
      repeatX: v(WHOLE.wide, WHOLE.pad) + 1,
      repeatY: 1,
      hScrollBarSkin: '',
      visible: false,
    },
    box({ width: v(455, 650), height: v(581, 830), mouseThrough: true }),
  )

/** Nothing is here yet. The button is for when it didn't come. */
export const noCards = <const N extends string>(v: Pick, name: N, text: string) => {
  const u = sized(v)
  return box(
    { var: name, centerX: 0, y: v(200, 360), width: u(1000), height: u(780), mouseThrough: true, visible: false },
    image({ skin: 'pages/live_lesson/live_course_v2/nothing.png', centerX: 0, width: u(460), height: u(480) }),
    label({ var: 'labNothing', text, ...wordsOn('blue', u(62)), centerX: 0, y: u(520) }),
    pressable('btnAgain', '再试一次', { ...AGAIN, x: u(500), y: u(700), width: u(460), height: u(160) }),
  )
}

const AGAIN = { colour: 'orange', visible: false } as const

/** Back to the card that counts now. */
export const toFirst = (v: Pick) => {
  const u = sized(v)
  return image({
    var: 'btnGoFirst',
    runtime: ImageRunTime,
    skin: 'pages/live_lesson/live_course_v2/first.png',
    ...{ x: v(120, 150), bottom: v(24, 190), width: u(170), height: u(180), visible: false },
  })
}

/** Over all else, and narrower than on other pages: buttons stand beside it. */
export const title = (v: Pick) => heading(v, '课程列表', 'labelTitle')
