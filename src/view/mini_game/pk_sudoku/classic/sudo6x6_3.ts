/*
 * Builds a match's third 6x6 board wholly from `boardPage`.
 */
import { boardPage } from './board_page'

export class sudo6x6_3 extends boardPage('sudo6x6_3') {}
