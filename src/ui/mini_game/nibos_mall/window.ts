/*
 * Puts given content on a centred board over the mall, with a cross for closing. The picture
 * behind fills the stage and keeps taps from reaching the mall.
 */
import { gridOf } from '../../../component/look/controls'
import { cross } from '../../../component/look/note'
import { FULL, stageOf } from '../../../component/look/page'
import type { Pick } from '../../../core/layout/layout'
import { box, image, view } from '../../../core/layout/makers'
import type { All, Named, Tree } from '../../../core/layout/tree'
import { FitBox } from '../../../runtime/FitBox'
import type { ImageRunTime } from '../../../runtime/ImageRunTime'
import { details, shared } from './parts'

/** A window over the mall, drawn for pads; its content is placed from the board's upper left corner. */
export const mallWindow = <const C extends readonly Tree[], const N extends string = 'btnClose'>(
  v: Pick,
  { width, height, skin = 'img_58', close }: { width: number; height: number; skin?: string; close?: N },
  ...children: C
): Tree<Named<N, ImageRunTime> & All<C>> => {
  // Content keeps the board's own coordinates on each device: at 0.74 a board of 1500 by 820 is
  // shown as 1110 by 607.
  const scale = v(0.74, 1)
  // The cross comes last, so that content can't cover it. The cast leaves the promised names
  // unchecked: the fallback 'btnClose' here has to match the default of `N`.
  return view(
    stageOf(v),
    image({ skin: shared('img_mask2'), sizeGrid: '20,20,20,20', mouseThrough: false, ...FULL }),
    box(
      { runtime: FitBox, width, height, centerX: 0, centerY: 0, scaleX: scale, scaleY: scale },
      image({ skin: details(skin), sizeGrid: gridOf('board'), width, height, mouseThrough: false }),
      ...children,
      cross(close ?? 'btnClose', width - 40, 44),
    ),
  ) as never
}
