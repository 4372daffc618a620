/*
 * Builds a match's first 4x4 board wholly from `boardPage`.
 */
import { boardPage } from './board_page'

export class sudo4x4_1 extends boardPage('sudo4x4_1') {}
