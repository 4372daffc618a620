import { xs } from '../../core/request/xs'

interface IntroVideos {
  nurseryUrl?: string
  primaryUrl?: string
}

/** From the second school year on the tower has another film. */
const LAST_SMALL_GRADE = 4

/** The exercises after the lessons. */
export class CCLASS_INFO {
  private videos: IntroVideos | null = null

  /** Asks for the films of the tower. Those that are here already serve at once, and newer ones the next time. */
  async reqGetVideoList() {
    const asking = xs.reqProto<IntroVideos | null>({ proto: '/app/Homework/video', isForceRequest: true })
    const arrived = asking.then(({ respData }) => {
      this.videos = respData
    })
    if (this.videos) arrived.catch(() => {})
    else await arrived
  }

  /** The film for a grade. */
  getMapVideoData(grade: number): string | null {
    const { primaryUrl, nurseryUrl } = this.videos ?? {}
    return (grade > LAST_SMALL_GRADE ? primaryUrl : nurseryUrl) ?? null
  }
}
