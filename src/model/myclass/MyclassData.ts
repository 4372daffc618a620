import type { MyClassCoursePage } from './records'

/** Where a unit lies on its strip. */
export interface MyClassSubjectLocation {
  index: number
  startX: number
  witdth: number
  subjectId: number
}

/** What is known of the units of the course that the child looks at, by their number. */
export class MyclassData {
  private static one: MyclassData | undefined
  private units = new Map<number, MyClassCoursePage>()
  private readonly locations = new Map<number, MyClassSubjectLocation>()
  /** Rises when the child turns to something else: what was asked for before isn't kept. */
  turn = 0

  static get ins(): MyclassData {
    return (MyclassData.one ??= new MyclassData())
  }

  /** The lessons of a unit that have come. */
  getSubjectData(subjectId: number): MyClassCoursePage | null {
    return this.units.get(subjectId) ?? null
  }

  setSubjectData(subjectId: number, lessons: MyClassCoursePage) {
    this.units.set(subjectId, lessons)
  }

  clearSubjectData() {
    this.units.clear()
    this.turn++
  }

  getSubjectLocation(subjectId: number): MyClassSubjectLocation | null {
    return this.locations.get(subjectId) ?? null
  }

  setSubjectLocation(subjectId: number, location: MyClassSubjectLocation) {
    this.locations.set(subjectId, location)
  }

  clearSubjectLocation() {
    this.locations.clear()
  }
}
