import { openHostPage } from './host_page'
import { CGameInfo } from './mini_game/CGameInfo'

/** How the host plays a video; flags are 0 or 1. */
export interface VideoOptions {
  videoUrl: string
  videoFullScreen: 0 | 1
  needCloseButton: 0 | 1
  needSkipButton: 0 | 1
  needControlBar: 0 | 1
  playType: number
  autoPlay: 0 | 1
  startSecond?: number
  autoCloseOfFinished?: 0 | 1
}

/**
 * Has the host play a video, without the music but with the pet's story if one is told; tells whether it does. If it
 * doesn't, the music goes on.
 */
export async function playVideo(options: VideoOptions): Promise<boolean> {
  const { sound } = await import('../engine/sound/sound')
  const { music } = sound
  if (!music || music.stopped || CGameInfo.instance().getQlInfo.getChangeVioceOpen())
    return openHostPage('open_video', options)
  music.pause()
  const stands = await openHostPage('open_video', options)
  if (!stands) music.resume()
  else if (sound.music === music) sound.stopMusic()
  return stands
}

/** A video that belongs to a lesson: it begins by itself and closes when it is over. */
export const lessonVideo = (videoUrl: string, canSkip: boolean): VideoOptions => ({
  videoUrl,
  videoFullScreen: 0,
  needCloseButton: 1,
  needSkipButton: canSkip ? 1 : 0,
  needControlBar: 1,
  playType: 0,
  autoPlay: 1,
  startSecond: 0,
  autoCloseOfFinished: 1,
})
