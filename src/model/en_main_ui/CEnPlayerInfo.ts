import { EVENT_CHILD_LEFT } from '../../common/events'
import { E_NEW_LOCAL_DATA } from '../../common/storage_keys'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ofDevice } from '../../core/session/of_device'
import { whileHere } from '../while_here'
import { CEnCardData } from './CEnCardData'
import { kept } from './kept'
import type { CourseRemain, GuideVideo } from './records'

/** The child in the English area. */
export class CEnPlayerInfo {
  private static one: CEnPlayerInfo | undefined
  private cards = new CEnCardData()

  static instance(): CEnPlayerInfo {
    return (CEnPlayerInfo.one ??= new CEnPlayerInfo())
  }

  private constructor() {
    EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, this, () => {
      this.cards = new CEnCardData()
    })
  }

  getEnCardData(): CEnCardData {
    return this.cards
  }

  /** Takes over who the child is from where the session has left it for the English area. */
  async setEnglishData() {
    const reading = ofDevice.run.read<{ user_info?: typeof kept.user }>(E_NEW_LOCAL_DATA.MAIN_ENGLISH_DATA)
    const found = await whileHere(reading)
    if (!found) throw new Error('获取数据失败')
    if (!found.user_info) return
    kept.user = found.user_info
    // After a restart of the client no other home has told the session.
    const player = CPlayerInfo.instance()
    if (!player.getUserInfo()) player.setUserInfo(found.user_info)
  }

  getUserInfo() {
    return kept.user
  }

  modifyEnglishName(name: string) {
    if (!kept.user?.data) return
    kept.user.data.englishNickName = name
    // The next visit begins with the session's record.
    const player = CPlayerInfo.instance()
    const own = player.getUserInfo()?.data
    if (own) own.englishNickName = name
    player.saveEnglishNeedData()
  }

  setVideoRecordData(video: GuideVideo) {
    kept.guide = video
  }

  getVideoRecordData(): GuideVideo | undefined {
    return kept.guide
  }

  getGuideVideoUrl(): string {
    return kept.guide?.url ?? ''
  }

  setUserCourseInfo(remain: CourseRemain) {
    kept.remain = remain
  }

  getUserCourseInfo(): CourseRemain | undefined {
    return kept.remain
  }

  /** "Level3"; empty before the level is known. */
  getUserLevelStage(): string {
    return kept.remain ? `Level${kept.remain.level ?? 0}` : ''
  }
}
