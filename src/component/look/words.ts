import type { Colour } from './controls'

export const FONT = 'HuaKang'
export const INK = '#36515B'
/** For what is said beside the main thing. */
export const SOFT = '#80888D'

/** The outline of white words on each colour; on what is pale they are in ink, without one. */
export const outlines: Record<Colour, string> = {
  green: '#189479',
  orange: '#D96D3E',
  yellow: '#C07A00',
  blue: '#2F88D0',
  pink: '#C55068',
  purple: '#755AD0',
  brown: '#986650',
  red: '#BD3E3F',
  grey: '#677A83',
  white: '',
  cream: '',
}

/** How words on a control of this colour look. */
export const wordsOn = (colour: Colour, fontSize: number) => ({
  font: FONT,
  fontSize,
  color: outlines[colour] ? '#FFFFFF' : INK,
  ...(outlines[colour] && { stroke: Math.round(fontSize * 0.17), strokeColor: outlines[colour] }),
})
