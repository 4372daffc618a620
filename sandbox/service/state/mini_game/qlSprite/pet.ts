import { type Child, kept } from '../../../family'
import { type Answer, ok, refuse } from '../../../route'
import { findItem, items } from '../store'
import { bagOf, give } from '../wallet'

/** A pet's needs, and what it has learnt. That of a new child is still a seedling. */
const pets = kept('sprite', ({ past }) => ({
  name: '青栗精灵',
  birthday: '2021-03-20',
  level: { nothing: 0, months: 4, years: 5 }[past],
  wisdom: { nothing: 0, months: 330, years: 480 }[past],
  sleep: 0,
  hunger: 62,
  mood: 80,
  clean: 45,
  weary: 74,
  /** When it was last looked at, and when the child was last with it, in ms. */
  at: Date.now(),
  visited: 0,
}))

/** So much wisdom a level takes. */
const STEP = 100
/** Of each need. */
const MOST = 100
/** Nobody comes back to a starving pet. */
const LEAST = 12

/** Points lost in a second while the child is there; a pet that waits needs less. */
const rules = {
  clean: { speed: 0.004 },
  hunger: { speed: 0.006 },
  mood: { clean: { speed: 0.002 }, hunger: { speed: 0.002 } },
}
const AWAY = 0.25
const TIRES = 0.002
const RESTS = 0.05

export function petOf(child: Child) {
  const { at: _, visited: __, ...pet } = lived(child)
  return { ...pet, star: child.stars }
}

/** The pet as it is by now. */
function lived(child: Child) {
  const pet = pets(child)
  const seconds = (Date.now() - pet.at) / 1000
  const awake = seconds * (pet.at - pet.visited < 120_000 ? 1 : AWAY)
  const less = (value: number, speed: number) => Math.max(Math.min(value, LEAST), value - speed * awake)
  pet.hunger = less(pet.hunger, rules.hunger.speed)
  pet.clean = less(pet.clean, rules.clean.speed)
  if (Math.min(pet.hunger, pet.clean) <= MOST * 0.2) pet.mood = less(pet.mood, rules.mood.hunger.speed)
  pet.weary = pet.sleep ? Math.min(MOST, pet.weary + RESTS * seconds) : less(pet.weary, TIRES)
  pet.at = Date.now()
  return pet
}

/** The child is with its pet, or leaves it. */
export function visit(child: Child, isLeaving: boolean) {
  lived(child).visited = isLeaving ? 0 : Date.now()
}

/** Lets a pet live on, for a test that can't wait. */
export function liveOn(child: Child, ms: number) {
  const pet = pets(child)
  pet.at -= ms
  if (pet.visited) pet.visited -= ms
}

const limitOf = (level: number) => ({
  hunger: MOST,
  mood: MOST,
  clean: MOST,
  weary: MOST,
  wisdom: (level - 1) * STEP,
  nextWisdom: level * STEP,
})

/** All that the client asks for at once. */
export const petInfo = (child: Child) => ({
  sprite: petOf(child),
  levelLimit: limitOf(pets(child).level),
  bag: bagOf(child),
  propertyRules: rules,
})

/** The pet eats something or is washed with it. */
export function useItem(child: Child, id: number): Answer {
  const item = findItem(id)
  if (!item || item.type > 2 || !give(child, id, -1)) return refuse(30022, '这个道具已经用完啦')
  const pet = lived(child)
  for (const need of ['hunger', 'clean', 'mood', 'weary'] as const)
    pet[need] = Math.min(MOST, pet[need] + (item[need] ?? 0))
  pet.wisdom += item.wisdom ?? 0
  return ok(petInfo(child))
}

/** Puts it to bed or wakes it. One that isn't tired stays up; the client has words for that. */
export function rest(child: Child, isSleeping: boolean): Answer {
  const pet = lived(child)
  if (isSleeping && pet.weary > MOST * 0.95) return refuse(30020, '')
  pet.sleep = isSleeping ? 1 : 0
  return ok({ weary: pet.weary })
}

/** Gives a pet its next level, if it has learnt enough. */
export function levelUp(child: Child): Answer {
  const pet = pets(child)
  if (pet.wisdom < limitOf(pet.level).nextWisdom) return refuse(14200, '精灵还需要多多学习哦')
  pet.level++
  return ok({ ...petInfo(child), unlockedItems: items.filter(({ spriteLevel }) => spriteLevel === pet.level) })
}

/** Its level and wisdom, to be changed while it is a seedling. */
export const growth = (child: Child): { level: number; wisdom: number } => pets(child)
