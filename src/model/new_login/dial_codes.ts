import { type Area, area_code } from '../../common/area_code'

/** Regions that stand together in a list of dial codes. */
export interface AreaGroup {
  title: string
  areas: readonly Area[]
}

/**
 * All dial codes as lists show them: those that are asked for most, then the others by their letters. Where the usual
 * ones are a list of their own, as abroad, they stand under their letters as well.
 */
export function groupAreas(usual?: readonly Area[]): AreaGroup[] {
  const pinned = area_code.filter(({ top }) => top === 1)
  const others = area_code.filter(({ top }) => top !== 1)
  const groups: AreaGroup[] = [{ title: '热门国家和地区', areas: usual ?? pinned }]
  for (const area of usual ? [...others, ...pinned] : others) {
    const last = groups[groups.length - 1]
    if (last.title === area.firstLetter) (last.areas as Area[]).push(area)
    else groups.push({ title: area.firstLetter, areas: [area] })
  }
  return groups
}

/** Where each group's title stands when they are listed one after the other, each under its title. */
export function titlePlaces(groups: readonly AreaGroup[]): number[] {
  let place = 0
  return groups.map(({ areas }) => {
    const own = place
    place += areas.length + 1
    return own
  })
}
