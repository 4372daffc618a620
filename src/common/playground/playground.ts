/** Scene of the playground and of the pet's pages. */
export enum E_DAY {
  DAY = 0,
  NIGHT = 1,
}

/** How the child came into the playground. */
export enum ENTER_TYPE {
  STUDENT = 0,
  SPIRIT = 1,
  REVIEW_CARD = 2,
}

/** Kinds of medals. */
export enum ACHIEVEMENT_TYPE {
  ALL = 0,
  EXPLORER = 1,
  TASK = 2,
  APPRAISAL = 3,
  SPIRIT = 4,
  GROUND = 5,
  DEED = 6,
}

/** `activityId` of the holidays. */
export enum E_ACTIVE_TYPE {
  THANKSGIVING = 5,
  CHRISTMAS = 7,
}

/** State of a holiday's activity. */
export enum E_ACTIVE_STATUS {
  NOT_OPEN = 0,
  ADD = 1,
  END = 2,
}

/** Which of an activity's lists of rewards counts. */
export enum E_GROUP_TYPE {
  ALL = 0,
  ONE = 1,
  TWO = 2,
}

/** What to open once the packages that it needs are here. */
export const E_GAME_PAGE = {
  ZINNY_SPRITE: 'onOpenZinnySpirit',
  GAME_MAINCITY: 'onOpenPlayGround',
  PLAY_CANIE: 'playCanie',
  WISDOM_CASTLE: 'openTower',
  DAILY_PRACTICE: 'dailyPractice',
  NIBOS_MALL: 'openNibosMall',
  PK_SUDO_MAIN: 'pkSudoMain',
  ORVUS_ENGLISH: 'orvusEnglish',
} as const
export type GamePage = (typeof E_GAME_PAGE)[keyof typeof E_GAME_PAGE]

const inHome = (...files: string[]) => files.map((file) => `game_res/game_homepage/${file}.png`)
const still = (...files: string[]) => files.map((file) => `game_res/game_homepage/page/${file}.jpg`)

/** Pictures that load along with the map, by day and by night. */
export const propertyDay: readonly string[] = inHome(
  'spine/day/map_cb',
  'spine/day/map_dg',
  'spine/day/map_mgf',
  'spine/day_v2/map_mxt',
  'spine/day/map_ry',
  'spine/day/map_qljy',
  'spine/day/map_xx',
  'spine/day/map_zhd',
)
export const propertyNight: readonly string[] = inHome(
  'spine/night/map_cb_night',
  'spine/night/map_dg_night',
  'spine/night/map_mgf_night',
  'spine/night_v2/map_mxt_night',
  'spine/night_v2/map_mxt_night2',
  'spine/night/map_ry_night',
  'spine/night/map_qljy_night',
  'spine/night/map_xx_night',
  'spine/night/map_zhd_night',
)

/** Pictures that load along with the map on slow devices, where it stands still. */
export const propertyLowDay: readonly string[] = still('map_day_1024_2_static_v2', 'map_day_1024_1_static')
export const propertyLowNight: readonly string[] = still('map_night_1024_2_static_v2', 'map_night_1024_1_static')

/** Loads with each of them. */
export const propertySpirit: readonly string[] = [
  ...inHome('spine/sprite/qingli', 'spine/sprite/qingli2', 'spine/sprite/qingli_head'),
  'game_res/start_pk/spine/pk_ui.png',
  'game_res/game_public/spine/click.png',
]
