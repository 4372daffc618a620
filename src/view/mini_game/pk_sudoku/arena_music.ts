/**
 * Names the music file that plays in the arena.
 */
export const ARENA_MUSIC = 'game_res/start_pk/bgsound/theatermusic.mp3'
