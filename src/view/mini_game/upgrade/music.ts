import { sound } from '../../../engine/sound/sound'

/** The arena's music, for whoever comes back there. */
export const playArenaMusic = () => sound.playMusic('game_res/start_pk/bgsound/theatermusic.mp3')
