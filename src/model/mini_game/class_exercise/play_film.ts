import { debug } from '../../../core/tools/log'
import { openHostPage } from '../../host_page'

/** Has the host play a film of the maps, without any other sound; tells whether it does. */
export async function playFilm(videoUrl: string | null | undefined, needCloseButton: 0 | 1 = 1): Promise<boolean> {
  if (!videoUrl) {
    debug('请求播放原生视频的地址为空')
    return false
  }
  // Loaded late, so that models can be tested without a browser.
  const { sound } = await import('../../../engine/sound/sound')
  const { playPkBtnSound } = await import('../../../core/sound/playPkBtnSound')
  const music = sound.music?.path
  sound.stopAll()
  playPkBtnSound()
  const plays = await openHostPage('open_video', {
    videoUrl,
    videoFullScreen: 1,
    needCloseButton,
    needSkipButton: 1,
    needControlBar: 0,
    playType: 0,
    autoPlay: 1,
    startSecond: 0,
    autoCloseOfFinished: 1,
  })
  // A film that doesn't play has no end, which would bring the music back.
  if (!plays && music && !sound.music) sound.playMusic(music)
  return plays
}
