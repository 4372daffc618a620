/*
 * Lists the pet's stories for a child and keeps account of their plays. `tell` opens a play under
 * a new number and `told` closes it, so `told` succeeds only for a number that `tell` gave to the
 * same child and that is still open. Whether a story is owned comes from the bag in the wallet.
 */
import { type Child, kept } from '../../../family'
import { type Answer, ok, refuse } from '../../../route'
import { countOf } from '../wallet'
import { kinds, type Tale, tales } from './tales'

const heard = kept('stories', () => ({ played: [] as number[], open: [] as number[], last: 0 }))

/**
 * A price of 0 makes a tale everybody's; any other needs at least one in the bag under the tale's
 * own id.
 */
const owns = (child: Child, { id, price }: Tale) => !price || countOf(child, id) > 0

export const storyKinds = () =>
  kinds.map((name, i) => ({ name, subType: i + 1, count: tales.filter(({ kind }) => kind === i + 1).length }))

export const storyList = (child: Child, kind = 0) =>
  tales
    .filter((one) => !kind || one.kind === kind)
    .map((one, i) => ({
      id: one.id,
      itemName: one.name,
      itemIconFileUrl: `/pictures/items/${one.picture}.png`,
      itemIconFile: null,
      rurireItemId: one.id,
      voiceId: one.id,
      count: owns(child, one) ? 1 : 0,
      voiceDuration: one.length,
      itemBuyPrice: one.price,
      sort: i + 1,
      played: heard(child).played.includes(one.id) ? 1 : 0,
    }))

export function tell(child: Child, id: number): Answer {
  const one = tales.find((other) => other.id === id)
  if (!one || !owns(child, one)) return refuse(30040, '故事还未购买')
  const { played, open } = heard(child)
  if (!played.includes(id)) played.push(id)
  // Numbers the play, not the story: telling one story twice leaves two plays open, and each must
  // be ended by itself.
  const playId = ++heard(child).last
  open.push(playId)
  return ok({ playId, voiceUrl: `/sounds/stories/${id}.mp3` })
}

/** Each play ends once. */
export function told(child: Child, playId: number): Answer {
  const { open } = heard(child)
  if (!open.includes(playId)) return refuse(30041, '故事已经听完啦')
  open.splice(open.indexOf(playId), 1)
  return ok()
}
