/*
 * Lays out a sheet for reading a log: buttons and a filter field in the top row, and a scrolling
 * text below.
 */
import { layout } from '../../core/layout/layout'
import { button, image, label, view } from '../../core/layout/makers'
import { inputBox, key, reading, sheet } from './parts'

/**
 * inputBox also brings the names box_input, txt_input, img_clear and btn_sure.
 */
export const gm_log_panel = layout(() =>
  view(
    { width: 1000, height: 600 },
    image(sheet),
    button({ ...key, var: 'btn_clear', label: '清理', x: 25, y: 20 }),
    button({ ...key, var: 'btn_auto', label: '滚动', x: 130, y: 20 }),
    button({ ...key, var: 'btn_max', label: '100', x: 235, y: 20 }),
    inputBox({ x: 355, y: 20, width: 540 }, '请输入过滤标签，比如“error”', '过滤'),
    image({ var: 'img_close', skin: 'pages/gm/img_close.png', x: 925, y: 17 }),
    label({ ...reading, var: 'lab_log', x: 25, y: 85, width: 950, height: 490 }),
  ),
)
