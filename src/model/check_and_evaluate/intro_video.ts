import { REQ_GET_STUDENT_CONTENT } from '../../common/request_paths'
import { ofDevice } from '../../core/session/of_device'
import { ask } from '../ask'
import { loading } from '../loading'
import { playVideo } from '../play_video'
import { newWish } from '../while_here'

const SEEN = 'isOpenSudokuMp4'

/** The page that asks. */
interface Asker {
  readonly destroyed: boolean
}

async function askAddress(): Promise<string> {
  const path = REQ_GET_STUDENT_CONTENT
  const { respData } = await ask.lessons<{ fileUrl?: string } | null>(path, { title: '数独' })
  if (!respData?.fileUrl) throw new Error('没有视频地址')
  return respData.fileUrl
}

/** Shows what sudoku is; tells whether the host plays it. */
export async function playIntro(page: Asker): Promise<boolean> {
  const isWanted = newWish(page)
  const videoUrl = await loading(askAddress())
  if (!isWanted()) return false
  const flags = { videoFullScreen: 0, needCloseButton: 1, needSkipButton: 0, needControlBar: 1, autoPlay: 1 } as const
  return playVideo({ videoUrl, ...flags, playType: 0, startSecond: 0, autoCloseOfFinished: 0 })
}

/** Shows what sudoku is without being asked to, once on each device. */
export async function playIntroOnce(page: Asker) {
  if (!(await ofDevice.disk.read(SEEN)) && (await playIntro(page))) ofDevice.disk.write(SEEN, 'true')
}
