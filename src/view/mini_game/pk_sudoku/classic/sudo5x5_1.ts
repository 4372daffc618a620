/*
 * Builds a match's first 5x5 board wholly from `boardPage`.
 */
import { boardPage } from './board_page'

export class sudo5x5_1 extends boardPage('sudo5x5_1') {}
