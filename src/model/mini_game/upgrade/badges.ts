const STEPS = [500, 3000, 6000, 10_000, 11_000, 12_000, 13_000, 14_000, 15_000, 16_000]

/** The badge for a credit: eleven of them, the last one for the very best. */
export function badgeOf(credit: number | null | undefined): string {
  const step = STEPS.filter((least) => (credit ?? 0) > least).length
  return `game_res/upgrade/page/yxxj_phb_xz_0${`${step}`.padStart(2, '0')}.png`
}

/** Whether it is the last one, which shines. */
export const isBest = (credit: number) => credit > STEPS[STEPS.length - 1]

/** 2020年02月17日 */
export function dateText(seconds: number): string {
  const date = new Date(seconds * 1000)
  const two = (n: number) => `${n}`.padStart(2, '0')
  return `${date.getFullYear()}年${two(date.getMonth() + 1)}月${two(date.getDate())}日`
}
