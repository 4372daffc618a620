import { sound } from '../../engine/sound/sound'

/** Plays a piece of music, unless it plays already. */
export function keepMusic(path: string) {
  if (sound.music?.path !== path) sound.playMusic(path)
}
