import { column } from './column'

/** Subtracting in columns. */
export class gameMode9_1 extends column(9) {}
