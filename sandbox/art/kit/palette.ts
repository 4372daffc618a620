/** The colours of the client's world. */
export const C = {
  ink: '#36515B',
  soft: '#80888D',
  white: '#FFFFFF',
  paper: '#FFFDF6',
  cream: '#FFF7E3',
  sky: '#7FD0FF',
  skyLight: '#DDF5FF',
  grass: '#A5E36B',
  grassDark: '#6CC84A',
  shadow: '#2B5A70',
} as const

/** A colour for raised things: the face, its darker edge (also the outline of words on it), and a pale ground. */
export interface Paint {
  face: string
  edge: string
  pale: string
}

export const paints = {
  green: { face: '#27C46B', edge: '#149D7D', pale: '#E4F8E9' },
  orange: { face: '#FF9A3C', edge: '#EF713A', pale: '#FFEBD8' },
  yellow: { face: '#FED836', edge: '#F3B21B', pale: '#FFF3CB' },
  blue: { face: '#5BB8FF', edge: '#2E8FE0', pale: '#D9F1FF' },
  pink: { face: '#FF8FA3', edge: '#D9506A', pale: '#FFE9F0' },
  purple: { face: '#B79BFF', edge: '#7E5BE0', pale: '#EFE8FF' },
  brown: { face: '#D9A066', edge: '#A5694F', pale: '#F7E6D3' },
  red: { face: '#FF6B5E', edge: '#CF3B3B', pale: '#FFE3DF' },
  white: { face: '#FFFFFF', edge: '#CBDCE4', pale: '#F4FBFF' },
  cream: { face: '#FFF7E3', edge: '#F3B21B', pale: '#FFFDF6' },
  /** "Not now". */
  grey: { face: '#B9C1C7', edge: '#98A3AB', pale: '#EEF2F4' },
} as const satisfies Record<string, Paint>

export type Colour = keyof typeof paints

/** The same colour pressed down. */
export const pressed = (paint: Paint): Paint => ({ ...paint, face: mix(paint.face, paint.edge, 0.45) })

/** A colour between two, both as #RRGGBB. */
export function mix(from: string, to: string, share: number): string {
  const part = (colour: string, i: number) => Number.parseInt(colour.slice(1 + i * 2, 3 + i * 2), 16)
  const mixed = [0, 1, 2].map((i) => Math.round(part(from, i) + (part(to, i) - part(from, i)) * share))
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`
}
