import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofDevice } from '../../../core/session/of_device'

/** The highest level that the child has played, and most right answers there. */
export interface Best {
  maxLevel: number
  currentScore: number
}

/** Each game has its own field in the record. */
interface Kept {
  cal?: Best
  /** The old sudoku match: the size of its boards, and how many were solved. */
  soduku?: Best
}

/** Device: the key has the child's number in its own place, and stays as it is stored. */
const key = () => `pkGame_progress_${CPlayerInfo.instance().getUserId()}`

export const keptBest = async () => (await ofDevice.disk.read<Kept>(key()))?.cal

/** Notes the end of a calculation match if the child did better than ever. */
export const noteBest = (maxLevel: number, currentScore: number) =>
  note('cal', { maxLevel, currentScore }, (best) =>
    maxLevel === best.maxLevel ? currentScore > best.currentScore : maxLevel > best.maxLevel,
  )

/** Notes the end of an old sudoku match. The latest one counts, unless larger boards were solved before. */
export const noteBoards = (maxLevel: number, currentScore: number) =>
  note('soduku', { maxLevel, currentScore }, (best) => currentScore > 0 && maxLevel >= best.maxLevel)

async function note(game: keyof Kept, result: Best, isBetter: (best: Best) => boolean) {
  // Meanwhile a brother may sign in.
  const own = key()
  const read = () => ofDevice.disk.read<Kept>(own, true)
  // The device doesn't tell a missing record from one that it couldn't read, and the other games' shouldn't be lost.
  const kept = (await read()) ?? (await read())
  const best = kept?.[game]
  if (best && !isBetter(best)) return
  await ofDevice.disk.write(own, { ...kept, [game]: result })
}
