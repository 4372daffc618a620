import { type Child, kept } from './family'
import { bagOf } from './wallet'

/** A pet's needs, and what it has learnt. That of a new child is still a seedling. */
const pets = kept('sprite', ({ record, stars }) => ({
  name: '青栗精灵',
  birthday: '2021-03-20',
  level: record.isNewUser ? 1 : stars > 1000 ? 5 : 4,
  wisdom: record.isNewUser ? 20 : stars > 1000 ? 480 : 330,
  sleep: 0,
  hunger: 62,
  mood: 80,
  clean: 45,
  weary: 74,
}))

/** So much wisdom a level takes. */
const STEP = 100
/** Of each need. */
const MOST = 100

export const petOf = (child: Child) => ({ ...pets(child), star: child.stars })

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
  propertyRules: {
    clean: { speed: 0.002 },
    hunger: { speed: 0.003 },
    mood: { clean: { speed: 0.001 }, hunger: { speed: 0.001 } },
  },
})

/** Gives a pet its next level, if it has learnt enough. */
export function levelUp(child: Child): boolean {
  const pet = pets(child)
  if (pet.wisdom < limitOf(pet.level).nextWisdom) return false
  pet.level++
  return true
}
