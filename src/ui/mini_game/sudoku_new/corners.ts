import { FONT, wordsOn } from '../../../component/look/words'
import { image, label } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'

export const share = (name: string) => `new_sudoku/config_share/${name}.png`

/** What stands in the upper left corner over every board. */
export const cornerButtons = [
  image({ var: 'btnAllBack', runtime: ImageRunTime, skin: share('btn_back'), x: 118, y: 114 }),
  image({ var: 'btnPlaySound', runtime: ImageRunTime, skin: share('btn_sound'), x: 118, y: 282 }),
  // The name of a board that has no room for it above.
  label({ var: 'labKind', ...wordsOn('blue', 60), x: 118, y: 400, anchorX: 0.5, align: 'center', visible: false }),
] as const

export const digits = { font: FONT, fontSize: 54 }

/** The clock in the upper right corner; `GameClock` moves its digits. */
export const clockFace = [
  image({ var: 'imgChangeBg', skin: share('sd1_pic_jsd'), width: 600, height: 122 }),
  image({ var: 'imgShu', skin: share('sd1_pic_shu'), x: 344, y: 24 }),
  label({ ...digits, var: 'labHours', text: '00', fontSize: 40, x: 115, y: 42, visible: false }),
  label({ ...digits, var: 'labMaoTwo', text: ':', fontSize: 40, x: 168, y: 39, visible: false }),
  label({ ...digits, var: 'labMin', text: '00', x: 123, y: 33 }),
  label({ ...digits, var: 'labColon', text: ':', x: 206, y: 32 }),
  label({ ...digits, var: 'labSecond', text: '00', x: 231, y: 33 }),
] as const
