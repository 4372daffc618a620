/** Why the pet doesn't do what the child wants. */
export const TIP_TEXT = {
  SLEEP: '青栗精灵还在睡觉呢，快去吊床那里叫醒它吧！',
  /** It isn't tired. */
  TLCP: '现在我已经体力充沛，不需要休息啦',
} as const

/** Where `EVENT_PARK_INTO_SPITIT` sends the child. */
export enum GOSPIRIT {
  CLEAN = 2,
  EAT = 3,
  NULL = 4,
}
