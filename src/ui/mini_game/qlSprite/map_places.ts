/** The grown pet's world, in its own lengths; it is as high as the stage. */
export const WORLD = { width: 5478, height: 1536 }

/** Its ground is cut into pictures, from here on and so wide. */
export const SLICES = [
  [0, 1536],
  [1534, 1710],
  [3242, 1666],
  [4906, 572],
] as const

type Place = readonly [x: number, y: number, width: number, height: number]

/** What stands on it. */
export const THINGS = {
  tub: [60, 470, 760, 1013],
  table: [1330, 430, 690, 630],
  chest: [2150, 890, 290, 240],
  plants: [4950, 1190, 500, 330],
  tree: [2700, -60, 800, 1060],
} as const satisfies Record<string, Place>

/** Where a finger finds what the pet needs: tub, table, hammock, and the hollow that leads back to the park. */
export const AREAS = {
  clean: [34, 560, 854, 921],
  eat: [1302, 549, 732, 440],
  sleep: [3680, 240, 980, 560],
  park: [2970, 430, 230, 270],
} as const satisfies Record<string, Place>

/** Where the pet lands when it comes, then its places in the order of its flights. */
export const STOPS = [
  { x: 2820, y: 1400 },
  { x: 1044, y: 1262 },
  { x: 1923, y: 1160 },
  { x: 3984, y: 955 },
  { x: 4863, y: 1060 },
] as const
/** Size of the pet at each of them. */
export const SIZES = [1.15, 1.15, 0.95, 0.7, 0.95] as const
