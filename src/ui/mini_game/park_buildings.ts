/** The park's buildings, in the order of their nodes. */
export enum E_BUILD_TYPE {
  /** The castle of wisdom. */
  TOWER = 0,
  /** The activity theatre. */
  CIRCUS = 1,
  /** The wishing pool. */
  MUSHROOM = 2,
  /** The arena. */
  PAVILION = 3,
  /** The hall of achievements. */
  TROPHY = 4,
  /** The pet's home. */
  EXP = 5,
  /** The adventure camp. */
  BANK = 6,
  /** The star store. */
  GLASS = 7,
}

/** The whole map; its animated figures are placed from `FIGURES_X` on. */
export const MAP = { width: 3036, height: 1536 }
export const FIGURES_X = 481
/** Where its left picture ends. */
export const SEAM = 1531

export interface Building {
  /** Figures by day and by night, in `spine/`. */
  day: string
  night: string
  /** Where its figure stands, and how large. */
  x: number
  y: number
  scale: number
  /** Where it is tapped, on the map. */
  area: readonly [x: number, y: number, width: number, height: number]
  /** Its name's picture, and where that lies. */
  label: string
  labelAt: readonly [x: number, y: number]
}

const building = (
  figure: string,
  [x, y, scale]: [number, number, number],
  area: Building['area'],
  label: string,
  labelAt: Building['labelAt'],
  folder = '',
): Building => ({
  day: `day${folder}/${figure}`,
  night: `night${folder}/${figure}_night`,
  x,
  y,
  scale,
  area,
  label,
  labelAt,
})

/** By their types. Their pictures come with the map: `propertyDay` and `propertyNight` name them. */
export const buildings: readonly Building[] = [
  building('map_cb', [1054, 1043, 1], [1315, 192, 452, 662], 'zhihuichengbao', [1419, 78]),
  building('map_mxt', [1658, 674, 1], [2022, 314, 323, 318], 'huodongjuyuan', [2047, 329], '_v2'),
  building('map_mgf', [2143, 885, 0.65], [2420, 564, 271, 261], 'xuyanchi', [2426, 497]),
  building('map_dg', [277, 890, 0.65], [552, 385, 401, 340], 'pk', [629, 344]),
  building('map_ry', [676, 520, 0.65], [1028, 222, 254, 287], 'chengjiuguangchang', [1036, 150]),
  building('map_qljy', [2189, 587, 0.65], [2626, 325, 256, 230], 'jinglingzhijia', [2615, 360]),
  building('map_xx', [1540, 1477, 0.65], [1933, 988, 488, 451], 'tanxianyingdi', [2050, 946]),
  building('map_zhd', [625, 1435, 0.65], [838, 976, 340, 451], 'xingxingshangcheng', [856, 946]),
]
