import { column } from './column'

/** Adding in columns. */
export class gameMode8_1 extends column(8) {}
