/*
 * Puts rules 6 to 9 of exercise_help one after another into a help column.
 */
import { layout } from '../../../core/layout/layout'
import { helpColumn } from '../common_win/parts'
import { rule } from './exercise_help'

/** How the maps work. */
export const class_help = layout({
  pad: () => helpColumn(1078, [rule(6, 0), rule(7, 929), rule(8, 1859), rule(9, 2787)]),
})
