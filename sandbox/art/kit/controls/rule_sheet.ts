import { at, type Drawing } from '../drawing.ts'
import { C, paints } from '../palette.ts'
import { picture } from '../picture.ts'
import { area } from '../shapes.ts'
import { words } from '../words.ts'
import { board } from './controls.ts'

/** How much of a sheet is words. */
const WORDS = 450

/** A sheet of a game's rules: what is meant, large, and two short lines. Its scene is 958 wide, and `height` less 450 high. */
export const ruleSheet = (height: number, title: string, text: string, ...scene: Drawing[]) =>
  picture(
    1078,
    height,
    board(),
    at(60, 60, 958, height - WORDS, area(paints.blue.pale, 52), ...scene),
    at(60, height - 360, 958, 100, words(title, { size: 80, fill: '#fff', outline: paints.orange.edge })),
    at(60, height - 240, 958, 170, words(text, { size: 54, fill: C.ink })),
  )
