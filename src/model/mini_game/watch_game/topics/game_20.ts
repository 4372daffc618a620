import { page } from './choices'

const set = (name: string, length: number) => Array.from({ length }, (_, i) => page(`gc20_${name}${i + 1}`))

/** What the cards of each topic show: eight pictures, twice each. */
export const topics = [set('hd', 8), set('hl', 8), set('px', 8), set('fish', 9)]
