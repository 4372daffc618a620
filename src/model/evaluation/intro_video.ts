/*
 * Looks up the film's address by its title and has it played, either on request or unasked behind
 * a flag kept on the device.
 */
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { terrok } from '../../terrok/terrok'
import { playVideo } from '../game/play_video'
import { keptOnDisk } from '../kept_on_disk'
import { whileHere } from '../while_here'

const SEEN = 'isOpenSudokuMp4'

async function addressOf(): Promise<string> {
  const request = { proto: 'api_index.php/index/publics/getStudentContent', reqData: { title: '数独' } }
  const { respData } = await whileHere(terrok.reqProto<{ fileUrl?: string } | null>(request))
  return respData?.fileUrl ?? ''
}

/** Shows what sudoku is; tells whether the host plays it. */
export async function playIntro(): Promise<boolean> {
  const videoUrl = await addressOf()
  // Without an address the player is never called.
  if (!videoUrl) return false
  const flags = { videoFullScreen: 0, needCloseButton: 1, needSkipButton: 0, needControlBar: 1, autoPlay: 1 } as const
  return playVideo({ videoUrl, ...flags, playType: 0, startSecond: 0, autoCloseOfFinished: 0 })
}

/** The same without being asked to, once on each device. */
export async function playIntroOnce() {
  // The flag is read first, so a device that has it asks the service nothing. It is written only
  // after true, so a film that didn't play gets another chance.
  if (!(await keptOnDisk(SEEN)) && (await playIntro()))
    CPlayerInfo.instance().saveHardDisk({ key: SEEN, value: 'true' })
}
