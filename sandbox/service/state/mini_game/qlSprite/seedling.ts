import { type Child, isNew, kept } from '../../../family'
import { type Answer, ok, refuse } from '../../../route'
import { TICKET } from '../store'
import { give } from '../wallet'
import { growth } from './pet'

const NEEDS = ['sunlight', 'moisture', 'health', 'fertility'] as const
type Need = (typeof NEEDS)[number]

/** Stars for one use of each. */
export const price: Record<Need, number> = { sunlight: 2, moisture: 1, health: 3, fertility: 2 }

/** Wisdom with which each level begins; the last one is a grown pet's. */
const levels = [0, 40, 100, 180, 300]
export const GROWN = levels.length - 1
/** Wisdom for each thing that it gets, and what its need gains. */
const LEARNS = 15
const GAINS = 25
/** A need is gone after half a day. */
const SPEED = 100 / 43_200
/** After so many things in a day it sleeps. */
const ENOUGH = 40
const BOXES = 6

const DAY = 86_400_000
const today = () => Math.floor((Date.now() + 8 * 3_600_000) / DAY)

const seedlings = kept('seedling', (child) => ({
  needs: { sunlight: 35, moisture: 20, health: 70, fertility: 55 },
  at: Date.now(),
  isNew: isNew(child),
  /** What happened on the day. */
  day: today(),
  uses: 0,
  claimed: 0,
  /** Boxes that were not opened, by their number. */
  boxes: {} as Record<number, number>,
  lastBox: 0,
}))

/** The seedling as it is by now. */
function lived(child: Child) {
  const one = seedlings(child)
  const lost = ((Date.now() - one.at) / 1000) * SPEED
  for (const need of NEEDS) one.needs[need] = Math.max(0, one.needs[need] - lost)
  one.at = Date.now()
  if (one.day !== today()) Object.assign(one, { day: today(), uses: 0, claimed: 0 })
  return one
}

export function growOn(child: Child, ms: number) {
  seedlings(child).at -= ms
}

function garden(child: Child) {
  const { needs, isNew, uses } = lived(child)
  const { level, wisdom } = growth(child)
  const fine = NEEDS.filter((need) => needs[need] >= 50).length
  return {
    seedling: {
      level,
      wisdom,
      star: child.stars,
      sleep: uses >= ENOUGH ? 1 : 0,
      ...needs,
      isNew: isNew ? 1 : 0,
      growFrequency: 20,
      growSpeed: fine,
      growAttr: [0, 1, 3, 7, 15][fine],
    },
    levelLimit: { startWisdom: levels[level] ?? 0, nextWisdom: levels[level + 1] ?? Number.MAX_SAFE_INTEGER },
    weather: { weather: (today() % 4) + 1 },
  }
}

/** How it is. It is new only once. */
export function lookAfter(child: Child): Answer {
  const answer = ok(garden(child))
  seedlings(child).isNew = false
  return answer
}

export function serve(child: Child, prop: Need): Answer {
  const one = lived(child)
  if (!(prop in price)) return refuse(14231, '没有这个道具')
  if (child.stars < price[prop]) return refuse(14230, '星星不够啦')
  child.stars -= price[prop]
  one.needs[prop] = Math.min(100, one.needs[prop] + GAINS)
  growth(child).wisdom += LEARNS
  one.uses++
  const rewards = one.uses % 3 ? null : boxFor(child)
  return ok({ star: child.stars, ...one.needs, rewards })
}

function boxFor(child: Child) {
  const one = seedlings(child)
  const boxId = ++one.lastBox
  const itemValue = 1 + (boxId % 2)
  one.boxes[boxId] = itemValue
  return { boxId, items: [{ itemId: TICKET, itemName: 'PK挑战券', itemValue }] }
}

export function openBox(child: Child, boxId: number): Answer {
  const one = lived(child)
  if (one.claimed >= BOXES) return refuse(30030, '今天的宝箱已经领完啦')
  const tickets = one.boxes[boxId]
  if (!tickets) return refuse(30031, '宝箱已经打开过啦')
  delete one.boxes[boxId]
  one.claimed++
  give(child, TICKET, tickets)
  return ok()
}

export function grow(child: Child): Answer {
  const own = growth(child)
  if (own.level >= GROWN || own.wisdom < levels[own.level + 1]) return refuse(14200, '小苗还需要多多照顾哦')
  own.level++
  return ok(garden(child))
}
