import { type Area, area_code } from '../../common/area_code'
import { AreaConfig } from './AreaConfig'

const rowOf = (id: number): Area => ({ ...area_code.find((row) => row.id === id)! })

/** Finds dial codes. */
export class AreaSearch {
  /** Shown first abroad: Singapore, Malaysia, Thailand, America, England, Japan, Australia. */
  static readonly AbroadHotArea: readonly Area[] = [221, 218, 222, 413, 264, 223, 396].map(rowOf)

  /** The regions whose name, code or letter holds a text; all of them for an empty one. */
  static findBykeyOnce(key: string): Area[] {
    return AreaSearch.findBykeyOneByOne(key, area_code)
  }

  /** The regions among earlier results whose name, code or letter holds a text. */
  static findBykeyOneByOne(key: string, rows: readonly Area[]): Area[] {
    const part = key.toUpperCase()
    return rows.filter((row) => [row.country, row.areaCode, row.firstLetter].some((text) => text.includes(part)))
  }

  /** The code that a phone field begins with. */
  static findFirstHotAreaCode(): string {
    const rows = AreaConfig.instance().isAbroad ? AreaSearch.AbroadHotArea : area_code.filter(({ top }) => top === 1)
    return rows[0].areaCode
  }
}
