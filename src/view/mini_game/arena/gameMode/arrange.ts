import type { Node } from '../../../../engine/node'
import { stage } from '../../../../engine/stage'

/** What stands on a question's page besides its title. Some are answered on what is asked. */
export interface Parts {
  readonly asked: Node
  readonly answers?: Node
  readonly nextLeveBtn: Node
}

/** A size that the answers can have. */
export interface Shape {
  width: number
  height: number
}

/** One way to lay them out: how large both are, and whether the answers stand below what is asked or beside it. */
interface Way {
  shape: Shape
  asked: number
  answers: number
  isBelow: boolean
}

const GAP = 30
/** The match's bar is above. */
const [SIDE, TOP, BOTTOM] = [20, 178, 14]
/** Answers are at most so much larger than they have to be. */
const MOST = 1.7
/** Of two ways in which the question is about as large, the one with the larger answers is better. */
const ALIKE = 0.97

const NONE: Shape = { width: 0, height: 0 }

/**
 * Makes what is asked as large as the screen allows, with the answers and the button beside or below it, and tells which
 * of their shapes the answers have.
 */
export function arrange<S extends Shape>({ asked, answers, nextLeveBtn: next }: Parts, shapes?: readonly S[]): S {
  const [width, height] = [stage.width - 2 * SIDE, stage.height - TOP - BOTTOM]
  const tried = (shapes ?? [answers ?? NONE]).flatMap((shape): Way[] => {
    const beside = Math.min((width - Math.max(shape.width, next.width) - GAP) / asked.width, height / asked.height)
    const below = Math.min(width / asked.width, (height - Math.max(shape.height, next.height) - GAP) / asked.height)
    const column = { width: width - asked.width * beside - GAP, height: height - next.height - GAP }
    const row = { width: width - next.width - GAP, height: height - asked.height * below - GAP }
    return [
      { shape, asked: beside, answers: share(shape, column), isBelow: false },
      { shape, asked: below, answers: share(shape, row), isBelow: true },
    ]
  })
  // In very low windows nothing may have room for both at their own size.
  const least = Math.min(1, Math.max(...tried.map((way) => Math.min(way.asked, way.answers))))
  const fitting = tried.filter((way) => way.answers >= least)
  const largest = Math.max(...fitting.map((way) => way.asked))
  const best = fitting
    .filter((way) => way.asked >= largest * ALIKE)
    .reduce((one, other) => (other.answers > one.answers ? other : one))
  asked.scale(best.asked)
  answers?.size(best.shape.width, best.shape.height)
  answers?.scale(best.answers)
  const [askedWidth, askedHeight] = [asked.width * best.asked, asked.height * best.asked]
  const [wide, high] = [best.shape.width * best.answers, best.shape.height * best.answers]
  const right = stage.width - SIDE
  if (best.isBelow) {
    const foot = Math.max(high, next.height)
    // What is left over goes above, between and below them.
    const air = (height - askedHeight - foot) / 3
    const middle = TOP + height - air - foot / 2
    asked.pos((stage.width - askedWidth) / 2, TOP + air)
    answers?.pos(SIDE + (width - next.width - GAP - wide) / 2, middle - high / 2)
    next.pos(right - next.width / 2, middle)
  } else {
    const column = Math.max(wide, next.width)
    const air = (width - askedWidth - column) / 3
    const middle = right - air - column / 2
    asked.pos(SIDE + air, TOP + (height - askedHeight) / 2)
    const free = height - high - next.height
    answers?.pos(middle - wide / 2, TOP + free / 3)
    next.pos(middle, answers ? TOP + height - free / 3 - next.height / 2 : TOP + height - next.height / 2)
  }
  return best.shape as S
}

/** Answers that aren't there have room everywhere. */
const share = (shape: Shape, room: Shape) =>
  shape.width ? Math.min(MOST, room.width / shape.width, room.height / shape.height) : MOST
