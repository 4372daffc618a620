/** Ms without a tap after which a hand shows what to do. */
export const E_TIP_TIME = 10_000

/** `subType` of food. Only drinks are taken in another way. */
export enum E_PROP_CLASSIFY {
  FRUIT = 1,
  DRINKS = 2,
  DEKICIOUS_FOOD = 3,
}

/** Where a child was going when it was asked whether the story may stop. */
export enum VIOCE_EXIT_TYPE {
  MAIN = 'main',
  CLEAN = 'clean',
  EAT = 'eat',
  /** Out of the room where the story is told. */
  BACK = 'back',
}

/** How the star store was entered: from the playground, or from the pet's pages. */
export enum enterType {
  PROPERTY = 0,
  EAT = 1,
  CLEAN = 2,
}

interface Burst {
  starCount: number
  /** The clip of each star. */
  aniAry: readonly string[]
  /** The clips of the three small ones round each star. */
  childAniAry: readonly string[]
  /** Which of the five places each star takes. */
  aniIndex: readonly number[]
  scale: readonly number[]
}

/** Stars round what lands on the plate; better props have more of them. */
export const E_STAR_ANI_LEVEL: readonly Burst[] = [
  {
    starCount: 2,
    aniAry: ['star4', 'star4'],
    childAniAry: ['star4', 'star4', 'star4'],
    aniIndex: [0, 1],
    scale: [1, 0.8],
  },
  {
    starCount: 3,
    aniAry: ['star2', 'star3', 'star5'],
    childAniAry: ['star4', 'star6', 'star7'],
    aniIndex: [0, 1, 2],
    scale: [1, 0.8, 1.2],
  },
  {
    starCount: 5,
    aniAry: ['star3', 'star5', 'star6', 'star7', 'star8'],
    childAniAry: ['star4', 'star2', 'star7'],
    aniIndex: [0, 1, 2, 3, 4],
    scale: [1, 0.8, 1.2, 0.9, 1],
  },
]
