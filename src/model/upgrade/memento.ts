import { ofChild } from '../../core/session/of_child'
import { ask } from '../ask'
import { ProtoRequest, type UpgradeGift } from '../lesson/ProtoRequest'

/** The present that waits for the child, if there is one. */
export const askGift = async (): Promise<UpgradeGift | null> =>
  (await ask.lessons<UpgradeGift | null>(...ProtoRequest.question.upgradeGift)).respData

/** Unpacks it, or shows again what was in it. */
export const askBook = async (gift: UpgradeGift): Promise<StageBook | null> =>
  (await ask.lessons<StageBook | null>(...ProtoRequest.question.upgradeUnpackGift(gift))).respData

/** The book for a finished stage, as the service sends it. Any part may be missing. */
export interface StageBook {
  title?: string
  info?: { picture?: string; picTime?: string } | null
  prize?: { picture?: string; prizeName?: string; prizeDesc?: string } | null
  letter?: { picture?: string; teacherNickName?: string } | null
  /** How many days the child has learnt. */
  vipTime?: number
}

/** What can be kept and shared of it. */
export interface Memento {
  prizeName?: string
  prizeUrl?: string
  photoUrl?: string
  photoTime?: string
  letterUrl?: string
  studyDay?: number
  /** The child has just unpacked the gift. */
  isNew?: boolean
  /** It comes from the book, not from the medals' mailbox. */
  isMainEntrance?: boolean
  /** It is shared from the letter's own page. */
  isLetterEntrance?: boolean
}

export const mementoOf = ({ info, prize, letter, vipTime }: StageBook, isNew: boolean): Memento => ({
  prizeName: prize?.prizeName,
  prizeUrl: prize?.picture,
  photoUrl: info?.picture,
  photoTime: info?.picTime,
  letterUrl: letter?.picture,
  studyDay: vipTime,
  isNew,
  isMainEntrance: true,
})

/** A gift that the child has begun to unpack. The service takes it for done, though the book may not have come. */
const UNPACKING = 'upgrade_unpacking'

export const beginUnpacking = ({ upgradeRecordId }: UpgradeGift) => ofChild.disk.write(UNPACKING, upgradeRecordId)
export const isUnpacking = async ({ upgradeRecordId }: UpgradeGift) =>
  (await ofChild.disk.read(UNPACKING)) === upgradeRecordId
/** The child sees the book, or there is none. */
export function endUnpacking() {
  for (const key of [UNPACKING, REFUSALS]) ofChild.disk.forget(key)
}

/** How often the service has refused the book. It may only be busy, but a gift without a book can't come for ever. */
const REFUSALS = 'upgrade_refusals'
const MOST_REFUSALS = 3

export async function refuseUnpacking() {
  const times = ((await ofChild.disk.read<number>(REFUSALS)) ?? 0) + 1
  if (times < MOST_REFUSALS) ofChild.disk.write(REFUSALS, times)
  else endUnpacking()
}
