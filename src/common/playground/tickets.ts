/** What the playground's hub counts for the child. */
export enum E_RES_TYPE {
  /** For the paid games. */
  TICKETS = 1,
  /** Pieces of the camp. */
  SHARD = 2,
  MAX = SHARD,
}

/** Tickets that one match costs. */
export const E_EXP_TYPE = { COUNT: 1, SODUKU: 1 } as const

/** Kinds of things in the pet's bag. */
export enum E_BAD_TYPE {
  FOOD = 1,
  CLEAN = 2,
  DRESS = 3,
}

/** Which of the server's lists has the match whose ticket may come back. */
export const E_RETURN_PICKET_TYPE = {
  /** The arena's games. */
  PK: 'rurire_user_game_log',
  /** The challenge. */
  YOU: 'rurire_user_game_youxiao_log',
} as const
export type RefundKind = (typeof E_RETURN_PICKET_TYPE)[keyof typeof E_RETURN_PICKET_TYPE]

/** Device: the child's match that was started last, a `PlayRecord`. The watch games have their own: "_" and the child's number follow the key. */
export const E_LOAD_PICKET_TYPE = { PK: 'loadPicketPk', YOU: 'loadPicketYou' } as const

/** Names a match that a ticket was paid for. */
export interface PlayRecord {
  playId: number | string
  gameType: number | string
}
