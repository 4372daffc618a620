/*
 * Builds a match's first 3x3 board wholly from `boardPage`.
 */
import { boardPage } from './board_page'

export class sudo3x3_1 extends boardPage('sudo3x3_1') {}
