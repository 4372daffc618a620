/*
 * Lists the sounds to be made for the castle and its maps, keyed by the file that each one
 * becomes: background tunes, short jingles and lines of speech. Two helpers build keys and recipes
 * together, and the default export spreads their results among the entries written out by hand.
 */
import type { Recipes } from '../../../book.ts'
import { music, sounds, voice } from '../../../kit/sound/sounds.ts'

/**
 * The short name becomes the file name: wait gives class_exercise/music/wait.wav.
 */
const said = (words: Record<string, string>): Recipes =>
  Object.fromEntries(Object.entries(words).map(([name, text]) => [`class_exercise/music/${name}.wav`, voice(text)]))

/**
 * Called for two folders, so the same three jingles land under both.
 */
const ends = (folder: string): Recipes => ({
  [`${folder}/winGame.wav`]: sounds.win(),
  [`${folder}/loseGame.wav`]: sounds.lose(),
  [`${folder}/getStar.wav`]: sounds.star(),
})

/** What is heard in the castle and on its maps. */
export default {
  'class_exercise/music/towerBGM.mp3': music(-2, 0.44),
  'class_exercise/music/daily_map.mp3': music(3, 0.38),
  'class_exercise/map_music/infant/infant_1.mp3': music(0, 0.46),
  'class_exercise/map_music/infant/infant_2.mp3': music(5, 0.5),
  'class_exercise/map_music/pupil/pupil_1.mp3': music(2, 0.36),
  'class_exercise/map_music/pupil/pupil_2.mp3': music(-3, 0.42),
  ...ends('class_exercise/music'),
  ...ends('pages/main_ui/daily_win'),
  'class_exercise/music/openBox.wav': sounds.open(),
  ...said({
    guideInGame: '点这里，和我一起去冒险吧！',
    noOpen: '这里还没有开放哦。',
    levelUnlock: '这一关还没有打开哦。',
    firstOpenBox: '先打开前面的宝箱吧！',
    heartOpenBox: '拿到前面所有的红心，才能打开宝箱哦！',
    doLast: '先完成上一场冒险吧！',
    goClass: '这场冒险还没开启哦！先去上课吧！',
    wait: '这场冒险还没开启哦！过段时间再来吧！',
    doAllGame: '你真是太棒啦！去下一场冒险吧！',
    pleaseWait: '你真是太棒啦！过段时间再来看看吧！',
    doAllGoClass: '你真是太棒啦！上完下节课再来冒险吧！',
  }),
} satisfies Recipes
