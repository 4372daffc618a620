/*
 * Builds a match's second 6x6 board wholly from `boardPage`.
 */
import { boardPage } from './board_page'

export class sudo6x6_2 extends boardPage('sudo6x6_2') {}
