import { Node } from '../engine/node'

/** The box of all layouts. */
export class CZinnyBox extends Node {}
