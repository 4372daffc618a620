/*
 * Builds a match's second 3x3 board wholly from `boardPage`.
 */
import { boardPage } from './board_page'

export class sudo3x3_2 extends boardPage('sudo3x3_2') {}
