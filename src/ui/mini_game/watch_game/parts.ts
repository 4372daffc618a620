import { gridOf } from '../../../component/look/controls'
import { FULL } from '../../../component/look/page'
import { wordsOn } from '../../../component/look/words'
import { box, image, label, view } from '../../../core/layout/makers'
import type { All, Named, Tree } from '../../../core/layout/tree'
import { CoverBox } from '../../../runtime/CoverBox'
import type { CZinnyBox } from '../../../runtime/CZinnyBox'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import { guideFingerRuntime } from '../../../runtime/guideFingerRuntime'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'

export const page = (name: string) => `watch_game/page/${name}.png`
export const spine = (name: string) => `watch_game/spine/${name}.sk`

/** Left, top, width and height of all that the child looks at and touches, but for the judge button. */
export type Work = readonly [x: number, y: number, width: number, height: number]

/**
 * A game's page: its background, and all that is on it.
 *
 * What the child needs lies between 310 and 1226 from the top, as long phones show no more, and below 510 at both sides,
 * where the host has its buttons. Where there is more room, `work` is shown larger.
 */
export const game = <const C extends readonly Tree[]>(
  background: string,
  [x, y, width, height]: Work,
  ...children: C
): Tree<Named<'all', CZinnyBox> & Named<'bg', CZinnyImage> & Named<'work', CZinnyBox> & All<C>> =>
  view(
    { ...FULL, coversStage: true },
    box(
      { var: 'all', runtime: CoverBox },
      image({ var: 'bg', skin: `watch_game/page/${background}`, ...FULL }),
      box({ var: 'work', x, y, width, height }, box({ x: -x, y: -y, width: 2048, height: 1536 }, ...children)),
    ),
  ) as never

/** Says that the answer is ready. */
export const judgeButton = (x = 1824, y = 1110) =>
  image(
    {
      var: 'btnJudge',
      final: true,
      runtime: ImageRunTime,
      skin: 'watch_game/main/sure.png',
      sizeGrid: gridOf('button'),
      width: 384,
      height: 176,
      x,
      y,
      visible: false,
    },
    label({ text: '确认', ...wordsOn('green', 68), centerX: 0, centerY: -4 }),
  )

/** A finger that taps a place until the child does something. */
export const tappingFinger = (x: number, y: number) =>
  box({
    var: 'guideFinger',
    runtime: QoSkeleton,
    url: spine('click'),
    curAniName: 'click',
    bLoop: true,
    x,
    y,
    width: 100,
    height: 100,
    anchorX: 0.5,
    anchorY: 0.5,
    scaleX: 1.25,
    scaleY: 1.25,
    visible: false,
  })

/** A finger that slides from here to the page's `fingeTip`. */
export const slidingFinger = (x: number, y: number) =>
  box(
    {
      var: 'guideFinger',
      runtime: guideFingerRuntime,
      x,
      y,
      width: 173,
      height: 173,
      pivotX: 46,
      pivotY: 34,
      scaleX: 1.25,
      scaleY: 1.25,
      visible: false,
    },
    image({ skin: 'game_res/game_public/page/jsqje_pic_shouzhi.png', width: 173, height: 173 }),
  )

/** A figure whose feet stand at a point. */
export const figure = <const N extends string = never>(
  props: { var?: N; url: string; curAniName?: string; bLoop?: boolean; visible?: boolean; scale?: number },
  x: number,
  y: number,
) => {
  const { scale = 1, ...rest } = props
  return box({ runtime: QoSkeleton, skeX: 0, skeY: 0, x, y, scaleX: scale, scaleY: scale, ...rest })
}
