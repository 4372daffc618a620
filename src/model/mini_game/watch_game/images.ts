/**
 * Gives the picture paths that each watch game's page needs, looked up by the game's number.
 * Groups used by several games are built once and spread into their lists. Callers get a copy, so
 * changing it leaves the shared table as it was.
 */
const page = (name: string) => `watch_game/page/${name}`
/**
 * Adds the ending itself, so '09' gives watch_game/spine/09.png; names for `page` bring their own,
 * since some are .jpg.
 */
const spine = (name: string) => `watch_game/spine/${name}.png`

const FINGER = spine('click')
const STARS = spine('xing')
const MEADOW = page('gc2_pic_bj.png')
const LAWN = page('gc12_pic_bj.png')
const DIVER = spine('09')
/**
 * `map` also passes index and array, which is harmless only while `spine` takes a single
 * parameter.
 */
const dancers = ['cmlf', 'dlxf', 'pph_f'].map(spine)
/**
 * Written out rather than built from `dancers`, as the additional name stands third, not last.
 */
const allDancers = ['cmlf', 'dlxf', 'maomao', 'pph_f'].map(spine)
const walkers = ['cmls_ce', 'dlx_ce_03', 'mao_ce_03', 'pphs_ce_03'].map(spine)
// The blank within a name belongs to it.
const posers = [spine('cmlf_08'), spine('dlxf_08'), spine('mi imao_08'), spine('pph_08')]

/** The large pictures of each game's page, which go with its opening. */
const lists: Record<string, readonly string[]> = {
  watchGameImg1: [page('gc1_pic_bj.png'), spine('01'), spine('012')],
  watchGameImg2: [MEADOW, ...dancers],
  watchGameImg3: [MEADOW, ...walkers, FINGER],
  watchGameImg4: [MEADOW, ...walkers, FINGER],
  watchGameImg5: [page('gc5_pic_bj.png')],
  watchGameImg6: [MEADOW, ...allDancers, FINGER],
  watchGameImg7: [...[1, 2, 3].map((n) => page(`gc7_pic_bj${n}.jpg`)), ...allDancers, FINGER],
  watchGameImg8: [page('gc8_pic_bj.png'), ...posers, FINGER],
  watchGameImg9: [page('gc9_pic_bj.jpg'), DIVER, spine('yu'), FINGER],
  watchGameImg10: [page('gc9_pic_bj.jpg'), DIVER],
  watchGameImg11: [STARS, page('gc11_pic_bj.png')],
  watchGameImg12: [LAWN, STARS],
  watchGameImg13: [STARS, LAWN],
  watchGameImg14: [page('gc14_pic_bj.png')],
  watchGameImg15: [spine('gk_15'), page('gc15_pic_bj.png'), STARS],
  watchGameImg16: [page('gc16_pic_bj.png'), spine('gk_16')],
  watchGameImg17: [page('gc17_pic_bj.png'), STARS],
  watchGameImg18: [LAWN],
  watchGameImg19: [LAWN, STARS, spine('gk_19')],
  watchGameImg20: [STARS, LAWN],
}

/** Those of a game by its number; none where there is no such game. */
export const getImg = (game: number): string[] | undefined => lists[`watchGameImg${game}`]?.slice()
