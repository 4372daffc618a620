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

/** From the valley up to the tree that waits for its lights. */
export const snow: MapPlan = {
  code: 'infant_2',
  birth: { x: 148, y: 954 },
  spots: [
    level(380, 1010),
    level(630, 1045),
    chest(880, 1005),
    level(1130, 1035),
    level(1385, 1005),
    chest(1640, 975),
    bend(1810, 870),
    level(1700, 750),
    level(1450, 720),
    chest(1200, 760),
    level(950, 725),
    level(700, 760),
    chest(455, 715),
  ],
  toys: [
    { name: 'tree', x: 205, y: 760 },
    { name: 'snowman', x: 1300, y: 1228, scale: 0.8 },
    { name: 'sled', x: 760, y: 1228, scale: 0.8 },
    { name: 'cabin', x: 1050, y: 590, scale: 0.8 },
  ],
}

/** Round the fountain of the sweet town, and to the house of gingerbread. */
export const town: MapPlan = {
  code: 'pupil_1',
  birth: { x: 142, y: 718 },
  spots: [
    level(385, 700),
    level(640, 670),
    chest(890, 690),
    level(1140, 660),
    level(1390, 690),
    chest(1640, 720),
    bend(1810, 830),
    level(1680, 950),
    level(1430, 1010),
    chest(1180, 1040),
    level(930, 1020),
    level(680, 1045),
    bend(480, 1000),
    chest(330, 915),
  ],
  toys: [
    { name: 'penquan', x: 1035, y: 935, scale: 0.75 },
    { name: 'qi', x: 1500, y: 580, scale: 0.85 },
    { name: 'shibing', x: 1935, y: 720, scale: 0.8 },
    { name: 'jbr', x: 560, y: 900, scale: 0.7 },
    { name: 'mao', x: 1330, y: 890, scale: 0.7 },
    { name: 'haidao', x: 1920, y: 1215, scale: 0.85 },
  ],
  house: { skin: 'class_exercise/page/img_jhouse.png', x: -30, y: 880, width: 330, height: 330 },
}

/** Along the beach, and out to the lighthouse. */
export const shore: MapPlan = {
  code: 'pupil_2',
  birth: { x: 168, y: 845 },
  spots: [
    level(390, 930),
    level(630, 985),
    chest(880, 1010),
    level(1130, 985),
    level(1385, 1010),
    chest(1640, 980),
    bend(1810, 870),
    level(1700, 755),
    level(1450, 725),
    chest(1200, 755),
    level(950, 720),
    level(700, 745),
    chest(450, 700),
  ],
  toys: [
    { name: 'jl', x: 1340, y: 600, scale: 0.85 },
    { name: 'daiji', x: 1010, y: 1225, scale: 0.8 },
    { name: 'bucket', x: 1480, y: 1228, scale: 0.8 },
    { name: 'sailor', x: 560, y: 1230, scale: 0.8 },
  ],
}

/** The long way of the daily practice: from left to right, up and down between four lands. */
const block: readonly Spot[] = [
  { x: 1491, y: 1011, kind: 'level' },
  { x: 1659, y: 1011, kind: 'level' },
  { x: 1833, y: 1011, kind: 'box' },
  { x: 1833, y: 807, kind: 'level' },
  { x: 1833, y: 643, kind: 'level' },
  { x: 1833, y: 460, kind: 'box' },
  { x: 2017, y: 460, kind: 'level' },
  { x: 2198, y: 460, kind: 'level' },
  { x: 2389, y: 460, kind: 'top' },
  { x: 2389, y: 625, kind: 'level' },
  { x: 2389, y: 817, kind: 'pink' },
  { x: 2389, y: 1011, kind: 'low' },
]
const blockAt = (right: number) => block.map((spot) => ({ ...spot, x: spot.x + right }))

export const daily = {
  /** One picture for each land, of half as many pixels again. */
  panel: { width: 1239, height: 1536 },
  panels: 4,
  birth: { x: 242, y: 954 },
  toys: [
    { name: 'srhua', x: 640, y: 1232, scale: 0.68 },
    { name: 'xqw', x: 1240, y: 1232, scale: 0.68 },
    { name: 'daiji', x: 2290, y: 1232, scale: 0.72 },
    { name: 'jling', x: 2980, y: 1232, scale: 0.8 },
    { name: 'snowman', x: 3720, y: 1232, scale: 0.78 },
    { name: 'sled', x: 4230, y: 1232, scale: 0.78 },
  ] as readonly Toy[],
  spots: [
    level(417, 1000),
    level(590, 1000),
    chest(775, 998),
    level(775, 814),
    level(775, 651),
    chest(775, 459),
    level(968, 458),
    level(1146, 458),
    { x: 1326, y: 457, kind: 'top' },
    level(1326, 623),
    { x: 1326, y: 842, kind: 'pink' },
    { x: 1326, y: 1011, kind: 'low' },
    ...blockAt(0),
    ...blockAt(1060),
    // It ends with its last box.
    ...blockAt(2120).slice(0, -1),
  ] as readonly Spot[],
}
