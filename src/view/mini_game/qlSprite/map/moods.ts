import { getRandom } from '../../../../core/tools/random'
import type { PetNeeds } from '../../../../model/mini_game/qlSprite/needs'

/** What the pet does by itself, and how often in a row. */
const ANI_LIST: readonly (readonly (readonly [clip: string, times: number])[])[] = [
  [
    ['spirit_happy', 2],
    ['spirit_down', 2],
    ['spirit_stand_leg_l', 1],
    ['spirit_stand_leg_r', 1],
    ['spirit_stand_head', 2],
    ['spirit_unhappy', 1],
  ],
  [
    ['spirit_stand_hand', 2],
    ['spirit_unhappy3', 2],
    ['spirit_unhappy2', 2],
    ['spirit_halo', 1],
  ],
  [
    ['spirit_stand_bird', 1],
    ['spirit_think', 2],
  ],
]

/** Goes through all groups in a new order each time, and goes on where it was left. */
export class IdleCycle {
  private groups = ANI_LIST.map((_, i) => i)
  private group = getRandom(ANI_LIST.length - 1, 0)
  private entry = 0
  private plays = 0

  get clip(): string {
    return ANI_LIST[this.group][this.entry][0]
  }

  /** Its clip has been played once more. */
  next() {
    const entries = ANI_LIST[this.group]
    if (++this.plays < entries[this.entry][1]) return
    this.plays = 0
    if (++this.entry < entries.length) return
    this.entry = 0
    this.groups = this.groups.filter((group) => group !== this.group)
    if (!this.groups.length) this.groups = ANI_LIST.map((_, i) => i)
    this.group = this.groups[getRandom(this.groups.length - 1, 0)]
  }
}

export const HOVER = 'spirit_stand_idle_fly'
export const FLY = 'spirit_fly_ce'
export const HUNGRY = 'spirit_hungry'

/** The clip that shows how the pet feels: its mood before all else, then its other needs. */
export function moodOf(pet: PetNeeds): string {
  const now = pet.getSpriteData()
  const most = pet.getSpriteMaxData()
  const mood = now.moodValue / most.moodValue
  if (mood <= 0.2 && now.strengthValue !== 0) return 'spirit_unhappy_cry'
  if (mood >= 0.9) return 'spirit_happy_jump'
  if (mood >= 0.21 && mood <= 0.89) return 'spirit_happy_clapping'
  if (now.satietyValue > most.satietyValue * 0.9) return 'spirit_stand_smile'
  if (now.cleanValue > most.cleanValue * 0.9) return 'spirit_happy_come_on'
  return now.strengthValue === most.strengthValue ? 'spirit_stand_look_lr' : HOVER
}

/** What the pet says when it is tapped, by what it is doing. */
export const VOICES: Readonly<Record<string, string>> = {
  spirit_happy_jump: '06_elf_happy',
  spirit_unhappy_cry: '07_elf_cry',
  spirit_happy_clapping: '08_elf_clap',
  spirit_hungry: '09_elf_hunger',
  spirit_stand_smile: '10_elf_laugh',
  spirit_dirty: '11_elf_fly',
  spirit_happy_come_on: '12_elf_encourage',
  spirit_tired1: '13_elf_tired',
  spirit_tired2: '13_elf_tired',
  spirit_stand_look_lr: '14_elf_see',
  spirit_happy: '15_elf_smile',
  spirit_down: '16_elf_stand',
  spirit_stand_leg_l: '17_elf_leg',
  spirit_stand_leg_r: '17_elf_leg',
  spirit_stand_head: '18_elf_retreat',
  spirit_unhappy: '19_elf_sad',
  spirit_stand_hand: '20_elf_tilted',
  spirit_unhappy3: '21_elf_sigh',
  spirit_unhappy2: '22_elf_frown',
  stand_toushi: '23_elf_show',
  spirit_halo: '24_elf_dizziness',
  spirit_stand_hand_decoration: '25_elf_wave',
  spirit_stand_bird: '26_elf_turn',
  spirit_think: '27_elf_think',
}
