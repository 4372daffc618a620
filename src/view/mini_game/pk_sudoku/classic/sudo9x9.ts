/*
 * Builds the one 9x9 page, which serves all three boards.
 */
import { boardPage } from './board_page'

export class sudo9x9 extends boardPage('sudo9x9') {}
