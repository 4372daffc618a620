/*
 * Ties sound paths to recipes from the sound kit: two pieces of music, short effects and spoken
 * lines. Eating and drinking share munch, which sets plucked notes 0.22 apart and 0.12 long, so a
 * gap of 0.1 parts them; with six notes the last one starts at 1.1.
 */
import type { Recipes } from '../../../../book.ts'
import { music, sounds, voice } from '../../../../kit/sound/sounds.ts'
import { sound } from '../../../../kit/sound/synth.ts'

/**
 * The caller gives the extension, because the music is mp3 and the rest wav.
 */
const pets = (name: string) => `ql_sprite/sound/${name}`

/** A soft gulp or munch, over and over. */
const munch = (pitch: number, count: number) =>
  sound(
    Array.from({ length: count }, (_, i) => ({
      at: i * 0.22,
      length: 0.12,
      pitch: [pitch, pitch * 0.6] as [number, number],
      voice: 'pluck' as const,
      volume: 0.6,
    })),
  )

/** What is heard where the pet is fed and washed. */
export default {
  [pets('03_feed_bgm.mp3')]: music(2, 0.4),
  [pets('04_clean_bgm.mp3')]: music(5, 0.38),
  [pets('28_elf_food.wav')]: munch(420, 6),
  [pets('29_elf_drink.wav')]: munch(280, 5),
  [pets('30_elf_rinse.wav')]: sound(
    [0, 0.5, 1, 1.5].map((at) => ({ at, length: 1.2, pitch: 0, voice: 'soft', volume: 0.12 })),
    { length: 2 },
  ),
  [pets('31_guidance_click.wav')]: sounds.pop(),
  [pets('33_click_food.wav')]: sounds.click(),
  [pets('34_click_props.wav')]: sounds.catch(),
  [pets('37_elf_level1.wav')]: sounds.star(),
  [pets('39_clean_max.wav')]: voice('我已经香喷喷啦！'),
  [pets('40_eat_full.wav')]: voice('我吃得好饱呀！'),
  [pets('41_elf_sleep.wav')]: voice('嘘，我还在睡觉呢。'),
  [pets('42_elf_eat.wav')]: voice('等一等，我还在吃呢。'),
  [pets('43_elf_clean.wav')]: voice('等一等，我还在洗澡呢。'),
} satisfies Recipes
