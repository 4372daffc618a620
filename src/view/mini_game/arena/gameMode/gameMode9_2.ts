import { columnOptions } from './column'

/** Subtracting in columns, with the result among four. */
export class gameMode9_2 extends columnOptions(9) {}
