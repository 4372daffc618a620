/** Where things stand in the castle and on its maps, for the pages and for whoever draws their ground. */

/** A place on the way over a map, by its middle. The figure walks over all of them in their order. */
export interface Spot {
  x: number
  y: number
  /** A level, a box with a reward, or a bend where the figure only turns. */
  kind: 'level' | 'box' | 'pink' | 'bend' | 'top' | 'low'
}

/** Something on a map that answers a touch; it stands on its foot. */
export interface Toy {
  name: string
  x: number
  y: number
  scale?: number
}

/** What one map has of its own. */
export interface MapPlan {
  code: string
  /** Where the figure begins. */
  birth: { x: number; y: number }
  spots: readonly Spot[]
  toys: readonly Toy[]
  /** A picture beside the ground, if it has one. */
  house?: { skin: string; x: number; y: number; width: number; height: number }
}

/** Length of the bar on a map's card when its 24 hearts are all won. */
export const BAR = 293

const level = (x: number, y: number): Spot => ({ x, y, kind: 'level' })
const chest = (x: number, y: number): Spot => ({ x, y, kind: 'box' })
const bend = (x: number, y: number): Spot => ({ x, y, kind: 'bend' })

/** The three buildings of the castle, by the middles of their pictures. */
export const houses = {
  castle: { x: 1024, y: 700, width: 640, height: 860 },
  mill: { x: 390, y: 790, width: 460, height: 660 },
  dome: { x: 1660, y: 800, width: 460, height: 620 },
}

/** From the wood's edge along the trees, and back to the old oak. */
export const wood: MapPlan = {
  code: 'infant_1',
  birth: { x: 147, y: 614 },
  spots: [
    level(390, 675),
    level(640, 635),
    chest(885, 685),
    level(1130, 645),
    level(1385, 625),
    chest(1640, 665),
    bend(1815, 775),
    level(1760, 910),
    level(1510, 945),
    chest(1260, 905),
    level(1010, 935),
    level(760, 975),
    bend(540, 985),
    chest(340, 1085),
  ],
  toys: [
    { name: 'xqw', x: 1530, y: 1232, scale: 0.72 },
    { name: 'srhua', x: 1170, y: 1232, scale: 0.72 },
    { name: 'lang', x: 800, y: 1232, scale: 0.76 },
    { name: 'jling', x: 1700, y: 560, scale: 0.72 },
  ],
}
