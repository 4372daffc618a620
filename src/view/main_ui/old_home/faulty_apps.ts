import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getIsIos } from '../../../core/tools/device'
import { openPage } from '../../../model/open_page'

/** Apps on iPhones that break down in lessons, and what their families read. */
const FAULTS: Record<string, string | undefined> = {
  '2.8.2': '当前版本存在闪退问题，请更新到最新版本以确保上课流畅',
  '2.8.6': '系统检测到您当前的版本存在课件复习无法正常使用，请尽快更新到最新版本',
}

/** Asks for an update where the app is known to be faulty. */
export function warnOfApp() {
  const text = getIsIos() ? FAULTS[CPlayerInfo.instance().getNativeVersion()] : undefined
  if (!text) return
  openPage('update_tips', { text, warntip: true }, { comesByItself: true })
}
