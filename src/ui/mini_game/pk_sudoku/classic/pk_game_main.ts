/*
 * Lays out a full-screen page of two layers: a map box with the background and btnMu, and over it
 * boxS with the back button and the clock. The later layer is drawn above the earlier one. The
 * clock's minutes and seconds are separate digit clips with a colon between, so each can be set by
 * itself. imgBg and btnMu have no skin here.
 */
import { FULL } from '../../../../component/look/page'
import { layout } from '../../../../core/layout/layout'
import { box, fontClip, image, view } from '../../../../core/layout/makers'
import { CoverBox } from '../../../../runtime/CoverBox'
import { ImageRunTime } from '../../../../runtime/ImageRunTime'
import { share } from '../../sudoku_new/corners'
import { cups } from '../../sudoku_new/cups'

/**
 * Spread first into each clip, so what follows wins: the colon replaces skin and value and adds
 * its own sheet, yet keeps y 30.
 */
const digits = { skin: 'game_res/start_pk/startimg/clock_digits.png', y: 30, value: '00' }

/** What lies behind the boards of an old match, and its clock in a corner. */
export const pk_game_main = layout({
  pad: () =>
    view(
      FULL,
      box(
        { var: 'map', runtime: CoverBox },
        image({ var: 'imgBg', width: 2048, height: 1536 }),
        image({ var: 'btnMu', x: 1032, y: 123, anchorX: 0.5, anchorY: 0.5 }),
      ),
      box(
        { var: 'boxS', ...FULL },
        image({ var: 'btnAllBack', runtime: ImageRunTime, skin: share('btn_back'), x: 118, y: 114 }),
        box(
          { var: 'boxTime', width: 616, height: 122, anchorX: 1 },
          image({ skin: share('sd1_pic_jsd'), width: 600, height: 122 }),
          image({ skin: share('sd1_pic_shu'), x: 344, y: 24 }),
          fontClip({ ...digits, var: 'cilpMin', x: 122 }),
          fontClip({ ...digits, sheet: ':', skin: 'game_res/start_pk/startimg/clock_colon.png', value: ':', x: 202 }),
          fontClip({ ...digits, var: 'cilpSecond', x: 230 }),
          cups(363, 20),
        ),
      ),
    ),
})
