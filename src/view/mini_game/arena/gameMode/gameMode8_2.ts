import { columnOptions } from './column'

/** Adding in columns, with the result among four. */
export class gameMode8_2 extends columnOptions(8) {}
