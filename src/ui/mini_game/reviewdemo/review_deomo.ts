/*
 * Describes the page on which a lesson is begun and ended: a backdrop, two worded buttons and a
 * picture button, each with a name of its own.
 */
import { pressable } from '../../../component/look/pressable'
import { layout } from '../../../core/layout/layout'
import { image, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { PAGE } from '../common_win/parts'

/**
 * Spread before x and y, so the two buttons differ only in name, words and place.
 */
const BUTTON = { colour: 'blue', width: 321, height: 115, fontSize: 40 } as const

/** The beginning and the end of a review lesson, to be shown around. */
export const review_deomo = layout({
  // The backdrop comes first, so that the buttons lie over it.
  pad: () =>
    view(
      PAGE,
      image({ skin: 'game_res/start_pk/startimg/bj.jpg', top: 0, bottom: 0, left: 0, right: 0 }),
      pressable('btnGo', '上课', { ...BUTTON, x: 1260, y: 859 }),
      pressable('btnDown', '下课', { ...BUTTON, x: 749, y: 853 }),
      image({
        var: 'btnBack',
        runtime: ImageRunTime,
        skin: 'game_res/game_public/page/menu_btn_back.png',
        x: 441,
        y: 640,
        width: 150,
        height: 150,
      }),
    ),
})
