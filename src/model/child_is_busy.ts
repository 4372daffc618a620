import { terrok } from '../terrok/terrok'
import { isPaying } from './payers'

/** Pages on which something is played for a result. */
const PLAYS = ['calculate', 'soduku_control', 'pk_game_main', 'king_game_control', 'game_main']

/**
 * Whether the child is at something that would be lost with the client, or beneath another page: a match, a watch game, a
 * play of the tournament, or a payment. Exercises are played in the host.
 */
export const childIsBusy = () =>
  isPaying() ||
  terrok.stack.pages.flat().some(({ mPageNode, mParamReqOpenUI: { page } }) => mPageNode && PLAYS.includes(page))
