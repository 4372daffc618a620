/*
 * Builds a match's first 6x6 board wholly from `boardPage`.
 */
import { boardPage } from './board_page'

export class sudo6x6_1 extends boardPage('sudo6x6_1') {}
