/*
 * Gives the pet's spoken lines, background music and a few effects their recipes, keyed by output
 * path. The table of lines is turned into voices in one step, and the remaining sounds are listed
 * by hand after it.
 */
import type { Recipes } from '../../../book.ts'
import { music, sounds, voice } from '../../../kit/sound/sounds.ts'
import { sound, tone } from '../../../kit/sound/synth.ts'

const pets = (name: string) => `ql_sprite/sound/${name}`

/** What the pet says at home, by the client's names. */
const lines = {
  '06_elf_happy': '哈哈，好开心呀！',
  '07_elf_cry': '陪我玩一会儿好吗？',
  '08_elf_clap': '拍拍手，真棒！',
  '09_elf_hunger': '我们去吃点好吃的吧！',
  '10_elf_laugh': '嘻嘻嘻！',
  '11_elf_fly': '有小飞虫！我们去洗澡吧！',
  '12_elf_encourage': '加油，你最棒！',
  '13_elf_tired': '啊，有点困啦。',
  '14_elf_see': '咦，那边有什么？',
  '15_elf_smile': '嘿嘿，见到你真好！',
  '16_elf_stand': '蹲一蹲，跳起来！',
  '17_elf_leg': '踢踢腿，一二一！',
  '18_elf_retreat': '左歪歪，右歪歪！',
  '19_elf_sad': '摸摸我的头吧。',
  '20_elf_tilted': '你好呀！',
  '21_elf_sigh': '呼，歇一歇。',
  '22_elf_frown': '让我想想办法。',
  '23_elf_show': '看看我！',
  '24_elf_dizziness': '哎呀，转晕啦！',
  '25_elf_wave': '这朵花送给你！',
  '26_elf_turn': '看，小鸟飞来了！',
  '27_elf_think': '让我想一想。',
  '36_elf_sleep2': '早上好！睡得真香！',
  qlSprite: '你来啦！我们一起玩吧！',
}

/**
 * Each note lasts 0.1 and the next starts after 0.13, leaving a short gap. It glides up by 5
 * steps, so 24 runs from 24 to 29. The casts keep the pitch a pair and the voice a literal, which
 * TypeScript would otherwise widen to number[] and string.
 */
const chirps = (...steps: number[]) =>
  sound(
    steps.map((step, i) => ({
      at: i * 0.13,
      length: 0.1,
      pitch: [tone(step), tone(step + 5)] as [number, number],
      voice: 'soft' as const,
      volume: 0.5,
    })),
  )

/**
 * The lines supply only .wav names, so the .mp3 entries cannot collide with them.
 */
export default {
  ...Object.fromEntries(Object.entries(lines).map(([name, words]) => [pets(`${name}.wav`), voice(words)])),
  [pets('01_elfmap_day_bgm.mp3')]: music(0, 0.42),
  [pets('02_elfmap_night_bgm.mp3')]: music(-5, 0.56),
  [pets('05_rest_bgm.mp3')]: music(-7, 0.66),
  [pets('35_elf_sleep1.wav')]: sounds.sleep(),
  [pets('38_elf_level2.wav')]: sounds.win(),
  [pets('niao.wav')]: chirps(34, 36, 34, 39),
  [pets('ss.wav')]: chirps(24, 22, 24),
} satisfies Recipes
