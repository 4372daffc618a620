/*
 * Lays out a grid of command buttons with a typing field below it, and a scrolling answer to their
 * right.
 */
import { layout } from '../../core/layout/layout'
import { box, button, image, label, list, view } from '../../core/layout/makers'
import { field, inputBox, key, reading, sheet } from './parts'

/**
 * Four cells of 100 with three gaps of 5 take 415, the width of the field below.
 */
export const gm_panel = layout(() =>
  view(
    { width: 820, height: 340 },
    image(sheet),
    list(
      { var: 'list_gm', x: 18, y: 20, width: 433, height: 248, repeatX: 4, spaceX: 5, spaceY: 5, vScrollBarSkin: '' },
      box({ width: 100, height: 45 }, button({ ...key, name: 'label' })),
    ),
    inputBox({ x: 18, y: 276, width: 415 }, '请输入内定指令，如“设备”', '确认'),
    image({ ...field, x: 446, y: 18, width: 356, height: 300 }),
    label({ ...reading, var: 'lab_tips', x: 460, y: 23, width: 332, height: 290 }),
  ),
)
