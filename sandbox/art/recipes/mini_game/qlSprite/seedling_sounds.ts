/*
 * Gives each spoken line, effect and piece of music of the garden its recipe, keyed by output
 * path. Lines are spoken from their text, effects come from the kit or are put together from notes
 * here, and music takes two numbers for each piece.
 */
import type { Recipes } from '../../../book.ts'
import { music, sounds, voice } from '../../../kit/sound/sounds.ts'
import { sound, tone } from '../../../kit/sound/synth.ts'

const ten = (name: string) => `ql_sprite/10sound/${name}`
/**
 * Notes of 0.5 start every 0.3, so they overlap into one steady rustle. With 8 of them the last
 * ends at 2.6, and the total of 2.7 leaves it room to finish.
 */
const rustle = (times: number) =>
  sound(
    Array.from({ length: times }, (_, i) => ({ at: i * 0.3, length: 0.5, pitch: 0, voice: 'soft', volume: 0.14 })),
    { length: times * 0.3 + 0.3 },
  )

/** What the seedling and its garden say. */
const lines = {
  jrts: '我需要你的帮忙哦！',
  nostar: '星星不够啦，去玩游戏赢星星吧！',
  man: '我已经很舒服啦，谢谢你！',
  ok1: '谢谢你！',
  ok2: '真舒服呀！我又长大了一点！',
  error1: '这个已经够啦，看看我还需要什么？',
  error2: '红色的圈圈需要你帮忙哦！',
  error3: '太阳、水、除虫和施肥，看看哪一个是红色的？',
  error4: '再找一找，我还缺一样东西。',
  zc: '太好啦！我现在长得飞快！',
  change: '我正在快快长大！',
  stop: '帮帮我，我就能继续长大啦！',
  haha: '哈哈，好痒呀！',
  sleep2: '呼噜，呼噜。',
  rzcz: '天气真好，晒太阳能快快长大！',
  xymm: '下小雨啦，我喝饱了水！',
  lzy: '打雷下雨啦，别担心，我很勇敢！',
  tqdy: '今天有云，我有点想晒太阳。',
}

/**
 * A key in the table becomes the file name, so renaming one moves its output. Entries written
 * below the spread would replace a line of the same name.
 */
export default {
  ...Object.fromEntries(Object.entries(lines).map(([name, words]) => [ten(`${name}.wav`), voice(words)])),
  [ten('sleep1.wav')]: sounds.sleep(),
  [ten('taiyang.wav')]: sounds.open(),
  [ten('xiayu.wav')]: rustle(8),
  [ten('chuchong1.wav')]: sound([{ at: 0, length: 0.9, pitch: [tone(10), tone(24)], voice: 'reed', volume: 0.25 }]),
  [ten('shifei.wav')]: rustle(4),
  [ten('kouchuxinngxing.wav')]: sounds.coin(),
  [ten('sj.mp3')]: music(-7, 0.7),
  [ten('qt.mp3')]: music(2, 0.38),
  [ten('xy.mp3')]: music(-2, 0.5),
  [ten('ly.mp3')]: music(-4, 0.46),
  [ten('dy.wav')]: music(0, 0.46),
} satisfies Recipes
