/*
 * Adds two titles and a fixed line of text to the shared settlement board.
 */
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { lineOn, settlement } from './settlement'

const WIDTH = 884
const art = (name: string) => `pages/main_ui/daily_win/${name}.png`
/**
 * Both titles use this place and the second starts hidden, so they can be swapped by `visible`
 * alone. It ends at 24, above the line at 42.
 */
const TITLE = { centerX: 0, y: -176, width: 760, height: 200 }

/** The end of a level of the daily practice. */
export const settle_win_daily = layout({
  pad: () =>
    settlement(
      { width: WIDTH, go: '自由练习' },
      image({ var: 'topicAni', skin: art('img_win'), ...TITLE }),
      image({ var: 'detilTitle', skin: art('img_conpletes'), visible: false, ...TITLE }),
      label({ text: '答题详情:', ...lineOn(WIDTH) }),
    ),
})
