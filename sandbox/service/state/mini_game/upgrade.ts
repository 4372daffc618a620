import { type Child, kept } from '../../family'

interface ChallengePlay {
  id: number
  /** The level's place, from 0. */
  test: number
  /** What was wrong is played again: that cost nothing. */
  redo: boolean
}

/** Plays of the challenge that never ended: their tickets can be used again. */
export const challengePlays = kept('challengePlays', (): ChallengePlay[] => [])

/** Whether a ticket was paid for a play that never ended. */
export const isChallengePaid = (child: Child, id: number) =>
  challengePlays(child).some((play) => play.id === id && !play.redo)

/** Ends a play, or gives it up. It counts once. */
export function closeChallenge(child: Child, id: number): ChallengePlay | undefined {
  const at = challengePlays(child).findIndex((play) => play.id === id)
  return at < 0 ? undefined : challengePlays(child).splice(at, 1)[0]
}
